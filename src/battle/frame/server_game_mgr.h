#pragma once
#include <memory>

#include "battle/match/battle_result.h"

namespace ZQ {

class BattleView;
struct Record;

inline namespace Common {
class FightCommonMgr;
}

inline namespace Server {

// Runs a recorded battle without any display and tells its result.
class ServerGameMgr {
public:
    static constexpr long long MAX_GAME_TIME = 100000000;  // ms, in one call

    // Unbelievable when the battle cannot run or ends in another frame than the record says. Lose when it never ends.
    BattleResult InitMgr(const Record& record);
    int battleEndFrame() const { return _battleEndFrame; }

    // A recorded battle before its first frame, seen by one of its players. LockStepEngine::Update runs it. None, with
    // a log line, when it cannot run.
    static std::unique_ptr<FightCommonMgr> Begin(const Record& record, int ownNumberID, BattleView* view = nullptr);

private:
    void GetBattleResult(BattleResult result, int frame);

    BattleResult _result = BattleResult::Lose;
    int _battleEndFrame = 0;
};

}  // namespace Server
}  // namespace ZQ
