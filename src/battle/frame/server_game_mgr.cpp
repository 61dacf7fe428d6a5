/*
 * Rebuilds a battle from its record and, in InitMgr, plays it in a single Update call and compares
 * the frame it ended in with the recorded one. Begin sets up the battle and queues the recorded
 * commands before it starts the clock. The outcome comes back through a callback that fills
 * _result and _battleEndFrame.
 */
#include "battle/frame/server_game_mgr.h"

#include "base/clock.h"
#include "battle/frame/battle_msg_mgr.h"
#include "battle/frame/card_data_mgr.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_engine.h"
#include "battle/frame/record.h"
#include "battle/frame/time_mgr.h"
#include "data/static_data_loader.h"
#include "data/tables/battle.h"

namespace ZQ {

std::unique_ptr<FightCommonMgr> ServerGameMgr::Begin(const Record& record, int ownNumberID, BattleView* view) {
    if (SDBattle::GetDataList().empty()) StaticDataLoader::LoadAllJson();
    auto battle = FightCommonMgr::Create(record.battleID.value_or(""), view);
    if (!battle || !battle->LoadRecordData(record, ownNumberID)) return nullptr;
    CardDataMgr::instance->InitPlayerCards();
    LockStepEngine::SetKeyFrameInterVal(record.keyFrameInterval);
    if (!battle->Init()) return nullptr;
    for (const Command& command : record.records) BattleMsgMgr::RecvCommand(command);
    TimeMgr::instance->BeginLockStep(SteadyNow());
    LockStepEngine::SetNextKeyFrame(0x7fffffff);
    return battle;
}

BattleResult ServerGameMgr::InitMgr(const Record& record) {
    // Clears what an earlier run left. These values also stand if the callback never comes.
    GetBattleResult(BattleResult::Lose, 0);
    const auto battle = Begin(record, record.mainPlayerNumberID);
    if (!battle) return BattleResult::Unbelievable;
    battle->ResgisterGameResult([this](BattleResult result, int frame) { GetBattleResult(result, frame); });
    LockStepEngine::Update(MAX_GAME_TIME);
    // With endFrame 900 and a battle that ended in 905 the answer is Unbelievable; -1 skips the
    // comparison.
    return record.endFrame == _battleEndFrame || record.endFrame == -1 ? _result : BattleResult::Unbelievable;
}

void ServerGameMgr::GetBattleResult(BattleResult result, int frame) {
    _result = result;
    _battleEndFrame = frame;
}

}  // namespace ZQ
