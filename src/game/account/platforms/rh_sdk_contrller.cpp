/*
 * Turns each operation of the second channel into a named call on the host's activity. The calls
 * return no outcome to the caller, except for the channel type; outcomes reach RhSDKListener
 * separately. Login also leaves its login way with that listener.
 */
#include "game/account/platforms/rh_sdk_contrller.h"

#include "base/text.h"
#include "base/zq_logger.h"
#include "engine/host.h"
#include "game/account/platforms/rh_sdk_listener.h"

namespace ZQ {
namespace {

std::string CallRhActivity(const char* method, std::vector<std::string> arguments = {}) {
    return engine::Host::Current().Call({"com.tarnwick.ZQ.ZQRhsdkActivity", method, std::move(arguments)});
}

}  // namespace

// The object is built at the first call and is the same one ever after, so RhNeedLoadFromDisk is
// shared by all callers.
RhSDKContrller& RhSDKContrller::Instance() {
    static RhSDKContrller instance;
    return instance;
}

void RhSDKContrller::Init() {
    ZQLogger::Log(LogModule::Login, "Init RhSDK");
    InitSDK();
}

void RhSDKContrller::InitSDK() {
    ZQLogger::Log(LogModule::Login, "After init RhSDK ");
    CallRhActivity("InitSDK");
}

void RhSDKContrller::Login(const std::string& loginWay) {
    ZQLogger::Log(LogModule::Login, "RhSdk Login");
    CallRhActivity("Login");
    // The listener keeps the way and sends it along with a later login success; without a listener
    // it is dropped.
    if (RhSDKListener::instance) RhSDKListener::instance->loginWay(loginWay);
}

void RhSDKContrller::CreatRole(const std::string& roleId, const std::string& roleName) {
    CallRhActivity("CreatRole", {roleId, roleName});
}

void RhSDKContrller::Enter(const std::string& roleId, const std::string& roleName) {
    CallRhActivity("EnterGame", {roleId, roleName});
}

void RhSDKContrller::Exit() { CallRhActivity("Exit"); }

void RhSDKContrller::Logout() { CallRhActivity("Logout"); }

int RhSDKContrller::GetCurrentChannelType() {
    // A reply that is no number, such as an empty one, counts as channel type 0.
    return ParseNumber<int>(CallRhActivity("GetCurrentChannelType")).value_or(0);
}

}  // namespace ZQ
