#pragma once
#include "game/core/ui/ui_base_window.h"
#include "game/match/report/battle_report_character_info_ui.h"
#include "game/match/report/battle_report_player_info_ui.h"
#include "game/match/result/game_result_model.h"

namespace ZQ {

// The report after a battle: one page for the players, one for their cards. It is left for the main screen.
class BattleReportUI : public UIBaseWindow {
public:
    static constexpr const char* UI_NAME = "BattleInfoPanel";

    void SetResult(const GameResultModel& result);
    void OpenReportPlayerInfoUI() { ShowPage(true); }
    void OpenReportCharacterInfoUI() { ShowPage(false); }
    void Leave();  // by way of the box, if one was won
    void CloseUI();

protected:
    void Created() override;

private:
    void ShowPage(bool ofPlayers);

    engine::Ref<BattleReportPlayerInfoUI> battleReportPlayerInfoUI;
    engine::Ref<BattleReportCharacterInfoUI> battleReportCharacterInfoUI;
    GameResultModel _result;

    BOOST_DESCRIBE_CLASS(BattleReportUI, (UIBaseWindow), (Leave), (),
                         (battleReportPlayerInfoUI, battleReportCharacterInfoUI))
};

}  // namespace ZQ
