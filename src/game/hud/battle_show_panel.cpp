/*
 * Paints the spectators' view of a battle by reading the managers anew each frame instead of
 * listening for changes. Players, wave clock, balance and state are drawn in turn until the game
 * is over. ShowResult then draws the balance a last time and replaces its headline with the
 * outcome.
 */
#include "game/hud/battle_show_panel.h"

#include <algorithm>
#include <cstdio>

#include "base/format.h"
#include "base/text.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/match/battle_mgr.h"
#include "battle/match/battle_report_mgr.h"
#include "battle/match/player_mgr.h"
#include "battle/units/character_mgr.h"
#include "data/ids_helper.h"
#include "engine/clock.h"

namespace ZQ {

namespace {

std::string Text(const char* id, const auto&... values) { return Format(IDSHelper::GetText(id), values...); }

// With no second player in the list this falls back to the own one, so the reference is valid as
// long as there is an own player.
const Player& Foe() {
    for (const Player* player : PlayerMgr::instance->playerList())
        if (player != PlayerMgr::instance->ownPlayer()) return *player;
    return *PlayerMgr::instance->ownPlayer();
}

const Player& Own() { return *PlayerMgr::instance->ownPlayer(); }

}  // namespace

void BattleShowPanel::Frame() {
    // Nothing is redrawn once the game is over, which lets the headline of ShowResult stand.
    if (!BattleMgr::instance || FightCommonMgr::instance->gameOver()) return;
    ShowPlayers();
    ShowWave();
    ShowBalance();
    ShowState();
}

void BattleShowPanel::ShowPlayers() {
    const Player* players[] = {&Own(), &Foe()};
    for (std::size_t i = 0; i < 2; ++i) {
        names[i]->text(players[i]->nickName());
        golds[i]->text(Str(players[i]->gold()));
        crystals[i]->text(Str(players[i]->crystal()));
        portraits[i]->spriteName(Str(players[i]->portraitID()));
    }
}

void BattleShowPanel::ShowWave() {
    const BattleMgr& rules = *BattleMgr::instance;
    const bool last = rules.curWave() >= rules.maxWave();
    const int frame = LockStepHelper::curFrame();
    // Before the last wave the clock runs to the next spawn, from then on to the end of the match.
    const int left = std::max(0, (last ? rules.maxGameFrame() : rules.spawnNextWaveFrame()) - frame);
    const int second = LockStepHelper::frameEachSecond();
    wave->text(Text("IDS_Show_Wave", rules.curWave(), rules.maxWave()));
    // Rounds up, so 0 appears only when no frame is left: at 20 frames a second, 41 frames give 3
    // and 40 give 2.
    clock->text(Text(last ? "IDS_Show_End" : "IDS_Show_Next", (left + second - 1) / second));
    clockBar->value(static_cast<float>(left) / static_cast<float>(std::max(1, rules.spawnNextWaveIntervalFrame())));
}

BattleShowPanel::Balance BattleShowPanel::Life() {
    return {std::max(0, Own().team()->hp()), std::max(0, Foe().team()->hp())};
}

BattleShowPanel::Balance BattleShowPanel::Army() {
    Balance army{0, 0};
    for (const Character* unit : CharacterMgr::instance->GetAllCharacter())
        (unit->isCompetitor() ? army.foe : army.own) += unit->hp().NormalizeToInt();
    return army;
}

// Taken from the battle report, not from the gold a player holds, which ShowPlayers paints.
BattleShowPanel::Balance BattleShowPanel::Gold() {
    const auto earned = [](const Player& player) {
        return BattleReportMgr::instance->GetOrCreatePlayerReport(player.numberID()).goldCount();
    };
    return {earned(Own()), earned(Foe())};
}

void BattleShowPanel::ShowBalance() {
    const Balance all[] = {Life(), Army(), Gold()};
    for (std::size_t i = 0; i < std::size(all); ++i) {
        const auto [own, foe] = all[i];
        ownValues[i]->text(Str(own));
        foeValues[i]->text(Str(foe));
        // 30 against 10 puts the bar at 0.75. Two zeros would divide by zero, so they count as
        // even.
        balances[i]->value(own + foe == 0 ? 0.5f : static_cast<float>(own) / static_cast<float>(own + foe));
    }
    // Life decides who leads; the armies are compared only when life is equal. Gold never enters.
    const int lead = all[0].own != all[0].foe ? all[0].own - all[0].foe : all[1].own - all[1].foe;
    headline->text(lead == 0 ? Text("IDS_Show_Even") : Text("IDS_Show_Leads", (lead > 0 ? Own() : Foe()).nickName()));
}

// Once a second, since each new text is painted; while the battle stands, of that very frame.
void BattleShowPanel::ShowState() {
    if (LockStepHelper::curFrame() % LockStepHelper::frameEachSecond() != 0 && engine::Time().scale > 0) return;
    // Sixteen hex digits and the closing zero.
    char hash[17];
    std::snprintf(hash, sizeof hash, "%016lx", static_cast<unsigned long>(FightCommonMgr::instance->StateHash()));
    state->text(Str(LockStepHelper::curFrame(), "  ", hash));
}

void BattleShowPanel::ShowResult() {
    // Has to come first, because ShowBalance writes a headline of its own. The result goes by life
    // alone: equal life is a draw even if one army is larger.
    ShowBalance();
    const auto [own, foe] = Life();
    headline->text(own == foe ? Text("IDS_Show_Draw") : Text("IDS_Show_Wins", (own > foe ? Own() : Foe()).nickName()));
}

}  // namespace ZQ
