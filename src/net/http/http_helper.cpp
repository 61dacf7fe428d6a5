/*
 * Sends JSON to the game's servers and hands the deciphered reply to a callback. HTTPPost and
 * HTTPGet both end in Send, which gives the transport a closure around Deliver. A posted text is
 * enciphered into the msg field of an Envelope, and a reply has to come back in the same shape.
 * Instance() returns the helper that was constructed last.
 */
#include "net/http/http_helper.h"

#include "base/http_client.h"
#include "base/json.h"
#include "base/log.h"
#include "base/setting.h"
#include "net/aes128_helper.h"
#include "net/msg_recver.h"

namespace ZQ {
namespace {

struct Envelope {
    std::string msg;  // ciphertext
};
BOOST_DESCRIBE_STRUCT(Envelope, (), (msg))

const std::string& GuessKey() {  // shared with the servers
    // Read once, at the first request or reply that needs it; a later change of the setting has no
    // effect until the next start.
    static const std::string key = Setting("httpKey", "toytable202400");
    return key;
}

void Deliver(const std::string& interfaceString, const HttpAnswer& answer, const HttpHelper::Callback& callback) {
    if (!answer.error.empty()) {
        EngineLog("no reply to ", interfaceString, ": ", answer.error);
        return callback(std::nullopt);
    }
    // Parsing the envelope and deciphering its msg can each fail; both cases leave reply empty.
    const auto envelope = FromJson<Envelope>(answer.body);
    const auto reply = envelope ? AES128Helper::Decrypt(envelope->msg, GuessKey()) : std::nullopt;
    if (!reply) return EngineLog("unreadable reply to ", interfaceString);
    callback(reply);
}

}  // namespace

HttpHelper::HttpHelper() : _url(Setting("httpServer")) { _instance = this; }

HttpHelper::~HttpHelper() {
    // A newer helper may already hold the slot, and clearing it then would drop that one.
    if (_instance == this) _instance = nullptr;
}

void HttpHelper::HTTPPost(const std::string& interfaceString, const std::string& jsonString, Callback callback) {
    Send(interfaceString, ToJson(Envelope{AES128Helper::Encrypt(jsonString, GuessKey())}),
         "application/json; charset=utf-8", std::move(callback));
}

void HttpHelper::HTTPGet(const std::string& interfaceString, Callback callback) {
    Send(interfaceString, "", "", std::move(callback));
}

void HttpHelper::Send(const std::string& interfaceString, std::string body, std::string contentType,
                      Callback callback) {
    const auto post = [](std::function<void()> action) { PomeloMsgRecver::instance->RecvMsg(std::move(action)); };
    // Name and callback are captured by value, because the answer comes after the caller's
    // arguments are gone.
    auto done = [interfaceString, callback = std::move(callback)](const HttpAnswer& answer) {
        Deliver(interfaceString, answer, callback);
    };
    // Posted instead of called, so that the callback never runs inside the call. The non-empty
    // error makes Deliver pass on an empty reply.
    if (_url.empty()) return post([done] { done({"", "no server is set"}); });
    if (!_client) _client = std::make_unique<HttpClient>(post);
    _client->Send({.url = GetRealURL(interfaceString), .body = std::move(body), .contentType = std::move(contentType)},
                  std::move(done));
}

}  // namespace ZQ
