/*
 * Puts the login requests into the message registry.
 */
#include "net/messages/login.h"

#include "net/registry.h"

namespace ZQ {

void RegisterLoginMessages() {
    using namespace Protocol::ServerInterFace::SceneConnector;
    // The handler prefixes have to stay: UserHandler::Register is a message, whereas the bare
    // Register is the function called here.
    Register<QuickLoginHandler::VerifyDeviceVersion, QuickLoginHandler::CheckWhiteList,
             QuickLoginHandler::AppleLoginWithUniqueID, QuickLoginHandler::ThirdPartyLogin,
             QuickLoginHandler::VerifyGameCenterToken, QuickLoginHandler::BindThirdPartyAccount, UserHandler::Login,
             UserHandler::Register>();
}

}  // namespace ZQ
