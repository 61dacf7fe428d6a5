#include "game/match/result/won_box.h"

#include "game/account/main_ui_controller.h"
#include "game/core/ui/controllers.h"
#include "game/match/result/game_result_model.h"
#include "game/rewards/boxes/box.h"
#include "game/rewards/boxes/box_open_panel.h"
#include "game/rewards/boxes/box_scene_mgr.h"
#include "game/shop/shop_controller.h"

namespace ZQ {

void OpenWonBoxAndLeave(const GameResultModel& result, UIBaseWindow* window, std::function<void()> leave) {
    BoxOpenPanel* panel = result.box ? MakeController<ShopController>().CreateBoxOpenPanel(leave) : nullptr;
    if (!panel) return leave();
    panel->SetBackWindow(window, nullptr);
    // The end window's box goes first: it is always the oldest one that withdraws to make room for the cards.
    BoxSceneMgr::instance->DestroyTempBoxScene();
    // After a start into a running battle there is no collection yet; the server's will hold these cards.
    if (MainUIController::instance)
        ShopController::instance->GetAwardOpenBoxPanel(result.cardList, result.box->bid);
    else
        ShopController::instance->GetGameEndOpenBoxPanel(result.cardList, result.box->bid);
}

}  // namespace ZQ
