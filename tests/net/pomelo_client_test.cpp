/*
 * Exercises one client connection against a live server, and the heartbeat of a package stream
 * against its peer. Each callback of a client becomes a line of text in one list, so a test can
 * compare both what happened and in which order. The server takes the region in a request as an
 * instruction, which lets a test choose silence, a kick, a closing or a damaged reply. Requests
 * and callbacks overlap, so tests wait for a line to appear before they go on. The heartbeat test
 * uses no threads and runs both ends by hand.
 */
#include "net/pomelo_client.h"

#include "net/messages/look_up.h"
#include "net/package_stream.h"
#include "net_fixture.h"

namespace ZQ {
namespace {

using Ask = Protocol::ServerInterFace::Gate::GateHandler::GetSceneConnector;

class PomeloClientTest : public NetTest {
protected:
    // Returns before the connection stands. The outcome comes later as an event, and the caller
    // holds the client until then.
    std::shared_ptr<PomeloClient> Connect(int port, std::string host = "127.0.0.1", int milliseconds = 60'000) {
        auto client = std::make_shared<PomeloClient>(std::move(host), port);
        client->onClosed = [this](const std::string& reason) { events.push_back("closed: " + reason); };
        client->ConnectServer(milliseconds, [this](const TavikSocketResult& result) {
            connected = result;
            events.push_back(result.result == 0 ? "connected" : "not connected: " + result.errorMsg);
        });
        return client;
    }
    // The reply arrives as an untyped pointer. The cast holds because the route was looked up by
    // the name of the same Ask whose Reply is read here.
    void Send(PomeloClient& client, const std::string& region) {
        const Ask request{region};
        client.Request(
            route, WriteRequest(route, &request),
            [this](const void* reply) { events.push_back("answer " + static_cast<const Ask::Reply*>(reply)->host); },
            [this, region] { events.push_back("lost " + region); });
    }
    // The whole list is searched, so an event that has already happened counts at once. A second
    // "connected" can't be awaited this way.
    bool Event(const std::string& event) {
        return Until([&] { return std::find(events.begin(), events.end(), event) != events.end(); });
    }

    const Route& route = *FindRoute(Ask::InterfaceName);
    TavikSocketResult connected;
    std::vector<std::string> events;
};

// Answers with the region that was asked for.
void Echo(PomeloServer& server, int connection, const Message& message) {
    std::string error;
    // Runs on the server's thread. The route's own description decides how the body is read, and
    // the cast relies on clients here sending nothing but Ask.
    const auto request = std::static_pointer_cast<Ask>(ReadRequest(*FindRoute(message.route), message.body, error));
    ASSERT_TRUE(request) << error;
    Ask::Reply reply;
    reply.host = request->region;
    if (request->region == "silent") return;
    if (request->region == "kick") return server.Kick(connection, "DupLogin");
    if (request->region == "close") return server.Close(connection);
    // The body is JSON but can't be deciphered. It costs only this request its answer, for the
    // connection goes on and "b" is still answered.
    if (request->region == "damaged") return server.Reply(connection, message.id, "{\"msg\":\"00\"}");
    TestServer::Reply<Ask>(server, connection, message, reply);
}

TEST_F(PomeloClientTest, EveryRequestGetsItsOwnReplyOrIsLost) {
    TestServer server(Echo);
    const auto client = Connect(server.port());
    ASSERT_TRUE(Event("connected"));
    // "silent" stays open while "b" is answered, so replies are matched by id and not by order.
    // The kick ends the connection, and the open requests "silent", "kick" and "c" are then lost
    // in the order they were sent, before the closing itself is told.
    for (const char* region : {"a", "damaged", "silent", "b", "kick", "c"}) Send(*client, region);
    ASSERT_TRUE(Event("closed: DupLogin"));
    Send(*client, "late");
    ASSERT_TRUE(Event("lost late"));
    // Closing a client that is already closed must add no event, which the exact comparison below
    // would show.
    client->Disconnect("again");
    queue.ExecuteAllMsg();
    EXPECT_EQ(events, (std::vector<std::string>{"connected", "answer a", "lost damaged", "answer b", "lost silent",
                                                "lost kick", "lost c", "closed: DupLogin", "lost late"}));
    EXPECT_EQ(log, std::vector<std::string>{
                       "unreadable reply, route = gate.gateHandler.getSceneConnector: cannot decipher the reply"});
}

TEST_F(PomeloClientTest, AFailedConnectSaysWhy) {
    // The port is taken but nobody serves it, so the connect is neither refused nor completed and
    // the 100 milliseconds run out.
    const PomeloServer silent(0, 0);  // never runs
    const int port = silent.port();
    const auto late = Connect(port, "127.0.0.1", 100);
    ASSERT_TRUE(Event("not connected: IDS_Connected_Timeout"));
    EXPECT_EQ(connected.result, 10060);
    // On a timeout the closing is told before the result of the connect.
    EXPECT_EQ(events.front(), "closed: connected pomelo time out!");

    // A name in place of a numeric address fails with the same result code as the timeout, so only
    // the text tells the two apart.
    const auto nameless = Connect(port, "localhost");
    ASSERT_TRUE(Event("not connected: can not parse dns localhost"));
    EXPECT_EQ(connected.result, 10060);

    // This relies on nothing listening on port 1 of the machine.
    const auto refused = Connect(1);
    ASSERT_TRUE(Event("not connected: Connection refused"));
}

TEST_F(PomeloClientTest, ItsOwnClosingIsReportedAfterItIsReplacedButTheNetworksIsNot) {
    TestServer server(Echo);
    auto client = Connect(server.port());
    ASSERT_TRUE(Event("connected"));
    Send(*client, "silent");
    client->Disconnect("EnterMatch");
    // The first client is replaced before the queue has run, yet its lost request and its closing
    // must still be told.
    client = Connect(server.port());
    ASSERT_TRUE(Event("closed: EnterMatch"));
    EXPECT_EQ(events[1], "lost silent");

    // The four are connected, lost silent, closed: EnterMatch and the second connected. Counting
    // is needed because the first "connected" is still in the list.
    ASSERT_TRUE(Until([&] { return events.size() == 4; }));
    Send(*client, "close");
    // Sleeping leaves the queue untouched, so the server's closing can reach the client without
    // being delivered. Until would deliver it while the client still exists.
    std::this_thread::sleep_for(std::chrono::milliseconds(50));
    client = nullptr;
    ASSERT_TRUE(Event("lost close"));
    // Only the lost request was added. The closing by the network is not told once the client is
    // gone.
    EXPECT_EQ(events.size(), 5u);
}

// A stream that ignores its packages and keeps the reason of its closing, so an empty string means
// it is still open.
class Beating final : public PackageStream {
public:
    using PackageStream::PackageStream;
    void Start(std::chrono::milliseconds interval) {
        Read();
        StartHeartbeat(interval);
    }
    std::string closed;

private:
    void OnPackage(const Package&) override {}
    void OnClosed(const std::string& reason) override { closed = reason; }
};

TEST(PackageStream, HeartbeatsKeepItOpenAndTheirAbsenceClosesIt) {
    using boost::asio::ip::tcp;
    // Not empty, so the loop is entered. It ends with the first interval that keeps both ends
    // open, or after nine tries, from 20 up to 5120 milliseconds.
    std::string closed = "never tried";
    // A beat comes too late where the machine stops the test for an interval. The next one is longer.
    for (std::chrono::milliseconds interval(20); !closed.empty() && interval < std::chrono::seconds(10);
         interval *= 2) {
        // Each end has its own context, so one can be left standing while the other runs.
        boost::asio::io_context io, other;
        tcp::acceptor acceptor(io, {boost::asio::ip::address_v4::loopback(), 0});
        tcp::socket first(io);
        // The listening socket completes the connect by itself, so one thread can connect first
        // and accept afterwards.
        first.connect(acceptor.local_endpoint());
        const auto a = std::make_shared<Beating>(std::move(first), 100);
        const auto b = std::make_shared<Beating>(acceptor.accept(other), 100);
        a->Start(interval);
        b->Start(interval);
        // Each end gets 150 turns of a twentieth of an interval, 7.5 intervals of its own in about
        // 15 of real time. The turns are short so that neither end is kept waiting for a beat.
        for (int i = 0; i < 150; ++i) {
            io.run_for(interval / 20);
            other.run_for(interval / 20);
        }
        closed = a->closed + b->closed;
        if (!closed.empty()) continue;
        io.run_for(longestWait);  // the other one has fallen silent
        EXPECT_EQ(a->closed, "heart beat time out!");
    }
    EXPECT_EQ(closed, "");
}

}  // namespace
}  // namespace ZQ
