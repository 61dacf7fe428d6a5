// The main screen: the wait for it, what it shows, and what opens over it.

#include "engine/input.h"
#include "engine/widget.h"
#include "game/account/accout.h"
#include "game/account/credit.h"
#include "game/account/main_ui_controller.h"
#include "game/app/global_mgr.h"
#include "game/app/level_load_controller.h"
#include "game/core/ui/controllers.h"
#include "game/modes/championship/championship_controller.h"
#include "game/social/forum/forum_controller.h"
#include "game/social/forum/share.h"
#include "hand/places.h"
#include "journey.h"
#include "match/battle_steps.h"
#include "net/messages/award.h"
#include "net/messages/card.h"
#include "net/messages/friend.h"
#include "net/messages/login.h"
#include "server/outside_player.h"
#include "server/session.h"

namespace ZQ {
namespace {

using MainScreen = Journey;
using PomeloMsgSender::SceneConnector::CardHandler::CardList;

// What every battle does to the main screen, without the battle.
void ComeBackAfter(BattleResult result) {
    LevelLoadController::Forget();
    MainUIController::instance->Clear(false);
    LevelLoadController::LoadLevel("Main");
    // The result is set after the controller is cleared and before the wait begins, so it is there
    // by the time the panel shows. MainUIController::instance is used unchecked, so a login must
    // have made it first.
    MainUIController::instance->SetLastBattleResult(result);
    EXPECT_TRUE(Sees("MainUIPanel"));
}

// Two tests walk this list and refuse each route in it. A first request that is not named here
// would be answered as usual, and "all are refused" would no longer hold.
constexpr const char* firstRequests[] = {"sceneConnector.userHandler.getKnapsackInfo",
                                         "sceneConnector.mailHandler.getMailList",
                                         "sceneConnector.cardHandler.cardList",
                                         "sceneConnector.tavernHandler.getList",
                                         "sceneConnector.signInHandler.getList",
                                         "sceneConnector.achieveHandler.getAchievementList",
                                         "sceneConnector.taskHandler.getTaskList",
                                         "sceneConnector.announcementHandler.getChannelAnnouncementList",
                                         "sceneConnector.virusHandler.getVirusList",
                                         "sceneConnector.gradePackHandler.getGradePack",
                                         "sceneConnector.vipHandler.getUserVipInfo",
                                         "scene.unionHandler.initUnion",
                                         "chat.chatHandler.joinTrumpetChannel",
                                         "sceneConnector.activityHandler.getNestedBoxList",
                                         "sceneConnector.championshipHandler.initChampionship",
                                         "sceneConnector.announcementHandler.getAnnouncementList",
                                         "sceneConnector.trainingHandler.getTrainingInfo",
                                         "sceneConnector.activityHandler.getLimitActivity",
                                         "sceneConnector.activityHandler.getGradeFundInfo",
                                         "sceneConnector.activityHandler.getDynamicActivityTypes",
                                         "sceneConnector.activityHandler.getNewRechargeInfo"};

// The names are copied before the first tap because taps open windows, and a button pointer kept
// from the search might not outlive that. Each tap then looks its button up anew by path.
void PressEveryButton() {
    std::vector<std::string> names;
    // Either condition is enough: CardButton comes in by its ending, while a name such as
    // Ranking_Mode lacks that ending and can come in only through its parent "modes".
    for (const auto* button : Find("MainUIPanel")->AllBelow<engine::Button>())
        if (button->node()->name().ends_with("Button") || button->node()->parent()->name() == "modes")
            names.push_back(button->node()->name());
    // Without this bound, a search that found few buttons or none would let the loop below pass
    // with next to nothing pressed.
    EXPECT_GT(names.size(), 15u);
    for (const std::string& name : names) {
        SCOPED_TRACE(name);
        Tap("MainUIPanel/" + name);
        // Whatever the tap opened must be gone before the next round, which reaches for a button
        // of the main panel again.
        ClosePopups();
    }
}

TEST_F(MainScreen, ShowsTheAccount) {
    LogIn([](Server::Account& account) {
        account.info.nickname = "[FF0000]Pierrot";
        account.info.portrait = 4;
        account.info.integral = 345;
        account.info.grade = 2;
        // This is the last balance written out in full. One more diamond and FormatDiamond would
        // give "10.00w", as the Balances cases below show.
        account.info.jewel = 99999;
    });
    EXPECT_TRUE(Shows("MainUIPanel/nickName", "[FF0000]Pierrot"));
    EXPECT_TRUE(Shows("MainUIPanel/scoreLabel", "345"));
    EXPECT_TRUE(Shows("MainUIPanel/curBattleName", "IDS_Stage_2"));
    EXPECT_TRUE(Shows("MainUIPanel/diamond", "99999"));
    EXPECT_EQ(PictureOf("PortraitButton"), "4");
}

TEST_F(MainScreen, EveryButtonLeadsAwayAndBack) {
    LogIn();
    PressEveryButton();
}

TEST_F(MainScreen, ADoubleClickActsOnOneThing) {
    LogIn();
    MoveDate(3 * hour);  // the chest that is being unlocked is ready
    Player ann(Outsiders(), "ann");
    // The request is sent before the cases run, so that the way through applicationBtn finds a
    // FriendInviteCell to reject.
    ann.Ask(Protocol::ServerInterFace::Scene::FriendHandler::SendAddFriendMsg{Accout::numberID()});
    const struct {
        std::vector<const char*> way;  // the last one is clicked twice
        const char* untouched;         // what lies there then
    } cases[] = {
        {{"box1", "BoxInfoPanel/closeBtn"}, "MainUIPanel/HeroTest_Mode"},
        {{"box1", "unlockBtn"}, "BoxInfoPanel/fastOpenLocking"},
        {{"CardButton", "CardPanel/back"}, "MainUIPanel/PortraitButton"},
        {{"FriendButton", "addBtn", "applicationBtn", "FriendInviteCell/reject"}, "FriendInviteCell/reject"},
        {{"Ranking_Mode", "startBattle"}, "MatchingPanel/cancelBtn"},
    };
    for (const auto& [way, untouched] : cases) {
        SCOPED_TRACE(way.back());
        // Comparing pointers is enough here, since back() is itself an element of the way. All
        // steps but the last are plain taps; the last gets its own TapAt, so that the second click
        // can follow it directly.
        for (const char* step : way) step == way.back() ? TapAt(Reach(step), 0.15f) : Tap(step);
        // The second click goes to where the pointer is, not to a named widget, because the first
        // may have taken that widget away. After closeBtn, for example, HeroTest_Mode lies at that
        // point and must still be touchable afterwards.
        TapAt(engine::Input::position());
        EXPECT_TRUE(CanTouch(untouched)) << Screen();
        GoHome();
    }
}

TEST_F(MainScreen, OpensThoughAFirstReplyIsRefusedLostOrCutOff) {
    // Each fault is set up before the login it is meant for: refused for LogIn, unanswered for the
    // first Restart, cut off for the second. The controllers are looked at only after the third;
    // the first two count through the logins getting by.
    Refuse<CardList>();
    LogIn();
    Ignore<CardList>();
    Restart();
    CutAt<CardList>();
    Restart();
    for (const std::string_view className : ControllersOfHub({}))
        EXPECT_TRUE(FindController(className)->instance()->inited()) << className;
}

TEST_F(MainScreen, OpensAtOnceThoughAllFirstRequestsAreRefusedAndStaysUsable) {
    for (const char* route : firstRequests) Refuse(route, "", 0, 1);
    Start();
    Tap("channelLoginBtn");
    EXPECT_TRUE(Sees("MainUIPanel", 6));
    EXPECT_TRUE(Gone("LoginPanel"));
    PressEveryButton();
}

TEST_F(MainScreen, AsksAgainForWhatWasRefusedOnceItShowsAgain) {
    // Only buttons active in the scene are listed, in the order of the tree, so comparing two
    // lists checks both which buttons show and their order. The panel is searched anew at each
    // call, as Restart comes between the calls.
    const auto buttons = [] {
        std::vector<std::string> names;
        for (const auto* button : Find("MainUIPanel")->AllBelow<engine::Button>())
            if (button->node()->activeInScene()) names.push_back(button->node()->name());
        return names;
    };
    LogIn();
    const std::vector<std::string> all = buttons();
    for (const char* route : firstRequests) Refuse(route, "", 0, 1);
    Restart();
    // This shows that the refusals did hide something. Otherwise the comparison at the end would
    // hold even if nothing had been asked again.
    EXPECT_LT(buttons().size(), all.size());
    Tap("CardButton");
    Tap("CardPanel/back");
    EXPECT_TRUE(Until([&] { return buttons() == all; }));
}

TEST_F(MainScreen, AsksNothingBetweenANewConnectionAndItsLogin) {
    LogIn();
    // Going offline comes before the cut, so that the connection cannot return before the date has
    // moved. Whatever falls due with the new day is then already due when the connection comes
    // back ahead of its login.
    Offline(true);
    Cut();
    MoveDate(day);
    Offline(false);
    Wait(5);  // the server logs each question that comes too early
}

TEST_F(MainScreen, ATaskBoxTellsItsAwardWhileItIsHeld) {
    LogIn();
    Hold("firstWinBox");
    EXPECT_NE(TextOf("missionInfoObj/nameLabel"), "");
    Picture("TaskBox");
    Release();
    EXPECT_FALSE(Find("missionInfoObj"));
}

TEST_F(MainScreen, WhatLiesBehindTheBoxOfTheCardsIsNotTouched) {
    LogIn();
    Tap("MoonCard");
    // The first tap on MoonCard brings up propsMainUI and the second takes it away. The tap in
    // between must neither close it nor reach the screen behind.
    Tap("propsMainUI");
    EXPECT_TRUE(IsOnMainScreen() && Find("propsMainUI"));
    Tap("MoonCard");
    EXPECT_FALSE(Find("propsMainUI"));
}

TEST_F(MainScreen, ALogOutDuringTheWaitOpensNothing) {
    Start();
    Ignore<CardList>();
    Tap("channelLoginBtn");
    // The log out has to fall within the wait, after the controllers are made and before the panel
    // opens. The unanswered card list holds that gap open, and ASSERT stops here because the next
    // step would otherwise test nothing.
    ASSERT_TRUE(Until([] { return MainUIController::instance != nullptr; }));
    GlobalMgr::instance->BackToLogin();
    // An earlier test shows that the screen opens even when this reply is lost, so the long limit
    // gives such a late opening time to show itself.
    EXPECT_FALSE(Until([] { return Find("MainUIPanel") != nullptr; }, 12));
    for (const std::string_view className : ControllersOfHub({}))
        EXPECT_FALSE(FindController(className)->instance()) << className;
    LogIn();
}

struct AddedController : BaseUIController {
    // The counts belong to the object, so a controller made anew would begin again at 0.
    static inline std::shared_ptr<AddedController> instance;
    void RequestFirstData() override { ++questions; }
    void Clear(bool) override { ++clearings; }
    int questions = 0, clearings = 0;
};

TEST_F(MainScreen, MakesAndClearsAControllerThatOnlyItsOwnFolderNames) {
    RegisterController<AddedController>();
    LogIn();
    ASSERT_TRUE(AddedController::instance);
    EXPECT_FALSE(ForumController::instance || ShareController::instance) << "developers' buttons make these";
    // The login has already raised these counts, so they are taken now and only the change is
    // judged. ComeBackAfter clears once, hence exactly one more clearing, while any number of new
    // questions will do.
    const auto [questions, clearings] =
        std::pair(AddedController::instance->questions, AddedController::instance->clearings);
    ComeBackAfter(BattleResult::Lose);
    EXPECT_EQ(AddedController::instance->clearings, clearings + 1);
    EXPECT_GT(AddedController::instance->questions, questions);
}

TEST_F(MainScreen, APosterOverAnotherWindowLeavesTheWayBack) {
    Start();
    Tap("channelLoginBtn");
    ASSERT_TRUE(Sees("AnnouncementPanel"));
    Wait(2);
    // As after a quick tap whose reply comes behind the poster.
    ChampionshipController::instance->AttempOpenChampionUI(MainUIController::instance->mainUI());
    Tap("AnnouncementPanel/nextPositionBtn");
    EXPECT_FALSE(Find("ShopPanel") || Find("nextPositionBtn"));
    ClosePopups();
    EXPECT_TRUE(IsOnMainScreen());
}

TEST_F(MainScreen, ComesBackWhenAWindowHasForgottenIt) {
    LogIn();
    Tap("Adventure_Mode");
    Wait(3);
    EXPECT_FALSE(Find("MainUIPanel"));
    // The poster test hands over mainUI() as the way back; here there is none, and Adventure_Mode
    // has already taken the main panel away. Closing the window must still bring it up.
    ChampionshipController::instance->AttempOpenChampionUI(nullptr);
    Tap("ChampionshipPanel/closeBtn");
    EXPECT_TRUE(Sees("MainUIPanel", 2));
}

TEST_F(MainScreen, PopupsComeOnceALogin) {
    const auto popupsAfterLogin = [] {
        Tap("channelLoginBtn");
        EXPECT_TRUE(Gone("LoginPanel"));
        return ClosePopups();
    };
    Start();
    std::vector<std::string> popups = popupsAfterLogin();
    EXPECT_EQ(std::ranges::count(popups, "NestedBoxPanel"), 1);
    ComeBackAfter(BattleResult::Win);
    EXPECT_EQ(ClosePopups(), std::vector<std::string>{});
    GlobalMgr::instance->BackToLogin();
    // std::erase shortens the list as well as counting, so it must come before the next line,
    // which compares the second login with what remains, order included.
    EXPECT_EQ(std::erase(popups, "AnnouncementPanel"), 3u);  // the server sends its posters once a day
    EXPECT_EQ(popupsAfterLogin(), popups);
}

TEST_F(MainScreen, WinningsFlyInOnce) {
    LogIn();
    const int gold = Accout::gold(), diamonds = Accout::diamond();
    OnAccount([](Server::Account& account) {
        account.info.gold += 120;
        account.info.jewel += 7;
    });
    Accout::PrepareRaiseGold(120);
    Accout::PrepareRaiseDiamond(7);
    ComeBackAfter(BattleResult::Win);
    // Hiding and showing gives the winnings a second chance to be added. If they were, gold would
    // stand 240 higher instead of 120.
    MainUIController::instance->HideUI();
    MainUIController::instance->ShowUI();
    Wait(5);
    EXPECT_TRUE(Shows("MainUIPanel/gold", std::to_string(gold + 120)));
    EXPECT_EQ(Accout::diamond(), diamonds + 7);

    // The balances of a login hold what was pending.
    Accout::PrepareRaiseGold(120);
    // This time the server's account is not raised, so the new login brings the same gold + 120 as
    // before. If the pending 120 outlived it, the next return would make that gold + 240.
    Cut();
    Wait(4);
    ComeBackAfter(BattleResult::Win);
    Wait(5);
    EXPECT_EQ(Accout::gold(), gold + 120);
}

TEST_F(MainScreen, APopupAwaitsWhoHasGoneElsewhere) {
    // From 290 points, one won ladder battle is enough to make DanUpgradePanel due.
    LogIn([](Server::Account& account) { account.info.integral = 290; });
    StartLadderBattle();
    EndBattle(BattleResult::Win);
    LeaveBattle();
    Tap("Ranking_Mode");
    Wait(3);
    // The player has left the main screen at once, so the panel must not cover startBattle. It is
    // kept until the next return, even though that one follows a defeat.
    EXPECT_TRUE(CanTouch("startBattle")) << Screen();
    StartLadderBattle();
    EndBattle(BattleResult::Lose);
    LeaveBattle();
    EXPECT_TRUE(Sees("DanUpgradePanel"));
}

TEST_F(MainScreen, AdviceFollowsThreeDefeats) {
    Start();
    // There is no advice once every kind of pop-up has been shown.
    Answer("sceneConnector.announcementHandler.getAnnouncementList", R"({"code": 1})", always);
    LogIn();
    ComeBackAfter(BattleResult::Draw);
    EXPECT_FALSE(Until([] { return Find("FailedGuide") != nullptr; }, 1));
    // The order matters: the first defeat must bring UpgradeCard, the second WarAcademy and the
    // third ViewRecord. The defeat after the loop finds no advice left.
    const std::pair<const char*, const char*> advices[] = {
        {"UpgradeCard", "CardPanel"}, {"WarAcademy", "TrainingPanel_New"}, {"ViewRecord", "RecordPanel"}};
    for (const auto& [advice, window] : advices) {
        StartLadderBattle();
        EndBattle(BattleResult::Lose);
        LeaveBattle();
        Tap(std::string("FailedGuide/") + advice + "/forward");
        EXPECT_FALSE(Find("FailedGuide"));
        EXPECT_TRUE(Sees(window));
        ClosePopups();
    }
    ComeBackAfter(BattleResult::PerfectLose);
    EXPECT_FALSE(Until([] { return Find("FailedGuide") != nullptr; }, 1));
}

TEST(Balances, AreCutOffInTenThousands) {
    // Digits past the second are dropped, not rounded: 100599 is 10.0599 and gives 10.05. 163900
    // must give 16.39 although a floating-point product can fall just short of it. Below 100000,
    // negatives included, the number stays whole.
    const std::pair<int, const char*> cases[] = {{-5, "-5"},         {99999, "99999"},   {100000, "10.00w"},
                                                 {100599, "10.05w"}, {163900, "16.39w"}, {2147483647, "214748.36w"}};
    for (const auto& [balance, text] : cases) {
        Accout::SetUserGameInfo({.jewel = balance});
        EXPECT_EQ(Accout::FormatDiamond(), text);
    }
    // Accout keeps its balances in static state, and these tests have no fixture, so each clears
    // up for whatever runs next.
    Accout::Forget();
}

TEST(Balances, GoldStopsAtNothingButAllOfItCountsAsSpent) {
    Accout::SetUserGameInfo({.gold = 30, .jewel = 30});
    // Of the 50 only 30 are there: gold stops at 0, yet consumGold counts the full 50. Diamonds
    // have no such floor and go to 30 - 50 = -20.
    Accout::ReduceGold(50);
    Accout::ReduceDiamond(50);
    EXPECT_EQ(Accout::gold(), 0);
    EXPECT_EQ(Accout::consumGold(), 50);
    EXPECT_EQ(Accout::diamond(), -20);
    Accout::Forget();
}

TEST(Balances, ALateReplyBringsWhatNoLoginHasBrought) {
    Accout::SetUserGameInfo({.gold = 1000});
    const int since = Accout::statementNumber();
    {
        // Both credits are named so that they are still alive when the new statement arrives. It
        // already includes them, so their end at the closing brace must not change the gold again.
        const Credit flying(AwardType::Gold, 500), price(AwardType::Gold, -200);
        Accout::SetUserGameInfo({.gold = 1400});  // with both, and the 100 of a lost reply
        // 1000 + 500 - 200 explains 1300 of the 1400, which leaves a rise of 100 that no credit
        // accounts for. This late credit, numbered before that statement, is matched with it and
        // adds nothing.
        Credit(AwardType::Gold, 100, since);
        // It carries the same old number, but the unexplained 100 is used up by now, so these 30
        // are added: 1400 + 30 = 1430.
        Credit(AwardType::Gold, 30, since);  // booked after the login
    }
    EXPECT_EQ(Accout::gold(), 1430);
    Accout::Forget();
}

}  // namespace
}  // namespace ZQ
