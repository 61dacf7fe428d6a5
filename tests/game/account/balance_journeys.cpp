// Every kind of action that moves gold or diamonds, against what can come between. By then the client may still let
// coins fly, turn a wheel or play an animation: at rest on the main screen it has what the server has. The actions
// stand in actions.cpp. A cut or a call comes some moments after the last touch; with the setting moments=N every N ms.

#include "account/actions.h"
#include "base/text.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "hand/places.h"
#include "hand/stage.h"
#include "journey.h"
#include "match/battle_steps.h"
#include "net/messages/fight.h"
#include "net/messages/friend.h"
#include "net/registry.h"
#include "rewards/award_steps.h"
#include "server/friend.h"
#include "server/holdings.h"
#include "server/mission.h"
#include "server/outside_player.h"
#include "server/world.h"

namespace ZQ {
namespace {

using namespace Protocol::ServerInterFace;
using namespace SceneConnector;
namespace Pushed = Protocol::ServerPushInterface;

// An empty or unregistered route has no entry and so counts as no report.
bool IsReport(const Action& action) {
    const Route* route = FindRoute(action.route);
    return route && route->flags & Protocol::Resend;
}

// ---- Mishaps

// A friend without a game, whose invitation is taken up, and who loses.
void WinAgainstFriend() {
    // Two connections stand for the friend: bob in the scene, and fight in the battle that he
    // enters under bob's number.
    Outside::Player bob(Outsiders(), "bob"), fight(Outsiders());
    OnServer([&, me = Accout::numberID()](Server::World& world) {
        Server::InviteFriend(*world.FindAccount(me), *world.FindAccount(bob.info.numberID));
    });
    // The friendship has to exist before the invitation to a game is sent.
    bob.Ask(Scene::FriendHandler::ReplyAddFriendInvitation{.inviterNumberID = Accout::numberID(), .isAgree = 1});
    bob.Ask(Scene::FriendHandler::SendFriendGameInvitation{2, Accout::numberID()});
    Tap("agreeBtn");
    ASSERT_TRUE(bob.Hear<Pushed::OnMatched>());
    fight.Ask(GameConnector::EntryHandler::EnterFightAreaAfterInvited{bob.info.numberID});
    fight.Ask(Fight::FightHandler::Ready{});
    ASSERT_TRUE(fight.Hear<Pushed::OnAllPlayersReady>());
    fight.Ask(Fight::FightHandler::StartFight{});
    AwaitBattle();
    DecideBattle(BattleResult::Win);
    // Both sides report, and the results have to fit together: a win here, a loss there.
    fight.Tell(Fight::FightHandler::EndFight{static_cast<int>(BattleResult::Lose)});
}

void CutTwice() {
    // Read before the cut, as its change tells that the connection is back with a new statement; a
    // second cut before that would hit the same outage.
    const int statement = Accout::statementNumber();
    Cut();
    EXPECT_TRUE(Until([=] { return Accout::statementNumber() != statement; }));
    Cut();
}

// For reports, which must arrive: nobody hears a word until the connection is found dead.
void FallSilent(const Action&) { Ignore("", always); }

void NoticeTheSilence() {
    // Opened before the cut, or the login that follows it would go unheard as well.
    Allow("");
    Cut();
}

// The player gives up the wait for the server, which is back when he logs in.
void ComeBackByTheLogin() {
    // The server goes away before the cut is noticed, so the reconnection fails and
    // NetErrorInfoUI_2 appears with its way back to the login.
    Offline(true);
    NoticeTheSilence();
    Tap("NetErrorInfoUI_2/backToLogin");
    Offline(false);
    LogIn();
}

// Plain function pointers, because Cases compares them with WinAgainstFriend and FallSilent. A
// null before means that the mishap needs no route and can meet entries without one.
struct Mishap {
    std::string name;
    void (*before)(const Action&);  // the last touch
    void (*befall)();               // at these moments after it, in ms
    std::vector<int> moments;
};

// Undisturbed must stay first: Purse recognises it by the address of the array's start.
const Mishap mishaps[] = {
    {"Undisturbed", nullptr, [] {}, {0}},
    {"Cut", nullptr, [] { Cut(); }, {0, 800, 2000}},
    {"CalledToBattle", nullptr, WinAgainstFriend, {500}},
    {"ReplyLost", [](const Action& action) { LoseReplyOf(action, 1); }, [] { Cut(); }, {500, 7000}},
    {"ReplyLostAndCutTwice", [](const Action& action) { LoseReplyOf(action, 2); }, CutTwice, {500}},
    {"NotBooked", [](const Action& action) { CutAt(action.route, 1); }, [] { Cut(); }, {500}},
    {"Unheard", FallSilent, NoticeTheSilence, {500}},
    {"BackToLogin", FallSilent, ComeBackByTheLogin, {500}},
};

struct Case {
    const Action* action;
    const Mishap* mishap;
    int moment;

    // Recruit, Cut and 800 give the test name RecruitCut800.
    std::string name() const { return Str(action->name, mishap->name, moment); }
    friend void PrintTo(const Case& one, std::ostream* out) { *out << one.name(); }
};

// Pairs the purse actions with the mishaps that suit them. MoneyPack, with no route and no battle,
// gets Undisturbed once, Cut three times and CalledToBattle once, five cases. With moments=2000
// the listed moments give way to 0, 2000, 4000, 6000 and 8000 for each remaining mishap. A setting
// that is no number counts as 0 and leaves the lists in force.
std::vector<Case> Cases() {
    std::vector<Case> cases;
    const int step = ParseNumber<int>(Stage::arguments["moments"]).value_or(0);
    for (const Action& action : PurseActions())
        for (const Mishap& mishap : mishaps) {
            if (mishap.before && action.route.empty()) continue;
            if (mishap.befall == WinAgainstFriend && action.isBattle) continue;
            if (mishap.before == FallSilent && !IsReport(action)) continue;
            for (const int moment : mishap.moments)
                if (!step) cases.push_back({&action, &mishap, moment});
            for (int moment = 0; step && moment <= 8000; moment += step) cases.push_back({&action, &mishap, moment});
        }
    return cases;
}

// ---- The table

using Money = std::pair<int, int>;  // gold and diamonds

Money ServersMoney() {
    Money money;
    OnAccount([&](Server::Account& account) { money = {account.info.gold, account.info.jewel}; });
    return money;
}

class Purse : public Journey, public testing::WithParamInterface<Case> {
protected:
    // A destructor runs after a failed ASSERT too, so the player from outside does not stay for
    // the next test.
    ~Purse() override { OthersLeave(); }
};

TEST_P(Purse, HoldsWhatTheServerHas) {
    SkipBalance("cards may stay old after a lost reply");
    const auto& [action, mishap, moment] = GetParam();
    // A misspelt route would count as no report, and its cases with Unheard and BackToLogin would
    // vanish unnoticed.
    ASSERT_TRUE(action->route.empty() || FindRoute(action->route)) << "not registered: " << action->route;
    LogIn([](Server::Account& account) {
        account.info.jewel = 500;
        Server::HoldingsOf(account).cards[101] = {101, 6, 1, {}};
    });
    action->prepare();
    // Taken after prepare, so that what the way there has cost is not mistaken for the effect of
    // act.
    const Money former = ServersMoney();
    if (mishap->before) mishap->before(*action);
    action->act();
    Wait(static_cast<float>(moment) / 1000);
    mishap->befall();
    GoHome();
    Wait(8);
    EXPECT_EQ(Money(Accout::gold(), Accout::diamond()), ServersMoney());
    // A report has to arrive in spite of the mishap, so the money must have moved. Other routes
    // owe that in the undisturbed run alone, for a request that was cut off may rightly stay
    // unbooked.
    const bool isBooked = IsReport(*action) || (mishap == mishaps && !action->route.empty());
    EXPECT_TRUE(!isBooked || ServersMoney() != former) << "it moves neither";
}

INSTANTIATE_TEST_SUITE_P(Of, Purse, testing::ValuesIn(Cases()), [](const auto& test) { return test.param.name(); });

// ---- What comes when the player fights already

void SeeOnlyTheBattle(float seconds) {
    // Watches for the whole time and fails as soon as one of the windows turns up, whose name
    // opened keeps for the message.
    std::string opened;
    const auto isCovered = [&] {
        for (const char* window : {"ItemPanel", "BoxOpeningPanel", "TurnTableUI", "ChampionshipGamePanel",
                                   "ConsortiaRecvedCardUI_New", "VipGradeUpgradePanel"})
            if (Find(window)) opened = window;
        return !opened.empty();
    };
    EXPECT_FALSE(Until(isCovered, seconds)) << opened;
}

struct Late {
    const char* action;
    const char* shownAfterwards;  // or none

    friend void PrintTo(const Late& late, std::ostream* out) { *out << late.action; }
};

class LateReply : public Journey, public testing::WithParamInterface<Late> {
protected:
    ~LateReply() override { OthersLeave(); }
};

TEST_P(LateReply, OpensNothingOverABattle) {
    const auto isMeant = [](const Action& action) { return action.name == GetParam().action; };
    const auto& others = OtherActions();
    const auto other = std::ranges::find_if(others, isMeant);
    const Action& action = other != others.end() ? *other : *std::ranges::find_if(PurseActions(), isMeant);
    LogIn(MakeReadyForAll);
    action.prepare();
    OnServer([&](Server::World& world) {
        // Set after prepare, whose own requests must not be held up. The reply comes 14 seconds
        // late, and the 16 seconds of watching below outlast it.
        world.overrides[std::string(action.route)] = {Server::Override::Kind::Overtake, 14000, "", 1};
    });
    action.act();
    Wait(0.3f);
    MainUIController::instance->BeginMatch();
    AwaitBattle();
    SeeOnlyTheBattle(16);
    EndBattle(BattleResult::Lose);
    Tap("GameEnd/confirm");
    if (const char* window = GetParam().shownAfterwards) {
        EXPECT_TRUE(Sees(window));
    }
    Wait(5);
    if (Find("BoxOpeningPanel")) TurnAllCardsAndLeave();
}

INSTANTIATE_TEST_SUITE_P(Of, LateReply,
                         testing::Values(Late{"Recruit", "ItemPanel"}, Late{"GoldCard", "ItemPanel"},
                                         Late{"BoughtBox", "BoxOpeningPanel"}, Late{"Wine", "BoxOpeningPanel"},
                                         Late{"PackForDiamonds", "BoxOpeningPanel"}, Late{"CupEntry"},
                                         Late{"CupStop", "BoxOpeningPanel"}, Late{"CupsWheel", "ItemPanel"},
                                         Late{"CollectGifts"}),
                         [](const auto& test) { return test.param.action; });

using LatePush = Journey;

TEST_F(LatePush, OfAHigherPatronGradeWaitsForTheEndOfTheBattle) {
    LogIn();
    StartLadderBattle();
    OnAccount([](Server::Account& account) { Server::GainVipExperience(account, 60); });
    SeeOnlyTheBattle(1);
    EndBattle(BattleResult::Lose);
    Tap("GameEnd/confirm");
    // This tap is also the proof that the window comes after the battle.
    Tap("VipGradeUpgradePanel/closeBtn");
}

}  // namespace
}  // namespace ZQ
