#include "game/account/login_controller.h"

#include "base/event_mgr.h"
#include "base/json.h"
#include "base/text.h"
#include "data/ids_helper.h"
#include "engine/host.h"
#include "game/core/assets/version_update_ui.h"
#include "game/core/dialogs/network_error_ui.h"
#include "game/core/dialogs/server_not_run.h"
#include "game/core/ui/ui_manager.h"
#include "net/messages/login.h"

namespace ZQ {
namespace {

struct ServerMessage {
    std::string content, title;
};
BOOST_DESCRIBE_STRUCT(ServerMessage, (), (content, title))

}  // namespace

void LoginController::BeginLogin() {
    PomeloMsgSender::SendGuestLogin(1, engine::DeviceIdentifier(), "Android", Constant::REGION, [](const auto& reply) {
        EventMgr::instance->TriggerAction(EventName::LoginCallback, reply.code);
    });
}

void LoginController::ShowLoginFailedBox() {
    ShowBtnGroup();
    UIManager::OpenUI(Str(Constant::UI_MAINUI_PATH, NetworkErrorLoginFailed::UI_NAME), true);
}

void LoginController::HandleBigVersionUpdate(const std::string& url) {
    const std::string path = Str(Constant::UI_LOGIN_PATH, VersionBigUpdateUI::UI_NAME);
    if (auto* window = UIManager::Open<VersionBigUpdateUI>(path, true)) {
        window->SetBigVersionUsl(url);
        window->SetPromptNote(IDSHelper::GetText("IDS_Update_Client"), IDSHelper::GetText("IDS_Update_Client_Title"));
    }
}

void LoginController::HandleServerNotRun(const std::string& msg) {
    const auto message = FromJson<ServerMessage>(msg).value_or(ServerMessage{});
    if (auto* window = UIManager::Open<ServerNotRun>(Str(Constant::UI_LOGIN_PATH, ServerNotRun::UI_NAME), true))
        window->SetPromptNote(message.content, message.title);
}

}  // namespace ZQ
