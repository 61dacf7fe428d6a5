/*
 * Describes what is asked of the shop and the grade pack and what comes back, with inline
 * functions that send the requests. Request and reply bear the same name in two namespaces, and
 * the request's Reply joins them. A sender fills the request by position, adds the player's grade
 * from NetHost where the request has a userGrade, and passes on the callback. Some senders also
 * pass a value of the caller's that comes back with the reply, for what the reply itself does not
 * tell. The shop list gives the offers that the card, box and gold senders take as models.
 */
#pragma once
// The shop, the lucky recruit with its wheel, and the grade pack.

#include "net/message.h"
#include "net/messages/award.h"
#include "net/net_host.h"

namespace ZQ {
// The numbers are fixed because SellPropsInfo::costType carries them as a plain int; renumbering
// would change how a price is read.
enum class CostType { Currency = 1, Gold = 2, Diamond = 3 };  // Currency: real money, paid in the platform's store
// A scoped enum does not compare with the int isShow in GetGradePack, so one side needs a cast.
enum class PromotionalGiftState { Dissapear = 0, Show = 1 };
}  // namespace ZQ

namespace ZQ::Protocol {

namespace ServerResponseInterFace::SceneConnector::ShopHandler {
// All offers come in one reply, a list for each kind. A list the server leaves out stays empty, so
// a reader must cope with kinds that have no offers.
struct GetNewShopList : PlainReply {
    struct SellGoldInfo {
        std::string iconName, description;
        // No id here: an offer of gold is told apart by goldOutput, which is what SendBuyShopGold
        // sends.
        int goldOutput = 0, costJewel = 0;
    };
    struct SellCardInfo {
        int cardId = 0;  // card number
        int costGold = 0;
        int cardRarity = 0;        // RarityType
        // A price of its own, not worked out here as 10 * costGold, so show this one for a batch.
        int batchTenCostGold = 0;  // for ten copies
    };
    struct SellBoxInfo {
        int boxId = 0, boxGrade = 0;
        int costJewel = 0;
        int boxSeat = 0;
    };
    struct SellJewelInfo {
        std::string iconName, description;
        int jewelOutput = 0;
        int costRMB = 0;
        std::string itunesId;  // the store's product id
        int jewelExtra = 0;
        int jewelPercent = 0;                      // the extra as a percentage
        int isFirstRecharge = 0;                   // only 1: the bonus of a first top-up applies
        // What is left today is the difference: a limit of 5 with 3 bought leaves 2.
        int limitBuyCount = 0, todayBuyCount = 0;  // a day
    };
    struct SellPropsInfo {
        int propsID = 0;
        int propsType = 0;  // PropsType
        // Says how to read costCount: with 3, a costCount of 50 means 50 diamonds; with 2, it
        // means 50 gold.
        int costType = 0;   // CostType
        int costCount = 0;
        std::string itunesId;                      // the store's product id; empty: not sold there
        int limitBuyCount = 0, todayBuyCount = 0;  // a day
        int mainAwardId = 0;                       // SDAward, whose description gives icon and text
    };
    // How many cards of a rarity may be bought a day.
    struct CardCountInfo {
        int cardGrade = 0;  // RarityType
        // Counted for the rarity as a whole, not for one card: with a limit of 10 and 4 purchased,
        // 6 more cards of that grade may be bought, whichever they are.
        int purchased = 0, limit = 0;
    };
    // Parse it into a 64-bit type: such a time has 13 digits today, far above the 2147483647 that
    // a 32-bit int holds.
    std::string nextRefreshTime;  // ms since 1970 as decimal text
    List<SellGoldInfo> sellGoldInfoList;
    List<SellCardInfo> sellCardInfoList;
    List<SellBoxInfo> sellBoxInfoList;
    List<SellJewelInfo> sellJewelInfoList;
    List<SellPropsInfo> sellPropInfoList;
    List<CardCountInfo> cardCountInfoList;
};
// Boost.Describe knows just the members listed, so a new field must be added here as well or code
// that walks the description passes it over. Each nested structure needs its own line, as the
// outer one lists only the names of its lists, and the line must stand in the namespace of the
// type.
BOOST_DESCRIBE_STRUCT(GetNewShopList::SellGoldInfo, (), (iconName, description, goldOutput, costJewel))
BOOST_DESCRIBE_STRUCT(GetNewShopList::SellCardInfo, (), (cardId, costGold, cardRarity, batchTenCostGold))
BOOST_DESCRIBE_STRUCT(GetNewShopList::SellBoxInfo, (), (boxId, boxGrade, costJewel, boxSeat))
BOOST_DESCRIBE_STRUCT(GetNewShopList::SellJewelInfo, (),
                      (iconName, description, jewelOutput, costRMB, itunesId, jewelExtra, jewelPercent, isFirstRecharge,
                       limitBuyCount, todayBuyCount))
BOOST_DESCRIBE_STRUCT(GetNewShopList::SellPropsInfo, (),
                      (propsID, propsType, costType, costCount, itunesId, limitBuyCount, todayBuyCount, mainAwardId))
BOOST_DESCRIBE_STRUCT(GetNewShopList::CardCountInfo, (), (cardGrade, purchased, limit))
BOOST_DESCRIBE_STRUCT(GetNewShopList, (PlainReply),
                      (nextRefreshTime, sellGoldInfoList, sellCardInfoList, sellBoxInfoList, sellJewelInfoList,
                       sellPropInfoList, cardCountInfoList))

struct BuyCard : PlainReply {
    // They replace costGold and batchTenCostGold of the offers of that rarity, so other cards on
    // show can change price after one purchase.
    int nextCostGold = 0, nextTenCostGold = 0;  // of that rarity from now on
};
BOOST_DESCRIBE_STRUCT(BuyCard, (PlainReply), (nextCostGold, nextTenCostGold))

struct BuyBox : PlainReply {
    using Card = Protocol::Card;
    List<Card> cardList;
};
BOOST_DESCRIBE_STRUCT(BuyBox, (PlainReply), (cardList))

using BuyGold = PlainReply;

struct BuyCommonProp : PlainReply {
    using Award = Protocol::Award;
    using Card = Protocol::Card;
    List<Award> awardList;
    // Two amounts instead of a CostType: the currency that was not used stays 0.
    int costJewel = 0, costGold = 0;  // what was paid
};
BOOST_DESCRIBE_STRUCT(BuyCommonProp, (PlainReply), (awardList, costJewel, costGold))

using BuyGoldTimeCard = BuyCommonProp;

// The state of the wheel before a recruit: prices, luck, and the extra awards for recruiting often
// within the period.
struct GetRouletteInfo : PlainReply {
    struct LuckyRecruitExtraAwardInfo {
        // A threshold, unlike the recruitedCnt of the outer structure, which is the player's
        // progress. With 12 recruits so far, an entry of 10 is earned and one of 20 is not.
        int recruitedCnt = 0;  // earned by so many recruits
        int acquired = 0;
        List<int> awardIDList;  // SDAward
    };
    int recruitAwardId = 0;  // SDAward
    int luckyValue = 0, luckyMaxValue = 0;
    // For display beside recruitOneCostJewel, the price in force; the two differ while a discount
    // runs.
    int recruitOneOrgCostJewel = 0;  // the price of one without discount
    int recruitOneCostJewel = 0, recruitTenCostJewel = 0;
    int recruitedCnt = 0;       // in this period
    std::string resetTimePort;  // when the next one begins: ms since 1970 as decimal text
    List<LuckyRecruitExtraAwardInfo> luckyRecruitExtraAwardList;
};
BOOST_DESCRIBE_STRUCT(GetRouletteInfo::LuckyRecruitExtraAwardInfo, (), (recruitedCnt, acquired, awardIDList))
BOOST_DESCRIBE_STRUCT(GetRouletteInfo, (PlainReply),
                      (recruitAwardId, luckyValue, luckyMaxValue, recruitOneOrgCostJewel, recruitOneCostJewel,
                       recruitTenCostJewel, recruitedCnt, resetTimePort, luckyRecruitExtraAwardList))

struct BuyRoulette : PlainReply {
    using Award = Protocol::Award;
    using Card = Protocol::Card;
    List<Award> mainAwardList;      // for the recruits
    // Test for an empty list before taking the first, since a reply without it leaves the list
    // empty.
    List<Award> rouletteAwardList;  // the wheel's: the first holds the RouletteData
    // The same three prices as in GetRouletteInfo, in the same order, so they can be brought up to
    // date without asking for the whole state again.
    int nextOneOrgCostJewel = 0, nextOneCostJewel = 0, nextTenCostJewel = 0;
    int luckyPoints = 0;
};
BOOST_DESCRIBE_STRUCT(BuyRoulette, (PlainReply),
                      (mainAwardList, rouletteAwardList, nextOneOrgCostJewel, nextOneCostJewel, nextTenCostJewel,
                       luckyPoints))

using AcquireRouletteWeekAward = AwardReply;

// Not derived from PlainReply, so it brings its own code field and does not fit where a PlainReply
// is expected. The list of bases in its description is empty for the same reason.
struct BuySkin {
    int code = 0, costJewel = 0, costGold = 0;
};
BOOST_DESCRIBE_STRUCT(BuySkin, (), (code, costJewel, costGold))
}  // namespace ServerResponseInterFace::SceneConnector::ShopHandler

namespace ServerResponseInterFace::SceneConnector::GradePackHandler {
struct GetGradePack : PlainReply {
    using Award = Protocol::Award;
    using Card = Protocol::Card;
    struct Pack {
        int grade = 0;
        std::string name, description;
        int cost = 0;
        List<Award> awardList;
        std::string itunesId;  // the store's product id
        int showDays = 0, intervalDays = 0, maxShowTimes = 0;
    };
    int isShow = 0;  // PromotionalGiftState
    // Separate from isShow, so a reader has to look at both.
    int isPurchased = 0;
    // Held by value, so it is there even if the reply has no pack: it then reads as grade 0 with
    // empty texts and no awards.
    Pack pack;
    std::string nextRefreshTime;  // when isShow changes: ms since 1970 as decimal text
};
BOOST_DESCRIBE_STRUCT(GetGradePack::Pack, (),
                      (grade, name, description, cost, awardList, itunesId, showDays, intervalDays, maxShowTimes))
BOOST_DESCRIBE_STRUCT(GetGradePack, (PlainReply), (isShow, isPurchased, pack, nextRefreshTime))
}  // namespace ServerResponseInterFace::SceneConnector::GradePackHandler

namespace ServerInterFace::SceneConnector::ShopHandler {
struct GetNewShopList {
    // The route is this text and not the name of the type: the structure can be renamed freely,
    // the text cannot. Being static, it takes no place in the braces that build a request and is
    // not listed as a field.
    static constexpr std::string_view InterfaceName = "sceneConnector.shopHandler.getNewShopList";
    using Reply = ServerResponseInterFace::SceneConnector::ShopHandler::GetNewShopList;
};
// The empty lists are still needed: without this line Boost.Describe would not count the type as
// described at all.
BOOST_DESCRIBE_STRUCT(GetNewShopList, (), ())

struct BuyCard {
    static constexpr std::string_view InterfaceName = "sceneConnector.shopHandler.buyCard";
    using Reply = ServerResponseInterFace::SceneConnector::ShopHandler::BuyCard;
    // The senders fill fields by position, and as all are int, a changed order would still compile
    // and send a count as an id.
    int cardId = 0, count = 0;
};
BOOST_DESCRIBE_STRUCT(BuyCard, (), (cardId, count))

struct BuyBox {
    static constexpr std::string_view InterfaceName = "sceneConnector.shopHandler.buyBox";
    using Reply = ServerResponseInterFace::SceneConnector::ShopHandler::BuyBox;
    int boxId = 0;
};
BOOST_DESCRIBE_STRUCT(BuyBox, (), (boxId))

struct BuyGold {
    static constexpr std::string_view InterfaceName = "sceneConnector.shopHandler.buyGold";
    using Reply = ServerResponseInterFace::SceneConnector::ShopHandler::BuyGold;
    int goldOutput = 0, userGrade = 0;
};
BOOST_DESCRIBE_STRUCT(BuyGold, (), (goldOutput, userGrade))

struct BuyCommonProp {
    static constexpr std::string_view InterfaceName = "sceneConnector.shopHandler.buyCommonProp";
    using Reply = ServerResponseInterFace::SceneConnector::ShopHandler::BuyCommonProp;
    // Spelled propId here but propsID in BuyShopProps. The description passes on each name as
    // written, so the two must not be evened out.
    int propId = 0, buyCount = 0, userGrade = 0;
};
BOOST_DESCRIBE_STRUCT(BuyCommonProp, (), (propId, buyCount, userGrade))

struct BuyGoldTimeCard {
    static constexpr std::string_view InterfaceName = "sceneConnector.shopHandler.buyGoldTimeCard";
    using Reply = ServerResponseInterFace::SceneConnector::ShopHandler::BuyGoldTimeCard;
    int propId = 0, buyCount = 0, userGrade = 0;
};
BOOST_DESCRIBE_STRUCT(BuyGoldTimeCard, (), (propId, buyCount, userGrade))

struct GetRouletteInfo {
    static constexpr std::string_view InterfaceName = "sceneConnector.shopHandler.getRouletteInfo";
    using Reply = ServerResponseInterFace::SceneConnector::ShopHandler::GetRouletteInfo;
};
BOOST_DESCRIBE_STRUCT(GetRouletteInfo, (), ())

struct BuyRoulette {
    static constexpr std::string_view InterfaceName = "sceneConnector.shopHandler.buyRoulette";
    using Reply = ServerResponseInterFace::SceneConnector::ShopHandler::BuyRoulette;
    int count = 0, userGrade = 0;
};
BOOST_DESCRIBE_STRUCT(BuyRoulette, (), (count, userGrade))

struct AcquireRouletteWeekAward {
    static constexpr std::string_view InterfaceName = "sceneConnector.shopHandler.acquireRouletteWeekAward";
    using Reply = ServerResponseInterFace::SceneConnector::ShopHandler::AcquireRouletteWeekAward;
    // The award is picked by a number of recruits, not by an award id.
    int recruitedCnt = 0;
};
BOOST_DESCRIBE_STRUCT(AcquireRouletteWeekAward, (), (recruitedCnt))

struct BuySkin {
    static constexpr std::string_view InterfaceName = "sceneConnector.shopHandler.buySkin";
    using Reply = ServerResponseInterFace::SceneConnector::ShopHandler::BuySkin;
    int skinId = 0;
};
BOOST_DESCRIBE_STRUCT(BuySkin, (), (skinId))

struct BuyShopProps {
    // A void Reply means that no structure describes an answer to this request.
    static constexpr std::string_view InterfaceName = "sceneConnector.shopHandler.buyShopProps";
    using Reply = void;
    int propsID = 0, buyCount = 0;
};
BOOST_DESCRIBE_STRUCT(BuyShopProps, (), (propsID, buyCount))
}  // namespace ServerInterFace::SceneConnector::ShopHandler

namespace ServerInterFace::SceneConnector::GradePackHandler {
struct GetGradePack {
    static constexpr std::string_view InterfaceName = "sceneConnector.gradePackHandler.getGradePack";
    using Reply = ServerResponseInterFace::SceneConnector::GradePackHandler::GetGradePack;
};
BOOST_DESCRIBE_STRUCT(GetGradePack, (), ())
}  // namespace ServerInterFace::SceneConnector::GradePackHandler

}  // namespace ZQ::Protocol

namespace ZQ::PomeloMsgSender {

// The bool does not go to the server. It only travels with the callback, so that the caller finds
// its own flag again when the list arrives.
inline SendHandle SendGetShopData(const ReplyTo<SceneConnector::ShopHandler::GetNewShopList, bool>& callback,
                                  bool sendGetShopData) {
    return Send(SceneConnector::ShopHandler::GetNewShopList{}, callback, sendGetShopData);
}

// These three take the shop's own model of an offer, by any kind of pointer, and hand it back with the reply.
template <class Model>
SendHandle SendBuyShopCard(Model model, int count,
                           const std::type_identity_t<ReplyTo<SceneConnector::ShopHandler::BuyCard, Model>>& callback) {
    // The model needs a member cardID, spelled unlike the request's cardId. It is read before
    // sending, so it must not be null. A raw pointer must also still be valid when the callback
    // uses it; a shared one sees to that itself.
    return Send(SceneConnector::ShopHandler::BuyCard{model->cardID, count}, callback, model);
}

// The type_identity_t keeps the callback out of deduction: Model comes from the first argument
// alone, so a lambda can be given and is converted to the ReplyTo that fits.
template <class Model>
SendHandle SendBuyShopBox(Model model,
                          const std::type_identity_t<ReplyTo<SceneConnector::ShopHandler::BuyBox, Model>>& callback) {
    return Send(SceneConnector::ShopHandler::BuyBox{model->boxId}, callback, model);
}

template <class Model>
SendHandle SendBuyShopGold(Model model,
                           const std::type_identity_t<ReplyTo<SceneConnector::ShopHandler::BuyGold, Model>>& callback) {
    // Grade is read at the moment of the call, so NetHost::instance must be set and its player
    // known by then.
    return Send(SceneConnector::ShopHandler::BuyGold{model->goldOutput, NetHost::instance->player().grade}, callback,
                model);
}

inline SendHandle SendBuyCommonProps(int id, int cnt,
                                     const ReplyTo<SceneConnector::ShopHandler::BuyCommonProp>& callback) {
    // Order is id, count, grade: three pieces of prop 7 for a player of grade 5 go out as {7, 3,
    // 5}.
    return Send(SceneConnector::ShopHandler::BuyCommonProp{id, cnt, NetHost::instance->player().grade}, callback);
}

// Builds the very same request as SendBuyCommonProps; a change to one has to be made in both.
inline SendHandle SendBuyProps(int id, int cnt, const ReplyTo<SceneConnector::ShopHandler::BuyCommonProp>& callback) {
    return Send(SceneConnector::ShopHandler::BuyCommonProp{id, cnt, NetHost::instance->player().grade}, callback);
}

inline SendHandle SendBuyGoldTimeCard(int id, int cnt,
                                      const ReplyTo<SceneConnector::ShopHandler::BuyGoldTimeCard>& callback) {
    // Takes the same three values as BuyCommonProp and shares its reply type, but goes to a route
    // of its own, so the two requests are not interchangeable.
    return Send(SceneConnector::ShopHandler::BuyGoldTimeCard{id, cnt, NetHost::instance->player().grade}, callback);
}

inline SendHandle SendInitLuckyRecruitList(const ReplyTo<SceneConnector::ShopHandler::GetRouletteInfo>& callback) {
    return Send(SceneConnector::ShopHandler::GetRouletteInfo{}, callback);
}

// The reply does not say how many recruits were asked for, so cnt is sent and also handed back
// with it.
inline SendHandle SendBuyRoulette(int cnt, const ReplyTo<SceneConnector::ShopHandler::BuyRoulette, int>& callback) {
    return Send(SceneConnector::ShopHandler::BuyRoulette{cnt, NetHost::instance->player().grade}, callback, cnt);
}

inline SendHandle AcquireRouletteWeekAward(
    int recruitCnt, const ReplyTo<SceneConnector::ShopHandler::AcquireRouletteWeekAward, int>& callback) {
    // The count goes back to the callback to tell which of the extra awards the reply belongs to.
    return Send(SceneConnector::ShopHandler::AcquireRouletteWeekAward{recruitCnt}, callback, recruitCnt);
}

inline SendHandle SendGetGradePackInfo(const ReplyTo<SceneConnector::GradePackHandler::GetGradePack>& callback) {
    return Send(SceneConnector::GradePackHandler::GetGradePack{}, callback);
}

}  // namespace ZQ::PomeloMsgSender
