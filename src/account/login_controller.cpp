/*
 * Sends a guest login under the device's identifier and passes the reply's code on as a
 * LoginCallback event, whatever the code.
 */
#include "account/login_controller.h"

#include "core/base/event_mgr.h"
#include "engine/host.h"
#include "net/messages/login.h"

namespace ZQ {

void LoginController::BeginLogin() {
    PomeloMsgSender::SendGuestLogin(1, engine::DeviceIdentifier(), "Android", Constant::REGION, [](const auto& reply) {
        EventMgr::instance->TriggerAction(EventName::LoginCallback, reply.code);
    });
}

}  // namespace ZQ
