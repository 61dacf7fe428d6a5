/*
 * Runs the game's server inside the game's own process, on a thread of its own. The constructor
 * takes the port, opens the store and starts the world, in that order; if a step fails it drops
 * all three, and the object reports port 0. Once it runs, network messages reach the world on the
 * server's thread, and Credit and Do post their work there and wait until it is done. These two
 * and TicksTurned need a server that runs, as there is no world otherwise.
 */
#include "server/local_server.h"

#include <boost/asio/io_context.hpp>
#include <boost/asio/ip/tcp.hpp>
#include <future>

#include "base/log.h"
#include "data/tables/net.h"
#include "net/ip_mgr.h"
#include "net/pomelo_server.h"
#include "server/offers.h"
#include "server/refusals.h"
#include "server/world.h"

namespace ZQ {
namespace {

constexpr int heartbeat = 10;  // seconds

// Tries a real connection, which closes again when the socket goes out of scope. A failure of any
// sort counts as nobody there.
bool SomebodyAnswers(int port) {
    using boost::asio::ip::tcp;
    boost::asio::io_context io;
    tcp::socket socket(io);
    boost::system::error_code failure;
    socket.connect({boost::asio::ip::address_v4::loopback(), static_cast<std::uint16_t>(port)}, failure);
    return !failure;
}

}  // namespace

LocalServer::LocalServer(int port, std::function<long long()> clock, unsigned seed, std::function<long long()> ticks)
    : _server(std::make_unique<PomeloServer>(port, heartbeat)) {
    // The file is opened only once the port is ours, so an instance that cannot get the port
    // leaves the file alone.
    if (_server->port()) _store = Server::Store::Open(Server::Store::Path(), _failure);
    if (_store) {
        _world = std::make_unique<Server::World>(*_server, *_store, std::move(clock), seed, std::move(ticks));
        if (const auto reason = _world->Start()) _failure = {*reason, Server::Store::Path()};
    }
    if (_failure) EngineLog(_failure->Text());
    if (!_store || _failure) {
        // The world goes first because it was built on the other two. `_failure` stays for the
        // caller to read; a port that could not be had leaves it empty.
        _world = nullptr;
        _store = nullptr;
        _server = nullptr;
        return;
    }
    // The callbacks are set before the thread starts, so the first message already finds its
    // handler.
    _server->onMessage = [this](int connection, const Message& message) { _world->OnMessage(connection, message); };
    _server->onClosed = [this](int connection) { _world->OnClosed(connection); };
    instance = this;
    _thread = std::thread([this] { _server->Run(); });
}

LocalServer::~LocalServer() {
    // After a failed start there is no thread, and joining none would throw.
    if (!_server) return;
    _server->Stop();
    // Run has to have ended before the members go, since its callbacks use the world.
    _thread.join();
    if (instance == this) instance = nullptr;
}

int LocalServer::ConfiguredPort() {
    const auto servers = IPMgr::VersionServers("Channel");
    // Only the first entry of the table counts, and it must be written as this very address.
    return servers.empty() || servers.front().ip != "127.0.0.1" ? 0 : servers.front().port;
}

std::unique_ptr<LocalServer> LocalServer::StartWhereMissing() {
    const int port = ConfiguredPort();
    if (!port || SomebodyAnswers(port)) return nullptr;
    auto server = std::make_unique<LocalServer>(port);
    // A server that failed for a stated reason is still handed over, so that the caller can tell
    // of it. One with neither port nor reason is dropped.
    return server->port() || server->failure() ? std::move(server) : nullptr;
}

int LocalServer::port() const { return _server ? _server->port() : 0; }

PurchaseReport LocalServer::Credit(int numberID, const std::string& productId, int activityId) {
    std::promise<PurchaseReport> done;
    // Capturing by reference works because this call waits below until the promise is fulfilled.
    _server->Post([&] {
        // Stands as the answer if the number belongs to no account.
        PurchaseReport report = Server::Refuse(Server::notPossible);
        const auto failure = _world->Transact([&] {
            if (Server::Account* account = _world->FindAccount(numberID))
                report = Server::SellForMoney(*account, productId, activityId);
        });
        // Replaces even a successful sale, because a failed transaction has not been written.
        if (failure) report = Server::Refuse(Server::notRemembered);
        done.set_value(std::move(report));
    });
    return done.get_future().get();
}

void LocalServer::TicksTurned() {
    // Asks first, so that a turn with nothing due posts no work.
    if (_world->isDue()) _server->Post([this] { _world->RunDue(); });
}

void LocalServer::Do(const std::function<void(Server::World&)>& action) {
    std::promise<void> done;
    _server->Post([&] {
        _world->Transact([&] { action(*_world); });
        done.set_value();
    });
    done.get_future().wait();
}

}  // namespace ZQ
