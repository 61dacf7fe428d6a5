/*
 * Sets up the two sides of a network test in one process. A server runs on a thread of its own,
 * while the client side delivers its callbacks through a queue that the test's thread empties as
 * it waits. Log lines take the same queue, so the test reads its lists on the thread that fills
 * them. What the code under test asks of the game ends up as text in the recording host, in the
 * order of the calls. The connection manager is static and outlives a single test, so the fixture
 * clears it at the end.
 */
#pragma once
// The network on one machine: a server with one function that answers, and a host that writes down what it is asked.

#include <gtest/gtest.h>

#include <filesystem>
#include <functional>
#include <string>
#include <thread>
#include <vector>

#include "base/log.h"
#include "base/setting.h"
#include "base/text.h"
#include "base/thread_mgr.h"
#include "net/custom_pomelo_client.h"
#include "net/message_mapper.h"
#include "net/msg_recver.h"
#include "net/net_host.h"
#include "net/network_helper.h"
#include "net/pomelo_codec.h"
#include "net/pomelo_server.h"
#include "net/registry.h"
#include "patience.h"
#include "temp_path.h"

namespace ZQ {

class RecordingHost : public NetHost {
public:
    std::vector<std::string> calls;
    // The first number is the player's numberID, which decides whose reports get sent again. The
    // senders test expects the 3 back as userGrade.
    Player who{17, 3};
    std::string country = "Mainland";
    bool loginUIShown = false, progressFull = false;

    Player player() const override { return who; }
    Client client() const override { return {country, "Offical", 0}; }
    void SetCountry(const std::string& value) override { country = value; }
    void OpenWaitMsg() override { calls.push_back("open"); }
    void CloseWaitMsg() override { calls.push_back("close"); }
    void ShowHttpError(const std::string& route, const std::string& json,
                       std::function<void(const std::string&)>) override {
        calls.push_back(Str("http error ", route, " ", json));
    }
    void ShowNote(const std::string& textId) override { calls.push_back("note " + textId); }
    // The delay is dropped and the action is only stored, so a waiting action runs when a test
    // calls it and not by itself.
    void RunAfter(float, std::function<void()> action) override { waits.push_back(std::move(action)); }
    void Disconnect(PomeloClientType type, const std::string& reason) override {
        calls.push_back(Str(EnumName(type), " closed: ", reason));
    }
    void ReloadChannelLogin() override {}
    void BeginLogin() override { calls.push_back("login"); }
    bool isLoginUIShow() const override { return loginUIShown; }
    bool isProgressFull() const override { return progressFull; }
    void ShowAppUpdate(const std::string& address) override { calls.push_back("app update " + address); }
    void ShowResourceUpdate() override { calls.push_back("resource update"); }
    void ShowServerNotRun(const std::string& message) override { calls.push_back("server not run " + message); }
    void ShowLoginFailed() override { calls.push_back("login failed"); }
    void ShowNetworkError() override { calls.push_back("network error"); }
    void RestoreGame() override { calls.push_back("restore"); }

    std::vector<std::function<void()>> waits;
};

// A server that runs on its own thread from the first line on.
class TestServer {
public:
    using Answer = std::function<void(PomeloServer& server, int connection, const Message& message)>;

    // Port 0 lets the system pick a free one, so tests must ask port() for it. The handler is set
    // before the thread starts, so Run finds it in place.
    explicit TestServer(Answer answer, int heartbeat = 0) : _server(0, heartbeat) {
        _server.onMessage = [this, answer = std::move(answer)](int connection, const Message& message) {
            answer(_server, connection, message);
        };
        _thread = std::thread([this] { _server.Run(); });
    }
    // Stop has to come first, because join waits until Run returns.
    ~TestServer() {
        _server.Stop();
        _thread.join();
    }

    int port() const { return _server.port(); }
    ServerAddress address() const { return {"127.0.0.1", port()}; }
    // The action runs on the server's thread, between messages, so it may touch what the answers
    // touch. Do returns without waiting for it.
    void Do(std::function<void(PomeloServer&)> action) {
        _server.Post([this, action = std::move(action)] { action(_server); });
    }

    template <class Request>
    static void Reply(PomeloServer& server, int connection, const Message& message,
                      const typename Request::Reply& reply) {
        server.Reply(connection, message.id, WriteReply(RouteOf<Request>(), &reply));
    }

private:
    PomeloServer _server;
    std::thread _thread;
};

class NetTest : public testing::Test {
protected:
    // A minute is allowed for connecting, so a slow machine does not fail a test. Files of an
    // earlier run are removed before the settings point there.
    NetTest() {
        CustomPomeloClient::connectTimeout = 60'000;
        std::filesystem::remove_all(home);
        SetSetting("home", home);
        SetSetting("serverHome", home + "/server");
    }
    // The body runs before the members are destroyed, so connections end while the queue and the
    // host still exist.
    ~NetTest() override { PomeloStatueMgr::Clear(); }

    // Runs frames until something holds.
    bool Until(const std::function<bool()>& holds) {
        // Callbacks from the network run inside this call, on the test's thread. Without it, or a
        // direct ExecuteAllMsg, a test sees no progress.
        return WaitPatiently([this] { queue.ExecuteAllMsg(); }, holds);
    }

    const std::string home = TempPath("net_test");
    PomeloMsgRecver queue;  // outlives the threads
    std::vector<std::string> log;
    // The view may be gone by the time the queue runs the action, so the line is copied into a
    // string first.
    LogCapture capture{[this](std::string_view line) {  // on any thread
        queue.RecvMsg([this, line = std::string(line)] { log.push_back(line); });
    }};
    RecordingHost host;
    ThreadMgr threads;
};

}  // namespace ZQ
