/*
 * Adds the number of wins to a final award and reports presses of its help button to the
 * controller. Created must run before Refresh, as it saves the label's text as the format.
 */
#include "game/modes/championship/awards/evolut_final_award_ui.h"

#include "base/format.h"
#include "game/core/widgets/battle_pressed_btns.h"
#include "game/modes/championship/championship_controller.h"

namespace ZQ {

void EvolutFinalAwardUI::Created() {
    _defaultStr = winCntLabel->text();
    winCntLabel->text("");
    helpBtn->OnBtnPress = [this](BattlePressedBtns* button, bool pressed) {
        if (const auto controller = ChampionshipController::instance)
            controller->OnShowDetailInfo(button, pressed, winCount());
    };
}

void EvolutFinalAwardUI::Refresh() {
    FinalAwardUI::Refresh();
    winCntLabel->text(Format(_defaultStr, winCount()));
}

}  // namespace ZQ
