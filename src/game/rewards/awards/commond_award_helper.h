#pragma once
#include <vector>

#include "game/account/credit.h"
#include "game/rewards/awards/item_award_data.h"

namespace ZQ {

class UIBaseWindow;
struct BoxCard;
namespace Protocol {
struct Award;
struct Card;
struct RouletteData;
}  // namespace Protocol

// The road by which the awards of a reply reach the player.
class CommondAwardHelper {
public:
    // Books them all, then shows them: one box after the other, at last the award window, which leads back to
    // `lastWindow`. That is hidden meanwhile, and may be none.
    static void HandleCommondAward(const std::vector<Protocol::Award>& awardList, UIBaseWindow* lastWindow);
    static bool CanShowAwards();  // not in a battle, nor on the way there or back
    // For a reply that finds the player elsewhere. Of a box the cards are booked; it opens when he is back, and the
    // entries follow.
    static void ShowBoxLater(int boxId, const std::vector<Protocol::Card>& cardList, ItemAwardList entries = {});
    static void ShowLater(ItemAwardList entries);

    // For features that show awards in their own way: books one and appends its entries for the award window. False,
    // and nothing done, for a box, a turn of the wheel and what has no description. The multiplier holds for cards,
    // gold, diamonds and keys. `since`: see Credit.
    static bool BookAward(const Protocol::Award& award, ItemAwardList& entries, int multiplier = 1,
                          int since = Accout::statementNumber());
    // For whoever shows gold and diamonds before they are credited.
    static Credit CreditOf(const Protocol::Award& award, int multiplier = 1, int since = Accout::statementNumber());
    // With the reply; what the wheel brings of gold and diamonds is a Credit of whoever lets it turn.
    static void BookTurn(const Protocol::RouletteData& turn, ItemAwardList& entries);
    static std::vector<BoxCard> ToBoxCards(const std::vector<Protocol::Card>& cardList);

    static bool HasUnshownAwards();  // until the last box of every list is closed

    static void ForgetUnshown();  // at a log-out; after a battle the boxes that still wait show themselves
};

}  // namespace ZQ
