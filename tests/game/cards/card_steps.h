#pragma once
// What the journeys of cards and decks share.

#include <string>
#include <vector>

#include "journey.h"

namespace ZQ::Hand {

struct Held {
    int card, copies, level = 1;
};
// Logs a new player in who holds these cards besides the first ones.
void LogInHolding(const std::vector<Held>& cards, int gold = 1000, int reels = 0);

// The names of the nodes in a grid, in the order in which they stand: "card_001 card_003 …".
std::string OrderIn(const Path& grid);
bool IsGrey(const Path& picture);

}  // namespace ZQ::Hand
