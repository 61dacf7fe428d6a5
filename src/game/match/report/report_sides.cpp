/*
 * Sorts the player reports of the current battle into own and opponent by looking up each report's
 * player; a report whose number finds no player is passed over.
 */
#include "game/match/report/report_sides.h"

#include "battle/match/battle_report_mgr.h"
#include "battle/match/player_mgr.h"

namespace ZQ {

ReportSides ReportSides::OfTheBattle() {
    ReportSides sides;
    if (!BattleReportMgr::instance) return sides;
    for (const PlayerReport& report : BattleReportMgr::instance->playerReports())
        if (const Player* player = PlayerMgr::instance->GetPlayerByNumberID(report.numberID()))
            (player == PlayerMgr::instance->ownPlayer() ? sides.own : sides.opponent) = &report;
    return sides;
}

}  // namespace ZQ
