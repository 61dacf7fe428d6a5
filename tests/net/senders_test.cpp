// What senders put into their requests where that is not simply what they are given.

#include "core/base/json.h"
#include "net/messages/card.h"
#include "net/messages/fight.h"
#include "net/messages/login.h"
#include "net/messages/tower.h"
#include "net/messages/training.h"
#include "net_fixture.h"

namespace ZQ {
namespace {

using namespace PomeloMsgSender;

class Senders : public NetTest {
protected:
    // One server for both connections; it answers look-ups with itself and everything else with success.
    Senders()
        : server([this](PomeloServer& to, int connection, const Message& message) {
              const Route& route = *FindRoute(message.route);
              std::string reply = R"({"code":1})";
              if (message.route.starts_with("gate."))
                  reply = Str(R"({"code":1,"host":"127.0.0.1","port":)", to.port(), "}");
              else
                  queue.RecvMsg([this, body = message.body] { sent.push_back(body); });
              std::string error;
              const auto record = route.answer.make();
              FromJson(reply, route.answer.type(), record.get(), error);
              if (message.type == MessageType::Request)
                  to.Reply(connection, message.id, WriteReply(route, record.get()));
          }) {
        PomeloStatueMgr::SetGateServer({server.address()});
        for (const auto type : {PomeloClientType::SceneServer, PomeloClientType::FightServer}) {
            bool connected = false;
            PomeloStatueMgr::ConnectServer(type, [&](const PomeloResult& result) { connected = result.code == 1; });
            EXPECT_TRUE(Until([&] { return connected; }));
            PomeloStatueMgr::SetClientState(type, PomeloClientState::Connected);
        }
    }

    // The body that leaves, without the route.
    std::string Body(const std::function<void()>& send) {
        sent.clear();
        send();
        if (!Until([&] { return !sent.empty(); })) return "nothing";
        return sent[0].substr(std::min(sent[0].find(',') + 1, sent[0].size()));
    }

    std::vector<std::string> sent;
    TestServer server;
};

TEST_F(Senders, FillWhatTheirCallersDoNotGive) {
    using namespace Protocol;
    EXPECT_EQ(Body([] { SendRegister("ann", "digest", "Taiwan", "Android", nullptr); }),
              R"("username":"ann","password":"digest","region":"China","cFrom":"Android","appVersion":""})");
    EXPECT_EQ(Body([] { SendReconnectFightChannel("token", nullptr); }), R"("numberID":17})");
    EXPECT_EQ(Body([] { SendEndTowerClimb(nullptr); }), R"("userGrade":3})");
    EXPECT_EQ(Body([] { SendGameOver(4, 900, true); }), R"("gameResult":4,"endFrame":900,"isAsAI":1})");
    EXPECT_EQ(Body([] { SendCreateBattleCardGroup(2, nullptr); }), R"("groupID":2,"cardsList":null})");
    EXPECT_EQ(Body([] { SendSetBattleCardGroup(2, {1, 101}, nullptr); }), R"("groupID":2,"cardsList":[1,101]})");
}

TEST_F(Senders, HandTheValueOfTheirCallToTheCallback) {
    std::vector<int> kept;
    for (int stars = 1; stars < 4; ++stars)
        SendFinishTraining(1, 2, stars, [&](const auto&, int value) { kept.push_back(value); });
    ASSERT_TRUE(Until([&] { return kept.size() == 3; }));
    EXPECT_EQ(kept, (std::vector<int>{1, 2, 3}));
}

}  // namespace
}  // namespace ZQ
