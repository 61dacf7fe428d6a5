/*
 * Carries sign-in, sign-out and role events to the host as text calls, roles as JSON, and reports
 * the outcome to the one listener. Of the host's answers only the one to a sign-in is looked at.
 */
#include "game/account/channel_sdk.h"

#include "base/json.h"
#include "engine/engine.h"
#include "engine/host.h"

namespace ZQ {
namespace {

std::string TellChannel(const char* method, std::vector<std::string> arguments = {}) {
    return engine::Host::Current().Call({"ChannelSDK", method, std::move(arguments)});
}

}  // namespace

void ChannelSDK::Login() {
    // The host is asked here, while the captures are built; only the listener's call waits for the
    // posted task. An empty answer is success.
    engine::Engine::Post([listener = _listener, error = TellChannel("Login")] {
        if (!listener) return;
        if (error.empty())
            listener->onLoginSuccess({.uid = engine::DeviceIdentifier()});
        else
            listener->onLoginFailed(error);
    });
}

void ChannelSDK::Logout() {
    TellChannel("Logout");
    if (_listener) _listener->onLogoutSuccess();
}

void ChannelSDK::Exit() {
    if (_listener)
        _listener->onExitSuccess();
    else
        ExitGame();
}

void ChannelSDK::ExitGame() { engine::Engine::Quit(); }

void ChannelSDK::EnterGame(const GameRoleInfo& role) { TellChannel("EnterGame", {ToJson(role)}); }

void ChannelSDK::CreateRole(const GameRoleInfo& role) { TellChannel("CreateRole", {ToJson(role)}); }

void ChannelSDK::UpdateRole(const GameRoleInfo& role) { TellChannel("UpdateRole", {ToJson(role)}); }

}  // namespace ZQ
