/*
 * Answers the requests about the grade fund, the daily boxes and the awards for spending. The
 * pattern is the same for each: a telling function takes the starter answer as a template and
 * fills in what this player has claimed and may claim, and the claiming function calls it again
 * and goes by its canAcquire or box state. What a client believes it may claim therefore plays no
 * part. Claims are noted in the account before the award is handed over, so that the same request
 * sent twice is refused the second time.
 */
#include "net/messages/activity.h"

#include <algorithm>
#include <set>

#include "base/text.h"
#include "server/awards.h"
#include "server/daily.h"
#include "server/find.h"
#include "server/holdings.h"
#include "server/refusals.h"
#include "server/words.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;

struct Claims {
    static constexpr std::string_view keptAs = "claims";
    bool ownsFund = false;
    // Each set holds the key that its list is searched by: the grade of a part, the number of
    // buyers an award requires, the id of a box. Two entries with the same key would count as
    // claimed together.
    std::set<int> fundGrades, fundBuyers, nested;  // claimed
};
// A member missing from this list is invisible to code that walks the described members, so a new
// one has to be entered here too.
BOOST_DESCRIBE_STRUCT(Claims, (), (ownsFund, fundGrades, fundBuyers, nested))

// ---- The fund that pays diamonds back as the player's grade rises

using Fund = ActivityHandler::GetGradeFundInfo::Reply;

// Counted as they buy: every login asks, and must not look into all accounts for it.
struct FundSales {
    static constexpr std::string_view keptAs = "fundSales";
    // Shared by the whole world, unlike Claims, which belong to one account.
    int buyers = 0;
};
BOOST_DESCRIBE_STRUCT(FundSales, (), (buyers))

Fund TellFund(Session& session, const ActivityHandler::GetGradeFundInfo&) {
    Account& account = *session.account;
    const Claims& claims = account.Of<Claims>();
    // Costs, grades and returns come from the starter answer. The lines below change only a local
    // copy of it.
    Fund fund = session.world.Starter<ActivityHandler::GetGradeFundInfo>();
    fund.purchased = claims.ownsFund;
    fund.discountEndTime = Str(RegisteredAt(account) + 7 * dayLength);
    fund.gradeFundBuyCount = session.world.Of<FundSales>().buyers;
    for (auto& part : fund.fundJewelReturnList) {
        part.acquired = claims.fundGrades.contains(part.grade);
        // For a part of grade 10, an owner at grade 12 who has not claimed it gets true; without
        // the fund, or at grade 9, it is false.
        part.canAcquire = claims.ownsFund && !part.acquired && account.info.grade >= part.grade;
    }
    return fund;
}

ActivityHandler::BuyGradeFund::Reply BuyFund(Session& session, const ActivityHandler::BuyGradeFund&) {
    Account& account = *session.account;
    // Asked through TellFund, so that the prices charged are those the client was shown.
    const Fund fund = TellFund(session, {});
    if (fund.purchased) return Refuse(notPossible);
    // The same moment that TellFund sends as discountEndTime. The test is strict: at exactly that
    // moment the full price applies.
    const bool isDiscounted = session.world.now() < RegisteredAt(account) + 7 * dayLength;
    // Nothing is marked as bought before the payment has gone through.
    if (!PayDiamonds(account, isDiscounted ? fund.fundDiscountCost : fund.fundOrgCost)) return Refuse(tooFewDiamonds);
    account.Of<Claims>().ownsFund = true;
    // Goes up once for each buyer, because an owner was turned away above. TellEntireFund measures
    // its awards against this number.
    ++session.world.Of<FundSales>().buyers;
    return Done;
}

ActivityHandler::AcquireGradeFundReturn::Reply ClaimFund(Session& session,
                                                         const ActivityHandler::AcquireGradeFundReturn& request) {
    Fund fund = TellFund(session, {});
    const auto* part = Find(fund.fundJewelReturnList, &Fund::FundJewelReturn::grade, request.fundGrade);
    // canAcquire covers the three reasons to refuse a known grade: no fund, already claimed, or
    // the player's grade too low.
    if (!part || !part->canAcquire) return Refuse(notPossible);
    session.account->Of<Claims>().fundGrades.insert(part->grade);
    // The amount comes from the fund's own part; the request only says which one.
    session.account->info.jewel += part->fundReturn;
    return {Done, part->fundReturn};
}

using EntireFund = ActivityHandler::GetAllFundAwardInfo::Reply;

EntireFund TellEntireFund(Session& session, const ActivityHandler::GetAllFundAwardInfo&) {
    EntireFund fund = session.world.Starter<ActivityHandler::GetAllFundAwardInfo>();
    fund.gradeFundBuyCount = session.world.Of<FundSales>().buyers;
    for (auto& award : fund.awardInfoList) {
        award.acquired = session.account->Of<Claims>().fundBuyers.contains(award.requiredBuyCount);
        // Depends on the number of buyers alone. A player who has not bought the fund can claim
        // these too: with 120 buyers an award that requires 100 is open, one that requires 150 is
        // not.
        award.canAcquire = !award.acquired && fund.gradeFundBuyCount >= award.requiredBuyCount;
    }
    return fund;
}

ActivityHandler::AcquireAllFundAward::Reply ClaimEntireFund(Session& session,
                                                            const ActivityHandler::AcquireAllFundAward& request) {
    EntireFund fund = TellEntireFund(session, {});
    // The found award points into the local fund, which must therefore live until the award has
    // been handed over.
    const auto* award = Find(fund.awardInfoList, &EntireFund::FundAward::requiredBuyCount, request.requiredBuyCount);
    if (!award || !award->canAcquire) return Refuse(notPossible);
    session.account->Of<Claims>().fundBuyers.insert(award->requiredBuyCount);
    // The answer carries what HandOver returns, so that cards from an opened box are in it.
    return {Done, HandOver(*session.account, AwardsOf(award->awardIDList))};
}

// ---- One box a day, from the player's first day on

using NestedBoxes = ActivityHandler::GetNestedBoxList::Reply;

NestedBoxes ListNestedBoxes(Session& session, const ActivityHandler::GetNestedBoxList&) {
    NestedBoxes reply = session.world.Starter<ActivityHandler::GetNestedBoxList>();
    Account& account = *session.account;
    // The day of registration counts as 1. Someone who registered on day 100 is at 3 on day 102:
    // box 3 can be claimed, boxes 1 and 2 have expired unless they were received, and box 4 has to
    // wait.
    const auto today = static_cast<int>(DayOf(session.world) - DayAt(RegisteredAt(account))) + 1;
    bool isOver = true;
    for (auto& box : reply.nestedBoxList) {
        // Received is tested first; otherwise a box claimed in time would show as expired from the
        // next day on.
        const auto state = session.account->Of<Claims>().nested.contains(box.boxId) ? NestedBoxState::ALREADY_RECEIVE
                           : box.boxId < today                                      ? NestedBoxState::EXPIRED
                           : box.boxId == today                                     ? NestedBoxState::CAN_RECEIVE
                                                                                    : NestedBoxState::NO_CAN_RECEIVE;
        box.boxState = static_cast<int>(state);
        // Stays true only if no box is open today or still to come.
        isOver &= state == NestedBoxState::ALREADY_RECEIVE || state == NestedBoxState::EXPIRED;
    }
    if (isOver) reply.nestedBoxList.clear();  // clients show their button as long as there is a list
    return reply;
}

ActivityHandler::GetCurrentNestedBoxAward::Reply ClaimNestedBox(Session& session,
                                                                const ActivityHandler::GetCurrentNestedBoxAward&) {
    NestedBoxes boxes = ListNestedBoxes(session, {});
    // The request names no box: the one whose id is today's number is meant. On a day without one,
    // or after it was claimed, nothing is found and the claim is refused.
    const auto* box =
        Find(boxes.nestedBoxList, &NestedBoxes::NestedBox::boxState, static_cast<int>(NestedBoxState::CAN_RECEIVE));
    if (!box) return Refuse(notPossible);
    session.account->Of<Claims>().nested.insert(box->boxId);
    return {Done, HandOver(*session.account, box->awardList)};
}

// ---- Awards for what the player has spent

using Accumulation = ActivityHandler::GetAccumulateActivity::Reply;

struct ClaimedTiers {
    static constexpr std::string_view keptAs = "claimedTiers";
    // Holds the tiers by the spending they require, not by their position in the list.
    std::map<int, std::set<int>> counts;  // by activity
};
BOOST_DESCRIBE_STRUCT(ClaimedTiers, (), (counts))

std::set<int>& ClaimedTiersOf(Account& account, int activityId) {
    // An activity without claims gets an empty set on first access, even if it is only being
    // looked at. The result refers to the account's own set, so inserting into it records the
    // claim.
    return account.Of<Weekly<ClaimedTiers>>().ThisWeek(account.world).counts[activityId];
}

int CountedBy(WonderfulActivityType type, const Spent& spent) {
    switch (type) {
        case WonderfulActivityType::ACCUMULATE_CURRENCY:
            return spent.money;
        case WonderfulActivityType::ACCUMULATE_JEWEL:
            return spent.diamonds;
        case WonderfulActivityType::ACCUMULATE_GOLD:
            return spent.gold;
    }
    // A type from the data that is not known here counts as nothing spent, so its tiers with a
    // count above 0 stay closed.
    return 0;
}

// Each runs for the server's week, and begins anew with the next.
std::vector<Accumulation> AccumulationsOf(Account& account) {
    auto activities = account.world.Starters<ActivityHandler::GetAccumulateActivity>();
    for (Accumulation& activity : activities) {
        activity.description = Words(activity.description);
        // Start and end both derive from the next week's beginning, so they lie exactly one week
        // apart.
        activity.startTime = Str(NextWeek(account.world) - weekLength);
        activity.endTime = Str(NextWeek(account.world));
        activity.currentConsumeCount =
            CountedBy(static_cast<WonderfulActivityType>(activity.activityType), SpentThisWeek(account));
        for (auto& tier : activity.accumulateGrades) {
            tier.acquired = ClaimedTiersOf(account, activity.id).contains(tier.count);
            // Tiers open independently of each other: with 500 spent, those of 100 and 500 can
            // both be claimed, in either order, and one of 501 cannot.
            tier.canAcquire = !tier.acquired && activity.currentConsumeCount >= tier.count;
        }
    }
    return activities;
}

ActivityHandler::GetDynamicActivityTypes::Reply ListActivities(Session& session,
                                                               const ActivityHandler::GetDynamicActivityTypes&) {
    auto reply = session.world.Starter<ActivityHandler::GetDynamicActivityTypes>();
    for (auto& activity : reply.activityTypes) activity.description = Words(activity.description);
    return reply;
}

Accumulation TellAccumulation(Session& session, const ActivityHandler::GetAccumulateActivity& request) {
    auto activities = AccumulationsOf(*session.account);
    // Looked up by type here, but by id in ClaimAccumulation: the two requests carry different
    // keys.
    const auto* activity = Find(activities, &Accumulation::activityType, request.activityType);
    if (!activity) return Refuse(notPossible);
    return *activity;
}

ActivityHandler::AcquireAccumulateActivityAward::Reply ClaimAccumulation(
    Session& session, const ActivityHandler::AcquireAccumulateActivityAward& request) {
    auto activities = AccumulationsOf(*session.account);
    auto* activity = Find(activities, &Accumulation::id, request.activityID);
    if (!activity) return Refuse(notPossible);
    // The tier is named by the amount it requires, which is also what gets stored as claimed.
    const auto* tier = Find(activity->accumulateGrades, &Accumulation::AccumulateGrade::count, request.gradeCount);
    if (!tier || !tier->canAcquire) return Refuse(notPossible);
    // Must use the same id that AccumulationsOf reads with, or the tier would be open again at the
    // next request.
    ClaimedTiersOf(*session.account, activity->id).insert(tier->count);
    return {Done, HandOver(*session.account, AwardsOf(tier->awardIDList))};
}

}  // namespace

// The functions above are local to this file, so a request reaches one of them only through its
// line here. A new request needs both.
void AnswerActivity() {
    Handle<ActivityHandler::GetGradeFundInfo>(TellFund);
    Handle<ActivityHandler::BuyGradeFund>(BuyFund);
    Handle<ActivityHandler::AcquireGradeFundReturn>(ClaimFund);
    Handle<ActivityHandler::GetAllFundAwardInfo>(TellEntireFund);
    Handle<ActivityHandler::AcquireAllFundAward>(ClaimEntireFund);
    Handle<ActivityHandler::GetNestedBoxList>(ListNestedBoxes);
    Handle<ActivityHandler::GetCurrentNestedBoxAward>(ClaimNestedBox);
    Handle<ActivityHandler::GetDynamicActivityTypes>(ListActivities);
    Handle<ActivityHandler::GetAccumulateActivity>(TellAccumulation);
    Handle<ActivityHandler::AcquireAccumulateActivityAward>(ClaimAccumulation);
}

}  // namespace ZQ::Server
