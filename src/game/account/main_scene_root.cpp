#include "game/account/main_scene_root.h"

#include "engine/clock.h"
#include "engine/collider.h"
#include "game/account/main_ui_controller.h"
#include "game/account/main_ui_popup_controller.h"
#include "game/app/game_state_controller.h"
#include "game/core/ui/controllers.h"

namespace ZQ {

void MainSceneRoot::Created() {
    instance = this;
    LoadMainUI();
    InitMainUIPopHelper();
}

void MainSceneRoot::Destroyed() {
    if (instance == this) instance = nullptr;
}

// Each window remembers one way back. One that is entered a second time, from a window above it, forgets the first.
void MainSceneRoot::Frame() {
    constexpr float longestPause = 1;  // seconds between one window and the next
    _emptyFor = IsStageEmpty() ? _emptyFor + engine::Time().frame : 0;
    if (_emptyFor > longestPause) MainUIController::instance->ShowUI();
    const auto& hub = MainUIController::instance;
    if (hub && hub->mainUI()) hub->FollowServer();  // also while another window hides the main one
}

bool MainSceneRoot::IsStageEmpty() {
    const MainUI* main = MainUIController::instance ? MainUIController::instance->mainUI() : nullptr;
    return main && !main->node()->active() && !main->node()->parent()->Below<engine::BoxCollider>() &&
           GameStateController::instance->curStateType() == GameStateType::MainUI;
}

void MainSceneRoot::LoadMainUI() {
    if (MainUIController::instance)
        MainUIController::instance->Init();
    else
        MakeController<MainUIController>();
}

void MainSceneRoot::InitMainUIPopHelper() {
    auto& popups = MainUIPopupController::instance;
    if (!popups) popups = std::make_shared<MainUIPopupController>();
    popups->CheckPopupWindow();
}

}  // namespace ZQ
