#include "game/activities/missions/achievement_controller.h"

#include "base/event_mgr.h"
#include "base/text.h"
#include "data/constant.h"
#include "game/activities/missions/achievement_ui.h"
#include "game/activities/missions/allmission_controller.h"
#include "game/core/ui/refusal.h"
#include "game/core/ui/ui_manager.h"
#include "game/core/while_alive.h"
#include "game/rewards/awards/commond_award_helper.h"

namespace ZQ {

AchievementController::AchievementController() {
    EventMgr::instance->RegisterAction(EventName::AchieveDataDirty, this, &AchievementController::SetDataDirty);
}

void AchievementController::UpdateStaleData() {
    if (!_model || _isDataDirty) GetModelData();
}

void AchievementController::GetModelData() {
    PomeloMsgSender::SendGetAchievementList(WhileAlive(this, &AchievementController::GetAchievementList));
}

void AchievementController::GetAchievementList(const AchievementModel::Reply& reply) {
    _inited = true;
    if (NoteIfRefused(reply)) return;
    _isDataDirty = false;
    _model = std::make_unique<AchievementModel>();
    _model->InitModelList(reply);
    RefreshUI();
}

void AchievementController::GetAward(std::shared_ptr<const AchievementModel::Achieve> finishData,
                                     std::function<void()> getAwardCallback) {
    const auto answered = [self = WeakSelf<AchievementController>(), finishData, getAwardCallback](const auto& reply) {
        getAwardCallback();
        if (const auto achievements = self.lock()) achievements->OnGetAchievementAward(finishData, reply);
    };
    PomeloMsgSender::SendGetAchievementAward(finishData->type, finishData->achieveId, answered)
        .OnLost(getAwardCallback);
}

void AchievementController::OnGetAchievementAward(const std::shared_ptr<const AchievementModel::Achieve>& finishData,
                                                  const AchievementModel::Claim& reply) {
    if (NoteIfRefused(reply)) return;
    CommondAwardHelper::HandleCommondAward(reply.awardList, listingWindow());
    _model->ReplaceOneAchievement(finishData, reply);
    RefreshUI();
}

UIBaseWindow* AchievementController::listingWindow() const {
    if (_ui && _ui->isShow()) return _ui;
    return AllmissionController::instance ? AllmissionController::instance->missionUI() : nullptr;
}

void AchievementController::OpenUI() {
    UpdateStaleData();
    UIManager::OpenOrShow(_ui, Str(Constant::ACHIEVEMENT_UI, AchievementUI::UI_NAME));
}

void AchievementController::RefreshUI() {
    if (_ui && _ui->isShow())
        _ui->Refresh();
    else if (_ui)
        _ui->SetNeedRefresh();
    if (const auto both = AllmissionController::instance) both->AchievementRefresh();
}

void AchievementController::Close() {
    if (_ui) _ui->OnClose();
}

void AchievementController::OnShowAwardInfo(BattlePressedBtns* btn, bool visible) {
    if (_ui) _ui->OnShowAchieveInfo(btn, visible);
}

void AchievementController::Clear(bool clearInstance) {
    if (_ui) _ui->DestroyUI();
    if (clearInstance) ClearInstance(instance);
}

}  // namespace ZQ
