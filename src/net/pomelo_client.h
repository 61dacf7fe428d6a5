#pragma once
#include <functional>
#include <map>
#include <memory>
#include <string>

namespace ZQ {

struct Route;

// The outcome of a connect: 0, or a socket error.
struct TavikSocketResult {
    int result = 0;
    std::string errorMsg = {};
};

// One connection to one server, used once. It works on a thread of its own, which alone touches the socket; all its
// operations are called, and all its callbacks run, on the main thread.
class PomeloClient : public std::enable_shared_from_this<PomeloClient> {
public:
    using Answer = std::function<void(const void* reply)>;

    PomeloClient(std::string host, int port);
    ~PomeloClient();
    PomeloClient(const PomeloClient&) = delete;

    // Set before ConnectServer.
    std::function<void(const Route& push, const void* message)> onPush;
    std::function<void(const std::string& reason)> onClosed;  // once, with the first reason

    // Looks the name up, connects and shakes hands. `done` gets the outcome after the time at the latest, before any
    // push.
    void ConnectServer(int milliseconds, std::function<void(const TavikSocketResult&)> done);

    // One of the two callbacks runs once: the reply, or `lost` when none can come any more.
    void Request(const Route& route, std::string body, Answer answered, std::function<void()> lost);
    void Notify(const Route& route, std::string body);
    void Disconnect(const std::string& reason);

private:
    class Link;
    struct Awaited {
        Answer answered;
        std::function<void()> lost;
    };

    std::shared_ptr<Link> _link;
    std::map<int, Awaited> _awaited;
    int _lastId = 0;
    bool _closed = false;
};

}  // namespace ZQ
