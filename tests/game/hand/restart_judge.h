#pragma once
// Whatever a window shows and offers, it shows and offers the same right after a restart of the game.

#include <vector>

#include "hand/look.h"

namespace ZQ::Hand {

// Looks at all places in the game that plays on, and in one that starts anew on a copy of the server. Both stand on the
// main screen with everything open; the copy is what goes on.
std::vector<Difference> CompareWithRestart();

}  // namespace ZQ::Hand
