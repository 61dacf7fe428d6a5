/*
 * Describes the guild messages as plain structs and sends the requests among them. A sender fills
 * a request by position and gives it to Send with a callback; some pass a further value that the
 * callback needs because the reply lacks it. The board is the centre: InitUnion and GetChatHistory
 * return UnionMessage records, OnReceiveUnionMsg pushes single ones, and the type of a record
 * decides how its three texts are read. Field order in the requests and the names in the
 * descriptors are both part of the contract, so neither can be changed freely.
 */
#pragma once
// Guilds, called unions by the servers: founding, joining, the board with its cards and friendly battles.

#include "net/message.h"
#include "net/messages/history.h"

namespace ZQ {
// Compare with care: Boss, 1, stands above Normal, 4, so the higher rank is the smaller number.
// The last two values are no ranks, yet a plain comparison would place them below Normal; sort
// them out first.
enum class ConsortiaPosition {  // a lower number is a higher rank
    Boss = 1,
    Deputy_Boss = 2,
    Pioneer = 3,
    Normal = 4,
    PromoteError = 5,
    DemoteError = 6
};
// There is no value 0, so an int joinType that was left at its default matches none of these.
enum class ConsortiaJoinLimitType { EveryOneCanJoin = 1, NoOneCanJoin = 2, NeedReview = 3 };
// Travels as an int in GameInvitationData and as text in the options of message type 16, where "3"
// means Running.
enum class ConsortiaFriendshipWarState { Waiting = 1, Ready = 2, Running = 3, End = 4, Default = 5 };

// What a message of the board tells. Behind each: what its members hold; numbers are decimal text.
enum class ConsortiaMessageType {
    Online = 1,                 // sender
    Offline = 2,                // sender
    // The page index is what GetChatHistory takes. By this table only this type and RecordSharing
    // carry one, so detail cannot be used as a page index without looking at type.
    ChatMessage = 3,            // sender; the text; detail: page index
    AddMember = 4,              // content: number; options: MemberData
    MemberQuit = 5,             // content: number; options: nickname
    // The application has no separate identifier: the applicant's number is what HandleApplyMsg
    // sends back with the decision.
    ApplyJoin = 6,              // content: number, which also names the application; options: nickname; detail: points
    // The giver counts in detail show what one member has already given, to be held against
    // maxGiveCountPerMsg.
    BegCard = 7,                // sender; content: BegCardJson; options: cards received; detail: {giver: count}
    // For example, sender 11, receiver 22, content "305" and options "2" mean that member 11 gave
    // member 22 two of card 305.
    GiveCard = 8,               // sender gives to receiver; content: card number; options: count
    UpdateMyUnionInfo = 9,      // content: description; options: emblem
    // The new rank is decimal text: content "22" with detail "2" makes member 22 a Deputy_Boss.
    UpdateMemberPosition = 10,  // content: number; options: nickname; detail: ConsortiaPosition
    CancleBegCard = 11,         // sender
    RecordSharing = 12,         // sender; content: HistoryForShare; detail: page index
    FriendshipWar = 13,         // sender; content: GameInvitationData
    CancleFriendshipWar = 14,   // sender
    ReGetMemberList = 15,
    // The invitation is identified by its inviter, in content, and not by an own number; sender
    // fields are not what this type is read by.
    UpdateFriendshipWarState = 16  // content: inviter; options: ConsortiaFriendshipWarState; detail: who accepted
};
}  // namespace ZQ

namespace ZQ::Protocol {

struct UnionInfo {
    // A default record holds 0 and not -1, so having no guild has to be tested against -1.
    int unionID = 0;  // -1: none
    std::string unionNickname;
    int portrait = 0;  // the emblem, from 1
    int totalIntegral = 0;
    int peopleCount = 0;
    std::string description;
    // Together with joinType this decides about joining; the points alone do not open a guild
    // whose type is NoOneCanJoin.
    int requestIntegral = 0;  // the points that joining takes
    int joinType = 0;         // ConsortiaJoinLimitType
    std::string bossName;
    int maxPeopleCount = 0;
};
BOOST_DESCRIBE_STRUCT(UnionInfo, (),
                      (unionID, unionNickname, portrait, totalIntegral, peopleCount, description, requestIntegral,
                       joinType, bossName, maxPeopleCount))

struct UnionMembers {
    // The key of a member: changing a position, giving cards and kicking all name the player by
    // this number and not by the nickname.
    int numberID = 0;
    std::string nickname;
    int position = 0;      // ConsortiaPosition
    // Thirteen digits at present, such as "1700000000000", which is far beyond the 2147483647 of a
    // 32-bit int. Parse it as a 64-bit integer.
    std::string joinTime;  // ms since 1970 as decimal text
    int onlineState = 0;   // FriendState
    int integral = 0;
    // Treat 0 apart when sorting: taken as a number, it would put members without a rank ahead of
    // rank 1.
    int rank = 0;  // 0: none
    int donateCardCount = 0, weekDonateCardCount = 0;
};
BOOST_DESCRIBE_STRUCT(UnionMembers, (),
                      (numberID, nickname, position, joinTime, onlineState, integral, rank, donateCardCount,
                       weekDonateCardCount))

// A message of the guild's board.
struct UnionMessage {
    // Read this first. The same text field is a chat line under one type, a player number under
    // another and JSON under a third, so parsing before checking type gives wrong data or fails.
    int type = 0;  // ConsortiaMessageType, which tells what the texts hold
    std::string content, options, detail;
    // Not filled with meaning for each type: AddMember and MemberQuit, for instance, name their
    // player in content instead.
    int senderNumberID = 0, receiverNumberID = 0;
    std::string sendTime;  // ms since 1970 as decimal text
};
BOOST_DESCRIBE_STRUCT(UnionMessage, (), (type, content, options, detail, senderNumberID, receiverNumberID, sendTime))

// The next three travel in those texts, as JSON.
struct MemberData {
    // Travels in options of an AddMember message. It lacks joinTime and weekDonateCardCount, so a
    // UnionMembers built from it keeps their defaults until the member list is fetched again.
    int numberID = 0;
    std::string nickname;
    int position = 0;     // ConsortiaPosition
    int onlineState = 0;  // FriendState
    int integral = 0, rank = 0, donateCardCount = 0;
};
BOOST_DESCRIBE_STRUCT(MemberData, (), (numberID, nickname, position, onlineState, integral, rank, donateCardCount))

struct BegCardJson {
    // Says which card is wanted and how many; what has arrived so far is not in here but in
    // options and detail of the same message.
    int cid = 0;  // card number
    int expectedCount = 0;
};
BOOST_DESCRIBE_STRUCT(BegCardJson, (), (cid, expectedCount))

struct GameInvitationData {
    int gameMode = 0;  // GAME_MODE_CLIENT
    int grade = 0;
    std::string slogan;
    // The state when the message was written. Later changes come as separate messages of type
    // UpdateFriendshipWarState, which have to be applied to the invitation of the same inviter.
    int invitationState = 0;  // ConsortiaFriendshipWarState
    int watchCount = 0, recordId = 0;
};
BOOST_DESCRIBE_STRUCT(GameInvitationData, (), (gameMode, grade, slogan, invitationState, watchCount, recordId))

namespace ServerResponseInterFace::Scene::UnionHandler {
struct InitUnion : PlainReply {
    using UnionInfo = Protocol::UnionInfo;
    using UnionMessage = Protocol::UnionMessage;
    // The aliases above let callers write InitUnion::UnionMessage, while the type stays the shared
    // one, so these records and those of GetChatHistory fit in the same list.
    List<UnionMessage> unionMsgList;  // the board so far
    UnionInfo unionInfo;
};
BOOST_DESCRIBE_STRUCT(InitUnion, (PlainReply), (unionMsgList, unionInfo))

struct GetOwnUnionMembers : PlainReply {
    using UnionMembers = Protocol::UnionMembers;
    // Same element type as in GetOtherUnionMembers, so one view can show the own guild and a
    // foreign one.
    List<UnionMembers> unionMemberList;
};
BOOST_DESCRIBE_STRUCT(GetOwnUnionMembers, (PlainReply), (unionMemberList))

struct GetChatHistory : PlainReply {
    using UnionMessage = Protocol::UnionMessage;
    List<UnionMessage> unionMsgList;
};
BOOST_DESCRIBE_STRUCT(GetChatHistory, (PlainReply), (unionMsgList))

using SendChatMsg = PlainReply;
using BegCard = PlainReply;

struct GiveCard : PlainReply {
    // Comes with the reply, so the giver's gold need not be worked out from goldPerCard and the
    // count.
    int outputGold = 0;  // what the giver earns
};
BOOST_DESCRIBE_STRUCT(GiveCard, (PlainReply), (outputGold))

struct GetBegCardInfo : PlainReply {
    // For the cards of one rarity.
    struct begCardLimit {
        // The key of the entry: the rarity of a card has to be known before its limits can be
        // looked up, as neither BegCardJson nor the begging request carries it.
        int rarity = 0;                       // RarityType
        int maxBegCount = 0;                  // at once; below 1: they cannot be begged
        // Per member, while maxBegCount is for the whole request. With 10 and 2, at least five
        // members have to give before the request is filled.
        int maxGiveCountPerMsg = 0;           // by one member
        int expPerCard = 0, goldPerCard = 0;  // for the giver
    };
    // Both count experience and not cards, whatever the names say. With 480 of 500 and an
    // expPerCard of 10, there is room for the experience of two more cards.
    int todayGiveCardCount = 0, todayMaxGiveCount = 0;  // experience earned by giving, and its daily limit
    // A duration, not a point in time: "3600000" is one hour. It has to be counted from the moment
    // the reply came, so keep that moment.
    std::string todayGiveCardCountRefreshCD;            // ms until the next day, as decimal text
    List<begCardLimit> begCardLimitList;
    std::string begCardCD;                   // ms until the player may beg again, as decimal text
    // The full length of the wait, while begCardCD is what remains of it; the two together give
    // the share that has passed.
    std::string officialBegCardCD;           // ms between two, as decimal text
    // Check both before showing the rule: one text alone does not mean that it applies.
    std::string labelStr, detailLabelStr;    // both there: the rule of the weekend applies
    // A point in time, unlike the durations above, so it is compared with the clock directly and
    // not added to it.
    std::string needRefreshBegCardInfoTime;  // ms since 1970 as decimal text
    // A flag and not a number of cards; the cards themselves come with AcquireCardsDonatedToMe.
    int canAcquireCards = 0;                 // 1: donated cards wait
};
BOOST_DESCRIBE_STRUCT(GetBegCardInfo::begCardLimit, (),
                      (rarity, maxBegCount, maxGiveCountPerMsg, expPerCard, goldPerCard))
BOOST_DESCRIBE_STRUCT(GetBegCardInfo, (PlainReply),
                      (todayGiveCardCount, todayMaxGiveCount, todayGiveCardCountRefreshCD, begCardLimitList, begCardCD,
                       officialBegCardCD, labelStr, detailLabelStr, needRefreshBegCardInfoTime, canAcquireCards))

struct AcquireCardsDonatedToMe : PlainReply {
    // One donation. Several entries may name the same card with different donators, so totals per
    // card have to be summed over count.
    struct donateCardInfo {
        std::string id;
        int cid = 0, count = 0;
        int donatorNumberID = 0, receiverNumberID = 0;
    };
    List<donateCardInfo> donateCardList;
};
BOOST_DESCRIBE_STRUCT(AcquireCardsDonatedToMe::donateCardInfo, (), (id, cid, count, donatorNumberID, receiverNumberID))
BOOST_DESCRIBE_STRUCT(AcquireCardsDonatedToMe, (PlainReply), (donateCardList))

using SetSomebodyPosition = PlainReply;
using ConfigUnion = PlainReply;
using ShareRecord = PlainReply;
using HandleApplyMsg = PlainReply;
using SendUnionGameInvitation = PlainReply;
using CancelUnionGameInvitation = PlainReply;
using AcceptUnionGameInvitation = PlainReply;
using GetState = PlainReply;

struct SetIntegral : PlainReply {
    int totalIntegral = 0;
};
BOOST_DESCRIBE_STRUCT(SetIntegral, (PlainReply), (totalIntegral))

struct SetAnnouncement : PlainReply {
    // The route stands on the reply, as there is no request struct of this name to carry it.
    static constexpr std::string_view InterfaceName = "scene.unionHandler.setAnnouncement";
};
BOOST_DESCRIBE_STRUCT(SetAnnouncement, (PlainReply), ())
}  // namespace ServerResponseInterFace::Scene::UnionHandler

namespace ServerResponseInterFace::SceneConnector::UnionHandler {
struct GetRecommendedUnions : PlainReply {
    using UnionInfo = Protocol::UnionInfo;
    // SearchUnions is an alias of this struct, so a field added for recommendations appears in
    // search results too.
    List<UnionInfo> unionInfoList;
};
BOOST_DESCRIBE_STRUCT(GetRecommendedUnions, (PlainReply), (unionInfoList))

struct CreateUnion : PlainReply {
    // Written unionId here and unionID elsewhere. The descriptor passes on the name as it is
    // spelled, so evening out the spelling would change the name of the field in the message.
    int unionId = 0;
};
BOOST_DESCRIBE_STRUCT(CreateUnion, (PlainReply), (unionId))

using SearchUnions = GetRecommendedUnions;

struct GetUnionDetail : PlainReply {
    using UnionInfo = Protocol::UnionInfo;
    // The guild alone, without its members; those take a separate GetOtherUnionMembers request.
    UnionInfo unionInfo;
};
BOOST_DESCRIBE_STRUCT(GetUnionDetail, (PlainReply), (unionInfo))

struct GetOtherUnionMembers : PlainReply {
    using UnionMembers = Protocol::UnionMembers;
    List<UnionMembers> unionMemberList;
};
BOOST_DESCRIBE_STRUCT(GetOtherUnionMembers, (PlainReply), (unionMemberList))

using JoinUnion = PlainReply;
using ExitUnion = PlainReply;
using KickMember = PlainReply;
}  // namespace ServerResponseInterFace::SceneConnector::UnionHandler

namespace ServerResponseInterFace::Scene::UnionBattleHandler {
// A tree held by value: the reply owns one map, the map its castles, a castle its strongholds. A
// reference into a list therefore ends with the reply, and what must live longer has to be copied.
struct GetUnionBattleInfo : PlainReply {
    // A struct around one number, so the field is an object with a numberID and not a bare int.
    // Flattening it would change the shape of the message.
    struct Subteam {
        int numberID = 0;
    };
    struct Stronghold {
        std::string strongholdId;
        int mainState = 0;
        // Both are held by value and so exist in each Stronghold; one that nothing has filled has
        // numberID 0.
        Subteam defenceSubTeam, intrudeSubTeam;
        int intrudeGold = 0;
        std::string startProtectedTime;
    };
    struct Castle {
        std::string positionId, castleId;
        int castleState = 0, castleLord = 0;
        List<Stronghold> strongholdList;
    };
    struct Map {
        int mapID = 0;
        // Kept as text like the other times here; an untouched one is an empty string, which a
        // number parser has to be kept from.
        std::string startGameTime, endGameTime;
        List<Castle> castles;
    };
    int isPermitJoin = 0;
    // Requirements, with the guild's own values next to them in the same order: requiredIntegral
    // goes with unionIntegral, and the donated cards of the week with each other.
    int requiredIntegral = 0, requiredWeekDonateCardCount = 0;
    int unionIntegral = 0, unionWeekDonateCardCount = 0;
    int currentState = 0;
    std::string nextStartTime;
    Map mapInfo;
};
// The innermost struct has a descriptor as well as the outer ones: walking the reply descends
// level by level and would stop compiling at a type without one.
BOOST_DESCRIBE_STRUCT(GetUnionBattleInfo::Subteam, (), (numberID))
BOOST_DESCRIBE_STRUCT(GetUnionBattleInfo::Stronghold, (),
                      (strongholdId, mainState, defenceSubTeam, intrudeSubTeam, intrudeGold, startProtectedTime))
BOOST_DESCRIBE_STRUCT(GetUnionBattleInfo::Castle, (), (positionId, castleId, castleState, castleLord, strongholdList))
BOOST_DESCRIBE_STRUCT(GetUnionBattleInfo::Map, (), (mapID, startGameTime, endGameTime, castles))
BOOST_DESCRIBE_STRUCT(GetUnionBattleInfo, (PlainReply),
                      (isPermitJoin, requiredIntegral, requiredWeekDonateCardCount, unionIntegral,
                       unionWeekDonateCardCount, currentState, nextStartTime, mapInfo))
}  // namespace ServerResponseInterFace::Scene::UnionBattleHandler

namespace ServerInterFace::Scene::UnionHandler {
// An empty request still has its empty descriptor, so generic code can treat it like those with
// fields.
struct InitUnion {
    static constexpr std::string_view InterfaceName = "scene.unionHandler.initUnion";
    using Reply = ServerResponseInterFace::Scene::UnionHandler::InitUnion;
};
BOOST_DESCRIBE_STRUCT(InitUnion, (), ())

struct GetOwnUnionMembers {
    static constexpr std::string_view InterfaceName = "scene.unionHandler.getOwnUnionMembers";
    using Reply = ServerResponseInterFace::Scene::UnionHandler::GetOwnUnionMembers;
};
BOOST_DESCRIBE_STRUCT(GetOwnUnionMembers, (), ())

struct GetChatHistory {
    static constexpr std::string_view InterfaceName = "scene.unionHandler.getChatHistory";
    // Names the member as text, so it has to be changed together with the member when that is
    // renamed.
    static constexpr std::array sealed{"pageIndex"};
    using Reply = ServerResponseInterFace::Scene::UnionHandler::GetChatHistory;
    // For the next page, take detail of the oldest loaded message that carries a page index. An
    // empty text asks with no starting point.
    std::string pageIndex;  // of the oldest message that the client has; empty: none
    int count = 0;
};
BOOST_DESCRIBE_STRUCT(GetChatHistory, (), (pageIndex, count))

struct SendChatMsg {
    static constexpr std::string_view InterfaceName = "scene.unionHandler.sendChatMsg";
    static constexpr std::array sealed{"content"};
    using Reply = ServerResponseInterFace::Scene::UnionHandler::SendChatMsg;
    std::string content;
};
BOOST_DESCRIBE_STRUCT(SendChatMsg, (), (content))

struct BegCard {
    static constexpr std::string_view InterfaceName = "scene.unionHandler.begCard";
    using Reply = ServerResponseInterFace::Scene::UnionHandler::BegCard;
    // Only the card is named. How many are wanted is not sent, though the resulting message shows
    // an expectedCount.
    int cid = 0;
};
BOOST_DESCRIBE_STRUCT(BegCard, (), (cid))

struct GiveCard {
    static constexpr std::string_view InterfaceName = "scene.unionHandler.giveCard";
    using Reply = ServerResponseInterFace::Scene::UnionHandler::GiveCard;
    // Names the begging member and not a message; together with cid it says which request the
    // cards are for.
    int beggarNumberID = 0;
    int cid = 0, count = 0;
};
BOOST_DESCRIBE_STRUCT(GiveCard, (), (beggarNumberID, cid, count))

struct GetBegCardInfo {
    static constexpr std::string_view InterfaceName = "scene.unionHandler.getBegCardInfo";
    using Reply = ServerResponseInterFace::Scene::UnionHandler::GetBegCardInfo;
};
BOOST_DESCRIBE_STRUCT(GetBegCardInfo, (), ())

struct AcquireCardsDonatedToMe {
    static constexpr std::string_view InterfaceName = "scene.unionHandler.acquireCardsDonatedToMe";
    using Reply = ServerResponseInterFace::Scene::UnionHandler::AcquireCardsDonatedToMe;
};
BOOST_DESCRIBE_STRUCT(AcquireCardsDonatedToMe, (), ())

struct SetSomebodyPosition {
    static constexpr std::string_view InterfaceName = "scene.unionHandler.setSomebodyPosition";
    using Reply = ServerResponseInterFace::Scene::UnionHandler::SetSomebodyPosition;
    // The position comes first and the number second, the reverse of the parameters of
    // SendSetSomeBodyPosition. Both are int, so exchanging them would go unnoticed by the
    // compiler.
    int targetPosition = 0;  // ConsortiaPosition
    int targetNumberID = 0;
};
BOOST_DESCRIBE_STRUCT(SetSomebodyPosition, (), (targetPosition, targetNumberID))

struct ConfigUnion {
    static constexpr std::string_view InterfaceName = "scene.unionHandler.configUnion";
    static constexpr std::array sealed{"unionDescription"};
    using Reply = ServerResponseInterFace::Scene::UnionHandler::ConfigUnion;
    // The request has one field for each setting and no mark for leaving one unchanged, so fill in
    // the current value of a setting that should stay as it is.
    std::string unionDescription;
    int portrait = 0;
    int joinType = 0;  // ConsortiaJoinLimitType
    int requestIntegral = 0;
};
BOOST_DESCRIBE_STRUCT(ConfigUnion, (), (unionDescription, portrait, joinType, requestIntegral))

struct ShareRecord {
    static constexpr std::string_view InterfaceName = "scene.unionHandler.shareRecord";
    using Reply = ServerResponseInterFace::Scene::UnionHandler::ShareRecord;
    // Only the number of the record goes out, while the message on the board holds a whole
    // HistoryForShare in content.
    int recordId = 0;
};
BOOST_DESCRIBE_STRUCT(ShareRecord, (), (recordId))

struct HandleApplyMsg {
    static constexpr std::string_view InterfaceName = "scene.unionHandler.handleApplyMsg";
    using Reply = ServerResponseInterFace::Scene::UnionHandler::HandleApplyMsg;
    // The decision stands before the number, and both are int, so keep the order when filling by
    // position.
    int isAgree = 0, applicantNumberID = 0;
};
BOOST_DESCRIBE_STRUCT(HandleApplyMsg, (), (isAgree, applicantNumberID))

struct SendUnionGameInvitation {
    static constexpr std::string_view InterfaceName = "scene.unionHandler.sendUnionGameInvitation";
    static constexpr std::array sealed{"slogan"};
    using Reply = ServerResponseInterFace::Scene::UnionHandler::SendUnionGameInvitation;
    // These three return in GameInvitationData, which adds the state, the watchers and the record
    // number.
    int gameMode = 0;  // GAME_MODE_CLIENT
    int grade = 0;
    std::string slogan;
};
BOOST_DESCRIBE_STRUCT(SendUnionGameInvitation, (), (gameMode, grade, slogan))

struct CancelUnionGameInvitation {
    static constexpr std::string_view InterfaceName = "scene.unionHandler.cancelUnionGameInvitation";
    using Reply = ServerResponseInterFace::Scene::UnionHandler::CancelUnionGameInvitation;
};
BOOST_DESCRIBE_STRUCT(CancelUnionGameInvitation, (), ())

struct AcceptUnionGameInvitation {
    static constexpr std::string_view InterfaceName = "scene.unionHandler.acceptUnionGameInvitation";
    using Reply = ServerResponseInterFace::Scene::UnionHandler::AcceptUnionGameInvitation;
    // An invitation is found through the member who made it, so no further number is needed. The
    // number comes from senderNumberID of the FriendshipWar message.
    int inviterNumberID = 0;
};
BOOST_DESCRIBE_STRUCT(AcceptUnionGameInvitation, (), (inviterNumberID))

struct GetState {
    static constexpr std::string_view InterfaceName = "scene.unionHandler.getState";
    using Reply = ServerResponseInterFace::Scene::UnionHandler::GetState;
};
BOOST_DESCRIBE_STRUCT(GetState, (), ())

struct SetIntegral {
    static constexpr std::string_view InterfaceName = "scene.unionHandler.setIntegral";
    using Reply = ServerResponseInterFace::Scene::UnionHandler::SetIntegral;
};
BOOST_DESCRIBE_STRUCT(SetIntegral, (), ())
}  // namespace ServerInterFace::Scene::UnionHandler

namespace ServerInterFace::SceneConnector::UnionHandler {
struct GetRecommendedUnions {
    static constexpr std::string_view InterfaceName = "sceneConnector.unionHandler.getRecommendedUnions";
    using Reply = ServerResponseInterFace::SceneConnector::UnionHandler::GetRecommendedUnions;
    int unionCount = 0;
};
BOOST_DESCRIBE_STRUCT(GetRecommendedUnions, (), (unionCount))

struct CreateUnion {
    static constexpr std::string_view InterfaceName = "sceneConnector.unionHandler.createUnion";
    // The array deduces const char* as its element type, so names of different length can stand
    // together. Each has to match the spelling of its member.
    static constexpr std::array sealed{"unionName", "unionDescription"};
    using Reply = ServerResponseInterFace::SceneConnector::UnionHandler::CreateUnion;
    // Unlike ConfigUnion, this request has a name, so the name is set when founding and is not
    // among the settings changed later.
    std::string unionName, unionDescription;
    int portrait = 0;
    int joinType = 0;  // ConsortiaJoinLimitType
    int requestIntegral = 0;
};
BOOST_DESCRIBE_STRUCT(CreateUnion, (), (unionName, unionDescription, portrait, joinType, requestIntegral))

struct SearchUnions {
    static constexpr std::string_view InterfaceName = "sceneConnector.unionHandler.searchUnions";
    static constexpr std::array sealed{"searchString"};
    using Reply = ServerResponseInterFace::SceneConnector::UnionHandler::SearchUnions;
    // Text, not a guild number; a guild whose number is known is fetched with GetUnionDetail.
    std::string searchString;
};
BOOST_DESCRIBE_STRUCT(SearchUnions, (), (searchString))

struct GetUnionDetail {
    static constexpr std::string_view InterfaceName = "sceneConnector.unionHandler.getUnionDetail";
    using Reply = ServerResponseInterFace::SceneConnector::UnionHandler::GetUnionDetail;
    int unionID = 0;
};
BOOST_DESCRIBE_STRUCT(GetUnionDetail, (), (unionID))

struct GetOtherUnionMembers {
    static constexpr std::string_view InterfaceName = "sceneConnector.unionHandler.getOtherUnionMembers";
    using Reply = ServerResponseInterFace::SceneConnector::UnionHandler::GetOtherUnionMembers;
    int unionID = 0;
};
BOOST_DESCRIBE_STRUCT(GetOtherUnionMembers, (), (unionID))

struct JoinUnion {
    static constexpr std::string_view InterfaceName = "sceneConnector.unionHandler.joinUnion";
    using Reply = ServerResponseInterFace::SceneConnector::UnionHandler::JoinUnion;
    // The reply is a bare PlainReply that does not repeat this number, which is why
    // SendJoinConsortia hands it to the callback separately.
    int unionID = 0;
};
BOOST_DESCRIBE_STRUCT(JoinUnion, (), (unionID))

struct ExitUnion {
    static constexpr std::string_view InterfaceName = "sceneConnector.unionHandler.exitUnion";
    using Reply = ServerResponseInterFace::SceneConnector::UnionHandler::ExitUnion;
};
BOOST_DESCRIBE_STRUCT(ExitUnion, (), ())

struct KickMember {
    static constexpr std::string_view InterfaceName = "sceneConnector.unionHandler.kickMember";
    using Reply = ServerResponseInterFace::SceneConnector::UnionHandler::KickMember;
    int targetNumberID = 0;
};
BOOST_DESCRIBE_STRUCT(KickMember, (), (targetNumberID))
}  // namespace ServerInterFace::SceneConnector::UnionHandler

namespace ServerInterFace::Scene::UnionBattleHandler {
struct GetUnionBattleInfo {
    static constexpr std::string_view InterfaceName = "scene.unionBattleHandler.getUnionBattleInfo";
    using Reply = ServerResponseInterFace::Scene::UnionBattleHandler::GetUnionBattleInfo;
};
BOOST_DESCRIBE_STRUCT(GetUnionBattleInfo, (), ())
}  // namespace ServerInterFace::Scene::UnionBattleHandler

namespace ServerPushInterface {
// Adds no data to UnionMessage, so it can be copied into a list of UnionMessage without losing
// anything. Its descriptor has an empty member list; the fields are reached only by code that also
// walks the base.
struct OnReceiveUnionMsg : UnionMessage {
    static constexpr std::string_view InterfaceName = "onReceiveUnionMsg";
    // These are members of the base, so a rename in UnionMessage has to be repeated here.
    static constexpr std::array sealed{"content", "options", "detail"};
    using HistoryForShare = Protocol::HistoryForShare;
    using Player = Protocol::HistoryForShare::Player;
};
BOOST_DESCRIBE_STRUCT(OnReceiveUnionMsg, (UnionMessage), ())

struct OnAcceptEnterUnion {
    // Carries no data: the guild is not named, so its details have to be requested after this
    // arrives.
    static constexpr std::string_view InterfaceName = "onAcceptEnterUnion";
};
BOOST_DESCRIBE_STRUCT(OnAcceptEnterUnion, (), ())

struct OnIsKickedFromUnion {
    // Carries neither guild nor reason; the event itself is the whole message.
    static constexpr std::string_view InterfaceName = "onIsKickedFromUnion";
};
BOOST_DESCRIBE_STRUCT(OnIsKickedFromUnion, (), ())
}  // namespace ServerPushInterface

}  // namespace ZQ::Protocol

namespace ZQ::PomeloMsgSender {

// Brings the guild and the board in one reply, but not the members, which
// SendGetMyConsortiaMembersList fetches.
inline SendHandle SendInitMyConsortiaInfo(const ReplyTo<Scene::UnionHandler::InitUnion>& callback) {
    return Send(Scene::UnionHandler::InitUnion{}, callback);
}

inline SendHandle SendGetMyConsortiaMembersList(const ReplyTo<Scene::UnionHandler::GetOwnUnionMembers>& callback) {
    return Send(Scene::UnionHandler::GetOwnUnionMembers{}, callback);
}

inline SendHandle SendGetMoreMsgHistory(const std::string& pageIndex, int count,
                                        const ReplyTo<Scene::UnionHandler::GetChatHistory>& callback) {
    // Follows the field order of GetChatHistory. The page index is copied as text, so no
    // conversion to a number is needed on the way.
    return Send(Scene::UnionHandler::GetChatHistory{pageIndex, count}, callback);
}

// All members read it: the receiver is not sent.
inline SendHandle SendConcortiaChatMessage(const std::string& message, int /*recvNumberID*/,
                                           const ReplyTo<Scene::UnionHandler::SendChatMsg>& callback) {
    return Send(Scene::UnionHandler::SendChatMsg{message}, callback);
}

inline SendHandle SendBegCard(int cid, const ReplyTo<Scene::UnionHandler::BegCard>& callback) {
    return Send(Scene::UnionHandler::BegCard{cid}, callback);
}

inline SendHandle SendGiveCard(int beggarNumberID, int cid, int count,
                               const ReplyTo<Scene::UnionHandler::GiveCard>& callback) {
    // Both card and count are int and lie side by side: swapped, a gift of 2 of card 305 would
    // become 305 of card 2.
    return Send(Scene::UnionHandler::GiveCard{beggarNumberID, cid, count}, callback);
}

inline SendHandle SendGetBegCardInfo(const ReplyTo<Scene::UnionHandler::GetBegCardInfo>& callback) {
    return Send(Scene::UnionHandler::GetBegCardInfo{}, callback);
}

inline SendHandle SendAcquireCardsDonatedToMe(const ReplyTo<Scene::UnionHandler::AcquireCardsDonatedToMe>& callback) {
    return Send(Scene::UnionHandler::AcquireCardsDonatedToMe{}, callback);
}

inline SendHandle SendSetSomeBodyPosition(int numberID, ConsortiaPosition position,
                                          const ReplyTo<Scene::UnionHandler::SetSomebodyPosition>& callback) {
    // The arguments are turned round to fit the struct, which declares targetPosition first. The
    // enum needs the cast because the field is an int and braces do not convert a scoped enum.
    return Send(Scene::UnionHandler::SetSomebodyPosition{static_cast<int>(position), numberID}, callback);
}

// The settings on their way, for the callback.
struct TempConfigConsortiaData {
    std::string description;
    int portrait = 0;
    // Empty braces give 0, which is no enumerator, so the field is meaningful only once it is
    // filled.
    ConsortiaJoinLimitType joinType{};
    int requestInternal = 0;
};

inline SendHandle SendSetMyConsortiaConfig(
    const std::string& description, int portrait, ConsortiaJoinLimitType joinType, int requestInternal,
    const ReplyTo<Scene::UnionHandler::ConfigUnion, TempConfigConsortiaData>& callback) {
    // The same four values go out twice: as the request, with joinType as int, and as a record for
    // the callback, with joinType as enum. The reply does not repeat the settings, so the callback
    // takes them from the record to update the client's copy. The record has its own copy of the
    // description and does not depend on the caller's string.
    return Send(Scene::UnionHandler::ConfigUnion{description, portrait, static_cast<int>(joinType), requestInternal},
                callback, TempConfigConsortiaData{description, portrait, joinType, requestInternal});
}

inline SendHandle SendConsortiaShareRecord(int recordID, const ReplyTo<Scene::UnionHandler::ShareRecord>& callback) {
    return Send(Scene::UnionHandler::ShareRecord{recordID}, callback);
}

// Sends the same request as SendReplyJoinApply, but also hands msgID to the callback, which can
// then find the message that was answered. msgID is not part of the request.
inline SendHandle SendHandleApplyJoinMsg(int isAgree, int applicantNumberID, const std::string& msgID,
                                         const ReplyTo<Scene::UnionHandler::HandleApplyMsg, std::string>& callback) {
    return Send(Scene::UnionHandler::HandleApplyMsg{isAgree, applicantNumberID}, callback, msgID);
}

// For callers who have no message to find again: the callback gets no further value.
inline SendHandle SendReplyJoinApply(int isAgree, int applicantNumberID,
                                     const ReplyTo<Scene::UnionHandler::HandleApplyMsg>& callback) {
    return Send(Scene::UnionHandler::HandleApplyMsg{isAgree, applicantNumberID}, callback);
}

inline SendHandle SendUnionGameInvitation(int gameMode, int grade, const std::string& slogan,
                                          const ReplyTo<Scene::UnionHandler::SendUnionGameInvitation>& callback) {
    return Send(Scene::UnionHandler::SendUnionGameInvitation{gameMode, grade, slogan}, callback);
}

inline SendHandle SendCancelUnionGameInvitation(
    const ReplyTo<Scene::UnionHandler::CancelUnionGameInvitation>& callback) {
    // No number is passed, as the request has no field for one; an inviter can withdraw only an
    // own invitation this way.
    return Send(Scene::UnionHandler::CancelUnionGameInvitation{}, callback);
}

inline SendHandle SendAcceptUnionGameInvitation(
    int numberId, const ReplyTo<Scene::UnionHandler::AcceptUnionGameInvitation>& callback) {
    return Send(Scene::UnionHandler::AcceptUnionGameInvitation{numberId}, callback);
}

inline SendHandle SendGetRecommendConsortiaList(
    int unionCount, const ReplyTo<SceneConnector::UnionHandler::GetRecommendedUnions>& callback) {
    return Send(SceneConnector::UnionHandler::GetRecommendedUnions{unionCount}, callback);
}

// Takes joinType as int, while SendSetMyConsortiaConfig takes the enum, so a caller with a
// ConsortiaJoinLimitType has to cast it.
inline SendHandle SendCreateConsortia(const std::string& unionName, const std::string& unionDes, int portrait,
                                      int joinType, int requestIntegral,
                                      const ReplyTo<SceneConnector::UnionHandler::CreateUnion>& callback) {
    // Name and description are both strings, and three ints follow, so the compiler catches no
    // mix-up within either group.
    return Send(SceneConnector::UnionHandler::CreateUnion{unionName, unionDes, portrait, joinType, requestIntegral},
                callback);
}

inline SendHandle SendSearchConsortia(const std::string& conStr,
                                      const ReplyTo<SceneConnector::UnionHandler::SearchUnions>& callback) {
    return Send(SceneConnector::UnionHandler::SearchUnions{conStr}, callback);
}

// These two take the game's own record of a guild, by any kind of pointer, and hand it back with the reply.
template <class Guild>
SendHandle SendCheckConsortiaDetailInfo(
    Guild consortiaData,
    const std::type_identity_t<ReplyTo<SceneConnector::UnionHandler::GetUnionDetail, Guild>>& callback) {
    // The pointer is read before anything is sent, so it must not be null. Guild is deduced from
    // it alone: type_identity_t keeps the callback out of the deduction, so a lambda can be passed
    // and is converted. With a raw pointer, the record has to live until the callback has used it.
    return Send(SceneConnector::UnionHandler::GetUnionDetail{consortiaData->consortiaID}, callback, consortiaData);
}

template <class Guild>
SendHandle SendGetOtherConsortiaMembersList(
    Guild data,
    const std::type_identity_t<ReplyTo<SceneConnector::UnionHandler::GetOtherUnionMembers, Guild>>& callback) {
    // The guild record goes along because the reply holds only members and does not say whose they
    // are. The pointer must not be null here either.
    return Send(SceneConnector::UnionHandler::GetOtherUnionMembers{data->consortiaID}, callback, data);
}

inline SendHandle SendJoinConsortia(int consortiaID,
                                    const ReplyTo<SceneConnector::UnionHandler::JoinUnion, int>& callback) {
    // The number is used twice, in the request and for the callback, so the callback knows which
    // guild it was even when several requests are under way.
    return Send(SceneConnector::UnionHandler::JoinUnion{consortiaID}, callback, consortiaID);
}

inline SendHandle SendQuitConsortia(const ReplyTo<SceneConnector::UnionHandler::ExitUnion>& callback) {
    return Send(SceneConnector::UnionHandler::ExitUnion{}, callback);
}

inline SendHandle ShotOffConsortiaMember(int numberID,
                                         const ReplyTo<SceneConnector::UnionHandler::KickMember, int>& callback) {
    // The callback gets the number of the removed member, which the reply lacks, and can take that
    // member out of the list without fetching it again.
    return Send(SceneConnector::UnionHandler::KickMember{numberID}, callback, numberID);
}

}  // namespace ZQ::PomeloMsgSender
