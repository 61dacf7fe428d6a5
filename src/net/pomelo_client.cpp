/*
 * Runs one connection on a thread of its own and brings the outcomes to the main thread.
 * PomeloClient belongs to the main thread, its Link to the other. Calls go down through
 * Link::Post; outcomes come up through Report, as events that reach the client only if it still
 * exists. Connecting means look-up, TCP connect, handshake and its acknowledgement, and requests
 * sent before that are lost. Both sides keep a map _awaited under the same ids: the link's tells
 * how to read a reply, the client's whom to call.
 */
#include "net/pomelo_client.h"

#include <boost/asio/io_context.hpp>
#include <boost/asio/post.hpp>
#include <chrono>
#include <mutex>

#include "base/log.h"
#include "base/thread_mgr.h"
#include "base/zq_logger.h"
#include "net/aes128_helper.h"
#include "net/encryption_config.h"
#include "net/message_mapper.h"
#include "net/msg_recver.h"
#include "net/package_stream.h"
#include "net/registry.h"

namespace ZQ {
namespace asio = boost::asio;
using boost::system::error_code;
using Clock = std::chrono::steady_clock;

namespace {
constexpr int timedOut = 10060;  // the socket error of that meaning
constexpr auto timeOutReason = "connected pomelo time out!";

// A base of Link, listed before PackageStream, because bases are built in that order: the socket
// needs the io_context in its constructor and must be gone before it. As a member of Link it would
// come too late.
struct Context {
    asio::io_context io;
};
}  // namespace

class PomeloClient::Link final : Context, public PackageStream {
public:
    Link(std::string host, int port)
        : PackageStream(Socket(io), longestBody), _host(std::move(host)), _port(static_cast<unsigned short>(port)) {}

    void BeforeRun() { traffic.Add(Traffic::connection + Traffic::task); }  // on the main thread
    // The whole life of the thread.
    void Run(std::weak_ptr<PomeloClient> client, int milliseconds);

    // The main thread's way in: the action runs on this one.
    template <class Action>
    void Post(Action action) {
        // Makes the check and the post one step. Run sets _hasEnded under the same lock and polls
        // afterwards, so an action is either run or not posted at all.
        const std::scoped_lock guard(_posting);
        if (_hasEnded) return;
        asio::post(io, [this, action = std::move(action), share = Traffic::Share(Traffic::task)] { action(*this); });
    }

    void SendRequest(const Message& message, const Route& route);
    void SendMessage(const Message& message);

private:
    using Endpoint = asio::ip::tcp::endpoint;

    std::optional<Endpoint> FindServer(asio::io_context& names, Clock::time_point deadline) const;
    void Connect(const Endpoint& server, Clock::time_point deadline);
    void Connected(const TavikSocketResult& result);

    void OnPackage(const Package& package) override;
    void OnHandshake(const std::string& body);
    void OnMessage(const std::string& bytes);
    void OnClosed(const std::string& reason) override;

    // Hands an outcome to the client, if it still exists by then.
    template <class Action>
    void Report(Action action) {
        // The weak pointer is locked when the event runs, not here, so a client that is destroyed
        // in between is skipped.
        PomeloMsgRecver::instance->RecvMsg([client = _client, action = std::move(action)] {
            if (const auto living = client.lock()) action(*living);
        });
    }

    const std::string _host;
    const unsigned short _port;
    std::weak_ptr<PomeloClient> _client;
    asio::steady_timer _deadline{io};
    Handshake _handshake;
    // Only pointers are kept, so a route has to outlive its request.
    std::map<int, const Route*> _awaited;
    bool _connecting = true;
    std::mutex _posting;
    bool _hasEnded = false;
};

void PomeloClient::Link::Run(std::weak_ptr<PomeloClient> client, int milliseconds) {
    _client = std::move(client);
    // One limit for look-up, connect and handshake together: of 10,000 ms, a look-up of 3,000
    // leaves 7,000.
    const auto deadline = Clock::now() + std::chrono::milliseconds(milliseconds);
    asio::io_context names;  // its end waits for a look-up that still runs; the failure is reported by then
    if (const auto server = FindServer(names, deadline)) {
        Connect(*server, deadline);
        // Returns once nothing is pending any more, that is, after the connect failed or the
        // stream closed.
        io.run();
    } else if (Clock::now() < deadline) {
        Connected({timedOut, "can not parse dns " + _host});
    } else {
        // Past the deadline the link closes instead, so the waiting callback is reached through
        // End, with 10060 and IDS_Connected_Timeout.
        Close(timeOutReason);
    }
    {
        const std::scoped_lock guard(_posting);
        _hasEnded = true;
    }
    // An io_context that ran out of work counts as stopped, and poll would return without running
    // anything.
    io.restart();
    io.poll();  // what was posted at the last moment must not count as on its way for ever
}

std::optional<PomeloClient::Link::Endpoint> PomeloClient::Link::FindServer(asio::io_context& names,
                                                                           Clock::time_point deadline) const {
    // Only a host with .com in it is looked up; others have to be numeric addresses. So localhost
    // gives no server, and Run reports that it cannot be parsed.
    if (_host.find(".com") == _host.npos) {
        error_code failure;
        const auto address = asio::ip::make_address(_host, failure);
        return failure ? std::nullopt : std::optional(Endpoint(address, _port));
    }
    std::optional<Endpoint> found;
    asio::ip::tcp::resolver resolver(names);
    // The handler refers to locals, which holds because names runs only inside this function;
    // after the deadline the handler is no longer called. Of several addresses the first is taken.
    resolver.async_resolve(_host, std::to_string(_port), [&](error_code failure, const auto& addresses) {
        if (!failure && !addresses.empty()) found = addresses.begin()->endpoint();
    });
    names.run_until(deadline);
    return found;
}

void PomeloClient::Link::Connect(const Endpoint& server, Clock::time_point deadline) {
    _deadline.expires_at(deadline);
    _deadline.async_wait([this](error_code cancelled) {
        if (!cancelled) Close(timeOutReason);
    });
    socket().async_connect(server, [this](error_code failure) {
        // Also runs, with an error, when the deadline has closed the socket. That report comes
        // after the one from OnClosed, and by then the client is closed and ignores it.
        if (failure) return Connected({failure.value(), failure.message()});
        socket().set_option(asio::ip::tcp::no_delay(true), failure);
        // A TCP connection is not yet a success: Connected waits for the answer to this, and
        // _deadline keeps running until then.
        Send(PackageType::Handshake, HandshakeRequest());
        Read();
    });
}

void PomeloClient::Link::Connected(const TavikSocketResult& result) {
    _connecting = false;
    _deadline.cancel();
    Report([result](PomeloClient& client) { client.OnConnected(result); });
    // A success ends only the task of connecting and keeps the connection in the count until
    // Close; a failure gives back both.
    result.result == 0 ? traffic.Add(-Traffic::task) : traffic.Release();
}

void PomeloClient::Link::OnClosed(const std::string& reason) {
    _deadline.cancel();
    Report([reason](PomeloClient& client) { client.OnClosed(reason); });
}

void PomeloClient::Link::OnPackage(const Package& package) {
    // A handshake is accepted only while connecting and data only afterwards, but a kick at any
    // time. Everything else closes the connection.
    if (package.type == PackageType::Handshake && _connecting) return OnHandshake(package.body);
    if (package.type == PackageType::Data && !_connecting) return OnMessage(package.body);
    if (package.type != PackageType::Kick) return Refuse("package out of turn");
    const std::string reason = KickReason(package.body);
    ZQLogger::LogError(LogModule::Pomelo, "kickReason ", reason);
    Close(reason);
}

void PomeloClient::Link::OnHandshake(const std::string& body) {
    std::optional<std::string> text = body;
    if (EncryptionConfig::USE_ENCRYPT_PROTOCOL) text = AES128Helper::Decrypt(body, EncryptionConfig::GUESS_KEY());
    if (!text) return Refuse("cannot decipher the handshake");
    std::string error;
    auto handshake = ReadHandshakeAnswer(*text, error);
    if (!handshake) return Refuse(error);
    _handshake = std::move(*handshake);
    // The acknowledgement goes out before Connected lets requests through, so it is ahead of all
    // data.
    Send(PackageType::HandshakeAck);
    StartHeartbeat(std::chrono::seconds(_handshake.heartbeat));
    Connected({});
}

void PomeloClient::Link::OnMessage(const std::string& bytes) {
    std::string error;
    const auto message = DecodeMessage(bytes, _handshake.dictionary, error);
    if (!message) return Refuse(error);
    if (message->type == MessageType::Response) {
        // Taking the entry out means that a second response with the same id finds nothing and is
        // ignored.
        const auto awaited = _awaited.extract(message->id);
        if (!awaited) return;
        const std::shared_ptr<void> reply = ReadReply(*awaited.mapped(), message->body, error);
        if (!reply) EngineLog("unreadable reply, route = ", awaited.mapped()->name, ": ", error);
        // An unreadable reply travels as null and loses just this request; an unreadable push,
        // further down, closes the connection. The shared_ptr in the event keeps the reply alive
        // until OnReply has run.
        return Report([id = message->id, reply](PomeloClient& client) { client.OnReply(id, reply.get()); });
    }
    const Route* route = message->type == MessageType::Push ? FindRoute(message->route) : nullptr;
    if (!route || !route->isPush()) return Refuse("unknown push");
    if (message->body.empty()) return;
    const std::shared_ptr<void> push = ReadPush(*route, message->body, error);
    if (!push) return Refuse(Str("unreadable push ", route->name, ": ", error));
    Report([route, push](PomeloClient& client) {
        // The event may have been queued before a Disconnect, so _closed is looked at again here.
        if (!client._closed && client.onPush) client.onPush(*route, push.get());
    });
}

void PomeloClient::Link::SendRequest(const Message& message, const Route& route) {
    // Too early to send: the null reply makes the client call lost, where a notification in the
    // same state is dropped without a word.
    if (_connecting) return Report([id = message.id](PomeloClient& client) { client.OnReply(id, nullptr); });
    _awaited[message.id] = &route;
    SendMessage(message);
}

void PomeloClient::Link::SendMessage(const Message& message) {
    if (!_connecting) Send(PackageType::Data, EncodeMessage(message, _handshake.dictionary));
}

PomeloClient::PomeloClient(std::string host, int port) : _link(std::make_shared<Link>(std::move(host), port)) {}

PomeloClient::~PomeloClient() {
    _link->Post([](Link& link) { link.Close({}); });
    // Once the client is gone, Report reaches nobody. The open requests therefore move into an
    // event that does without the client, and their lost callbacks still run.
    if (!_awaited.empty() && PomeloMsgRecver::instance)
        PomeloMsgRecver::instance->RecvMsg([awaited = std::move(_awaited)] { Lose(awaited); });
}

void PomeloClient::ConnectServer(int milliseconds, std::function<void(const TavikSocketResult&)> done) {
    // Stored before the thread starts; it is called once, from an event, by OnConnected or End.
    _connected = std::move(done);
    _link->BeforeRun();
    ThreadMgr::instance->RunThread(
        [link = _link, client = weak_from_this(), milliseconds] { link->Run(client, milliseconds); });
}

void PomeloClient::Request(const Route& route, std::string body, std::function<void(const void* reply)> answered,
                           std::function<void()> lost) {
    // Even here lost comes as an event and not inside the call, so callers need not expect it
    // before Request returns.
    if (_closed) return PomeloMsgRecver::instance->RecvMsg(std::move(lost));
    // Ids start at 1; notifications carry 0 and expect no answer.
    const int id = ++_lastId;
    _awaited[id] = {std::move(answered), std::move(lost)};
    _link->Post([message = Message{MessageType::Request, static_cast<std::uint32_t>(id), std::string(route.name),
                                   std::move(body)},
                 &route](Link& link) { link.SendRequest(message, route); });
}

void PomeloClient::Notify(const Route& route, std::string body) {
    _link->Post([message = Message{MessageType::Notify, 0, std::string(route.name), std::move(body)}](Link& link) {
        link.SendMessage(message);
    });
}

void PomeloClient::Disconnect(const std::string& reason) {
    if (_closed) return;
    // Set at once, so replies and pushes that are already queued are ignored. The open requests
    // stay in _awaited until the event below calls End, and self keeps the client alive until
    // then.
    _closed = true;
    _link->Post([](Link& link) { link.Close({}); });
    // Reported even if this client is replaced meanwhile, as closings by the network are not.
    PomeloMsgRecver::instance->RecvMsg(
        [self = shared_from_this(), reason] { self->End(reason, TavikSocketResult::givenUp); });
}

void PomeloClient::OnConnected(const TavikSocketResult& result) {
    if (_closed) return;
    _closed = result.result != 0;
    // The map is emptied first, so a lost callback cannot change what is being walked through.
    if (_closed) Lose(std::exchange(_awaited, {}));
    std::exchange(_connected, nullptr)(result);
}

void PomeloClient::OnReply(int id, const void* reply) {
    if (_closed) return;
    // Taken out before the callback runs, which may itself make new requests.
    const auto awaited = _awaited.extract(id);
    if (reply)
        awaited.mapped().answered(reply);
    else
        awaited.mapped().lost();
}

void PomeloClient::OnClosed(const std::string& reason) {
    // The first closing wins: after a Disconnect this does nothing, and End runs from that one's
    // event with its own reason.
    if (!std::exchange(_closed, true)) End(reason, timedOut);
}

// The order is fixed: first the open requests are lost, then onClosed hears the reason, and last
// the connect callback, if it was still waiting, gets its result.
void PomeloClient::End(const std::string& reason, int result) {
    Lose(std::exchange(_awaited, {}));
    if (onClosed) onClosed(reason);
    if (const auto connected = std::exchange(_connected, nullptr)) connected({result, "IDS_Connected_Timeout"});
}

void PomeloClient::Lose(const std::map<int, Awaited>& awaited) {
    // A map goes by key, so requests are lost in the order in which they were made.
    for (const auto& [id, request] : awaited) request.lost();
}

}  // namespace ZQ
