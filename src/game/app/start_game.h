#pragma once
#include <memory>

#include "engine/engine.h"

namespace ZQ {

// Starts the game in its first scene (setting "scene"); two frames later it is at the login. The program brings a
// window, tests do without. Settings must be loaded.
void StartGame(std::unique_ptr<engine::BackEnd> backEnd = nullptr);
void EndGame();  // afterwards it can start again

// What a folder's register.cpp resets for the next start, in the order of registration.
void OnEnd(void (*reset)());     // while the last scene still stands
void AfterEnd(void (*reset)());  // once it has gone

}  // namespace ZQ
