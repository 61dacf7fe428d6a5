/*
 * Follows the walk from the version server to a gate, from there to a connector, and on to the
 * requests that use the connection. One server plays all the roles and notes each question, so a
 * test can tell which stages were walked and which were remembered. A test can order a single
 * misbehaviour for a route; it is used up by the next message there. The orders belong to the
 * server's thread and the notes to the test's, so the first travel through the server's Do and the
 * second through the queue. The manager's state is static, so the setup resets it and some tests
 * clear it midway to start the walk afresh.
 */
#include "net/pomelo_statue_mgr.h"

#include <fstream>

#include "base/clock.h"
#include "base/event_mgr.h"
#include "base/file_helper.h"
#include "base/setting.h"
#include "data/table_registry.h"
#include "data/tables/net.h"
#include "net/custom_pomelo_client.h"
#include "net/ip_mgr.h"
#include "net/messages/login.h"
#include "net/messages/look_up.h"
#include "net/scene_pomelo_client_helper.h"
#include "net_fixture.h"

namespace ZQ {
namespace {

using namespace Protocol::ServerInterFace;
using GetGateServer = Version::VersionHandler::GetGateServer;
using GetSceneConnector = Gate::GateHandler::GetSceneConnector;
using GetGameConnector = Gate::GateHandler::GetGameConnector;

// The server sends value back as the code of its reply, which lets a test match each answer to its
// request.
struct Plain {
    static constexpr std::string_view InterfaceName = "scene.testHandler.plain";
    using Reply = Protocol::PlainReply;
    int value = 0;
};
BOOST_DESCRIBE_STRUCT(Plain, (), (value))

struct Report : Plain {  // must not get lost
    static constexpr std::string_view InterfaceName = "scene.testHandler.report";
    static constexpr auto flags = Protocol::Resend | Protocol::Quiet;
    // Taken when the object is made, so two reports with the same value still differ.
    int reportNumber = Protocol::NewReportNumber();
};
// The base has to be named here for value to travel too. The server reads a Report as a Plain, so
// value must stay in that base.
BOOST_DESCRIBE_STRUCT(Report, (Plain), (reportNumber))

struct OnTold {
    static constexpr std::string_view InterfaceName = "on_test";
    int value = 0;
};
BOOST_DESCRIBE_STRUCT(OnTold, (), (value))

using SceneConnector::QuickLoginHandler::CheckWhiteList;
using SceneConnector::QuickLoginHandler::VerifyDeviceVersion;

constexpr auto Scene = PomeloClientType::SceneServer;
constexpr auto Fight = PomeloClientType::FightServer;

// One server for all roles. What it is told to do with a route it does once, then it answers again.
class Connections : public NetTest {
protected:
    Connections() {
        // Registration is for the whole process while this constructor runs for each test. The
        // static makes it happen once.
        static const bool registered = (Register<Plain, Report, OnTold>(), true);
        (void)registered;
        server = std::make_unique<TestServer>(
            [this](PomeloServer& to, int connection, const Message& message) { Answer(to, connection, message); });
        PomeloStatueMgr::SetVersionServer({server->address()});
        // Without gates the first connect has to begin at the version server.
        PomeloStatueMgr::SetGateServer({});
        CustomPomeloClient::SetGateServerIndex(0);
    }

    // On the server's thread.
    void Answer(PomeloServer& to, int connection, const Message& message) {
        // Keeps the part after the last dot: "gate.gateHandler.getSceneConnector" becomes
        // "getSceneConnector". Only the queued action touches asked.
        queue.RecvMsg([this, route = message.route] { asked.push_back(route.substr(route.rfind('.') + 1)); });
        std::string error;
        const auto request = ReadRequest(*FindRoute(message.route), message.body, error);
        ASSERT_TRUE(request) << error;
        // Takes the order and leaves an empty one, so the next message on this route is answered
        // normally. A route without an order gets an empty one as well.
        const std::string order = std::exchange(orders[message.route], "");
        if (order == "close") return to.Close(connection);
        // An empty object is no readable reply, so the request counts as lost and not as refused.
        if (order == "damage") return to.Reply(connection, message.id, "{}");
        const int code = order == "refuse" ? 5 : 1;
        const std::string text = order == "refuse" ? "no" : "";
        if (message.route == GetGateServer::InterfaceName) {
            // Whichever address the client takes, the single one or the list, it leads back to
            // this same server.
            GetGateServer::Reply reply{{code, text}, gateHost, server->port(), {{"127.0.0.1", server->port()}}};
            TestServer::Reply<GetGateServer>(to, connection, message, reply);
        } else if (message.route == GetSceneConnector::InterfaceName ||
                   message.route == GetGameConnector::InterfaceName) {
            // Both questions get the same kind of reply. "mislead" lets the gate succeed but names
            // a port where nobody listens, so the failure comes one stage later.
            const int port = order == "mislead" ? 1 : server->port();
            TestServer::Reply<GetSceneConnector>(to, connection, message, {{code, text}, "127.0.0.1", port});
        } else if (message.route == CheckWhiteList::InterfaceName) {
            TestServer::Reply<CheckWhiteList>(to, connection, message, {code, text});
        } else if (message.route == VerifyDeviceVersion::InterfaceName) {
            // The version check answers with code 2 and two addresses even without an order.
            TestServer::Reply<VerifyDeviceVersion>(to, connection, message, {{2, "old"}, {{"here"}, {"there"}}});
        } else {
            // Kept for pushes, which need to know the connection. It is written and read on the
            // server's thread.
            lastConnection = connection;
            const int value = std::static_pointer_cast<Plain>(request)->value;
            if (order != "silence") TestServer::Reply<Plain>(to, connection, message, {value, text});
        }
    }
    // Goes through the server's thread because Answer changes the same map there. Posted before
    // the request is sent, it is in place when the request arrives.
    void Order(std::string_view route, const std::string& order) {
        server->Do([this, route = std::string(route), order](PomeloServer&) { orders[route] = order; });
    }

    PomeloResult Connect(PomeloClientType type) {
        std::optional<PomeloResult> result;
        EXPECT_TRUE(PomeloStatueMgr::ConnectServer(type, [&](const PomeloResult& r) { result = r; }));
        // While one connect is under way a second for the same type must be turned down, and its
        // callback must never run.
        EXPECT_FALSE(PomeloStatueMgr::ConnectServer(type, [](auto&&) { ADD_FAILURE(); }));
        EXPECT_TRUE(Until([&] { return result.has_value(); }));
        // The manager leaves it to its caller to declare the connection usable, so the test does
        // here what the game does.
        if (result && result->code == 1) PomeloStatueMgr::SetClientState(type, PomeloClientState::Connected);
        return result.value_or(PomeloResult{});
    }
    template <class Request>
    SendHandle Ask(int value) {
        Request request;
        request.value = value;
        SendHandle sent = Send(request, [this, value](const Protocol::PlainReply& reply) {
            EXPECT_EQ(reply.code, value);
            outcomes.push_back(Str("answered ", value));
        });
        // Attached after Send has returned, and yet it has to hear of a request that never left.
        sent.OnLost([this, value] { outcomes.push_back(Str("lost ", value)); });
        return sent;
    }
    // Waits for the number of outcomes, then compares them all, so a wrong order or a surplus one
    // that is already there fails.
    bool Outcomes(const std::vector<std::string>& expected) {
        return Until([&] { return outcomes.size() >= expected.size(); }) && outcomes == expected;
    }

    std::map<std::string, std::string, std::less<>> orders;
    std::string gateHost;
    int lastConnection = 0;
    // Declared after the members its thread uses, so it is stopped and joined before they are
    // destroyed.
    std::unique_ptr<TestServer> server;
    std::vector<std::string> asked, outcomes;
};

using Texts = std::vector<std::string>;

TEST_F(Connections, TheWalkGoesOnlyAsFarBackAsItMust) {
    EXPECT_EQ(Connect(Scene).code, 1);
    EXPECT_EQ(Connect(Fight).code, 1);
    // The connector of the scene is remembered, so this connect asks nothing.
    EXPECT_EQ(Connect(Scene).code, 1);
    EXPECT_EQ(asked, (Texts{"getGateServer", "getSceneConnector", "getGameConnector"}));
    // Forgetting the connectors keeps the gate: the fight asks for its connector again, the fourth
    // question, but not the version server.
    PomeloStatueMgr::ClearConnectorIP();
    EXPECT_EQ(Connect(Fight).code, 1);
    PomeloStatueMgr::SetGateServer({});
    EXPECT_EQ(Connect(Fight).code, 0);  // it asks no version server
    EXPECT_EQ(asked.size(), 4u);
}

TEST_F(Connections, AStageThatFailsEndsTheConnectAndTheNextOneSucceeds) {
    // Listed first with a working address behind it, it makes the first connect fail. The next
    // connect moves on to the second address.
    const ServerAddress nobody{"127.0.0.1", 1};
    struct Case {
        const char* name;
        std::function<void()> prepare;
        PomeloResult result;
    };
    // A server that can't be reached or understood gives code 0 and a general text. One that
    // refuses has its own code and text passed on.
    const PomeloResult lost{0, "IDS_Connected_Timeout"}, told{5, "no"};
    for (const Case& c : std::initializer_list<Case>{
             {"version server absent",
              [&] {
                  PomeloStatueMgr::SetVersionServer({nobody, server->address()});
              },
              lost},
             {"version server refuses", [&] { Order(GetGateServer::InterfaceName, "refuse"); }, told},
             {"version server closes", [&] { Order(GetGateServer::InterfaceName, "close"); }, lost},
             {"gate absent",
              [&] {
                  PomeloStatueMgr::SetGateServer({nobody, server->address()});
              },
              lost},
             {"gate refuses", [&] { Order(GetSceneConnector::InterfaceName, "refuse"); }, told},
             {"gate closes", [&] { Order(GetSceneConnector::InterfaceName, "close"); }, lost},
             {"gate talks nonsense", [&] { Order(GetSceneConnector::InterfaceName, "damage"); }, lost},
         }) {
        // Each case starts without a gate, so the walk passes every stage. The preparation comes
        // after this because clearing would undo it.
        PomeloStatueMgr::Clear();
        PomeloStatueMgr::SetVersionServer({server->address()});
        c.prepare();
        const PomeloResult result = Connect(Scene);
        EXPECT_EQ(result.code, c.result.code) << c.name;
        EXPECT_EQ(result.errorMsg, c.result.errorMsg) << c.name;
        // The order is used up or the next address is due, so nothing of the failure may linger.
        EXPECT_EQ(Connect(Scene).code, 1) << c.name;
    }
}

TEST_F(Connections, AConnectorStaysUntilItIsForgotten) {
    Order(GetSceneConnector::InterfaceName, "mislead");
    EXPECT_EQ(Connect(Scene).errorMsg, "IDS_Connected_Timeout");
    // The useless connector is tried again without asking the gate, and the same complaint is not
    // logged a second time.
    EXPECT_EQ(Connect(Scene).errorMsg, "IDS_Connected_Timeout");
    EXPECT_EQ(log, Texts{"no game server answers on 127.0.0.1:1: Connection refused"});
    PomeloStatueMgr::ClearConnectorIP();
    EXPECT_EQ(Connect(Scene).code, 1);
    EXPECT_EQ(asked, (Texts{"getGateServer", "getSceneConnector", "getSceneConnector"}));
}

TEST_F(Connections, OneThatTheGameGivesUpSaysNothingAboutTheServer) {
    std::optional<PomeloResult> result;
    PomeloStatueMgr::ConnectServer(Scene, [&](const PomeloResult& told) { result = told; });
    // The connect is dropped before any answer could be handled. Its callback still gets code 0,
    // but no server is blamed in the log.
    PomeloStatueMgr::Disconnect(Scene, "DupLogin");
    ASSERT_TRUE(Until([&] { return result.has_value(); }));
    EXPECT_EQ(result->code, 0);
    EXPECT_EQ(log, Texts());
}

TEST_F(Connections, ClosingsThatMatterReachTheGameStateOnce) {
    Connect(Scene);
    Connect(Fight);
    PomeloStatueMgr::Disconnect(Fight, "EnterMatch");
    server->Do([](PomeloServer& to) {
        // The test doesn't know the number of the scene's connection, so it kicks all from 1 to
        // 99.
        for (int connection = 1; connection < 100; ++connection) to.Kick(connection, "DupLogin");
    });
    // The host also notes "open" and "close" for the wait message. Neither contains "closed", so
    // this finds only the closings.
    const auto closed = [&] {
        Texts found;
        for (const std::string& call : host.calls)
            if (call.find("closed") != call.npos) found.push_back(call);
        return found;
    };
    ASSERT_TRUE(Until([&] { return closed().size() == 3; }));
    // The first entry is the scene's own connection to the gate, ended once the connector was
    // known.
    EXPECT_EQ(closed(), (Texts{"SceneServer closed: AutoDisconnect Gate Server", "FightServer closed: EnterMatch",
                               "SceneServer closed: DupLogin"}));
}

TEST_F(Connections, ARequestThatCannotBeAnsweredIsLost) {
    EXPECT_FALSE(Ask<Plain>(1).sent);  // no connection yet
    ASSERT_TRUE(Outcomes({"lost 1"}));
    Connect(Scene);
    // Connecting leaves its own entries, so they are cleared before counting those of one request.
    host.calls.clear();
    Ask<Plain>(2);
    ASSERT_TRUE(Outcomes({"lost 1", "answered 2"}));
    EXPECT_EQ(host.calls, (Texts{"open", "close"}));
    Order(Plain::InterfaceName, "close");
    // This one leaves the client and is lost on the way, so sent is true although no answer comes.
    EXPECT_TRUE(Ask<Plain>(3).sent);
    ASSERT_TRUE(Outcomes({"lost 1", "answered 2", "lost 3"}));
    // The state alone decides here: once it is set, the next request isn't sent at all.
    PomeloStatueMgr::SetClientState(Scene, PomeloClientState::Disconneted);
    EXPECT_FALSE(Ask<Plain>(4).sent);
    ASSERT_TRUE(Outcomes({"lost 1", "answered 2", "lost 3", "lost 4"}));
}

TEST_F(Connections, ReportsWaitForTheirPlayerAndArriveInTheirOrder) {
    Connect(Scene);
    CustomPomeloClient& scene = *PomeloStatueMgr::GetPomeloClient(Scene);
    // Reconnects as a returning player would. The result tells whether any reports were waiting to
    // be sent again.
    const auto comeBack = [&] {
        EXPECT_EQ(Connect(Scene).code, 1);
        return scene.DoReSend();
    };
    Texts expected;
    const auto expect = [&](const Texts& more) {
        expected.insert(expected.end(), more.begin(), more.end());
        EXPECT_TRUE(Outcomes(expected));
    };
    // The report is held back although the connection stands, while the plain request sent after
    // it is answered at once.
    Ask<Report>(1);  // before the login
    Ask<Plain>(2);
    expect({"answered 2"});
    // The first call releases the held report, and the second finds nothing more to send. From
    // here on reports leave at once.
    EXPECT_TRUE(scene.DoReSend());
    EXPECT_FALSE(scene.DoReSend());
    expect({"answered 1"});

    Order(Report::InterfaceName, "silence");
    Ask<Report>(3);
    // Report 3 was received but never answered. The answer to 4 must settle 4 alone, so 3 stays
    // waiting.
    Ask<Report>(4);  // its reply is not that of the former
    expect({"answered 4"});
    Order(Report::InterfaceName, "close");
    Ask<Report>(5);
    ASSERT_TRUE(
        Until([&] { return !host.calls.empty() && host.calls.back() == "SceneServer closed: transporter closed"; }));
    PomeloStatueMgr::SetClientState(Scene, PomeloClientState::Disconneted);
    // Without a connection a Plain would be lost. A report counts as sent because it is kept for
    // later.
    EXPECT_TRUE(Ask<Report>(6).sent);

    host.who.numberID = 18;  // another player signs in
    // The waiting reports belong to player 17, so nothing goes out under 18, whose own report 7 is
    // answered normally.
    EXPECT_FALSE(comeBack());
    Ask<Report>(7);
    expect({"answered 7"});
    host.who.numberID = 17;
    EXPECT_TRUE(comeBack());
    // The unanswered 3, the interrupted 5 and the 6 made offline arrive in the order they were
    // made. None of them was ever told as lost.
    expect({"answered 3", "answered 5", "answered 6"});
    EXPECT_FALSE(comeBack());
}

TEST_F(Connections, APushReachesTheHandlerOfItsConnection) {
    std::vector<std::string> told;
    // The same push name is registered for both connections, so only the connection can decide
    // which handler runs.
    OnPush<OnTold>(Scene, [&](const OnTold& push) { told.push_back(Str("scene ", push.value)); });
    OnPush<OnTold>(Fight, [&](const OnTold& push) { told.push_back(Str("fight ", push.value)); });
    Connect(Scene);
    const auto push = [&](PomeloClientType, int value) {
        server->Do([this, value](PomeloServer& to) {
            const OnTold message{value};
            to.Push(lastConnection, OnTold::InterfaceName, WritePush(*FindRoute(OnTold::InterfaceName), &message));
        });
    };
    // Lets the server learn the connection number. Before the first plain request there is none to
    // push to.
    Ask<Plain>(1);
    ASSERT_TRUE(Outcomes({"answered 1"}));
    push(Scene, 7);
    ASSERT_TRUE(Until([&] { return told.size() == 1; }));
    EXPECT_EQ(told, Texts{"scene 7"});
    // The handlers refer to told, which ends with this test, so they have to be taken out first.
    OnPush(Scene, OnTold::InterfaceName, nullptr);
    OnPush(Fight, OnTold::InterfaceName, nullptr);
}

TEST_F(Connections, ThePlayerMayPlayWhenBothChecksSaySo) {
    EventMgr events;
    ScenePomeloClientHelper helper;
    const auto login = [&] {
        std::optional<NetworkMsgResponse> outcome;
        asked.clear();
        helper.Login([&](const NetworkMsgResponse& response) { outcome = response; });
        EXPECT_TRUE(Until([&] { return outcome.has_value(); }));
        return outcome.value_or(NetworkMsgResponse{});
    };
    Order(CheckWhiteList::InterfaceName, "refuse");
    const NetworkMsgResponse refused = login();
    EXPECT_EQ(refused.code, 5);
    EXPECT_EQ(refused.msg, "no");
    // A refusal by the first check ends the login, so the version check is never asked.
    EXPECT_EQ(asked, (Texts{"getGateServer", "getSceneConnector", "checkWhiteList"}));
    // An unreadable answer to either check fails the login with code 0.
    for (const auto check : {CheckWhiteList::InterfaceName, VerifyDeviceVersion::InterfaceName}) {
        Order(check, "damage");
        EXPECT_EQ(login().code, 0);
    }
    // The second check answers by itself with code 2, which has to reach the caller along with
    // both addresses. The gate isn't asked again.
    const NetworkMsgResponse old = login();
    EXPECT_EQ(old.code, 2);
    EXPECT_EQ(old.url, (Texts{"here", "there"}));
    EXPECT_EQ(asked, (Texts{"checkWhiteList", "verifyDeviceVersion"}));
    // Ends the connections while helper and events still exist.
    PomeloStatueMgr::Clear();
}

TEST_F(Connections, GatesAreRememberedForThirtyDays) {
    AddTable<SDIPConfig>("SDIPConfig");
    SDIPConfig::table.Read(
        Str(R"([{"Id":"Channel","AndroidVersionGateIP":["127.0.0.1","x"],"AndroidVersionGatePort":[)", server->port(),
            "]}]"));
    IPMgr addresses;
    addresses.SetIPConfig("Channel");
    gateHost = "127.0.0.1";
    const std::string path = FileHelper::GetPath("Gate");
    // With a server set by hand, the gate that was found must not be written down for later runs.
    SetSetting("server", "127.0.0.1:1");
    Connect(Scene);
    EXPECT_FALSE(FileHelper::FileExist(path)) << "that of somebody else";
    ForgetSetting("server");
    // Starts over without the setting, so that this time the gate is written.
    PomeloStatueMgr::SetClientState(Scene, PomeloClientState::Disconneted);
    PomeloStatueMgr::Clear();
    addresses.SetIPConfig("Channel");
    Connect(Scene);
    const std::string written = FileHelper::ReadFile(path);
    EXPECT_NE(written.find(R"("country":"Mainland","servers":[{"ip":"127.0.0.1","port":)"), written.npos) << written;

    // In milliseconds. Thirty days are 2,592,000,000 of them, more than 32 signed bits hold, hence
    // long long.
    const long long now = DeviceNow(), day = 24 * 60 * 60 * 1000;
    const auto firstQuestion = [&](long long later) {
        PomeloStatueMgr::Clear();
        asked.clear();
        host.country.clear();
        // The shifted clock is in force only while the remembered gates are read, where their age
        // counts. The connect afterwards runs on the real clock.
        SetDeviceClock([=] { return now + later; });
        addresses.SetIPConfig("Channel");
        SetDeviceClock({});
        // The country was emptied above, so it has been set again, even when the gates are too old
        // to use.
        EXPECT_EQ(host.country, "Mainland");
        Connect(Scene);
        return asked.at(0);
    };
    // At 29 days the walk starts at the remembered gate. A second past 30 days it starts at the
    // version server.
    EXPECT_EQ(firstQuestion(29 * day), "getSceneConnector");
    EXPECT_EQ(firstQuestion(30 * day + 1000), "getGateServer");

    // Broken JSON has to count as nothing remembered, not stop the connect.
    FileHelper::WriteFile("{", path);
    PomeloStatueMgr::Clear();
    asked.clear();
    addresses.SetIPConfig("Channel");
    Connect(Scene);
    EXPECT_EQ(asked.at(0), "getGateServer");
}

}  // namespace
}  // namespace ZQ
