/*
 * Describes the activity messages of the sceneConnector server: replies first, then requests, then
 * the functions that send them. Each request names its reply type through Reply, so a sender's
 * callback gets the matching struct. A sender fills the request, adds the player's grade from
 * NetHost where the request has a field for it, and may keep values that the reply does not
 * repeat. Each BOOST_DESCRIBE list must stay in step with its struct, since JSON is read and
 * written through it.
 */
#pragma once
// Offers and activities beside the shop: packs, the limited offer, both funds, top-up targets, nested boxes, the hub.

#include "net/message.h"
#include "net/messages/award.h"
#include "net/net_host.h"

namespace ZQ {
// Travels as the plain int GetActivityList::Activity::type, so the numbers are shared with the
// server and must not shift when a kind is added. No kind is 0, the value that a fresh Activity
// holds.
enum class SalePromotionType {
    FirstRecharge = 1,
    ThreeInOne = 2,
    EpicBox = 3,
    LegendaryBox = 4,
    NewCard = 5,
    GradePack = 6,
    Default = 7
};
// Here 0 is a real state, the finished one, and also what isGetFirstRechargeAward holds by
// default. A reply without data looks like a collected award unless its code is checked first.
enum class FirstRechargeState {
    RechargedAndRecieved = 0,
    RechargedAndNotReceieve = 1,
    NotRechargeAndNotReceieved = 2,
    Default = 3
};
// Starts at 1, so the default 0 of boxState matches none of these states.
enum class NestedBoxState { ALREADY_RECEIVE = 1, EXPIRED = 2, CAN_RECEIVE = 3, NO_CAN_RECEIVE = 4 };
// Used in both directions: the hub's list gives it as ActivityType::type, and
// GetAccumulateActivity asks for it as activityType.
enum class WonderfulActivityType { ACCUMULATE_CURRENCY = 1, ACCUMULATE_JEWEL = 2, ACCUMULATE_GOLD = 3 };
}  // namespace ZQ

namespace ZQ::Protocol {

// In this file a time is the ms since 1970 as decimal text, and a flag is set when it is 1.

namespace ServerResponseInterFace::SceneConnector::ActivityHandler {
struct GetActivityList : PlainReply {
    using Award = Protocol::Award;
    using Card = Protocol::Card;
    struct Activity {
        int activityId = 0;
        std::string startTime;  // shown as it is
        std::string endTime;
        int type = 0;  // SalePromotionType; the first of each kind counts
        std::string name, description;
        int costType = 0, cost = 0;  // CostType
        List<Award> awardList;
        int isBuy = 0;         // flag
        int grade = 0;         // of the box that it opens in
        std::string itunesId;  // the store's product id
    };
    int isGetFirstRechargeAward = 0;  // FirstRechargeState
    List<Activity> activityList;
};
// The nested struct has its own list, since the outer one says nothing of what an element holds.
// Naming PlainReply as base brings code and errorMsg along. Boost.Describe finds the lists by
// argument-dependent lookup, so they stand in the namespace of their structs.
BOOST_DESCRIBE_STRUCT(GetActivityList::Activity, (),
                      (activityId, startTime, endTime, type, name, description, costType, cost, awardList, isBuy, grade,
                       itunesId))
BOOST_DESCRIBE_STRUCT(GetActivityList, (PlainReply), (isGetFirstRechargeAward, activityList))

using GetFirstRechargeAward = AwardReply;

// Also the reply to BuyLimitActivity, through the alias below, so a member added here reaches both
// purchases.
struct BuyActivityPacks : PlainReply {
    using Award = Protocol::Award;
    using Card = Protocol::Card;
    int costType = 0, cost = 0;  // CostType; what was paid
    List<Award> awardList;
};
BOOST_DESCRIBE_STRUCT(BuyActivityPacks, (PlainReply), (costType, cost, awardList))

struct GetLimitActivity : PlainReply {
    using Award = Protocol::Award;
    using Card = Protocol::Card;
    int activityId = 0;  // below 1: no offer is on
    std::string displayEndTime;
    int costType = 0, cost = 0;  // CostType
    List<Award> awardList;
    std::string itunesId;  // the store's product id
    int displayCount = 0;
    int sale = 0;           // the discount mark: the number names its sprite; below 1: none
    std::string pictureId;  // the layout that shows it
};
BOOST_DESCRIBE_STRUCT(GetLimitActivity, (PlainReply),
                      (activityId, displayEndTime, costType, cost, awardList, itunesId, displayCount, sale, pictureId))

using BuyLimitActivity = BuyActivityPacks;

// Holds the state of the fund for one player: whether it is bought, both prices with the moment
// that divides them, and the tiers. A price of 300 until discountEndTime and 500 from then on
// comes as fundDiscountCost 300 and fundOrgCost 500.
struct GetGradeFundInfo : PlainReply {
    struct FundJewelReturn {
        int grade = 0;                     // the player grade that unlocks it
        int fundReturn = 0;                // diamonds
        int canAcquire = 0, acquired = 0;  // flags
    };
    int purchased = 0;  // flag
    std::string firstShowTime, discountEndTime;
    int fundDiscountCost = 0, fundOrgCost = 0;  // diamonds: before discountEndTime, and from then on
    int gradeFundBuyCount = 0;
    List<FundJewelReturn> fundJewelReturnList;
};
BOOST_DESCRIBE_STRUCT(GetGradeFundInfo::FundJewelReturn, (), (grade, fundReturn, canAcquire, acquired))
BOOST_DESCRIBE_STRUCT(GetGradeFundInfo, (PlainReply),
                      (purchased, firstShowTime, discountEndTime, fundDiscountCost, fundOrgCost, gradeFundBuyCount,
                       fundJewelReturnList))

using BuyGradeFund = PlainReply;

// Gives the amount but not the tier it belongs to; the callback gets the tier from the sender
// instead.
struct AcquireGradeFundReturn : PlainReply {
    int returnJewel = 0;
};
BOOST_DESCRIBE_STRUCT(AcquireGradeFundReturn, (PlainReply), (returnJewel))

struct GetAllFundAwardInfo : PlainReply {
    // One tier that depends on all buyers together, not on the player's grade. With
    // requiredBuyCount 100 and gradeFundBuyCount 80 it still lacks 20 buyers.
    struct FundAward {
        int requiredBuyCount = 0;          // earned when so many players have bought the fund
        // Ids only: the awards have to be looked up in SDAward, whereas the awardList members in
        // this file carry Award records.
        List<int> awardIDList;             // SDAward
        int acquired = 0, canAcquire = 0;  // flags
    };
    List<FundAward> awardInfoList;
    int gradeFundBuyCount = 0;  // players who have bought the fund
};
BOOST_DESCRIBE_STRUCT(GetAllFundAwardInfo::FundAward, (), (requiredBuyCount, awardIDList, acquired, canAcquire))
BOOST_DESCRIBE_STRUCT(GetAllFundAwardInfo, (PlainReply), (awardInfoList, gradeFundBuyCount))

using AcquireAllFundAward = AwardReply;

struct GetNewRechargeInfo : PlainReply {
    using Award = Protocol::Award;
    using Card = Protocol::Card;
    int canRequire = 0;                  // flag: the award can be claimed
    // With 60 topped up and a target of 100, another 40 is missing.
    int userCostRMB = 0, targetRMB = 0;  // topped up so far, and to be reached
    // Only -1 says that no target is on. The default 0 does not, so a reply without data must be
    // told apart by its code.
    int currentRechargeRecordId = 0;     // -1: no target is on
    List<Award> awardList;
    std::string pictureName;  // the layout that shows it
};
BOOST_DESCRIBE_STRUCT(GetNewRechargeInfo, (PlainReply),
                      (canRequire, userCostRMB, targetRMB, currentRechargeRecordId, awardList, pictureName))

using GetNewRechargeAward = AwardReply;

struct GetNestedBoxList : PlainReply {
    using Award = Protocol::Award;
    using Card = Protocol::Card;
    struct NestedBox {
        int boxId = 0;
        int boxState = 0;  // NestedBoxState
        List<Award> awardList;
    };
    List<NestedBox> nestedBoxList;
};
BOOST_DESCRIBE_STRUCT(GetNestedBoxList::NestedBox, (), (boxId, boxState, awardList))
BOOST_DESCRIBE_STRUCT(GetNestedBoxList, (PlainReply), (nestedBoxList))

using GetCurrentNestedBoxAward = AwardReply;

// Lists only the kinds, with icon and text. The tiers and the progress of a kind come with
// GetAccumulateActivity, asked for by that type.
struct GetDynamicActivityTypes : PlainReply {
    struct ActivityType {
        int type = 0;  // WonderfulActivityType
        std::string icon, description;
    };
    List<ActivityType> activityTypes;
};
BOOST_DESCRIBE_STRUCT(GetDynamicActivityTypes::ActivityType, (), (type, icon, description))
BOOST_DESCRIBE_STRUCT(GetDynamicActivityTypes, (PlainReply), (activityTypes))

struct GetAccumulateActivity : PlainReply {
    // One step of an accumulating activity. currentConsumeCount is measured against count: at 250,
    // steps with count 100 and 200 are reached and one with 300 is not.
    struct AccumulateGrade {
        int count = 0;                     // the amount that earns it
        List<int> awardIDList;             // SDAward
        int acquired = 0, canAcquire = 0;  // flags
    };
    std::string icon;
    std::string description;  // the title on the tab, shown as it is
    int id = 0;
    int activityType = 0;  // WonderfulActivityType
    int consumeType = 0;
    std::string startTime, endTime;
    int currentConsumeCount = 0;
    List<AccumulateGrade> accumulateGrades;
};
BOOST_DESCRIBE_STRUCT(GetAccumulateActivity::AccumulateGrade, (), (count, awardIDList, acquired, canAcquire))
BOOST_DESCRIBE_STRUCT(GetAccumulateActivity, (PlainReply),
                      (icon, description, id, activityType, consumeType, startTime, endTime, currentConsumeCount,
                       accumulateGrades))

using AcquireAccumulateActivityAward = AwardReply;
}  // namespace ServerResponseInterFace::SceneConnector::ActivityHandler

namespace ServerInterFace::SceneConnector::ActivityHandler {
// Has no members, yet needs its empty list, because the writer reads every request through its
// description. The body then holds InterfaceName alone.
struct GetActivityList {
    static constexpr std::string_view InterfaceName = "sceneConnector.activityHandler.getActivityList";
    using Reply = ServerResponseInterFace::SceneConnector::ActivityHandler::GetActivityList;
};
BOOST_DESCRIBE_STRUCT(GetActivityList, (), ())

struct GetFirstRechargeAward {
    static constexpr std::string_view InterfaceName = "sceneConnector.activityHandler.getFirstRechargeAward";
    using Reply = ServerResponseInterFace::SceneConnector::ActivityHandler::GetFirstRechargeAward;
    int activityId = 0;
};
BOOST_DESCRIBE_STRUCT(GetFirstRechargeAward, (), (activityId))

struct BuyActivityPacks {
    static constexpr std::string_view InterfaceName = "sceneConnector.activityHandler.buyActivityPacks";
    using Reply = ServerResponseInterFace::SceneConnector::ActivityHandler::BuyActivityPacks;
    // Both are ints and the sender fills them by position: exchanged, they would still compile.
    int activityId = 0, userGrade = 0;
};
BOOST_DESCRIBE_STRUCT(BuyActivityPacks, (), (activityId, userGrade))

struct GetLimitActivity {
    static constexpr std::string_view InterfaceName = "sceneConnector.activityHandler.getLimitActivity";
    using Reply = ServerResponseInterFace::SceneConnector::ActivityHandler::GetLimitActivity;
};
BOOST_DESCRIBE_STRUCT(GetLimitActivity, (), ())

struct BuyLimitActivity {
    static constexpr std::string_view InterfaceName = "sceneConnector.activityHandler.buyLimitActivity";
    using Reply = ServerResponseInterFace::SceneConnector::ActivityHandler::BuyLimitActivity;
    int activityId = 0, userGrade = 0;
};
BOOST_DESCRIBE_STRUCT(BuyLimitActivity, (), (activityId, userGrade))

struct GetGradeFundInfo {
    static constexpr std::string_view InterfaceName = "sceneConnector.activityHandler.getGradeFundInfo";
    using Reply = ServerResponseInterFace::SceneConnector::ActivityHandler::GetGradeFundInfo;
    int userGrade = 0;
};
BOOST_DESCRIBE_STRUCT(GetGradeFundInfo, (), (userGrade))

struct BuyGradeFund {
    static constexpr std::string_view InterfaceName = "sceneConnector.activityHandler.buyGradeFund";
    using Reply = ServerResponseInterFace::SceneConnector::ActivityHandler::BuyGradeFund;
    int userGrade = 0;
};
BOOST_DESCRIBE_STRUCT(BuyGradeFund, (), (userGrade))

struct AcquireGradeFundReturn {
    static constexpr std::string_view InterfaceName = "sceneConnector.activityHandler.acquireGradeFundReturn";
    using Reply = ServerResponseInterFace::SceneConnector::ActivityHandler::AcquireGradeFundReturn;
    // userGrade is the player's, fundGrade that of the tier to be paid out. A player of grade 12
    // who claims tier 10 sends 12 and 10.
    int userGrade = 0, fundGrade = 0;
};
BOOST_DESCRIBE_STRUCT(AcquireGradeFundReturn, (), (userGrade, fundGrade))

struct GetAllFundAwardInfo {
    static constexpr std::string_view InterfaceName = "sceneConnector.activityHandler.getAllFundAwardInfo";
    using Reply = ServerResponseInterFace::SceneConnector::ActivityHandler::GetAllFundAwardInfo;
};
BOOST_DESCRIBE_STRUCT(GetAllFundAwardInfo, (), ())

struct AcquireAllFundAward {
    static constexpr std::string_view InterfaceName = "sceneConnector.activityHandler.acquireAllFundAward";
    using Reply = ServerResponseInterFace::SceneConnector::ActivityHandler::AcquireAllFundAward;
    int requiredBuyCount = 0;
};
BOOST_DESCRIBE_STRUCT(AcquireAllFundAward, (), (requiredBuyCount))

struct GetNewRechargeInfo {
    static constexpr std::string_view InterfaceName = "sceneConnector.activityHandler.getNewRechargeInfo";
    using Reply = ServerResponseInterFace::SceneConnector::ActivityHandler::GetNewRechargeInfo;
};
BOOST_DESCRIBE_STRUCT(GetNewRechargeInfo, (), ())

struct GetNewRechargeAward {
    static constexpr std::string_view InterfaceName = "sceneConnector.activityHandler.getNewRechargeAward";
    using Reply = ServerResponseInterFace::SceneConnector::ActivityHandler::GetNewRechargeAward;
};
BOOST_DESCRIBE_STRUCT(GetNewRechargeAward, (), ())

struct GetNestedBoxList {
    static constexpr std::string_view InterfaceName = "sceneConnector.activityHandler.getNestedBoxList";
    using Reply = ServerResponseInterFace::SceneConnector::ActivityHandler::GetNestedBoxList;
};
BOOST_DESCRIBE_STRUCT(GetNestedBoxList, (), ())

struct GetCurrentNestedBoxAward {
    static constexpr std::string_view InterfaceName = "sceneConnector.activityHandler.getCurrentNestedBoxAward";
    using Reply = ServerResponseInterFace::SceneConnector::ActivityHandler::GetCurrentNestedBoxAward;
};
BOOST_DESCRIBE_STRUCT(GetCurrentNestedBoxAward, (), ())

struct GetDynamicActivityTypes {
    static constexpr std::string_view InterfaceName = "sceneConnector.activityHandler.getDynamicActivityTypes";
    using Reply = ServerResponseInterFace::SceneConnector::ActivityHandler::GetDynamicActivityTypes;
};
BOOST_DESCRIBE_STRUCT(GetDynamicActivityTypes, (), ())

struct GetAccumulateActivity {
    static constexpr std::string_view InterfaceName = "sceneConnector.activityHandler.getAccumulateActivity";
    using Reply = ServerResponseInterFace::SceneConnector::ActivityHandler::GetAccumulateActivity;
    int activityType = 0;  // WonderfulActivityType
};
BOOST_DESCRIBE_STRUCT(GetAccumulateActivity, (), (activityType))

struct AcquireAccumulateActivityAward {
    static constexpr std::string_view InterfaceName = "sceneConnector.activityHandler.acquireAccumulateActivityAward";
    using Reply = ServerResponseInterFace::SceneConnector::ActivityHandler::AcquireAccumulateActivityAward;
    // Spelled activityID here but activityId in the other requests. The member names become the
    // JSON keys, so the spelling is part of the message and both sides must share it.
    int activityID = 0, gradeCount = 0;
};
BOOST_DESCRIBE_STRUCT(AcquireAccumulateActivityAward, (), (activityID, gradeCount))
}  // namespace ServerInterFace::SceneConnector::ActivityHandler

}  // namespace ZQ::Protocol

namespace ZQ::PomeloMsgSender {

inline SendHandle SendGetActivityInfo(const ReplyTo<SceneConnector::ActivityHandler::GetActivityList>& callback) {
    return Send(SceneConnector::ActivityHandler::GetActivityList{}, callback);
}

inline SendHandle SendGetFirstRechargeAward(
    int activityID, const ReplyTo<SceneConnector::ActivityHandler::GetFirstRechargeAward>& callback) {
    return Send(SceneConnector::ActivityHandler::GetFirstRechargeAward{activityID}, callback);
}

// Takes the shop's model of an activity pack, by any kind of pointer, and hands it back with the reply.
template <class Model>
SendHandle SendBuyActivityPacks(
    Model model,
    const std::type_identity_t<ReplyTo<SceneConnector::ActivityHandler::BuyActivityPacks, Model>>& callback) {
    // The model is read before anything is sent, so it must not be null. The callback keeps a copy
    // of the pointer: a shared one holds the model until the reply, a raw one requires that the
    // model outlives the wait. type_identity_t leaves Model to be deduced from the first argument
    // alone, so a lambda fits as callback.
    return Send(
        SceneConnector::ActivityHandler::BuyActivityPacks{model->activityId(), NetHost::instance->player().grade},
        callback, model);
}

// mainUIGetData is not part of the request. It is only kept and handed to the callback, which can
// then tell the two uses apart.
inline SendHandle GetConditionPurchaseData(
    bool mainUIGetData, const ReplyTo<SceneConnector::ActivityHandler::GetLimitActivity, bool>& callback) {
    return Send(SceneConnector::ActivityHandler::GetLimitActivity{}, callback, mainUIGetData);
}

// The caller gives the offer alone; the grade is the player's at the time of sending.
// NetHost::instance must exist by then, as for each sender that reads the player.
inline SendHandle SendBuyLimitActivity(int activityId,
                                       const ReplyTo<SceneConnector::ActivityHandler::BuyLimitActivity>& callback) {
    return Send(SceneConnector::ActivityHandler::BuyLimitActivity{activityId, NetHost::instance->player().grade},
                callback);
}

inline SendHandle GetGradeFundInfo(const ReplyTo<SceneConnector::ActivityHandler::GetGradeFundInfo>& callback) {
    return Send(SceneConnector::ActivityHandler::GetGradeFundInfo{NetHost::instance->player().grade}, callback);
}

// The reply has only code and errorMsg, so the new state of the tiers has to be asked for with
// GetGradeFundInfo.
inline SendHandle SendBuyGrowthFund(const ReplyTo<SceneConnector::ActivityHandler::BuyGradeFund>& callback) {
    return Send(SceneConnector::ActivityHandler::BuyGradeFund{NetHost::instance->player().grade}, callback);
}

// acquireGrade goes out as fundGrade and comes back as the callback's second argument. If claiming
// tier 10 pays 500, the callback gets a reply with returnJewel 500, and 10.
inline SendHandle SendAcquireGradeFundReturn(
    int acquireGrade, const ReplyTo<SceneConnector::ActivityHandler::AcquireGradeFundReturn, int>& callback) {
    return Send(
        SceneConnector::ActivityHandler::AcquireGradeFundReturn{NetHost::instance->player().grade, acquireGrade},
        callback, acquireGrade);
}

inline SendHandle GetEntireFundInfo(const ReplyTo<SceneConnector::ActivityHandler::GetAllFundAwardInfo>& callback) {
    return Send(SceneConnector::ActivityHandler::GetAllFundAwardInfo{}, callback);
}

// Keeps the threshold for the callback, so that the right tier can be marked even when several
// claims are under way.
inline SendHandle SendAcquireEntireFundReturn(
    int requireBuyCount, const ReplyTo<SceneConnector::ActivityHandler::AcquireAllFundAward, int>& callback) {
    return Send(SceneConnector::ActivityHandler::AcquireAllFundAward{requireBuyCount}, callback, requireBuyCount);
}

inline SendHandle SendGetNewRechargeInfo(const ReplyTo<SceneConnector::ActivityHandler::GetNewRechargeInfo>& callback) {
    return Send(SceneConnector::ActivityHandler::GetNewRechargeInfo{}, callback);
}

// The request names no target, so currentRechargeRecordId from the info reply is not sent and the
// server settles which award is meant.
inline SendHandle SendGetNewRechargeAward(
    const ReplyTo<SceneConnector::ActivityHandler::GetNewRechargeAward>& callback) {
    return Send(SceneConnector::ActivityHandler::GetNewRechargeAward{}, callback);
}

inline SendHandle SendGetNestedBoxList(const ReplyTo<SceneConnector::ActivityHandler::GetNestedBoxList>& callback) {
    return Send(SceneConnector::ActivityHandler::GetNestedBoxList{}, callback);
}

// Sends no boxId, so the caller cannot choose a box; the server settles which one is current.
inline SendHandle SendGetNestedBoxAward(
    const ReplyTo<SceneConnector::ActivityHandler::GetCurrentNestedBoxAward>& callback) {
    return Send(SceneConnector::ActivityHandler::GetCurrentNestedBoxAward{}, callback);
}

inline SendHandle SendGetDynamicActivityTypes(
    const ReplyTo<SceneConnector::ActivityHandler::GetDynamicActivityTypes>& callback) {
    return Send(SceneConnector::ActivityHandler::GetDynamicActivityTypes{}, callback);
}

// Takes the number, not the enum: a caller with ACCUMULATE_JEWEL has to cast it, which gives 2.
inline SendHandle SendGetAccumulateActivity(
    int activityType, const ReplyTo<SceneConnector::ActivityHandler::GetAccumulateActivity>& callback) {
    return Send(SceneConnector::ActivityHandler::GetAccumulateActivity{activityType}, callback);
}

// Two ints in the order of the struct. Nothing is kept, so a callback that needs to know the
// claimed step has to capture it itself.
inline SendHandle SendAcquireAccumulateActivityAward(
    int activityID, int gradeCount,
    const ReplyTo<SceneConnector::ActivityHandler::AcquireAccumulateActivityAward>& callback) {
    return Send(SceneConnector::ActivityHandler::AcquireAccumulateActivityAward{activityID, gradeCount}, callback);
}

}  // namespace ZQ::PomeloMsgSender
