// Every kind of action that moves gold or diamonds, against what can come between. By then the client may still let
// coins fly, turn a wheel or play an animation: at rest on the main screen it has what the server has. A new action is
// a row more. A cut or a call comes some moments after the last touch; with the setting moments=N every N ms.

#include "base/text.h"
#include "battle/frame/fight_common_mgr.h"
#include "game/account/accout.h"
#include "game/app/game_state_controller.h"
#include "guide/student.h"
#include "hand/stage.h"
#include "match/battle_steps.h"
#include "modes/tower_steps.h"
#include "net/messages/card.h"
#include "net/messages/championship.h"
#include "net/messages/fight.h"
#include "net/messages/friend.h"
#include "net/messages/guild.h"
#include "net/messages/shop.h"
#include "net/messages/tower.h"
#include "net/messages/training.h"
#include "net/registry.h"
#include "server/championship.h"
#include "server/friend.h"
#include "server/holdings.h"
#include "server/outside_player.h"
#include "server/world.h"

namespace ZQ {
namespace {

using namespace Protocol::ServerInterFace;
using namespace SceneConnector;
namespace Pushed = Protocol::ServerPushInterface;

struct Action {
    std::string name;
    std::string_view route;         // that books it; none: the store does
    std::function<void()> prepare;  // from the main screen up to the last touch
    std::function<void()> act;
    bool isBattle = false;  // nobody is called away from it

    bool isReport() const { return !route.empty() && FindRoute(route)->flags & Protocol::Resend; }
};

// ---- Actions

void EnterCup(int wins) {
    Tap("Adventure_Mode");
    Tap("ChampionshipPanel/erollBtn");
    Tap("JoinChampionshipPanel/enrollBtn");
    ASSERT_TRUE(Sees("ChampionshipGamePanel"));
    if (!wins) return;
    OnAccount([wins](Server::Account& account) {
        for (int i = 0; i < wins; ++i) Server::CountChampionshipBattle(account, BattleResult::Win);
        for (int draws = 0; draws < 3; ++draws) account.world.Random(2);  // the wheel's next turn brings gold
    });
    Restart();
    Tap("Adventure_Mode");
}

void ChooseMoneyPack(const char* name) {
    Tap("ShopButton");
    Tap(Str("ShopSalePromotionCell{", Text(name), "}/buyBtn"));
    Reach("TestStorePanel/takeBtn");
}

void ChooseGold() {
    Tap("GoldButton");
    Tap("ShopGoldCell{5500}/buy");
}

void JoinGuild(const std::string& name) {
    Tap("UnionButton");
    Tap("ConsortiaRecommendCell{" + name + "}");
    Tap("consortiaDetailUI/joinBtn");
    Reach("giveBtn");
    MoveDate(6 * minute);  // newcomers wait
}

std::optional<Outside::Player> leader;  // of the guild that expels its giver

void JoinGuildOfLeader() {
    leader.emplace(Outsiders(), "leader");
    leader->Ask(UnionHandler::CreateUnion{"Company", "Ours", 2, 1, 0});
    leader->Ask(Scene::UnionHandler::BegCard{1});
    JoinGuild("Company");
}

void GiveAndBeExpelled() {
    Tap("giveBtn");
    leader->Ask(UnionHandler::KickMember{Accout::numberID()});
}

void WinBattle() { DecideBattle(BattleResult::Win); }

const std::vector<Action>& Actions() {
    static const std::vector<Action> actions{
        {"Recruit", ShopHandler::BuyRoulette::InterfaceName,
         [] {
             Tap("Tavern");
             Tap("TarvenPanel/limitTimeBtn");
         },
         [] { Tap("recruitOneBtn", 0); }},
        {"CupsWheel", ChampionshipHandler::AcquireSingleAward::InterfaceName, [] { EnterCup(3); },
         [] { Tap("stop3", 0); }},
        {"SkillUpgrade", CardHandler::Upgrade::InterfaceName,
         [] {
             Tap("CardButton");
             Tap("CardPanel/skillBtn");
             Tap("CardPanel/card_101");
         },
         [] { Tap("SkillCardInfoPanel/upgradeBtn", 0); }},
        {"Gift", Scene::UnionHandler::GiveCard::InterfaceName, [] { JoinGuild("Commedia"); },
         [] { Tap("giveBtn", 0); }},
        {"GiftOfTheExpelled", "", JoinGuildOfLeader, GiveAndBeExpelled},
        {"MoneyPack", "", [] { ChooseMoneyPack("IDS_Pack_Purse"); }, [] { Tap("TestStorePanel/takeBtn", 0); }},
        {"GradePack", "", [] { ChooseMoneyPack("IDS_Pack_Grade"); }, [] { Tap("TestStorePanel/takeBtn", 0); }},
        {"BoughtGold", ShopHandler::BuyGold::InterfaceName, ChooseGold, [] { Tap("BuyGoldPanel/buyBTN", 0); }},
        {"BoughtBox", ShopHandler::BuyBox::InterfaceName,
         [] {
             Tap("ShopButton");
             Tap("ShopPanel/boxBTN");
             Tap("ShopBoxCell{IDS_Box_2}/buy");
         },
         [] { Tap("BuyBoxPanel/buyBTN", 0); }},
        {"CupEntry", ChampionshipHandler::SignUpCurrentChampionship::InterfaceName,
         [] {
             Tap("Adventure_Mode");
             Tap("ChampionshipPanel/erollBtn");
         },
         [] { Tap("JoinChampionshipPanel/enrollBtn", 0); }},
        {"ClimbWhileGoldFlies", "",
         [] {
             Tap("HeroTest_Mode");
             Tap("TowerPanel/goldBTN");
             Tap("ShopGoldCell{5500}/buy");
             Tap("BuyGoldPanel/buyBTN", 0);
             Tap("ShopPanel/backBtn", 0);
             BeginClimb();
         },
         [] { DecideBattle(BattleResult::Lose); }, true},
        {"Stage", TrainingHandler::FinishTrainingStep::InterfaceName, [] { StartStage(1, 1); },
         [] { FightCommonMgr::instance->GameOver(BattleResult::Win); }, true},
        {"TowersWave", TowerHandler::FinishTowerWave::InterfaceName,
         [] {
             Tap("HeroTest_Mode");
             BeginClimb();
             CallWave();
         },
         WinBattle, true},
        {"TwoWaves", TowerHandler::FinishTowerWave::InterfaceName,
         [] {
             Tap("HeroTest_Mode");
             BeginClimb();
         },
         [] {
             ClearWave();
             CallWave();
             WinBattle();
         },
         true},
        {"LadderWin", Fight::FightHandler::EndFight::InterfaceName, StartLadderBattle, WinBattle, true},
        {"CupWin", Fight::FightHandler::EndFight::InterfaceName,
         [] {
             EnterCup(0);
             Tap("matchBtn");
             AwaitBattle();
         },
         WinBattle, true},
    };
    return actions;
}

// ---- Mishaps

// A friend without a game, whose invitation is taken up, and who loses.
void WinAgainstFriend() {
    Outside::Player bob(Outsiders(), "bob"), fight(Outsiders());
    OnServer([&, me = Accout::numberID()](Server::World& world) {
        Server::InviteFriend(*world.FindAccount(me), *world.FindAccount(bob.info.numberID));
    });
    bob.Ask(Scene::FriendHandler::ReplyAddFriendInvitation{.inviterNumberID = Accout::numberID(), .isAgree = 1});
    bob.Ask(Scene::FriendHandler::SendFriendGameInvitation{2, Accout::numberID()});
    Tap("agreeBtn");
    ASSERT_TRUE(bob.Hear<Pushed::OnMatched>());
    fight.Ask(GameConnector::EntryHandler::EnterFightAreaAfterInvited{bob.info.numberID});
    fight.Ask(Fight::FightHandler::Ready{});
    ASSERT_TRUE(fight.Hear<Pushed::OnAllPlayersReady>());
    fight.Ask(Fight::FightHandler::StartFight{});
    AwaitBattle();
    WinBattle();
    fight.Tell(Fight::FightHandler::EndFight{static_cast<int>(BattleResult::Lose)});
}

// What a battle's connection carries comes late: after the new login.
template <int times>
void LoseReplyOf(const Action& action) {
    action.route.starts_with("fight.") ? Delay(action.route, 12'000, 1) : LoseReply(action.route, times);
}

void CutTwice() {
    const int statement = Accout::statementNumber();
    Cut();
    EXPECT_TRUE(Until([=] { return Accout::statementNumber() != statement; }));
    Cut();
}

// For reports, which must arrive: nobody hears a word until the connection is found dead.
void FallSilent(const Action&) { Ignore("", always); }

void NoticeTheSilence() {
    Allow("");
    Cut();
}

// The player gives up the wait for the server, which is back when he logs in.
void ComeBackByTheLogin() {
    Offline(true);
    NoticeTheSilence();
    Tap("NetErrorInfoUI_2/backToLogin");
    Offline(false);
    LogIn();
}

struct Mishap {
    std::string name;
    void (*before)(const Action&);  // the last touch
    void (*befall)();               // at these moments after it, in ms
    std::vector<int> moments;
};

const Mishap mishaps[] = {
    {"Undisturbed", nullptr, [] {}, {0}},
    {"Cut", nullptr, [] { Cut(); }, {0, 800, 2000}},
    {"CalledToBattle", nullptr, WinAgainstFriend, {500}},
    {"ReplyLost", LoseReplyOf<1>, [] { Cut(); }, {500, 7000}},
    {"ReplyLostAndCutTwice", LoseReplyOf<2>, CutTwice, {500}},
    {"NotBooked", [](const Action& action) { CutAt(action.route, 1); }, [] { Cut(); }, {500}},
    {"Unheard", FallSilent, NoticeTheSilence, {500}},
    {"BackToLogin", FallSilent, ComeBackByTheLogin, {500}},
};

struct Case {
    const Action* action;
    const Mishap* mishap;
    int moment;

    std::string name() const { return Str(action->name, mishap->name, moment); }
    friend void PrintTo(const Case& one, std::ostream* out) { *out << one.name(); }
};

std::vector<Case> Cases() {
    std::vector<Case> cases;
    const int step = ParseNumber<int>(Stage::arguments["moments"]).value_or(0);
    for (const Action& action : Actions())
        for (const Mishap& mishap : mishaps) {
            if (mishap.before && action.route.empty()) continue;
            if (mishap.befall == WinAgainstFriend && action.isBattle) continue;
            if (mishap.before == FallSilent && !action.isReport()) continue;
            for (const int moment : mishap.moments)
                if (!step) cases.push_back({&action, &mishap, moment});
            for (int moment = 0; step && moment <= 8000; moment += step) cases.push_back({&action, &mishap, moment});
        }
    return cases;
}

// ---- The way home

bool IsHome() { return GameStateController::instance->curStateType() == GameStateType::MainUI && IsOnMainScreen(); }

void GoHome() {
    constexpr const char* waysOn[] = {"GameEnd/confirm", "WarAcademyEndUI/confirm", "ChampionshipGameEnd/confirm",
                                      "TrainningGetNewCard/bgBtn", "ItemPanel/back"};
    for (int steps = 0; !IsHome(); ++steps) {
        if (steps > 200) GiveUp("there is no way home" + Screen());
        const std::vector<Touchable> all = Touchables();
        const auto wayOut = std::find_if(all.rbegin(), all.rend(), [](const Touchable& one) { return one.isWayOut; });
        const auto wayOn = std::ranges::find_if(waysOn, [](const char* path) { return CanTouch(path); });
        if (wayOn != std::end(waysOn))
            Tap(*wayOn);
        else if (Find("BoxOpeningPanel"))
            TapAt({20, 20});
        else if (wayOut != all.rend())
            TapAt(wayOut->point);
        else
            Wait(0.5f);
    }
}

using Money = std::pair<int, int>;  // gold and diamonds

Money ServersMoney() {
    Money money;
    OnAccount([&](Server::Account& account) { money = {account.info.gold, account.info.jewel}; });
    return money;
}

class Purse : public Journey, public testing::WithParamInterface<Case> {
protected:
    ~Purse() override { leader.reset(); }
};

TEST_P(Purse, HoldsWhatTheServerHas) {
    SkipBalance("cards may stay old after a lost reply");
    const auto& [action, mishap, moment] = GetParam();
    LogIn([](Server::Account& account) {
        account.info.jewel = 500;
        Server::HoldingsOf(account).cards[101] = {101, 6, 1, {}};
    });
    action->prepare();
    const Money former = ServersMoney();
    if (mishap->before) mishap->before(*action);
    action->act();
    Wait(static_cast<float>(moment) / 1000);
    mishap->befall();
    GoHome();
    Wait(8);
    EXPECT_EQ(Money(Accout::gold(), Accout::diamond()), ServersMoney());
    const bool isBooked = action->isReport() || (mishap == mishaps && !action->route.empty());
    EXPECT_TRUE(!isBooked || ServersMoney() != former) << "it moves neither";
}

INSTANTIATE_TEST_SUITE_P(Of, Purse, testing::ValuesIn(Cases()), [](const auto& test) { return test.param.name(); });

}  // namespace
}  // namespace ZQ
