#pragma once
#include "engine/routine.h"
#include "game/app/game_state.h"

namespace ZQ {

// A battle over the network runs.
class InBatteState : public GameState {
public:
    using GameState::GameState;
    void OnEnter() override;
    void OnDisconnect(PomeloClientType pcType, const std::string& error) override;
};

// A battle has lost its server, and the simulation stands.
class DisconnectedState : public GameState {
public:
    using GameState::GameState;
    void OnEnter() override;
};

// A recorded battle is shown again.
class RecordState : public GameState {
public:
    using GameState::GameState;
    void OnEnter() override;

private:
    engine::Routine DelayLoadLevel(long long entry);
};

}  // namespace ZQ
