#include "game/guide/guide_end_ui.h"
#include "game/guide/guide_unlock_helper.h"
#include "game/guide/skip_tutotrial_window_ui.h"

namespace ZQ {

void RegisterGuide() { engine::RegisterComponents<GuideEndUI, SkipTutotrialWindowUI, GuideUnlockHelper>(); }

}  // namespace ZQ
