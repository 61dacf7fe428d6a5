// Whatever arrives instead of a sound package closes its connection and harms nothing else.

#include <boost/asio/io_context.hpp>
#include <boost/asio/ip/tcp.hpp>
#include <boost/asio/write.hpp>
#include <random>

#include "net/aes128_helper.h"
#include "net/encryption_config.h"
#include "net/messages/look_up.h"
#include "net/pomelo_client.h"
#include "net_fixture.h"

namespace ZQ {
namespace {

using boost::asio::ip::tcp;
using Ask = Protocol::ServerInterFace::Gate::GateHandler::GetSceneConnector;

// Spoils text at random but repeatably. All choices come from one generator, so an added or
// removed call shifts every later one.
class Damage {
public:
    // Gives 0 up to limit - 1. The limit must be above zero, because it is the divisor.
    int Number(int limit) { return static_cast<int>(_random() % static_cast<unsigned>(limit)); }

    // A few bytes changed, left out, doubled or cut off.
    std::string operator()(std::string bytes) {
        // Makes one to four changes. It stops early when nothing is left, as there would be no
        // position to choose and Number would divide by zero.
        for (int i = Number(4); i >= 0 && !bytes.empty(); --i) {
            // Half of the time the position falls within the first 12 bytes, so that the beginning
            // of a long text is hit far more often than chance would have it. The minimum keeps it
            // inside shorter texts.
            const int at = Number(static_cast<int>(std::min<std::size_t>(bytes.size(), Number(2) ? 12 : bytes.size())));
            switch (Number(5)) {
                case 0:
                    // The new byte can equal the old one, so damaged text is not certain to differ
                    // from the original.
                    bytes[at] = static_cast<char>(Number(256));
                    break;
                case 1:
                    // Flips a single bit; the shift binds tighter than the exclusive or.
                    bytes[at] = static_cast<char>(bytes[at] ^ 1 << Number(8));
                    break;
                case 2:
                    bytes.erase(at, 1 + Number(8));
                    break;
                case 3:
                    // Copies up to 19 bytes from anywhere in the text to the chosen position. Near
                    // the end substr simply takes fewer.
                    bytes.insert(at, bytes.substr(Number(static_cast<int>(bytes.size())), Number(20)));
                    break;
                case 4:
                    bytes.resize(at);
                    break;
            }
        }
        return bytes;
    }

private:
    // The fixed seed makes a failing round come back in the next run.
    std::mt19937 _random{1};
};

// Sends messages of the registered routes through encoding, damage and decoding. Either outcome is
// fine, a body that was read or an error that was named; a refusal without an error is not.
TEST(DamagedPackages, AreReadOrRefused) {
    Damage damage;
    RouteDictionary dictionary;
    // Codes run from 0 upwards, as each route takes the number of codes present before it.
    for (const Route* route : AllRoutes())
        dictionary.Add(std::string(route->name), static_cast<std::uint16_t>(dictionary.codes().size()));
    const auto routes = AllRoutes();
    const std::string handshake = HandshakeAnswer({3, dictionary});
    int refused = 0;
    for (int i = 0; i < 100000; ++i) {
        const Route& route = *routes[i % routes.size()];
        // The remainder walks through the routes and the quotient counts the passes. With 150
        // routes, rounds 0 to 149 take the answers and 150 to 299 the requests, where a route has
        // one.
        const bool asked = route.request.type && i / routes.size() % 2;
        const RecordType& record = asked ? route.request : route.answer;
        if (!record.type) continue;
        // Writer, reader and message type must be chosen by the same conditions, or a sound
        // message would already be refused.
        const auto write = asked ? WriteRequest : route.isPush() ? WritePush : WriteReply;
        const auto read = asked ? ReadRequest : route.isPush() ? ReadPush : ReadReply;
        Message message{asked            ? MessageType::Request
                        : route.isPush() ? MessageType::Push
                                         : MessageType::Response,
                        300, std::string(route.name), write(route, record.make().get())};
        // The damage strikes at every depth: the stream, the message, or the JSON under the cipher.
        const int depth = damage.Number(4);
        // Depth 3 spares the package, so about a quarter of the rounds decode what was really
        // written.
        if (depth == 0) message.body = damage(message.body);
        std::string bytes = EncodeMessage(message, dictionary);
        if (depth == 1) bytes = damage(bytes);
        bytes = EncodePackage(PackageType::Data, bytes);
        if (depth == 2) bytes = damage(bytes);

        PackageReader reader(64 * 1024);
        reader.Add(bytes);
        std::string error;
        // Damage to the stream can leave no complete package or make several out of one, hence a
        // loop.
        while (const auto package = reader.Next(error)) {
            const auto found = DecodeMessage(package->body, dictionary, error);
            EXPECT_TRUE((found && read(route, found->body, error)) || !error.empty());
        }
        // Counted before the handshake is read below, because that call reports into the same
        // string.
        refused += !error.empty();
        if (depth == 3 && i % 100 == 0) ReadHandshakeAnswer(damage(handshake), error);
    }
    // Guards against a loop that tests nothing. The bound is loose because some damage changes
    // nothing or still leaves a readable message.
    EXPECT_GT(refused, 30000);
}

// The io context only serves plain blocking sockets, with which a test can send bytes that
// PomeloClient would never produce.
class DamagedStreams : public NetTest {
protected:
    boost::asio::io_context io;
    Damage damage;
};

// One well-behaved client stays connected while 500 other connections deliver damaged streams, and
// its requests must still be answered.
TEST_F(DamagedStreams, CloseOnlyTheirConnectionToTheServer) {
    TestServer server(
        [](PomeloServer& to, int connection, const Message& message) { to.Reply(connection, message.id, ""); });
    const Ask request{"China"};
    const Route& route = *FindRoute(Ask::InterfaceName);
    const std::string ask = EncodePackage(
        PackageType::Data,
        EncodeMessage({MessageType::Request, 1, std::string(route.name), WriteRequest(route, &request)}, {}));

    auto good = std::make_shared<PomeloClient>("127.0.0.1", server.port());
    int answers = 0;
    bool connected = false;
    good->ConnectServer(60'000, [&](const TavikSocketResult& result) { connected = result.result == 0; });
    ASSERT_TRUE(Until([&] { return connected; }));
    for (int i = 0; i < 500; ++i) {
        std::string bytes =
            EncodePackage(PackageType::Handshake, HandshakeRequest()) + EncodePackage(PackageType::HandshakeAck);
        // Ten sound requests come first and ten separately damaged ones after them. Every fifth
        // stream is then damaged as a whole, which can also hit the handshake.
        for (int j = 0; j < 20; ++j) bytes += j < 10 ? ask : damage(ask);
        if (i % 5 == 0) bytes = damage(bytes);
        tcp::socket socket(io);
        boost::system::error_code ignored;
        socket.connect({boost::asio::ip::address_v4::loopback(), static_cast<std::uint16_t>(server.port())});
        // The server may have closed the connection before everything is written, so a failure
        // here is expected.
        boost::asio::write(socket, boost::asio::buffer(bytes), ignored);
        // Rounds 0, 50 and so on up to 450 make ten requests. The failure callback counts nothing,
        // so a lost request shows as a missing answer.
        if (i % 50 == 0)
            good->Request(
                route, WriteRequest(route, &request), [&](const void*) { ++answers; }, [] {});
    }
    EXPECT_TRUE(Until([&] { return answers == 10; }));
    // "China" is the content of the request, and what a message holds must not reach the log.
    for (const std::string& line : log) EXPECT_EQ(line.find("China"), line.npos) << line;
}

TEST_F(DamagedStreams, APeerThatSaysOrReadsNothingIsSentAway) {
    std::atomic<int> greeted = 0, closed = 0;
    TestServer server([&](auto&&...) { ++greeted; });
    server.Do([&](PomeloServer& to) {
        // The huge limit keeps the handshake timer out of play until both talking peers have been
        // greeted. It is then lowered to 1 for the mute one.
        to.handshakeTime = 3'600'000;
        to.onClosed = [&](int) { ++closed; };
    });
    const auto connect = [&](const std::string& bytes) {
        tcp::socket socket(io);
        socket.connect({boost::asio::ip::address_v4::loopback(), static_cast<std::uint16_t>(server.port())});
        boost::asio::write(socket, boost::asio::buffer(bytes));
        return socket;
    };
    const std::string hello =
        EncodePackage(PackageType::Handshake, HandshakeRequest()) + EncodePackage(PackageType::HandshakeAck) +
        EncodePackage(PackageType::Data, EncodeMessage({MessageType::Notify, 0, "hello", ""}, {}));
    // The order matters: the replies below address deaf as connection 1 and modest as connection
    // 2.
    const tcp::socket deaf = connect(hello), modest = connect(hello);
    ASSERT_TRUE(Until([&] { return greeted == 2; }));
    server.Do([](PomeloServer& to) { to.handshakeTime = 1; });
    const tcp::socket mute = connect("");
    ASSERT_TRUE(Until([&] { return closed == 1; }));
    server.Do([](PomeloServer& to) {
        // Eight replies of 1 MiB each pile up for a peer that never reads, while the other gets a
        // single body of the longest size.
        for (int i = 0; i < 8; ++i) to.Reply(1, 1, std::string(1 << 20, 'x'));
        to.Reply(2, 1, std::string(longestBody, 'x'));
    });
    // Three connections close but only two lines are logged, as the mute peer's end leaves none.
    EXPECT_TRUE(Until([&] { return closed == 3 && log.size() == 2; }));
    EXPECT_EQ(log, (std::vector<std::string>{"connection closed: the peer does not read",
                                             "connection closed: a package is too long"}));
}

TEST_F(DamagedStreams, CloseTheClientsConnectionWithAReason) {
    tcp::acceptor acceptor(io, {boost::asio::ip::address_v4::loopback(), 0});
    const Ask::Reply reply{{1, ""}, "host", 1};
    const Route& route = *FindRoute(Ask::InterfaceName);
    const std::string hello = EncodePackage(PackageType::Handshake,
                                            AES128Helper::Encrypt(HandshakeAnswer({}), EncryptionConfig::GUESS_KEY()));
    const std::string answer =
        EncodePackage(PackageType::Data, EncodeMessage({MessageType::Response, 1, {}, WriteReply(route, &reply)}, {}));
    for (int i = 0; i < 300; ++i) {
        const auto client = std::make_shared<PomeloClient>("127.0.0.1", acceptor.local_endpoint().port());
        bool ended = false, answered = false;
        // Set before connecting, so that an early end is not missed.
        client->onClosed = [&](const std::string& reason) {
            EXPECT_FALSE(reason.empty());
            ended = true;
        };
        client->ConnectServer(60'000, [](auto&&) {});
        tcp::socket socket = acceptor.accept();
        // Success and failure both count as an answer; only a request that is left hanging fails
        // the test.
        client->Request(
            route, "{}", [&](const void*) { answered = true; }, [&] { answered = true; });
        // Every third greeting is damaged. The others arrive whole, so that the client gets as far
        // as the damaged answers.
        std::string bytes = i % 3 ? hello : damage(hello);
        for (int j = 0; j < 10; ++j) bytes += damage(answer);
        boost::system::error_code ignored;
        boost::asio::write(socket, boost::asio::buffer(bytes), ignored);
        // Ends the connection even when the damage did no harm, so onClosed is due in every round.
        socket.close(ignored);
        ASSERT_TRUE(Until([&] { return ended && answered; })) << i;
    }
}

}  // namespace
}  // namespace ZQ
