/*
 * Fills the first page with both players' totals, the length of the battle and the winner's mark,
 * and opens a profile from a portrait. Show writes either half through a set of widget pointers,
 * so both follow the same path. The reports are not kept: the start and each portrait click fetch
 * them through ReportSides.
 */
#include "game/match/report/battle_report_player_info_ui.h"

#include "base/text.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/match/player_mgr.h"
#include "battle/match/player_report.h"
#include "data/client_system_helper.h"
#include "game/account/main_ui_controller.h"
#include "game/core/ui/controllers.h"
#include "game/match/report/battle_report_ui.h"
#include "game/match/report/report_sides.h"
#include "game/profile/player_info_controller.h"

namespace ZQ {

void BattleReportPlayerInfoUI::InitBattleInfoPanel(BattleReportUI* window) {
    confirm->clicked.Add(window, &BattleReportUI::OpenReportCharacterInfoUI);
    share->clicked.Add(window, &BattleReportUI::Leave);
    leftPortrait->clicked.Add(this, &BattleReportPlayerInfoUI::OnLeftPortrait);
    rightPortrait->clicked.Add(this, &BattleReportPlayerInfoUI::OnRightPortrait);
}

void BattleReportPlayerInfoUI::SetResult(BattleResult result) {
    // A result that is neither a win nor a loss leaves both marks off.
    teamLeftWin->active(IsWin(result));
    teamRightWin->active(IsLoss(result));
}

void BattleReportPlayerInfoUI::Started() {
    const ReportSides sides = ReportSides::OfTheBattle();
    Show(sides.own, {leftSprite, leftNickName, leftBreakDamage, leftKillCount, leftGoldCount, leftCrystalCount});
    Show(sides.opponent,
         {rigthSprite, rightNickName, rightBreakDamage, rightKillCount, rightGoldCount, rightCrystalCount});
    // Frames times milliseconds for each frame, then whole seconds: 1810 frames of 50 ms make
    // 90500 ms, shown as 90 seconds. Dividing last keeps the fractions of a second in the sum
    // until the end.
    const int seconds = LockStepHelper::curFrame() * LockStepHelper::frameInterval() / 1000;
    battleTime->text(ClientSystemHelper::GetShowTimeWithoutChar(seconds));
}

void BattleReportPlayerInfoUI::Show(const PlayerReport* report, const Side& side) {
    // A side without a report is left as it is, and no player is looked up for it.
    if (!report) return;
    // The result is dereferenced at once, so PlayerMgr has to know every player who has a report.
    const Player& player = *PlayerMgr::instance->GetPlayerByNumberID(report->numberID());
    side.portrait->spriteName(Str(player.portraitID()));
    side.nickName->text(player.nickName());
    side.breakDamage->text(Str(report->breakDamage()));
    side.killCount->text(Str(report->killCharacterCount()));
    side.goldCount->text(Str(report->goldCount()));
    side.crystalCount->text(Str(report->crystalCount()));
}

void BattleReportPlayerInfoUI::OnLeftPortrait() {
    const PlayerReport* report = ReportSides::OfTheBattle().own;
    // The own profile shows what only the hub's controllers know; there is none after a start into a running battle.
    if (!report || !MainUIController::instance) return;
    PlayerInfoController::instance->AttempOpenPlayerInfoUI(report->numberID(), false, false, nullptr);
}

void BattleReportPlayerInfoUI::OnRightPortrait() {
    const PlayerReport* report = ReportSides::OfTheBattle().opponent;
    // Unlike the own side, this does not depend on MainUIController. The name is taken from the
    // label that Show filled.
    if (report) MakeController<PlayerInfoController>().OpenUnderName(report->numberID(), rightNickName->text());
}

}  // namespace ZQ
