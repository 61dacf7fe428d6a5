/*
 * Shows the branch layout that fits the hero and fills its buttons with the hero's forms.
 */
#include "game/cards/hero/promote_tag.h"

#include "base/convert_helper.h"
#include "data/tables/cards.h"
#include "game/cards/card_ui_controller.h"
#include "game/cards/hero/promote_btn.h"

namespace ZQ {

void PromoteTag::Init(const std::shared_ptr<ServerCard>& card) {
    _sdCard = card->sdCard();
    RefreshWhenShown();
}

void PromoteTag::Refresh() {
    const SDHeroCard* hero = _sdCard ? SDHeroCard::GetElement(_sdCard->Id) : nullptr;
    const auto shape = hero ? ConvertHelper::ConvertToEnum<BranchType>(hero->BranchType) : std::nullopt;
    std::vector<PromoteBtn*> buttons;
    for (std::size_t i = 0; i < branches.size(); ++i) {
        // The enum's value is the index, so branches must keep its order. An empty shape matches
        // none, and all are hidden.
        branches[i]->active(shape == static_cast<BranchType>(i));
        if (branches[i]->active()) buttons = branches[i]->AllBelow<PromoteBtn>(true);
    }
    // hero cannot be null inside the loop, since buttons are gathered only once a shape was found.
    for (std::size_t i = 0; i < buttons.size(); ++i)
        buttons[i]->Init(i < hero->BranchCardID.size() ? Str(_sdCard->Level, hero->BranchCardID[i]) : "");

    CardUIController& cards = *CardUIController::instance;
    if (!buttons.empty() && cards.needSwitchToMasterCardBlueFocus) cards.CheckNeedAndSwitchBlueFocus(buttons.front());
}

}  // namespace ZQ
