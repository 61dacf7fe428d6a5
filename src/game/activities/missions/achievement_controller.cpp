/*
 * Fetches the achievements, claims their awards and keeps the views of them current. A list reply
 * replaces the whole model and a claim reply just one stage; both end in RefreshUI, which redraws
 * the achievement window and, through AllmissionController, the joint window and the flag on the
 * main screen.
 */
#include "game/activities/missions/achievement_controller.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/activities/missions/achievement_ui.h"
#include "game/activities/missions/allmission_controller.h"
#include "game/core/on_reply.h"
#include "game/core/ui/ui_manager.h"
#include "game/rewards/awards/commond_award_helper.h"

namespace ZQ {

void AchievementController::GetModelData() {
    PomeloMsgSender::SendGetAchievementList(OnReply(this, &AchievementController::GetAchievementList, _inited));
}

void AchievementController::GetAchievementList(const AchievementModel::Reply& reply) {
    // The old model ends here, so a pointer from model() must not be kept across replies.
    _model = std::make_unique<AchievementModel>();
    _model->InitModelList(reply);
    RefreshUI();
}

void AchievementController::GetAward(int type, int achieveId, std::function<void()> getAwardCallback) {
    const auto take =
        OnReply(this, [this, type, achieveId](const auto& reply) { OnGetAchievementAward(type, achieveId, reply); });
    // The callback comes ahead of the OnReply handler, so it runs whatever that handler makes of
    // the reply.
    const auto answered = [getAwardCallback, take](const auto& reply) {
        getAwardCallback();
        take(reply);
    };
    PomeloMsgSender::SendGetAchievementAward(type, achieveId, answered).OnLost(getAwardCallback);
}

void AchievementController::OnGetAchievementAward(int type, int achieveId, const AchievementModel::Claim& reply) {
    CommondAwardHelper::HandleCommondAward(reply.awardList, listingWindow());
    // Needs a model, so a claim may only follow the first list.
    _model->ReplaceOneAchievement(type, achieveId, reply);
    RefreshUI();
}

UIBaseWindow* AchievementController::listingWindow() const {
    // The achievement window counts only while it runs; otherwise the award goes with the joint
    // window, or with none.
    if (_ui && _ui->running()) return _ui;
    return AllmissionController::instance ? AllmissionController::instance->missionUI() : nullptr;
}

void AchievementController::OpenUI() {
    // The window does not wait for this reply. It opens with what the model has, and RefreshUI
    // draws it again later.
    GetModelData();
    UIManager::OpenOrShow(_ui, Str(Constant::ACHIEVEMENT_UI, AchievementUI::UI_NAME));
}

void AchievementController::RefreshUI() {
    if (_ui) _ui->DataChanged();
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
    // Without clearInstance the model outlives the window.
    if (clearInstance) ClearInstance(instance);
}

}  // namespace ZQ
