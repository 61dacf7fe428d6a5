/*
 * Draws a developer panel whose buttons ask the server for test gifts and open the forum. The gift
 * requests carry the account's token and go through one template, which finds the route from the
 * request's type.
 */
#include "game/account/main_ui_test.h"

#include "base/json.h"
#include "base/zq_logger.h"
#include "engine/developer.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/core/ui/controllers.h"
#include "game/social/forum/forum_controller.h"
#include "net/http/http_helper.h"
#include "net/http/http_messages.h"
#include "net/message_mapper.h"
#include "net/registry.h"

namespace ZQ {
namespace {

// Request must name its Reply type, and that type needs a code and an error.
template <class Request>
void PostTestRequest(const Request& request) {
    const auto onReply = [](const std::optional<std::string>& text) {
        const auto reply = FromJson<typename Request::Reply>(text.value_or(""));
        // Code 1 means success. A text that cannot be parsed gives no reply and is passed over
        // without a log entry.
        if (reply && reply->code != 1) ZQLogger::LogError(LogModule::Login, reply->error);
    };
    const Route route = RouteOf<Request>();
    HttpHelper::Instance()->HTTPPost(std::string(route.name), WriteRequest(route, &request), onReply);
}

void OpenTestForum() {
    if (ForumController::instance) return;
    MakeController<ForumController>().Init();
    MainUIController::instance->HideUI();
}

}  // namespace

void MainUITest::Started() {
    engine::Developer::Panel(this, [this] { Draw(); });
}

void MainUITest::Draw() {
    namespace Gifts = Protocol::HTTPRequest::Test;
    using engine::Developer::Button;
    // OpenTestForum relies on this test when it hides the main window through the hub.
    if (!MainUIController::instance) return;
    // Toggle is drawn before the early return, so a folded panel can be unfolded again.
    if (Button("Toggle")) _isShown = !_isShown;
    if (!_isShown) return;
    if (Button("GetCard")) PostTestRequest(Gifts::GetTestCard{Accout::token()});
    if (Button("500Gold")) PostTestRequest(Gifts::GetTestGold{Accout::token(), 500});
    if (Button("500Diamond")) PostTestRequest(Gifts::GetTestJewel{Accout::token(), 500});
    if (Button("Forum")) OpenTestForum();
}

}  // namespace ZQ
