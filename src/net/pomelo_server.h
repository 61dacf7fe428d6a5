#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>

namespace ZQ {

struct Message;

// The listening side: speaks the protocol with clients on this machine and hands their messages on. What they mean is
// its owner's affair. Everything happens on the thread that calls Run; a connection is a number, and what is sent to
// one that has closed is dropped.
class PomeloServer {
public:
    std::function<void(int connection, const Message& message)> onMessage;  // requests and notifies
    std::function<void(int connection)> onClosed;
    int handshakeTime = 10000;  // ms after which a connection that has not shaken hands is closed

    PomeloServer(int port, int heartbeatSeconds);  // port 0: any free one
    ~PomeloServer();
    PomeloServer(const PomeloServer&) = delete;

    int port() const;  // 0: it could not listen

    void Run();                               // until Stop
    void Stop();                              // on any thread
    void Post(std::function<void()> action);  // from any thread
    void RunAfter(int milliseconds, std::function<void()> action);

    void Reply(int connection, std::uint32_t id, std::string_view body);
    void Push(int connection, std::string_view route, std::string_view body);
    void Kick(int connection, const std::string& reason);
    void Close(int connection);

private:
    class Connection;
    struct State;

    void Accept();
    Connection* Find(int connection) const;

    const std::unique_ptr<State> _state;
};

}  // namespace ZQ
