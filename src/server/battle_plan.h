#pragma once
#include <vector>

#include "net/messages/fight.h"

namespace ZQ {
struct SDBattle;
}

namespace ZQ::Server {

class World;

// All that a simulated player will do in a battle, in ascending frames. Clients try again what cannot be paid yet.
std::vector<Command> PlanBattle(World& world, const SDBattle& battle, const Protocol::PlayerInfo& player);

}  // namespace ZQ::Server
