/*
 * Turns a request into JSON, posts it and builds the reply object that its route names. Send does
 * the conversions on both sides, while DoSend handles the wait message and replaces a missing
 * reply by one with code 404, so a failed transport takes the same path as an answer.
 */
#include "net/http/http_msg_sender.h"

#include "base/json.h"
#include "base/log.h"
#include "net/http/http_helper.h"
#include "net/message_mapper.h"

namespace ZQ::HttpMsgSender {

void DoSend(const std::string& route, const std::string& json, std::function<void(const std::string&)> callback,
            bool openWaitMsg) {
    if (openWaitMsg) NetHost::instance->OpenWaitMsg();
    HttpHelper::Instance()->HTTPPost(
        route, json, [callback = std::move(callback), openWaitMsg](const std::optional<std::string>& reply) {
            // Closed before the callback runs, so a callback that sends again opens its own.
            if (openWaitMsg) NetHost::instance->CloseWaitMsg();
            callback(reply.value_or(R"({"code":404,"error":"IDS_Common_ServerBusy"})"));
        });
}

void Test404(const std::function<void(const std::string&)>& callback) {
    const Scene::BoxList request{NetHost::instance->player().token};
    const Route route = RouteOf<Scene::BoxList>();
    if (callback) callback(R"({"code":404})");
    NetHost::instance->ShowHttpError(std::string(route.name), WriteRequest(route, &request), callback);
}

void Send(const Route& route, const void* request, std::function<void(const void*)> callback) {
    DoSend(
        std::string(route.name), WriteRequest(route, request),
        [route, callback = std::move(callback)](const std::string& json) {
            const auto reply = route.answer.make();
            std::string error;
            if (!FromJson(json, route.answer.type(), reply.get(), error))
                return EngineLog("unreadable reply to ", route.name, ": ", error);
            // The object belongs to this lambda; a callback copies what it wants to keep.
            callback(reply.get());
        },
        !(route.flags & Protocol::Quiet));
}

}  // namespace ZQ::HttpMsgSender
