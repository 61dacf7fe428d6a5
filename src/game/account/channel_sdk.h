#pragma once
#include "engine/engine.h"

namespace ZQ {

// What the channel that distributes the game brings along. Ours brings no windows of its own.
struct ChannelSDK {
    static void Init() {}
    static void Logout() {}
    static void Exit() { engine::Engine::Quit(); }
    static bool IsShowExitDialog() { return false; }
};

}  // namespace ZQ
