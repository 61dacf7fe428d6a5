#pragma once
#include <vector>

#include "server/session.h"

namespace ZQ::Server {

// What a player has done so far, as the profile tells it.
struct Career {
    static constexpr std::string_view keptAs = "career";
    int battles = 0, victories = 0;
    int highestIntegral = 0;
    std::vector<int> recent;  // the last battles; 1: won
};
BOOST_DESCRIBE_STRUCT(Career, (), (battles, victories, highestIntegral, recent))

// After every battle between two players, for each of them: profile, missions, achievements and championship follow.
// The mode is a GAME_MODE_CLIENT.
void CountBattle(Account& account, int gameMode, bool isWon);

}  // namespace ZQ::Server
