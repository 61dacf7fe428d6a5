/*
 * Keeps no state of its own: these steps check and deduct a price, turn awards or cards into
 * entries, and paint buttons. Pay does not look at the balance, so CanPay has to come first. The
 * entries from BookAwards or EntriesOf go on to ShowAwards. Where a step needs a UI controller, it
 * does nothing while that instance is missing.
 */
#include "game/shop/shop_helper.h"

#include <algorithm>

#include "base/text.h"
#include "data/constant.h"
#include "engine/node.h"
#include "engine/widget.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/cards/card_ui_controller.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/rewards/awards/item_awar_controller.h"
#include "net/messages/shop.h"

namespace ZQ {

std::string ShopHelper::Path(const char* layout) { return Str(Constant::UI_SHOP_PATH, layout); }

void ShopHelper::RefreshMainUI() {
    if (MainUIController::instance) MainUIController::instance->RefreshMainUI();
}

bool ShopHelper::CanPay(CostType type, int cost) {
    if (type == CostType::Gold) return Accout::CheckIsGoldEnough(cost);
    // A type that is neither gold nor diamonds gives true, and Pay then deducts nothing for it.
    return type != CostType::Diamond || Accout::CheckIsDiamondEnough(cost);
}

void ShopHelper::Pay(CostType type, int cost) {
    if (type == CostType::Gold) Accout::ReduceGold(cost);
    if (type == CostType::Diamond) Accout::ReduceDiamond(cost);
}

ItemAwardList ShopHelper::BookAwards(const std::vector<Protocol::Award>& awards,
                                     std::initializer_list<AwardType> types) {
    ItemAwardList entries;
    // The result keeps the order of the awards, not of the types. A type listed twice still books
    // an award once, as the count is just tested for being nonzero.
    for (const Protocol::Award& award : awards)
        if (std::ranges::count(types, static_cast<AwardType>(award.awardType)))
            CommondAwardHelper::BookAward(award, entries);
    return entries;
}

void ShopHelper::BookCards(const std::vector<BoxCard>& cards) {
    if (CardUIController::instance && !cards.empty()) CardUIController::instance->UpdateCards(cards);
}

ItemAwardList ShopHelper::EntriesOf(const std::vector<BoxCard>& cards) {
    ItemAwardList entries;
    // This builds entries for display and books nothing; BookCards does that.
    for (const BoxCard& card : cards) entries.push_back(std::make_shared<ItemAwardCardData>(card.count, card.cardId));
    return entries;
}

void ShopHelper::ShowAwards(const ItemAwardList& entries, UIBaseWindow* lastWindow) {
    if (ItemAwarController::instance && !entries.empty())
        ItemAwarController::instance->OnlyItemAwardOpenItemAwardUI(entries, lastWindow);
}

void ShopHelper::Light(engine::Button* button, bool isLit) {
    button->node()->Get<engine::Sprite>()->colour(isLit ? Colour{1, 1, 1, 1} : Colour{0, 0, 0, 1});
}

void ShopHelper::Offer(engine::Button* button, bool isOn) {
    Light(button, isOn);
    button->enabled(isOn);
}

}  // namespace ZQ
