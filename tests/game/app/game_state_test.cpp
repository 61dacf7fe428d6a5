// When the state machine switches, and what a lost connection leads to in each state.

#include <sstream>

#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/battle.h"
#include "data/tables/general.h"
#include "engine/scene.h"
#include "game/app/level_load_controller.h"
#include "game/app/states/tower_climb_state.h"
#include "game/core/register.h"
#include "game/match/game_mgr.h"
#include "net/net_fixture.h"
#include "running_game.h"

namespace ZQ {
namespace {

// The state machine is driven by recording states that append their calls to this one list, which
// is then compared as text with the expected order. The other tests run in a started game and
// check which state follows a lost connection, a wait without a result, or a battle that does not
// exist. Replaced states and data tables are shared by the whole program, so the fixtures that
// change them put the real ones back when they end. The connections in these tests have no server
// behind them; their state is set by hand.
std::vector<std::string> calls;

// A state that only writes down what happens to it: "Login in" on entering, "Login" on an update,
// "Login out" on leaving. One class serves several types, because the name is taken from
// stateType.
class Recorded : public GameState {
public:
    using GameState::GameState;
    void OnEnter() override {
        calls.push_back(Name() + " in");
        // A state may ask for the next one at once.
        if (stateType == GameStateType::Record) GameStateController::instance->SetNextState(GameStateType::InBattle);
    }
    void OnUpdate() override { calls.push_back(Name()); }
    void OnExit() override { calls.push_back(Name() + " out"); }

private:
    std::string Name() const { return std::string(EnumName(stateType)); }
};

class StateMachine : public testing::Test {
protected:
    StateMachine() {
        // Only these four types are replaced, so the request strings below may name no other state
        // apart from Default, which is never entered.
        for (const auto type :
             {GameStateType::Login, GameStateType::MainUI, GameStateType::Record, GameStateType::InBattle})
            GameStateController::Register<Recorded>(type);
    }
    ~StateMachine() override {
        // The engine stops first, so that no controller still runs with recording states when the
        // real ones are registered.
        engine::Engine::Stop();
        RegisterGame();  // the real ones
    }
};

TEST_F(StateMachine, SwitchesOnceAFrame) {
    // One row: the requests in order, the calls they must cause, and the state still asked for at
    // the end, where Default means none.
    struct Case {
        const char* requests;  // a state, with "!" when forced; "." is a frame
        const char* calls;
        GameStateType pending = GameStateType::Default;
    };
    // A request waits for the next frame, and the current state is entered anew only when forced.
    // A later request takes the force away: after "Login! Login" or "Login! Default" the frame
    // merely updates Login and the request stays pending. In "Record . ." the request made on
    // entering is carried out one frame later, after Record has had its own update.
    for (const Case& c : std::vector<Case>{{"Login .", "Login in, Login"},
                                           {"Login . MainUI .", "Login in, Login, Login out, MainUI in, MainUI"},
                                           {"Login . Login . .", "Login in, Login, Login, Login", GameStateType::Login},
                                           {"Login . Login! .", "Login in, Login, Login out, Login in, Login"},
                                           {"Login . Login! Login .", "Login in, Login, Login", GameStateType::Login},
                                           {"Login . Login! Default .", "Login in, Login, Login", GameStateType::Login},
                                           {"MainUI InBattle .", "InBattle in, InBattle"},
                                           {"Login MainUI .", "Login in, Login"},
                                           {"Login . Login MainUI .", "Login in, Login, Login out, MainUI in, MainUI"},
                                           {"Login Default .", "Login in, Login"},
                                           {"Default! .", ""},
                                           {"Record . .", "Record in, Record, Record out, InBattle in, InBattle"}}) {
        SCOPED_TRACE(c.requests);
        // The engine starts afresh for every row, so no row inherits the current or pending state
        // of the one before.
        engine::Engine::Start();
        auto* states = engine::Node::Create("states")->Add<GameStateController>();
        // The controller gets one frame to start before the list is cleared, so only calls caused
        // by the requests are compared.
        engine::Engine::Frame(0.02f);
        calls.clear();
        EXPECT_EQ(states->curStateType(), GameStateType::Default);
        EXPECT_FALSE(states->isConnected());
        // With no state entered yet, a disconnect must neither fail nor leave a request behind;
        // the comparisons at the end of the row would show it.
        states->Disconnect(PomeloClientType::SceneServer, "nobody hears it");
        std::istringstream requests(c.requests);
        for (std::string request; requests >> request;) {
            // "Login!" is cut to "Login" once the force is noted. The name must be that of a
            // state, since the result of the lookup is used unchecked.
            const bool force = request.ends_with('!');
            if (force) request.pop_back();
            if (request == ".")
                engine::Engine::Frame(0.02f);
            else if (force)
                states->SetNextState(*EnumFromName<GameStateType>(request), true);
            else
                states->SetNextState(*EnumFromName<GameStateType>(request));
        }
        std::string joined;
        for (const std::string& call : calls) joined += (joined.empty() ? "" : ", ") + call;
        EXPECT_EQ(joined, c.calls);
        EXPECT_EQ(states->nextStateType(), c.pending);
    }
}

class LostServer : public RunningGame {
protected:
    // Connections exist from the first attempt on.
    LostServer() {
        // The outcome of these attempts does not matter, so the callback is empty; they only bring
        // the connections into being.
        for (const auto type : {PomeloClientType::SceneServer, PomeloClientType::FightServer})
            PomeloStatueMgr::ConnectServer(type, [](const PomeloResult&) {});
        Frames(1);
    }
    // Marks the connection as up by hand, so that a disconnect has something to take down.
    static void Connected(PomeloClientType type) {
        PomeloStatueMgr::SetClientState(type, PomeloClientState::Connected);
    }
    static bool IsConnected(PomeloClientType type) {
        return PomeloStatueMgr::GetPomeloCliemtState(type) == PomeloClientState::Connected;
    }
};

TEST_F(LostServer, LeadsWhereTheReasonSays) {
    using State = GameStateType;
    constexpr auto scene = PomeloClientType::SceneServer, fight = PomeloClientType::FightServer;
    // A target of Default means that no other state is asked for. An empty toast means that the
    // toast is not looked at, not that there must be none.
    struct Case {
        State in;
        PomeloClientType connection;
        const char* reason;
        State to = State::Default;
        std::string toast = {};
    };
    const std::string busy = IDSHelper::GetText(Constant::SERVER_BUSY_ERROR);
    // What follows depends on state, connection and reason together. DupLogin on the scene
    // connection leads from Disconnected to Login, while on the fight connection it leads nowhere.
    // "some cable" stands for a reason without a rule of its own: in a battle it leads to
    // Reconneting, but after an invitation back to MainUI.
    for (const Case& c : std::vector<Case>{
             {State::Disconnected, scene, "DupLogin", State::Login},
             {State::Disconnected, scene, "ServerNotRun"},
             {State::Disconnected, scene, "AuthError", State::Login, IDSHelper::GetText("AuthError")},
             {State::Disconnected, scene, "ServerMaintaining", State::Login, IDSHelper::GetText("ServerMaintaining")},
             {State::Disconnected, scene, "some cable"},
             {State::Disconnected, fight, "DupLogin"},
             {State::InBattle, fight, "GameOver", State::MainUI},
             {State::InBattle, fight, "InvalidGameOver", State::MainUI},
             {State::InBattle, fight, "DupLogin", State::Login},
             {State::InBattle, fight, "ServerBusy", State::MainUI, busy},
             {State::InBattle, fight, "CancelMatch", State::Reconneting},
             {State::InBattle, fight, "some cable", State::Reconneting},
             {State::InBattle, scene, "some cable"},
             {State::Reconneting, fight, "GameOver", State::MainUI},
             {State::Reconneting, fight, "DupLogin"},
             {State::Reconneting, fight, "some cable", State::Reconneting},
             {State::OnInviteMatched, fight, "ReadyTimeout", State::MainUI,
              IDSHelper::GetText(Constant::MATCH_TIMEOUT)},
             {State::OnInviteMatched, fight, "some cable", State::MainUI},
             {State::OnInviteMatched, scene, "DupLogin", State::Login},
             {State::OnConsortiaMatched, scene, "some cable", State::MainUI}}) {
        SCOPED_TRACE(testing::Message() << EnumName(c.in) << ": " << c.reason);
        // Going through Disconnected first keeps a row from starting in what the row before it has
        // asked for.
        Enter(State::Disconnected);
        engine::Node* battle = engine::Node::Create("Mgr");
        battle->Add<GameMgr>();
        Enter(c.in);
        Wait(3);  // until no toast is left
        Connected(c.connection);
        states().Disconnect(c.connection, c.reason);
        EXPECT_FALSE(IsConnected(c.connection));
        EXPECT_EQ(states().nextStateType(), c.to);
        EXPECT_TRUE(c.toast.empty() || Toast() == c.toast) << Toast();
        // The battle goes at the end of the row, so that the next one makes its own and does not
        // meet two.
        engine::Node::Destroy(battle);
    }
}

// Without any server every attempt fails at once.
TEST_F(LostServer, IsTriedAgainAfterGrowingWaits) {
    Connected(PomeloClientType::SceneServer);
    Enter(GameStateType::Reconneting);
    // The same state object is used for every attempt, so the pointer stays good while its entry
    // number changes.
    const GameState* state = states().curState();
    const double begun = engine::Time().realNow;
    std::vector<int> attempts;
    // Each new attempt enters the state again and changes the entry number; the exchange keeps the
    // new number and compares the old one with it. Times are cut to whole seconds, so an attempt
    // after 6.02 seconds counts as 6.
    for (long long entry = state->entry(); attempts.size() < 4; Frames(1))
        if (std::exchange(entry, state->entry()) != state->entry())
            attempts.push_back(static_cast<int>(engine::Time().realNow - begun));
    // The gaps are 2, 4 and 4 seconds: the wait grows once and then stays.
    EXPECT_THAT(attempts, testing::ElementsAre(0, 2, 6, 10));

    // A retry that was planned must not pull the player out of where he went meanwhile.
    Wait(0.1f);
    Enter(GameStateType::Disconnected);
    // Five seconds are longer than the longest gap of four, so a retry still planned would have
    // come due by now.
    Wait(5);
    EXPECT_EQ(states().curStateType(), GameStateType::Disconnected);
}

TEST_F(LostServer, FriendsWaitTwentySecondsForABattle) {
    for (const auto type : {GameStateType::OnInviteMatched, GameStateType::OnConsortiaMatched}) {
        Enter(type);
        // The check lies close on both sides of the limit: after 19.9 seconds the state still
        // holds, after 20.1 it must have been left.
        Wait(19.9f);
        EXPECT_EQ(states().curStateType(), type);
        Wait(0.2f);
        EXPECT_NE(states().curStateType(), type);
    }
}

using MissingBattle = RunningGame;

TEST_F(MissingBattle, IsToldAndLeft) {
    // No stage was chosen; and there is no battle for a stronghold.
    for (const auto type : {GameStateType::WarAcademy, GameStateType::UnionWarBattleState}) {
        SCOPED_TRACE(EnumName(type));
        Wait(4);  // for the last toast
        Enter(type);
        Wait(0.6f);
        EXPECT_EQ(Toast(), IDSHelper::GetText("IDS_Battle_Not_Available"));
        EXPECT_NE(states().curStateType(), type);
    }
}

// Bends two data tables so that the difficult tower leads to battle 1 and the first scene found
// under that battle's scene name becomes "Login". The tables are static, so the destructor loads
// them again for the tests that follow.
class TowerClimb : public RunningGame {
protected:
    TowerClimb() {
        SDConstant::table.Read(R"([{"Id": "TOWER_CLIMB_DIFFICULT", "Value": "1"}])");
        std::string battles = *LoadText("StaticData/SDBattle", ".json");
        // The text sought stops before the closing quote, which therefore stays in place. It must
        // match the file to the space after the colon, because replace throws when nothing is
        // found.
        const std::string scene = R"("Scene": ")" + SDBattle::GetElement("1")->Scene;
        battles.replace(battles.find(scene), scene.size(), R"("Scene": "Login)");  // any that is there
        SDBattle::table.Read(battles);
    }
    ~TowerClimb() override {
        Enter(GameStateType::Login);  // while the host is there to ask
        SDConstant::table.LoadData();
        SDBattle::table.LoadData();
    }
    // As a member it outlives the body of the destructor, which still needs it to enter the login
    // state.
    RecordingHost host;
};

TEST_F(TowerClimb, BeginsItsBattleOnceTheSceneStands) {
    // The difficulty is chosen before the state is entered, since it decides which battle is
    // looked up: here the one that the constant names, battle 1.
    TowerClimbState::SetDifficult(TowerDifficulty::difficult);
    Enter(GameStateType::TowerClimbState);
    Frames(1);
    EXPECT_EQ(engine::CurrentScene(), "Load");
    // While the loading scene stands there must be no battle yet; it may be made only in the scene
    // that belongs to it.
    EXPECT_FALSE(GameMgr::Instance);
    Wait(1);
    EXPECT_EQ(engine::CurrentScene(), "Login");
    ASSERT_TRUE(GameMgr::Instance);
    EXPECT_EQ(FightCommonMgr::instance->sdBattle(), SDBattle::GetElement("1"));
    EXPECT_TRUE(LevelLoadController::loadFinish());
}

}  // namespace
}  // namespace ZQ
