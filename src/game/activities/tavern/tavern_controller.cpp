/*
 * Runs the tavern's window and connects it with the model's replies. A request to open shows the
 * window at once if the data is there; otherwise it asks for the list and the reply opens it. The
 * previous window and the follow-up callback wait in members meanwhile.
 */
#include "game/activities/tavern/tavern_controller.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/activities/tavern/drink_server_model.h"
#include "game/activities/tavern/tavern_ui.h"
#include "game/core/ui/ui_manager.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/rewards/boxes/box_open_panel.h"
#include "game/shop/shop_controller.h"
#include "net/network_helper.h"

namespace ZQ {

std::vector<const TavernWine*> TavernController::GetCountdownTavernWines() const {
    std::vector<const TavernWine*> wines{&_tavernModel.normalWine, &_tavernModel.rareWine};
    std::erase_if(wines, [](const TavernWine* wine) { return wine->restCnt() <= 0; });
    return wines;
}

void TavernController::OnTavernListCallback(const NetworkMsgResponse& response) {
    // The wait is taken out before the code is checked, so a refused reply ends it too and a later
    // reply won't open the window unasked.
    const bool isAwaited = std::exchange(_opening, {}).IsDue();
    if (!NetworkHelper::CheckPomeloCodeIsSuccess(response.code)) return ShowGetMsgFailed(response);
    Refresh();
    if (isAwaited) OpenTravenUI();
}

void TavernController::ShowBoxOpeningPanel(const DrinkServerModel& result) {
    // With the tavern's window missing or not running, the result is handed over to be shown
    // later.
    if (!_tavernUI || !_tavernUI->running()) return CommondAwardHelper::ShowBoxLater(result.boxId, result.cardList);
    const auto shop = ShopController::instance;
    BoxOpenPanel* window = shop ? shop->CreateBoxOpenPanel() : nullptr;
    if (!window) return;
    window->SetBackWindow(_tavernUI, nullptr);
    shop->GetAwardOpenBoxPanel(CommondAwardHelper::ToBoxCards(result.cardList), result.boxId);
}

void TavernController::AttemptOpenTravenUI(UIBaseWindow* lastWindow, std::function<void(UIBaseWindow*)> then) {
    // Both are stored before the branch, because OpenTravenUI reads them whether it runs now or
    // from the reply.
    _lastWindow = lastWindow;
    _then = std::move(then);
    if (GetDataSucceed()) return OpenTravenUI();
    _opening = AwaitedOpening::Here();
    GetTavernList();
}

void TavernController::OpenTravenUI() {
    if (!UIManager::OpenOrShow(_tavernUI, Str(Constant::UI_TRAVEN_PATH, TavernUI::TRAVEN_PANEL_NAME))) return;
    Refresh();
    // The previous window is hidden only after the tavern's has opened, so a failed opening leaves
    // it on screen.
    if (_lastWindow) _lastWindow->HideUI();
    // Emptied before the call, so that it runs for one opening only.
    if (const auto then = std::exchange(_then, nullptr)) then(_tavernUI);
}

void TavernController::Refresh() {
    if (_tavernUI) _tavernUI->Refresh(_tavernModel);
}

void TavernController::Clear(bool clearInstance) {
    if (_tavernUI) _tavernUI->DestoryUI();
    if (clearInstance) ClearInstance(instance);
}

}  // namespace ZQ
