#pragma once
#include <algorithm>
#include <atomic>
#include <random>
#include <vector>

#include "server/session.h"
#include "server/store.h"

namespace ZQ {
class PomeloServer;
struct Message;
struct RecordType;
struct Route;
}  // namespace ZQ

namespace ZQ::Server {

// For tests: what happens to a route's requests in place of their answer.
struct Override {
    // Silence: nothing is booked. LoseReply: all is booked, but no reply leaves. Answer: `text` is the reply, as JSON.
    // Delay: the connection stalls, and what it carries keeps its order. Overtake: only this reply is late.
    enum class Kind { None, Refuse, Silence, Kick, Close, Delay, Overtake, LoseReply, Answer } kind = Kind::None;
    int number = 0;    // Refuse: the reply's code. Delay, Overtake: ms
    std::string text;  // Refuse: errorMsg. Kick: the reason
    int times = 0;     // for so many requests; 0: for all
};

// All that the server remembers, and the way from a message to its answer. Whatever happens to it happens in a
// transaction: what an answer, a timer or a closing has changed is in the file before anybody hears of it.
class World : public Belongings {
public:
    // Reads the starter answers at once, on the calling thread, and so does Start. All else happens on the server's.
    World(PomeloServer& server, Store& store, std::function<long long()> clock, unsigned seed,
          std::function<long long()> ticks);
    ~World() override;
    using Failure = std::optional<Store::Failure::Reason>;
    Failure Start();

    // Why the file has failed, if it has. Then nothing has changed, and nothing that the action sent leaves.
    Failure Transact(const std::function<void()>& action);
    void IfTakenBack(std::function<void()> undo);  // for what the running transaction changes that is not kept

    template <class T>
    Rows<T>& RowsOf() {
        std::shared_ptr<void>& rows = _transient[typeid(Rows<T>)];
        if (!rows) rows = std::make_shared<Rows<T>>(_ledger);
        return *static_cast<Rows<T>*>(rows.get());
    }
    // One record among many that are never listed; none is added by asking. It is in memory for the running
    // transaction only.
    template <class T>
    std::optional<T>& Under(const std::string& key) {
        KeptRow& row = _ledger.Row(KindOf<std::optional<T>>(), key);
        row.isBorrowed = true;
        if (!row.record) row.record = std::make_shared<std::optional<T>>();
        return *static_cast<std::optional<T>*>(row.record.get());
    }

    long long now() const { return _clock(); }  // ms since 1970
    // What is left until a stored moment. No wait is longer than its own length, though the clock may have been ahead
    // when it began; with a length of 0 the moment has passed.
    long long Left(long long& end, long long length) const {
        end = std::min(end, now() + length);
        return std::max(0LL, end - now());
    }
    long long ticks() const;  // ms that only ever grow, whatever happens to the date: waits are measured in them
    int port() const;
    int Random(int limit);  // 0 to limit - 1
    void RunAfter(int milliseconds, std::function<void()> action);
    bool isDue() const { return _nextDue <= ticks(); }  // a wait has ended; on any thread
    void RunDue();

    Account& NewAccount(int numberID = 0);  // 0: the next player's number
    Account* FindAccount(int numberID);     // an account that was held over a wait is asked for again before it changes
    void Expect(int numberID) const;        // the file names this player: without an account it is damaged
    const std::map<int, Account>& accounts() const { return _accounts; }  // to read only

    // The connection speaks for the account from now on. An earlier one is kicked.
    void Login(Session& session, Account& account);
    // A connection to a battle has no login, only a number; its player must be logged in on another connection. False:
    // it may not enter. An earlier one of the player is closed.
    bool EnterFight(Session& session, int numberID);

    // The reply that content/server/<route>.json describes; successful unless it says otherwise. A text "+N" in it
    // becomes the time N ms after `from`. A request without an answer of its own gets just that, from now on.
    template <class Request>
    typename Request::Reply Starter(long long from) const {
        typename Request::Reply reply;
        ReadStarter(Request::InterfaceName, TypeOf<typename Request::Reply>(), &reply, from);
        return reply;
    }
    template <class Request>
    typename Request::Reply Starter() const {
        return Starter<Request>(now());
    }

    // Where a route has several offers: that one, then <route>.2.json, <route>.3.json…
    template <class Request>
    std::vector<typename Request::Reply> Starters() const {
        std::vector<typename Request::Reply> replies;
        for (int number = 1; _starters.contains(StarterName(Request::InterfaceName, number)); ++number)
            ReadStarter(StarterName(Request::InterfaceName, number), TypeOf<typename Request::Reply>(),
                        &replies.emplace_back(), now());
        return replies;
    }

    // For tests.
    std::map<std::string, Override, std::less<>> overrides;  // by route; "": any other request
    std::function<void(Account&)> prepareNewcomer;           // before a new player's first login is answered
    bool turnsAway = false;                                  // whoever has no login yet
    std::function<void(std::string_view route)> overhear;    // each message that is answered or pushed

    void OnMessage(int connection, const Message& message);
    void OnClosed(int connection);

private:
    friend struct Account;
    friend void PushRecord(Session*, std::string_view, const void*);
    friend void Kick(Session*, DisconnectError);
    friend void Close(Session*);
    struct Sending {
        int connection;
        std::function<void(PomeloServer&)> run;
    };

    static std::string StarterName(std::string_view route, int number);
    bool LoadStarter(std::string_view name, const RecordType& record);
    void ReadStarter(std::string_view name, const Type& type, void* record, long long from) const;
    void Respond(Session& session, const Route& route, const Message& message, const void* request);
    std::string ReplyTo(Session& session, const Route& route, const Message& message, const void* request);
    void Send(Sending sending);  // once the running transaction is written
    void Deliver(const Sending& sending);
    void Stall(int connection, int milliseconds);
    KeptRow& Row(const KeptKind& kind) override;
    void Touch(Account& account);
    void Commit();
    void RollBack();

    PomeloServer& _server;
    Ledger _ledger;
    const std::function<long long()> _clock, _ticks;
    std::multimap<long long, std::function<void()>> _waits;  // by their end
    std::atomic<long long> _nextDue;
    std::mt19937 _random;
    std::map<std::string, std::string, std::less<>> _starters;  // JSON that is known to fit
    std::map<int, Account> _accounts;
    std::map<int, Session> _sessions;  // by connection
    int _lastNumber = 10000;
    std::vector<Account*> _touched;  // by the running transaction
    std::vector<Sending> _toSend;
    std::map<int, std::vector<Sending>> _stalled;  // by connection
    std::vector<std::function<void()>> _toUndo;
};

}  // namespace ZQ::Server
