/*
 * Shows one row of the grade list at a time and lets the player claim the award on the page of
 * their own grade. The header refresh derives the player's row from the model; the branch refresh
 * draws the chosen row, then the claim button and the count-down. Model changes, page turns and a
 * regular tick in Frame all end in these refreshes. Label texts serve as formats, so they are
 * saved before anything is written to them.
 */
#include "game/activities/vip/vip_page.h"

#include <algorithm>

#include "base/format.h"
#include "base/text.h"
#include "data/client_system_helper.h"
#include "data/tables/activities.h"
#include "engine/clock.h"
#include "game/activities/vip/aristocrat_grade_controller.h"
#include "game/core/dialogs/detai_info_ui.h"
#include "game/core/ui/refusal.h"
#include "game/core/widgets/tint.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "net/messages/mission.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {
namespace {

// Gives -1 for an empty list, so that no page passes the range check in RefreshBranch.
int LastVipPage() { return static_cast<int>(AristocratGradeModel::ariscratGradeList().size()) - 1; }

}  // namespace

AristocratGradeModel* VipPage::vipModel() {
    const auto& vip = AristocratGradeController::instance;
    return vip ? &vip->aristocratGradeModel() : nullptr;
}

void VipPage::Created() {
    _btnSprite = getAward->node()->Get<engine::Sprite>();
    _curSelectLvlStr = curSelectGrade->text();
    _vipLvlCanGetAwardStr = vipLvlCanGetAward->text();
    nextBtn->clicked.Add(this, [this] { TurnPage(1); });
    lastBtn->clicked.Add(this, [this] { TurnPage(-1); });
    getAward->clicked.Add(this, &VipPage::OnGetAwardClick);
    if (vipModel()) vipModel()->updateVipGradeCallback.Add(this, [this] { DataChanged(); });
}

void VipPage::Enabled() {
    RefreshGradeAndExp();
    // Comes after the header refresh, which works out curGradeIndex.
    showBranchGradeIndex = curGradeIndex;
    RefreshUI();
}

void VipPage::RefreshUI() {
    // Noted before the refresh can move curGradeIndex. If row 2 is both own and shown and the
    // grade rises to 4, the view follows to row 3; a player looking at row 5 stays there.
    const bool isOnOwnPage = showBranchGradeIndex == curGradeIndex;
    RefreshGradeAndExp();
    if (isOnOwnPage) showBranchGradeIndex = curGradeIndex;
    RefreshBranch();
}

void VipPage::SetHeader(engine::Label* grade, engine::Label* nextGrade, engine::Label* experience) {
    _gradeLabel = grade;
    _nextGradeLabel = nextGrade;
    _expLabel = experience;
    _curGradeStr = grade->text();
    _nextGradeStr = nextGrade->text();
    _expStr = experience->text();
}

void VipPage::RefreshGradeAndExp() {
    if (!vipModel()) return;
    const int grade = vipModel()->aristocratGrade(), experience = vipModel()->curExp();
    const SDVipExp* next = SDVipExp::GetElement(Str(grade + 1));
    // At the top grade the goal equals the experience, so the bar is full; the check for 0 below
    // avoids a division by zero.
    const int goal = next ? next->Experience : experience;
    _gradeLabel->text(Format(_curGradeStr, grade));
    _nextGradeLabel->node()->active(next != nullptr);
    _nextGradeLabel->text(Format(_nextGradeStr, grade + 1));
    _expLabel->text(Format(_expStr, experience, goal));
    expProcess->fill(goal > 0 ? static_cast<float>(experience) / static_cast<float>(goal) : 1);
    // Grade 1 is row 0, and grades beyond the list stay on its last row. Grade 0 gives -1, for
    // which RefreshBranch draws no grade.
    curGradeIndex = std::min(grade - 1, LastVipPage());
}

void VipPage::TurnPage(int step) {
    // The upper bound is applied first, so an empty list ends at 0 rather than -1.
    showBranchGradeIndex = std::max(0, std::min(showBranchGradeIndex + step, LastVipPage()));
    RefreshBranch();
}

void VipPage::RefreshBranch() {
    const int page = showBranchGradeIndex;
    if (page >= 0 && page <= LastVipPage()) {
        const SDVipExp& grade = AristocratGradeModel::ariscratGradeList()[page];
        bottomNone->active(page == 0);
        bottomAward->active(page != 0);
        curSelectGrade->text(Format(_curSelectLvlStr, page + 1));
        ShowPrivileges(grade, *towerMaxCnt, TellIn(awardInfo));
        ShowAwards(grade.Award, *awardOnceGrid, _onceAwardCellList, TellIn(awardInfo));
    }
    RefreshClaim();
    SetLastBtnObjAndNextBtnObj(page > 0, page < LastVipPage());
}

void VipPage::SetLastBtnObjAndNextBtnObj(bool isLastVisible, bool isNextVisible) {
    lastBtn->node()->active(isLastVisible);
    nextBtn->node()->active(isNextVisible);
}

void VipPage::RefreshClaim() {
    // If the player's row is 2, row 2 shows the button, row 4 shows the label with grade 5, and
    // row 1 shows neither.
    const bool isOwnPage = showBranchGradeIndex == curGradeIndex;
    vipLvlCanGetAward->node()->active(showBranchGradeIndex > curGradeIndex);
    vipLvlCanGetAward->text(Format(_vipLvlCanGetAwardStr, showBranchGradeIndex + 1));
    getAward->node()->active(isOwnPage);
    RefreshTimeClock();
}

void VipPage::Frame() {
    if (engine::Time().number % 4 == 0) RefreshTimeClock();
}

void VipPage::RefreshTimeClock() {
    const bool isAwaited = vipModel() && !vipModel()->canGetAward();
    const bool isTimeKnown = isAwaited && vipModel()->getAristocratGradeDataSuccess();
    // Reads whether the button is shown, so RefreshClaim has to set that before it calls this.
    leftTime->node()->active(isTimeKnown && getAward->node()->active());
    if (isTimeKnown)
        leftTime->text(ClientSystemHelper::GetShowTime(
            (vipModel()->refreshTime() - SceneServerTimeMgr::instance->serverTime()) / 1000));
    getAward->enabled(!isAwaited);
    SetGrey(_btnSprite, isAwaited);
}

// The reply may come after the controller has gone, so only a weak pointer is kept and such a
// reply is dropped. A refused one changes neither awards nor time. A next refresh time that can't
// be parsed counts as 0.
void VipPage::OnGetAwardClick() {
    const std::weak_ptr<AristocratGradeController> controller = AristocratGradeController::instance;
    PomeloMsgSender::SendGetVipAward([controller, page = engine::Ref(this)](const auto& reply) {
        const auto vip = controller.lock();
        if (!vip) return;
        if (NoteIfRefused(reply)) return;
        CommondAwardHelper::HandleCommondAward(reply.awardList, page);
        vip->aristocratGradeModel().SetRefreshTime(ParseNumber<long long>(reply.nextRefreshTime).value_or(0));
    });
}

}  // namespace ZQ
