#pragma once
#include "net/messages/fight.h"

namespace ZQ {

// What the server says when all players of a battle are ready.
struct AllPlayerReadyData : Protocol::AllPlayersReady {
    void Init() {}  // builds the battle in the scene that stands
};

}  // namespace ZQ
