/*
 * Describes the requests about the player and their replies as plain structs, then offers small
 * senders for some of them. A request names its route in InterfaceName and its answer in Reply;
 * the two often bear the same name and are told apart by the namespaces ServerInterFace and
 * ServerResponseInterFace. BOOST_DESCRIBE_STRUCT after a struct lists its bases and members, which
 * lets generic code walk them by name. A sender fills in a request and passes it to Send with the
 * callback for that request's reply.
 */
#pragma once
// The player's profile and props, the main scene, and what players tell the makers.

#include "net/message.h"

namespace ZQ {
// PropsInfo::propsType holds these as a plain int, so the numbers must stay the same even if the
// members are reordered.
enum class PropsType { JewelCard = 0, GoldCard = 1, TimeKeys = 2, Horn = 3, Talent = 4 };
}

namespace ZQ::Protocol {

namespace ServerResponseInterFace::SceneConnector::UserHandler {
// The answer to a UserDetail request, which asks by numberID. The numbers start at 0 and the texts
// and the list start empty, so a default object has no undefined fields of its own.
struct UserDetail : PlainReply {
    int numberID = 0;
    std::string nickname;
    int integral = 0, grade = 0, highestIntegral = 0;
    int victoryBattle1v1 = 0, totalBattle1v1 = 0;
    int portrait = 0;
    int cardCount = 0;
    int isFriend = 0;
    List<int> userBattleCardGroup;  // card numbers of the deck in use
    std::string unionNickname;      // the player's guild
    int vipGrade = 0;
    int recentBattleVictoryCount = 0, recentBattleCount = 0;
    int rank = 0;
};
// The first list names the bases, the second the struct's own members. The macro does not find
// members by itself: a field that is added to the struct but not here still compiles, yet code
// that goes by the description does not see it. What PlainReply describes comes in through the
// base and is not repeated.
BOOST_DESCRIBE_STRUCT(UserDetail, (PlainReply),
                      (numberID, nickname, integral, grade, highestIntegral, victoryBattle1v1, totalBattle1v1, portrait,
                       cardCount, isFriend, userBattleCardGroup, unionNickname, vipGrade, recentBattleVictoryCount,
                       recentBattleCount, rank))

using UpdatePortrait = PlainReply;

struct UpdateNickname : PlainReply {
    std::string nickname;  // as stored
};
BOOST_DESCRIBE_STRUCT(UpdateNickname, (PlainReply), (nickname))

struct GetKnapsackInfo : PlainReply {
    // One entry of propsInfoList. propsType stays an int, so a number without a member in
    // PropsType can be stored too and has to be expected by whoever casts it.
    struct PropsInfo {
        int propsType = 0;  // PropsType
        int propsCount = 0;
        std::string propsExpiredTime;
        int reducedTime = 0;  // of a time key: ms that it takes off
    };
    List<PropsInfo> propsInfoList;
};
// The nested type needs a description of its own; that of the outer struct names only the list,
// not what its elements consist of.
BOOST_DESCRIBE_STRUCT(GetKnapsackInfo::PropsInfo, (), (propsType, propsCount, propsExpiredTime, reducedTime))
BOOST_DESCRIBE_STRUCT(GetKnapsackInfo, (PlainReply), (propsInfoList))

struct UpdatePassword : PlainReply {
    // There is no request struct for this route, so the route name sits in the reply itself, and
    // it is this reply type that RegisterUserMessages lists.
    static constexpr std::string_view InterfaceName = "sceneConnector.userHandler.updatePassword";
};
BOOST_DESCRIBE_STRUCT(UpdatePassword, (PlainReply), ())

struct GetRestUpdateNicknameCount {
    // Unlike GetRestFeedbackCountToday, this does not derive from PlainReply. It consists of the
    // count alone, and the base list of its description is empty; code that expects the fields of
    // a PlainReply cannot take it.
    int restCount = 0;
};
BOOST_DESCRIBE_STRUCT(GetRestUpdateNicknameCount, (), (restCount))
}  // namespace ServerResponseInterFace::SceneConnector::UserHandler

namespace ServerResponseInterFace::SceneConnector::SceneHandler {
struct Main : PlainReply {
    // The values sit one level down, in userGameInfo, and not beside the fields of PlainReply as
    // in UserDetail. Both structs are described below for that reason.
    struct UserGameInfo {
        int numberID = 0;
        std::string nickname;
        int integral = 0, grade = 0, portrait = 0;
        int gold = 0, jewel = 0;
        bool isGaming = false;
        std::string nextGuideStep;
    };
    UserGameInfo userGameInfo;
};
BOOST_DESCRIBE_STRUCT(Main::UserGameInfo, (),
                      (numberID, nickname, integral, grade, portrait, gold, jewel, isGaming, nextGuideStep))
BOOST_DESCRIBE_STRUCT(Main, (PlainReply), (userGameInfo))
}  // namespace ServerResponseInterFace::SceneConnector::SceneHandler

namespace ServerResponseInterFace::SceneConnector::SkinHandler {
struct GetCrystalSkinList : PlainReply {
    // Spelled with Id here but with ID in the request that sets it. A description exposes member
    // names exactly as written, so the two spellings are different names to generic code.
    int globalBattleSkinId = 0;
    List<int> crystalSkinIds;
};
BOOST_DESCRIBE_STRUCT(GetCrystalSkinList, (PlainReply), (globalBattleSkinId, crystalSkinIds))

using SetGlobalBattleSkinId = PlainReply;
}  // namespace ServerResponseInterFace::SceneConnector::SkinHandler

namespace ServerResponseInterFace::SceneConnector::FeedbackHandler {
using Feedback = PlainReply;

struct GetRestFeedbackCountToday : PlainReply {
    int restCount = 0;
};
BOOST_DESCRIBE_STRUCT(GetRestFeedbackCountToday, (PlainReply), (restCount))
}  // namespace ServerResponseInterFace::SceneConnector::FeedbackHandler

namespace ServerInterFace::SceneConnector::UserHandler {
// The number of the player asked about goes in here. The reply of the same name lives in the
// parallel response namespace, which is why Reply spells out the whole path.
struct UserDetail {
    static constexpr std::string_view InterfaceName = "sceneConnector.userHandler.userDetail";
    using Reply = ServerResponseInterFace::SceneConnector::UserHandler::UserDetail;
    int numberID = 0;
};
BOOST_DESCRIBE_STRUCT(UserDetail, (), (numberID))

struct UpdatePortrait {
    static constexpr std::string_view InterfaceName = "sceneConnector.userHandler.updatePortrait";
    using Reply = ServerResponseInterFace::SceneConnector::UserHandler::UpdatePortrait;
    int portrait = 0;
};
BOOST_DESCRIBE_STRUCT(UpdatePortrait, (), (portrait))

struct UpdateNickname {
    static constexpr std::string_view InterfaceName = "sceneConnector.userHandler.updateNickname";
    // Holds the name of the member below as text. The compiler does not compare the two, so
    // whoever renames the member has to change this entry and the description as well.
    static constexpr std::array sealed{"nickname"};
    using Reply = ServerResponseInterFace::SceneConnector::UserHandler::UpdateNickname;
    std::string nickname;
};
BOOST_DESCRIBE_STRUCT(UpdateNickname, (), (nickname))

struct GetKnapsackInfo {
    static constexpr std::string_view InterfaceName = "sceneConnector.userHandler.getKnapsackInfo";
    using Reply = ServerResponseInterFace::SceneConnector::UserHandler::GetKnapsackInfo;
};
// A request without fields is still described, with two empty lists: Boost.Describe tells a
// described type with no members from one that has no description at all.
BOOST_DESCRIBE_STRUCT(GetKnapsackInfo, (), ())

struct GetRestUpdateNicknameCount {
    static constexpr std::string_view InterfaceName = "sceneConnector.UserHandler.getRestUpdateNicknameCount";
    using Reply = ServerResponseInterFace::SceneConnector::UserHandler::GetRestUpdateNicknameCount;
};
BOOST_DESCRIBE_STRUCT(GetRestUpdateNicknameCount, (), ())
}  // namespace ServerInterFace::SceneConnector::UserHandler

namespace ServerInterFace::SceneConnector::SceneHandler {
struct Main {
    static constexpr std::string_view InterfaceName = "sceneConnector.sceneHandler.main";
    using Reply = ServerResponseInterFace::SceneConnector::SceneHandler::Main;
};
BOOST_DESCRIBE_STRUCT(Main, (), ())
}  // namespace ServerInterFace::SceneConnector::SceneHandler

namespace ServerInterFace::SceneConnector::SkinHandler {
struct GetCrystalSkinList {
    static constexpr std::string_view InterfaceName = "sceneConnector.skinHandler.getCrystalSkinList";
    using Reply = ServerResponseInterFace::SceneConnector::SkinHandler::GetCrystalSkinList;
};
BOOST_DESCRIBE_STRUCT(GetCrystalSkinList, (), ())

struct SetGlobalBattleSkinId {
    static constexpr std::string_view InterfaceName = "sceneConnector.skinHandler.setGlobalBattleSkinId";
    using Reply = ServerResponseInterFace::SceneConnector::SkinHandler::SetGlobalBattleSkinId;
    int globalBattleSkinID = 0;
};
BOOST_DESCRIBE_STRUCT(SetGlobalBattleSkinId, (), (globalBattleSkinID))
}  // namespace ServerInterFace::SceneConnector::SkinHandler

namespace ServerInterFace::SceneConnector::FeedbackHandler {
struct Feedback {
    static constexpr std::string_view InterfaceName = "sceneConnector.feedbackHandler.feedback";
    // As with the nickname, the text has to match the member's name.
    static constexpr std::array sealed{"content"};
    using Reply = ServerResponseInterFace::SceneConnector::FeedbackHandler::Feedback;
    std::string content;
};
BOOST_DESCRIBE_STRUCT(Feedback, (), (content))

struct GetRestFeedbackCountToday {
    static constexpr std::string_view InterfaceName = "sceneConnector.feedbackHandler.getRestFeedbackCountToday";
    using Reply = ServerResponseInterFace::SceneConnector::FeedbackHandler::GetRestFeedbackCountToday;
};
BOOST_DESCRIBE_STRUCT(GetRestFeedbackCountToday, (), ())
}  // namespace ServerInterFace::SceneConnector::FeedbackHandler

}  // namespace ZQ::Protocol

namespace ZQ::PomeloMsgSender {

// The braces fill the request by position. Static members such as InterfaceName do not count, so
// the argument lands in numberID; a data member added before it would take the value instead.
inline SendHandle SendGetPlayerInfo(int numberID, const ReplyTo<SceneConnector::UserHandler::UserDetail>& callback) {
    return Send(SceneConnector::UserHandler::UserDetail{numberID}, callback);
}

inline SendHandle SendChangePortrait(int portrait,
                                     const ReplyTo<SceneConnector::UserHandler::UpdatePortrait>& callback) {
    return Send(SceneConnector::UserHandler::UpdatePortrait{portrait}, callback);
}

// The name is copied into the request, so the caller's string need not outlive the call.
inline SendHandle SendRename(const std::string& name,
                             const ReplyTo<SceneConnector::UserHandler::UpdateNickname>& callback) {
    return Send(SceneConnector::UserHandler::UpdateNickname{name}, callback);
}

// Function and request type share a name but live in different namespaces; the qualified name in
// the body picks the type.
inline SendHandle GetKnapsackInfo(const ReplyTo<SceneConnector::UserHandler::GetKnapsackInfo>& callback) {
    return Send(SceneConnector::UserHandler::GetKnapsackInfo{}, callback);
}

inline SendHandle SendSubmitFeedback(const std::string& content,
                                     const ReplyTo<SceneConnector::FeedbackHandler::Feedback>& callback) {
    return Send(SceneConnector::FeedbackHandler::Feedback{content}, callback);
}

// Sends a request without fields; the number asked for comes back as restCount in the reply.
inline SendHandle SendGetSubmitTimes(
    const ReplyTo<SceneConnector::FeedbackHandler::GetRestFeedbackCountToday>& callback) {
    return Send(SceneConnector::FeedbackHandler::GetRestFeedbackCountToday{}, callback);
}

}  // namespace ZQ::PomeloMsgSender
