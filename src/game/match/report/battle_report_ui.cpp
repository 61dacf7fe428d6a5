/*
 * Shows one of two report pages at a time and leaves through the won box. Both pages are given
 * this window before the player page is shown.
 */
#include "game/match/report/battle_report_ui.h"

#include "game/match/game_mgr.h"
#include "game/match/result/won_box.h"

namespace ZQ {

void BattleReportUI::Created() {
    Init();
    battleReportPlayerInfoUI->InitBattleInfoPanel(this);
    battleReportCharacterInfoUI->InitBattleInfoPanel(this);
    OpenReportPlayerInfoUI();
}

void BattleReportUI::SetResult(const GameResultModel& result) {
    _result = result;
    battleReportPlayerInfoUI->SetResult(result.result);
}

void BattleReportUI::ShowPage(bool ofPlayers) {
    battleReportPlayerInfoUI->node()->active(ofPlayers);
    battleReportCharacterInfoUI->node()->active(!ofPlayers);
}

void BattleReportUI::Leave() {
    // The callback holds a Ref and tests it, since the window may be gone before the callback
    // runs.
    OpenWonBoxAndLeave(_result, this, [window = engine::Ref<BattleReportUI>(this)] {
        if (window) window->CloseUI();
    });
}

void BattleReportUI::CloseUI() {
    DestroyUIAfterAnimation();
    if (GameMgr::Instance) GameMgr::Instance->OnGameEndClose();
}

}  // namespace ZQ
