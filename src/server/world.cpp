/*
 * Turns messages into answers and sees to it that what they change is written before anybody hears
 * of it. OnMessage reads a request and checks the login; Respond applies the overrides of tests
 * and runs ReplyTo inside Transact. There, outgoing messages only queue in _toSend: Transact
 * commits and then delivers them, or rolls back and drops them. Timers and closings also go
 * through Transact. A session and its account point at each other, so Leave, Login and EnterFight
 * change both ends together.
 */
#include "server/world.h"

#include <boost/describe/operators.hpp>
#include <chrono>
#include <limits>
#include <utility>

#include "base/files.h"
#include "base/json.h"
#include "base/log.h"
#include "base/text.h"
#include "net/message.h"
#include "net/message_mapper.h"
#include "net/pomelo_codec.h"
#include "net/pomelo_server.h"
#include "net/registry.h"
#include "server/find.h"
#include "server/friend.h"
#include "server/guild.h"
#include "server/refusals.h"
#include "server/simulated.h"

namespace ZQ::Server {

void RegisterAnswers();

namespace {

constexpr std::size_t reportsKept = 20;  // more than any outage leaves without a reply
constexpr long long never = std::numeric_limits<long long>::max();

struct Answers {
    std::map<std::string_view, Answer> byRoute;
    std::vector<void (*)(World&)> onStart;
    std::vector<void (*)(Account&)> onLogin;
    std::vector<void (*)(Account&, bool isFight)> onClosed;
};

// Registering goes through here and not through AllAnswers: RegisterAnswers runs while `filled` is
// being initialised, and coming back to that initialisation would be undefined.
Answers& Table() {
    static Answers answers;
    return answers;
}

const Answers& AllAnswers() {
    static const bool filled = (RegisterAnswers(), true);
    (void)filled;
    return Table();
}

// The latest reports of an account. When a reply got lost, the client sends its report again after a later login,
// though it was booked.
struct Reports {
    static constexpr std::string_view keptAs = "flagged";
    struct Answered {
        int number = 0;
        std::string reply;  // the body
    };
    std::vector<Answered> answered;  // the latest last
};
BOOST_DESCRIBE_STRUCT(Reports::Answered, (), (number, reply))
BOOST_DESCRIBE_STRUCT(Reports, (), (answered))

struct KeptInfo : Protocol::LoginData {
    static constexpr std::string_view keptAs = "account";
};
BOOST_DESCRIBE_STRUCT(KeptInfo, (Protocol::LoginData), ())

// No battle outlasts the server.
Protocol::LoginData Lasting(Protocol::LoginData info) {
    info.isGaming = 0;
    // Emptied so that a new serverTime alone doesn't make an account count as changed.
    info.serverTime.clear();
    return info;
}

// Only `info` is stripped, as _writtenInfo is stored without the passing members: isGaming 1 now
// against 0 written is no change. An account without anything written counts as unwritten.
bool IsUnwritten(const Protocol::LoginData& info, const std::optional<Protocol::LoginData>& written) {
    return !written || !boost::describe::operators::operator==(Lasting(info), *written);
}

// 0: it is no report.
int ReportNumberOf(const Route& route, const void* request) {
    const Field* number = route.request.type().FindField("reportNumber");
    return number ? *static_cast<const int*>(number->in(const_cast<void*>(request))) : 0;
}

bool IsFight(const Route& route) { return route.connection() == PomeloClientType::FightServer; }

// Clears both pointers but runs no onClosed action; End does that. isFight must be read before it
// is reset, as it tells which pointer of the account is meant.
void Leave(Session& session) {
    if (!session.account) return;
    (session.isFight ? session.account->fight : session.account->scene) = nullptr;
    session.account = nullptr;
    session.isFight = false;
}

// The account loses the connection, and whoever asked for that hears of it.
void End(Session& session) {
    if (!session.account) return;
    // FindAccount touches the account. After Leave the session no longer leads Commit or RollBack
    // to it, so changes that the actions make could be missed without this.
    Account& account = *session.world.FindAccount(session.account->info.numberID);
    const bool isFight = session.isFight;
    Leave(session);
    for (const auto action : AllAnswers().onClosed) action(account, isFight);
}

// Two kinds of reply lack one of these members.
template <class T>
void SetMember(const Type& type, void* record, std::string_view name, const T& value) {
    if (const Field* field = type.FindField(name)) *static_cast<T*>(field->in(record)) = value;
}

std::string Refusal(const Route& route, int code, const std::string& text) {
    const auto refusal = route.answer.make();
    SetMember(route.answer.type(), refusal.get(), "code", code);
    SetMember(route.answer.type(), refusal.get(), "errorMsg", text);
    return WriteReply(route, refusal.get());
}

// Texts "+N" to the time in N ms.
void SetTimes(const Type& type, void* object, long long now) {
    using Kind = Type::Kind;
    if (type.kind == Kind::Record) {
        for (const Field& field : type.fields) SetTimes(field.type(), field.in(object), now);
    } else if (type.kind == Kind::List || type.kind == Kind::Optional) {
        for (std::size_t i = 0; i < type.size(object); ++i) SetTimes(type.element(), type.at(object, i), now);
    } else if (type.kind == Kind::Text) {
        std::string& text = *static_cast<std::string*>(object);
        if (!text.starts_with('+')) return;
        // With now = 1000, "+500" becomes "1500". If no number follows the plus, the text stays.
        if (const auto delay = ParseNumber<long long>(text.substr(1))) text = Str(now + *delay);
    }
}

}  // namespace

void AddAnswer(std::string_view route, Answer answer) {
    if (!Table().byRoute.emplace(route, std::move(answer)).second) EngineLog("two answers to ", route);
}

void OnStart(void (*action)(World&)) { Table().onStart.push_back(action); }

void OnLogin(void (*action)(Account&)) { Table().onLogin.push_back(action); }

void OnClosed(void (*action)(Account&, bool isFight)) { Table().onClosed.push_back(action); }

// Without a session the push is dropped. The body is written at once, so `push` need not outlive
// the call, and the sending holds the connection's number because the session may be gone when it
// runs. `name` must be a known route.
void PushRecord(Session* to, std::string_view name, const void* push) {
    if (!to) return;
    if (to->world.overhear) to->world.overhear(name);
    const Route* route = FindRoute(name);
    const auto send = [to = to->connection, route, body = WritePush(*route, push)](PomeloServer& server) {
        server.Push(to, route->name, body);
    };
    to->world.Send({to->connection, send});
}

void Kick(Session* session, DisconnectError reason) {
    if (!session) return;
    const int to = session->connection;
    session->world.Send({to, [to, reason](PomeloServer& server) { server.Kick(to, std::string(EnumName(reason))); }});
}

void Close(Session* session) {
    if (!session) return;
    const int to = session->connection;
    session->world.Send({to, [to](PomeloServer& server) { server.Close(to); }});
}

KeptRow& Account::Row(const KeptKind& kind) {
    world.Touch(*this);
    return world._ledger.Row(kind, Str(info.numberID));
}

World::World(PomeloServer& server, Store& store, std::function<long long()> clock, unsigned seed,
             std::function<long long()> ticks)
    : _server(server),
      _ledger(store),
      _clock(std::move(clock)),
      _ticks(std::move(ticks)),
      _nextDue(never),
      _random(seed) {
    LoadStarter("account", RecordTypeOf<Protocol::LoginData>());
    // Each series ends at the first file that is missing or doesn't fit: with 1 and 3 but no 2,
    // the third is never loaded.
    for (const Route* route : AllRoutes())
        for (int number = 1; LoadStarter(StarterName(route->name, number), route->answer);) ++number;
}

World::~World() {
    for (const std::string& kind : _ledger.Unwritten()) EngineLog("changed, but never written: ", kind);
    for (const auto& [number, account] : _accounts)
        if (IsUnwritten(account.info, account._writtenInfo)) EngineLog("changed, but never written: account ", number);
}

World::Failure World::Start() {
    return Transact([this] {
        // The accounts come first, since Expect throws for a player who isn't in _accounts yet.
        for (const KeptRow* row : _ledger.ReadAll(KindOf<KeptInfo>())) {
            const auto& info = *static_cast<const KeptInfo*>(row->record.get());
            Account& account = _accounts.try_emplace(info.numberID, *this, info.numberID).first->second;
            account._writtenInfo = account.info = info;
        }
        ExpectMembers(*this);
        ExpectFriends(*this);
        AddSimulatedPlayers(*this);
        for (const auto action : AllAnswers().onStart) action(*this);
    });
}

World::Failure World::Transact(const std::function<void()>& action) {
    try {
        action();
        Commit();
    } catch (const std::runtime_error& error) {
        EngineLog("the server's file ", Store::Path(), " has failed: ", error.what());
        RollBack();
        return Store::ReasonOf(error);
    }
    // The changes are final now, so the undo actions must not survive into the next transaction.
    _toUndo.clear();
    for (const Sending& sending : std::exchange(_toSend, {})) Deliver(sending);
    return std::nullopt;
}

void World::IfTakenBack(std::function<void()> undo) { _toUndo.push_back(std::move(undo)); }

KeptRow& World::Row(const KeptKind& kind) { return _ledger.Row(kind, ""); }

void World::Touch(Account& account) {
    // The flag keeps an account from being listed twice. The pointers hold because a std::map
    // doesn't move its elements.
    if (!std::exchange(account._isTouched, true)) _touched.push_back(&account);
}

void World::Commit() {
    // Code that reaches an account through its session may have changed it without a Touch.
    for (const auto& [connection, session] : _sessions)
        if (session.account) Touch(*session.account);
    std::vector<Account*> changed;
    for (Account* account : _touched) {
        if (!IsUnwritten(account->info, account->_writtenInfo)) continue;
        _ledger.Row(KindOf<KeptInfo>(), Str(account->info.numberID)).record =
            std::make_shared<KeptInfo>(KeptInfo{Lasting(account->info)});
        changed.push_back(account);
    }
    // If this throws, _writtenInfo still holds the old state, which RollBack needs.
    _ledger.Commit();
    for (Account* account : changed) account->_writtenInfo = Lasting(account->info);
    for (Account* account : std::exchange(_touched, {})) account->_isTouched = false;
}

void World::RollBack() {
    _toSend.clear();
    _ledger.RollBack();
    for (const auto& [connection, session] : _sessions)
        if (session.account) Touch(*session.account);
    for (Account* account : std::exchange(_touched, {})) {
        account->_isTouched = false;
        if (account->_writtenInfo) {
            // isGaming is never written as set, so the restored copy says 0; without this a
            // running battle would be forgotten.
            const int isGaming = account->info.isGaming;
            account->info = *account->_writtenInfo;
            account->info.isGaming = isGaming;
        } else {  // it was never there
            // The session must let go before the account is destroyed, or it would point at freed
            // memory.
            if (account->scene) Leave(*account->scene);
            // The key is copied because numberID lies inside the element that is erased.
            _accounts.erase(int{account->info.numberID});
        }
    }
    for (const auto& undo : std::exchange(_toUndo, {})) undo();
}

int World::port() const { return _server.port(); }

// `limit` must be above 0. A draw of 17 with limit 5 gives 2.
int World::Random(int limit) { return static_cast<int>(_random() % static_cast<unsigned>(limit)); }

long long World::ticks() const {
    using namespace std::chrono;
    return _ticks ? _ticks() : duration_cast<milliseconds>(steady_clock::now().time_since_epoch()).count();
}

void World::RunAfter(int milliseconds, std::function<void()> action) {
    _waits.emplace(ticks() + milliseconds, std::move(action));
    _nextDue = _waits.begin()->first;
    // With ticks of its own the world sets no timer; the waits then run when RunDue is called from
    // outside.
    if (!_ticks) _server.RunAfter(milliseconds, [this] { RunDue(); });
}

void World::RunDue() {
    // `now` is read once, so a wait that an action begins, if longer than 0 ms, is left for a
    // later call and can't keep the loop busy.
    for (const long long now = ticks(); _nextDue <= now;) {
        // Taken out before it runs, since the action may add waits; the extracted node keeps the
        // function alive.
        const auto wait = _waits.extract(_waits.begin());
        _nextDue = _waits.empty() ? never : _waits.begin()->first;
        // Each wait has its own transaction: if one fails, it isn't repeated, and the others still
        // run.
        Transact(wait.mapped());
    }
}

void World::Send(Sending sending) { _toSend.push_back(std::move(sending)); }

void World::Deliver(const Sending& sending) {
    if (const auto stalled = _stalled.find(sending.connection); stalled != _stalled.end())
        stalled->second.push_back(sending);
    else
        sending.run(_server);
}

void World::Stall(int connection, int milliseconds) {
    if (!_stalled.try_emplace(connection).second) return;
    // RunDue runs this in a transaction. The entry is gone before Transact delivers _toSend, so
    // Deliver no longer holds the messages back.
    RunAfter(milliseconds, [this, connection] { _toSend = std::move(_stalled.extract(connection).mapped()); });
}

std::string World::StarterName(std::string_view route, int number) {
    return number == 1 ? std::string(route) : Str(route, ".", number);
}

bool World::LoadStarter(std::string_view name, const RecordType& record) {
    auto text = LoadText(Str("server/", name), ".json");
    if (!text || !record.type) return false;
    std::string error;
    // Read into a record that is thrown away, only to learn whether the text fits; ReadStarter
    // relies on that.
    if (FromJson(*text, record.type(), record.make().get(), error))
        _starters.emplace(name, *std::move(text));
    else
        EngineLog("starter answer ", name, " left out: ", error);
    return _starters.contains(name);
}

void World::ReadStarter(std::string_view name, const Type& type, void* record, long long from) const {
    const auto found = _starters.find(name);
    if (found == _starters.end()) return;
    // Set before the JSON is read, so that a code in the file wins.
    SetMember(type, record, "code", Done.code);
    std::string error;
    FromJson(found->second, type, record, error);
    SetTimes(type, record, from);
}

// Takes the wanted number if it is free, else counts on from _lastNumber: the first is 10001, or
// 10002 if the file already holds 10001.
Account& World::NewAccount(int numberID) {
    while (!numberID || _accounts.contains(numberID)) numberID = ++_lastNumber;
    Account& account = _accounts.try_emplace(numberID, *this, numberID).first->second;
    Touch(account);
    ReadStarter("account", TypeOf<Protocol::LoginData>(), &account.info, now());
    account.info.nickname = Str("Toy", numberID);
    account.info.registerTime = Str(now());
    return account;
}

Account* World::FindAccount(int numberID) {
    const auto found = _accounts.find(numberID);
    if (found == _accounts.end()) return nullptr;
    // Callers may change what they get, so Commit has to compare it and RollBack to restore it.
    Touch(found->second);
    return &found->second;
}

void World::Login(Session& session, Account& account) {
    // If this session was the account's scene already, End clears account.scene, so it isn't
    // kicked as its own former.
    End(session);
    if (Session* former = account.scene) {
        // Leave, not End: the player stays logged in, so the onClosed actions must not run.
        Leave(*former);
        Kick(former, DisconnectError::DupLogin);
    }
    session.account = &account;
    account.scene = &session;
    for (const auto action : AllAnswers().onLogin) action(account);
}

void World::Expect(int numberID) const {
    if (!_accounts.contains(numberID)) throw std::runtime_error(Str("there is no account ", numberID));
}

bool World::EnterFight(Session& session, int numberID) {
    Account* account = FindAccount(numberID);
    if (!account || !account->scene) return false;
    // A connection in use is never bound anew: true only if it already is this player's battle.
    if (session.account) return account->fight == &session;
    if (Session* former = account->fight) {
        Leave(*former);
        Close(former);
    }
    session.account = account;
    session.isFight = true;
    account->fight = &session;
    return true;
}

void World::OnMessage(int connection, const Message& message) {
    const Route* route = FindRoute(message.route);
    std::string error = "no such route";
    const auto request = route ? ReadRequest(*route, message.body, error) : nullptr;
    if (!request) {
        EngineLog("connection closed for an unreadable request: ", route ? route->name : "", " ", error);
        return _server.Close(connection);
    }
    Session& session = _sessions.try_emplace(connection, *this, connection).first->second;
    if (turnsAway && !session.account) return _server.Close(connection);
    const auto& answers = AllAnswers().byRoute;
    const auto answer = answers.find(route->name);
    const bool isOpen = answer != answers.end() && answer->second.access == Access::Everyone;
    // Without open access, a battle route needs a battle connection and any other route a login
    // connection.
    if (isOpen || (session.account && session.isFight == IsFight(*route)))
        Respond(session, *route, message, request.get());
    else
        EngineLog("not answered without a login: ", route->name);
}

void World::Respond(Session& session, const Route& route, const Message& message, const void* request) {
    if (overhear) overhear(route.name);
    auto found = overrides.find(route.name);
    if (found == overrides.end() && message.type == MessageType::Request) found = overrides.find("");
    const Override order = found == overrides.end() ? Override{} : found->second;
    // With times = 2 the first request leaves 1, the second 0, which removes the entry. An initial
    // 0 is never counted down.
    if (order.times && --found->second.times == 0) overrides.erase(found);
    const int connection = session.connection;
    const auto sendingOf = [connection, id = message.id](std::string reply) {
        return Sending{connection, [connection, id, reply = std::move(reply)](PomeloServer& server) {
                           if (!reply.empty()) server.Reply(connection, id, reply);
                       }};
    };
    switch (order.kind) {
        case Override::Kind::Silence:
            return;
        case Override::Kind::Kick:
            return _server.Kick(connection, order.text);
        case Override::Kind::Close:
            return _server.Close(connection);
        case Override::Kind::Refuse:
            return Deliver(sendingOf(Refusal(route, order.number, order.text)));
        case Override::Kind::Answer: {
            const auto answer = route.answer.make();
            std::string error;
            if (!FromJson(order.text, route.answer.type(), answer.get(), error)) EngineLog(route.name, ": ", error);
            return Deliver(sendingOf(WriteReply(route, answer.get())));
        }
        case Override::Kind::Delay:
            // Before the transaction, so that the reply below is already held back.
            Stall(connection, order.number);
            break;
        default:
            break;
    }
    const Account* former = session.account;
    const Failure failure = Transact([&] {
        std::string reply = ReplyTo(session, route, message, request);
        // Cleared only after ReplyTo has booked the request; sendingOf sends nothing for an empty
        // reply.
        if (order.kind == Override::Kind::LoseReply) reply.clear();
        // The reply goes ahead of the pushes that the answer has queued.
        _toSend.insert(_toSend.begin(), sendingOf(std::move(reply)));
        // Takes the queue, with the reply in it, into a wait; replies to later requests can leave
        // before it.
        if (order.kind == Override::Kind::Overtake)
            RunAfter(order.number, [this, late = std::exchange(_toSend, {})] { _toSend = late; });
    });
    if (!failure) return;
    // RollBack doesn't bind the session back, so a login to an existing account that just failed
    // is dropped here.
    if (session.account != former) Leave(session);
    if (message.type == MessageType::Request && route.answer.type)
        Deliver(sendingOf(Refusal(route, static_cast<int>(PomeloCode::Failed),
                                  failure == Store::Failure::Reason::Damaged ? notReadable : notRemembered)));
}

// Empty: nothing to say.
std::string World::ReplyTo(Session& session, const Route& route, const Message& message, const void* request) {
    const int number = session.account ? ReportNumberOf(route, request) : 0;
    // A report that was booked before gets its old reply and isn't run again, so nothing is booked
    // twice.
    if (number)
        if (const auto* former = Find(session.account->Of<Reports>().answered, &Reports::Answered::number, number))
            return former->reply;

    std::shared_ptr<void> reply;
    const auto& answers = AllAnswers().byRoute;
    if (const auto answer = answers.find(route.name); answer != answers.end()) {
        reply = answer->second.run(session, request);
    } else if (_starters.contains(route.name)) {
        reply = route.answer.make();
        ReadStarter(route.name, route.answer.type(), reply.get(), now());
    } else {
        EngineLog("no answer to ", route.name);
    }
    if (!reply || message.type != MessageType::Request) return {};
    const std::string body = WriteReply(route, reply.get());
    if (number) {
        // Kept in the same transaction as the booking, so the two are written together or not at
        // all.
        auto& answered = session.account->Of<Reports>().answered;
        answered.push_back({number, body});
        if (answered.size() > reportsKept) answered.erase(answered.begin());
    }
    return body;
}

void World::OnClosed(int connection) {
    const auto found = _sessions.find(connection);
    if (found == _sessions.end()) return;
    Transact([&] { End(found->second); });
    // After the transaction, which still uses the session. Even if it failed, End has unbound the
    // account, so no pointer to the session is left.
    _sessions.erase(found);
}

}  // namespace ZQ::Server
