/*
 * Shows the talent tree of one card and answers its cells' questions about what is chosen. Init
 * sets the card and its tree; Refresh picks the grid that fits, and the grid fills its rows and
 * cells, which ask back through GetTalents, IsChosen and GetMaxFloor. The chosen talents are not
 * stored here but read from CardUIController each time.
 */
#include "game/rewards/talents/talent_tag.h"

#include <algorithm>

#include "base/text.h"
#include "data/tables/rewards.h"
#include "engine/node.h"
#include "game/cards/card_offers.h"
#include "game/cards/card_ui_controller.h"
#include "game/core/ui/ui_base_window.h"
#include "game/core/widgets/level_sprite_switch.h"
#include "game/rewards/props/knapsack_controller.h"
#include "game/shop/shop_types.h"

namespace ZQ {

void TalentTag::Init(std::shared_ptr<ServerCard> serverCard) {
    // Has to come before the move below, which leaves the parameter empty.
    _sdTalentCards = SDTalentCards::GetElement(Str(serverCard->cardID()));
    _serverCard = std::move(serverCard);
    RefreshWhenShown();
}

void TalentTag::Enabled() {
    CardPage::Enabled();
    ShowReels();  // the player may come back from the shop with more
}

void TalentTag::Refresh() {
    const std::size_t talents = _sdTalentCards ? _sdTalentCards->TanlentId.size() : 0;
    // Six talents fit the grid of three floors, eight the one of four. For other sizes, or a card
    // without a tree, both grids are hidden and the note appears.
    TalentGrid* shown = talents == 6 ? threeTalent.get() : talents == 8 ? fourTalent.get() : nullptr;
    for (const auto& grid : {threeTalent, fourTalent}) grid->node()->active(grid == shown);
    emptyNote->active(!shown);
    if (shown) shown->Show(*_sdTalentCards);
    for (LevelSpriteSwitch* mark : node()->AllBelow<LevelSpriteSwitch>(true)) mark->Refresh();
    ShowReels();
}

void TalentTag::ShowReels() {
    const auto& knapsack = KnapsackController::instance;
    talentReel->text(Str(knapsack ? knapsack->talentModel().talentReelCnt() : 0));
}

// The lookup key is the card id plus 1000, as text: 12 asks for "1012". Callers get a copy, and an
// empty list when there is no entry.
std::vector<std::string> TalentTag::GetTalents() const {
    const auto* talents = CardUIController::instance->GetTalent(Str(_serverCard->cardID() + 1000));
    return talents ? *talents : std::vector<std::string>();
}

bool TalentTag::IsChosen(const std::string& talentID) const { return std::ranges::count(GetTalents(), talentID) > 0; }

// With nothing chosen this is 0, which makes floor 1 the next one to open.
int TalentTag::GetMaxFloor() const {
    int floor = 0;
    for (const std::string& id : GetTalents())
        if (const SDTalentTree* talent = SDTalentTree::GetElement(id)) floor = std::max(floor, talent->Floor);
    return floor;
}

void TalentTag::OnBtnClick() { OpenShopTab(node()->Above<UIBaseWindow>(), ShopItemTable::Props); }

}  // namespace ZQ
