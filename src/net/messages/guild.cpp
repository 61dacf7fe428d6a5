/*
 * Hands the guild requests and pushes, and one reply struct, to Register as a list of types, with
 * nothing created or stored here.
 */
#include "net/messages/guild.h"

#include "net/registry.h"

namespace ZQ {

void RegisterGuildMessages() {
    using namespace Protocol::ServerInterFace;
    using namespace Protocol::ServerPushInterface;
    // SetAnnouncement needs its full path because it is declared only among the replies. For the
    // other handlers, Scene and SceneConnector resolve to the requests through the first using
    // directive; the three unqualified names at the end are pushes, found through the second. A
    // message type missing from this list is not part of the call, even if its struct and sender
    // compile.
    Register<
        Protocol::ServerResponseInterFace::Scene::UnionHandler::SetAnnouncement, Scene::UnionHandler::InitUnion,
        Scene::UnionHandler::GetOwnUnionMembers, Scene::UnionHandler::GetChatHistory, Scene::UnionHandler::SendChatMsg,
        Scene::UnionHandler::BegCard, Scene::UnionHandler::GiveCard, Scene::UnionHandler::GetBegCardInfo,
        Scene::UnionHandler::AcquireCardsDonatedToMe, Scene::UnionHandler::SetSomebodyPosition,
        Scene::UnionHandler::ConfigUnion, Scene::UnionHandler::ShareRecord, Scene::UnionHandler::HandleApplyMsg,
        Scene::UnionHandler::SendUnionGameInvitation, Scene::UnionHandler::CancelUnionGameInvitation,
        Scene::UnionHandler::AcceptUnionGameInvitation, Scene::UnionHandler::GetState, Scene::UnionHandler::SetIntegral,
        SceneConnector::UnionHandler::GetRecommendedUnions, SceneConnector::UnionHandler::CreateUnion,
        SceneConnector::UnionHandler::SearchUnions, SceneConnector::UnionHandler::GetUnionDetail,
        SceneConnector::UnionHandler::GetOtherUnionMembers, SceneConnector::UnionHandler::JoinUnion,
        SceneConnector::UnionHandler::ExitUnion, SceneConnector::UnionHandler::KickMember,
        Scene::UnionBattleHandler::GetUnionBattleInfo, OnReceiveUnionMsg, OnAcceptEnterUnion, OnIsKickedFromUnion>();
}

}  // namespace ZQ
