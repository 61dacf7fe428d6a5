/*
 * Books awards into the player's data at once and shows them later, so a display that is dropped
 * costs the player nothing. Boxes and entries are gathered in a shared AwardsToShow, and Show
 * starts a routine that waits for the main screen, opens the boxes one after the other and then
 * shows the entries in one window. Weak pointers to these lists let HasUnshownAwards ask whether a
 * routine still holds one, and let ForgetUnshown empty it.
 */
#include "game/rewards/awards/commond_award_helper.h"

#include <algorithm>
#include <deque>

#include "game/account/main_ui.h"
#include "game/app/coroutine_helper.h"
#include "game/app/game_state_controller.h"
#include "game/app/load_ui.h"
#include "game/cards/card_ui_controller.h"
#include "game/rewards/awards/award_look.h"
#include "game/rewards/awards/item_awar_controller.h"
#include "game/rewards/boxes/box_open_panel.h"
#include "game/rewards/props/knapsack_controller.h"
#include "game/shop/shop_controller.h"
#include "net/messages/award.h"
#include "net/messages/user.h"

namespace ZQ {
namespace {

struct CommonBoxAward {
    int boxId;
    std::vector<BoxCard> boxCardList;
};

// What is still to be shown of one list of awards. All is booked.
struct AwardsToShow {
    std::deque<CommonBoxAward> boxes;
    ItemAwardList entries;
};

// Weak, because the running routine owns its list: once the routine lets go, the pointer expires
// and the list no longer counts as unshown.
std::vector<std::weak_ptr<AwardsToShow>> unshownAwards;

bool IsAtHeadOfQueue(const BoxOpenPanel* window) {
    // False for a null window, so the routine does not wait for a box window that could not be
    // made.
    return window && ShopController::instance && ShopController::instance->FirstInQueue() == window;
}

// One award window after the other: the second list would replace the first.
bool CanShowEntries() {
    const auto& shown = ItemAwarController::instance;
    return CommondAwardHelper::CanShowAwards() && !(shown && shown->panelIsOpen());
}

// The parameters are taken by value because the routine outlives the call that starts it; a
// reference would dangle after the first wait.
engine::Routine ShowBoxesAndEntries(std::shared_ptr<AwardsToShow> awards, engine::Ref<UIBaseWindow> lastWindow) {
    if (lastWindow) lastWindow->HideUI();
    while (!awards->boxes.empty()) {
        // Goes back to the loop condition after each frame, since ForgetUnshown may empty the list
        // during the wait and front() needs an element.
        if (!CommondAwardHelper::CanShowAwards()) {
            co_await engine::NextFrame{};
            continue;
        }
        const CommonBoxAward box = std::move(awards->boxes.front());
        awards->boxes.pop_front();
        const auto& shop = ShopController::instance;
        const engine::Ref<BoxOpenPanel> window = shop ? shop->CommonCreateBoxOpenPanel() : nullptr;
        if (window) window->ShowBookedBox(box.boxCardList, box.boxId);
        while (IsAtHeadOfQueue(window)) co_await engine::NextFrame{};
    }
    while (!awards->entries.empty() && !CanShowEntries()) co_await engine::NextFrame{};
    // Asked again, because the entries may have been forgotten while waiting. With nothing left to
    // show, the last window is brought back here if it is not running.
    if (!awards->entries.empty() && ItemAwarController::instance)
        ItemAwarController::instance->OnlyItemAwardOpenItemAwardUI(awards->entries, lastWindow);
    else if (lastWindow && !lastWindow->running())
        lastWindow->ShowUI(true);
}

// Without a card controller the cards come back as they were given; otherwise the result of
// UpdateCards is what the box window gets.
std::vector<BoxCard> Book(const std::vector<Protocol::Card>& cards) {
    std::vector<BoxCard> booked = CommondAwardHelper::ToBoxCards(cards);
    return CardUIController::instance ? CardUIController::instance->UpdateCards(std::move(booked)) : booked;
}

void Show(const std::shared_ptr<AwardsToShow>& awards, UIBaseWindow* lastWindow) {
    std::erase_if(unshownAwards, [](const auto& shown) { return shown.expired(); });
    // Entered before the routine starts, so that the list can be found and emptied from its first
    // step on.
    unshownAwards.push_back(awards);
    CoroutineHelper::StartCoroutineBehaviour(ShowBoxesAndEntries(awards, lastWindow));
}

void BookProp(KnapsackController& knapsack, const Protocol::Award& award) {
    // Used by the two time cards alone; the other cases go by awardDetail.
    const long long time = VirtualCoinCardModel::CovertExpireTimeToLeftTime(award.awardExpiredTime);
    switch (static_cast<AwardType>(award.awardType)) {
        case AwardType::TimeKeys:
            return knapsack.timeKeyModel().RaiseTimeKeysCount(award.awardDetail);
        case AwardType::MonthCard:
            return knapsack.virtualCoinCardModel().SetLeftTimeByType(PropsType::JewelCard, time);
        case AwardType::DoubleCards:
            return knapsack.virtualCoinCardModel().SetLeftTimeByType(PropsType::GoldCard, time);
        case AwardType::Horn:
            return knapsack.hornModel().AddTrumpt(award.awardDetail);
        case AwardType::Talent:
            return knapsack.talentModel().AddTalentReelCnt(award.awardDetail);
        default:
            return;
    }
}

bool IsCurrency(AwardType type) {
    return type == AwardType::Gold || type == AwardType::Diamond || type == AwardType::TimeKeys;
}

// Of gold and diamonds only the entry.
bool BookGoods(const Protocol::Award& single, ItemAwardList& entries, int multiplier = 1) {
    const auto type = static_cast<AwardType>(single.awardType);
    const int ratio = IsCurrency(type) ? multiplier : 1;
    // A copy, because BookAward afterwards works out the credit from the untouched award, and
    // CreditOf multiplies by itself; changing the original would multiply twice.
    Protocol::Award award = single;
    // With multiplier 2, 100 gold become 200 and the entry gets ratio 2. Cards have ratio 1, but
    // their copies are multiplied in the loop below, so 3 become 6.
    award.awardDetail *= ratio;
    for (Protocol::Card& card : award.cardList) card.count *= multiplier;
    if (type == AwardType::Card) {
        for (const Protocol::Card& card : award.cardList)
            entries.push_back(std::make_shared<ItemAwardCardData>(card.count, card.cid));
        // Cards return before the description is looked up, so they need no description row.
        Book(award.cardList);
        return true;
    }
    const auto look = AwardLook::Described(award.awardDescriptionId);
    // Stands before any booking: a refused award changes no prop, adds no entry and, through
    // BookAward, gets no credit.
    if (!look || type < AwardType::Gold || type > AwardType::Talent) return false;
    if (KnapsackController::instance) BookProp(*KnapsackController::instance, award);
    const int count = type == AwardType::MonthCard ? 1 : award.awardDetail;
    entries.push_back(std::make_shared<ItemAwardCurrency>(count, ItemAwardType::Currency, look->icon, ratio,
                                                          award.awardDescriptionId));
    return true;
}

}  // namespace

void CommondAwardHelper::HandleCommondAward(const std::vector<Protocol::Award>& awardList, UIBaseWindow* lastWindow) {
    const auto awards = std::make_shared<AwardsToShow>();
    for (const Protocol::Award& award : awardList) {
        // For a box, awardDetail is the box id. Its cards are booked now and shown in the box's
        // own window, not among the entries.
        if (static_cast<AwardType>(award.awardType) == AwardType::Box)
            awards->boxes.push_back({award.awardDetail, Book(award.cardList)});
        else
            BookAward(award, awards->entries);
    }
    if (awards->boxes.empty() && awards->entries.empty()) return;  // nothing would lead back to the window
    Show(awards, lastWindow);
}

bool CommondAwardHelper::CanShowAwards() {
    return MainUI::instance && !LoadUI::instance &&
           GameStateController::instance->curStateType() == GameStateType::MainUI;
}

// Only the cards of the box are booked here; the entries are merely shown, so the caller must have
// booked them.
void CommondAwardHelper::ShowBoxLater(int boxId, const std::vector<Protocol::Card>& cardList, ItemAwardList entries) {
    Show(std::make_shared<AwardsToShow>(AwardsToShow{{{boxId, Book(cardList)}}, std::move(entries)}), nullptr);
}

void CommondAwardHelper::ShowLater(ItemAwardList entries) {
    if (!entries.empty()) Show(std::make_shared<AwardsToShow>(AwardsToShow{{}, std::move(entries)}), nullptr);
}

bool CommondAwardHelper::BookAward(const Protocol::Award& award, ItemAwardList& entries, int multiplier, int since) {
    if (!BookGoods(award, entries, multiplier)) return false;
    CreditOf(award, multiplier, since).Book();
    return true;
}

Credit CommondAwardHelper::CreditOf(const Protocol::Award& award, int multiplier, int since) {
    return {static_cast<AwardType>(award.awardType), award.awardDetail * multiplier, since};
}

// Calls BookGoods and not BookAward, so gold and diamonds get an entry but no credit here. Setting
// awardDetail to 1 leaves the card's time alone, which BookProp takes from awardExpiredTime.
void CommondAwardHelper::BookTurn(const Protocol::RouletteData& turn, ItemAwardList& entries) {
    if (!turn.rouletteAwardList.present()) return;
    Protocol::Award won = turn.targetAward;
    if (static_cast<AwardType>(won.awardType) == AwardType::DoubleCards) won.awardDetail = 1;  // one card, not days
    BookGoods(won, entries);
}

std::vector<BoxCard> CommondAwardHelper::ToBoxCards(const std::vector<Protocol::Card>& cardList) {
    std::vector<BoxCard> cards;
    for (const Protocol::Card& card : cardList) cards.push_back({card.cid, card.count});
    return cards;
}

// Stays true while the last box window is open, although its box has already left the list,
// because the routine still holds the list.
bool CommondAwardHelper::HasUnshownAwards() {
    return std::ranges::any_of(unshownAwards, [](const auto& awards) { return !awards.expired(); });
}

void CommondAwardHelper::ForgetUnshown() {
    // Empties each list in place, so that a waiting routine finds nothing more to show and runs to
    // its end. What was booked stays booked.
    for (const auto& unshown : std::exchange(unshownAwards, {}))
        if (const auto awards = unshown.lock()) *awards = {};
}

}  // namespace ZQ
