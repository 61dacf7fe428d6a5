#pragma once
#include <string>

#include "engine/routine.h"
#include "game/app/game_state.h"

namespace ZQ {

// The map of the guild war.
class UnionWarState : public GameState {
public:
    using GameState::GameState;
    void OnEnter() override;

private:
    engine::Routine LoadMap(long long entry);
};

// An attack on one of its strongholds. No battle is fought there: the player sees its field and returns.
class UnionWarBattleState : public GameState {
public:
    using GameState::GameState;
    void OnEnter() override;

    static void SetStrongHoldID(const std::string& strongHoldID) { strongHoldDataID = strongHoldID; }

private:
    engine::Routine LoadField(long long entry);

    static inline std::string strongHoldDataID;
};

}  // namespace ZQ
