#pragma once
#include <functional>

#include "engine/routine.h"
#include "game/app/game_state.h"

namespace ZQ {

namespace Protocol {
struct AllPlayersReady;
}

// Both players are ready: loads and builds the battle, and asks the server to begin it.
class OnAllPlayerReadyState : public GameState {
public:
    using GameState::GameState;

    static void SetAllPlayerReadyMsg(const Protocol::AllPlayersReady& push);  // before the state is asked for

    // From the main screen through the loading screen to the scene of a battle, where it calls `build`. It gives up
    // when the state that is current now has been left.
    static engine::Routine LoadBattle(std::string battleID, std::function<void()> build);

    void OnEnter() override;
    void OnDisconnect(PomeloClientType pcType, const std::string& error) override;

private:
    engine::Routine StartFight(long long entry);
};

}  // namespace ZQ
