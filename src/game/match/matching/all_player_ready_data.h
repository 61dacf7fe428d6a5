#pragma once
#include "net/messages/fight.h"

namespace ZQ {

// What the server says when all players of a battle are ready.
struct AllPlayerReadyData : Protocol::AllPlayersReady {
    // Builds the battle in the scene that stands. When that fails no manager stays, and the player is sent back.
    void Init() const;
};

}  // namespace ZQ
