// The game loses its server at any moment and comes back.

#include <random>

#include "base/event_mgr.h"
#include "data/constant.h"
#include "net/custom_pomelo_client.h"
#include "net/scene_pomelo_client_helper.h"
#include "server_fixture.h"

namespace ZQ {
namespace {

// Drives the scene connection through cut cables, refused logins and a port that does not answer,
// and checks which calls reach the host. The helper starts an attempt, the host logs in or writes
// down a call, and a lost connection plans the next attempt in guest.waits. The tests run these
// planned attempts from inside Until, so no real delay passes. Client states and addresses are
// static, so the fixture sets them anew for each test and clears the clients after it.
constexpr auto scene = PomeloClientType::SceneServer;

// Takes one gold and answers with what is left, so the answers themselves show whether a payment
// was doubled or moved: 999, 998, 997 and so on.
struct Pay {
    static constexpr std::string_view InterfaceName = "scene.testHandler.pay";
    static constexpr auto flags = Protocol::Resend;
    struct Reply : Protocol::PlainReply {
        int left = 0;
    };
    // Drawn when the object is made, so two payments differ in it.
    int reportNumber = Protocol::NewReportNumber();
};
BOOST_DESCRIBE_STRUCT(Pay::Reply, (Protocol::PlainReply), (left))
BOOST_DESCRIBE_STRUCT(Pay, (), (reportNumber))

// Does what the game does, but never waits: a loss leads to an attempt, passed checks to the login of a guest.
class Guest : public RecordingHost {
public:
    void Disconnect(PomeloClientType type, const std::string& reason) override {
        // A closing with this reason is passed over before the state changes, so it plans no
        // attempt.
        if (reason == Constant::autoDisconnectGateReason) return;
        PomeloStatueMgr::SetClientState(type, PomeloClientState::Disconneted);
        ScenePomeloClientHelper::instance->ReconnectDelay(2);
    }
    void BeginLogin() override {
        PomeloMsgSender::SendGuestLogin(1, "ann", "Android", "China", [](const auto& reply) {
            // Requests kept from the lost connection go out again before the listeners learn of
            // the login.
            PomeloStatueMgr::GetPomeloClient(scene)->DoReSend();
            EventMgr::instance->TriggerAction(EventName::LoginCallback, reply.code);
        });
    }
};

class Reconnect : public ServerTest {
protected:
    Reconnect() {
        Connectable(true);
        // The initializer of a static local runs once per process, for the first test only. The
        // handler outlives that fixture and so captures nothing of it.
        static const bool registered = [] {
            Register<Pay>();
            Server::Handle<Pay>([](Server::Session& session, const Pay&) -> Pay::Reply {
                return {Server::Done, --session.account->info.gold};
            });
            return true;
        }();
        (void)registered;
    }
    // Runs before the members are destroyed, so the clients are cleared while guest and helper
    // still exist.
    ~Reconnect() override { PomeloStatueMgr::Clear(); }

    void Connectable(bool is) {
        PomeloStatueMgr::SetGateServer({});
        PomeloStatueMgr::ClearConnectorIP();
        PomeloStatueMgr::Clear();
        PomeloStatueMgr::SetVersionServer({{"127.0.0.1", is ? server.port() : 1}});
    }
    // What the server says to this version of the game.
    void Decide(int code, const std::string& text = "") {
        server.Do([&](Server::World& world) {
            // Code 1 takes the override away, so the server's own handler answers again; another
            // code is refused with that code and text.
            const auto kind = code == 1 ? Server::Override::Kind::None : Server::Override::Kind::Refuse;
            world.overrides["sceneConnector.quickLoginHandler.verifyDeviceVersion"] = {kind, code, text};
        });
    }
    // Attempts that were planned begin at once. Their number until something else holds.
    int AttemptsUntil(const std::function<bool()>& holds) {
        int attempts = 0;
        EXPECT_TRUE(Until([&] {
            // Asked before the planned attempts run, so a test can stop while one is still
            // waiting.
            if (holds()) return true;
            // The list is emptied before the loop because an attempt may plan the next one, which
            // then runs on a later pass.
            for (const auto& attempt : std::exchange(guest.waits, {})) {
                ++attempts;
                attempt();
            }
            return false;
        }));
        return attempts;
    }
    bool Heard(const std::string& call) const {
        return std::find(guest.calls.begin(), guest.calls.end(), call) != guest.calls.end();
    }

    EventMgr events;
    Guest guest;
    ScenePomeloClientHelper helper;
};

TEST_F(Reconnect, WhateverIsCutOffIsBookedOnceAndInItsOrder) {
    // The fixed seed gives the same rounds and cuts in each run.
    std::mt19937 random(1);
    helper.ReconnectSceneServer();
    AttemptsUntil([&] { return Heard("restore"); });
    std::vector<int> left, expected;
    for (int round = 0; round < 60; ++round) {
        int cuts = static_cast<int>(random() % 4), passes = static_cast<int>(random() % 10);
        for (int reports = 1 + static_cast<int>(random() % 3); reports > 0; --reports) {
            Send(Pay{}, [&](const Pay::Reply& reply) { left.push_back(reply.left); });
            expected.push_back(999 - static_cast<int>(expected.size()));
        }
        AttemptsUntil([&] {
            // The countdown moves only while cuts remain: with passes at 2, two checks go by and
            // the third cuts the connection.
            if (cuts && !passes--) {
                PomeloStatueMgr::Disconnect(scene, "some cable");
                passes = static_cast<int>(random() % 10);
                --cuts;
            }
            return left.size() >= expected.size();
        });
        // A payment booked twice would make a later number skip, and one that got lost would leave
        // Until waiting in vain.
        ASSERT_EQ(left, expected);
    }
}

TEST_F(Reconnect, TheServersVerdictDecidesWhatFollows) {
    struct Case {
        int code;
        std::string text, call;
    };
    // The text is appended to the call, which is why "app update " ends in a space when it is
    // empty.
    for (const Case& c : std::vector<Case>{{2, "", "app update "},
                                           {3, "", "resource update"},
                                           {7, "{}", "server not run {}"},
                                           {12, "", "network error"},
                                           {1, "", "restore"}}) {
        Decide(c.code, c.text);
        guest.calls.clear();
        helper.ReconnectSceneServer();
        // Zero: the verdict of the first connection settles the matter without a planned attempt.
        EXPECT_EQ(AttemptsUntil([&] { return Heard(c.call); }), 0) << c.code;
        EXPECT_EQ(*std::prev(std::find(guest.calls.begin(), guest.calls.end(), c.call)), "close") << c.code;
    }
}

TEST_F(Reconnect, AfterSixFailuresThePlayerDecides) {
    const auto attemptsUntil = [&](const std::string& call) {
        guest.calls.clear();
        helper.ReconnectSceneServer();
        return AttemptsUntil([&] { return Heard(call); });
    };
    Connectable(false);
    // The first attempt is started directly and five more are planned, which makes six failures.
    // The second run gives five again, so giving up also ends the count.
    EXPECT_EQ(attemptsUntil("network error"), 5);
    EXPECT_EQ(attemptsUntil("network error"), 5);

    Connectable(true);
    Decide(5);
    helper.ReconnectSceneServer();
    // Stops with the attempt after the refusal still planned; it runs only once the verdict is 1.
    AttemptsUntil([&] { return !guest.waits.empty(); });
    Decide(1);
    AttemptsUntil([&] { return Heard("restore"); });
    Connectable(false);
    // Had the refusal before the success still counted, only four planned attempts would remain.
    EXPECT_EQ(attemptsUntil("network error"), 5) << "a success begins a new count";

    // Behind the login window it goes on until the bar is full.
    guest.loginUIShown = true;
    helper.ReconnectSceneServer();
    int checks = 0;
    // A hundred passes, far beyond the six failures that end it elsewhere.
    AttemptsUntil([&] { return ++checks > 100; });
    EXPECT_FALSE(Heard("login failed"));
    guest.progressFull = true;
    AttemptsUntil([&] { return Heard("login failed"); });
    EXPECT_EQ(*(guest.calls.end() - 2), "close") << "the waiting sign would lie over the window";
}

TEST_F(Reconnect, OneAtATime) {
    guest.Disconnect(scene, "some cable");
    guest.Disconnect(scene, "another cable");
    EXPECT_EQ(guest.waits.size(), 1u);
    helper.Clear();  // the player is at the login
    // The attempt planned before Clear still gets called, but must not open a connection.
    guest.waits[0]();
    EXPECT_FALSE(PomeloStatueMgr::GetPomeloClient(scene));

    std::vector<std::string> answers;
    for (const char* name : {"first", "second"})
        helper.Login([&, name](const NetworkMsgResponse& response) { answers.push_back(Str(name, response.code)); });
    ASSERT_TRUE(Until([&] { return !answers.empty(); }));
    for (const char* name : {"third", "fourth"})
        helper.Login([&, name](const NetworkMsgResponse& response) { answers.push_back(Str(name, response.code)); });
    ASSERT_TRUE(Until([&] { return answers.size() > 1; }));
    // Gives a late answer to "first" or "third" 50 more ticks to turn up. Of two logins in a row
    // only the later one is answered, here with code 1.
    EXPECT_FALSE(Until([&] { return answers.size() > 2; }, 50));
    EXPECT_EQ(answers, (std::vector<std::string>{"second1", "fourth1"}));
}

}  // namespace
}  // namespace ZQ
