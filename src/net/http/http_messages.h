/*
 * Describes the JSON of the HTTP routes as plain structs, request and reply in parallel
 * namespaces. A request type names its route in InterfaceName and its answer in Reply, and from
 * these two the senders derive the address and the callback's type. Every reply is a PlainReply or
 * extends it, so code and error can be checked the same way everywhere. The describe macros list
 * the members for the JSON code, which makes member names part of the wire format. The senders
 * fill requests by position, so the order of members matters as well.
 */
#pragma once
// The messages that travel over HTTP: a request and its reply for each route. They differ from those of the other
// connections also where they are called the same.

#include "data/command.h"
#include "net/message.h"

namespace ZQ {
// Values for PlainReply::code, which travels inside the JSON body and is not the status of the
// HTTP exchange. DoSend also uses 404 in the reply it makes up when the transport fails, so
// callers see a lost connection as Timeout.
enum class HttpCode {
    Success = 200,
    Timeout = 404,
    ServerError = 500,
    BigVersonUpdate = 501,
    SmallVersonUpdate = 502,
    TokenError = 503
};
}  // namespace ZQ

namespace ZQ::Protocol {

namespace HTTPResponse {
// The common part of all replies and, under an alias, the entire reply of routes that return
// nothing more. A fresh object has code 0, which is neither 200 nor 1 and so does not pass for
// success.
struct PlainReply {
    int code = 0;  // HttpCode; some servers answer 1 for success
    // May hold the key of a text instead of the text itself: DoSend puts IDS_Common_ServerBusy
    // here when no reply came.
    std::string error;
};
// The arguments are the type, its bases and its own members. A new member must be added to this
// list too, or reflection does not see it and it stays out of the JSON.
BOOST_DESCRIBE_STRUCT(PlainReply, (), (code, error))

struct CardEntry {
    // Shared by the card lists of several replies under the local name Card, so a change here
    // alters the format of all of them.
    std::string cid;
    int count = 0;
};
BOOST_DESCRIBE_STRUCT(CardEntry, (), (cid, count))

struct SellCardEntry {
    // One card on offer, used by both Shop::GetList and Shop::RefreshSellCardList. The id is text;
    // SendBuyShopCard makes the same kind of text from the number in the shop's model.
    std::string cardId;
    int costGold = 0, batchTenCostGold = 0;
};
BOOST_DESCRIBE_STRUCT(SellCardEntry, (), (cardId, costGold, batchTenCostGold))
}  // namespace HTTPResponse

namespace HTTPResponse::Box {
// Says which seat and bid the award concerns, since the request names neither.
struct GetAward : PlainReply {
    int seat = 0, bid = 0, gold = 0;
};
// Naming PlainReply as a base is what brings code and error into the description; with empty
// parentheses they would be left out.
BOOST_DESCRIBE_STRUCT(GetAward, (PlainReply), (seat, bid, gold))

struct OpenBox : PlainReply {
    using Card = CardEntry;
    // One list here, whereas the guide's FinishOpenBoxStep answers with two, newCardList and
    // ownCardList.
    List<Card> cardList;
};
BOOST_DESCRIBE_STRUCT(OpenBox, (PlainReply), (cardList))

using StartUnlockBox = PlainReply;
}  // namespace HTTPResponse::Box

namespace HTTPRequest::Box {
struct GetAward {
    // GetRealURL puts a slash between the server address and this name, so it must not begin with
    // one.
    static constexpr std::string_view InterfaceName = "box/getAward";
    using Reply = HTTPResponse::Box::GetAward;
    // Identifies the account. The replies to login and registration hand the token out, and all
    // requests outside those three carry it.
    std::string token;
};
BOOST_DESCRIBE_STRUCT(GetAward, (), (token))

struct OpenBox {
    static constexpr std::string_view InterfaceName = "box/openBox";
    using Reply = HTTPResponse::Box::OpenBox;
    std::string token;
    // The box is chosen by its seat, as listed in Scene::BoxList; its bid is not sent.
    int seat = 0;
};
BOOST_DESCRIBE_STRUCT(OpenBox, (), (token, seat))

struct StartUnlockBox {
    // The reply is a PlainReply and holds no times. A caller that wants the box's restTime finds
    // it in Scene::BoxList.
    static constexpr std::string_view InterfaceName = "box/startUnlockBox";
    using Reply = HTTPResponse::Box::StartUnlockBox;
    std::string token;
    int seat = 0;
};
BOOST_DESCRIBE_STRUCT(StartUnlockBox, (), (token, seat))
}  // namespace HTTPRequest::Box

namespace HTTPResponse::Card {
struct Upgrade : PlainReply {
    // The same pair as in CardEntry, but directly in the reply and not inside a list.
    std::string cid;
    int count = 0;
};
BOOST_DESCRIBE_STRUCT(Upgrade, (PlainReply), (cid, count))
}  // namespace HTTPResponse::Card

namespace HTTPRequest::Card {
struct Upgrade {
    static constexpr std::string_view InterfaceName = "card/upgrade";
    using Reply = HTTPResponse::Card::Upgrade;
    // Two strings side by side: swapping them, here or in the sender, still compiles and would
    // send the cid as the token.
    std::string token, cid;
};
BOOST_DESCRIBE_STRUCT(Upgrade, (), (token, cid))
}  // namespace HTTPRequest::Card

namespace HTTPResponse::Forum {
using Register = PlainReply;
using UpdateNickname = PlainReply;
}  // namespace HTTPResponse::Forum

namespace HTTPRequest::Forum {
// Not to be confused with User::Register: this one takes a token, so it presupposes an account
// that already has one.
struct Register {
    static constexpr std::string_view InterfaceName = "forum/register";
    using Reply = HTTPResponse::Forum::Register;
    std::string token, username, password;
};
BOOST_DESCRIBE_STRUCT(Register, (), (token, username, password))

struct UpdateNickname {
    // Has the same members as User::UpdateNickname; the route is what tells the two apart.
    static constexpr std::string_view InterfaceName = "forum/updateNickname";
    using Reply = HTTPResponse::Forum::UpdateNickname;
    std::string token, nickname;
};
BOOST_DESCRIBE_STRUCT(UpdateNickname, (), (token, nickname))
}  // namespace HTTPRequest::Forum

namespace HTTPResponse::Friend {
struct AgreeAdd : PlainReply {
    // Text here, while the numberID members of the other messages are int, so comparing them needs
    // a conversion.
    std::string requestNumberID;
};
BOOST_DESCRIBE_STRUCT(AgreeAdd, (PlainReply), (requestNumberID))

struct Search : PlainReply {
    int numberID = 0;
    std::string nickname;
    int integral = 0, grade = 0;
    // Text here and in RankingList, but an int in Main, UserDetail and UpdatePortrait. Code that
    // shows portraits has to cope with both.
    std::string portrait;
    bool isFriend = false;
};
BOOST_DESCRIBE_STRUCT(Search, (PlainReply), (numberID, nickname, integral, grade, portrait, isFriend))

struct Delete : PlainReply {
    static constexpr std::string_view InterfaceName = "friend/delete";
};
BOOST_DESCRIBE_STRUCT(Delete, (PlainReply), ())
}  // namespace HTTPResponse::Friend

namespace HTTPRequest::Friend {
struct AgreeAdd {
    static constexpr std::string_view InterfaceName = "friend/agreeAdd";
    using Reply = HTTPResponse::Friend::AgreeAdd;
    std::string token;
    // The friend request is named by the id of a mail, as found in Mail::GetList, and not by the
    // other player's numberID.
    int mailId = 0;
};
BOOST_DESCRIBE_STRUCT(AgreeAdd, (), (token, mailId))

struct Search {
    static constexpr std::string_view InterfaceName = "friend/search";
    using Reply = HTTPResponse::Friend::Search;
    // The input is text although the numberID in the reply is an int; SendFindFriend passes it on
    // as given.
    std::string token, input;
};
BOOST_DESCRIBE_STRUCT(Search, (), (token, input))
}  // namespace HTTPRequest::Friend

namespace HTTPResponse::Guide {
struct FinishNormalStep : PlainReply {
    // All five guide replies carry nextStep, so the client can follow the server's order of steps
    // without having its own.
    std::string nextStep;
    // The same pair that Box::GetAward reports.
    int seat = 0, bid = 0;
};
BOOST_DESCRIBE_STRUCT(FinishNormalStep, (PlainReply), (nextStep, seat, bid))

struct FinishOpenBoxStep : PlainReply {
    using Card = CardEntry;
    std::string nextStep;
    // Both lists have the same type, so mixing them up compiles. The pair returns under the same
    // names in BuyShopBox, SignInToday and Drink, and code that handles one can handle the others.
    List<Card> newCardList, ownCardList;
};
BOOST_DESCRIBE_STRUCT(FinishOpenBoxStep, (PlainReply), (nextStep, newCardList, ownCardList))

struct FinishRenameStep : PlainReply {
    std::string nextStep;
};
BOOST_DESCRIBE_STRUCT(FinishRenameStep, (PlainReply), (nextStep))

struct FinishTavernStep : PlainReply {
    using Card = CardEntry;
    // Apart from nextStep these are the members of Tavern::Drink; a change to one probably
    // concerns the other.
    std::string nextStep;
    int restTime = 0, restCount = 0;
    std::string type;
    List<Card> newCardList, ownCardList;
};
BOOST_DESCRIBE_STRUCT(FinishTavernStep, (PlainReply), (nextStep, restTime, restCount, type, newCardList, ownCardList))

struct FinishUpgradeCardStep : PlainReply {
    // The members of Card::Upgrade with nextStep added.
    std::string nextStep, cid;
    int count = 0;
};
BOOST_DESCRIBE_STRUCT(FinishUpgradeCardStep, (PlainReply), (nextStep, cid, count))
}  // namespace HTTPResponse::Guide

namespace HTTPRequest::Guide {
struct FinishNormalStep {
    static constexpr std::string_view InterfaceName = "guide/finishNormalStep";
    using Reply = HTTPResponse::Guide::FinishNormalStep;
    // This request and FinishTavernStep name the step they finish; for the other three the route
    // alone says it.
    std::string token, step;
};
BOOST_DESCRIBE_STRUCT(FinishNormalStep, (), (token, step))

struct FinishOpenBoxStep {
    static constexpr std::string_view InterfaceName = "guide/finishOpenBoxStep";
    using Reply = HTTPResponse::Guide::FinishOpenBoxStep;
    std::string token;
};
BOOST_DESCRIBE_STRUCT(FinishOpenBoxStep, (), (token))

struct FinishRenameStep {
    static constexpr std::string_view InterfaceName = "guide/finishRenameStep";
    using Reply = HTTPResponse::Guide::FinishRenameStep;
    // The members match User::UpdateNickname, but the reply to this route also brings nextStep.
    std::string token, nickname;
};
BOOST_DESCRIBE_STRUCT(FinishRenameStep, (), (token, nickname))

struct FinishTavernStep {
    static constexpr std::string_view InterfaceName = "guide/finishTavernStep";
    using Reply = HTTPResponse::Guide::FinishTavernStep;
    // Sends the step where Tavern::Drink sends a type; here the type comes back with the reply.
    std::string token, step;
};
BOOST_DESCRIBE_STRUCT(FinishTavernStep, (), (token, step))

struct FinishUpgradeCardStep {
    static constexpr std::string_view InterfaceName = "guide/finishUpgradeCardStep";
    using Reply = HTTPResponse::Guide::FinishUpgradeCardStep;
    // Sends the same members as Card::Upgrade, over the guide's own route.
    std::string token, cid;
};
BOOST_DESCRIBE_STRUCT(FinishUpgradeCardStep, (), (token, cid))
}  // namespace HTTPRequest::Guide

namespace HTTPResponse::History {
// Describes a match by its random seeds, timing and commands. No state of the battle is included,
// so whoever shows the record has to run the commands from the seeds.
struct Get1V1Record : PlainReply {
    using Command = ZQ::Command;
    List<int> randomSeed;
    int keyFrameRange = 0, clientStartDelay = 0;
    List<Command> commands;
};
BOOST_DESCRIBE_STRUCT(Get1V1Record, (PlainReply), (randomSeed, keyFrameRange, clientStartDelay, commands))
}  // namespace HTTPResponse::History

namespace HTTPRequest::History {
struct Get1V1Record {
    static constexpr std::string_view InterfaceName = "history/get1V1Record";
    using Reply = HTTPResponse::History::Get1V1Record;
    std::string token;
    // The entries of Scene::History1V1List have a recordId of the same type, next to a canReplay
    // flag.
    int recordId = 0;
};
BOOST_DESCRIBE_STRUCT(Get1V1Record, (), (token, recordId))
}  // namespace HTTPRequest::History

namespace HTTPResponse::Mail {
struct ChangeStatus : PlainReply {
    // Lets the receiver tell which mail the reply belongs to when several changes are under way.
    int mailId = 0;
};
BOOST_DESCRIBE_STRUCT(ChangeStatus, (PlainReply), (mailId))

struct GetList : PlainReply {
    struct Mail {
        // The id that ChangeStatus and Friend::AgreeAdd expect.
        int mailId = 0;
        std::string type, title, content;
        int pastTime = 0;
        bool isHandled = false;
    };
    List<Mail> mailList;
};
// A nested type needs a description of its own: the one for GetList names the list but says
// nothing about the members of its elements.
BOOST_DESCRIBE_STRUCT(GetList::Mail, (), (mailId, type, title, content, pastTime, isHandled))
BOOST_DESCRIBE_STRUCT(GetList, (PlainReply), (mailList))

using SendAddFriendMail = PlainReply;
}  // namespace HTTPResponse::Mail

namespace HTTPRequest::Mail {
struct ChangeStatus {
    static constexpr std::string_view InterfaceName = "mail/changeStatus";
    using Reply = HTTPResponse::Mail::ChangeStatus;
    std::string token;
    int mailId = 0;
};
BOOST_DESCRIBE_STRUCT(ChangeStatus, (), (token, mailId))

struct GetList {
    static constexpr std::string_view InterfaceName = "mail/getList";
    using Reply = HTTPResponse::Mail::GetList;
    std::string token;
    // Same members as ChangeStatus and Friend::AgreeAdd, so the JSON texts look alike and only the
    // route gives the id its meaning.
    int mailId = 0;
};
BOOST_DESCRIBE_STRUCT(GetList, (), (token, mailId))

struct SendAddFriendMail {
    static constexpr std::string_view InterfaceName = "mail/sendAddFriendMail";
    using Reply = HTTPResponse::Mail::SendAddFriendMail;
    std::string token;
    // Addresses a player by number, the same int that Friend::Search returns.
    int numberID = 0;
};
BOOST_DESCRIBE_STRUCT(SendAddFriendMail, (), (token, numberID))
}  // namespace HTTPRequest::Mail

namespace HTTPResponse::Scene {
struct BoxList : PlainReply {
    struct Box {
        int bid = 0, restTime = 0;
        bool startUnlockFlag = false;
        // The value that Box::OpenBox and Box::StartUnlockBox send to pick this box.
        int seat = 0;
    };
    List<Box> boxList;
};
BOOST_DESCRIBE_STRUCT(BoxList::Box, (), (bid, restTime, startUnlockFlag, seat))
BOOST_DESCRIBE_STRUCT(BoxList, (PlainReply), (boxList))

struct CallUpdate : PlainReply {
    struct UpdateGameInfo {
        bool canGetBox = false;
        int unReadMail = 0;
        bool todayCanSignInFlag = false, canDrinkFlag = false;
        // Points in time are 64 bits wide in these messages, as are currentRankTime and the
        // refresh times of shop and tavern. The restTime and pastTime members are int, so do not
        // mix the two kinds.
        std::int64_t serverTime = 0;
    };
    // A single object under its own key, next to code and error, and not merged into the reply.
    UpdateGameInfo updateGameInfo;
};
BOOST_DESCRIBE_STRUCT(CallUpdate::UpdateGameInfo, (),
                      (canGetBox, unReadMail, todayCanSignInFlag, canDrinkFlag, serverTime))
BOOST_DESCRIBE_STRUCT(CallUpdate, (PlainReply), (updateGameInfo))

struct CardList : PlainReply {
    using Card = CardEntry;
    List<Card> cardList;
};
BOOST_DESCRIBE_STRUCT(CardList, (PlainReply), (cardList))

struct History1V1List : PlainReply {
    struct History1V1 {
        int recordId = 0;
        // A single string, as is opponentCardList, although cardList is a List of entries in other
        // replies. It has to be taken apart before use.
        std::string cardList;
        int integral = 0, seat = 0, result = 0, battleId = 0, changeIntegral = 0, opponentNumberID = 0,
            opponentIntegral = 0;
        std::string opponentCardList, opponentNickname;
        int opponentPortrait = 0, pastTime = 0;
        bool canReplay = false;
    };
    List<History1V1> history1V1List;
};
BOOST_DESCRIBE_STRUCT(History1V1List::History1V1, (),
                      (recordId, cardList, integral, seat, result, battleId, changeIntegral, opponentNumberID,
                       opponentIntegral, opponentCardList, opponentNickname, opponentPortrait, pastTime, canReplay))
BOOST_DESCRIBE_STRUCT(History1V1List, (PlainReply), (history1V1List))

struct Main : PlainReply {
    struct UserGameInfo {
        int numberID = 0;
        std::string nickname;
        int integral = 0, grade = 0, portrait = 0, gold = 0, jewel = 0;
        bool isGaming = false;
        // The counterpart of nextStep in the guide's replies under a different key; it gives the
        // step without any step being finished first.
        std::string nextGuideStep;
    };
    UserGameInfo userGameInfo;
};
BOOST_DESCRIBE_STRUCT(Main::UserGameInfo, (),
                      (numberID, nickname, integral, grade, portrait, gold, jewel, isGaming, nextGuideStep))
BOOST_DESCRIBE_STRUCT(Main, (PlainReply), (userGameInfo))

struct RankingList : PlainReply {
    struct Ranking {
        int ranking = 0, changeRanking = 0, numberID = 0;
        std::string nickname;
        int integral = 0, grade = 0;
        // Text, as in Friend::Search, not the int of UserDetail.
        std::string portrait;
    };
    List<Ranking> rankingList;
    // Kept outside rankingList, so the player's own place can be given even when it lies beyond
    // the requested top.
    int myRanking = 0;
    std::int64_t currentRankTime = 0;
};
BOOST_DESCRIBE_STRUCT(RankingList::Ranking, (), (ranking, changeRanking, numberID, nickname, integral, grade, portrait))
BOOST_DESCRIBE_STRUCT(RankingList, (PlainReply), (rankingList, myRanking, currentRankTime))

struct UserDetail : PlainReply {
    // These members sit directly in the reply, whereas Main wraps similar ones in userGameInfo.
    int numberID = 0;
    std::string nickname;
    // A win rate has to be worked out from the two battle counts. Both are int and start at 0: 30
    // of 40 gives 0 in integer division, and a total of 0 must not be divided by.
    int integral = 0, grade = 0, highestIntegral = 0, victoryBattle1v1 = 0, totalBattle1v1 = 0, portrait = 0,
        cardCount = 0;
    bool isFriend = false;
    // The type sets no length, whatever the name says, so check the size before using an index.
    List<std::string> cardTop4List;
};
BOOST_DESCRIBE_STRUCT(UserDetail, (PlainReply),
                      (numberID, nickname, integral, grade, highestIntegral, victoryBattle1v1, totalBattle1v1, portrait,
                       cardCount, isFriend, cardTop4List))
}  // namespace HTTPResponse::Scene

namespace HTTPRequest::Scene {
struct BoxList {
    static constexpr std::string_view InterfaceName = "scene/boxList";
    using Reply = HTTPResponse::Scene::BoxList;
    std::string token;
};
BOOST_DESCRIBE_STRUCT(BoxList, (), (token))

struct CallUpdate {
    static constexpr std::string_view InterfaceName = "scene/callUpdate";
    // Makes Send pass openWaitMsg as false, so this request neither opens nor closes the wait
    // message. It is the one request here that sets flags.
    static constexpr auto flags = Quiet;
    using Reply = HTTPResponse::Scene::CallUpdate;
    std::string token;
};
BOOST_DESCRIBE_STRUCT(CallUpdate, (), (token))

struct CardList {
    static constexpr std::string_view InterfaceName = "scene/cardList";
    using Reply = HTTPResponse::Scene::CardList;
    std::string token;
};
BOOST_DESCRIBE_STRUCT(CardList, (), (token))

struct History1V1List {
    static constexpr std::string_view InterfaceName = "scene/history1V1List";
    using Reply = HTTPResponse::Scene::History1V1List;
    std::string token;
};
BOOST_DESCRIBE_STRUCT(History1V1List, (), (token))

struct Main {
    static constexpr std::string_view InterfaceName = "scene/main";
    using Reply = HTTPResponse::Scene::Main;
    std::string token;
};
BOOST_DESCRIBE_STRUCT(Main, (), (token))

struct RankingList {
    static constexpr std::string_view InterfaceName = "scene/rankingList";
    using Reply = HTTPResponse::Scene::RankingList;
    std::string token;
    int top = 0;
};
BOOST_DESCRIBE_STRUCT(RankingList, (), (token, top))

struct UserDetail {
    static constexpr std::string_view InterfaceName = "scene/userDetail";
    using Reply = HTTPResponse::Scene::UserDetail;
    std::string token;
    // Takes the numberID of any player, such as one from RankingList or Friend::Search.
    int numberID = 0;
};
BOOST_DESCRIBE_STRUCT(UserDetail, (), (token, numberID))
}  // namespace HTTPRequest::Scene

namespace HTTPResponse::Shop {
struct BuyShopBox : PlainReply {
    using Card = CardEntry;
    // The boxes bought in the shop answer with the cards themselves, so no separate box/openBox
    // call appears in this exchange.
    List<Card> newCardList, ownCardList;
};
BOOST_DESCRIBE_STRUCT(BuyShopBox, (PlainReply), (newCardList, ownCardList))

struct BuyShopCard : PlainReply {
    // The prices after this purchase. SendBuyShopCard hands the offer's model back with the reply,
    // so the caller can update that offer without fetching the list again.
    int nextCostGold = 0, nextTenCostGold = 0;
};
BOOST_DESCRIBE_STRUCT(BuyShopCard, (PlainReply), (nextCostGold, nextTenCostGold))

using BuyShopGold = PlainReply;

struct GetList : PlainReply {
    // One offer, despite the name; the list is the member sellBoxList. The same goes for
    // SellGoldList and SellCardList.
    struct SellBoxList {
        std::string boxId;
        int costJewel = 0;
    };
    struct SellGoldList {
        // Gold offers have no id. BuyShopGold names the offer by its goldOutput.
        int goldOutput = 0, costJewel = 0;
    };
    using SellCardList = SellCardEntry;
    std::int64_t nextShopRefreshTime = 0;
    bool isDoubleDay = false;
    int restRefreshCount = 0, nextRefreshCost = 0;
    List<SellBoxList> sellBoxList;
    List<SellGoldList> sellGoldList;
    List<SellCardList> sellCardList;
};
BOOST_DESCRIBE_STRUCT(GetList::SellBoxList, (), (boxId, costJewel))
BOOST_DESCRIBE_STRUCT(GetList::SellGoldList, (), (goldOutput, costJewel))
BOOST_DESCRIBE_STRUCT(GetList, (PlainReply),
                      (nextShopRefreshTime, isDoubleDay, restRefreshCount, nextRefreshCost, sellBoxList, sellGoldList,
                       sellCardList))

struct RefreshSellCardList : PlainReply {
    using SellCardList = SellCardEntry;
    // A part of GetList's members: the refresh counters and the card offers. Box and gold offers
    // are not in this reply, so the ones from GetList have to be kept.
    int restRefreshCount = 0, nextRefreshCost = 0;
    List<SellCardList> sellCardList;
};
BOOST_DESCRIBE_STRUCT(RefreshSellCardList, (PlainReply), (restRefreshCount, nextRefreshCost, sellCardList))
}  // namespace HTTPResponse::Shop

namespace HTTPRequest::Shop {
struct BuyShopBox {
    static constexpr std::string_view InterfaceName = "shop/buyShopBox";
    using Reply = HTTPResponse::Shop::BuyShopBox;
    // Names the offer but sends no price; the same holds for buying cards and gold.
    std::string token, boxId;
};
BOOST_DESCRIBE_STRUCT(BuyShopBox, (), (token, boxId))

struct BuyShopCard {
    static constexpr std::string_view InterfaceName = "shop/buyShopCard";
    using Reply = HTTPResponse::Shop::BuyShopCard;
    std::string token, cardId;
    // How many to buy at once; the offers list a cost for one and another for a batch of ten.
    int count = 0;
};
BOOST_DESCRIBE_STRUCT(BuyShopCard, (), (token, cardId, count))

struct BuyShopGold {
    static constexpr std::string_view InterfaceName = "shop/buyShopGold";
    using Reply = HTTPResponse::Shop::BuyShopGold;
    std::string token;
    // Must repeat the goldOutput of an offer from GetList, as it is all that names the offer.
    int goldOutput = 0;
};
BOOST_DESCRIBE_STRUCT(BuyShopGold, (), (token, goldOutput))

struct GetList {
    static constexpr std::string_view InterfaceName = "shop/getList";
    using Reply = HTTPResponse::Shop::GetList;
    std::string token;
};
BOOST_DESCRIBE_STRUCT(GetList, (), (token))

struct RefreshSellCardList {
    static constexpr std::string_view InterfaceName = "shop/refreshSellCardList";
    using Reply = HTTPResponse::Shop::RefreshSellCardList;
    std::string token;
};
BOOST_DESCRIBE_STRUCT(RefreshSellCardList, (), (token))
}  // namespace HTTPRequest::Shop

namespace HTTPResponse::SignIn {
struct GetList : PlainReply {
    struct SignInData {
        std::string id, type;
        // A list of plain strings with no structure of its own; SignInToday returns type, iconID
        // and detail in the same form.
        List<std::string> detail;
        std::string iconID;
        bool signInFlag = false;
    };
    int signInMonth = 0, signInCount = 0;
    bool todayCanSignInFlag = false;
    List<SignInData> signInData;
};
BOOST_DESCRIBE_STRUCT(GetList::SignInData, (), (id, type, detail, iconID, signInFlag))
BOOST_DESCRIBE_STRUCT(GetList, (PlainReply), (signInMonth, signInCount, todayCanSignInFlag, signInData))

struct SignInToday : PlainReply {
    using Card = CardEntry;
    // Sent again with the sign-in, so a displayed count can be updated without another GetList.
    int signInCount = 0;
    std::string iconID, type;
    List<std::string> detail;
    List<Card> newCardList, ownCardList;
};
BOOST_DESCRIBE_STRUCT(SignInToday, (PlainReply), (signInCount, iconID, type, detail, newCardList, ownCardList))
}  // namespace HTTPResponse::SignIn

namespace HTTPRequest::SignIn {
struct GetList {
    static constexpr std::string_view InterfaceName = "signIn/getList";
    using Reply = HTTPResponse::SignIn::GetList;
    std::string token;
};
BOOST_DESCRIBE_STRUCT(GetList, (), (token))

struct SignInToday {
    static constexpr std::string_view InterfaceName = "signIn/signInToday";
    using Reply = HTTPResponse::SignIn::SignInToday;
    std::string token;
};
BOOST_DESCRIBE_STRUCT(SignInToday, (), (token))
}  // namespace HTTPRequest::SignIn

namespace HTTPResponse::Tavern {
struct Drink : PlainReply {
    using Card = CardEntry;
    int restTime = 0, restCount = 0;
    // Reports the type as text, as the request sent it in.
    std::string type;
    List<Card> newCardList, ownCardList;
};
BOOST_DESCRIBE_STRUCT(Drink, (PlainReply), (restTime, restCount, type, newCardList, ownCardList))

struct GetList : PlainReply {
    struct Wine {
        bool canDrink = false;
        int restTime = 0, restCount = 0, totalCount = 0;
    };
    std::int64_t nextTavernRefreshTime = 0;
    // Two fixed members and not a list, so a further kind of wine would need a new member and an
    // entry in the description.
    Wine normalWine, seniorWine;
};
BOOST_DESCRIBE_STRUCT(GetList::Wine, (), (canDrink, restTime, restCount, totalCount))
BOOST_DESCRIBE_STRUCT(GetList, (PlainReply), (nextTavernRefreshTime, normalWine, seniorWine))
}  // namespace HTTPResponse::Tavern

namespace HTTPRequest::Tavern {
struct Drink {
    static constexpr std::string_view InterfaceName = "tavern/drink";
    using Reply = HTTPResponse::Tavern::Drink;
    // Plain text, so the compiler does not notice a misspelt type.
    std::string token, type;
};
BOOST_DESCRIBE_STRUCT(Drink, (), (token, type))

struct GetList {
    static constexpr std::string_view InterfaceName = "tavern/getList";
    using Reply = HTTPResponse::Tavern::GetList;
    std::string token;
};
BOOST_DESCRIBE_STRUCT(GetList, (), (token))
}  // namespace HTTPRequest::Tavern

namespace HTTPResponse::Test {
using GetTestCard = PlainReply;
using GetTestGold = PlainReply;
using GetTestJewel = PlainReply;
}  // namespace HTTPResponse::Test

namespace HTTPRequest::Test {
// Sends no card and no amount, while the two requests after it state how much they want.
struct GetTestCard {
    static constexpr std::string_view InterfaceName = "test/getTestCard";
    using Reply = HTTPResponse::Test::GetTestCard;
    std::string token;
};
BOOST_DESCRIBE_STRUCT(GetTestCard, (), (token))

struct GetTestGold {
    static constexpr std::string_view InterfaceName = "test/getTestGold";
    using Reply = HTTPResponse::Test::GetTestGold;
    std::string token;
    int gold = 0;
};
BOOST_DESCRIBE_STRUCT(GetTestGold, (), (token, gold))

struct GetTestJewel {
    static constexpr std::string_view InterfaceName = "test/getTestJewel";
    using Reply = HTTPResponse::Test::GetTestJewel;
    std::string token;
    int jewel = 0;
};
BOOST_DESCRIBE_STRUCT(GetTestJewel, (), (token, jewel))
}  // namespace HTTPRequest::Test

namespace HTTPResponse::User {
struct Login : PlainReply {
    std::string token;
    // An int and not a bool, so the JSON carries a number here, unlike flags such as isFriend.
    int isGuest = 0;
};
BOOST_DESCRIBE_STRUCT(Login, (PlainReply), (token, isGuest))

struct Register : PlainReply {
    std::string token;
};
BOOST_DESCRIBE_STRUCT(Register, (PlainReply), (token))

struct RegisterOneKey : PlainReply {
    // The request contains neither name nor password, so this reply is where the client learns
    // them. They have to be kept for a later user/login.
    std::string token, username, password;
};
BOOST_DESCRIBE_STRUCT(RegisterOneKey, (PlainReply), (token, username, password))

using UpdateNickname = PlainReply;

struct UpdatePassword : PlainReply {
    static constexpr std::string_view InterfaceName = "user/updatePassword";
};
BOOST_DESCRIBE_STRUCT(UpdatePassword, (PlainReply), ())

using UpdatePortrait = PlainReply;
}  // namespace HTTPResponse::User

namespace HTTPRequest::User {
struct Login {
    static constexpr std::string_view InterfaceName = "user/login";
    using Reply = HTTPResponse::User::Login;
    // Five strings filled by position in SendLogin; a changed order would still compile and send
    // values under the wrong keys.
    std::string username, password, appVersion, resVersion, platform;
};
BOOST_DESCRIBE_STRUCT(Login, (), (username, password, appVersion, resVersion, platform))

struct Register {
    static constexpr std::string_view InterfaceName = "user/register";
    using Reply = HTTPResponse::User::Register;
    // Here region and cFrom stand before the versions, and there is no platform as there is in
    // Login.
    std::string username, password, region, cFrom, appVersion, resVersion;
};
BOOST_DESCRIBE_STRUCT(Register, (), (username, password, region, cFrom, appVersion, resVersion))

struct RegisterOneKey {
    static constexpr std::string_view InterfaceName = "user/registerOneKey";
    using Reply = HTTPResponse::User::RegisterOneKey;
    // The versions are called versionApp and versionRes here, but appVersion and resVersion in
    // Login and Register. As the names are JSON keys, making them alike would change the format.
    std::string region, cFrom, versionApp, versionRes;
};
BOOST_DESCRIBE_STRUCT(RegisterOneKey, (), (region, cFrom, versionApp, versionRes))

struct UpdateNickname {
    static constexpr std::string_view InterfaceName = "user/updateNickname";
    using Reply = HTTPResponse::User::UpdateNickname;
    std::string token, nickname;
};
BOOST_DESCRIBE_STRUCT(UpdateNickname, (), (token, nickname))

struct UpdatePortrait {
    static constexpr std::string_view InterfaceName = "user/updatePortrait";
    using Reply = HTTPResponse::User::UpdatePortrait;
    std::string token;
    // Sent as an int, the type that Main and UserDetail return.
    int portrait = 0;
};
BOOST_DESCRIBE_STRUCT(UpdatePortrait, (), (token, portrait))
}  // namespace HTTPRequest::User

}  // namespace ZQ::Protocol
