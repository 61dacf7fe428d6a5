#include "core/settings/setting_ui.h"

namespace ZQ {

void RegisterSettings() { engine::RegisterComponents<SettingUI>(); }

}  // namespace ZQ
