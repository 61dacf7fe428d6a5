#pragma once
#include "engine/routine.h"
#include "game/app/game_state.h"

namespace ZQ {

struct AllPlayerReadyData;

// Back into a running battle, for as many attempts as it takes.
class ReconnecingState : public GameState {
public:
    using GameState::GameState;
    void OnEnter() override;
    void OnUpdate() override;
    void OnDisconnect(PomeloClientType pcType, const std::string& error) override;

private:
    void ConnectFightServer();
    void ReturnToFightArea();
    void RecallBattle();
    void Rebuild(const AllPlayerReadyData& battle);
    engine::Routine DisonnectDelay(long long entry);
    engine::Routine WaitOneFrameClearMainui(long long entry);
    engine::Routine WaitLevelLoadFinish(long long entry, AllPlayerReadyData battle);

    bool _failed = false;     // the next frame plans another attempt
    int _reconnectDelay = 0;  // seconds before it
    static constexpr int _maxReconnectDelay = 4;
};

}  // namespace ZQ
