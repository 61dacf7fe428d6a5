/*
 * Handles changes of the VIP grade and opens the two windows about it. A pushed grade goes into
 * the model, and a rise also makes the other controllers reload or unlock what depends on it. The
 * grade window waits for its data if there is none yet, while the window for a rise waits until
 * awards can be shown.
 */
#include "game/activities/vip/aristocrat_grade_controller.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/activities/missions/achievement_controller.h"
#include "game/activities/tavern/tavern_controller.h"
#include "game/activities/vip/aristocrat_grade_ui.h"
#include "game/activities/vip/vip_grade_update_ui.h"
#include "game/app/coroutine_helper.h"
#include "game/core/ui/ui_manager.h"
#include "game/guide/guide_unlock_mgr.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/shop/shop_controller.h"

namespace ZQ {
namespace {

// Holds the controller weakly, so waiting doesn't keep it alive. The condition is tested once a
// frame, and the loop also ends when the controller is gone, in which case nothing opens.
engine::Routine OpenGradeRaise(std::weak_ptr<AristocratGradeController> patron) {
    while (!patron.expired() && !CommondAwardHelper::CanShowAwards()) co_await engine::NextFrame{};
    if (const auto self = patron.lock()) self->OpenVipGradeRaiseUI();
}

}  // namespace

void AristocratGradeController::UpdateVipInfo(int newGrade, int newExperience) {
    // Compared before the model is updated, because the update overwrites the old grade. Going
    // from 3 to 4 is a rise; a repeated 4 only updates the experience. The model's own replies
    // bypass this method, so loading the grade does not count as a rise.
    const bool hasRisen = newGrade > _aristocratGradeModel.aristocratGrade();
    _aristocratGradeModel.UpdateVipInfo(newGrade, newExperience);
    if (hasRisen) OnGradeRaised(newGrade);
    if (const auto hub = MainUIController::instance) hub->RefreshMainUI();
}

void AristocratGradeController::OnGradeRaised(int newGrade) {
    AttempOpenVipGradeRaiseUI();
    // Clearing the flag marks the shop's data as not loaded.
    if (const auto& shop = ShopController::instance) shop->getShopInfoSuccess = false;  // it sells more hourglasses now
    if (const auto tavern = TavernController::instance) tavern->RequestFirstData();
    if (const auto achievements = AchievementController::instance) achievements->RequestFirstData();
    if (const auto locks = GuideUnlockMgr::instance) locks->UnlockNewLevelBtn(newGrade);
    if (MainUIController::instance && !Accout::isGuideStepFinish()) MainUIController::instance->ShowGuide();
}

void AristocratGradeController::AttemptOpenAristocratGradeUI(UIBaseWindow* backWindow) {
    _lastWindow = backWindow;
    if (_aristocratGradeModel.getAristocratGradeDataSuccess()) return OpenAristocratGradeUI();
    // Recorded before the request goes out, so that the reply finds it in OpenIfAwaited.
    _opening = AwaitedOpening::Here();
    GetDataFromServer();
}

void AristocratGradeController::OpenIfAwaited() {
    // The exchange comes first in the condition, so the wait ends with this reply even when the
    // data was refused.
    if (std::exchange(_opening, {}).IsDue() && _aristocratGradeModel.getAristocratGradeDataSuccess())
        OpenAristocratGradeUI();
}

void AristocratGradeController::OpenAristocratGradeUI() {
    const std::string path = Str(Constant::UI_ARISTOCRAT_GRADE_PATH, AristocratGradeUI::ARISTOCRAT_GRADE_PREFAB_NAME);
    if (!UIManager::OpenOrShow(_aristocratGradeUI, path)) return;
    // Reached only if the grade window opened; otherwise the previous one stays visible.
    if (_lastWindow) _lastWindow->HideUI();
}

void AristocratGradeController::AttempOpenVipGradeRaiseUI() {
    CoroutineHelper::StartCoroutineBehaviour(OpenGradeRaise(WeakSelf<AristocratGradeController>()));
}

void AristocratGradeController::OpenVipGradeRaiseUI() {
    const std::string path = Str(Constant::UI_ARISTOCRAT_GRADE_PATH, VipGradeUpdateUI::VIP_GRADE_UPDATE_PREFAB_NAME);
    // The grade is read on opening, not when the rise happened, so after two rises during the wait
    // the window gets the latest.
    if (UIManager::OpenOrShow(_vipGradeUpdateUI, path))
        _vipGradeUpdateUI->Init(_aristocratGradeModel.aristocratGrade());
}

void AristocratGradeController::Clear(bool clearInstance) {
    if (_aristocratGradeUI) _aristocratGradeUI->DestroyUI();
    if (_vipGradeUpdateUI) _vipGradeUpdateUI->DestroyUI();
    if (clearInstance) ClearInstance(instantce);
}

}  // namespace ZQ
