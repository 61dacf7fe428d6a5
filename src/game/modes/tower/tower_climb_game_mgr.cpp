/*
 * Sets up a climb that runs on this device: it seeds the random numbers, makes the two players,
 * hands over the cards, and then starts the base game, the local clock and the tower's window.
 * Loss of the connection holds the battle and its return releases it.
 */
#include "game/modes/tower/tower_climb_game_mgr.h"

#include "base/event_mgr.h"
#include "base/text.h"
#include "battle/frame/card_data_mgr.h"
#include "battle/frame/random_helper.h"
#include "battle/match/player_mgr.h"
#include "battle/units/team.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "game/account/accout.h"
#include "game/cards/card_ui_controller.h"
#include "game/cards/decks/battle_group_controller.h"
#include "game/core/ui/ui_manager.h"
#include "game/guide/battle_pause.h"
#include "game/hud/camera_mgr.h"
#include "game/modes/tower/tower_ui.h"

namespace ZQ {
namespace {

// A climb has no button that leads to the front, so its first view holds both the slots and where the waves are met.
constexpr float viewAhead = 3.5f;

}  // namespace

void TowerClimbGameMgr::Created() {
    GameMgr::Created();
    EventMgr::instance->RegisterAction(EventName::Disconnect, this, &TowerClimbGameMgr::OnDisConnect);
    EventMgr::instance->RegisterAction(EventName::Reconnect, this, &TowerClimbGameMgr::OnReConnect);
}

// Hold and Release both get this object, so the pause that is released is the one taken here.
void TowerClimbGameMgr::OnDisConnect() { BattlePause::Hold(this); }

void TowerClimbGameMgr::OnReConnect() { BattlePause::Release(this); }

void TowerClimbGameMgr::Init() {
    _isTowerClimb = true;
    RandomHelper::instance->InitByClinet();
    // Players and cards are in place before the base Init runs; the cards are filed under the same
    // number ID as the own player.
    InitPlayers();
    InitCards();
    GameMgr::Init();
    if (CameraMgr::instance) CameraMgr::instance->MoveCamera(viewAhead);
    BeginLocalClock();
    _towerUI = UIManager::Open<TowerUI>(Str(Constant::Tower_UI_PATH, TowerUI::TOWER_UI_NAME), true);
}

void TowerClimbGameMgr::InitPlayers() {
    constexpr int portrait = 1, npcNumberID = 3;
    PlayerMgr& players = *PlayerMgr::instance;
    players.InitPlayer(Accout::nickName(), Accout::numberID(), false, static_cast<int>(PlayerSeat::Left_1), portrait,
                       TeamNum::team_left);
    players.InitNPCPlayer(IDSHelper::GetText("IDS_Tower_DarkMoon"), npcNumberID, false,
                          static_cast<int>(PlayerSeat::Right_1), portrait, TeamNum::team_right);
    players.InitOwnPlayer();
}

void TowerClimbGameMgr::InitCards() {
    List<std::string> collection, deck;
    const auto add = [](List<std::string>& rowIDs, const ServerCard& card) {
        // A card without a row in the table is left out.
        if (const SDCard* row = card.sdCard()) rowIDs.push_back(row->Id);
    };
    // Without the controller both lists stay empty, but they are still handed on.
    if (const auto cards = CardUIController::instance) {
        for (const auto& [number, card] : BattleGroupController::debutTotalDic()) add(deck, *card);
        for (const auto& card : cards->collectedCards()) add(collection, *card);
    }
    // Must come before InitPlayerCards, which gets no cards as arguments and works on what was
    // received.
    CardDataMgr::instance->RecvCardFromServer(Accout::numberID(), collection, deck);
    CardDataMgr::instance->InitPlayerCards();
}

void TowerClimbGameMgr::DestroyUI() {
    GameMgr::DestroyUI();
    // Init may not have opened the window, hence the test.
    if (_towerUI) _towerUI->DestroyUI();
}

}  // namespace ZQ
