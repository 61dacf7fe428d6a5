/*
 * Fetches the daily missions, claims their awards and keeps the windows in step. Each list reply
 * builds a new model, sets the timer for the next fetch and refreshes the views; a successful
 * claim drops the task from the model, refreshes them and then announces the finished type.
 */
#include "game/activities/missions/mission_controller.h"

#include "base/event_mgr.h"
#include "base/text.h"
#include "data/constant.h"
#include "game/account/main_ui.h"
#include "game/activities/missions/allmission_controller.h"
#include "game/activities/missions/mission_ui.h"
#include "game/core/on_reply.h"
#include "game/core/ui/ui_manager.h"
#include "game/rewards/awards/commond_award_helper.h"

namespace ZQ {

void MissionController::GetModelData() {
    PomeloMsgSender::SendGetMissionList(OnReply(this, &MissionController::OnGetMissionList, _inited));
}

void MissionController::OnGetMissionList(const MissionModel::Reply& reply) {
    // The old model dies here, so a pointer got from model() must not be kept across replies.
    _model = std::make_unique<MissionModel>();
    _model->InitModelList(reply);
    _accurateTimer.Set(_model->nextRefreshTimePort(), [this] { GetModelData(); });  // for a window that is open then
    RefreshUI();
    if (MainUI::instance) MainUI::instance->RefreshTaskProcess();
}

// getAwardCallback is called without a test, so it must not be empty.
void MissionController::GetAward(int type, std::function<void()> getAwardCallback) {
    const auto take = OnReply(this, [this, type](const auto& reply) { OnGetAwardCallback(type, reply); });
    // The caller's callback stays outside OnReply, so its button is freed apart from the handling
    // of the award.
    const auto answered = [getAwardCallback, take](const auto& reply) {
        getAwardCallback();
        take(reply);
    };
    PomeloMsgSender::SendFinishMission(type, answered).OnLost(getAwardCallback);
}

void MissionController::OnGetAwardCallback(int type, const Protocol::AwardReply& reply) {
    if (!reply.awardList.present()) return;
    // The award helper gets the mission window only while that is running, otherwise null.
    const bool isListShown = _missionUI && _missionUI->running();
    CommondAwardHelper::HandleCommondAward(reply.awardList, isListShown ? _missionUI.get() : nullptr);
    // The task leaves the list before the refresh and the event, so views filled from then on no
    // longer offer it.
    _model->FinishTask(type);
    RefreshUI();
    EventMgr::instance->TriggerAction(EventName::FinishedTask, type);
}

void MissionController::OpenUI() {
    GetModelData();
    UIManager::OpenOrShow(_missionUI, Str(Constant::MISSION_UI, MissionUI::UI_NAME));
}

void MissionController::RefreshUI() {
    if (_missionUI) _missionUI->DataChanged();
    if (const auto both = AllmissionController::instance) both->MissionRefresh();
}

void MissionController::Close() {
    if (_missionUI) _missionUI->OnClose();
}

void MissionController::OnShowAwardInfo(BattlePressedBtns* btn, bool visible) {
    if (_missionUI) _missionUI->OnShowTaskInfo(btn, visible);
}

void MissionController::Clear(bool clearInstance) {
    if (_missionUI) _missionUI->DestroyUI();
    // Without clearInstance only the window goes; the model and the timer stay for further use.
    if (!clearInstance) return;
    _accurateTimer.Release();
    ClearInstance(instance);
}

}  // namespace ZQ
