/*
 * Hands the friend, chat and trumpet message types to Register as one list of types, with no
 * values, so what it learns of a message comes from the type itself.
 */
#include "net/messages/friend.h"

#include "net/registry.h"

namespace ZQ {

void RegisterFriendMessages() {
    using namespace Protocol::ServerInterFace;
    using namespace Protocol::ServerPushInterface;
    // The reply namespace is not opened by a using directive: Scene would then be ambiguous.
    // Delete exists only as a reply struct, so it is listed by its full path.
    Register<Scene::FriendHandler::InitFriendsList, Scene::FriendHandler::SendAddFriendMsg,
             Scene::FriendHandler::ReplyAddFriendInvitation, Scene::FriendHandler::DeleteUserFriend,
             Scene::FriendHandler::Chat, Scene::FriendHandler::SendFriendGameInvitation,
             Scene::FriendHandler::CancelFriendGameInvitation, Scene::FriendHandler::ReplyFriendGameInvitation,
             Protocol::ServerResponseInterFace::SceneConnector::FriendHandler::Delete,
             SceneConnector::FriendHandler::Search, SceneConnector::FriendHandler::GetRecommendFriendList,
             Chat::ChatHandler::JoinTrumpetChannel, Chat::ChatHandler::UseTrumpet, OnChat, OnReceiveAddFriendInvitation,
             OnReceiveReplyAddFriendInvitation, OnReceiveFriendGameInvitation, OnReceiveCancelFriendGameInvitation,
             OnReceiveDeleteUserFriend, OnReceivedTrumpet, OnAddedFriend>();
}

}  // namespace ZQ
