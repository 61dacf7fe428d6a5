#pragma once
#include <functional>
#include <map>
#include <memory>
#include <string>

namespace ZQ {

struct Route;

// The outcome of a connect: 0, or a socket error.
struct TavikSocketResult {
    static constexpr int givenUp = 10053;  // by this side, before there was an answer
    int result = 0;
    std::string errorMsg = {};
};

// One connection to one server, used once; held by a shared pointer. A thread of its own connects, receives, deciphers
// and maps, and alone touches the socket. All operations are called, and all callbacks run, on the main thread. Whoever
// lets go of a client hears no more of it.
class PomeloClient : public std::enable_shared_from_this<PomeloClient> {
public:
    PomeloClient(std::string host, int port);
    ~PomeloClient();
    PomeloClient(const PomeloClient&) = delete;

    // Set before ConnectServer.
    std::function<void(const Route& push, const void* message)> onPush;
    std::function<void(const std::string& reason)> onClosed;  // once, with the first reason

    // Looks the name up, connects and shakes hands. `done` gets the outcome, after that time at the latest and before
    // any push.
    void ConnectServer(int milliseconds, std::function<void(const TavikSocketResult&)> done);

    // One of the two runs: `answered` with the reply, or `lost` when none can come any more.
    void Request(const Route& route, std::string body, std::function<void(const void* reply)> answered,
                 std::function<void()> lost);
    void Notify(const Route& route, std::string body);
    void Disconnect(const std::string& reason);

private:
    class Link;  // what the thread works on
    struct Awaited {
        std::function<void(const void* reply)> answered;
        std::function<void()> lost;
    };

    void OnConnected(const TavikSocketResult& result);
    void OnReply(int id, const void* reply);  // none: unreadable
    void OnClosed(const std::string& reason);
    void End(const std::string& reason, int result);
    static void Lose(const std::map<int, Awaited>& awaited);

    const std::shared_ptr<Link> _link;
    std::function<void(const TavikSocketResult&)> _connected;
    std::map<int, Awaited> _awaited;
    int _lastId = 0;
    bool _closed = false;
};

}  // namespace ZQ
