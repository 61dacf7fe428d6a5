// What is offered for a time or once: packs, the grade pack, the limited offer, and the awards for top-ups.

#include "server/offers.h"

#include <algorithm>
#include <set>

#include "base/text.h"
#include "data/tables/guide.h"
#include "net/messages/activity.h"
#include "net/messages/shop.h"
#include "server/awards.h"
#include "server/daily.h"
#include "server/find.h"
#include "server/holdings.h"
#include "server/refusals.h"
#include "server/shop.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;
using Kind = PurchaseReport::Kind;

// Compared with the costType of an offer to tell what is sold through the store from what
// PayInGame can charge.
constexpr int money = static_cast<int>(CostType::Currency);

// The refusal, or none when the price has been taken.
const char* PayInGame(Account& account, int costType, int cost) {
    // The cost type is a plain number from the offer's data. Whatever is neither gold nor diamonds
    // is refused, so an offer priced in money cannot be had through the requests that pay in the
    // game.
    switch (static_cast<CostType>(costType)) {
        case CostType::Gold:
            return PayGold(account, cost) ? nullptr : tooLittleGold;
        case CostType::Diamond:
            return PayDiamonds(account, cost) ? nullptr : tooFewDiamonds;
        default:  // money is paid in the store
            return notPossible;
    }
}

struct TopUps {
    static constexpr std::string_view keptAs = "topUps";
    bool isFirstAwardTaken = false;
    // Also the index of the next target in the list of targets, as they are claimed in order.
    int targetsTaken = 0;
};
BOOST_DESCRIBE_STRUCT(TopUps, (), (isFirstAwardTaken, targetsTaken))

// ---- Packs, new every week

using Packs = ActivityHandler::GetActivityList::Reply;

// Kept through Weekly, so a pack bought in one week can be bought again in the next.
struct BoughtPacks {
    static constexpr std::string_view keptAs = "boughtPacks";
    std::set<int> ids;
};
BOOST_DESCRIBE_STRUCT(BoughtPacks, (), (ids))

std::set<int>& BoughtThisWeek(Account& account) {
    return account.Of<Weekly<BoughtPacks>>().ThisWeek(account.world).ids;
}

// Put together from two records: the money spent, which SellForMoney adds to with each sale, and
// the flag that the award has been taken. Anything bought for money counts, not just packs.
FirstRechargeState FirstTopUpOf(Account& account) {
    if (account.Of<Spent>().money == 0) return FirstRechargeState::NotRechargeAndNotReceieved;
    return account.Of<TopUps>().isFirstAwardTaken ? FirstRechargeState::RechargedAndRecieved
                                                  : FirstRechargeState::RechargedAndNotReceieve;
}

bool IsFirstTopUp(const Packs::Activity& pack) {
    return pack.type == static_cast<int>(SalePromotionType::FirstRecharge);
}

// Builds the offer afresh from the starter data and fills in what depends on the account and the
// week. Listing, claiming, buying and selling go through here, so they judge by the same ids,
// prices and product names that the client is shown. In week 12 the product "pack" becomes
// "pack_12".
Packs PacksFor(Account& account) {
    Packs reply = account.world.Starter<ActivityHandler::GetActivityList>();
    reply.isGetFirstRechargeAward = static_cast<int>(FirstTopUpOf(account));
    for (auto& pack : reply.activityList) {
        pack.grade = account.info.grade;
        // The next week's start less one week is the start of the present one.
        pack.startTime = Str(NextWeek(account.world) - weekLength);
        pack.endTime = Str(NextWeek(account.world));
        pack.isBuy = BoughtThisWeek(account).contains(pack.activityId);
        // Clients take a product that their store has sold for bought.
        if (!pack.itunesId.empty()) pack.itunesId += Str("_", WeekOf(account.world));
    }
    return reply;
}

Packs ListPacks(Session& session, const ActivityHandler::GetActivityList&) { return PacksFor(*session.account); }

ActivityHandler::GetFirstRechargeAward::Reply ClaimFirstTopUp(Session& session,
                                                              const ActivityHandler::GetFirstRechargeAward& request) {
    Account& account = *session.account;
    const Packs packs = PacksFor(account);
    const auto* pack = Find(packs.activityList, &Packs::Activity::activityId, request.activityId);
    // The award needs a pack of the first top-up kind, some money spent and the flag not yet set;
    // any other state is refused alike.
    if (!pack || !IsFirstTopUp(*pack) || FirstTopUpOf(account) != FirstRechargeState::RechargedAndNotReceieve)
        return Refuse(notPossible);
    // Kept in TopUps and not among the week's packs, so the award is given once per account and
    // does not come back with a new week.
    account.Of<TopUps>().isFirstAwardTaken = true;
    return {Done, HandOver(account, pack->awardList)};
}

ActivityHandler::BuyActivityPacks::Reply BuyPack(Session& session, const ActivityHandler::BuyActivityPacks& request) {
    Account& account = *session.account;
    const Packs packs = PacksFor(account);
    const auto* pack = Find(packs.activityList, &Packs::Activity::activityId, request.activityId);
    // The pack for the first top-up is in the same list but has no sale: ClaimFirstTopUp gives it.
    if (!pack || pack->isBuy || IsFirstTopUp(*pack)) return Refuse(notPossible);
    // Taking the price is the last step that can refuse. Put before the other checks, it could
    // charge for a pack that is then not given.
    if (const char* refusal = PayInGame(account, pack->costType, pack->cost)) return Refuse(refusal);
    BoughtThisWeek(account).insert(pack->activityId);
    return {Done, pack->costType, pack->cost, HandOver(account, pack->awardList)};
}

// None means that the product is not one of these packs, so that SellForMoney tries the next kind
// of offer. A report, even a refusal, ends that search.
std::optional<PurchaseReport> SellPack(Account& account, const std::string& productId, int activityId) {
    const Packs packs = PacksFor(account);
    const auto* pack = Find(packs.activityList, &Packs::Activity::activityId, activityId);
    // The product name includes the week, so one from an earlier week does not match.
    if (!pack || pack->costType != money || IsFirstTopUp(*pack) || pack->itunesId != productId) return std::nullopt;
    // Tested after the product has been recognised, so the player hears that the pack is already
    // bought and not that the offer has ended.
    if (pack->isBuy) return PurchaseReport(Refuse(alreadyBought));
    BoughtThisWeek(account).insert(activityId);
    return PurchaseReport{{Done, HandOver(account, pack->awardList)}, Kind::ActivityPack, pack->cost, activityId};
}

// ---- The grade pack: shown and withdrawn by turns, until it is bought

using GradePack = GradePackHandler::GetGradePack::Reply;

struct GradePacks {
    static constexpr std::string_view keptAs = "gradePacks";
    // When the account was first asked about with this grade; the rounds of showing and hiding are
    // counted from there.
    std::map<int, long long> reachedAt;  // by grade
    std::set<int> bought;
};
BOOST_DESCRIBE_STRUCT(GradePacks, (), (reachedAt, bought))

GradePack GradePackOf(Account& account, int grade) {
    const World& world = account.world;
    GradePacks& packs = account.Of<GradePacks>();
    GradePack reply = world.Starter<GradePackHandler::GetGradePack>();
    reply.pack.grade = grade;
    // Each grade has a product name of its own, such as "pack_7" for grade 7. SellGradePack finds
    // the grade by it.
    reply.pack.itunesId += Str("_", grade);
    reply.isPurchased = packs.bought.contains(grade);
    const long long shown = reply.pack.showDays * dayLength, round = shown + reply.pack.intervalDays * dayLength;
    // A bought pack needs no round. A round of zero length must not reach the remainder below,
    // which would divide by zero.
    if (reply.isPurchased || round <= 0) return reply;

    // A client asks at its login and as soon as its grade has risen.
    long long& reachedAt = packs.reachedAt.try_emplace(grade, world.now()).first->second;
    world.Left(reachedAt, 0);
    // With 3 days shown and 4 days between, a round lasts 7 days. After 9 days it is 2 days into
    // the second round: shown, with the next change in 1 day. After 12 days it is 5 days in:
    // hidden, and shown again in 2 days.
    const long long intoRound = (world.now() - reachedAt) % round;
    reply.isShow = intoRound < shown;
    reply.nextRefreshTime = Str(world.now() - intoRound + (reply.isShow ? shown : round));
    return reply;
}

GradePack TellGradePack(Session& session, const GradePackHandler::GetGradePack&) {
    return GradePackOf(*session.account, session.account->info.grade);
}

// Also that of a grade which the player has lost again, as long as it is shown.
std::optional<PurchaseReport> SellGradePack(Account& account, const std::string& productId) {
    // Goes through the grades already recorded, so GradePackOf finds its entry and adds none to
    // the map during the loop.
    for (const auto& [grade, reachedAt] : account.Of<GradePacks>().reachedAt) {
        const GradePack offer = GradePackOf(account, grade);
        if (offer.pack.itunesId != productId) continue;
        // Once the product name fits, the search ends here, and the refusal says whether the pack
        // was bought or is between two showings.
        if (!offer.isShow) return PurchaseReport(Refuse(offer.isPurchased ? alreadyBought : offerEnded));
        account.Of<GradePacks>().bought.insert(grade);
        return PurchaseReport{{Done, HandOver(account, offer.pack.awardList)}, Kind::GradePack, offer.pack.cost};
    }
    return std::nullopt;
}

// ---- The limited offer: one a day

using LimitedOffer = ActivityHandler::GetLimitActivity::Reply;

struct DaysOffer {
    static constexpr std::string_view keptAs = "daysOffer";
    bool isBought = false;
};
BOOST_DESCRIBE_STRUCT(DaysOffer, (), (isBought))

DaysOffer& TodaysOffer(Account& account) { return account.Of<Daily<DaysOffer>>().Today(account.world); }

// An offer opens its window at once, which would get in the way of the guide's first steps.
bool HasReachedLadder(const Account& account) {
    // Kept in a local variable because the pointer from Find leads into it.
    const auto steps = SDGuide::GetDataList();
    const SDGuide* step = Find(steps, &SDGuide::GuideName, "rankmode");
    // The step itself must be done: if its Id is 12, offers begin when the next step is 13. If the
    // guide has no such step, nothing holds them back.
    return !step || account.info.nextGuideStep > ParseNumber<int>(step->Id).value_or(0);
}

LimitedOffer LimitedOfferTo(Account& account) {
    const World& world = account.world;
    const auto offers = world.Starters<ActivityHandler::GetLimitActivity>();
    // The empty list must be ruled out first, since its size is the divisor below. A reply with
    // nothing but Done stands for no offer.
    if (offers.empty() || !HasReachedLadder(account) || TodaysOffer(account).isBought) return {Done};
    // The offers take turns by the days since the account was registered: the first on that day
    // itself, and with 3 offers the second after 7 days, as 7 % 3 is 1.
    LimitedOffer offer = offers[(DayOf(world) - DayAt(RegisteredAt(account))) % std::ssize(offers)];
    offer.activityId = static_cast<int>(DayOf(world));  // so that yesterday's window cannot buy today's offer
    offer.displayEndTime = Str(NextDay(world));
    return offer;
}

LimitedOffer TellLimitedOffer(Session& session, const ActivityHandler::GetLimitActivity&) {
    return LimitedOfferTo(*session.account);
}

ActivityHandler::BuyLimitActivity::Reply BuyLimitedOffer(Session& session,
                                                         const ActivityHandler::BuyLimitActivity& request) {
    Account& account = *session.account;
    const LimitedOffer offer = LimitedOfferTo(account);
    // Without an offer the activityId is below 1. Testing that first keeps a request with the same
    // empty id from passing the comparison.
    if (offer.activityId < 1 || offer.activityId != request.activityId) return Refuse(offerEnded);
    if (const char* refusal = PayInGame(account, offer.costType, offer.cost)) return Refuse(refusal);
    // Set after the payment, so a refusal for want of gold or diamonds leaves the offer open. From
    // then on LimitedOfferTo has nothing more for this day.
    TodaysOffer(account).isBought = true;
    return {Done, offer.costType, offer.cost, HandOver(account, offer.awardList)};
}

std::optional<PurchaseReport> SellLimitedOffer(Account& account, const std::string& productId, int activityId) {
    const LimitedOffer offer = LimitedOfferTo(account);
    // As the activityId is the number of the day, a sale must be booked on the day on which its
    // offer was shown.
    if (offer.costType != money || offer.activityId != activityId || offer.itunesId != productId) return std::nullopt;
    TodaysOffer(account).isBought = true;
    return PurchaseReport{{Done, HandOver(account, offer.awardList)}, Kind::LimitedOffer, offer.cost, activityId};
}

// ---- Targets for all the money that has been spent, one after the other

using Target = ActivityHandler::GetNewRechargeInfo::Reply;

// The target shown is the one at index targetsTaken, told with a record id that counts from 1;
// after the last it is -1 and nothing can be claimed.
Target TellTarget(Session& session, const ActivityHandler::GetNewRechargeInfo&) {
    const auto targets = session.world.Starters<ActivityHandler::GetNewRechargeInfo>();
    const int taken = session.account->Of<TopUps>().targetsTaken;
    const bool isLeft = taken < std::ssize(targets);
    Target target = isLeft ? targets[taken] : Target{Done};
    target.currentRechargeRecordId = isLeft ? taken + 1 : -1;
    target.userCostRMB = session.account->Of<Spent>().money;
    // The whole sum ever spent is compared, not what came after the last claim. With targets of 6
    // and 30 and 40 spent, both can be claimed one after the other.
    target.canRequire = isLeft && target.userCostRMB >= target.targetRMB;
    return target;
}

ActivityHandler::GetNewRechargeAward::Reply ClaimTarget(Session& session, const ActivityHandler::GetNewRechargeAward&) {
    // Asks the same function that the client was answered by, so a claim succeeds exactly when
    // canRequire would be told as true.
    const Target target = TellTarget(session, {});
    if (!target.canRequire) return Refuse(notPossible);
    ++session.account->Of<TopUps>().targetsTaken;
    return {Done, HandOver(*session.account, target.awardList)};
}

}  // namespace

// Tries each kind of offer in turn until one knows the product; its report stands, whether sale or
// refusal. The activityId matters to packs and the limited offer, while the shop and the grade
// pack go by the product name alone.
PurchaseReport SellForMoney(Account& account, const std::string& productId, int activityId) {
    // PacksFor leaves an empty product name empty, and an empty request would equal it.
    if (productId.empty()) return Refuse(notPossible);
    std::optional<PurchaseReport> report = SellShopProduct(account, productId);
    if (!report) report = SellPack(account, productId, activityId);
    if (!report) report = SellGradePack(account, productId);
    if (!report) report = SellLimitedOffer(account, productId, activityId);
    if (!report) return Refuse(offerEnded);
    // This sum is what opens the first top-up award and the targets, so it is counted after the
    // sale has gone through.
    CountSpent(account, &Spent::money, report->price);  // a refusal has none
    return *report;
}

// Sales through the store have no handler here; they come in by SellForMoney.
void AnswerOffers() {
    Handle<ActivityHandler::GetActivityList>(ListPacks);
    Handle<ActivityHandler::GetFirstRechargeAward>(ClaimFirstTopUp);
    Handle<ActivityHandler::BuyActivityPacks>(BuyPack);
    Handle<GradePackHandler::GetGradePack>(TellGradePack);
    Handle<ActivityHandler::GetLimitActivity>(TellLimitedOffer);
    Handle<ActivityHandler::BuyLimitActivity>(BuyLimitedOffer);
    Handle<ActivityHandler::GetNewRechargeInfo>(TellTarget);
    Handle<ActivityHandler::GetNewRechargeAward>(ClaimTarget);
}

}  // namespace ZQ::Server
