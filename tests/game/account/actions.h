#pragma once
// What a player does that the server books, for the journeys that let something come between.

#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace ZQ {
namespace Server {
struct Account;
}

struct Action {
    std::string name;
    std::string_view route;         // that books it; none: the store, another player, or whatever the touch asks first
    std::function<void()> prepare;  // from the main screen up to the last touch
    std::function<void()> act;
    bool isBattle = false;  // nobody is called away from it
};

const std::vector<Action>& PurseActions();  // move gold or diamonds
const std::vector<Action>& OtherActions();  // by a player who is ready for all
void MakeReadyForAll(Server::Account& account);
void LoseReplyOf(const Action& action, int times);
void OthersLeave();  // the players without a game that an action has brought in

}  // namespace ZQ
