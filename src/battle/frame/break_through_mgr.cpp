/*
 * Handles the breakthroughs of units: CheckShutDown looks at the other team's total and title,
 * while DoBreakthroughCheck pays for the first breakthrough, counts a quick series and adds to the
 * total of the unit's own team. Series, totals and titles are kept in Team; the table rows by type
 * and the one-time flag are kept here. What is reached goes to ShowEffect for display.
 */
#include "battle/frame/break_through_mgr.h"

#include <algorithm>
#include <ranges>

#include "base/clock.h"
#include "base/text.h"
#include "battle/frame/battle_host.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/match/player_mgr.h"
#include "battle/units/character.h"
#include "battle/units/team.h"
#include "battle/view.h"
#include "data/tables/battle.h"
#include "data/tables/cards.h"
#include "data/tables/general.h"

namespace ZQ {

namespace {

void ShowEffect(const SDFirstBlood& row, const Character& unit, const std::string& shutDownState = "") {
    const FightCommonMgr& battle = *FightCommonMgr::instance;
    // Callers change counts, titles and gold before they come here, so a client that catches up
    // skips only the display.
    if (FightCommonMgr::isCatchingUp() || battle.host().isTowerClimb()) return;
    battle.view().Announce({row.Id, unit.owner()->nickName(), shutDownState});
}

}  // namespace

BreakThroughMgr::BreakThroughMgr() {
    for (const SDFirstBlood& row : SDFirstBlood::GetDataList())
        if (row.Type >= 1 && row.Type <= 4) _breakthroughData[row.Type].push_back(&row);
    for (const std::string_view card : Split(SDConstant::GetValue("First_Blood_Ignore_Cards"), ","))
        _ignoreFirstBloodCardCid.emplace_back(card);
    // The lowest title's threshold, at most the initial 10000: titles at 30 and 50 give 30.
    for (const SDFirstBlood* title : Rows(BreakThroughType::CountiousDamage))
        _shutDownMinDamage = std::min(_shutDownMinDamage, title->Detail);
}

void BreakThroughMgr::CheckShutDown(const Character& unit) {
    const Team* enemy = unit.competitorTeam();
    if (!enemy || enemy->countDamage() < _shutDownMinDamage || enemy->countDamageID().empty()) return;
    const auto& rows = Rows(BreakThroughType::ShutDown);
    const SDFirstBlood* title = SDFirstBlood::GetElement(enemy->countDamageID());
    if (!rows.empty() && title) ShowEffect(*rows[0], unit, title->Content);
}

void BreakThroughMgr::DoBreakthroughCheck(const Character& unit) {
    DoFirstBloodCheck(unit);
    CheckContiousBreakCount(unit);
    CheckAllBreakCount(unit);
}

void BreakThroughMgr::DoFirstBloodCheck(const Character& unit) {
    const auto& ignored = _ignoreFirstBloodCardCid;
    // A breakthrough by an ignored card leaves the chance open for a later unit.
    if (!_canBeFristBlood || std::ranges::find(ignored, unit.cardCid()) != ignored.end()) return;
    SetFirstBloodDirty();
    const auto& rows = Rows(BreakThroughType::FirstBlood);
    if (rows.empty()) return;
    for (Player* player : PlayerMgr::instance->GetPlayerListByTeam(unit.team()))
        player->AddBreakthroughReward(rows[0]->Detail);
    ShowEffect(*rows[0], unit);
}

void BreakThroughMgr::CheckContiousBreakCount(const Character& unit) {
    constexpr int WINDOW = 10;  // seconds, from the first of a series
    Team& team = *unit.team();
    const long long now = SteadyNow();
    // Whole seconds are compared: 10999 ms give 10 and still count, 11000 ms start a new series at
    // 1, which announces nothing.
    if (team.contiounsBreakCount() == 0 || (now - team.firstBreakthroughTime()) / 1000 > WINDOW) {
        team.SetFirstBreakthroughTime(now);
        return team.SetContiounsBreakCount(1);
    }
    team.SetContiounsBreakCount(team.contiounsBreakCount() + 1);
    for (const SDFirstBlood* row : Rows(BreakThroughType::CountiousBreakThrough))
        if (row->Detail == team.contiounsBreakCount()) ShowEffect(*row, unit);
}

void BreakThroughMgr::CheckAllBreakCount(const Character& unit) {
    Team& team = *unit.team();
    team.AddCountDamage(unit.heroCarData().BreakDamage);
    // Only the last title that is reached counts, and once.
    for (const SDFirstBlood* title : Rows(BreakThroughType::CountiousDamage) | std::views::reverse) {
        // Counts on a table with rising Detail: with 30, 50 and 100, a total of 60 passes over 100
        // and stops at 50.
        if (title->Detail > team.countDamage()) continue;
        // Going on instead would reach a lower title and announce it after the higher one.
        if (title->Id == team.countDamageID()) return;
        team.SetCountDamageID(title->Id);
        return ShowEffect(*title, unit);
    }
}

}  // namespace ZQ
