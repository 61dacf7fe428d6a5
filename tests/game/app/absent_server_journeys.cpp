// A server that is away for longer than the game tries to reach it: the player hears of it wherever he is, and goes on.

#include "engine/host.h"
#include "game/account/accout.h"
#include "game/app/game_state_controller.h"
#include "guide/student.h"
#include "journey.h"
#include "match/battle_steps.h"
#include "net/messages/fight.h"
#include "net/messages/friend.h"
#include "net/messages/login.h"
#include "server/battle.h"
#include "server/guild.h"
#include "server/outside_player.h"
#include "server/session.h"
#include "server/simulated.h"
#include "server/world.h"

namespace ZQ {
namespace {

namespace FightRoute = Protocol::ServerInterFace::Fight::FightHandler;
namespace Pushed = Protocol::ServerPushInterface;
using PomeloMsgSender::SceneConnector::QuickLoginHandler::CheckWhiteList;
using PomeloMsgSender::SceneConnector::QuickLoginHandler::ThirdPartyLogin;
using PomeloMsgSender::SceneConnector::QuickLoginHandler::VerifyDeviceVersion;
using Protocol::ServerInterFace::GameConnector::EntryHandler::EnterMatchQueue;

// These tests take the server away in the middle of a game, look for the window that reports it,
// and then let the player go on. Lose makes the server refuse the whitelist question and cuts the
// connection; ComeBackByTheWindow lifts that refusal and presses the retry button, so between the
// two the game cannot get back by itself. The opponent's delay and the canned answers are put into
// the server before the step that meets them. Other tests choose another refusal or a plain cut,
// and look at the screen that lies under the message.
class AbsentServer : public Journey {
protected:
    // The delay lives in the world's transient state, and the tests set it before they enter the
    // queue: 9000 is nine seconds, 600'000 ten minutes.
    static void LetAnOpponentJoinIn(int milliseconds) {
        OnServer([=](Server::World& world) { world.Transient<Server::BattleWaits>().opponent = milliseconds; });
    }
    // The game starts into a running battle, and makes its main screen only when that has ended.
    static void ReachTheLoadingOfTheMainScreen() {
        // Quitting leaves the ladder battle open on the server, so the next start leads back into
        // it and not to the main screen.
        StartLadderBattle();
        Quit();
        Start();
        AwaitBattle();
        EndBattle(BattleResult::Draw);
        Tap("GameEnd/confirm", 0);
        ASSERT_TRUE(Sees("LoadUI"));
    }
    static void Lose() {
        // The refusal comes before the cut, so that the very first attempt to reconnect meets it.
        Refuse<CheckWhiteList>("", 0, always);
        Cut();
    }
    static void ComeBackByTheWindow() {
        // The window has to be there before the refusal is lifted, or the game could return by its
        // own attempts and leave nothing to press.
        ASSERT_TRUE(Sees("NetErrorInfoUI_2"));
        Allow<CheckWhiteList>();
        Tap("NetErrorInfoUI_2/retry");
        // The server's view decides: the player is back once his account holds a scene connection
        // again.
        EXPECT_TRUE(Until([] {
            bool isBack = false;
            OnAccount([&](Server::Account& account) { isBack = account.scene; });
            return isBack;
        }));
    }
    static void FinishBattle() {
        EndBattle(BattleResult::Draw);
        LeaveBattle();
    }
};

TEST_F(AbsentServer, IsToldOverTheLoadingScreen) {
    LogIn();
    ReachTheLoadingOfTheMainScreen();
    Lose();
    ASSERT_TRUE(Sees("NetErrorInfoUI_2"));
    EXPECT_TRUE(Find("LoadUI"));
    ComeBackByTheWindow();
    EXPECT_TRUE(Sees("MainUIPanel") && Gone("LoadUI"));
}

TEST_F(AbsentServer, IsToldOverTheWaitForAResult) {
    LogIn();
    // Ten minutes keep the server's own opponent out, so that the match goes to the outside player
    // who queues below.
    LetAnOpponentJoinIn(600'000);
    // The second connection has no name of its own; it enters the queue with the number of the
    // first.
    Outside::Player rival{Outsiders(), "rival"}, fight{Outsiders()};
    fight.Ask(EnterMatchQueue{rival.info.numberID, 1});
    BeginLadderMatch();
    ASSERT_TRUE(fight.Hear<Pushed::OnMatched>());
    fight.Ask(FightRoute::Ready{});
    ASSERT_TRUE(fight.Hear<Pushed::OnAllPlayersReady>());
    fight.Ask(FightRoute::StartFight{});
    AwaitBattle();
    Lose();
    Wait(4);
    DecideBattle(BattleResult::Lose);
    ASSERT_TRUE(Sees("NetErrorInfoUI_2"));
    ASSERT_TRUE(Sees("BattleWaitUI"));
    ComeBackByTheWindow();
    // The wait for a result ends only now: the rival's win fits the loss that the player decided
    // above.
    fight.Tell(FightRoute::EndFight{static_cast<int>(BattleResult::Win)});
    LeaveBattle();
}

TEST_F(AbsentServer, IsToldOverTheCatchingUp) {
    LogIn();
    StartLadderBattle();
    // The history is held back for twelve seconds, which keeps the catching up on the screen long
    // enough to lose the server during it.
    Delay<FightRoute::GetActionsHistory>(12'000);
    CutBattle();
    ASSERT_TRUE(Sees("RecoveryHistory"));
    Lose();
    ComeBackByTheWindow();
    EXPECT_TRUE(Gone("RecoveryHistory"));
    FinishBattle();
}

TEST_F(AbsentServer, IsStillToldWhenABattleHasBegun) {
    LogIn();
    // Nine seconds leave room for the window to appear before the battle begins, so it has to
    // outlast the change.
    LetAnOpponentJoinIn(9000);
    BeginLadderMatch();
    Lose();
    ASSERT_TRUE(Sees("NetErrorInfoUI_2"));
    AwaitBattle();
    Picture("In a battle");
    ComeBackByTheWindow();
    FinishBattle();
}

TEST_F(AbsentServer, IsForgottenWhenTheGameBeginsAnew) {
    LogIn();
    Lose();
    ASSERT_TRUE(Sees("NetErrorInfoUI_2"));
    // No window is pressed in this test, so the refusal is lifted here; the login at the end needs
    // it gone.
    Allow<CheckWhiteList>();
    engine::Host::Current().paused();
    // The clock jumps between pause and return, so the game finds that it was away for three
    // hours.
    MoveDate(3 * hour);
    engine::Host::Current().resumed();
    EXPECT_TRUE(Gone("NetErrorInfoUI_2"));
    LogIn();
}

TEST_F(AbsentServer, SaysOverTheLoadingScreenWhyNobodyMayPlay) {
    Announce("cannot open https://store");
    LogIn();
    // Answers to the version check, paired with the button that must then be offered. The errorMsg
    // of the first is JSON inside a JSON string, hence its escaped quotes.
    const std::pair<const char*, const char*> cases[] = {
        {R"({"code": 7, "errorMsg": "{\"title\":\"Closed\",\"content\":\"Until noon\"}"})",
         "ServerNotRun/serverNotRunBTN"},
        {R"({"code": 2, "downLoadUrlArray": [{"downLoadUrl": "https://store"}]})", "VersionUpdateUI/updateBTN"},
        {R"({"code": 3})", "VersionSamllUpdateUI/updateBTN"},
        {R"({"code": 12})", "NetErrorInfoUI_2/backToLogin"}};
    for (const auto& [answer, button] : cases) {
        SCOPED_TRACE(button);
        ReachTheLoadingOfTheMainScreen();
        Answer<VerifyDeviceVersion>(answer);
        Cut();
        ASSERT_TRUE(Sees(button));
        EXPECT_TRUE(Find("LoadUI"));
        Tap(button);
        // Logging in again gives the next round the main screen from which it begins its ladder
        // battle.
        LogIn();
    }
}

TEST_F(AbsentServer, SaysOverTheLoginWindowThatItTakesNobodyBack) {
    Start();
    Tap("channelLoginBtn");
    // The state is already MainUI while the login window still stands, so the test waits for the
    // state and not for a window.
    ASSERT_TRUE(Until([] { return GameStateController::instance->curStateType() == GameStateType::MainUI; }));
    Refuse<ThirdPartyLogin>();
    Cut();
    ASSERT_TRUE(Sees("NetErrorInfoUI_LoginFailed"));
    EXPECT_TRUE(Find("LoginPanel"));
    Tap("NetErrorInfoUI_LoginFailed/confirm");
    LogIn();
}

// What is pushed while the connection is down is lost.
TEST_F(AbsentServer, TellsTheMainScreenWhatWasMissedInALesson) {
    LogIn();
    Tap("UnionButton");
    Tap("ConsortiaRecommendCell{Commedia}");
    Tap("consortiaDetailUI/joinBtn");
    Tap("closeConBtn");
    StartStage(0, 1);
    Cut();
    Outside::Player bob{Outsiders(), "bob"};
    bob.Ask(Protocol::ServerInterFace::Scene::FriendHandler::SendAddFriendMsg{Accout::numberID()});
    // The first simulated account speaks here, not the player, so that the message is one he can
    // miss.
    OnAccount([](Server::Account& account) { Server::SayToGuild(account, "While you were away"); },
              Server::firstSimulated);
    Wait(5);
    EndLessonAtOnce();
    LeaveEndWindow();
    ClosePopups();
    Tap("FriendButton");
    Tap("addBtn");
    Tap("applicationBtn");
    EXPECT_TRUE(Sees("FriendInviteCell{" + bob.info.nickname + "}"));
    Tap("AddFriendPanel/closeBtn");
    Tap("returnBackBtn");
    Tap("UnionButton");
    EXPECT_TRUE(Sees("ChatMessageCell{While you were away}"));
}

}  // namespace
}  // namespace ZQ
