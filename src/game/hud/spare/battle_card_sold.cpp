/*
 * Shows what the building on the current slot sells for, read again each time the component is
 * enabled, and switches its button.
 */
#include "game/hud/spare/battle_card_sold.h"

#include "base/text.h"
#include "game/match/sub_strate_mgr.h"

namespace ZQ {

void BattleCardSold::Enabled() {
    if (const SubStrateMgr* slots = SubStrateMgr::instance)
        cost->text(Str(slots->GetCurrentSubstrateBuildingSoldGold()));
}

// Only State::Disabled turns the button off; any other state turns it on.
void BattleCardSold::SetState(State state) { node()->Get<engine::Button>()->enabled(state != State::Disabled); }

}  // namespace ZQ
