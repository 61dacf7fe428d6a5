#pragma once
// A player without a game: sends requests and waits for replies and pushes.

#include <gtest/gtest.h>

#include <deque>
#include <memory>
#include <optional>

#include "base/json.h"
#include "net/message_mapper.h"
#include "net/messages/login.h"
#include "net/pomelo_client.h"
#include "net/registry.h"

namespace ZQ {

// The test that such players belong to.
class PlayersGround {
public:
    virtual ~PlayersGround() = default;
    virtual int port() const = 0;  // of its server
    virtual bool Until(const std::function<bool()>& holds, int milliseconds) = 0;
};

inline namespace Outside {  // battles have a Player as well

class Player {
public:
    // Connected, and logged in as the guest of a device of that name, unless there is no name.
    explicit Player(PlayersGround& test, const std::string& device = "") : _test(test) {
        _client->onPush = [this](const Route& push, const void* message) {
            _pushes.emplace_back(push.name, ToJson(push.answer.type(), message));
        };
        _client->onClosed = [this](const std::string& reason) { closed = reason; };
        bool connected = false;
        _client->ConnectServer(60'000, [&](const TavikSocketResult& result) { connected = result.result == 0; });
        EXPECT_TRUE(_test.Until([&] { return connected; }, 5000));
        if (!device.empty()) Login(device);
    }

    ~Player() { _client->onClosed = nullptr; }  // a client that has left lives on until it has said so
    Player(const Player&) = delete;

    void Login(const std::string& device) {
        using Guest = Protocol::ServerInterFace::SceneConnector::QuickLoginHandler::AppleLoginWithUniqueID;
        const auto reply = Ask(Guest{1, device, "Android", "China", "1"});
        ASSERT_TRUE(reply && reply->code == 1);
        info = *FromJson<Protocol::LoginData>(reply->userBasicInfoStr);
    }

    // None: the connection closed, or nothing came in that time.
    template <class Request>
    std::optional<typename Request::Reply> Ask(const Request& request, int milliseconds = 5000) {
        struct State {
            std::optional<typename Request::Reply> reply;
            bool lost = false;
        };
        const auto state = std::make_shared<State>();
        const Route& route = *FindRoute(Request::InterfaceName);
        _client->Request(
            route, WriteRequest(route, &request),
            [state](const void* reply) { state->reply = *static_cast<const typename Request::Reply*>(reply); },
            [state] { state->lost = true; });
        _test.Until([&] { return state->reply || state->lost; }, milliseconds);
        return state->reply;
    }

    template <class Message>
    void Tell(const Message& message) {
        const Route& route = *FindRoute(Message::InterfaceName);
        _client->Notify(route, WriteRequest(route, &message));
    }

    // The next push of that kind; none: nothing came in that time.
    template <class Push>
    std::optional<Push> Hear(int milliseconds = 5000) {
        std::optional<Push> heard;
        _test.Until(
            [&] {
                const auto push = std::find_if(_pushes.begin(), _pushes.end(),
                                               [](const auto& p) { return p.first == Push::InterfaceName; });
                if (push == _pushes.end()) return false;
                heard = FromJson<Push>(push->second);
                _pushes.erase(push);
                return true;
            },
            milliseconds);
        return heard;
    }

    void Send(std::string_view route, const std::string& body) {  // whatever that is
        _client->Request(
            *FindRoute(route), body, [](const void*) {}, [] {});
    }

    void Leave() { _client->Disconnect("test"); }

    Protocol::LoginData info;
    std::string closed;  // why

private:
    PlayersGround& _test;
    const std::shared_ptr<PomeloClient> _client = std::make_shared<PomeloClient>("127.0.0.1", _test.port());
    std::deque<std::pair<std::string_view, std::string>> _pushes;  // names and JSON
};

}  // namespace Outside
}  // namespace ZQ
