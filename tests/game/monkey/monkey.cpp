// Plays the real game at random, while connections are cut, replies refused, delayed or lost, and the date jumps:
//     build/play/monkey seed=7 minutes=30      minutes of the game's time; odd seeds play a new account
// The same seed takes the same steps. It stops, and tells its last steps, when the program crashes, when the eye sees a
// fault, when it is locked in, or when a new login shows other gold, diamonds or cards than the game did before, or
// anything else in any window. With pictures=FOLDER it keeps what it saw, with steps=1 it tells every step at once.

#include <map>
#include <random>
#include <utility>

#include "base/convert_helper.h"
#include "base/setting.h"
#include "base/text.h"
#include "engine/engine.h"
#include "engine/input.h"
#include "engine/node.h"
#include "engine/widget.h"
#include "game/account/accout.h"
#include "game/app/game_state_controller.h"
#include "game/match/game_mgr.h"
#include "hand/balance.h"
#include "hand/finger.h"
#include "hand/last_steps.h"
#include "hand/restart_judge.h"
#include "hand/stage.h"
#include "journey.h"
#include "match/battle_steps.h"
#include "monkey/fortune.h"
#include "server/world.h"

namespace ZQ {
namespace {

using engine::Vec2;

constexpr int stepsBetweenRests = 250;
constexpr long long longestWayHome = 15 * minute;
constexpr std::string_view anyRequest;

// Those that speak for the player; 0: none.
struct Connections {
    int scene = 0, fight = 0;
    bool operator==(const Connections&) const = default;
};

Connections ConnectionsNow() {
    Connections found;
    OnServer([&](Server::World& world) {
        for (const auto& [number, account] : world.accounts())
            if (account.scene) found = {account.scene->connection, account.fight ? account.fight->connection : 0};
    });
    return found;
}

class Monkey : public Journey {
protected:
    void Play() {
        Set("guideDone", Fortune::BeginsWithPrologue(_seed) ? "0" : "1");
        AwaitNewcomers();
        const long long end = Played() + SettingInt("minutes", 5) * minute;
        while (Played() < end && !HasFailure()) {
            if (!Stage::current->isRunning()) Do("start", Start);
            Step();
            if (_count >= _nextRest) Rest();
        }
    }

    void TearDown() override {
        if (HasFailure()) {
            std::fflush(stdout);
            LastSteps::Tell();
            if (Stage::current->isRunning()) std::printf("%s\n", Screen().c_str());
        }
        std::printf("seed %d: %d steps, %d new logins compared, %d in all windows, up to step %d of the guide\n", _seed,
                    _count, _compared + _lookedAround, _lookedAround, _guideStep);
        std::fflush(stdout);  // a leak's report ends the program without
    }

private:
    void AwaitNewcomers() {
        PrepareNewcomers([seed = _seed](Server::Account& account) { Fortune::Prepare(account, seed); });
    }

    int Below(std::size_t limit) { return static_cast<int>(_random() % limit); }
    long long Played() const { return Now() - _jumped; }
    Vec2 AnyPoint() {
        const int x = Below(engine::Engine::screenWidth()), y = Below(engine::Engine::screenHeight());
        return {x, y};
    }

    void Do(const std::string& what, const std::function<void()>& action) {
        const std::string step = Str(++_count, ": ", what);
        LastSteps::Add(step);
        if (_tellsSteps) std::fprintf(stderr, "%s\n", step.c_str());
        action();
        JudgeLog();
        if (!Stage::current->isRunning()) return;
        _guideStep = std::max(_guideStep, ConvertHelper::ConvertToInt(Accout::guideStep()));
        Stage::current->eye.Look();
    }

    // The game takes a new connection for a login, and asks what its timers tell it to. The server says so in the log.
    // That is in order only while a login or the entry to a battle is being made up for, after trouble.
    void JudgeLog() {
        const std::string line = "not answered without a login";
        const Connections former = std::exchange(_connections, ConnectionsNow());
        const bool isSteady = former == _connections && _connections.scene && (_connections.fight || !IsInBattle());
        Eye& eye = Stage::current->eye;
        if (_hadTrouble && !isSteady) eye.Announce(line);
        eye.TellLog();
        eye.Withdraw(line);
    }

    // Of a few, the one that it has touched least: so it gets deep into windows, and out of them again. A way out
    // counts for more, or it would leave a window before it has tried what is in it.
    Touchable Choose(const std::vector<Touchable>& all) {
        const Touchable* chosen = nullptr;
        const auto wear = [&](const Touchable& one) { return _touches[PathOf(one.node)] + (one.isWayOut ? 1 : 0); };
        for (int draws = 1 + Below(12); draws > 0; --draws) {
            const Touchable& drawn = all[Below(all.size())];
            if (!chosen || wear(drawn) < wear(*chosen)) chosen = &drawn;
        }
        ++_touches[PathOf(chosen->node)];
        return *chosen;
    }

    void Step() {
        if (Below(_stepsPerTrouble) == 0) return MakeTrouble();
        const int lot = Below(1000);
        if (lot < 3) return Do("back key", Back);
        if (lot < 4) return Do("quit", Quit);
        if (lot < 12 && IsFighting()) return DecideAtOnce();
        if (lot < 55) return Do("wait", [&] { Wait(static_cast<float>(Below(IsInBattle() ? 20 : 4))); });
        if (lot < 120 && !IsInBattle() && IsOnMainScreen()) return HaveLuck();
        if (engine::InputField::current() && lot < 800) return TypeNonsense();
        if (lot < 300 && FollowFinger()) return;
        Touch();
    }

    void HaveLuck() {
        const Fortune::Event& event = Fortune::Events()[Below(Fortune::Events().size())];
        Do(event.name, [&] { OnAccount(event.happen); });
        if (event.showsAtLogin) Do("quit", Quit);
    }

    // By its touches it never wins.
    void DecideAtOnce() {
        const auto result = Below(4) ? BattleResult::Win : BattleResult::Lose;
        Do(IsWin(result) ? "win" : "lose", [&] { DecideBattle(result); });
    }

    bool FollowFinger() {
        if (!IsAskedByGuide()) return false;
        Do("follow the finger", DoAsShown);
        return true;
    }

    void Touch() {
        const std::vector<Touchable> all = Touchables();
        const bool isAnywhere = all.empty() || Below(IsInBattle() ? 3 : 25) == 0;
        const Touchable target = isAnywhere ? Touchable{nullptr, AnyPoint()} : Choose(all);
        const std::string name = Str(PathOf(target.node), " at ", target.point.x, " ", target.point.y);
        _hasHurriedBox |= name.find("fastOpenLocking") != name.npos;
        const float rest = Below(4) ? aMoment : 0.04f;
        const int way = Below(100);
        if (way < (IsInBattle() ? 35 : 8))
            Do("drag " + name, [&] { PressAt(target.point), MoveTo(AnyPoint()), Release(rest); });
        else if (way >= 93)
            Do("hold " + name, [&] { PressAt(target.point), Wait(1), Release(rest); });
        else if (way >= 85)
            Do("tap twice " + name, [&] { TapAt(target.point, 0), TapAt(target.point, rest); });
        else
            Do("tap " + name, [&] { TapAt(target.point, rest); });
    }

    void TypeNonsense() {
        const std::string words[] = {
            "Toy",    "木偶戏", "{0}{1",    "IDS_Ok", "[FF0000]red",        "10001", "WELCOME", "-2147483648",
            "a b\tc", "🎭🎭🎭",    "Commedia", "'; --",  std::string(300, 'W')};
        const std::string& word = words[Below(std::size(words))];
        Do("type " + word.substr(0, 20), [&] {
            Stage::current->eye.Typed(word.substr(0, 4));
            engine::Input::Type(word);
            engine::Input::Press(engine::Input::Key::Enter);
            Frame();
        });
    }

    void MakeTrouble() {
        if (std::exchange(_isOffline, false)) return Do("online", [] { Offline(false); });
        const int kind = _losesMessages ? Below(7) : 4 + Below(3);
        const int player = Accout::numberID();
        _hasLostReply |= kind == 2;
        _hadTrouble |= kind < 6;
        if (kind < 2 && (_isOffline = Below(3) == 0)) Do("offline", [] { Offline(true); });
        if (kind == 0 && player) Do("cut", [] { Cut(); });
        if (kind == 1 && player) Do("cut the battle", [] { CutBattle(); });
        if (kind == 2) Do("lose a reply", [] { LoseReply(anyRequest, 1); });
        if (kind == 3) Do("cut at a request", [] { CutAt(anyRequest, 1); });
        if (kind == 4) Do("refuse", [] { Refuse(anyRequest, "IDS_Server_Write_Failed", 0, 1); });
        if (kind == 5) Do("delay", [&] { Delay(anyRequest, Below(5000), 1); });
        // A chest's time counts from its unlocking on the server, and from the reply in the game.
        const bool isAsking = Stage::current->isRunning() && Find("WaitPanel");
        if (kind == 6 && !IsInBattle() && !isAsking) {
            const long long jump = Below(48) * hour;
            _jumped += jump;
            Do(Str("jump ", jump / hour, " hours"),
               [&] { MoveDate(jump), Frame(); });  // nobody taps before the game sees it
        }
    }

    static bool IsInBattle() {
        if (!Stage::current->isRunning()) return false;
        const GameStateType state = GameStateController::instance->curStateType();
        return state != GameStateType::MainUI && state != GameStateType::Login;
    }
    static bool IsFighting() {
        const GameMgr* game = GameMgr::Instance;
        return game && game->gameStart() && !game->gameOver() && game->isBattleUIOpen() && !game->isRecord() &&
               !game->isReconneting() && (game->multiPlayerMode() || game->isTowerClimb());
    }
    static bool IsHome() {
        return !Stage::current->isRunning() || (IsOnMainScreen() && !IsInBattle()) || CanTouch("channelLoginBtn");
    }

    // With the faults off, the main screen or the login must come.
    void Rest() {
        GoHome();
        if (Stage::current->isRunning() && IsOnMainScreen() && !HasFailure()) CompareBalances();
        if (!Stage::current->isRunning()) _hadTrouble = false;
        _nextRest = _count + stepsBetweenRests;
        _losesMessages = Below(2);  // or the balances could hardly ever be compared
        _stepsPerTrouble = Below(3) ? 60 : 10;
    }

    void GoHome() {
        OnServer([](Server::World& world) { world.overrides.clear(); });
        Offline(_isOffline = false);
        for (long long since = Played(); !IsHome() && !HasFailure();) {
            if (Played() - since > longestWayHome) GiveUp("locked in");
            const int guideStep = _guideStep;
            StepHome();
            // The finger leads from one lesson into the next without passing the main screen.
            if (_guideStep > guideStep) since = Played();
        }
    }

    // The server's books tell at once what a new login would, so that some games may run for long.
    void CompareBalances() {
        Do("rest", [] { Wait(8); });
        if (std::exchange(_hasLostReply, false)) return Do("quit", Quit);
        if (!IsOnMainScreen() || IsInBattle()) return;
        if (HasPaidAsThePriceFell()) return Do("quit", Quit);
        EXPECT_TRUE(BalancesAgree());
        if (HasFailure()) return;
        if (Fortune::HasAllOpen(_seed) && Below(4) == 0) return CompareAllWindows();
        if (Below(3)) CompareWithNewLogin();
    }

    void CompareAllWindows() {
        const long long before = Now();
        Do("look around, restart, look again", [] {
            for (const Difference& difference : CompareWithRestart()) ADD_FAILURE() << "DIFFERS " << difference;
        });
        AwaitNewcomers();  // the server is another one
        _jumped += Now() - before;
        _hadTrouble = false;
        ++_lookedAround;
    }

    // Client and server count a box's time apart. In the second in which its price falls, they differ by one diamond.
    bool HasPaidAsThePriceFell() {
        Balance shown = BalanceOfClient(), booked = BalanceOfServer();
        const int difference = std::exchange(shown["diamonds"], 0) - std::exchange(booked["diamonds"], 0);
        return std::exchange(_hasHurriedBox, false) && std::abs(difference) == 1 && shown == booked;
    }

    void CompareWithNewLogin() {
        const auto purses = [] { return TextOf("MainUIPanel/gold") + " " + TextOf("MainUIPanel/diamond"); };
        const Balance before = BalanceOfClient();
        const std::string pursesBefore = purses();
        _hadTrouble = false;
        Do("log in anew", [] {
            Start();
            Until([] { return Find("MainUIPanel") && !Find("LoginPanel"); });
            Wait(2);
        });
        if (!Find("MainUIPanel")) return;  // the first lesson is still to be won, or a refused login was forgotten
        ++_compared;
        EXPECT_TRUE(AreEqual(before, BalanceOfClient(), "after a new login it"));
        EXPECT_EQ(pursesBefore, purses());
    }

    void StepHome() {
        if (Below(8) && FollowFinger()) return;
        const std::vector<Touchable> all = Touchables();
        const auto wayOut = std::find_if(all.rbegin(), all.rend(), [](const Touchable& one) { return one.isWayOut; });
        if (wayOut != all.rend() && Below(4)) return Do("leave " + PathOf(wayOut->node), [&] { TapAt(wayOut->point); });
        if (IsInBattle() && !Find("confirm") && Below(2)) return Do("wait", [] { Wait(2); });
        Touch();
    }

    const int _seed = SettingInt("seed", 1);
    const bool _tellsSteps = SettingInt("steps", 0);
    std::mt19937 _random{static_cast<unsigned>(_seed)};
    int _count = 0, _compared = 0, _lookedAround = 0;
    int _nextRest = stepsBetweenRests;
    int _stepsPerTrouble = 60;    // until the next rest
    bool _isOffline = false;      // until the next trouble
    bool _losesMessages = false;  // until the next rest
    int _guideStep = 0;           // the furthest
    long long _jumped = 0;
    bool _hasLostReply = false;   // while the connection stood, since the last start
    bool _hadTrouble = false;     // since the last start that had none
    bool _hasHurriedBox = false;  // since the last comparison
    Connections _connections;
    std::map<std::string, int> _touches;
};

TEST_F(Monkey, CannotBreakTheGame) { Play(); }

}  // namespace
}  // namespace ZQ
