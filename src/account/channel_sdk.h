#pragma once
#include "engine/engine.h"

namespace ZQ {

// What the channel that distributes the game brings along. Ours brings no windows of its own.
struct ChannelSDK {
    static void Exit() { engine::Engine::Quit(); }
};

}  // namespace ZQ
