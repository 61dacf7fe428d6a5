#pragma once
#include "engine/routine.h"
#include "game/app/game_state.h"

namespace ZQ {

class MainUIState : public GameState {
public:
    using GameState::GameState;

    static void ReOpenMatchUI() { _reOpenMatchUI = true; }  // a match failed: back to where it began
    // A battle of the academy or the tutorial was left by its end button.
    static void SetEnterFromBattle() { _enterFromTraining = true; }
    static void ReSetEnterFromBattle() { _enterFromTraining = false; }
    static bool enterFromTraining() { return _enterFromTraining; }

    static void ClearBattleState();  // the fight connection and the battle's windows

    void OnEnter() override;

private:
    engine::Routine LoadMainScene(long long entry);
    engine::Routine HandlePendingFriendNumberIDCorotine(long long entry);

    static inline bool _reOpenMatchUI = false, _enterFromTraining = false;
};

}  // namespace ZQ
