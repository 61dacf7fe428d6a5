#pragma once
#include <utility>

#include "game/app/game_state.h"
#include "game/match/matching/match_data.h"

namespace ZQ {

// In the fight server's queue, until it has found an opponent.
class MatchState : public GameState {
public:
    using GameState::GameState;
    ~MatchState() override { _matchData = {}; }

    // Before the state is asked for.
    static void SetMatchData(MatchData matchData) { _matchData = std::move(matchData); }
    static void ReturnToArena();  // the main screen, with the ladder open or the championship that asked
    static UIBaseWindow* TakeReturnWindow() { return std::exchange(_matchData.returnWindow, nullptr); }

    void OnEnter() override;
    void OnDisconnect(PomeloClientType pcType, const std::string& error) override;

private:
    void EnterQueue();
    static void PomeloConnectFailed(const std::string& error);

    static inline MatchData _matchData;
};

}  // namespace ZQ
