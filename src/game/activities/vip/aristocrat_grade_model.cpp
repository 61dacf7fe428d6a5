#include "game/activities/vip/aristocrat_grade_model.h"

#include "base/text.h"
#include "data/tables/activities.h"
#include "game/account/main_ui_controller.h"
#include "game/activities/tavern/tavern_controller.h"
#include "game/activities/vip/aristocrat_grade_controller.h"
#include "game/core/ui/refusal.h"
#include "game/guide/guide_unlock_mgr.h"
#include "net/messages/mission.h"

namespace ZQ {

std::span<const SDVipExp> AristocratGradeModel::ariscratGradeList() { return SDVipExp::GetDataList(); }

void AristocratGradeModel::SendGetAristocratGradeData() {
    PomeloMsgSender::SendGetVipInfo([this, alive = WatchLife(this)](const auto& reply) {
        if (alive()) SendGetAristocratGradeDataCallback(reply);
    });
}

void AristocratGradeModel::SendGetAristocratGradeDataCallback(const Info& reply) {
    _controller.SetInited();
    if (NoteIfRefused(reply)) return;
    _getAristocratGradeDataSuccess = true;
    _refreshTime = ParseNumber<long long>(reply.nextWeekAwardTime).value_or(0);
    UpdateVipInfo(reply.vipGrade, reply.vipExperience);
    _canGetAward = reply.isAllowGetWeekAwardNow == 1;
    if (std::exchange(_controller.attempOpenAristocratGradeUI, false)) _controller.OpenAristocratGradeUI();
    if (const auto hub = MainUIController::instance) hub->RefreshAristocratGrade();
    if (const auto locks = GuideUnlockMgr::instance) locks->CheckLevel();
}

void AristocratGradeModel::UpdateVipInfo(int grade, int experience) {
    if (grade > _aristocratGrade && TavernController::instance) TavernController::instance->SetDataDirty();
    _curExp = experience;
    _aristocratGrade = grade;
    updateVipGradeCallback();
}

}  // namespace ZQ
