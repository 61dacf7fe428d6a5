/*
 * Wires the second page's buttons, fills one grid for each side on start, and sorts both grids
 * together. The column now in decreasing order is the only sorting state kept here; the next
 * direction follows from it.
 */
#include "game/match/report/battle_report_character_info_ui.h"

#include "game/match/report/battle_report_sort_btn.h"
#include "game/match/report/battle_report_ui.h"
#include "game/match/report/report_sides.h"

namespace ZQ {

void BattleReportCharacterInfoUI::InitBattleInfoPanel(BattleReportUI* window) {
    playerReport->clicked.Add(window, &BattleReportUI::OpenReportPlayerInfoUI);
    backGame->clicked.Add(window, &BattleReportUI::Leave);
    sortByDamageBtn->clicked.Add(this, &BattleReportCharacterInfoUI::SortByDamage);
    sortByRecvDamageBtn->clicked.Add(this, &BattleReportCharacterInfoUI::SortByRecvDamage);
    sortByHealBtn->clicked.Add(this, &BattleReportCharacterInfoUI::SortByHeal);
}

void BattleReportCharacterInfoUI::Started() {
    const ReportSides sides = ReportSides::OfTheBattle();
    leftGrid->Fill(sides.own, Cell::LEFT_CELL_NAME);
    rightGrid->Fill(sides.opponent, Cell::RIGHT_CELL_NAME);
    SortByDamage();
}

void BattleReportCharacterInfoUI::SortBy(BattleReportGrid::Column column, engine::Button* head) {
    // Started has already put damage in decreasing order, so pressing damage next gives increasing
    // and empties _decreasing, and another press gives decreasing again. A press on a different
    // column begins with decreasing.
    const bool isIncreasing = _decreasing == column;
    _decreasing = isIncreasing ? nullptr : column;
    auto* arrow = head->node()->Get<BattleReportSortBtn>();
    if (isIncreasing)
        arrow->SetSortByIncrease();
    else
        arrow->SetSortByDecrease();
    leftGrid->SortBy(column, isIncreasing);
    rightGrid->SortBy(column, isIncreasing);
}

}  // namespace ZQ
