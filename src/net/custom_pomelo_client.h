#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "net/pomelo_statue_mgr.h"

namespace ZQ {

class PomeloClient;
struct PomeloMsg;
struct TavikSocketResult;

// One logical connection. It reaches its server in up to three stages, each a protocol client of its own: a version
// server names the gates, a gate names the connector, and the connector carries everything else. Main thread only.
class CustomPomeloClient {
public:
    explicit CustomPomeloClient(PomeloClientType type) : pcType(type) {}
    virtual ~CustomPomeloClient() = default;
    CustomPomeloClient(const CustomPomeloClient&) = delete;

    static inline int connectTimeout = 3000;  // ms of real time for each stage; tests allow more
    const PomeloClientType pcType;

    // Starts at the first stage that is needed. False, doing nothing, while another connect is in flight.
    bool Connect(std::function<void(const PomeloResult&)> callback);
    void ClearConnectResult() { _connectResult = nullptr; }  // forgets the connect in flight
    void ClearConnectorIP() { _connector = {}; }
    void Disconnect(const std::string& reason);

    void SetVersionConfig(std::vector<ServerAddress> servers) { _versionServers = std::move(servers); }
    void SetGateConfig(std::vector<ServerAddress> servers) { _gateServers = std::move(servers); }
    static void SetGateServerIndex(int index) { _gateServerIndex = index; }

    // Its owners say whether the connection can be used.
    PomeloClientState state() const { return _state; }
    void SetPomeloClientState(PomeloClientState state);
    bool isLoggedIn() const { return _isLoggedIn; }  // on the current connection

    // False: dropped. A message flagged Resend stays in a queue until its own reply arrives, and waits there while
    // nobody is logged in.
    bool SendMsg(const std::shared_ptr<PomeloMsg>& msg);
    // The player is logged in: all of his that wait go out, in their order. Whether there were any.
    bool DoReSend();

protected:
    // The look-ups: each ends in one of the two below it, or in a failed connect.
    virtual void GetGateIP() {}
    virtual void GetConnectorIP() = 0;
    void ConnectGateServer();
    void ConnectConnectorWithIP(const ServerAddress& connector);
    void DoConnectResult(const PomeloResult& result);
    std::function<void()> FailWhenLost();  // for a look-up's SendHandle

    virtual void RegisterDisconnect() {}  // a gate is being connected: its closing may matter
    void ReportClosing();                 // of the current stage, to the game

private:
    using ConnectCallback = std::function<void(const PomeloResult&)>;

    void ConnectVersionServer();
    void ConnectConnector();
    void ConnectStage(const ServerAddress& server, std::function<void()> reached, std::function<void()> unreachable);
    void Request(const std::shared_ptr<PomeloMsg>& msg);

    std::shared_ptr<PomeloClient> _pc;  // the current stage
    std::vector<ServerAddress> _versionServers, _gateServers;
    ServerAddress _connector;  // what the last gate named; empty: ask again
    PomeloClientState _state = PomeloClientState::Disconneted;
    bool _isLoggedIn = false;
    bool _isUnreachable = false;  // the log says so once
    std::shared_ptr<const ConnectCallback> _connectResult;
    std::vector<std::shared_ptr<PomeloMsg>> _unanswered;  // flagged Resend; of other players, too

    static inline int _verionServerIndex = 0;
    static inline int _gateServerIndex = 0;
};

}  // namespace ZQ
