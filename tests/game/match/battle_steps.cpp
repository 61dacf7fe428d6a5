/*
 * Drives a ladder match through the user interface, from the mode button into a running battle and
 * back to the main window. StartLadderBattle taps its way in and polls the game's singletons until
 * they agree that the battle runs. From there BuildTroops can send orders, while DecideBattle
 * drains a team's life or PlayToTheEnd steps through long frames until the game is over. Most
 * waits are bounded and end in GiveUp when what they wait for doesn't come.
 */
#include "match/battle_steps.h"

#include "battle/frame/battle_msg_creator.h"
#include "battle/frame/battle_msg_mgr.h"
#include "battle/frame/card_data_mgr.h"
#include "battle/match/player_mgr.h"
#include "battle/match/sub_strate_group_data.h"
#include "battle/units/team.h"
#include "data/tables/cards.h"
#include "game/app/game_state_controller.h"
#include "game/match/game_mgr.h"
#include "hand/hand.h"

namespace ZQ::Hand {
namespace {

void Await(const Path& path, float seconds = patience) {
    if (const auto seen = Sees(path, seconds); !seen) GiveUp(seen.message());
}

const SubStrate* FreeSlotOf(const Player& player) {
    for (const auto& slot : SubStrateGroupData::allSubStrate())
        if (slot->seat() == player.seat() && slot->subStrateType() == SubStrateType::hero && !slot->currentBuilding())
            return slot.get();
    return nullptr;
}

const SDCard* AffordableTroopOf(const Player& player) {
    // Takes the first match in list order, not the cheapest, so the result depends on the order of
    // the hand.
    for (const SDCard* card : CardDataMgr::instance->GetCardList(player.numberID()))
        if (!CardDataMgr::IsHeroCard(card->Id) && CardDataMgr::GetCardCost(card->Id) <= player.gold()) return card;
    return nullptr;
}

}  // namespace

void BeginLadderMatch() {
    if (!Find("startBattle")) Tap("Ranking_Mode");
    Tap("startBattle");
}

void AwaitBattle() {
    const auto runs = [] {
        // The instance is tested first because this is polled while the match may not exist yet.
        return GameMgr::Instance && GameMgr::Instance->gameStart() && GameStateController::instance->isConnected() &&
               GameMgr::Instance->isBattleUIOpen();
    };
    if (!Until(runs, 2 * patience)) GiveUp("no battle began");
    Wait(aMoment);
}

void StartLadderBattle() {
    BeginLadderMatch();
    AwaitBattle();
}

int BuildTroops(int count) {
    const Player& player = *PlayerMgr::instance->ownPlayer();
    for (int built = 0; built < count; ++built) {
        // Slot and card are looked up again in each round, since the last building took a slot and
        // gold.
        const SubStrate* slot = FreeSlotOf(player);
        const SDCard* card = AffordableTroopOf(player);
        if (!slot || !card) return built;
        BattleMsgMgr::SendCommandMsg(BattleMsgCreator::GenerateCreateBuilding(card->Id, slot->id(), player.numberID()));
        if (!Until([slot] { return slot->currentBuilding() != nullptr; }))
            GiveUp("card " + card->Id + " was not built");
    }
    return count;
}

void DecideBattle(BattleResult result) {
    if (result == BattleResult::Draw) return FightCommonMgr::instance->GameOver(result);
    Team *winner = PlayerMgr::instance->ownTeam(), *loser = PlayerMgr::instance->competitorTeam();
    if (IsLoss(result)) std::swap(winner, loser);
    const bool isPerfect = result == BattleResult::PerfectWin || result == BattleResult::PerfectLose;
    // A winner with full life would make the win a perfect one, so it gives up one point before
    // the loser falls.
    if (!isPerfect && winner->hp() == winner->hpMax()) winner->RemoveHP(1);
    loser->RemoveHP(loser->hp());
}

void EndBattle(BattleResult result) {
    DecideBattle(result);
    Await("GameEnd");
    Wait(1.2f);
}

void PlayToTheEnd() {
    // At 0.25 seconds a frame this allows 2400 * 0.25 = 600 seconds of battle.
    constexpr int longestBattle = 2400;  // frames
    for (int i = 0; i < longestBattle && !GameMgr::Instance->gameOver(); ++i) Frame(0.25f);
    if (!GameMgr::Instance->gameOver()) GiveUp("the battle does not end");
}

void OpenWonBox() {
    Await("BoxOpeningPanel");
    constexpr engine::Vec2 besideTheCards{20, 20};
    // The count bounds the loop, so a box that stays open ends in GiveUp below and not in an
    // endless run.
    for (int taps = 0; taps < 60 && Find("BoxOpeningPanel"); ++taps) TapAt(besideTheCards);
    if (Find("BoxOpeningPanel")) GiveUp("the box does not close");
}

void LeaveBattle() {
    Tap("GameEnd/confirm");
    if (Find("BoxOpeningPanel")) OpenWonBox();
    if (!Until([] { return Find("MainUIPanel") && !Find("LoadUI"); })) GiveUp("the main window does not come");
}

}  // namespace ZQ::Hand
