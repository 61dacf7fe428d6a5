/*
 * Describes the friend, chat and trumpet messages as plain structs and sends the requests among
 * them. A sender fills a request by position and passes it to Send with the callback; the
 * request's InterfaceName gives the route, and its Reply alias names the struct for the answer.
 * Pushes have a route but no Reply, since they answer nothing. The namespaces repeat the route:
 * scene.friendHandler.chat is Scene::FriendHandler::Chat. The senders keep no state, so what must
 * outlast a call belongs to the caller.
 */
#pragma once
// Friends, their chat and friendly matches; the trumpets that everybody hears.

#include "net/message.h"

namespace ZQ {
// Offline is 0, so a state field that nothing has filled reads as Offline. The messages carry the
// state as an int, which has to be cast before it is compared with these names.
enum class FriendState { Offline = 0, Online = 1, Gaming = 2, Busy = 3 };
// Numbering starts at 1, so an untouched type of 0 matches none of these. OnReceivedTrumpet may
// also carry numbers outside this list, so a switch over its type needs a default branch.
enum class ScreenAnnounceType { bussiness = 1, player = 2, box = 3, rank = 4, tavern = 5 };
}  // namespace ZQ

namespace ZQ::Protocol {

namespace ServerResponseInterFace::Scene::FriendHandler {
// Keeps confirmed friends apart from players who still wait for an answer. The numberID of an
// entry is what later requests take: DeleteUserFriend and Chat for the first list,
// ReplyAddFriendInvitation for the second.
struct InitFriendsList : PlainReply {
    struct FriendInfo {
        int numberID = 0;
        std::string nickname;
        int portrait = 0;
        int mainState = 0;  // FriendState
    };
    // An open one to this player.
    struct AddFriendInvitation {
        // There is no mainState here; whether the inviter is online comes only with the reply to
        // ReplyAddFriendInvitation.
        int numberID = 0;
        std::string nickname;
        int portrait = 0;
    };
    List<FriendInfo> friendInfoList;
    List<AddFriendInvitation> addFriendInvitationList;
    // The limit itself counts as reached: with 10, a player of grade 10 recruits and one of grade
    // 9 is recruited.
    int virusRequiredGrade = 0;  // from this grade on players recruit others; below, they are recruited
};
// Code that walks described members sees just the names listed here, so a new field has to be
// added to its descriptor too. Element structs need descriptors of their own to be walked, and
// naming PlainReply as base keeps the inherited members reachable.
BOOST_DESCRIBE_STRUCT(InitFriendsList::FriendInfo, (), (numberID, nickname, portrait, mainState))
BOOST_DESCRIBE_STRUCT(InitFriendsList::AddFriendInvitation, (), (numberID, nickname, portrait))
BOOST_DESCRIBE_STRUCT(InitFriendsList, (PlainReply), (friendInfoList, addFriendInvitationList, virusRequiredGrade))

using SendAddFriendMsg = PlainReply;

struct ReplyAddFriendInvitation : PlainReply {
    // A yes or no, not a FriendState: it cannot tell Gaming or Busy from Online.
    int isOnline = 0;  // 1: the new friend is
};
BOOST_DESCRIBE_STRUCT(ReplyAddFriendInvitation, (PlainReply), (isOnline))

using DeleteUserFriend = PlainReply;
using Chat = PlainReply;
using SendFriendGameInvitation = PlainReply;
using CancelFriendGameInvitation = PlainReply;
using ReplyFriendGameInvitation = PlainReply;
}  // namespace ServerResponseInterFace::Scene::FriendHandler

namespace ServerResponseInterFace::SceneConnector::FriendHandler {
// The player's data sits directly in the reply and not in a list, so one search yields one player
// at most.
struct Search : PlainReply {
    int numberID = 0;
    std::string nickname;
    int portrait = 0;
    int isFriend = 0;
};
BOOST_DESCRIBE_STRUCT(Search, (PlainReply), (numberID, nickname, portrait, isFriend))

struct GetRecommendFriendList : PlainReply {
    // A different type from InitFriendsList::FriendInfo despite the name: it has points and grade
    // but no state, so one cannot be assigned to the other.
    struct FriendInfo {
        int numberID = 0;
        std::string nickname;
        int integral = 0, grade = 0, portrait = 0;
    };
    List<FriendInfo> friendList;
};
BOOST_DESCRIBE_STRUCT(GetRecommendFriendList::FriendInfo, (), (numberID, nickname, integral, grade, portrait))
BOOST_DESCRIBE_STRUCT(GetRecommendFriendList, (PlainReply), (friendList))

struct Delete : PlainReply {
    // The route stands on the reply because no request struct carries it. RegisterFriendMessages
    // therefore lists this reply directly.
    static constexpr std::string_view InterfaceName = "sceneConnector.friendHandler.delete";
};
BOOST_DESCRIBE_STRUCT(Delete, (PlainReply), ())
}  // namespace ServerResponseInterFace::SceneConnector::FriendHandler

namespace ServerResponseInterFace::Chat::ChatHandler {
struct JoinTrumpetChannel : PlainReply {
    // How many announcements of one priority wait at once.
    struct PoolLimit {
        int priority = 0, limit = 0;
    };
    // One entry per priority, to be matched with the priority of OnReceivedTrumpet. An entry {1,
    // 3} lets three announcements of priority 1 wait.
    List<PoolLimit> poolLimitList;
    // The count at the time of joining. The reply to UseTrumpet is a bare PlainReply with no such
    // field of its own.
    int trumpetCount = 0;  // that the player holds
    int useTrumpetLimitLevel = 0;
};
BOOST_DESCRIBE_STRUCT(JoinTrumpetChannel::PoolLimit, (), (priority, limit))
BOOST_DESCRIBE_STRUCT(JoinTrumpetChannel, (PlainReply), (poolLimitList, trumpetCount, useTrumpetLimitLevel))

using UseTrumpet = PlainReply;
}  // namespace ServerResponseInterFace::Chat::ChatHandler

namespace ServerInterFace::Scene::FriendHandler {
// The static members describe the message and are not part of its data, so the descriptor leaves
// them out. With no fields, it still needs an empty descriptor, or code that walks the members
// would not compile for it.
struct InitFriendsList {
    static constexpr std::string_view InterfaceName = "scene.friendHandler.initFriendsList";
    using Reply = ServerResponseInterFace::Scene::FriendHandler::InitFriendsList;
};
BOOST_DESCRIBE_STRUCT(InitFriendsList, (), ())

struct SendAddFriendMsg {
    static constexpr std::string_view InterfaceName = "scene.friendHandler.sendAddFriendMsg";
    using Reply = ServerResponseInterFace::Scene::FriendHandler::SendAddFriendMsg;
    int inviteeNumberID = 0;
};
BOOST_DESCRIBE_STRUCT(SendAddFriendMsg, (), (inviteeNumberID))

struct ReplyAddFriendInvitation {
    static constexpr std::string_view InterfaceName = "scene.friendHandler.replyAddFriendInvitation";
    using Reply = ServerResponseInterFace::Scene::FriendHandler::ReplyAddFriendInvitation;
    // SendAgreeAddFriend fills these two by position. Both are int, so swapping them here would
    // compile and send the answer as the player number.
    int inviterNumberID = 0, isAgree = 0;
};
BOOST_DESCRIBE_STRUCT(ReplyAddFriendInvitation, (), (inviterNumberID, isAgree))

struct DeleteUserFriend {
    static constexpr std::string_view InterfaceName = "scene.friendHandler.deleteUserFriend";
    using Reply = ServerResponseInterFace::Scene::FriendHandler::DeleteUserFriend;
    int friendNumberID = 0;
};
BOOST_DESCRIBE_STRUCT(DeleteUserFriend, (), (friendNumberID))

struct Chat {
    static constexpr std::string_view InterfaceName = "scene.friendHandler.chat";
    // Lists members by their text names. The entry is a string and does not follow a rename of the
    // member, so both have to change together.
    static constexpr std::array sealed{"content"};
    using Reply = ServerResponseInterFace::Scene::FriendHandler::Chat;
    std::string content;
    int targetNumberID = 0;
};
BOOST_DESCRIBE_STRUCT(Chat, (), (content, targetNumberID))

struct SendFriendGameInvitation {
    static constexpr std::string_view InterfaceName = "scene.friendHandler.sendFriendGameInvitation";
    using Reply = ServerResponseInterFace::Scene::FriendHandler::SendFriendGameInvitation;
    int gameMode = 0;  // GAME_MODE_CLIENT
    // Names the invited player; the cancelling request has no such field, which works because only
    // one invitation is open at a time.
    int inviteeNumberID = 0;
};
BOOST_DESCRIBE_STRUCT(SendFriendGameInvitation, (), (gameMode, inviteeNumberID))

struct CancelFriendGameInvitation {
    static constexpr std::string_view InterfaceName = "scene.friendHandler.cancelFriendGameInvitation";
    using Reply = ServerResponseInterFace::Scene::FriendHandler::CancelFriendGameInvitation;
};
BOOST_DESCRIBE_STRUCT(CancelFriendGameInvitation, (), ())

struct ReplyFriendGameInvitation {
    static constexpr std::string_view InterfaceName = "scene.friendHandler.replyFriendGameInvitation";
    using Reply = ServerResponseInterFace::Scene::FriendHandler::ReplyFriendGameInvitation;
    // Just the answer: the inviter is not named in the request.
    int accept = 0;
};
BOOST_DESCRIBE_STRUCT(ReplyFriendGameInvitation, (), (accept))
}  // namespace ServerInterFace::Scene::FriendHandler

namespace ServerInterFace::SceneConnector::FriendHandler {
struct Search {
    static constexpr std::string_view InterfaceName = "sceneConnector.friendHandler.search";
    static constexpr std::array sealed{"input"};
    using Reply = ServerResponseInterFace::SceneConnector::FriendHandler::Search;
    // Free text, unlike the other friend requests, which name a player by an int number.
    std::string input;
};
BOOST_DESCRIBE_STRUCT(Search, (), (input))

struct GetRecommendFriendList {
    static constexpr std::string_view InterfaceName = "sceneConnector.friendHandler.getRecommendFriendList";
    using Reply = ServerResponseInterFace::SceneConnector::FriendHandler::GetRecommendFriendList;
    int friendsCount = 0;
};
BOOST_DESCRIBE_STRUCT(GetRecommendFriendList, (), (friendsCount))
}  // namespace ServerInterFace::SceneConnector::FriendHandler

namespace ServerInterFace::Chat::ChatHandler {
struct JoinTrumpetChannel {
    static constexpr std::string_view InterfaceName = "chat.chatHandler.joinTrumpetChannel";
    using Reply = ServerResponseInterFace::Chat::ChatHandler::JoinTrumpetChannel;
};
BOOST_DESCRIBE_STRUCT(JoinTrumpetChannel, (), ())

struct UseTrumpet {
    static constexpr std::string_view InterfaceName = "chat.chatHandler.useTrumpet";
    using Reply = ServerResponseInterFace::Chat::ChatHandler::UseTrumpet;
    // The same two texts, in the same order, come back in paramsStr when a player's trumpet is
    // announced.
    std::string nickname, content;
};
BOOST_DESCRIBE_STRUCT(UseTrumpet, (), (nickname, content))
}  // namespace ServerInterFace::Chat::ChatHandler

namespace ServerPushInterface {
// Pushes have no Reply alias: they arrive unasked and have no sender below.
struct OnChat {
    static constexpr std::string_view InterfaceName = "onChat";
    static constexpr std::array sealed{"content"};
    std::string content;
    int from = 0;  // the friend's number
};
BOOST_DESCRIBE_STRUCT(OnChat, (), (content, from))

struct OnReceiveAddFriendInvitation {
    static constexpr std::string_view InterfaceName = "onReceiveAddFriendInvitation";
    static constexpr std::array sealed{"inviterNickname"};
    // Holds the same three facts as InitFriendsList::AddFriendInvitation under other names, so an
    // arriving invitation can be added to that list field by field.
    int inviterNumberID = 0;
    std::string inviterNickname;
    int inviterPortrait = 0;
};
BOOST_DESCRIBE_STRUCT(OnReceiveAddFriendInvitation, (), (inviterNumberID, inviterNickname, inviterPortrait))

struct OnReceiveReplyAddFriendInvitation {
    static constexpr std::string_view InterfaceName = "onReceiveReplyAddFriendInvitation";
    static constexpr std::array sealed{"inviteeNickname"};
    int inviteeNumberID = 0;
    std::string inviteeNickname;
    int inviteePortrait = 0;
    // Has to be checked before the player is treated as a friend, since the push tells of a
    // refusal as well. It carries no online state.
    int isAgree = 0;
};
BOOST_DESCRIBE_STRUCT(OnReceiveReplyAddFriendInvitation, (),
                      (inviteeNumberID, inviteeNickname, inviteePortrait, isAgree))

struct OnReceiveFriendGameInvitation {
    static constexpr std::string_view InterfaceName = "onReceiveFriendGameInvitation";
    // Only the number comes: the nickname and portrait have to be looked up among the friends
    // already loaded, and the game mode is not told.
    int inviterNumberID = 0;
};
BOOST_DESCRIBE_STRUCT(OnReceiveFriendGameInvitation, (), (inviterNumberID))

struct OnReceiveCancelFriendGameInvitation {
    static constexpr std::string_view InterfaceName = "onReceiveCancelFriendGameInvitation";
};
BOOST_DESCRIBE_STRUCT(OnReceiveCancelFriendGameInvitation, (), ())

struct OnReceiveDeleteUserFriend {
    static constexpr std::string_view InterfaceName = "onReceiveDeleteUserFriend";
    static constexpr std::array sealed{"nickname"};
    int numberID = 0;
    std::string nickname;
    int portrait = 0;
};
BOOST_DESCRIBE_STRUCT(OnReceiveDeleteUserFriend, (), (numberID, nickname, portrait))

struct OnReceivedTrumpet {
    static constexpr std::string_view InterfaceName = "onReceivedTrumpet";
    int priority = 0;             // of a PoolLimit
    int type = 0;                 // ScreenAnnounceType, or another text of SDTrumpetContent
    // Read by position: for type 2, player, index 0 is the nickname and index 1 the message. How
    // many there are depends on type, so check the size before indexing.
    List<std::string> paramsStr;  // what the text takes; of a player's trumpet: nickname, message
};
BOOST_DESCRIBE_STRUCT(OnReceivedTrumpet, (), (priority, type, paramsStr))

struct OnAddedFriend {
    static constexpr std::string_view InterfaceName = "onAddedFriend";
    static constexpr std::array sealed{"friendNickname", "friendPortrait"};
    int friendNumberID = 0;
    // The portrait is text here but an int in InitFriendsList::FriendInfo, so it has to be
    // converted before it goes into the friend list.
    std::string friendNickname, friendPortrait;
    int friendRelationState = 0;  // FriendState
};
BOOST_DESCRIBE_STRUCT(OnAddedFriend, (), (friendNumberID, friendNickname, friendPortrait, friendRelationState))
}  // namespace ServerPushInterface

}  // namespace ZQ::Protocol

namespace ZQ::PomeloMsgSender {

// The request type in ReplyTo ties the callback to its request, so a callback for another request
// type does not match by accident.
inline SendHandle InitFriendsList(const ReplyTo<Scene::FriendHandler::InitFriendsList>& callback) {
    return Send(Scene::FriendHandler::InitFriendsList{}, callback);
}

inline SendHandle SendAddFriend(int numberID, const ReplyTo<Scene::FriendHandler::SendAddFriendMsg>& callback) {
    return Send(Scene::FriendHandler::SendAddFriendMsg{numberID}, callback);
}

inline SendHandle SendAgreeAddFriend(int inviterNumberID, int isAgree,
                                     const ReplyTo<Scene::FriendHandler::ReplyAddFriendInvitation>& callback) {
    // Braces fill the struct in the order of its declaration, so the arguments must follow that
    // order and not the order of the descriptor or the route.
    return Send(Scene::FriendHandler::ReplyAddFriendInvitation{inviterNumberID, isAgree}, callback);
}

inline SendHandle SendDeleteFriend(int friendNumberID,
                                   const ReplyTo<Scene::FriendHandler::DeleteUserFriend>& callback) {
    return Send(Scene::FriendHandler::DeleteUserFriend{friendNumberID}, callback);
}

inline SendHandle SendChatMsg(const std::string& msg, int friendNumberID,
                              const ReplyTo<Scene::FriendHandler::Chat>& callback) {
    // The text is copied into the request, so the caller's string need not outlive the call. Text
    // comes first here, the number second.
    return Send(Scene::FriendHandler::Chat{msg, friendNumberID}, callback);
}

// The function has the name of the struct it sends, so the struct has to be written with its
// namespaces.
inline SendHandle SendFriendGameInvitation(int gameMode, int targetNumberID,
                                           const ReplyTo<Scene::FriendHandler::SendFriendGameInvitation>& callback) {
    return Send(Scene::FriendHandler::SendFriendGameInvitation{gameMode, targetNumberID}, callback);
}

inline SendHandle SendCancelInviteGame(const ReplyTo<Scene::FriendHandler::CancelFriendGameInvitation>& callback) {
    return Send(Scene::FriendHandler::CancelFriendGameInvitation{}, callback);
}

// A player has one open invitation at a time: its number is not sent.
inline SendHandle SendReplyGameInvitation(int accept, int /*friendGameInvitationId*/,
                                          const ReplyTo<Scene::FriendHandler::ReplyFriendGameInvitation>& callback) {
    // Only the answer goes out; the second parameter has no effect, whatever the caller passes.
    return Send(Scene::FriendHandler::ReplyFriendGameInvitation{accept}, callback);
}

inline SendHandle SendFindFriend(const std::string& searchId,
                                 const ReplyTo<SceneConnector::FriendHandler::Search>& callback) {
    return Send(SceneConnector::FriendHandler::Search{searchId}, callback);
}

inline SendHandle SendGetRecommendFriendList(
    int friendCount, const ReplyTo<SceneConnector::FriendHandler::GetRecommendFriendList>& callback) {
    return Send(SceneConnector::FriendHandler::GetRecommendFriendList{friendCount}, callback);
}

inline SendHandle SendJoinChat(const ReplyTo<Chat::ChatHandler::JoinTrumpetChannel>& callback) {
    return Send(Chat::ChatHandler::JoinTrumpetChannel{}, callback);
}

inline SendHandle SendScreenAnnounce(const std::string& nickName, const std::string& msg,
                                     const ReplyTo<Chat::ChatHandler::UseTrumpet>& callback) {
    // Both arguments are strings, so swapping them would compile and announce the message as the
    // nickname.
    return Send(Chat::ChatHandler::UseTrumpet{nickName, msg}, callback);
}

}  // namespace ZQ::PomeloMsgSender
