// Each passage between the states of the game against each mishap, at every frame where a message, a state or a window
// changes. A player who waits and presses what is offered comes to a main screen, and a battle begins from there.
// docs/journeys.md tells how to try more of them than a sample.

#include <algorithm>
#include <cstdio>
#include <mutex>
#include <set>

#include "base/text.h"
#include "engine/node.h"
#include "engine/widget.h"
#include "game/app/game_state_controller.h"
#include "game/match/game_mgr.h"
#include "guide/student.h"
#include "hand/eye.h"
#include "hand/finger.h"
#include "hand/stage.h"
#include "journey.h"
#include "match/battle_steps.h"
#include "net/registry.h"
#include "server/guild.h"
#include "server/simulated.h"
#include "server/world.h"

namespace ZQ {
namespace {

// For each passage one undisturbed walk records the frames where something changes and the
// requests that are sent. TableOf combines those frames with the mishaps and the requests with the
// failures, and Choose picks the cells to be played. Each chosen cell gets a new walk that repeats
// the passage, strikes at the recorded frame, and then plays by simple rules until a battle begun
// on the main screen is running. Frame numbers carry over from one walk to the other because both
// prepare alike and count from the start of the passage. The hook Stage::current->beforeFrame
// serves both recording and striking, so it is cleared between uses.
GameStateType StateNow() { return GameStateController::instance->curStateType(); }

// ---- The passages

struct Passage {
    const char* name;
    // Brings the game to where the passage starts. Its frames are not counted and no mishap falls
    // into them.
    void (*prepare)();
    // The passage itself, which a mishap may break off at any frame by an exception; nothing may
    // rely on its last steps being reached.
    void (*walk)();

    // Gives googletest the name to print for a parameter instead of the bytes of the struct.
    friend void PrintTo(const Passage& passage, std::ostream* to) { *to << passage.name; }
};

void LogInRich() {
    // The jewels are for the championship, whose passage enrols the player before the walk begins.
    LogIn([](Server::Account& account) { account.info.jewel = 100; });
}

void LogInAsGuildMember() {
    LogIn([](Server::Account& account) {
        // The first simulated account must already exist in the world, as it is used without a
        // check.
        JoinGuildOf(*account.world.FindAccount(Server::firstSimulated), account, ConsortiaPosition::Normal);
    });
}

void FightAndLeave() {
    AwaitBattle();
    DecideBattle(BattleResult::Win);
    if (!Sees("GameEnd")) GiveUp("no end window");
    LeaveBattle();
}

const Passage passages[] = {
    {"first login",
     [] {
         // With the guide marked as not done, the login leads to its first page, which the walk
         // waits for.
         Set("guideDone", "0");
         Start();
         Reach("channelLoginBtn");
     },
     [] {
         Tap("channelLoginBtn");
         Reach("GuidePanel/nextPage");
     }},
    {"next login",
     [] {
         LogIn();
         Quit();
     },
     [] {
         Start();
         // A start with a recorded login has to reach the main screen without leaving the login
         // window behind.
         if (!Sees("MainUIPanel") || !Gone("LoginPanel")) GiveUp("no main screen");
     }},
    {"ladder", [] { LogIn(); },
     [] {
         BeginLadderMatch();
         FightAndLeave();
     }},
    {"friend",
     [] {
         LogIn();
         Tap("FriendButton");
         Tap("FriendCell");
     },
     [] {
         Tap("friendBattleBtn");
         FightAndLeave();
     }},
    {"guild",
     [] {
         LogInAsGuildMember();
         Tap("UnionButton");
         Tap("friendBattleBtn");
     },
     [] {
         Tap("UnionFriendBattlePanel/confirmBtn");
         FightAndLeave();
     }},
    {"championship",
     [] {
         LogInRich();
         Tap("Adventure_Mode");
         Tap("ChampionshipPanel/erollBtn");
         Tap("JoinChampionshipPanel/enrollBtn");
     },
     [] {
         Tap("ChampionshipGamePanel/matchBtn");
         AwaitBattle();
         DecideBattle(BattleResult::Win);
         Tap("ChampionshipGameEnd/confirm");
         // The panel alone is not enough, since it can already stand under the loading screen.
         if (!Until([] { return Find("ChampionshipGamePanel") && !Find("LoadUI"); })) GiveUp("no way back");
     }},
    {"lesson",
     [] {
         LogIn();
         OpenChapter(1);
         Tap("Stage1_1");
     },
     [] {
         Tap("CheckpointWindow/trainBtn");
         Reach("GuidePanel/nextPage");
         EndLessonAtOnce();
         LeaveEndWindow();
     }},
    {"tower",
     [] {
         LogIn();
         Tap("HeroTest_Mode");
     },
     [] {
         Tap("TowerPanel/startFightBtn");
         if (!Until([] { return Find("TowerUI") && Find("BattleUI") && !Find("LoadUI"); })) GiveUp("no tower");
         DecideBattle(BattleResult::Lose);
         if (!Sees("GameEnd")) GiveUp("no end window");
         LeaveBattle();
     }},
    {"start into a battle",
     [] {
         LogIn();
         StartLadderBattle();
         // The battle is left running on the server, so the walk starts the game straight into it.
         Quit();
     },
     [] {
         Start();
         AwaitBattle();
     }},
    {"back into a battle",
     [] {
         LogIn();
         StartLadderBattle();
     },
     [] {
         CutBattle();
         // Without this wait AwaitBattle could be content with the battle that is still on the
         // screen from before the cut.
         Until([] { return StateNow() == GameStateType::Reconneting; });
         AwaitBattle();
     }},
};

// ---- The mishaps

// The player's connections, whoever that is: a newcomer does not know the own number yet.
void OnPlayer(const std::function<void(Server::Account&)>& action) {
    // Whoever has a connection is taken for the player. The numbers are gathered first and the
    // actions run afterwards, so none of them can disturb the loop over the accounts; an account
    // without connections is left alone.
    OnServer([&](Server::World& world) {
        std::vector<int> numbers;
        for (const auto& [number, account] : world.accounts())
            if (account.scene || account.fight) numbers.push_back(number);
        for (const int number : numbers) action(*world.FindAccount(number));
    });
}

void CutScene() {
    bool isLoggedIn = false;
    // The comma matters: whether there is a connection is noted first, and only then is it closed.
    OnPlayer([&](Server::Account& account) { isLoggedIn = account.scene, Close(account.scene); });
    if (!isLoggedIn) CutAt("", 1);  // whatever connection asks next
}

void CutFight() {
    OnPlayer([](Server::Account& account) { Close(account.fight); });
}

void GoAway() {
    // The server goes offline before the connections are closed, so that no quick attempt to
    // return slips in between. GetOn brings it back.
    Offline(true);
    OnPlayer([](Server::Account& account) { Close(account.scene), Close(account.fight); });
}

void LogInElsewhere() {
    OnPlayer([](Server::Account& account) { Kick(account.scene, DisconnectError::DupLogin); });
}

struct Mishap {
    const char* name;
    void (*befall)();
    // 0 where the server stays up the whole time.
    float serverIsBack = 0;  // after so many seconds
};

const Mishap mishaps[] = {{"the connection is cut", CutScene},
                          {"the battle's connection is cut", CutFight},
                          {"the server is away for 5 s", GoAway, 5},
                          {"the server is away for 120 s", GoAway, 120},
                          {"somebody else logs in", LogInElsewhere}};

struct Failure {
    const char* name;
    // Takes the route, because a failure strikes one kind of request, while a mishap strikes
    // whatever is going on.
    void (*befall)(std::string_view route);
};

// The names begin with a space because they are appended to that of the request, as in "startFight
// is ignored". The 1 limits each to a single time, so a repeated request gets through.
const Failure failures[] = {
    {" is ignored", [](std::string_view route) { Ignore(route, 1); }},
    {" is refused", [](std::string_view route) { Refuse(route, "IDS_Common_ServerBusy", 0, 1); }},
    {" is not answered", [](std::string_view route) { LoseReply(route, 1); }}};

// "a.b.startFight" becomes "startFight". Without a dot, rfind gives npos, one more is 0, and the
// whole name stays.
std::string LastName(const std::string& route) { return route.substr(route.rfind('.') + 1); }

// ---- One walk: a server, a player's folder and a game of its own

struct SteppedIn {};

// A journey that is made by hand, not by the test runner, so that a single test can play many of
// them, each with its own fresh start. Use one object for one passage: either Watch or Disturb.
class Walk : public Journey {
public:
    Walk() {
        Announce("not answered without a login");
        OnServer([this](Server::World& world) {
            world.overhear = [this](std::string_view route) {
                // The server reports routes from its own side while the test collects them, so
                // both take the lock.
                const std::scoped_lock guard(_hearing);
                _heard.emplace_back(route);
            };
        });
    }
    ~Walk() override {
        // The callback holds a pointer to this walk and must be gone before the list and the lock
        // are destroyed.
        OnServer([](Server::World& world) { world.overhear = nullptr; });
    }
    // googletest declares it pure virtual; without a body the class could not be created directly.
    void TestBody() override {}

    // Undisturbed: the frames where something changes, and the first frame of each request.
    struct Record {
        // By frame, what changed there, in words that become part of the cell's name.
        std::map<int, std::string> moments;
        std::vector<std::pair<int, std::string>> requests;
    };
    Record Watch(const Passage& passage) {
        Record record;
        // The first set holds all routes heard so far, so that a repeated one counts once; the
        // second holds the scene of the previous frame.
        std::set<std::string> known, former;
        Begin(passage, [&](int frame) {
            std::string change;
            for (const std::string& route : Heard()) {
                if (!known.insert(route).second) continue;
                change += " " + LastName(route);
                // A route heard before frame 8 was sent during frame 7, so the failure has to be
                // in place before that one. Pushes come from the server and are no requests that
                // could fail.
                if (!FindRoute(route)->isPush()) record.requests.emplace_back(frame - 1, route);
            }
            const std::set<std::string> scene = Scene();
            for (const std::string& name : scene)
                if (!former.contains(name)) change += " " + name;
            // Something that disappears counts as a change too, though only what appears is named;
            // such a moment may be called just "at".
            const bool hasChanged = !change.empty() || scene != former;
            former = scene;
            if (!hasChanged) return;
            // Before it happens, and in the frame in which the game hears of it.
            if (frame > 0) record.moments.try_emplace(frame - 1, "before" + change);
            // With changes at frames 7 and 8, frame 6 becomes "before" the first, 7 is "at" the
            // first and 8 "at" the second. The "before" of the second would also be 7, but
            // try_emplace leaves the earlier entry alone, so no frame is listed twice.
            record.moments[frame] = "at" + change;
        });
        return record;
    }

    // The mishap befalls before that frame. From then on the player only waits and presses what is offered.
    void Disturb(const Passage& passage, int at, const std::function<void()>& befall, float serverIsBack) {
        try {
            // Should the repeated walk end before the chosen frame, nothing befalls and the player
            // simply goes on from its end.
            Begin(passage, [&](int frame) {
                if (frame != at) return;
                befall();
                // One frame passes with the mishap in place before the exception breaks off the
                // walk and all the waiting inside it.
                Stage::current->passFrame(20);
                throw SteppedIn();
            });
        } catch (const SteppedIn&) {
        }
        // Begin clears the hook only when the walk ends by itself. After the exception it would
        // still refer to the arguments of this call.
        Stage::current->beforeFrame = nullptr;
        // The walk may have been broken off in the middle of a touch, which must not go on into
        // the player's next steps.
        Release(0);
        GetOn(serverIsBack);
    }

private:
    void Begin(const Passage& passage, const std::function<void(int frame)>& beforeFrame) {
        passage.prepare();
        // Drops what was heard during the preparation, so that it is not booked on the first
        // frame.
        Heard();
        // The counter lives in the lambda and starts at 0 for the first frame of the walk; prepare
        // has run before the hook was set.
        Stage::current->beforeFrame = [beforeFrame, frame = 0]() mutable { beforeFrame(frame++); };
        passage.walk();
        Stage::current->beforeFrame = nullptr;
    }

    std::vector<std::string> Heard() {
        const std::scoped_lock guard(_hearing);
        // Takes the list and leaves an empty one, so each route is handed out once.
        return std::exchange(_heard, {});
    }

    // The state, the next one and the windows.
    static std::set<std::string> Scene() {
        // Some passages start the game within the walk, so there are frames without a game; they
        // count as an empty scene.
        if (!Stage::current->isRunning() || !GameStateController::instance) return {};
        std::set<std::string> scene{std::string(EnumName(StateNow()))};
        if (const auto next = GameStateController::instance->nextStateType(); next != GameStateType::Default)
            scene.insert(Str("to ", EnumName(next)));
        // These two are left out, so that their coming and going makes no moments of its own.
        for (const engine::Node* window : ShownWindows())
            if (window->name() != "WaitPanel" && window->name() != "Notes") scene.insert(window->name());
        return scene;
    }

    static bool IsBattleRunning() {
        const GameMgr* battle = GameMgr::Instance;
        // A battle object alone does not prove a running battle: it may be over, still without its
        // screen, or catching up. In the state MainUI none counts.
        return battle && battle->gameStart() && !battle->gameOver() && battle->isBattleUIOpen() &&
               !battle->isReconneting() && StateNow() != GameStateType::MainUI;
    }

    // Until a battle runs that has been begun on the main screen.
    static void GetOn(float serverIsBack) {
        // The patience begins when the server is back: after an absence of 120 seconds the walk
        // gives up at 420.
        constexpr float patience = 300;
        bool hasBegun = false;
        const long long since = Now();
        const auto passed = [since] { return static_cast<float>(Now() - since) / 1000; };
        bool isAway = serverIsBack > 0;
        // A battle that is already running does not end the loop by itself; it must have been
        // begun from the main screen, and the server must be back.
        while (isAway || !hasBegun || !IsBattleRunning()) {
            // The assignment in the argument clears the flag and passes false, so the server is
            // brought back once.
            if (isAway && passed() >= serverIsBack) Offline(isAway = false);
            if (passed() > serverIsBack + patience) GiveUp("the player gets no further" + Screen());
            Step(hasBegun);
        }
    }

    static void Step(bool& hasBegun) {
        // Buttons that the game offers after a mishap or at an end. They are tried first and in
        // this order, and a step presses no more than one.
        constexpr const char* offers[] = {"NetErrorInfoUI_2/retry",  "NetErrorInfoUI_LoginFailed/confirm",
                                          "ServerNotRun/confirm",    "channelLoginBtn",
                                          "GameEnd/confirm",         "ChampionshipGameEnd/confirm",
                                          "WarAcademyEndUI/confirm", "TrainningGetNewCard/bgBtn"};
        for (const char* offer : offers)
            if (Press(offer)) return;
        const bool isAtHome = StateNow() == GameStateType::MainUI;
        if (Find("BoxOpeningPanel")) {
            TapAt({20, 20});
        } else if (IsAskedByGuide()) {
            // A guide on the main screen may lead into a battle, which then counts as begun there.
            // Following it anywhere else takes the mark back, so the battle of a lesson does not
            // count.
            hasBegun = isAtHome;
            DoAsShown();
        } else if (IsBattleRunning()) {
            // Step is reached with a running battle only if it was not begun on the main screen or
            // the server is still away; winning it leads on.
            DecideBattle(BattleResult::Win);
        } else if (isAtHome && Press("startBattle")) {
            hasBegun = true;
        } else if (isAtHome && !(IsOnMainScreen() && Press("Ranking_Mode"))) {
            // At home with neither button to press, some window must be in the way, so the topmost
            // is closed. Away from home the player just waits.
            Leave();
        }
        // Half a second passes in five frames, so the game can react before the next look at the
        // screen.
        for (int frames = 0; frames < 5; ++frames) Frame(0.1f);
    }

    // At once, or not at all.
    static bool Press(const Path& button) {
        const std::vector<engine::Node*> nodes = FindAll(button);
        // Without a node of that name the list of touchable places is not even made.
        for (const Touchable& each : nodes.empty() ? std::vector<Touchable>() : Touchables()) {
            // What takes the touch may be the button itself or something below it.
            const auto holds = [&](const engine::Node* node) { return each.node == node || each.node->IsBelow(node); };
            const auto* widget = each.node->Get<engine::Button>();
            // A disabled button is passed over, as a tap on it would count as progress that never
            // comes.
            if ((widget && !widget->enabled()) || std::ranges::none_of(nodes, holds)) continue;
            TapAt(each.point);
            return true;
        }
        return false;
    }

    // The topmost window that can be closed.
    static void Leave() {
        const std::vector<Touchable> all = Touchables();
        // Searched from the back, where the topmost ones are. If nothing can be closed, nothing is
        // tapped.
        const auto wayOut = std::find_if(all.rbegin(), all.rend(), [](const Touchable& one) { return one.isWayOut; });
        if (wayOut != all.rend()) TapAt(wayOut->point);
    }

    // Guards the list below, which the server fills and the test empties.
    std::mutex _hearing;
    std::vector<std::string> _heard;
};

// ---- The table

struct Cell {
    int frame;
    // Made of passage, moment or request, and mishap; Choose selects by parts of this text.
    std::string name;
    std::function<void()> befall;
    float serverIsBack = 0;
};

std::vector<Cell> TableOf(const Passage& passage) {
    // The watching walk is a temporary and ends with this statement, so its game and server are
    // gone before any disturbed walk begins.
    const Walk::Record record = Walk().Watch(passage);
    std::vector<Cell> cells;
    for (const auto& [frame, moment] : record.moments)
        for (const Mishap& each : mishaps)
            cells.push_back({frame, Str(passage.name, ", ", moment, ": ", each.name), each.befall, each.serverIsBack});
    // These cells use the frame of the first such request. The route is copied into the action,
    // because the record ends with this function while the cells live on.
    for (const auto& [frame, route] : record.requests)
        for (const Failure& each : failures)
            cells.push_back({frame, Str(passage.name, ": ", LastName(route), each.name),
                             [route, befall = each.befall] { befall(route); }});
    return cells;
}

// Those that the setting asks for; else those that have locked players in before, and two from anywhere in the table.
std::vector<Cell> Choose(const std::vector<Cell>& cells) {
    // Both parts of a pair must occur in the name of a cell: the first picks the moment or the
    // request, the second what goes wrong.
    constexpr std::pair<const char*, const char*> known[] = {{"at thirdPartyLogin", "the connection is cut"},
                                                             {"at onMatched", "somebody else logs in"},
                                                             {"startFight", "is ignored"},
                                                             {"endFight", "is ignored"},
                                                             {"recallOnAllPlayersReadyMessage", "is refused"}};
    // Empty gives the sample, "all" the whole table, and other text the cells whose name contains
    // it: "ladder" plays those of the ladder passage.
    const std::string part = Stage::arguments["mishaps"];
    std::vector<Cell> chosen;
    for (std::size_t i = 0; i < cells.size(); ++i) {
        const auto has = [&](const std::string& words) { return cells[i].name.find(words) != std::string::npos; };
        const auto isKnown = [&](const auto& words) { return has(words.first) && has(words.second); };
        // Of 100 cells, numbers 20 and 80 are taken, besides the known ones. A cell that is both
        // is still played once.
        const bool isInSample =
            i == cells.size() / 5 || i == cells.size() * 4 / 5 || std::ranges::any_of(known, isKnown);
        if (part.empty() ? isInSample : part == "all" || has(part)) chosen.push_back(cells[i]);
    }
    return chosen;
}

class Passages : public testing::TestWithParam<Passage> {};

TEST_P(Passages, LeadOnWhateverHappens) {
    const std::vector<Cell> cells = Choose(TableOf(GetParam()));
    int stuck = 0;
    for (const Cell& cell : cells) {
        SCOPED_TRACE(cell.name);
        try {
            Walk().Disturb(GetParam(), cell.frame, cell.befall, cell.serverIsBack);
        } catch (const testing::AssertionException&) {
            // Caught for each cell, so that one locked-in player does not keep the rest of the
            // table from being played.
            ++stuck;
        }
    }
    std::printf("%s: %zu mishaps, %d of them lock the player in\n", GetParam().name, cells.size(), stuck);
}

INSTANTIATE_TEST_SUITE_P(All, Passages, testing::ValuesIn(passages), [](const auto& info) {
    std::string name = info.param.name;
    // googletest allows no spaces in the name of a parameter, so "start into a battle" becomes
    // "startintoabattle".
    std::erase(name, ' ');
    return name;
});

}  // namespace
}  // namespace ZQ
