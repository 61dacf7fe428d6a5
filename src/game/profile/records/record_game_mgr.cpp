/*
 * Adapts the match manager to a replay: it works out the points for the end window, lifts the fog
 * and cleans up on leaving. TakeIntegralsFrom needs the players to be loaded already.
 */
#include "game/profile/records/record_game_mgr.h"

#include <algorithm>

#include "battle/match/player_mgr.h"
#include "engine/clock.h"
#include "game/match/fog_of_war_mgr.h"
#include "game/profile/record_controller.h"
#include "net/messages/fight.h"
#include "net/messages/history.h"

namespace ZQ {

void RecordGameMgr::SetIntergral(int changeIntergral, int finalIntergral) {
    _changeIntergral = changeIntergral;
    _finalIntergral = finalIntergral;
}

void RecordGameMgr::TakeIntegralsFrom(const Protocol::History1V1& entry) {
    const Player* own = PlayerMgr::instance->ownPlayer();
    // Without an own player, or one missing from the entry, the stored points stay as they were.
    if (!own) return;
    const auto listed = std::ranges::find(entry.playerList, own->numberID(), &Protocol::History1V1::Player::numberID);
    if (listed == entry.playerList.end()) return;
    const int change =
        entry.gameMode == static_cast<int>(GAME_MODE_CLIENT::ONE_VERSUS_ONE) ? listed->changeIntegral : 0;
    // With 1200 points and a change of 25 the window gets 25 and 1225; in other modes it gets 0
    // and 1200.
    SetIntergral(change, listed->integral + change);
}

void RecordGameMgr::Init() {
    GameMgr::Init();
    if (FogOfWarMgr::instance) FogOfWarMgr::instance->CloseFogOfWar();
}

void RecordGameMgr::OnLoadClose() {
    SetRecord();
    OpenVSPanel();
}

void RecordGameMgr::DestroyUI() {
    GameMgr::DestroyUI();
    if (const auto records = RecordController::instance) records->DestroyRecordGamePanel();
    // The replay may have been left paused or sped up, and the scale would otherwise carry over
    // into what follows.
    engine::Time().scale = 1;
}

}  // namespace ZQ
