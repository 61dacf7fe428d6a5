#pragma once
#include <string>

namespace ZQ {

struct SDAIGuider;

// The two halves of setting up a battle against a row of SDAIGuider, before and after the battle's own Init.
struct ScriptedOpponent {
    // The player on the left, the opponent on the right.
    static void SeatPlayers(const SDAIGuider& opponent, const std::string& nickName, int numberID);
    // Cards, gold, crystal and all timed commands.
    static void LoadScript(const SDAIGuider& opponent);
};

}  // namespace ZQ
