#pragma once
// What the local server's answers work with. An answer is a function in the file of its family:
//
//     Upgrade::Reply UpgradeCard(Session& session, const Upgrade& request) {
//         Account& account = *session.account;
//         if (account.info.gold < cost) return Refuse("IDS_Common_UserGoldNotEnough");
//         …
//         return {Done, request.cid, card.count, card.level};
//     }
//
// and Handle<Upgrade>(UpgradeCard) in the family's function (register.cpp names them). Check everything first, then
// change: nothing may be half booked. Everything runs on the server's own thread.

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <typeindex>

#include "net/messages/login.h"
#include "net/network_helper.h"
#include "server/kept.h"

namespace ZQ::Server {

class World;
struct Session;

// What the families keep of an account or of the world: one object of each type, made when it is first asked for.
class Belongings {
public:
    virtual ~Belongings() = default;

    template <class T>
    T& Of() {  // remembered: server/kept.h
        KeptRow& row = Row(KindOf<T>());
        if (!row.record) row.record = std::make_shared<T>();
        return *static_cast<T*>(row.record.get());
    }

    template <class T>
    T& Transient() {  // gone when the server ends: what hangs on connections and running battles
        std::shared_ptr<void>& object = _transient[typeid(T)];
        if (!object) object = std::make_shared<T>();
        return *static_cast<T*>(object.get());
    }

protected:
    virtual KeptRow& Row(const KeptKind& kind) = 0;

    std::map<std::type_index, std::shared_ptr<void>> _transient;
};

struct Account : Belongings {
    Account(World& world, int numberID) : world(world) { info.numberID = numberID; }
    Account(const Account&) = delete;

    World& world;
    Protocol::LoginData info;  // what the next login shows; gold, diamonds, points and grade are booked here
    Session* scene = nullptr;  // its connection; none: not logged in
    Session* fight = nullptr;  // its connection to a battle

private:
    friend class World;
    KeptRow& Row(const KeptKind& kind) override;

    std::optional<Protocol::LoginData> _writtenInfo;  // what the file holds
    bool _isTouched = false;
};

// One connection.
struct Session {
    World& world;
    int connection = 0;
    Account* account = nullptr;  // there in every answer, but for those that are open to everyone
    bool isFight = false;        // to a battle: it may ask for nothing else
};

// Who may ask. Without a login nothing is answered that is not open to everyone.
enum class Access { LoggedIn, Everyone };

template <class Request>
void Handle(typename Request::Reply (*answer)(Session&, const Request&), Access access = Access::LoggedIn);
template <class Notify>
void Handle(void (*take)(Session&, const Notify&));

void OnStart(void (*action)(World& world));
void OnLogin(void (*action)(Account& account));
// The account has lost its connection, or that to its battle.
void OnClosed(void (*action)(Account& account, bool isFight));

// Pushes, kicks and closings that an answer causes leave after its reply, once all is written. Without a receiver they
// are dropped.
template <class Record>
void Push(Session* to, const Record& push);
template <class Record>
void Push(const Account& to, const Record& push) {  // on its scene connection
    Push(to.scene, push);
}
void Kick(Session* session, DisconnectError reason);
void Close(Session* session);

// How replies begin: `return {Done, …}`, or Done alone. A refusal names a text id and is a reply of any kind.
inline const Protocol::PlainReply Done{static_cast<int>(PomeloCode::Success), {}};

struct Refuse {
    explicit Refuse(std::string textId) : textId(std::move(textId)) {}
    std::string textId;

    template <class Reply>
    operator Reply() const {
        Reply reply;
        reply.code = static_cast<int>(PomeloCode::Failed);
        reply.errorMsg = textId;
        return reply;
    }
};

// Behind the templates.
struct Answer {
    std::function<std::shared_ptr<void>(Session& session, const void* request)> run;  // gives the reply
    Access access = Access::LoggedIn;
};
void AddAnswer(std::string_view route, Answer answer);
void PushRecord(Session* to, std::string_view route, const void* push);

template <class Request>
void Handle(typename Request::Reply (*answer)(Session&, const Request&), Access access) {
    const auto run = [answer](Session& session, const void* request) {
        return std::make_shared<typename Request::Reply>(answer(session, *static_cast<const Request*>(request)));
    };
    AddAnswer(Request::InterfaceName, {run, access});
}

template <class Notify>
void Handle(void (*take)(Session&, const Notify&)) {
    const auto run = [take](Session& session, const void* message) {
        take(session, *static_cast<const Notify*>(message));
        return nullptr;
    };
    AddAnswer(Notify::InterfaceName, {run});
}

template <class Record>
void Push(Session* to, const Record& push) {
    PushRecord(to, Record::InterfaceName, &push);
}

}  // namespace ZQ::Server
