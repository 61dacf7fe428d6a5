#pragma once
#include <array>
#include <functional>
#include <map>
#include <memory>
#include <optional>

#include "battle/match/battle_result.h"
#include "net/messages/fight.h"
#include "net/messages/guild.h"
#include "server/session.h"

namespace ZQ {
struct SDBattle;
}

namespace ZQ::Server {

// In ms. Tests shorten them.
struct BattleWaits {
    int opponent;             // in the queue, until a simulated player joins
    int ready = 15'000;       // for both players, once they are matched
    int start = 60'000;       // for the slower one's scene, once the first stands
    int result = 10'000;      // for the second report
    int desertion = 300'000;  // until a battle without any client is dropped
    int frame;                // of the battle itself

    BattleWaits();
};

// A battle between two players, from their match to its result. The server knows no rules: it releases frames, passes
// commands on and compares what the clients report. Simulated players are always ready and report nothing.
class Battle : public std::enable_shared_from_this<Battle> {
public:
    using Tell = std::function<void(ConsortiaFriendshipWarState)>;
    using Players = std::array<Account*, 2>;  // left and right

    // Who was invited hears of it on the scene connection, the others on that to the battle.
    static void Match(const Players& players, GAME_MODE_CLIENT gameMode, const SDBattle& row, bool isInvited,
                      const Tell& tell = {});
    static Battle* Of(Account& player);     // the last one; or none
    static void Leave(Account& player);     // for good
    static void CallOffLost(World& world);  // at its start: those that were running when the server ended

    bool isMatched() const { return _stage == Stage::Matched; }  // and waits for its players
    bool isRunning() const { return _stage == Stage::Loading || _stage == Stage::Running; }
    const Protocol::AllPlayersReady& start() const { return _start; }

    void Ready(Account& player);
    void Start(Account& player);  // the scene stands
    void Take(Account& player, const Protocol::ServerInterFace::Fight::FightHandler::Fight& wish);
    void Report(Account& player, BattleResult result);
    void Lose(Account& player);  // the connection is gone
    void Return(Account& player);
    const List<Command>& CatchUp(Account& player);  // all commands so far; key frames bring the others

private:
    enum class Stage { Matched, Loading, Running, Over };
    struct Side {
        Account* account;
        bool isSimulated;
        bool isReady = isSimulated, hasStarted = isSimulated;
        bool isBehind = false;  // its key frames bring no commands: the history will hold them
        std::optional<BattleResult> result;
    };

    Battle(const Players& players, GAME_MODE_CLIENT gameMode, const SDBattle& row, bool isInvited, const Tell& tell);

    World& world() const { return _sides[0].account->world; }
    Side& SideOf(const Account& player) { return _sides[&player == _sides[1].account]; }
    Side& Other(const Side& side) { return _sides[&side == &_sides[0]]; }
    Session* ClientOf(const Side& side) const;  // none: it is elsewhere
    void After(int milliseconds, void (Battle::*action)());

    void GiveUpWaiting();
    void Prepare();
    void Begin();
    void SendKeyFrame();
    void DropDeserted();
    void Decide();
    void DecideLater();  // the result could not be written
    void Settle(bool isDoubtful);
    void Finish();

    const GAME_MODE_CLIENT _gameMode;
    const SDBattle& _row;
    const bool _isInvited;
    const Tell _tell;
    std::array<Side, 2> _sides;
    Stage _stage = Stage::Matched;
    Protocol::AllPlayersReady _start;

    long long _begun = 0, _lastLoss = 0;    // the world's ticks
    int _released = 0;                      // the first frame that may not run yet
    std::multimap<int, Command> _upcoming;  // by frame
    List<Command> _history = std::vector<Command>();
    Protocol::ServerPushInterface::OnGameOver _gameOver;
};

}  // namespace ZQ::Server
