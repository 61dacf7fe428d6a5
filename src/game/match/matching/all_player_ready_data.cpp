/*
 * Turns the server's ready message into a battle: picks the manager for the battle's type, loads
 * the players' record, then sets the frame timing and the cards.
 */
#include "game/match/matching/all_player_ready_data.h"

#include "base/text.h"
#include "battle/frame/card_data_mgr.h"
#include "battle/frame/lock_step_engine.h"
#include "battle/frame/on_key_frame_msg_handler.h"
#include "battle/frame/record.h"
#include "data/tables/battle.h"
#include "game/account/accout.h"
#include "game/app/battle_scene.h"
#include "game/match/friend_match_game_mgr.h"
#include "game/match/one_versus_one_game_mgr.h"
#include "game/modes/championship/champion_ships_game_mgr.h"

namespace ZQ {
namespace {

// An ID without a row falls through to the last line, where Create answers with null.
GameMgr* CreateManagerFor(const std::string& battleID) {
    const SDBattle* row = SDBattle::GetElement(battleID);
    if (row && row->BattleType == "friendMatch") return GameMgr::Create<FriendMatchGameMgr>(battleID);
    if (row && FightCommonMgr::isChampionShips(row->BattleType)) return GameMgr::Create<ChampionShipsGameMgr>(battleID);
    return GameMgr::Create<OneVersusOneGameMgr>(battleID);
}

}  // namespace

void AllPlayerReadyData::Init() const {
    GameMgr* manager = CreateManagerFor(Str(battleID));
    // The order matters: the battle must have been created before its record can be loaded. If
    // only the loading fails, the manager exists already and has to be removed.
    if (!manager || !FightCommonMgr::instance->LoadRecordData(RecordOf(*this), Accout::numberID())) {
        if (manager) engine::Node::Destroy(manager->node());
        return LeaveMissingBattle();
    }
    LockStepEngine::SetKeyFrameInterVal(keyFrameRange);
    OnKeyFrameMsgHandler::SetClientStartDelayFrame(clientStartDelay);
    CardDataMgr::instance->InitPlayerCards();
}

}  // namespace ZQ
