#pragma once

namespace ZQ {

// What layouts need of the game, before the first one is read: all component classes, and texts by id.
void RegisterGame();

}  // namespace ZQ
