#include "game/account/main_scene_root.h"

#include "game/account/main_ui_controller.h"
#include "game/account/main_ui_popup_controller.h"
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
