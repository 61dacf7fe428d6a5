/*
 * Keeps the chosen difficulty and the starting gold and diamonds in static members, so windows can
 * set or read them without holding the state.
 */
#pragma once
#include "engine/routine.h"
#include "game/app/game_state.h"
#include "game/modes/tower_difficulty.h"

namespace ZQ {

class TowerClimbState : public GameState {
public:
    using GameState::GameState;
    void OnEnter() override;
    void OnExit() override;

    static void SetDifficult(TowerDifficulty difficulty) { _selectDifficult = difficulty; }
    // What the player had when the climb began.
    static int originGold() { return _originGold; }
    static int originDiamond() { return _originDiamond; }

private:
    engine::Routine WaitLevelLoadFinish(long long entry);

    // Stays as last set, so a new climb without a choice repeats it.
    static inline TowerDifficulty _selectDifficult = TowerDifficulty::simple;
    static inline int _originGold = 0, _originDiamond = 0;
};

}  // namespace ZQ
