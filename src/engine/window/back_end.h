#pragma once
#include <memory>
#include <string>

#include "engine/engine.h"

namespace engine {

// The game on a desktop: a window that shows what the cameras see and takes what the player does, the sound device, the
// system's clipboard and browser. None, and one log line, where no window can be had. One at a time.
//   Engine::Start(MakeWindowBackEnd("Game"));
std::unique_ptr<BackEnd> MakeWindowBackEnd(const std::string& title);

}  // namespace engine
