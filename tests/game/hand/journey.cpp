/*
 * Sets up the world of one journey: a local server, the stage on which this game runs, and the
 * clocks that both follow. Time passes in PassFrame, which turns the clocks, lets the server, this
 * game and the other games act one after another, and waits in between until the traffic has
 * settled. The functions of Hand reach all this through Theatre::current, so they need a living
 * Journey. Those that change the server go through OnServer, while keeping a world and returning
 * to it work on the folders of server and game.
 */
#include "journey.h"

#include <filesystem>

#include "data/static_data_loader.h"
#include "game/account/accout.h"
#include "game/app/game_state_controller.h"
#include "hand/balance.h"
#include "hand/last_steps.h"
#include "hand/stage.h"
#include "net/traffic.h"
#include "patience.h"
#include "server/local_server.h"
#include "server/outside_player.h"
#include "server/world.h"
#include "temp_path.h"

namespace ZQ {
namespace {

using Server::Override;

// What all games of a journey share.
struct Theatre : PlayersGround {
    static inline Theatre* current = nullptr;

    Theatre() {
        current = this;
        stage.Set("serverHome", folder + "/server");
        StaticDataLoader::LoadAllJson();
        StartServer(1);
    }
    // The game ends first, then the server, and the folder goes last, since both have their homes
    // in it.
    ~Theatre() override {
        stage.Quit();
        server.reset();
        std::filesystem::remove_all(folder);
        current = nullptr;
    }

    void StartServer(unsigned seed) {
        // Emplacing again ends the former server. The port is asked of the one that now runs, so
        // the setting has to be written anew at each start.
        server.emplace(
            0, [this] { return stage.date.load(); }, seed, [this] { return ticks.load(); });
        stage.Set("server", Str("127.0.0.1:", port()));
    }

    int port() const override { return server->port(); }
    bool Until(const std::function<bool()>& holds, int milliseconds) override {
        return Hand::Until(holds, static_cast<float>(milliseconds) / 1000);
    }

    // With 20 ms, both clocks go on by 20 before anyone acts. The waits let what one side has sent
    // arrive before the next one runs, so that the result does not hang on the speed of threads.
    void PassFrame(int milliseconds) {
        ticks += milliseconds;
        stage.date += milliseconds;
        server->TicksTurned();
        WaitUntilQuiet();
        stage.RunFrame(milliseconds);
        WaitUntilQuiet();
        RunFrameOfOtherGames(milliseconds);
        WaitUntilQuiet();
    }

    const std::string folder = TempPath("journey");
    long long formerTraffic = Traffic::balance();
    Stage stage{folder + "/home", [this](int milliseconds) { PassFrame(milliseconds); }};
    // Goes on with frames alone: MoveDate and the return to a kept world change the date and leave
    // this as it is.
    std::atomic<long long> ticks = 0;
    std::optional<LocalServer> server;
    bool checksBalance = true;
    long long dateOfKept = 0;
};

// A new order for a route takes the place of the former one.
void Order(std::string_view route, const Override& order) {
    OnServer([&](Server::World& world) { world.overrides[std::string(route)] = order; });
}

}  // namespace

struct Journey::Parts : Theatre {};

Journey::Journey() : _parts(std::make_unique<Parts>()) {
    if (const testing::TestInfo* test = testing::UnitTest::GetInstance()->current_test_info())  // none in a benchmark
        LastSteps::Add(Str(test->test_suite_name(), ".", test->name()));
}
Journey::~Journey() = default;

// Nothing is checked after a failure, or when the game no longer runs. SkipBalance drops the wait
// for the main screen together with the comparison.
void Journey::TearDown() {
    if (HasFailure() || !_parts->stage.isRunning()) return;
    _parts->stage.eye.Look();
    if (!_parts->checksBalance) return;
    ASSERT_TRUE(Until([] { return GameStateController::instance->curStateType() == GameStateType::MainUI; }))
        << "the journey does not end on the main screen, and does not say so" << Screen();
    EXPECT_TRUE(BalancesAgree());
}

namespace Hand {

void WaitUntilQuiet() {
    const auto isQuiet = [] {
        // The games are weighed together: with a former balance of 0, 5 here and -5 in the others
        // is quiet. Asking the others takes time, so the own balance is read again afterwards; if
        // it has become 6 meanwhile, the sum was of two different moments and does not count.
        const long long own = Traffic::balance();
        return own + TrafficOfOtherGames() == Theatre::current->formerTraffic && own == Traffic::balance();
    };
    if (!WaitPatiently([] {}, isQuiet, std::chrono::microseconds(20)))
        GiveUp(Str("the connections do not come to rest: ", Traffic::balance()));
}

void OnServer(const std::function<void(Server::World&)>& action) { Theatre::current->server->Do(action); }

// Number 0 stands for the player of this game. isKnown is captured by reference and read right
// after, so this relies on the server having run the action when OnServer returns.
void OnAccount(const std::function<void(Server::Account&)>& action, int numberID) {
    if (!numberID) numberID = Accout::numberID();
    bool isKnown = false;
    OnServer([&](Server::World& world) {
        Server::Account* account = world.FindAccount(numberID);
        if ((isKnown = account)) action(*account);
    });
    if (!isKnown) GiveUp(Str("the server knows no player ", numberID));
}

void PrepareNewcomers(std::function<void(Server::Account&)> prepare) {
    OnServer([&](Server::World& world) { world.prepareNewcomer = std::move(prepare); });
}

void LogIn(std::function<void(Server::Account&)> prepare) {
    PrepareNewcomers(std::move(prepare));
    LogIn();
    // An empty function, so that players who come later are not prepared too.
    PrepareNewcomers({});
}

void MoveDate(long long milliseconds) { Stage::current->date += milliseconds; }
long long Now() { return Stage::current->date; }

void Cut(int numberID) {
    OnAccount([](Server::Account& account) { Server::Close(account.scene); }, numberID);
    Frame();
}

void CutBattle(int numberID) {
    OnAccount([](Server::Account& account) { Server::Close(account.fight); }, numberID);
    Frame();
}

void Offline(bool isOffline) {
    OnServer([&](Server::World& world) { world.turnsAway = isOffline; });
}

// The number in an order is the code for a refusal and the milliseconds for a delay; the other
// kinds give 0.
void Refuse(std::string_view route, const std::string& text, int code, int times) {
    Order(route, {Override::Kind::Refuse, code, text, times});
}
void Answer(std::string_view route, const std::string& json, int times) {
    Order(route, {Override::Kind::Answer, 0, json, times});
}
void Ignore(std::string_view route, int times) { Order(route, {Override::Kind::Silence, 0, "", times}); }
void LoseReply(std::string_view route, int times) { Order(route, {Override::Kind::LoseReply, 0, "", times}); }
void CutAt(std::string_view route, int times) { Order(route, {Override::Kind::Close, 0, "", times}); }
void Delay(std::string_view route, int milliseconds, int times) {
    Order(route, {Override::Kind::Delay, milliseconds, "", times});
}
// A default order overwrites the former one; the route keeps its entry.
void Allow(std::string_view route) { Order(route, {}); }

void KeepWorld() {
    const std::string kept = Theatre::current->folder + "/kept";
    // What an earlier call kept goes first, or files that no longer exist would come back with the
    // copy.
    std::filesystem::remove_all(kept);
    std::filesystem::create_directories(kept);
    for (const char* part : {"/server", "/home"})
        std::filesystem::copy(Theatre::current->folder + part, kept + part, std::filesystem::copy_options::recursive);
    Theatre::current->dateOfKept = Now();
}

void ReturnToKeptWorld(unsigned seed, long long later) {
    Theatre& theatre = *Theatre::current;
    // Game and server must have ended before their folders are replaced. The traffic is then
    // measured anew, as connections that were cut may have left it uneven, and WaitUntilQuiet
    // would wait for the old value in vain. A world kept at 1000 with 500 for later goes on at
    // 1500. The game stays closed: the caller starts it.
    Quit();
    theatre.server.reset();
    for (const char* part : {"/server", "/home"}) {
        std::filesystem::remove_all(theatre.folder + part);
        std::filesystem::copy(theatre.folder + "/kept" + part, theatre.folder + part,
                              std::filesystem::copy_options::recursive);
    }
    theatre.formerTraffic = Traffic::balance();
    theatre.stage.date = theatre.dateOfKept + later;
    theatre.stage.seed = seed;
    theatre.StartServer(seed);
}

testing::AssertionResult BalancesAgree() {
    const Balance booked = BalanceOfServer();
    // The result is not needed: if the two still differ after the wait, AreEqual says so.
    Until([&] { return BalanceOfClient() == booked; });  // gold may still be flying
    return AreEqual(BalanceOfClient(), booked, "the server");
}

PlayersGround& Outsiders() { return *Theatre::current; }

void SkipBalance(std::string_view) { Theatre::current->checksBalance = false; }

}  // namespace Hand
}  // namespace ZQ
