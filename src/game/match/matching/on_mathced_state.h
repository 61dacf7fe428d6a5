#pragma once
#include "game/app/game_state.h"

namespace ZQ {

// An opponent is found: says that the player is ready, and waits until the other has said so too.
class OnMathcedState : public GameState {
public:
    using GameState::GameState;
    void OnEnter() override;
    void OnDisconnect(PomeloClientType pcType, const std::string& error) override;
};

}  // namespace ZQ
