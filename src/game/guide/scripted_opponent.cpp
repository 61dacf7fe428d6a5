/*
 * Sets up both sides of a battle from one opponent row. SeatPlayers comes first, as LoadScript
 * looks up the seated players to give them their timed commands, and the opponent its gold and
 * crystal. Cards are loaded for both sides before they are dealt with by InitPlayerCards.
 */
#include "game/guide/scripted_opponent.h"

#include "base/convert_helper.h"
#include "base/log.h"
#include "battle/frame/card_data_mgr.h"
#include "battle/frame/commander_mgr.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/match/player_mgr.h"
#include "battle/units/team.h"
#include "data/ids_helper.h"
#include "data/tables/battle.h"
#include "data/tables/guide.h"

namespace ZQ {
namespace {

void PushOperations(const List<int>& ids, const Player& player) {
    for (const int id : ids) {
        // A missing row is logged and passed over, so the rest of the script still runs.
        if (const SDAISingleOperation* row = SDAISingleOperation::GetElement(Str(id)))
            CommanderMgr::instance->PushCommand({row->executeFrame, player.numberID(), row->paramsList, row->type});
        else
            EngineLog("There is no scripted command ", id);
    }
}

}  // namespace

void ScriptedOpponent::SeatPlayers(const SDAIGuider& opponent, const std::string& nickName, int numberID) {
    // Neither is a computer player: the opponent does only what its script says.
    PlayerMgr& players = *PlayerMgr::instance;
    players.InitPlayer(nickName, numberID, false, 1, 1, TeamNum::team_left);
    // Commands are queued under a player's numberID, which for the opponent is its row's Id as a
    // number.
    players.InitNPCPlayer(IDSHelper::GetText(opponent.AIName), ConvertHelper::ConvertToInt(opponent.Id), false, 2, 1,
                          TeamNum::team_right);
    players.InitOwnPlayer();
}

void ScriptedOpponent::LoadScript(const SDAIGuider& opponent) {
    CardDataMgr::instance->LoadUserCard(FightCommonMgr::instance->sdBattle()->Id);
    CardDataMgr::instance->LoadAIGuiderCard(opponent.Id);
    CardDataMgr::instance->InitPlayerCards();

    // Taken without a null test, so SeatPlayers must have run.
    Player& npc = *PlayerMgr::instance->npcPlayer();
    PushOperations(opponent.Operation1, npc);
    // The second list acts for the player, so a script can move both sides.
    PushOperations(opponent.Operation2, *PlayerMgr::instance->ownPlayer());
    npc.AddGold(opponent.OriginGold, true);
    npc.AddCrystal(opponent.OriginJewel);
}

}  // namespace ZQ
