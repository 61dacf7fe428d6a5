// Senders whose arguments come in another order than the fields they fill, or fill none.

#include "base/json.h"
#include "net/messages/activity.h"
#include "net/messages/friend.h"
#include "net/messages/guild.h"
#include "net/messages/history.h"
#include "net/messages/look_up.h"
#include "net/messages/mail.h"
#include "net/messages/shop.h"
#include "net_fixture.h"

namespace ZQ {
namespace {

using namespace PomeloMsgSender;
using GetSceneConnector = Gate::GateHandler::GetSceneConnector;

// Takes note of every request and calls it a success.
class Senders : public NetTest {
protected:
    Senders() {
        // With a gate given at once the version server is skipped, so this server need not answer
        // for it.
        PomeloStatueMgr::SetGateServer({server.address()});
        bool connected = false;
        PomeloStatueMgr::ConnectServer(PomeloClientType::SceneServer,
                                       [&](const PomeloResult& result) { connected = result.code == 1; });
        // The callback writes to a local variable, so the constructor waits here until it has run.
        EXPECT_TRUE(Until([&] { return connected; }));
        // Requests are turned away until the state says connected.
        PomeloStatueMgr::SetClientState(PomeloClientType::SceneServer, PomeloClientState::Connected);
    }

    TestServer server{[this](PomeloServer& to, int connection, const Message& message) {
        // Answered first and not noted, so asked holds only what the senders send.
        if (message.route == GetSceneConnector::InterfaceName)
            return TestServer::Reply<GetSceneConnector>(to, connection, message, {{1}, "127.0.0.1", server.port()});
        const Route& route = *FindRoute(message.route);
        std::string error;
        const auto request = ReadRequest(route, message.body, error);
        // The request is read by its route and written again as JSON, so the test compares the
        // fields that really arrived. The note is queued before the reply leaves.
        queue.RecvMsg([this, json = ToJson(route.request.type(), request.get())] { asked.push_back(json); });
        const Protocol::PlainReply success{1};
        // The reply is written as a PlainReply whatever the route expects, so every sender gets
        // code 1 and no further fields.
        to.Reply(connection, message.id, WriteReply({.answer = {&TypeOf<Protocol::PlainReply>}}, &success));
    }};
    // kept holds what a sender hands back to its callback besides the reply.
    std::vector<std::string> asked, kept;

    // Makes a callback that ignores the reply and joins the other values into one text. With no
    // values it still adds an empty text, so the test can see that it ran.
    template <class... Kept>
    auto Keep() {
        return [this](const auto&, const Kept&... values) { (kept.push_back(Str(values...))); };
    }
};

TEST_F(Senders, PutEveryArgumentInItsPlace) {
    struct Model {
        // All values differ, so a field filled from the wrong member shows up in the JSON.
        int cardID = 7, boxId = 8, goldOutput = 9, consortiaID = 10;
        int activityId() const { return 11; }
    };
    const auto model = std::make_shared<Model>();
    using ModelPointer = std::shared_ptr<Model>;
    // Compares the pointers, so the callback has to get the very model that was passed in and not
    // a copy.
    const auto same = [&](const auto&, const ModelPointer& back) { kept.push_back(back == model ? "model" : "?"); };
    // SendGetTVList(6, 2) shows the turned order: the 6 becomes gameMode and the 2 grade, while
    // top is 20 without being passed. userGrade 3 comes from the host's player. The -1 of the chat
    // message and the 17 of the invitation reply fill no field, so they must not appear.
    const struct {
        std::function<void()> send;
        std::string json, kept;
    } cases[] = {
        {[&] { SendGetShopData(Keep<bool>(), true); }, "{}", "true"},
        {[&] { SendBuyShopCard(model, 10, same); }, R"({"cardId":7,"count":10})", "model"},
        {[&] { SendBuyShopBox(model, same); }, R"({"boxId":8})", "model"},
        {[&] { SendBuyShopGold(model, same); }, R"({"goldOutput":9,"userGrade":3})", "model"},
        {[&] { SendBuyActivityPacks(model, same); }, R"({"activityId":11,"userGrade":3})", "model"},
        {[&] { SendAcquireGradeFundReturn(5, Keep<int>()); }, R"({"userGrade":3,"fundGrade":5})", "5"},
        {[&] { SendGetTVList(6, 2, Keep<>()); }, R"({"grade":2,"top":20,"gameMode":6})", ""},
        {[&] { SendSetSomeBodyPosition(17, ConsortiaPosition::Pioneer, Keep<>()); },
         R"({"targetPosition":3,"targetNumberID":17})", ""},
        {[&] { SendHandleApplyJoinMsg(1, 17, "12", Keep<std::string>()); }, R"({"isAgree":1,"applicantNumberID":17})",
         "12"},
        {[&] { SendCheckConsortiaDetailInfo(model, same); }, R"({"unionID":10})", "model"},
        {[&] { SendGetOtherConsortiaMembersList(model, same); }, R"({"unionID":10})", "model"},
        {[&] { SendConcortiaChatMessage("hello", -1, Keep<>()); }, R"({"content":"hello"})", ""},
        {[&] { SendReplyGameInvitation(1, 17, Keep<>()); }, R"({"accept":1})", ""},
        {[&] { SendReadMail(2, "99", model, same); }, R"({"type":2,"registerTime":"99"})", "model"},
        {[&] { SendGetMailAward(2, "99", model, same); }, R"({"type":2,"registerTime":"99"})", "model"},
        {[&] { SendGetAnnouncementList(Keep<>(), "Offical", 4); },
         R"({"thirdPartyPlatform":"Offical","channelType":4})", ""},
    };
    for (const auto& [send, json, value] : cases) {
        asked.clear();
        kept.clear();
        send();
        // The callback runs after the reply, and the note of the request was queued before that,
        // so asked is complete once kept is filled.
        ASSERT_TRUE(Until([&] { return !kept.empty(); })) << json;
        // The exact comparison also fails if a sender sends its request twice.
        EXPECT_EQ(asked, std::vector<std::string>{json});
        EXPECT_EQ(kept, std::vector<std::string>{value}) << json;
    }
}

}  // namespace
}  // namespace ZQ
