/*
 * Books what an account owns and what it spends. Items sit in the account's Holdings record, while
 * gold and diamonds are plain numbers in account.info: Give adds to both places, and the Pay
 * functions take from the second and count the amount in two Spent records, one for the account's
 * whole life and one for the week. Access to items goes through HoldingsOf, which fills the record
 * from the starter answers on first use, so later code can take a filled record for granted.
 */
#include "server/holdings.h"

#include <algorithm>
#include <optional>

#include "base/text.h"
#include "data/card_helper.h"
#include "data/tables/rewards.h"
#include "server/daily.h"
#include "server/world.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;

// Turns the starter lists into maps, so if a number came twice the later entry would replace the
// earlier one.
Holdings Starter(const World& world) {
    Holdings holdings;
    for (const auto& card : world.Starter<CardHandler::CardList>().cardList) holdings.cards[card.cardId] = card;
    holdings.decks = world.Starter<CardHandler::GetAllBattleCardGroupList>();
    for (const auto& prop : world.Starter<UserHandler::GetKnapsackInfo>().propsInfoList)
        holdings.props[prop.propsType] = prop;
    return holdings;
}

// A card already held gains in count and keeps its other values: 3 held and 2 gained make 5. A new
// one is entered only if the card table has an element for its number at 1; otherwise the gain is
// dropped without a word.
void AddCard(Holdings& holdings, const Protocol::Card& gain) {
    if (const auto held = holdings.cards.find(gain.cid); held != holdings.cards.end())
        held->second.count += gain.count;
    else if (CardHelper::GetSDCardElement(gain.cid, 1))
        holdings.cards[gain.cid] = {gain.cid, gain.count, 1};
}

// A type of its own with its own keptAs, which hides the one from Spent, so that the week's sums
// are not kept under the name of the lifetime sums.
struct SpentLately : Spent {
    static constexpr std::string_view keptAs = "spentThisWeek";
};
BOOST_DESCRIBE_STRUCT(SpentLately, (Spent), ())

bool Pay(Account& account, int& balance, int Spent::*what, int price) {
    // A negative price would raise the balance. A price equal to the balance passes, so 100 of 100
    // leaves 0. A refusal changes neither the balance nor the counters.
    if (price < 0 || balance < price) return false;
    balance -= price;
    CountSpent(account, what, price);
    return true;
}

}  // namespace

Holdings& HoldingsOf(Account& account) {
    // The optional tells an account that has not begun from one that holds nothing, so emptied
    // holdings are not filled with the starter set again.
    auto& holdings = account.Of<std::optional<Holdings>>();
    if (!holdings) holdings = Starter(account.world);
    return *holdings;
}

void Give(Account& account, const List<Protocol::Card>& cards) {
    for (const Protocol::Card& card : cards) AddCard(HoldingsOf(account), card);
}

const List<int>& DeckOf(Account& account) {
    // Gives the reference something lasting to point at when no deck is marked as in use. If
    // several are marked, the first one counts.
    static const List<int> none;
    for (const auto& deck : HoldingsOf(account).decks.openCardsGroupList)
        if (deck.isBattle) return deck.cardsList;
    return none;
}

// One member pointer picks the counter in both records, which works because SpentLately derives
// from Spent.
void CountSpent(Account& account, int Spent::*what, int amount) {
    account.Of<Spent>().*what += amount;
    account.Of<Weekly<SpentLately>>().ThisWeek(account.world).*what += amount;
}

const Spent& SpentThisWeek(Account& account) { return account.Of<Weekly<SpentLately>>().ThisWeek(account.world); }

bool PayGold(Account& account, int gold) { return Pay(account, account.info.gold, &Spent::gold, gold); }

// The balance is named jewel in the account's info, but is counted as diamonds in Spent.
bool PayDiamonds(Account& account, int diamonds) {
    return Pay(account, account.info.jewel, &Spent::diamonds, diamonds);
}

// A card that is not held, or whose time cannot be read, counts as ended at 0. One that ends
// exactly now no longer runs. The lookup uses find, so asking does not create an entry.
bool HoldsTimeCard(Account& account, PropsType card) {
    const auto& props = HoldingsOf(account).props;
    const auto held = props.find(static_cast<int>(card));
    return held != props.end() &&
           ParseNumber<long long>(held->second.propsExpiredTime).value_or(0) > account.world.now();
}

void Give(Account& account, const List<Protocol::Award>& awards) {
    Holdings& holdings = HoldingsOf(account);
    const auto prop = [&](PropsType type) -> Holdings::Props::PropsInfo& {
        // The first gain of a prop creates its entry here, which is why its type has to be set as
        // well.
        auto& found = holdings.props[static_cast<int>(type)];
        found.propsType = static_cast<int>(type);
        return found;
    };
    const auto extend = [&](PropsType card, const std::string& time) {
        std::string& end = prop(card).propsExpiredTime;
        // Time is added to the present or to the current end, whichever is later. At 1000, a card
        // that runs until 1500 and gains 300 ends at 1800, while one that ended at 700 ends at
        // 1300.
        const long long from = std::max(ParseNumber<long long>(end).value_or(0), account.world.now());
        end = Str(from + ParseNumber<long long>(time).value_or(0));
    };
    for (const Protocol::Award& award : awards) {
        const auto type = static_cast<AwardType>(award.awardType);
        // Cards are booked before the check of the description, so these awards count even without
        // a known one.
        if (type == AwardType::Box || type == AwardType::Card) {
            Give(account, award.cardList);
            continue;
        }
        if (!SDAwardDescription::GetElement(Str(award.awardDescriptionId))) continue;  // clients skip it as well
        switch (type) {
            case AwardType::Gold:
                account.info.gold += award.awardDetail;
                break;
            case AwardType::Diamond:
                account.info.jewel += award.awardDetail;
                break;
            case AwardType::TimeKeys:
                prop(PropsType::TimeKeys).propsCount += award.awardDetail;
                break;
            case AwardType::Horn:
                prop(PropsType::Horn).propsCount += award.awardDetail;
                break;
            case AwardType::Talent:
                prop(PropsType::Talent).propsCount += award.awardDetail;
                break;
            case AwardType::MonthCard:
                extend(PropsType::JewelCard, award.awardExpiredTime);
                break;
            case AwardType::DoubleCards:
                extend(PropsType::GoldCard, award.awardExpiredTime);
                break;
            default:
                break;
        }
    }
}

}  // namespace ZQ::Server
