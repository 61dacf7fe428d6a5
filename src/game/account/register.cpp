/*
 * Makes the account components known to the engine, adds the developers' sign-in buttons and
 * arranges what is released at the end. A component class that is to be created by the engine has
 * to be in one of these lists, with its header included here.
 */
#include "game/account/accout.h"
#include "game/account/fail_guide_ui.h"
#include "game/account/login/login_fog.h"
#include "game/account/login/login_input_ui.h"
#include "game/account/login/login_scene.h"
#include "game/account/login/login_ui.h"
#include "game/account/login/register_ui.h"
#include "game/account/login_controller.h"
#include "game/account/login_scene_mgr.h"
#include "game/account/main_scene_root.h"
#include "game/account/main_ui.h"
#include "game/account/main_ui_popup_controller.h"
#include "game/account/main_ui_popup_helper.h"
#include "game/account/main_ui_test.h"
#include "game/account/platforms/accout_replace.h"
#include "game/account/platforms/developer_sign_ins.h"
#include "game/account/platforms/rh_sdk_listener.h"
#include "game/account/quick_event_listener.h"
#include "game/activities/missions/every_day_box_cell.h"
#include "game/app/start_game.h"

namespace ZQ {

void RegisterAccount() {
    engine::RegisterComponents<LoginSceneMgr, LoginScene, LoginFog, LoginUI, LoginBtnGroupCtr, LoginInputUI,
                               RegisterUI>();
    engine::RegisterComponents<QuickEventListener, RhSDKListener, AccoutReplace>();
    engine::RegisterComponents<MainSceneRoot, MainUI, MainUIPopupHelper, FailGuideUI, FailGuideBtn, MainUITest>();
    RegisterSignInButtons();
    // The controllers live in static pointers, which would otherwise hold them past the end of the
    // game. Resetting the pointer gives up this share, so other holders must not rely on it
    // afterwards.
    OnEnd([] { LoginController::instance = nullptr; });
    OnEnd([] { MainUIPopupController::instance = nullptr; });
    // The account data is forgotten in the later phase, after the OnEnd actions.
    AfterEnd(Accout::Forget);
}

}  // namespace ZQ
