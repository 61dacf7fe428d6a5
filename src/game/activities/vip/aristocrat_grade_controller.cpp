#include "game/activities/vip/aristocrat_grade_controller.h"

#include "base/event_mgr.h"
#include "base/text.h"
#include "data/constant.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/activities/vip/aristocrat_grade_ui.h"
#include "game/activities/vip/vip_grade_update_ui.h"
#include "game/core/ui/note_controller.h"
#include "game/core/ui/ui_manager.h"
#include "game/guide/guide_unlock_mgr.h"
#include "net/messages/mission.h"
#include "net/network_helper.h"

namespace ZQ {

void AristocratGradeController::GetDataFromServer() {
    PomeloMsgSender::SendGetVipInfo([self = WeakSelf<AristocratGradeController>()](const auto& reply) {
        if (const auto vip = self.lock()) vip->SendGetAristocratGradeDataCallback(reply);
    });
}

void AristocratGradeController::SendGetAristocratGradeDataCallback(const AristocratGradeModel::Info& reply) {
    _inited = true;
    if (!NetworkHelper::CheckPomeloCodeIsSuccess(reply.code)) return NoteController::ShowNote(reply.errorMsg);
    _aristocratGradeModel.SetInfo(reply);
    if (std::exchange(_attempOpenAristocratGradeUI, false)) OpenAristocratGradeUI();
    if (const auto hub = MainUIController::instance) hub->RefreshAristocratGrade();
    if (const auto locks = GuideUnlockMgr::instance) locks->CheckLevel();
}

void AristocratGradeController::UpdateVipInfo(int newGrade, int newExperience) {
    const bool hasRisen = newGrade > _aristocratGradeModel.aristocratGrade();
    _aristocratGradeModel.UpdateVipInfo(newGrade, newExperience);
    if (hasRisen) OnGradeRaised(newGrade);
    if (const auto hub = MainUIController::instance) hub->RefreshMainUI();
    if (!_aristocratGradeUI) return;
    if (_aristocratGradeUI->running())
        _aristocratGradeUI->RefreshGradeAndExp();
    else
        _aristocratGradeUI->SetNeedRefreshVIPInfo();
}

void AristocratGradeController::OnGradeRaised(int newGrade) {
    OpenVipGradeRaiseUI();
    if (const auto locks = GuideUnlockMgr::instance) locks->UnlockNewLevelBtn(newGrade);
    if (MainUIController::instance && !Accout::isGuideStepFinish()) MainUIController::instance->ShowGuide();
    EventMgr::instance->TriggerAction(EventName::AchieveDataDirty);
    EventMgr::instance->TriggerAction(EventName::MissionDataDirty);
}

void AristocratGradeController::AttemptOpenAristocratGradeUI(UIBaseWindow* backWindow) {
    _lastWindow = backWindow;
    if (_aristocratGradeModel.getAristocratGradeDataSuccess()) return OpenAristocratGradeUI();
    _attempOpenAristocratGradeUI = true;
    GetDataFromServer();
}

void AristocratGradeController::OpenAristocratGradeUI() {
    const bool isNew = !_aristocratGradeUI;
    const std::string path = Str(Constant::UI_ARISTOCRAT_GRADE_PATH, AristocratGradeUI::ARISTOCRAT_GRADE_PREFAB_NAME);
    if (!UIManager::OpenOrShow(_aristocratGradeUI, path)) return;
    if (isNew) _aristocratGradeUI->Refresh();
    if (_lastWindow) _lastWindow->HideUI();
}

void AristocratGradeController::OpenVipGradeRaiseUI() {
    const std::string path = Str(Constant::UI_ARISTOCRAT_GRADE_PATH, VipGradeUpdateUI::VIP_GRADE_UPDATE_PREFAB_NAME);
    if (UIManager::OpenOrShow(_vipGradeUpdateUI, path))
        _vipGradeUpdateUI->Init(_aristocratGradeModel.aristocratGrade());
}

void AristocratGradeController::Clear(bool clearInstance) {
    if (_aristocratGradeUI) _aristocratGradeUI->DestroyUI();
    if (_vipGradeUpdateUI) _vipGradeUpdateUI->DestroyUI();
    if (clearInstance) ClearInstance(instantce);
}

}  // namespace ZQ
