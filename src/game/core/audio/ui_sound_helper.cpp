/*
 * Copies the sound setting into the button of its own node each frame, so a changed setting needs
 * no event.
 */
#include "game/core/audio/ui_sound_helper.h"

#include "engine/node.h"
#include "game/core/settings/setting_controller.h"

namespace ZQ {

void UISoundHelper::Started() { _button = node()->Get<engine::Button>(); }

void UISoundHelper::Frame() {
    if (_button && SettingController::instance)
        _button->clickSound = SettingController::instance->settingModel().audioOn();
}

}  // namespace ZQ
