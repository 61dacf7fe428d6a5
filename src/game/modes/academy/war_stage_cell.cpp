/*
 * Draws one stage on the chapter's map and opens its details when it is pressed. Init keeps a copy
 * of the stage, asks the academy's model for its state, and lets that state choose the picture,
 * the marker, the button and the award. The stars depend on the stage alone.
 */
#include "game/modes/academy/war_stage_cell.h"

#include "base/text.h"
#include "data/tables/modes.h"
#include "data/tables/rewards.h"
#include "game/guide/ui_guide_mgr.h"
#include "game/modes/academy/war_academy_controller.h"
#include "game/rewards/awards/award_look.h"
#include "net/messages/award.h"

namespace ZQ {
namespace {

// The first card award in the list decides the number. Ids without a row are passed over, and a
// list without cards gives 1.
int CardsAwardedBy(const WarStageData& stage) {
    for (const int id : stage.firstChallengeAwardList)
        if (const SDAward* award = SDAward::GetElement(Str(id));
            award && award->Type == static_cast<int>(AwardType::Card))
            return DetailOf(*award, 1);
    return 1;
}

}  // namespace

void WarStageCell::Created() {
    checkBtn->clicked.Add(this, &WarStageCell::OnBtnClick);
    for (const auto& star : grayList) star->active(true);
}

void WarStageCell::Init(const WarStageData& stage) {
    // Without a table row the cell stays just as it was, hidden or shown.
    if (!stage.traning) return;
    _wsData = stage;
    node()->active(true);
    const WarStageState state =
        WarAcademyController::instance->warAcademyModel()->CheckWarStageState(stage.traning->Chapter, stage.stage);
    lockedSprite->spriteName(state == WarStageState::Locked ? "guanqia2" : "guanqia1");
    currentObj->active(state == WarStageState::NotClearance);
    checkBtn->enabled(state != WarStageState::Locked);
    ShowStars();
    ShowAward(state);
}

void WarStageCell::ShowStars() {
    starObj->active(_wsData.traning->Chapter != 0);  // lessons are not graded
    // With two stars, entries 0 and 1 light up and the others go dark.
    for (int i = 0; i < std::ssize(starList); ++i) starList[i]->active(i < _wsData.stars);
}

void WarStageCell::ShowAward(WarStageState state) {
    const std::string& picture = _wsData.traning->ShowAward;
    awardObj->active(!picture.empty() && state != WarStageState::Finished);
    icon->spriteName(picture);
    cardNumLabel->text(Str("x ", CardsAwardedBy(_wsData)));
}

void WarStageCell::OnBtnClick() {
    if (!UIGuideMgr::Allows(node()->name())) return;
    if (_wsData.traning) WarAcademyController::instance->OpenWarCheckInfoUI(_wsData);
    UIGuideMgr::Advance(node()->name());
}

}  // namespace ZQ
