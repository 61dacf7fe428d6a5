#pragma once
// One description per message. A route is a record; sender, JSON, cipher and server all read it. To add one, in the
// file of its family below net/messages/ (see register.cpp there):
//   1. The reply, a struct of its namespace with its BOOST_DESCRIBE list. A reply of nothing but code and text is
//      `using ReadMail = PlainReply;`. A push has its InterfaceName instead of a request, and `sealed` where it
//      applies.
//   2. The request, a struct with InterfaceName and Reply, with `sealed` and `flags` where they apply, and its list.
//   3. Its sender, one expression in the namespace PomeloMsgSender.
//   4. The name of the request or push in the Register<…>() of the family's .cpp.
// A report, flagged Resend, has `int reportNumber = NewReportNumber();` as its last member.
// What several families carry (award.h) stands there once; nested names are aliases: `using Award = Protocol::Award;`.

#include <array>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <type_traits>

#include "base/reflect.h"
#include "net/pomelo_statue_mgr.h"

namespace ZQ {

struct PomeloMsg;

namespace Protocol {

enum Flags : unsigned {
    Resend = 1,     // a report that must arrive: kept until its reply does, and sent again after each login
    Quiet = 2,      // opens no waiting overlay
    WhileDown = 4,  // not dropped while the scene connection is down
};

// What nearly every reply begins with. `code` is a PomeloCode; a reply that came without data reads as Failed.
struct PlainReply {
    int code = 0;
    std::string errorMsg;
};
BOOST_DESCRIBE_STRUCT(PlainReply, (), (code, errorMsg))

// By its number the server knows a report that is sent again from another one of the same content.
int NewReportNumber();

// The servers; below each lie its handlers, below those the requests.
namespace ServerInterFace {
namespace Version {}
namespace Gate {}
namespace GameConnector {}
namespace Fight {}
namespace Match {}
namespace Scene {}
namespace SceneConnector {}
namespace Chat {}
}  // namespace ServerInterFace
}  // namespace Protocol

// What a sender returns. Most callers ignore it: a reply that never comes runs nothing.
class SendHandle {
public:
    SendHandle(std::shared_ptr<PomeloMsg> message, bool sent) : sent(sent), _message(std::move(message)) {}

    bool sent;  // false: dropped, because the connection is down or was never made

    // For screens that wait: runs the action once, on the main thread and never inside this call, when no reply can
    // come any more. The message was dropped, its connection closed or its reply was unreadable.
    void OnLost(std::function<void()> action) const;

private:
    std::shared_ptr<PomeloMsg> _message;
};

// The callback of a request: takes the reply, then the values kept at sending.
template <class Request, class... Kept>
using ReplyTo = std::function<void(const typename Request::Reply&, Kept...)>;

// Sends a request. The callback runs on the main thread and may be empty.
template <class Request, class... Kept>
SendHandle Send(const Request& request, const std::type_identity_t<ReplyTo<Request, Kept...>>& callback, Kept... kept) {
    return PomeloStatueMgr::SendMsg(Request::InterfaceName, &request, [callback, kept...](const void* reply) {
        if (callback) callback(*static_cast<const typename Request::Reply*>(reply), kept...);
    });
}

// Sends a message that the server does not answer.
template <class Request>
SendHandle Notify(const Request& message) {
    return PomeloStatueMgr::SendMsg(Request::InterfaceName, &message, nullptr);
}

// The senders of all routes; every family adds its own. A request is named from its server on:
// Scene::FriendHandler::Chat.
namespace PomeloMsgSender {
namespace Version = Protocol::ServerInterFace::Version;
namespace Gate = Protocol::ServerInterFace::Gate;
namespace GameConnector = Protocol::ServerInterFace::GameConnector;
namespace Fight = Protocol::ServerInterFace::Fight;
namespace Match = Protocol::ServerInterFace::Match;
namespace Scene = Protocol::ServerInterFace::Scene;
namespace SceneConnector = Protocol::ServerInterFace::SceneConnector;
namespace Chat = Protocol::ServerInterFace::Chat;
}  // namespace PomeloMsgSender

}  // namespace ZQ
