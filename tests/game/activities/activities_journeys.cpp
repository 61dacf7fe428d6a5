/*
 * Plays the missions, patron grade, sign-in, tavern, code and hub windows as a player would,
 * tapping nodes by name and then reading labels, red dots and balances. A test first shapes the
 * account on the server and logs in, and most then clear the opening offers before the first tap.
 * From there the screen is the shared state: a tap relies on the window that the step before left
 * open, so steps can't be reordered freely. Refuse, CutAt and Answer bend what a route replies and
 * have to be set before the tap or login that asks it, while MoveDate, OnAccount and OnServer
 * change the server under the running game.
 */
#include <cstdlib>
#include <ctime>

#include "base/text.h"
#include "engine/host.h"
#include "engine/node.h"
#include "game/account/accout.h"
#include "game/activities/missions/mission_controller.h"
#include "game/rewards/props/knapsack_controller.h"
#include "hand/other_game.h"
#include "journey.h"
#include "match/battle_steps.h"
#include "net/messages/activity.h"
#include "net/messages/referral.h"
#include "net/messages/tavern.h"
#include "rewards/award_steps.h"
#include "server/career.h"
#include "server/daily.h"
#include "server/holdings.h"
#include "server/mission.h"

namespace ZQ {
namespace {

namespace Routes = Protocol::ServerInterFace::SceneConnector;

using ActivitiesMissions = Journey;
using ActivitiesPatron = Journey;
using ActivitiesSignIn = Journey;
using ActivitiesTavern = Journey;
using ActivitiesCodes = Journey;
using ActivitiesHub = Journey;

// Experience and wins are booked on the account before the game sees it, so the first screen
// already counts them. Fifty experience is where grade 2 begins: 48 is just short of it, and 0 is
// the plain starting grade.
void LogInAsPatron(int experience, int wins = 0) {
    LogIn([=](Server::Account& account) {
        Server::GainVipExperience(account, experience);
        for (int i = 0; i < wins; ++i) Server::CountBattle(account, 1, true);
    });
    NoMoreOffers();
}

// Finds a row of the grid by the text in it instead of by its node name, which begins with
// Finished_ or UnFinished_ depending on progress.
std::string GoalNamed(const char* list, const char* name) { return Str(list, "/grid/*{", Text(name), "}"); }

// ---- Missions and achievements

TEST_F(ActivitiesMissions, AMissionAndAnAchievementWithANextStage) {
    // Ten wins finish the mission that wants 3 and the first stage of IDS_Achievement_1, so both
    // lists have something to claim, while IDS_Mission_1 stays at 0 / 1.
    LogInAsPatron(0, 10);
    EXPECT_TRUE(Sees("taskTips"));
    Tap("TaskButton");
    const std::string battles = "Finished_IDS_Mission_2";
    ASSERT_TRUE(Sees(battles));
    EXPECT_GT(Find(battles)->position().y, Find("UnFinished_IDS_Mission_1")->position().y);
    EXPECT_TRUE(Shows("UnFinished_IDS_Mission_1/progress", "0 / 1"));
    EXPECT_FALSE(Find("Finished_IDS_Mission_3"));  // it is a box
    Hold(battles + "/award1");
    EXPECT_TRUE(Shows("MissionPanel/awardNameLabel", "IDS_Award_1"));
    Picture("mission_held");
    Release();

    Tap("MissionPanel/achievementBtn");
    Tap("Finished_IDS_Achievement_6/getAward");
    TurnAllCardsAndLeave();
    CloseAwardWindow();
    EXPECT_TRUE(Sees("achievementList")) << "though a mission waits as well";
    Tap("MissionPanel/missionBtn");

    // The same claim is tried three times: refused, cut off, and then let through. The first two
    // must leave the row claimable, or the later taps would find no button.
    Refuse<Routes::TaskHandler::FinishTask>("IDS_Common_ServerBusy");
    Tap(battles + "/getAward");
    EXPECT_TRUE(Toast("IDS_Common_ServerBusy"));
    CutAt<Routes::TaskHandler::FinishTask>();
    Tap(battles + "/getAward");
    EXPECT_TRUE(Until([&] { return CanTouch(battles + "/getAward"); }));
    Wait(5);
    // Read only after the two failed tries, so that the 200 measures what this one claim pays.
    const int gold = Accout::gold();
    Tap(battles + "/getAward");
    CloseAwardWindow();
    EXPECT_EQ(Accout::gold(), gold + 200);
    EXPECT_TRUE(Gone(battles));

    // Now only achievements wait, so the window opens on them.
    Tap("MissionPanel/close");
    // The bar began at 0 and the mission was worth 5, the same 5 that turn 48 into 53 in the
    // patron test. The achievement claimed before it added nothing.
    EXPECT_TRUE(Shows("VipButton/exp", "5/50"));
    Tap("TaskButton");
    Tap("Finished_IDS_Achievement_1/getAward");
    CloseAwardWindow();
    // Claiming the first stage puts the next one in its place, and the wins carry over: ten of the
    // fifty it asks for.
    EXPECT_TRUE(Shows("UnFinished_IDS_Achievement_11/progress", "10 / 50"));
    Picture("achievements");
    Tap("MissionPanel/missionBtn");
    EXPECT_TRUE(Gone("achievementList"));
    Tap("MissionPanel/close");
}

TEST_F(ActivitiesMissions, BothDailyBoxesAreClaimedOnceAndComeBackNextDay) {
    // Seven wins are more than the bigger box needs. The label stops at the goal and reads 5 / 5,
    // not 7 / 5.
    LogInAsPatron(0, 7);
    EXPECT_TRUE(Shows("fifthWinBox/detailLabelText", "5 / 5"));
    Hold("fifthWinBox/finishBtn");
    EXPECT_TRUE(Shows("missionInfoObj/nameLabel", "IDS_Box_2"));
    Picture("task_box_held");
    Refuse<Routes::TaskHandler::FinishTask>();  // lifting the finger is a tap as well
    Release();
    EXPECT_TRUE(Gone("missionInfoObj"));
    // Clears a refusal that may still be pending, since the claims in the loop below have to
    // succeed.
    Allow<Routes::TaskHandler::FinishTask>();

    for (const std::string box : {"firstWinBox", "fifthWinBox"}) {
        EXPECT_TRUE(Sees(box + "/boxOpenObj"));
        Tap(box + "/finishBtn");
        TurnAllCardsAndLeave();
        EXPECT_TRUE(Sees(box + "/alreadyGottenObj"));
        // An opened box stays on the main screen, so it can be tapped again. That must open no
        // cards and no window.
        Tap(box + "/finishBtn");
        EXPECT_TRUE(IsOnMainScreen());
    }
    // Less than 24 hours, yet enough to reach the next date: the boxes return with the new day and
    // not a full day after the claim.
    MoveDate(13 * hour);
    EXPECT_TRUE(Shows("firstWinBox/detailLabelText", "0 / 1"));
    EXPECT_FALSE(Find("alreadyGottenObj"));
}

TEST_F(ActivitiesMissions, ABattleThatBeganYesterdayCountsToday) {
    LogIn();
    NoMoreOffers();
    StartLadderBattle();
    // The date has to change between the start and the end of the battle. The win then counts for
    // the day on which it ends, both for the box (1 / 1) and for the mission (1 / 3).
    MoveDate(13 * hour);
    EndBattle(BattleResult::Win);
    LeaveBattle();
    ClosePopups();
    EXPECT_TRUE(Shows("firstWinBox/detailLabelText", "1 / 1"));
    Tap("TaskButton");
    // With an achievement waiting and no mission to claim, the window opens on the achievements,
    // so the tab has to be chosen first.
    Tap("MissionPanel/missionBtn");
    EXPECT_TRUE(Shows("UnFinished_IDS_Mission_2/progress", "1 / 3"));
    Tap("MissionPanel/close");
}

TEST_F(ActivitiesMissions, EachGoButtonLeadsToItsPlace) {
    LogInAsPatron(0);
    const struct {
        const char *tab, *list, *goal, *window;
    } ways[] = {
        {"missionBtn", "missionList", "IDS_Mission_1", "CardPanel"},
        {"missionBtn", "missionList", "IDS_Mission_2", "ArenaUIPanel"},
        {"missionBtn", "missionList", "IDS_Mission_4", "FriendPanel"},
        {"missionBtn", "missionList", "IDS_Mission_6", "TowerPanel"},
        {"missionBtn", "missionList", "IDS_Mission_7", "ShopPanel"},
        {"achievementBtn", "achievementList", "IDS_Achievement_1", "ArenaUIPanel"},
    };
    // Each round starts and ends on the main screen. The go button must also close the mission
    // window, which would otherwise lie about for the next round.
    for (const auto& way : ways) {
        SCOPED_TRACE(way.goal);
        Tap("TaskButton");
        Tap(way.tab);
        Tap(GoalNamed(way.list, way.goal) + "/goForward");
        EXPECT_TRUE(Sees(way.window));
        EXPECT_TRUE(Gone("MissionPanel"));
        ClosePopups();
        EXPECT_TRUE(IsOnMainScreen());
    }

    // This goal can't be in the table: a new account has already finished its first stage, which
    // therefore offers an award in place of a go button. Once that is claimed, the next stage
    // appears under the same name and leads to the patron window.
    Tap("TaskButton");
    Tap("Finished_IDS_Achievement_6/getAward");
    TurnAllCardsAndLeave();
    CloseAwardWindow();
    Tap("UnFinished_IDS_Achievement_6/goForward");
    Tap("AristocratGradeUI/closeBtn");
}

TEST_F(ActivitiesMissions, GoButtonsThatNoStarterGoalHas) {
    // No currentDetail is given, so each row stands at 0 of 1 and offers its go button. The answer
    // is set for good because the list may be fetched more than once while the loop runs.
    Answer<Routes::AchieveHandler::GetAchievementList>(
        R"({"code": 1, "achievementList": [
        {"name": "IDS_Achievement_1", "detail": 1, "enterBtn": "ShopButton"},
        {"name": "IDS_Achievement_2", "detail": 1, "enterBtn": "Adventure_Mode"},
        {"name": "IDS_Achievement_3", "detail": 1, "enterBtn": "Training"},
        {"name": "IDS_Achievement_6", "detail": 1, "enterBtn": "HeroTest_Mode"}]})",
        always);
    LogInAsPatron(500);
    // Only the first pair spells out its type; the others take it from there. For the last goal
    // the mission window itself is what must still show after the tap.
    for (const auto& [goal, window] :
         {std::pair{1, "ShopPanel"}, {2, "ChampionshipPanel"}, {3, "chapterLabel"}, {6, "MissionPanel"}}) {
        Tap("TaskButton");
        Tap("achievementBtn");
        Tap(Str("UnFinished_IDS_Achievement_", goal, "/goForward"));
        EXPECT_TRUE(Sees(window));
        ClosePopups();
    }
}

TEST_F(ActivitiesMissions, TheMonthCardsTaskLeadsToTheShopOnceTheCardHasRunOut) {
    // The first task stands at 1 of 1 and can be claimed, the second has no progress and offers
    // its go button. Neither is a box, which matters for the last check.
    Answer<Routes::TaskHandler::GetTaskList>(R"({"code": 1, "taskList": [
        {"type": 7, "name": "IDS_Mission_7", "detail": 1, "currentDetail": 1, "enterBtn": "MoonCard"},
        {"type": 9, "name": "IDS_Mission_1", "detail": 1, "enterBtn": "Nowhere"}]})",
                                             always);
    LogInAsPatron(0);
    Tap("TaskButton");
    // A destination that the game doesn't know must leave the window open, as the next tap needs
    // the other row of the same list.
    Tap("UnFinished_IDS_Mission_1/goForward");
    Tap("Finished_IDS_Mission_7/getAward");
    EXPECT_TRUE(Sees("ShopPanel"));
    // Has to come before the shop is closed, because closing it is what fetches the list again.
    // With the canned answer still in place the box would have no count to show.
    Allow<Routes::TaskHandler::GetTaskList>();
    Tap("ShopPanel/backBtn");
    EXPECT_TRUE(Shows("firstWinBox/detailLabelText", "0 / 1"));  // the true list was fetched
}

TEST_F(ActivitiesMissions, EachListHasAWindowOfItsOwn) {
    // Set ahead of the login so that the game comes up in the scene that has the developer
    // buttons.
    Set("scene", "Developer");
    LogInAsPatron(0, 10);
    PressDeveloperButton("Missions alone");
    Tap("MissionListPanel/Finished_IDS_Mission_2/getAward");
    CloseAwardWindow();
    EXPECT_TRUE(Gone("Finished_IDS_Mission_2"));
    Tap("MissionListPanel/UnFinished_IDS_Mission_1/goForward");
    EXPECT_TRUE(Gone("MissionListPanel"));
    ClosePopups();

    PressDeveloperButton("Achievements alone");
    Tap("AchievementPanel/Finished_IDS_Achievement_1/getAward");
    CloseAwardWindow();
    Hold("AchievementPanel/UnFinished_IDS_Achievement_11/award2");
    EXPECT_TRUE(Shows("AchievementPanel/awardNameLabel", "IDS_Award_2"));
    Release();
    Tap("AchievementPanel/close");
}

// ---- The patron grade

TEST_F(ActivitiesPatron, AMissionRaisesTheGradeAndTheWeeklyAwardComesAgain) {
    // Three wins finish the mission, and its 5 experience lift 48 to 53, past the 50 that grade 2
    // needs. So one claim brings both an award and a new grade.
    LogInAsPatron(48, 3);
    Tap("TaskButton");
    Tap("Finished_IDS_Mission_2/getAward");
    EXPECT_TRUE(Mentions("VipGradeUpgradePanel/curLvl", "2"));
    EXPECT_EQ(FindAll("VipGradeUpgradePanel/GradeAwardCell").size(), 2u);
    Wait(2);
    // The window for the new grade is closed ahead of the award window, and only then can the
    // mission window be reached.
    Tap("VipGradeUpgradePanel/closeBtn");
    CloseAwardWindow();
    Tap("MissionPanel/close");
    EXPECT_TRUE(Sees("vipLvlGetAward"));

    Tap("VipButton");
    EXPECT_TRUE(Shows("curExpLabel", "53 / 150"));
    // The window opens on the player's own grade, 2. One step back reaches grade 1, where the back
    // button ends, and nine steps forward reach grade 10, where the other one ends. Neither page
    // is his own, so neither has a button to claim.
    Tap("lastBtn");
    EXPECT_FALSE(Find("lastBtn") || Find("getAward") || Find("vipLvlCanGetAward"));
    for (int page = 2; page <= 10; ++page) Tap("nextBtn");
    EXPECT_FALSE(Find("nextBtn") || Find("getAward"));
    EXPECT_TRUE(Mentions("vipLvlCanGetAward", "10"));
    Hold("awardOnceGrid/GradeAwardCell[1]");
    EXPECT_TRUE(Shows("AristocratGradeUI/awardNameLabel", "IDS_Box_4"));
    Release();
    Tap("AristocratGradeUI/helpBtn");
    Tap("HelpWindow/close");
    Tap("AristocratGradeUI/goldBtn");
    Tap("ShopPanel/backBtn");

    // He left for the shop from page 10, but coming back puts the window on his own grade again.
    EXPECT_TRUE(Mentions("curSelectGrade", "2"));
    const int gold = Accout::gold();
    Tap("AristocratGradeUI/getAward");
    CloseAwardWindow();
    EXPECT_TRUE(Shows("AristocratGradeUI/gold", Str(gold + 200)));
    EXPECT_TRUE(Sees("AristocratGradeUI/leftTime"));
    EXPECT_FALSE(CanTouch("AristocratGradeUI/getAward"));
    Picture("patron_claimed");
    // The window stays open over the week, so the countdown has to end and the button has to come
    // back without the window being opened anew.
    MoveDate(7 * day);
    EXPECT_TRUE(Gone("AristocratGradeUI/leftTime"));
    Tap("AristocratGradeUI/getAward");
    CloseAwardWindow();

    // Far beyond the last grade, in one leap and with the window open. The page follows him from 2
    // to 10, and the maximum text takes the place of the next grade's.
    OnAccount([](Server::Account& account) { Server::GainVipExperience(account, 9000); });
    Tap("VipGradeUpgradePanel/closeBtn");
    EXPECT_TRUE(Shows("expTips", "IDS_VIP_MAX_TIPS"));
    EXPECT_TRUE(Mentions("curSelectGrade", "10")) << "he was on his own page";
    EXPECT_FALSE(Find("nextGradeLabel"));
    Tap("AristocratGradeUI/closeBtn");
    EXPECT_TRUE(Shows("aristocratGradeLabel", "10"));
    // This week's award was claimed just before the leap, so the higher grade leaves nothing
    // waiting on the main screen.
    EXPECT_FALSE(Find("vipLvlGetAward"));
}

// ---- Sign-in

TEST_F(ActivitiesSignIn, APlainADoubledACardAndABoxDay) {
    LogInAsPatron(50);
    // Moves on by one day, restarts so that the game loads the new day, and signs. The award is
    // left on the screen, because how to close it depends on the day: plain items need a close, a
    // box needs its cards turned.
    const auto signNextDay = [] {
        MoveDate(day);
        Restart();
        Tap("SignInButton");
        Tap("ActivityPanel/getAward");
    };
    EXPECT_TRUE(Sees("signTips"));
    Tap("SignInButton");
    EXPECT_EQ(FindAll("SignInCell").size(), 30u);
    // Cells count from zero, so this is day 3, the card day that is signed further down.
    Hold("SignInCell[2]");
    EXPECT_TRUE(Shows("ActivityPanel/awardNameLabel", "IDS_Card_001"));
    Picture("sign_in_held");
    Release();
    Hold("ActivityPanel/helpBtn");
    EXPECT_TRUE(Shows("helpObj", "IDS_SignInHelp"));
    Release();
    Refuse<Routes::SignInHandler::SignInToday>("IDS_Common_ServerBusy");
    Tap("ActivityPanel/getAward");
    EXPECT_TRUE(Toast("IDS_Common_ServerBusy"));

    const int gold = Accout::gold();
    // The short waits put the second tap into the moment after signing. If the close button worked
    // then, the window would go before the award had been shown.
    Tap("ActivityPanel/getAward", 0.1f);
    Tap("ActivityPanel/close", 0.1f);  // deaf while the tick comes down
    CloseAwardWindow();
    EXPECT_EQ(Accout::gold(), gold + 100);
    EXPECT_FALSE(Find("signTips"));
    Tap("SignInButton");
    EXPECT_EQ(FindAll("SignInCell/checkedSprite").size(), 1u);
    EXPECT_FALSE(CanTouch("ActivityPanel/getAward"));
    EXPECT_TRUE(CanTouch("SignInCell[0]")) << "the calendar still shows today";
    Picture("signed");

    const auto keys = [] { return KnapsackController::instance->timeKeyModel().keysCount(); };
    const int keysBefore = keys();
    signNextDay();
    EXPECT_TRUE(Sees("ItemPanel/doubleFlag"));
    CloseAwardWindow();
    EXPECT_EQ(keys(), keysBefore + 2);
    // The restart replaces the game's own count with the server's. Without it, a doubling that was
    // merely shown would pass.
    Restart();
    EXPECT_EQ(keys(), keysBefore + 2) << "as the server has booked them";

    signNextDay();
    EXPECT_TRUE(Mentions("ItemPanel/count", "10"));
    CloseAwardWindow();
    EXPECT_TRUE(BalancesAgree());

    signNextDay();
    CloseAwardWindow();
    signNextDay();
    TurnAllCardsAndLeave();
    EXPECT_TRUE(Gone("ActivityPanel"));
}

TEST_F(ActivitiesSignIn, LateInTheMonthTodayIsInViewAndNoPopupCoversItsAward) {
    LogIn();
    // A calendar of 30 days with 29 signed and day 30 still open, each worth 100 of the same
    // award.
    std::string days;
    for (int number = 1; number <= 30; ++number)
        days += Str(number > 1 ? "," : "", R"({"day": )", number, R"(, "signInFlag": )", number < 30 ? 1 : 0,
                    R"(, "awardList": [{"awardType": 3, "awardDetail": 100, "awardDescriptionId": 1}]})");
    Answer<Routes::SignInHandler::GetList>(Str(
        R"({"code": 1, "signInMonth": 11, "signInCount": 29, "todayCanSignInFlag": 1, "signInData": [)", days, "]}"));
    // The answer has to be in place before the game starts, as the sign-in window comes up by
    // itself right after the announcement.
    Quit();
    Start();
    Tap("AnnouncePanel/closeBtn");
    ASSERT_TRUE(Sees("ActivityPanel"));
    Wait(1);
    // Day 30 can be touched only if the calendar has scrolled to it.
    EXPECT_TRUE(CanTouch("SignInCell[29]"));
    Picture("sign_in_late");
    Tap("ActivityPanel/getAward");
    Wait(3);
    // Three seconds give the other opening popups time to push in, yet the award must still be on
    // top. They are put off, not dropped: once it is closed, ClosePopups finds some to close.
    EXPECT_TRUE(CanTouch("ItemPanel/back"));
    CloseAwardWindow();
    EXPECT_FALSE(ClosePopups().empty());
}

// ---- The tavern

TEST_F(ActivitiesTavern, BothWinesAndTheWaitForTheNext) {
    LogInAsPatron(0);
    Tap("Tavern");
    EXPECT_TRUE(Sees("rareWine/soldOut"));
    Tap("TarvenPanel/close");
    // At the lowest grade the rare wine is sold out from the start. Reaching grade 2 during play
    // must put one on offer without a restart.
    OnAccount([](Server::Account& account) { Server::GainVipExperience(account, 50); });
    Tap("VipGradeUpgradePanel/closeBtn");

    Tap("Tavern");
    Tap("TarvenPanel/addDiamondBtn");
    Tap("ShopPanel/backBtn");
    // A refused drink must not use up the wine. There is one rare wine, so the loop below could
    // not drink it otherwise.
    Refuse<Routes::TavernHandler::Recruit>("IDS_Common_ServerBusy");
    Tap("rareWine/drinkBtn");
    EXPECT_TRUE(Toast("IDS_Common_ServerBusy"));
    for (const char* wine : {"rareWine", "normalWine"}) {
        Tap(Str(wine, "/drinkBtn"));
        TurnAllCardsAndLeave();
    }
    EXPECT_TRUE(Sees("rareWine/soldOut"));
    EXPECT_TRUE(Mentions("normalWine/cnt", "1 / 2"));
    EXPECT_TRUE(Sees("normalWine/timeTip"));
    Picture("tavern_waiting");
    Tap("TarvenPanel/close");

    // The second normal wine comes ten minutes after the first. The mark must be missing after
    // nine and show after one more.
    MoveDate(9 * minute);
    EXPECT_FALSE(Sees("travenTips", 1));
    MoveDate(minute);
    EXPECT_TRUE(Sees("travenTips"));
    Tap("Tavern");
    Tap("normalWine/drinkBtn");
    TurnAllCardsAndLeave();
    EXPECT_TRUE(Sees("normalWine/soldOut"));
    Tap("TarvenPanel/close");
}

// ---- Codes

TEST_F(ActivitiesCodes, ANewcomerEntersTheCodeAndTheInviterClaims) {
    // Grade 2 makes this player an inviter: he may hand out a code but no longer enter one. The
    // newcomer below has it the other way round.
    LogIn([](Server::Account& account) { account.info.grade = 2; });
    Tap("PopularizeButton");
    EXPECT_FALSE(CanTouch("PopularizeCell/getAward"));
    Tap("PopularizePanel/newbiesBtn");
    Hold("NewbiesPanel/award1");
    EXPECT_TRUE(Shows("NewbiesPanel/awardNameLabel", "IDS_Award_1"));
    Release();
    TypeInto("inputVirusLabel", "TOY1");
    Tap("getNewbiesBtn");
    // The grade is judged before the code. The newcomer, whose grade is fine, gets
    // IDS_Code_Unknown for the same TOY1.
    EXPECT_TRUE(Toast("IDS_Grade_Beyond"));
    Tap("NewbiesPanel/closeBtn");
    Tap("PopularizePanel/popularizeBtn");
    Wait(3);
    Tap("copyBtn");
    const int number = Accout::numberID();
    EXPECT_EQ(engine::Host::Current().Pasted(), Str("TOY", number));
    Tap("PopularizeHelpWindow/close");
    Tap("PopularizePanel/closeBtn");

    // A second game on the same server, run while the inviter's stays on its main screen. What the
    // newcomer does has to reach the inviter without a new login.
    OtherGame newcomer;
    newcomer.Do([number] {
        LogIn();
        Tap("PopularizeButton");
        Tap("PopularizePanel/popularizeBtn");
        EXPECT_TRUE(Toast("IDS_Grade_Not_Enough"));
        Tap("PopularizePanel/newbiesBtn");
        // The order matters: the first two tries leave the window open for the next, while the
        // right code closes it. That code is typed in small letters although it was copied as TOY,
        // so case makes no difference.
        const std::pair<std::string, const char*> tries[] = {
            {"", "IDS_VirusCode_Null"}, {"TOY1", "IDS_Code_Unknown"}, {Str("toy", number), "IDS_PopularizePanel_15"}};
        for (const auto& [code, answer] : tries) {
            Wait(3);
            TypeInto("inputVirusLabel", code);
            Tap("getNewbiesBtn");
            EXPECT_TRUE(Toast(answer));
        }
        EXPECT_TRUE(Gone("NewbiesPanel"));
        EXPECT_TRUE(Sees("mailTips"));
        Tap("PopularizePanel/newbiesBtn");
        EXPECT_TRUE(Sees("alreadyGetAwardObj"));
    });

    EXPECT_TRUE(Sees("popularTips"));
    Tap("PopularizeButton");
    EXPECT_TRUE(Shows("virusCountLabel", "1"));
    const int diamonds = Accout::diamond();
    Tap("PopularizeCell/getAward");
    CloseAwardWindow();
    EXPECT_EQ(Accout::diamond(), diamonds + 20);
    // The claimed goal of one newcomer gives way to the next, which wants 3. With one so far, it
    // can't be claimed yet.
    EXPECT_TRUE(Mentions("PopularizeCell/virusDesc", "3"));
    EXPECT_FALSE(CanTouch("PopularizeCell/getAward"));
    Tap("PopularizePanel/closeBtn");
    EXPECT_FALSE(Find("popularTips"));
}

TEST_F(ActivitiesCodes, AGiftCodeIsRedeemedOnce) {
    Set("giftCode", "BRAVO");
    LogInAsPatron(0);
    const auto redeem = [](const char* code) {
        Wait(3);
        TypeInto("GiftPackage/code", code);
        Tap("GiftPackage/getAward");
    };
    Tap("SettingButton");
    Tap("giftPackageBtn");
    // The blank at the end is refused as such and not trimmed away.
    redeem("BRAVO ");
    EXPECT_TRUE(Toast("IDS_Gift_Code_Has_NonPrintableChar"));
    redeem("BOO");
    EXPECT_TRUE(Toast("IDS_Code_Unknown"));
    const int gold = Accout::gold();
    // Mixed case still matches BRAVO, and the code counts as used afterwards however it is typed.
    redeem("Bravo");
    TurnAllCardsAndLeave();
    CloseAwardWindow();
    EXPECT_EQ(Accout::gold(), gold + 1000);
    EXPECT_FALSE(Find("GiftPackage"));

    ClosePopups();
    Tap("SettingButton");
    Tap("giftPackageBtn");
    redeem("BRAVO");
    EXPECT_TRUE(Toast("IDS_Code_Used"));
    Tap("GiftPackage/close");
    ClosePopups();
}

// ---- The hub

void ClaimFirstTier() {
    // Needs the hub open on a page whose first tier is reached but not claimed. It must be the
    // last award waiting on that page, since the red dot has to be gone at the end.
    EXPECT_TRUE(Sees("ActivityBtn/redDot"));
    Tap("TotalRechargeCell/getAward");
    CloseAwardWindow();
    EXPECT_TRUE(Sees("TotalRechargeCell/acquired"));
    EXPECT_TRUE(Gone("ActivityBtn/redDot"));
}

TEST_F(ActivitiesHub, ATierOfEachIsReachedThroughItsGoButton) {
    // One short of the first tier, which is reached at 500. The cheapest purchase is then enough
    // to cross it.
    LogIn([](Server::Account& account) { Server::PayGold(account, 499); });
    NoMoreOffers();
    EXPECT_FALSE(Sees("activityRedDot", 1)) << "nothing can be claimed";
    Tap("ActivityButton");
    EXPECT_TRUE(Shows("TotalRechargeCell/currentAmount", "499"));
    Hold("TotalRechargeCell[1]/award1");
    EXPECT_TRUE(Shows("WonderfulActivityPanel/awardNameLabel", "IDS_Box_2"));
    Release();
    Tap("WonderfulActivityPanel/close");
    EXPECT_FALSE(Find("activityRedDot"));

    Tap("ActivityButton");
    Tap("TotalRechargeCell/goForward");
    Tap("ShopPanel/buyBtn");
    Tap("BuyCardPanel/buyOneBTN");
    Wait(2);
    ClosePopups();
    EXPECT_TRUE(Sees("activityRedDot"));
    Tap("ActivityButton");
    // The cut claim must leave the tier claimable, as ClaimFirstTier expects the dot and the
    // button to be there still.
    CutAt<Routes::ActivityHandler::AcquireAccumulateActivityAward>();
    Tap("TotalRechargeCell/getAward");
    Wait(5);
    Picture("hub_reached");
    ClaimFirstTier();

    Tap("ActivityBtn[2]");
    Tap("TotalRechargeCell/goForward");
    EXPECT_FALSE(Sees("RedundantPanel", 1)) << "the mercenary of the prologue is no spare copy";
    Tap("ShopDiamondCell/buy");
    Tap("TestStorePanel/takeBtn");
    Wait(3);
    Tap("ShopPanel/backBtn");
    ClaimFirstTier();

    Tap("ActivityBtn[1]");
    Tap("TotalRechargeCell/goForward");
    Tap("recruitTenBtn");
    CloseAwardWindow();
    Tap("LuckyTurnTablePanel/closeBtn");
    Tap("TarvenPanel/close");
    // Ten recruits reach two tiers at once. The second is claimed first, because ClaimFirstTier
    // expects no dot to be left after its own claim.
    Tap("TotalRechargeCell[1]/getAward");
    CloseAwardWindow();
    ClaimFirstTier();
    Tap("WonderfulActivityPanel/close");
}

TEST_F(ActivitiesHub, TheWayToTheWheelEndsAtALockedTavern) {
    LogIn([](Server::Account& account) { account.info.lockUI = true; });
    Tap("ActivityButton");
    Tap("ActivityBtn[1]");
    Tap("TotalRechargeCell/goForward");
    EXPECT_TRUE(Toast("IDS_Unlock_2"));
    EXPECT_TRUE(IsOnMainScreen());
}

TEST_F(ActivitiesHub, TheWheelDoesNotOpenLaterWhenTheWayToItWasRefused) {
    Start();
    // The wish to open the wheel must end with the refused list. If it were kept, the next fetch,
    // caused by a plain tap on the tavern, would open the wheel too.
    Refuse<Routes::TavernHandler::GetList>("IDS_Common_ServerBusy", 0, 2);  // at the login, and on the way
    LogIn();
    Tap("ActivityButton");
    Tap("ActivityBtn[1]");
    Tap("TotalRechargeCell/goForward");
    EXPECT_TRUE(Toast("IDS_Common_ServerBusy"));
    ClosePopups();
    Tap("Tavern");
    ASSERT_TRUE(Sees("TarvenPanel"));
    EXPECT_FALSE(Sees("LuckyTurnTablePanel", 1));
}

// Runs the game under a time zone of its own and puts the former one back, so that later tests in
// the process are not affected.
class ActivitiesInAZone : public Journey, public testing::WithParamInterface<const char*> {
protected:
    ActivitiesInAZone() { SetZone(GetParam()); }
    ~ActivitiesInAZone() override { SetZone(_former ? _former->c_str() : nullptr); }

private:
    static void SetZone(const char* zone) {
        // A null zone means that TZ was not set at all, which is different from setting it to an
        // empty text.
        zone ? setenv("TZ", zone, 1) : unsetenv("TZ");
        // Makes the C library read TZ again; changing the variable alone need not reach the local
        // time functions.
        tzset();
    }
    // Members are initialised before the constructor's body runs, so this still reads the zone
    // from before SetZone. It is a copy because setenv may overwrite what getenv points to, and
    // the null check is needed since a string can't be built from null.
    const std::optional<std::string> _former = getenv("TZ") ? std::optional<std::string>(getenv("TZ")) : std::nullopt;
};

TEST_P(ActivitiesInAZone, TheOpenHubFollowsTheServersWeek) {
    LogIn([](Server::Account& account) { Server::PayGold(account, 500); });
    NoMoreOffers();
    Tap("ActivityButton");
    ClaimFirstTier();
    Tap("ActivityBtn[1]");
    long long weekEndsIn = 0;
    // Asked of the server, so the test itself does not depend on the local zone.
    OnServer([&](Server::World& world) { weekEndsIn = Server::NextWeek(world) - world.now(); });
    MoveDate(weekEndsIn - minute);
    // Going back to the first page draws it again a minute before the week ends, when the claim
    // must still stand. The next minute ends the week, and the open page must fall to 0 without a
    // tap.
    Tap("ActivityBtn[0]");
    EXPECT_FALSE(Gone("TotalRechargeCell/acquired", 1));
    MoveDate(minute);
    EXPECT_TRUE(Shows("TotalRechargeCell/currentAmount", "0"));
    EXPECT_FALSE(Find("TotalRechargeCell/acquired"));
    EXPECT_EQ(FindAll("ActivityBtn").size(), 3u);
    Tap("WonderfulActivityPanel/close");
}
// In TZ the sign counts westwards: WEST8 is eight hours behind UTC and EAST-12 twelve hours ahead,
// so local week ends lie on both sides of the server's.
INSTANTIATE_TEST_SUITE_P(Zones, ActivitiesInAZone, testing::Values("WEST8", "EAST-12"));

TEST_F(ActivitiesHub, RefusedTiersAreAskedForAgainOnceTheMainScreenShows) {
    // The 500 paid reach a tier, but the refused lists hide it. Coming back from the card window
    // to the main screen has to ask again and bring up the dot.
    Refuse<Routes::ActivityHandler::GetAccumulateActivity>("", 0, 3);
    LogIn([](Server::Account& account) { Server::PayGold(account, 500); });
    Tap("CardButton");
    Tap("CardPanel/back");
    EXPECT_TRUE(Sees("activityRedDot"));
}

TEST_F(ActivitiesHub, UnknownTypesAreLeftOutAndARefusalOpensNothing) {
    using Routes::ActivityHandler::GetDynamicActivityTypes;
    Refuse<Routes::ActivityHandler::GetAccumulateActivity>("IDS_Common_ServerBusy");
    LogInAsPatron(0);
    Refuse<Routes::ActivityHandler::GetAccumulateActivity>("IDS_Common_ServerBusy");
    Tap("ActivityButton");
    EXPECT_TRUE(Toast("IDS_Common_ServerBusy"));
    Wait(3);
    // With the one type unknown, nothing is left to show and the hub says it is over. In the next
    // answer the unknown type stands between two known ones and must be skipped without losing the
    // one after it.
    Answer<GetDynamicActivityTypes>(R"({"code": 1, "activityTypes": [{"type": 7}]})");
    Tap("ActivityButton");
    EXPECT_TRUE(Toast("IDS_ACTIVITY_OVER"));
    Answer<GetDynamicActivityTypes>(R"({"code": 1, "activityTypes": [{"type": 1}, {"type": 7}, {"type": 3}]})");
    Tap("ActivityButton");
    EXPECT_EQ(FindAll("ActivityBtn").size(), 2u);
    EXPECT_TRUE(Shows("TotalRechargeCell/desc", "IDS_ACCUMULATE_CURRENCY"));
    Tap("WonderfulActivityPanel/close");
}

}  // namespace
}  // namespace ZQ
