#pragma once
#include <functional>

#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// What kind of opponent is looked for, and from where.
struct MatchData {
    int gameMode = 0;                         // GAME_MODE_CLIENT
    engine::Ref<UIBaseWindow> returnWindow;   // hidden while the matching window shows
    std::function<void()> matchFailCallback;  // may be empty
};

}  // namespace ZQ
