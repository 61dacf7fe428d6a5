/*
 * Walks from a version server through a gate to the connector, replacing _pc at each stage, and
 * then sends the game's messages over the last one. Connect enters at the furthest stage whose
 * address is known; the look-ups GetGateIP and GetConnectorIP lead on from there. Connect results
 * and lost look-ups of a replaced stage are ignored. Messages flagged Resend outlive a connection
 * in _unanswered, until DoReSend sends them again after a login.
 */
#include "net/custom_pomelo_client.h"

#include <utility>

#include "base/log.h"
#include "base/zq_logger.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "net/message.h"
#include "net/msg_recver.h"
#include "net/net_host.h"
#include "net/network_helper.h"
#include "net/pomelo_client.h"
#include "net/pomelo_msg.h"
#include "net/registry.h"
#include "net/reply_deadline.h"

namespace ZQ {
namespace {

constexpr int failed = static_cast<int>(PomeloCode::Failed);
constexpr auto noAnswer = "IDS_Connected_Timeout";  // all that a player need know

// The list must not be empty. Callers just count the index up; with three servers, 3 wraps to 0
// here.
const ServerAddress& Next(const std::vector<ServerAddress>& servers, int& index) {
    index %= static_cast<int>(servers.size());
    return servers[index];
}

}  // namespace

bool CustomPomeloClient::Connect(std::function<void(const PomeloResult&)> callback) {
    // The stored callback doubles as the mark of a connect in flight.
    if (_connectResult) return false;
    _connectResult = std::make_shared<const ConnectCallback>(std::move(callback));
    if (_gateServers.empty() && _versionServers.empty()) {
        PomeloMsgRecver::instance->RecvMsg([this] { DoConnectResult({failed, noAnswer}); });
    } else if (_gateServers.empty()) {
        ConnectVersionServer();
    } else if (_connector.ip.empty()) {
        ConnectGateServer();
    } else {
        ConnectConnector();
    }
    return true;
}

void CustomPomeloClient::ConnectStage(const ServerAddress& server, std::function<void()> reached,
                                      std::function<void()> unreachable) {
    _pc = std::make_shared<PomeloClient>(server.ip, server.port);
    _pc->onPush = [type = pcType](const Route& push, const void* message) { RunPush(type, push, message); };
    _pc->ConnectServer(connectTimeout, [this, server, stage = std::weak_ptr(_pc), reached = std::move(reached),
                                        unreachable = std::move(unreachable)](const TavikSocketResult& result) {
        // A late result of a client that has since been replaced must not touch the current
        // connect.
        if (stage.lock() != _pc) return;
        const bool isConnected = NetworkHelper::CheckSocketIsConnected(result.result);
        const bool isGivenUp = result.result == TavikSocketResult::givenUp;
        // Failure, failure, success, failure logs the first and the last. A given-up attempt
        // leaves the flag as it was.
        if (!isGivenUp && !std::exchange(_isUnreachable, !isConnected) && !isConnected)
            EngineLog("no game server answers on ", server.ip, ":", server.port, ": ",
                      IDSHelper::GetText(result.errorMsg));
        if (isConnected) return reached();
        // Runs before the result is delivered: the handler from ConnectVersionServer moves on only
        // while _connectResult is set, and DoConnectResult clears it.
        unreachable();
        DoConnectResult({failed, noAnswer});
    });
}

void CustomPomeloClient::ConnectVersionServer() {
    const auto unreachable = [this] {
        if (_connectResult) ++_verionServerIndex;
    };
    ConnectStage(
        Next(_versionServers, _verionServerIndex), [this] { GetGateIP(); }, unreachable);
}

void CustomPomeloClient::ConnectGateServer() {
    const ServerAddress& gate = Next(_gateServers, _gateServerIndex);
    ZQLogger::Log(LogModule::Pomelo, "gate ip is ", gate.ip, " port ", gate.port);
    // The index is static, so the other connections move on to the next gate as well.
    const auto unreachable = [] { ++_gateServerIndex; };
    ConnectStage(
        gate, [this] { GetConnectorIP(); }, unreachable);
    // Comes after ConnectStage, so that _pc is already the gate's client.
    RegisterDisconnect();
}

void CustomPomeloClient::ConnectConnector() {
    ZQLogger::Log(LogModule::Pomelo, "connector ip is ", _connector.ip, " port is ", _connector.port);
    const auto reached = [this] {
        // Set only now, so a failed attempt is told through the connect result and not as a
        // disconnect.
        ReportClosing();
        DoConnectResult({static_cast<int>(PomeloCode::Success), {}});
    };
    ConnectStage(_connector, reached, [] {});
}

void CustomPomeloClient::ConnectConnectorWithIP(const ServerAddress& connector) {
    _connector = connector;
    // Has to come before ConnectConnector, which replaces _pc.
    Disconnect(Constant::autoDisconnectGateReason);
    ConnectConnector();
}

void CustomPomeloClient::DoConnectResult(const PomeloResult& result) {
    // The copy keeps the callback alive if it calls ClearConnectResult, and the comparison below
    // spares a connect started after that.
    const auto current = _connectResult;
    if (!current) return;
    (*current)(result);
    if (_connectResult == current) _connectResult = nullptr;  // only now: it may not connect again from within
}

std::function<void()> CustomPomeloClient::FailWhenLost() {
    return [this, stage = std::weak_ptr(_pc)] {
        if (stage.lock() == _pc) DoConnectResult({failed, noAnswer});
    };
}

void CustomPomeloClient::ReportClosing() {
    _pc->onClosed = [type = pcType](const std::string& reason) {
        ZQLogger::Log(LogModule::Pomelo, "disconnect reason: ", reason);
        NetHost::instance->CloseWaitMsg();
        NetHost::instance->Disconnect(type, reason);
    };
}

void CustomPomeloClient::Disconnect(const std::string& reason) {
    ZQLogger::Log(LogModule::Pomelo, "Disconnect");
    if (_pc) _pc->Disconnect(reason);
}

void CustomPomeloClient::SetPomeloClientState(PomeloClientState state) {
    _state = state;
    // Whatever the new state, Resend messages are held back from here until DoReSend.
    _isLoggedIn = false;
}

bool CustomPomeloClient::SendMsg(const std::shared_ptr<PomeloMsg>& msg) {
    if (!_pc) return false;
    if (!msg->callback) {
        _pc->Notify(*msg->route, msg->body);
        return true;
    }
    const bool isKept = msg->route->flags & Protocol::Resend;
    if (isKept) _unanswered.push_back(msg);
    if (!isKept || _isLoggedIn) Request(msg);
    return true;
}

void CustomPomeloClient::Request(const std::shared_ptr<PomeloMsg>& msg) {
    const Route& route = *msg->route;
    if (!(route.flags & Protocol::Quiet)) NetHost::instance->OpenWaitMsg();
    ZQLogger::LogError(LogModule::Pomelo, "send interface ", route.name);
    _pc->Request(
        route, msg->body,
        [this, msg](const void* reply) {
            NetHost::instance->CloseWaitMsg();
            msg->outcome = PomeloMsg::Outcome::Answered;
            // Done before the callback, so that a DoReSend from within it does not send this
            // message again.
            std::erase(_unanswered, msg);
            msg->callback(reply);
        },
        [msg, deadline = SetReplyDeadline(route.name, _pc)] {
            // A Resend message is not given up here; it stays in _unanswered.
            if (!(msg->route->flags & Protocol::Resend)) msg->Lose();
        });
}

bool CustomPomeloClient::DoReSend() {
    // A second call during the same login sends nothing.
    if (std::exchange(_isLoggedIn, true)) return false;
    const auto isOthers = [own = NetHost::instance->player().numberID](const auto& msg) {
        return msg->numberID != own;
    };
    // Filtered as a copy, because other players' messages have to stay in _unanswered.
    auto waiting = _unanswered;
    std::erase_if(waiting, isOthers);
    for (const auto& msg : waiting) Request(msg);
    return !waiting.empty();
}

}  // namespace ZQ
