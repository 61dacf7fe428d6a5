/*
 * Answers the shop's requests and books what is bought for gold, diamonds or money. OffersTo
 * builds the list for one account afresh from the starter answer, the day's counters and the
 * grade, and each purchase from that list looks its offer up there, so that prices and limits come
 * from the server and not from the request. Purchases check first, pay next, then count and give,
 * since a refusal after payment would leave them half booked. The lucky recruit works the same
 * way, with TellWheel as its list and a record that starts anew each week.
 */
#include "server/shop.h"

#include <algorithm>
#include <set>

#include "base/text.h"
#include "data/card_helper.h"
#include "data/constant.h"
#include "data/tables/activities.h"
#include "data/tables/cards.h"
#include "net/messages/shop.h"
#include "server/awards.h"
#include "server/daily.h"
#include "server/find.h"
#include "server/holdings.h"
#include "server/refusals.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;
using Shop = ShopHandler::GetNewShopList::Reply;
using Wheel = ShopHandler::GetRouletteInfo::Reply;

struct Bought {
    static constexpr std::string_view keptAs = "bought";
    // Cards are counted by rarity and not by card, so all offered cards of one rarity use up the
    // same limit.
    std::map<int, int> cards, props;          // today: by rarity, by offer
    std::map<std::string, int> diamondPacks;  // by product
};
// Boost.Describe knows only the members named here, so a new field has to be added to this list
// too.
BOOST_DESCRIBE_STRUCT(Bought, (), (cards, props, diamondPacks))

struct EverBought {
    static constexpr std::string_view keptAs = "everBought";
    // Kept outside Daily, so that the doubled first purchase of a pack does not come back the next
    // day.
    std::set<std::string> diamondPacks;
};
BOOST_DESCRIBE_STRUCT(EverBought, (), (diamondPacks))

// The cards of a rarity in the order in which they are offered today: heroes and skills by turns, each kind one further
// than yesterday.
std::vector<int> TodaysOrder(const Account& account, int rarity) {
    std::vector<int> heroes, skills, order;
    for (const int card : CardsUpTo(account.info.grade, rarity))
        if (const SDCard* row = CardHelper::GetSDCardElement(card, 1))
            (row->CardType == 0 ? heroes : skills).push_back(card);
    // The account's number shifts the start, so neighbours see different cards on the same day.
    // With first = 7 and three heroes the turns take places 1, 2 and 0; tomorrow first = 8 begins
    // at 2.
    const std::size_t first = DayOf(account.world) + account.info.numberID;
    // Runs to the length of the longer kind. The shorter one drops out once all its cards are in,
    // so no card comes twice and an empty kind never reaches the division.
    for (std::size_t turn = 0; turn < std::max(heroes.size(), skills.size()); ++turn)
        for (const std::vector<int>* kind : {&heroes, &skills})
            if (turn < kind->size()) order.push_back((*kind)[(first + turn) % kind->size()]);
    return order;
}

// The starter answer has places, each with a rarity and its prices. One for which no card is left stays away.
List<Shop::SellCardInfo> DrawCards(const Account& account, const List<Shop::SellCardInfo>& places) {
    List<Shop::SellCardInfo> cards{};
    std::map<int, std::size_t> drawn;  // by rarity
    for (Shop::SellCardInfo place : places) {
        const std::vector<int> order = TodaysOrder(account, place.cardRarity);
        // Counts the places of a rarity met so far, so that each gets the next card of its order.
        // Places of rarity 1, 2, 1 take the first card of 1, the first of 2 and the second of 1.
        const std::size_t number = drawn[place.cardRarity]++;
        if (number >= order.size()) continue;
        place.cardId = order[number];
        cards.push_back(place);
    }
    return cards;
}

// A privilege of the patron grade.
void LimitHourglasses(Shop& shop, int vipGrade) {
    // Without a row for the grade the limit of the starter answer stays.
    const SDVipExp* vip = SDVipExp::GetElement(Str(vipGrade));
    for (auto& prop : shop.sellPropInfoList)
        if (vip && prop.propsType == static_cast<int>(PropsType::TimeKeys)) prop.limitBuyCount = vip->DailyMaxKeysCount;
}

// The starter answer with what the player has bought today. Boxes are those of the player's grade.
Shop OffersTo(Account& account) {
    // A copy: the account's figures must not get into the starter answer that others are served
    // from.
    Shop shop = account.world.Starter<ShopHandler::GetNewShopList>();
    Bought& bought = account.Of<Daily<Bought>>().Today(account.world);
    shop.nextRefreshTime = Str(NextDay(account.world));
    // The maps give 0 for what has not been bought today, and add an entry for it in passing.
    for (auto& count : shop.cardCountInfoList) count.purchased = bought.cards[count.cardGrade];
    for (auto& prop : shop.sellPropInfoList) prop.todayBuyCount = bought.props[prop.propsID];
    LimitHourglasses(shop, account.info.vipGrade);
    shop.sellCardInfoList = DrawCards(account, shop.sellCardInfoList);
    for (auto& pack : shop.sellJewelInfoList) {
        pack.isFirstRecharge = !account.Of<EverBought>().diamondPacks.contains(pack.itunesId);
        pack.todayBuyCount = bought.diamondPacks[pack.itunesId];
    }
    // BuyBox opens the box with this grade, so what is shown and what is opened agree.
    for (auto& box : shop.sellBoxInfoList) box.boxGrade = account.info.grade;
    return shop;
}

Shop ListOffers(Session& session, const ShopHandler::GetNewShopList&) { return OffersTo(*session.account); }

ShopHandler::BuyCard::Reply BuyCard(Session& session, const ShopHandler::BuyCard& request) {
    Account& account = *session.account;
    const Shop shop = OffersTo(account);
    const auto* offer = Find(shop.sellCardInfoList, &Shop::SellCardInfo::cardId, request.cardId);
    if (!offer) {  // the list has changed since the client read it
        // The conversion sets the text and the general failure code; only the code is then
        // replaced by the more exact one.
        ShopHandler::BuyCard::Reply reply = Refuse(notPossible);
        reply.code = static_cast<int>(PomeloCode::CARD_NOT_EXIST);
        return reply;
    }
    const auto* count = Find(shop.cardCountInfoList, &Shop::CardCountInfo::cardGrade, offer->cardRarity);
    // A batch must fit whole: with a limit of 20 and 12 bought, 8 are left, so a batch of ten is
    // refused and a single card is not.
    if ((request.count != 1 && request.count != 10) || !count || count->limit - count->purchased < request.count)
        return Refuse(notPossible);
    // The batch of ten has its own price, which need not be ten times the single one.
    if (!PayGold(account, request.count == 1 ? offer->costGold : offer->batchTenCostGold)) return Refuse(tooLittleGold);
    account.Of<Daily<Bought>>().Today(session.world).cards[offer->cardRarity] += request.count;
    Give(account, List<Protocol::Card>{{request.cardId, request.count, {}}});
    return {Done, offer->costGold, offer->batchTenCostGold};
}

ShopHandler::BuyBox::Reply BuyBox(Session& session, const ShopHandler::BuyBox& request) {
    Account& account = *session.account;
    const Shop shop = OffersTo(account);
    const auto* offer = Find(shop.sellBoxInfoList, &Shop::SellBoxInfo::boxId, request.boxId);
    if (!offer) return Refuse(notPossible);
    if (!PayDiamonds(account, offer->costJewel)) return Refuse(tooFewDiamonds);
    // Drawn once, then both given and reported, so the reply shows exactly what was booked.
    const auto cards = OpenBoxFor(account, offer->boxId, offer->boxGrade);
    Give(account, cards);
    return {Done, cards};
}

ShopHandler::BuyGold::Reply BuyGold(Session& session, const ShopHandler::BuyGold& request) {
    Account& account = *session.account;
    const Shop shop = OffersTo(account);
    // The amount of gold serves as the offer's id. Two offers with the same amount could not be
    // told apart.
    const auto* offer = Find(shop.sellGoldInfoList, &Shop::SellGoldInfo::goldOutput, request.goldOutput);
    if (!offer) return Refuse(notPossible);
    if (!PayDiamonds(account, offer->costJewel)) return Refuse(tooFewDiamonds);
    account.info.gold += offer->goldOutput;
    return Done;
}

// The award of the offer, as often as it is bought.
ShopHandler::BuyCommonProp::Reply BuyProp(Session& session, int id, int count, bool isGoldCard) {
    Account& account = *session.account;
    const Shop shop = OffersTo(account);
    const auto* offer = Find(shop.sellPropInfoList, &Shop::SellPropsInfo::propsID, id);
    // The flag keeps the two requests apart: neither can buy what belongs to the other. A count
    // below 1 would make the price zero or negative. Subtracting on the left, instead of adding
    // count to what was bought, keeps a huge count from overflowing, and the limit then bounds the
    // count that the price is multiplied by.
    if (!offer || (offer->propsType == static_cast<int>(PropsType::GoldCard)) != isGoldCard || count < 1 ||
        offer->limitBuyCount - offer->todayBuyCount < count)
        return Refuse(notPossible);
    const int price = offer->costCount * count;
    ShopHandler::BuyCommonProp::Reply reply{Done, {}};
    switch (static_cast<CostType>(offer->costType)) {
        case CostType::Gold:
            if (!PayGold(account, price)) return Refuse(tooLittleGold);
            reply.costGold = price;
            break;
        case CostType::Diamond:
            if (!PayDiamonds(account, price)) return Refuse(tooFewDiamonds);
            reply.costJewel = price;
            break;
        default:  // money is paid elsewhere
            return Refuse(notPossible);
    }
    account.Of<Daily<Bought>>().Today(session.world).props[id] += count;
    reply.awardList = AwardsOf(List<int>{offer->mainAwardId});
    // An award of 10 with time 60, bought 3 times, becomes 30 with time 180. A time that is not a
    // positive number is left as it is, so it keeps its text.
    for (Protocol::Award& award : reply.awardList) {
        award.awardDetail *= count;
        const long long time = ParseNumber<long long>(award.awardExpiredTime).value_or(-1);
        if (time > 0) award.awardExpiredTime = Str(time * count);
    }
    Give(account, reply.awardList);
    return reply;
}

ShopHandler::BuyCommonProp::Reply BuyCommonProp(Session& session, const ShopHandler::BuyCommonProp& request) {
    return BuyProp(session, request.propId, request.buyCount, false);
}

ShopHandler::BuyGoldTimeCard::Reply BuyGoldCard(Session& session, const ShopHandler::BuyGoldTimeCard& request) {
    return BuyProp(session, request.propId, request.buyCount, true);
}

// ---- For money

// Twice as many the first time, afterwards its extra on top.
PurchaseReport SellDiamonds(Account& account, const Shop::SellJewelInfo& pack) {
    // A negative limit means none here, while SellDiamondCard refuses at any limit of zero or
    // less.
    if (pack.limitBuyCount >= 0 && pack.todayBuyCount >= pack.limitBuyCount) return Refuse(Constant::BUY_PROPS_LIMIT);
    // With an output of 100 and an extra of 20 the first purchase brings 200, each later one 120.
    // The pack was read before this purchase is entered below, so its first-time flag still holds.
    const int diamonds = pack.jewelOutput + (pack.isFirstRecharge ? pack.jewelOutput : pack.jewelExtra);
    account.info.jewel += diamonds;
    account.Of<EverBought>().diamondPacks.insert(pack.itunesId);
    ++account.Of<Daily<Bought>>().Today(account.world).diamondPacks[pack.itunesId];
    return {{Done}, PurchaseReport::Kind::Diamonds, pack.costRMB, -1, diamonds};
}

PurchaseReport SellDiamondCard(Account& account, const Shop::SellPropsInfo& card) {
    if (card.todayBuyCount >= card.limitBuyCount) return Refuse(Constant::BUY_PROPS_LIMIT);
    ++account.Of<Daily<Bought>>().Today(account.world).props[card.propsID];
    return {{Done, HandOver(account, AwardsOf(List<int>{card.mainAwardId}))},
            PurchaseReport::Kind::DiamondCard,
            card.costCount};
}

// ---- The lucky recruit

struct Turns {
    static constexpr std::string_view keptAs = "turns";
    long long week = 0;
    int count = 0;
    std::set<int> claimed;   // milestones
    bool hadSingle = false;  // the first single one costs half
};
BOOST_DESCRIBE_STRUCT(Turns, (), (week, count, claimed, hadSingle))

Turns& TurnsOf(Account& account) {
    Turns& turns = account.Of<Turns>();
    const long long week = WeekOf(account.world);
    // The flag hadSingle is not in the list and falls back to false, so the half price returns
    // each week together with the empty count and milestones. Reading Turns without this method
    // could show last week's figures.
    if (turns.week != week) turns = {week, 0, {}};
    return turns;
}

Wheel TellWheel(Session& session, const ShopHandler::GetRouletteInfo&) {
    Wheel wheel = session.world.Starter<ShopHandler::GetRouletteInfo>();
    const Turns& turns = TurnsOf(*session.account);
    wheel.recruitedCnt = turns.count;
    // Whole numbers: a price of 25 becomes 12.
    if (!turns.hadSingle) wheel.recruitOneCostJewel /= 2;
    // Only the shown value stops at the maximum; the count goes on, and milestones are measured by
    // it.
    wheel.luckyValue = std::min(turns.count, wheel.luckyMaxValue);
    wheel.resetTimePort = Str(NextWeek(session.world));
    for (auto& milestone : wheel.luckyRecruitExtraAwardList)
        milestone.acquired = turns.claimed.contains(milestone.recruitedCnt);
    return wheel;
}

ShopHandler::BuyRoulette::Reply Turn(Session& session, const ShopHandler::BuyRoulette& request) {
    Account& account = *session.account;
    // Read before the turn is entered, so that a first single turn is still charged at half price.
    const Wheel wheel = TellWheel(session, {});
    if (request.count != 1 && request.count != 10) return Refuse(notPossible);
    if (!PayDiamonds(account, request.count == 1 ? wheel.recruitOneCostJewel : wheel.recruitTenCostJewel))
        return Refuse(tooFewDiamonds);
    Turns& turns = TurnsOf(account);
    turns.count += request.count;
    // Ten at once leave the flag alone, so the half price remains for a later single turn.
    turns.hadSingle |= request.count == 1;
    auto reply = session.world.Starter<ShopHandler::BuyRoulette>();
    for (Protocol::Award& award : reply.mainAwardList) award.awardDetail *= request.count;
    Give(account, reply.mainAwardList);
    reply.rouletteAwardList = {TurnWheel(account, request.count)};
    // Asked again after booking, because the reply tells the next prices: after the first single
    // turn of the week that is the full one.
    const Wheel next = TellWheel(session, {});
    reply.nextOneOrgCostJewel = next.recruitOneOrgCostJewel;
    reply.nextOneCostJewel = next.recruitOneCostJewel;
    reply.nextTenCostJewel = next.recruitTenCostJewel;
    reply.luckyPoints = next.luckyValue;
    return reply;
}

ShopHandler::AcquireRouletteWeekAward::Reply ClaimMilestone(Session& session,
                                                            const ShopHandler::AcquireRouletteWeekAward& request) {
    Turns& turns = TurnsOf(*session.account);
    const Wheel wheel = TellWheel(session, {});
    const auto* milestone =
        Find(wheel.luckyRecruitExtraAwardList, &Wheel::LuckyRecruitExtraAwardInfo::recruitedCnt, request.recruitedCnt);
    // With 30 turns the milestone of 20 can be claimed and that of 50 cannot. The wheel's own flag
    // stops a second claim.
    if (!milestone || milestone->acquired || turns.count < milestone->recruitedCnt) return Refuse(notPossible);
    turns.claimed.insert(milestone->recruitedCnt);
    return {Done, HandOver(*session.account, AwardsOf(milestone->awardIDList))};
}

}  // namespace

std::optional<PurchaseReport> SellShopProduct(Account& account, const std::string& productId) {
    const Shop shop = OffersTo(account);
    // Diamond packs are searched first, so an id that stood in both lists would sell the pack. No
    // gold or diamonds are taken on either path.
    if (const auto* pack = Find(shop.sellJewelInfoList, &Shop::SellJewelInfo::itunesId, productId))
        return SellDiamonds(account, *pack);
    if (const auto* card = Find(shop.sellPropInfoList, &Shop::SellPropsInfo::itunesId, productId))
        return SellDiamondCard(account, *card);
    return std::nullopt;
}

void AnswerShop() {
    // All are registered with the default access, LoggedIn, which is why the answers use
    // session.account without a check.
    Handle<ShopHandler::GetNewShopList>(ListOffers);
    Handle<ShopHandler::BuyCard>(BuyCard);
    Handle<ShopHandler::BuyBox>(BuyBox);
    Handle<ShopHandler::BuyGold>(BuyGold);
    Handle<ShopHandler::BuyCommonProp>(BuyCommonProp);
    Handle<ShopHandler::BuyGoldTimeCard>(BuyGoldCard);
    Handle<ShopHandler::GetRouletteInfo>(TellWheel);
    Handle<ShopHandler::BuyRoulette>(Turn);
    Handle<ShopHandler::AcquireRouletteWeekAward>(ClaimMilestone);
}

}  // namespace ZQ::Server
