#include "game/activities/missions/achievement_controller.h"

#include "base/event_mgr.h"
#include "base/text.h"
#include "data/constant.h"
#include "game/activities/missions/achievement_ui.h"
#include "game/activities/missions/allmission_controller.h"
#include "game/core/ui/note_controller.h"
#include "game/core/ui/ui_manager.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "net/network_helper.h"

namespace ZQ {

AchievementController::AchievementController() {
    EventMgr::instance->RegisterAction(EventName::AchieveDataDirty, this, &AchievementController::SetDataDirty);
}

void AchievementController::UpdateStaleData() {
    if (!_model || _isDataDirty) GetModelData();
}

void AchievementController::GetModelData() {
    PomeloMsgSender::SendGetAchievementList([self = WeakSelf<AchievementController>()](const auto& reply) {
        if (const auto achievements = self.lock()) achievements->GetAchievementList(reply);
    });
}

void AchievementController::GetAchievementList(const AchievementModel::Reply& reply) {
    _inited = true;
    if (!NetworkHelper::CheckPomeloCodeIsSuccess(reply.code)) return NoteController::ShowNote(reply.errorMsg);
    _isDataDirty = false;
    _model = std::make_unique<AchievementModel>();
    _model->InitModelList(reply);
    RefreshUI();
}

void AchievementController::GetAward(std::shared_ptr<const AchievementModel::Achieve> stage,
                                     std::function<void()> callback) {
    const auto answered = [self = WeakSelf<AchievementController>(), stage, callback](const auto& reply) {
        callback();
        if (const auto achievements = self.lock()) achievements->OnGetAchievementAward(stage, reply);
    };
    PomeloMsgSender::SendGetAchievementAward(stage->type, stage->achieveId, answered).OnLost(callback);
}

void AchievementController::OnGetAchievementAward(const std::shared_ptr<const AchievementModel::Achieve>& stage,
                                                  const AchievementModel::Claim& reply) {
    if (!NetworkHelper::CheckPomeloCodeIsSuccess(reply.code)) return NoteController::ShowNote(reply.errorMsg);
    CommondAwardHelper::HandleCommondAward(reply.awardList, listingWindow());
    _model->ReplaceOneAchievement(stage, reply);
    RefreshUI();
}

UIBaseWindow* AchievementController::listingWindow() const {
    if (_ui && _ui->running()) return _ui;
    return AllmissionController::instance ? AllmissionController::instance->missionUI() : nullptr;
}

void AchievementController::OpenUI() {
    UpdateStaleData();
    if (UIManager::OpenOrShow(_ui, Str(Constant::ACHIEVEMENT_UI, AchievementUI::UI_NAME))) _ui->Refresh();
}

void AchievementController::RefreshUI() {
    if (_ui) _ui->Refresh();
    if (const auto both = AllmissionController::instance) both->AchievementRefresh();
}

void AchievementController::Close() {
    if (_ui) _ui->OnClose();
}

void AchievementController::Clear(bool clearInstance) {
    if (_ui) _ui->DestroyUI();
    if (clearInstance) ClearInstance(instance);
}

}  // namespace ZQ
