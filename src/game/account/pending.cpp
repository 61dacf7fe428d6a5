// Bodies that are not written yet.
#include "game/account/main_ui_controller.h"
#include "game/account/main_ui_popup_controller.h"

namespace ZQ {

// Callers of these empty bodies get no effect and no error: nothing is sent, shown or stored,
// whatever the order of the calls. A caller that waits for a result of one of them has nothing to
// wait for.
void MainUIController::RequestFirstData() {}
void MainUIController::Init() {}
void MainUIController::ReSendInitMsg() {}
void MainUIController::ReConnect() {}
void MainUIController::OpenMainUI() {}
void MainUIController::ShowUI() {}
void MainUIController::HideUI() {}
void MainUIController::RefreshMainUI() {}
void MainUIController::RefreshAccountInfo() {}
void MainUIController::RefreshAristocratGrade() {}
void MainUIController::BeginMatch() {}
void MainUIController::ShowGuide() {}
void MainUIController::CheckTrainingFirst() {}
void MainUIController::RefreshBox() {}
void MainUIController::Clear(bool) {}
void MainUIController::SetNewTaskAward(bool) {}
void MainUIController::SetNewAchievementAward(bool) {}
void MainUIController::AttempOpenBoxInfoUI(BoxContainer*) {}
void MainUIController::OpenBoxInfoUI(BoxContainer*) {}
// The box arrives as a shared pointer by value, so this call holds a share only until it returns;
// no request keeps the box alive afterwards.
void MainUIController::SendUnlockBox(std::shared_ptr<Box>) {}
void MainUIController::SendOpenBoxByKeys(std::shared_ptr<Box>, int) {}
// The answer is false whatever the shop holds, so a mark that depends on it alone stays off.
bool MainUIController::CheckShopHasRedDot() const { return false; }
std::string MainUIController::mainUIMusicID() const { return {}; }
// The result is null at every call, so a caller has to test it before using the window.
ArenaUpgradeUI* MainUIController::OpenArenaUpgradeUI() { return nullptr; }
// The controller pointer is not kept, so this call ties the screen to no controller's lifetime.
void MainUI::Init(MainUIController*) {}
void MainUI::ShowUI(bool) {}
void MainUIPopupController::CheckPopupWindow() {}
void MainUIPopupController::InitPopupHelper() {}
void MainUI::HideUI() {}
void MainUI::RefreshUI() {}
void MainUI::DestroyUI() {}
void MainUI::Refresh() {}
void MainUI::RefreshAccountInfo() {}
void MainUI::RefreshAristocratGrade() {}
void MainUI::RefreshAristocratGradeTips() {}
void MainUI::RefreshAllMissionTips() {}
void MainUI::RefreshActivityRedDot() {}
void MainUI::RefreshNewRechargeRedDot() {}
void MainUI::RefreshNestedboxRedDot() {}
void MainUI::RefreshTaskProcess() {}
void MainUI::CheckShowNestedBoxBtn() {}
void MainUI::OnTrainingClick() {}
void MainUI::OnBattleStartClick() {}
void MainUI::OnShowCardClick() {}
void MainUI::OnFriendClick() {}
void MainUI::OnHeroTestClick() {}
void MainUI::OnShowShopClick() {}
void MainUI::OnChampionBtnClick() {}
void MainUI::OnBoxClick() {}

}  // namespace ZQ
