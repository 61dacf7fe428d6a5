/*
 * Requests the VIP grade and keeps it with the experience and the time of the weekly award.
 * Listeners are notified after the new values are stored, and the controller is told of every
 * reply so that a waiting window can open.
 */
#include "game/activities/vip/aristocrat_grade_model.h"

#include "base/text.h"
#include "data/tables/activities.h"
#include "game/account/main_ui_controller.h"
#include "game/activities/vip/aristocrat_grade_controller.h"
#include "game/core/ui/refusal.h"
#include "game/core/while_alive.h"
#include "game/guide/guide_unlock_mgr.h"
#include "net/messages/mission.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {

std::span<const SDVipExp> AristocratGradeModel::ariscratGradeList() { return SDVipExp::GetDataList(); }

void AristocratGradeModel::SendGetAristocratGradeData() {
    PomeloMsgSender::SendGetVipInfo(WhileAlive(this, &AristocratGradeModel::SendGetAristocratGradeDataCallback));
}

void AristocratGradeModel::SendGetAristocratGradeDataCallback(const Info& reply) {
    // A refusal counts as an answer too, so this comes before the check.
    _controller.SetInited();
    if (!NoteIfRefused(reply)) TakeInfo(reply);
    _controller.OpenIfAwaited();
}

void AristocratGradeModel::TakeInfo(const Info& reply) {
    _getAristocratGradeDataSuccess = true;
    const bool isDue = reply.isAllowGetWeekAwardNow == 1;
    // An award that is due gets time 0, which any server time from 0 up satisfies in canGetAward.
    // It is set before UpdateVipInfo, whose notification lets listeners read it.
    _refreshTime = isDue ? 0 : ParseNumber<long long>(reply.nextWeekAwardTime).value_or(0);
    UpdateVipInfo(reply.vipGrade, reply.vipExperience);
    if (const auto hub = MainUIController::instance) hub->RefreshAristocratGrade();
    if (const auto locks = GuideUnlockMgr::instance) locks->CheckLevel();
}

void AristocratGradeModel::UpdateVipInfo(int grade, int experience) {
    _curExp = experience;
    _aristocratGrade = grade;
    updateVipGradeCallback();
}

// Before the first report _refreshTime is the largest long long, so no award is offered.
bool AristocratGradeModel::canGetAward() const { return SceneServerTimeMgr::instance->serverTime() >= _refreshTime; }

void AristocratGradeModel::SetRefreshTime(long long time) {
    _refreshTime = time;
    updateVipGradeCallback();
}

}  // namespace ZQ
