/*
 * Accepts connections on the loopback address, takes each through handshake and acknowledgement,
 * and then hands its requests and notifies to onMessage under the connection's number. Replies,
 * pushes and kicks come back with that number, and Find turns it into the connection or drops
 * them. State owns the io_context, the acceptor, the handshake that all clients are given, and the
 * open connections. The owner sets the callbacks and then calls Run, which executes all handlers;
 * other threads come in through Post and Stop.
 */
#include "net/pomelo_server.h"

#include <boost/asio/io_context.hpp>
#include <boost/asio/ip/tcp.hpp>
#include <boost/asio/post.hpp>
#include <map>

#include "base/log.h"
#include "net/aes128_helper.h"
#include "net/encryption_config.h"
#include "net/package_stream.h"
#include "net/registry.h"

namespace ZQ {
namespace asio = boost::asio;
using asio::ip::tcp;
using boost::system::error_code;

namespace {
constexpr std::size_t longestPackage = 64 * 1024;
}

struct PomeloServer::State {
    asio::io_context io;  // outlives the connections that it serves
    tcp::acceptor acceptor{io};
    Handshake handshake;
    std::map<int, std::shared_ptr<Connection>> connections;
    // Counts up and is not reused, so the number of a closed connection does not lead to a newer
    // one.
    int lastConnection = 0;
};

class PomeloServer::Connection final : public PackageStream {
public:
    Connection(PomeloServer& server, int number, Socket socket)
        : PackageStream(std::move(socket), longestPackage), _server(server), _number(number) {}

    void Begin() {
        traffic.Add(-Traffic::connection);
        CloseAfter(std::chrono::milliseconds(_server.handshakeTime), "no handshake");
        Read();
    }

    // The dictionary is the one sent in the handshake answer, so the client can resolve the codes
    // used here.
    void SendMessage(const Message& message) {
        Send(PackageType::Data, EncodeMessage(message, _server._state->handshake.dictionary));
    }

private:
    // Moves forward only, one step per expected package. A second handshake, or data before the
    // acknowledgement, finds no branch in OnPackage and is refused.
    enum class Stage { Handshake, Acknowledgement, Messages };

    void OnPackage(const Package& package) override {
        if (package.type == PackageType::Handshake && _stage == Stage::Handshake) {
            std::string answer = HandshakeAnswer(_server._state->handshake);
            if (EncryptionConfig::USE_ENCRYPT_PROTOCOL)
                answer = AES128Helper::Encrypt(answer, EncryptionConfig::GUESS_KEY());
            Send(PackageType::Handshake, answer);
            _stage = Stage::Acknowledgement;
        } else if (package.type == PackageType::HandshakeAck && _stage == Stage::Acknowledgement) {
            _stage = Stage::Messages;
            const std::chrono::seconds heartbeat(_server._state->handshake.heartbeat);
            StartHeartbeat(heartbeat);
            // With a heartbeat of 0 none is sent; otherwise the server sends the first one as soon
            // as the client has acknowledged.
            if (heartbeat.count()) Send(PackageType::Heartbeat);
        } else if (package.type == PackageType::Data && _stage == Stage::Messages) {
            OnMessage(package.body);
        } else {
            Refuse("package out of turn");
        }
    }

    void OnMessage(const std::string& bytes) {
        std::string error;
        const auto message = DecodeMessage(bytes, _server._state->handshake.dictionary, error);
        if (!message) return Refuse(error);
        if (message->type != MessageType::Request && message->type != MessageType::Notify)
            return Refuse("message of a server");
        // The message is a local of this call: the owner must copy what it wants to keep.
        if (_server.onMessage) _server.onMessage(_number, *message);
    }

    void OnClosed(const std::string&) override {
        // Erased before the owner hears of it, so that anything it sends to this number from its
        // callback is already dropped.
        _server._state->connections.erase(_number);
        if (_server.onClosed) _server.onClosed(_number);
    }

    PomeloServer& _server;
    const int _number;
    Stage _stage = Stage::Handshake;
};

PomeloServer::PomeloServer(int port, int heartbeatSeconds) : _state(std::make_unique<State>()) {
    _state->handshake.heartbeat = heartbeatSeconds;
    std::uint16_t code = 0;
    // AllRoutes goes by name, so the codes 1, 2, 3 and so on follow the sorted names and are the
    // same for the same set of routes.
    for (const Route* route : AllRoutes()) _state->handshake.dictionary.Add(std::string(route->name), ++code);

    tcp::acceptor& acceptor = _state->acceptor;
    error_code failure;
    acceptor.open(tcp::v4(), failure);
    acceptor.set_option(tcp::acceptor::reuse_address(true), failure);
    acceptor.bind({asio::ip::address_v4::loopback(), static_cast<std::uint16_t>(port)}, failure);
    // `failure` holds the outcome of bind here, as each call overwrites it. A failed open shows up
    // too, since a closed acceptor cannot be bound.
    if (!failure) acceptor.listen(asio::socket_base::max_listen_connections, failure);
    if (failure) {
        EngineLog("cannot listen on port ", port, ": ", failure.message());
        // A closed acceptor has no local endpoint, which is what makes port() return 0.
        acceptor.close(failure);
    } else {
        Accept();
    }
}

// Defined here, where State is complete; unique_ptr cannot delete it from the header.
PomeloServer::~PomeloServer() = default;

int PomeloServer::port() const {
    error_code none;
    return _state->acceptor.local_endpoint(none).port();
}

void PomeloServer::Accept() {
    _state->acceptor.async_accept([this](error_code failure, tcp::socket socket) {
        if (failure) {
            EngineLog("cannot accept a connection: ", failure.message());
            // The pause keeps a lasting failure from turning into a busy loop. Either way just one
            // accept is pending at a time.
            return RunAfter(1000, [this] { Accept(); });
        }
        socket.set_option(tcp::no_delay(true), failure);
        const int number = ++_state->lastConnection;
        const auto connection = std::make_shared<Connection>(*this, number, std::move(socket));
        // Entered before Begin, so that the connection is owned and can be found and erased from
        // its first read on.
        _state->connections[number] = connection;
        connection->Begin();
        Accept();
    });
}

void PomeloServer::Run() {
    _state->io.run();
    // A stopped io_context runs nothing until it is restarted; poll then takes what is ready
    // without waiting for more.
    _state->io.restart();
    _state->io.poll();  // what had arrived by then: a game sends its last words when it ends
}

void PomeloServer::Stop() { _state->io.stop(); }

void PomeloServer::Post(std::function<void()> action) {
    asio::post(_state->io, [action = std::move(action), share = Traffic::Share(Traffic::task)] { action(); });
}

void PomeloServer::RunAfter(int milliseconds, std::function<void()> action) {
    const auto timer = std::make_shared<asio::steady_timer>(_state->io, std::chrono::milliseconds(milliseconds));
    // The handler holds the timer: without that share it would be destroyed on return, and its
    // wait cancelled at once. No other code can reach the timer to cancel it, so the error is
    // ignored.
    timer->async_wait([timer, action = std::move(action)](error_code) { action(); });
}

// The pointer is good only until the connection closes, so each operation looks it up anew.
PomeloServer::Connection* PomeloServer::Find(int connection) const {
    const auto found = _state->connections.find(connection);
    return found == _state->connections.end() ? nullptr : found->second.get();
}

void PomeloServer::Reply(int connection, std::uint32_t id, std::string_view body) {
    if (Connection* to = Find(connection)) to->SendMessage({MessageType::Response, id, {}, std::string(body)});
}

void PomeloServer::Push(int connection, std::string_view route, std::string_view body) {
    if (Connection* to = Find(connection))
        to->SendMessage({MessageType::Push, 0, std::string(route), std::string(body)});
}

void PomeloServer::Kick(int connection, const std::string& reason) {
    if (Connection* to = Find(connection)) {
        to->Send(PackageType::Kick, KickBody(reason));
        // Not Close, so that the kick and its reason go out first.
        to->CloseWhenSent();
    }
}

void PomeloServer::Close(int connection) {
    if (Connection* to = Find(connection)) to->Close({});
}

}  // namespace ZQ
