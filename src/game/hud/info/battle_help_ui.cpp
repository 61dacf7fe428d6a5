/*
 * Stops the battle while advice is on the screen. Being enabled sets the time scale to zero and
 * holds BattlePause; the confirm button undoes both and hides the page.
 */
#include "game/hud/info/battle_help_ui.h"

#include "data/ids_helper.h"
#include "engine/clock.h"
#include "game/guide/battle_pause.h"

namespace ZQ {

void BattleHelpUI::Pause() {
    // The old scale is kept, so a battle that ran at another speed than 1 goes on at that speed.
    _pausedTimeScale = std::exchange(engine::Time().scale, 0);
    BattlePause::Hold(this);
}

void BattleHelpUI::OnBtnClick() {
    engine::Time().scale = _pausedTimeScale;
    BattlePause::Release(this);
    node()->active(false);
}

void BattleHelpUI::SetBattleHelpInfo(const std::vector<std::string>& textIDs) {
    for (std::size_t i = 0; i < tips.size(); ++i) {
        // Tips without a text are hidden, and texts beyond the number of tips are not shown.
        tips[i]->active(i < textIDs.size());
        if (i < textIDs.size()) tips[i]->Below<engine::Label>()->text(IDSHelper::GetText(textIDs[i]));
    }
}

}  // namespace ZQ
