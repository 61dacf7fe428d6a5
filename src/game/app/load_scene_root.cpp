/*
 * Puts a loading screen that is still there back to its start, or opens a new one, and then gives
 * it a picture.
 */
#include "game/app/load_scene_root.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/app/load_ui.h"
#include "game/core/ui/ui_manager.h"

namespace ZQ {

LoadSceneRoot* LoadSceneRoot::instance = nullptr;

void LoadSceneRoot::Created() {
    instance = this;
    if (LoadUI::instance)
        LoadUI::instance->Reset();
    else
        UIManager::OpenUI(Str(Constant::UI_LOAD_PATH, LoadUI::LOAD_UI_NAME), true);
    // LoadUI::Created sets the instance, so it is looked up again after OpenUI.
    if (LoadUI::instance) LoadUI::instance->RandomSprite();
}

void LoadSceneRoot::Destroyed() {
    if (instance == this) instance = nullptr;
}

}  // namespace ZQ
