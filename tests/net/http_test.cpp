/*
 * Runs the HTTP sender against a small server in the same process and looks at both ends: what
 * arrives there and what the callbacks, the host and the log get. The server's thread answers with
 * the current reply and passes each request through the queue, so the list of requests is not
 * touched from two threads. Tests therefore wait with Until before they look at a result.
 */
#include "http_answerer.h"
#include "net/aes128_helper.h"
#include "net/http/http_helper.h"
#include "net/http/http_msg_sender.h"
#include "net_fixture.h"

namespace ZQ {
namespace {

const char* const key = "toytable202400";

// The cipher text consists of hexadecimal digits, so it needs no escaping inside the JSON.
std::string Sealed(const std::string& json) { return R"({"msg":")" + AES128Helper::Encrypt(json, key) + "\"}"; }

class Http : public NetTest {
protected:
    Http() {
        // Differs from the "given" that the tests pass in, so that a request shows which of the
        // two tokens it carries.
        host.who.token = "own";
        http.URL(server.url());
    }

    // The server's thread reads this without a lock, so a test changes it only between requests.
    // It stands before the server in order to exist when that thread starts.
    std::string reply = Sealed(R"({"code":1})");  // all that the server answers; empty: an error status
    std::vector<HttpAnswerer::Request> asked;
    HttpAnswerer server{[this](const HttpAnswerer::Request& request) {
        // The request is copied, since the reference ends with the call while the queued work runs
        // later.
        queue.RecvMsg([this, request] { asked.push_back(request); });
        return reply.empty() ? HttpAnswerer::Reply("500 Broken", 2, "{}") : HttpAnswerer::Success(reply);
    }};
    HttpHelper http;

    std::string AskedJson(std::size_t index) {  // what the request holds inside
        const std::string& body = asked.at(index).body;
        EXPECT_EQ(body.substr(0, 8) + body.substr(body.size() - 2), R"({"msg":""})");
        // The wrapper takes 8 characters in front and 2 behind, together the 10 that are
        // subtracted.
        return AES128Helper::Decrypt(body.substr(8, body.size() - 10), key).value_or("not enciphered");
    }
};

TEST_F(Http, RequestsTravelEncipheredAndKeepTheirOffer) {
    reply = Sealed(R"({"code":1,"nextCostGold":20,"nextTenCostGold":190})");
    struct Offer {
        int cardID;
    };
    const auto offer = std::make_shared<Offer>(Offer{42});
    int replies = 0;
    HttpMsgSender::SendBuyShopCard("given", offer, 10, [&](const auto& got, const std::shared_ptr<Offer>& kept) {
        EXPECT_EQ(got.nextTenCostGold, 190);
        // Compares the pointers: the callback must get the very object that was handed in, not a
        // copy.
        EXPECT_EQ(kept, offer);
        ++replies;
    });
    EXPECT_EQ(host.calls, std::vector<std::string>{"open"});
    ASSERT_TRUE(Until([&] { return replies == 1; }));
    EXPECT_EQ(host.calls, (std::vector<std::string>{"open", "close"}));
    EXPECT_EQ(asked[0].path(), "/shop/buyShopCard");
    EXPECT_NE(asked[0].head.find("\r\nContent-Type: application/json; charset=utf-8\r\n"), std::string::npos);
    // The card number 42 travels as text but the count as a number, and the token is the one
    // passed in. The shop list below sends the host's token although it is given one too.
    EXPECT_EQ(AskedJson(0), R"({"InterfaceName":"shop/buyShopCard","token":"given","cardId":"42","count":10})");

    HttpMsgSender::SendGetShop("given", [&](const auto&) { ++replies; });
    ASSERT_TRUE(Until([&] { return replies == 2; }));
    EXPECT_EQ(AskedJson(1), R"({"InterfaceName":"shop/getList","token":"own"})");

    host.calls.clear();
    HttpMsgSender::SendGetUpdateInfo("given", [&](const auto&) { ++replies; });
    ASSERT_TRUE(Until([&] { return replies == 3; }));
    // Asking for the update neither opens nor closes anything at the host.
    EXPECT_TRUE(host.calls.empty());
}

TEST_F(Http, FailuresAnswerOnceAndNonsenseNever) {
    std::vector<std::string> replies;
    const auto ask = [&] {
        HttpMsgSender::SendSign("given", [&](const auto& got) { replies.push_back(Str(got.code, " ", got.error)); });
    };
    reply = "";
    ask();
    ASSERT_TRUE(Until([&] { return !replies.empty(); }));
    http.URL("");
    ask();
    EXPECT_EQ(replies.size(), 1u);  // never inside the call
    ASSERT_TRUE(Until([&] { return replies.size() == 2; }));
    // The caller sees 404 in both cases, even though the server's status was 500.
    EXPECT_EQ(replies, std::vector<std::string>(2, "404 IDS_Common_ServerBusy"));

    http.URL(server.url());
    log.clear();
    std::size_t lines = 0;
    // The samples fail one step later each time: no JSON, no msg, no cipher text, no JSON under
    // the cipher, and a member of the wrong type.
    for (const std::string& nonsense : {std::string("<html>secret"), std::string("{}"), std::string(R"({"msg":"ab"})"),
                                        Sealed("secret"), Sealed(R"({"code":"secret"})")}) {
        reply = nonsense;
        ask();
        // No callback comes for these, so the new log line is the only sign that the reply has
        // been dealt with.
        ASSERT_TRUE(Until([&] { return log.size() == lines + 1; })) << nonsense;
        EXPECT_NE(log[lines].find("unreadable reply to signIn/signInToday"), std::string::npos);
        EXPECT_EQ(log[lines++].find("secret"), std::string::npos);
    }
    EXPECT_EQ(replies.size(), 2u);
}

TEST_F(Http, TheDrillOpensTheErrorBox) {
    std::string got;
    // Answers inside the call, unlike real requests, so there is nothing to wait for.
    HttpMsgSender::Test404([&](const std::string& json) { got = json; });
    EXPECT_EQ(got, R"({"code":404})");
    EXPECT_EQ(host.calls,
              std::vector<std::string>{R"(http error scene/boxList {"InterfaceName":"scene/boxList","token":"own"})"});
}

}  // namespace
}  // namespace ZQ
