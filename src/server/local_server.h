#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <random>
#include <thread>

#include "base/clock.h"
#include "server/store.h"

namespace ZQ {

class PomeloServer;
struct PurchaseReport;
namespace Server {
class World;
}

// The server that the game plays against when no other is set: for this machine only, on a thread of its own, with all
// that it has booked in one file (server/store.h). It wants the tables loaded.
class LocalServer {
public:
    // Port 0: any free one. Without `ticks` its waits run on real time; with them, call TicksTurned.
    explicit LocalServer(int port, std::function<long long()> clock = DeviceNow, unsigned seed = std::random_device()(),
                         std::function<long long()> ticks = {});
    ~LocalServer();
    LocalServer(const LocalServer&) = delete;

    // For a game that is about to connect: none when the table of addresses names another machine, or when somebody
    // answers already. The one that it gives may have a `failure`.
    static std::unique_ptr<LocalServer> StartWhereMissing();
    static int ConfiguredPort();  // the port in that table; 0: it names another machine

    static inline LocalServer* instance = nullptr;  // the one in this process

    int port() const;  // 0: it does not run
    const std::optional<Server::Store::Failure>& failure() const { return _failure; }

    // Books what the player has taken in the store, or refuses it. Returns when that is written.
    PurchaseReport Credit(int numberID, const std::string& productId, int activityId);
    void Do(const std::function<void(Server::World&)>& action);  // on its thread; returns when that is done
    void TicksTurned();

private:
    std::optional<Server::Store::Failure> _failure;
    std::unique_ptr<PomeloServer> _server;
    std::unique_ptr<Server::Store> _store;
    std::unique_ptr<Server::World> _world;
    std::thread _thread;
};

}  // namespace ZQ
