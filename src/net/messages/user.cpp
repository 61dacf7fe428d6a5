/*
 * Hands the request types of the user, scene, skin and feedback handlers to Register in one call,
 * together with UpdatePassword, which is declared only as a reply and carries its own route.
 */
#include "net/messages/user.h"

#include "net/registry.h"

namespace ZQ {

void RegisterUserMessages() {
    using namespace Protocol::ServerInterFace::SceneConnector;
    Register<
        UserHandler::UserDetail, UserHandler::UpdatePortrait, UserHandler::UpdateNickname, UserHandler::GetKnapsackInfo,
        Protocol::ServerResponseInterFace::SceneConnector::UserHandler::UpdatePassword,
        UserHandler::GetRestUpdateNicknameCount, SceneHandler::Main, SkinHandler::GetCrystalSkinList,
        SkinHandler::SetGlobalBattleSkinId, FeedbackHandler::Feedback, FeedbackHandler::GetRestFeedbackCountToday>();
}

}  // namespace ZQ
