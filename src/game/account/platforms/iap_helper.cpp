/*
 * Obtains a WeChat handle from the host for the app ID in the settings and registers the app with
 * it. LoginController passes the handle on when it starts a full WeChat login.
 */
#include "game/account/platforms/iap_helper.h"

#include "base/setting.h"
#include "base/zq_logger.h"
#include "engine/host.h"

namespace ZQ {

std::string IAPHelper::CommonSettings::WXAppID() { return Setting("weChatAppID"); }

std::string IAPHelper::WXApi() {
    engine::Host& host = engine::Host::Current();
    const std::string appID = CommonSettings::WXAppID();
    std::string api = host.Call({"WXAPIFactory", "createWXAPI", {"currentActivity", appID, "false"}});
    // The result of the registration is only logged; the handle is returned either way.
    const std::string registered = host.Call({"WXApi", "registerApp", {api, appID}});
    ZQLogger::Log(LogModule::Login, "register res is ", registered);
    return api;
}

}  // namespace ZQ
