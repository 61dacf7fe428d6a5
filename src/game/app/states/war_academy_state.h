#pragma once
#include "engine/routine.h"
#include "game/app/game_state.h"

namespace ZQ {

// A battle of the war academy, or the very first one of a new player.
class WarAcademyState : public GameState {
public:
    using GameState::GameState;
    void OnEnter() override;

private:
    engine::Routine WaitLevelLoadFinish(long long entry);
};

}  // namespace ZQ
