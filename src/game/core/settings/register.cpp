/*
 * Registers the settings window as a component and its controller as a service.
 */
#include "game/app/services.h"
#include "game/core/settings/setting_controller.h"
#include "game/core/settings/setting_ui.h"

namespace ZQ {

void RegisterSettings() {
    engine::RegisterComponents<SettingUI>();
    RegisterService<SettingController>();
}

}  // namespace ZQ
