// The championship, from the poster to the final award.

#include "base/file_helper.h"
#include "base/format.h"
#include "base/json.h"
#include "base/text.h"
#include "engine/node.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/modes/championship/championship_helper.h"
#include "game/modes/championship/championship_model.h"
#include "hud/board_steps.h"
#include "journey.h"
#include "match/battle_steps.h"
#include "net/messages/championship.h"
#include "net/messages/fight.h"
#include "net/scene_server_time_mgr.h"
#include "rewards/award_steps.h"
#include "server/awards.h"
#include "server/battle.h"
#include "server/championship.h"
#include "server/world.h"

namespace ZQ {
namespace {

namespace CupRequest = Protocol::ServerInterFace::SceneConnector::ChampionshipHandler;
using CupState = ChampionshipReply::InitChampionship;

// The helpers lead from one screen to the next and expect to start on the right one. Those with an
// ASSERT return only from themselves when it fails, so the test goes on.
class Championship : public Journey {
protected:
    static ChampionshipModel& model() { return ChampionshipHelper::Model(); }

    static void LogInWith(int diamonds) {
        LogIn([diamonds](Server::Account& account) { account.info.jewel = diamonds; });
    }
    // Starts from the main screen or from the open poster and ends in the panel of the run. It
    // costs 20 diamonds, so the account must hold them.
    static void Enrol() {
        if (!Find("ChampionshipPanel")) Tap("Adventure_Mode");
        Tap("ChampionshipPanel/erollBtn");
        Tap("JoinChampionshipPanel/enrollBtn");
        ASSERT_TRUE(Sees("ChampionshipGamePanel"));
    }
    // Battles that the server has counted; the game hears of them as it starts again.
    static void HavePlayed(int wins, int losses) {
        OnAccount([=](Server::Account& account) {
            // The wins are counted first and then the losses, so HavePlayed(1, 3) ends with the
            // loss that takes the last of three lives. With (0, 0) it is a plain restart that
            // reads the server's state anew.
            for (int i = 0; i < wins + losses; ++i)
                Server::CountChampionshipBattle(account, i < wins ? BattleResult::Win : BattleResult::Lose);
        });
        Restart();
        Tap("Adventure_Mode");
    }
    static void Fight(BattleResult result, const std::string& decoration) {
        Tap("ChampionshipGamePanel/matchBtn");
        AwaitBattle();
        DecideBattle(result);
        ASSERT_TRUE(Sees("ChampionshipGameEnd/" + decoration));
        Wait(1);
        Picture(decoration);
        Tap("ChampionshipGameEnd/confirm");
        // The panel can be there while the loading screen still covers it, so both are waited for
        // before the next tap.
        ASSERT_TRUE(Until([] { return Find("ChampionshipGamePanel") && !Find("LoadUI"); }));
    }
    static void Leave() {
        Tap(Find("ChampionshipPanel") ? "ChampionshipPanel/closeBtn" : "ChampionshipGamePanel/closeBtn");
    }
    // Sets how long the server waits before it supplies an opponent: 0 for at once, 600'000 to
    // keep the search open.
    static void LetAnOpponentJoinIn(int milliseconds) {
        OnServer([=](Server::World& world) { world.Transient<Server::BattleWaits>().opponent = milliseconds; });
    }
    static std::size_t livesShown() { return FindAll("loseCountUI/oObj").size(); }

    // A state whose times lie so many hours from now.
    static CupState StateAt(int enrolled, int start, int end, int nextStart = 24, int nextEnd = 26, int last = 48) {
        // Gives the timestamp as text, counted from the server's time at the call. A negative
        // number lies in the past, and 0 is this very moment.
        const auto in = [](int hours) { return Str(SceneServerTimeMgr::instance->serverTime() + hours * hour); };
        CupState state;
        state.code = 1;
        state.gaming = enrolled;
        state.gameMode = 8;
        state.life = 3;
        state.totalVictoryCount = 7;
        // Enrolment and the day's battles get the same hours, so one pair of arguments moves both.
        state.signUpStartTimestamp = state.todayOpenTimestamp = in(start);
        state.signUpEndTimestamp = state.todayCloseTimestamp = in(end);
        state.tomorrowOpenTimestamp = in(nextStart);
        state.tomorrowCloseTimestamp = in(nextEnd);
        state.endTimestamp = in(last);
        return state;
    }
};

TEST_F(Championship, ThePlayerReadsTheAwardsAndEnrols) {
    MoveDate(-hour);  // so that its hours end before midnight
    // Exactly the price of the entry, which is why the panel shows 0 diamonds after it.
    LogInWith(20);
    EXPECT_TRUE(Find("championshipTipObj"));
    Tap("RecordButton");  // whose list remembers the main window as its way back
    Tap("RecordPanel/back");
    Tap("Adventure_Mode");
    EXPECT_TRUE(Shows("ChampionshipPanel/modeNameLabel", "IDS_Championship_Random_Name"));
    EXPECT_TRUE(Shows("maxFinalAward/numLabel1", "1500"));
    EXPECT_TRUE(Shows("maxFinalAward/numLabel2", "48"));

    Tap("erollBtn", 0.1f);  // and back before the poster is hidden
    TapAt(At(64, 698), 1);
    EXPECT_TRUE(Find("ChampionshipPanel") && !Find("JoinChampionshipPanel"));

    Tap("erollBtn", 1);
    // One cell for each of the seven wins that a run can have.
    EXPECT_EQ(FindAll("OnceAwardCell").size(), 7u);
    EXPECT_TRUE(Shows("OnceAwardCell[0]/numLabel", "X 150"));
    EXPECT_TRUE(Shows("minFinalAward/numLabel1", "50"));
    // The box is described as long as the finger stays down, so the picture has to be taken before
    // the release.
    Hold("JoinChampionshipPanel/maxFinalAward/helpBtn");
    EXPECT_TRUE(Shows("boxInfoObj/nameLabel", "IDS_Box_4"));
    Picture("the box");
    Release();
    EXPECT_FALSE(Find("boxInfoObj"));
    Tap("miniBtn");
    EXPECT_TRUE(Shows("HelpWindow/titleLabel", "IDS_Championship_Min_Award_Title"));
    Tap("HelpWindow/close");

    // A refused enrolment must neither close the window nor take the diamonds: the second tap
    // still succeeds with the same 20.
    Refuse<CupRequest::SignUpCurrentChampionship>("IDS_Battle_Not_Available");
    Tap("enrollBtn");
    EXPECT_TRUE(Toast("IDS_Battle_Not_Available"));
    Tap("enrollBtn");
    EXPECT_TRUE(Shows("ChampionshipGamePanel/diamond", "0"));
    EXPECT_FALSE(Find("JoinChampionshipPanel") || Find("ChampionshipPanel"));
    for (const auto& [stop, popup] :
         {std::pair{"stop2", "otherSingleAwardInfoUI"}, {"stop3", "turnTableAwardInfoUI"}}) {
        Hold(stop);
        EXPECT_TRUE(Find(popup));
        Picture(stop);
        Release();
        EXPECT_FALSE(Find(popup) || Find("ItemPanel"));
    }
    Tap("ChampionshipGamePanel/helpBtn");
    EXPECT_TRUE(Shows("HelpWindow", "IDS_Championship_Game_Content"));
    Picture("the rules of a run");
    Tap("HelpWindow/close");
    Tap("tvBtn");
    EXPECT_TRUE(Sees("noBattleLogObj"));
    Picture("no replays");
    Tap("ChampionshipRecordPanel/back");
    // The list of replays was opened from the main window before and from the run now. Its way
    // back must lead to the run and not to the window it remembered first.
    EXPECT_FALSE(Find("MainUIPanel"));
    Leave();
    EXPECT_TRUE(Find("championshipTipObj"));
    // Twelve hours later the championship's day is over, and its sign on the main screen has to
    // vanish without a restart.
    MoveDate(12 * hour);
    EXPECT_TRUE(Gone("championshipTipObj"));
}

TEST_F(Championship, TooFewDiamondsSaySo) {
    // One diamond below the price of 20.
    LogInWith(19);
    Tap("Adventure_Mode");
    Tap("erollBtn");
    Tap("enrollBtn");
    EXPECT_TRUE(Toast("IDS_Common_UserJewelNotEnough"));
    // The entry leaves 5 of these 25, too few for a life, which costs 20 as well. The restart lets
    // the game see the new amount.
    OnAccount([](Server::Account& account) { account.info.jewel = 25; });
    Restart();
    Enrol();
    HavePlayed(0, 3);
    Tap("ChampionshipRelifeConfirmUI/confirmBtn");
    EXPECT_TRUE(Toast("IDS_Common_UserJewelNotEnough"));
    // The missing diamonds also open the shop, which has to be closed to reach the question below
    // it.
    Tap("ShopPanel/backBtn");

    Tap("ChampionshipRelifeConfirmUI/cancleBtn");
    // A refused life ends the run: the award can be fetched and no further battle begun.
    EXPECT_TRUE(Find("getAwardBtn") && !Find("matchBtn"));
    // The restart checks that the refusal is remembered, with a second's grace in which the
    // question could still come up.
    HavePlayed(0, 0);
    Wait(1);
    EXPECT_FALSE(Find("ChampionshipRelifeConfirmUI")) << "it was refused";
    Leave();
}

TEST_F(Championship, AWinRaisesTheShieldADrawCostsNothingAndALifeCanBeBought) {
    LogInWith(100);
    Enrol();
    // Two losses leave one of three lives, so the next defeat is the last and the draw before it
    // has something to spare.
    HavePlayed(0, 2);
    Fight(BattleResult::Win, "winGo");
    EXPECT_FALSE(Find("currentAwardUI"));
    EXPECT_TRUE(Shows("winCountUI", "1"));
    EXPECT_TRUE(Shows("currentFinalAwardUI/numLabel1", "120"));
    EXPECT_TRUE(Shows("nextFinalAwardUI/numLabel1", "200"));
    Wait(1);
    Picture("one win");

    Fight(BattleResult::Draw, "drawGO");
    // The draw must leave the one life untouched.
    EXPECT_EQ(livesShown(), 1u);
    Fight(BattleResult::PerfectLose, "loseGo");
    EXPECT_TRUE(Shows("contentLabel", Format(Text("IDS_Championship_Relife_Confirm_2"), 20)));
    EXPECT_EQ(livesShown(), 0u);
    // The question has to stay open after the refusal, for the next tap goes to the same button.
    Refuse<CupRequest::IncreaseLife>("IDS_Battle_Not_Available");
    Tap("ChampionshipRelifeConfirmUI/confirmBtn");
    EXPECT_TRUE(Toast("IDS_Battle_Not_Available"));
    Tap("ChampionshipRelifeConfirmUI/confirmBtn");
    EXPECT_EQ(livesShown(), 1u);
    // 100 less 20 for the entry and 20 for the life; the refused attempt has cost nothing.
    EXPECT_TRUE(Shows("ChampionshipGamePanel/diamond", "60"));
    EXPECT_TRUE(CanTouch("matchBtn"));

    Tap("tvBtn");
    ASSERT_TRUE(Sees("TVCell"));
    Tap("TVCell[0]/likeBtn");
    EXPECT_TRUE(Shows("TVCell[0]/likesNum", "1"));
    // The like belongs to the tapped battle and must not spill over to its neighbour.
    EXPECT_EQ(TextOf("TVCell[1]/likesNum"), "0");
    Picture("replays");
    Tap("TVCell[0]/view");
    ASSERT_TRUE(Sees("BattleUI"));
    TapAt(At(667, 420));  // calls the buttons
    Tap("RecordGamePanel/Close");
    ASSERT_TRUE(Until([] { return Find("MainUIPanel") && !Find("LoadUI"); }));
    // A restart drops what the game has counted itself, so the life shown afterwards is the one
    // that was booked.
    HavePlayed(0, 0);
    EXPECT_EQ(livesShown(), 1u) << "as the server counts";
    Leave();
}

TEST_F(Championship, WhatWasBookedBeforeAReconnectShowsAfterIt) {
    LogInWith(100);
    Enrol();
    // The one win keeps an award for later, and the three losses bring up the offer of a life.
    HavePlayed(1, 3);
    // The server books the life, but the game does not hear of it. After the cut it has to take
    // the new state from the server, or the match button would stay shut.
    LoseReply<CupRequest::IncreaseLife>();
    Tap("ChampionshipRelifeConfirmUI/confirmBtn");
    Cut();
    EXPECT_TRUE(Until([] { return CanTouch("matchBtn"); })) << Screen();
    EXPECT_EQ(livesShown(), 1u);

    // Uses up the bought life, so that the final award is due.
    HavePlayed(0, 1);
    // The single award is fetched first; with it still open, the run would not give way to the
    // poster after the final one.
    Tap("stop1");
    CloseAwardWindow();
    // The same for the final award: it is booked without an answer, and the reconnect has to lead
    // on to the poster.
    LoseReply<CupRequest::AcquireFinalAward>();
    Tap("getAwardBtn");
    Cut();
    EXPECT_TRUE(Sees("ChampionshipPanel"));
    Restart();  // which brings the cards
}

TEST_F(Championship, AMatchThatDoesNotComeAboutLeadsBackToTheRun) {
    LogInWith(100);
    LetAnOpponentJoinIn(600'000);
    // A cancelled ladder search comes first, so that the game has a way back to the ladder in
    // mind. The searches of the run must not use it.
    BeginLadderMatch();
    Tap("MatchingPanel/cancelBtn");
    ASSERT_TRUE(Gone("MatchingPanel"));
    Wait(1);
    Tap("ArenaUIPanel/back");
    Enrol();
    const auto isBackAtTheRun = [] {
        const bool isGone = Gone("MatchingPanel");
        // A window that opens late would show within this second, so the checks below are made
        // after it.
        Wait(1);
        return isGone && CanTouch("matchBtn") && !Find("startBattle") && !Find("MainUIPanel");
    };
    // Refusal, cancel and cut are three ways for a match to fail, and all of them have to end at
    // the run with its button ready.
    Refuse<Protocol::ServerInterFace::GameConnector::EntryHandler::EnterMatchQueue>("IDS_Battle_Not_Available");
    Tap("matchBtn");
    EXPECT_TRUE(Toast("IDS_Battle_Not_Available"));
    EXPECT_TRUE(isBackAtTheRun()) << Screen();
    Tap("matchBtn");
    Tap("MatchingPanel/cancelBtn");
    EXPECT_TRUE(isBackAtTheRun()) << Screen();
    Tap("matchBtn");
    EXPECT_TRUE(Sees("MatchingPanel"));
    CutBattle();
    EXPECT_TRUE(isBackAtTheRun()) << Screen();
    Leave();
    EXPECT_TRUE(IsOnMainScreen());
}

TEST_F(Championship, TheSixthWinIsLeftByItsReportAndTheNextAwardComesFromTheLeft) {
    LogInWith(100);
    Enrol();
    HavePlayed(5, 0);
    // Compares where the two awards lie on the screen, to tell in which direction the road goes
    // on.
    const auto isNextOnTheLeft = [] {
        return Find("nextFinalAwardUI")->position().x < Find("currentFinalAwardUI")->position().x;
    };
    // After five wins the road still runs to the right. The sixth turns it, which the same
    // question shows at the end.
    EXPECT_FALSE(isNextOnTheLeft());
    Picture("five wins");
    Tap("matchBtn");
    AwaitBattle();
    DecideBattle(BattleResult::Win);
    Tap("ChampionshipGameEnd/addFriend");
    // The reply must lie ready before the confirmation sends the request.
    Answer("scene.friendHandler.sendAddFriendMsg", R"({"code": 1})", 1);
    Tap("AddFriendWindow/confirm");
    EXPECT_TRUE(Toast("IDS_Friend_Invite"));
    Tap("ChampionshipGameEnd/report");
    // Leaves the battle through its report and not by the confirm button that Fight uses. The run
    // has to show the new win this way too.
    Tap("BattleInfoPanel/share");
    ASSERT_TRUE(Sees("nextFinalAwardUI"));
    Wait(1);
    EXPECT_TRUE(Shows("winCountUI", "6") && isNextOnTheLeft());
    Picture("six wins");
    Leave();
}

TEST_F(Championship, AWheelThatABattleCutsShortIsBooked) {
    LogInWith(100);
    Enrol();
    // The third win is the one whose award is a wheel.
    HavePlayed(3, 0);
    // The opponent comes at once, so the battle can cut in while the wheel is open.
    LetAnOpponentJoinIn(0);
    Tap("stop3");
    ASSERT_TRUE(Sees("TurnTableUI"));
    MainUIController::instance->BeginMatch();  // as an accepted invitation would
    AwaitBattle();
    // The battle must start with neither the wheel nor its award on top.
    EXPECT_FALSE(Find("TurnTableUI") || Find("ItemPanel"));
    EndBattle(BattleResult::Draw);
    LeaveBattle();
    CloseAwardWindow();
    ClosePopups();
    Tap("Adventure_Mode");
    // The award was booked when the wheel opened, so the stop is marked although the wheel was not
    // turned to its end.
    EXPECT_TRUE(Sees("stop3/alreadyGetAwardSprite"));
    Leave();
}

TEST_F(Championship, OfSeveralBoxesTheLastIsOpenedAndTheOtherAwardsFollowIt) {
    LogInWith(100);
    Enrol();
    HavePlayed(1, 0);
    CupRequest::AcquireSingleAward::Reply reply;
    reply.code = 1;
    // The awards are really handed to the account, so that the game and the server agree although
    // the answer is made up. The gold stands between the two boxes to show that its place in the
    // list does not matter.
    OnAccount([&](Server::Account& account) {
        reply.awardList =
            Server::HandOver(account, {Server::AwardOf(AwardType::Box, 1), Server::AwardOf(AwardType::Gold, 70),
                                       Server::AwardOf(AwardType::Box, 2)});
    });
    Answer<CupRequest::AcquireSingleAward>(ToJson(reply));
    Tap("stop1");
    // The cards of one box are turned, and then the gold has to appear. A second box in between
    // would keep it from view.
    TurnAllCardsAndLeave();
    EXPECT_TRUE(Shows("ItemPanel/count", "x70"));
    CloseAwardWindow();
    Leave();
}

TEST_F(Championship, ItsButtonSaysWhenItOpens) {
    LogIn([](Server::Account& account) {
        account.info.lockUI = true;
        account.info.vipGrade = 1;
    });
    Tap("Adventure_Mode");
    // The locked button names its condition and opens nothing.
    EXPECT_TRUE(Toast("IDS_Unlock_2"));
    EXPECT_FALSE(Find("ChampionshipPanel") || Find("championshipTipObj"));
}

TEST_F(Championship, EveryAwardIsClaimedAndTheNextRunHasTheNextMode) {
    LogInWith(100);
    Enrol();
    // Seven wins complete the road and make all its awards due. The loss shows that a life lost on
    // the way does not matter.
    HavePlayed(7, 1);
    Picture("the whole road");
    // The refused stop must stay claimable, since the loop begins with it again.
    Refuse<CupRequest::AcquireSingleAward>("IDS_Battle_Not_Available");
    Tap("stop1");
    EXPECT_TRUE(Toast("IDS_Battle_Not_Available"));
    // The fourth award is a box whose cards have to be turned, so it is left out here and handled
    // below.
    for (const int wins : {1, 2, 3, 5, 6, 7}) {
        Tap(Str("stop", wins));
        EXPECT_EQ(Find("TurnTableUI") != nullptr, wins == 3);
        CloseAwardWindow();
        EXPECT_TRUE(Sees(Str("stop", wins, "/alreadyGetAwardSprite")));
    }
    Tap("stop4");
    TurnAllCardsAndLeave();
    EXPECT_TRUE(Sees("stop4/alreadyGetAwardSprite"));

    Tap("getAwardBtn");
    TurnAllCardsAndLeave();
    // The final award for seven wins equals the 1500 that the poster promises as the greatest one.
    EXPECT_TRUE(Shows("ItemPanel/count", "x1500"));
    CloseAwardWindow();
    EXPECT_TRUE(Shows("ChampionshipPanel/modeNameLabel", "IDS_Championship_Double_Gold_Name"));
    Wait(1);
    Picture("the next run");
    EXPECT_FALSE(CanTouch("MainUIPanel/ShopButton")) << "the poster covers the main window";
    Enrol();
    // A new run starts with full lives, whatever the old one had left.
    EXPECT_EQ(livesShown(), 3u);
    Fight(BattleResult::Lose, "loseGo");
    // Together with the battle just lost these make three defeats and end the run without any win.
    HavePlayed(0, 2);
    Tap("ChampionshipRelifeConfirmUI/cancleBtn");
    Tap("getAwardBtn");
    TurnAllCardsAndLeave();
    CloseAwardWindow();

    EXPECT_TRUE(Shows("ChampionshipPanel/modeNameLabel", "IDS_Championship_Double_Crystal_Name"));
    Enrol();
    Tap("ChampionshipGamePanel/matchBtn");
    AwaitBattle();
    TapOwnCastle();
    EXPECT_TRUE(Shows("crystalSpeed", "+2/s")) << "twice the ladder's";
    // This building adds as much as the castle gives, from 2 to 4 a second, so the mode doubles
    // what buildings yield too.
    Tap("01009");
    EXPECT_TRUE(Shows("crystalSpeed", "+4/s"));
    Picture("twice the crystal");
    DecideBattle(BattleResult::Lose);
    Tap("ChampionshipGameEnd/confirm");
    ASSERT_TRUE(Sees("ChampionshipGamePanel"));
    Leave();
}

TEST_F(Championship, TheFinalAwardIsGivenAfterTheLastHours) {
    LogInWith(100);
    Enrol();
    HavePlayed(1, 3);
    EXPECT_TRUE(Sees("ChampionshipRelifeConfirmUI"));
    NoMoreOffers();
    // 37 hours lead past the last hours of the championship, while the offer of a life is still
    // open.
    MoveDate(37 * hour);
    EXPECT_TRUE(Gone("ChampionshipRelifeConfirmUI")) << "no life is sold any more";
    HavePlayed(0, 0);
    EXPECT_FALSE(Find("matchBtn")) << "a restart opens no closed championship";
    Tap("getAwardBtn");
    TurnAllCardsAndLeave();
    CloseAwardWindow();
    // The final award is already fetched, yet the award of the one win remains. The poster follows
    // when this last one is taken too.
    Tap("stop1");
    CloseAwardWindow();
    EXPECT_TRUE(Sees("ChampionshipPanel")) << "a run of its own follows";
    Leave();
}

TEST_F(Championship, ALastAwardAfterTheFinalOneStillTurnsItsWheel) {
    LogInWith(100);
    Enrol();
    // Three wins leave three awards, the last of them a wheel, and three losses end the run.
    HavePlayed(3, 3);
    Tap("ChampionshipRelifeConfirmUI/closeBtn");
    // The refusal must leave the button usable, as the next tap fetches the award after all.
    Refuse<CupRequest::AcquireFinalAward>("IDS_Battle_Not_Available");
    Tap("getAwardBtn");
    EXPECT_TRUE(Toast("IDS_Battle_Not_Available"));
    Tap("getAwardBtn");
    TurnAllCardsAndLeave();
    CloseAwardWindow();
    EXPECT_TRUE(Shows("getAwardTipsLabel", "IDS_Championship_Award_Already_Gotten"));
    Picture("claimed");
    for (const char* stop : {"stop1", "stop2", "stop3"}) {
        Tap(stop);
        // While an award is left, the run stays open. The poster may come when the third is taken
        // and not before.
        EXPECT_FALSE(Find("ChampionshipPanel"));
        CloseAwardWindow();
    }
    EXPECT_TRUE(Sees("ChampionshipPanel"));
    // The file that remembers the answer to the offer of a life must not outlast the run, or it
    // would silence the offer in the next one.
    EXPECT_FALSE(FileHelper::FileExist(FileHelper::GetPath("AskRelife")));
    Leave();
}

TEST_F(Championship, AWheelIsBookedOnceAndOneWithoutDataStaysShut) {
    LogInWith(100);
    Enrol();
    HavePlayed(4, 0);
    Tap("stop3");
    CloseAwardWindow();
    Announce("without its wheel");
    // The award's parameter string breaks off after two characters and can't be parsed. The game
    // has to report this and keep the wheel shut.
    Answer<CupRequest::AcquireSingleAward>(
        R"({"code": 1, "awardList": [{"awardType": 10, "awardParamString": "[{"}]})");
    Tap("stop1");
    EXPECT_FALSE(Find("TurnTableUI"));
    Leave();
}

TEST_F(Championship, ThePosterFollowsTheHours) {
    LogIn();
    Tap("Adventure_Mode");
    // Hands the state straight to the callback, as if the server had replied. The hours begin in
    // one hour and end in two.
    model().SendInitChampionshipInfoCallback(StateAt(0, 1, 2));
    EXPECT_TRUE(Shows("erollTipsLabel", "IDS_Championship_NotStart"));
    Tap("erollBtn");
    EXPECT_TRUE(Toast("IDS_Championship_Enroll_Not_Start"));
    // Reaches the start exactly, and the poster has to change by itself.
    MoveDate(hour);
    EXPECT_TRUE(Shows("erollTipsLabel", "IDS_Championship_Enrolling"));

    // Prepared for the moment when the hours end: the game then asks the server again and must be
    // told that they are over.
    Answer<CupRequest::InitChampionship>(ToJson(StateAt(0, -2, -1)));
    MoveDate(hour);
    EXPECT_TRUE(Shows("countDownTips", "IDS_Championship_Already_End"));
    Wait(1);
    EXPECT_FALSE(Find("countDownLabel"));
    Picture("closed");
    Leave();
}

TEST_F(Championship, TheRunFollowsTheHours) {
    LogIn();
    Tap("Adventure_Mode");
    // The hours from now are 1 to 2 today and 3 to 4 tomorrow, and the whole ends at 5.
    model().SendInitChampionshipInfoCallback(StateAt(1, 1, 2, 3, 4, 5));
    // Each pass begins one hour before a start and moves to the start and on to the end: hours 0,
    // 1, 2 and then 2, 3, 4.
    for (int twice = 0; twice < 2; ++twice) {
        EXPECT_TRUE(Shows("gameTimeTips", "IDS_Championship_From_Start_Tips"));
        // An hour has 3600 seconds; the difference allows for the time the test itself takes.
        EXPECT_GT(model().MatchStartLeftTime(), 3500);
        Tap("matchBtn");
        EXPECT_TRUE(Toast("IDS_Championship_Game_Not_Start"));
        MoveDate(hour);
        EXPECT_TRUE(Shows("gameTimeTips", "IDS_Championship_From_End"));
        EXPECT_TRUE(model().isInChampionshipMatch());
        MoveDate(hour);
    }
    // At hour 4 the second day is over as well, so no start is left to count down to and the award
    // is due.
    EXPECT_TRUE(Sees("getAwardBtn"));
    EXPECT_FALSE(Find("gameTimeLabel"));
    // Reaches the last hour, at which the game gives up the run it was told of and asks the
    // server.
    MoveDate(hour);
    EXPECT_TRUE(Sees("ChampionshipPanel")) << "the server, asked anew, knows of no run";
    Leave();
}

TEST_F(Championship, HoursIncludeTheirStartAndNotTheirEnd) {
    LogIn();
    using enum ChampionshipGameState;
    // A timestamp that is not a number must close the championship and not open it.
    CupState unreadable = StateAt(1, 0, 2);
    unreadable.todayCloseTimestamp = "soon";
    const std::pair<CupState, ChampionshipGameState> cases[] = {
        {StateAt(1, 0, 2), Gaming},        {StateAt(1, -2, 0), NotStart},      {StateAt(1, -9, -7, 0, 2), Gaming},
        {StateAt(1, -9, -7, -2, 0), Over}, {StateAt(1, -1, 1, 2, 3, 0), Over}, {unreadable, Over}};
    // Zero puts a border on this moment. A start there already counts as running, an end there no
    // longer does. After today's end the state waits for tomorrow, and after tomorrow's it is
    // over. The last end wins over hours still running, as in (-1, 1, 2, 3, 0).
    for (const auto& [state, expected] : cases) {
        model().SendInitChampionshipInfoCallback(state);
        EXPECT_EQ(model().championshipGameState(), expected) << ToJson(state);
    }
    // The same borders hold for enrolment: open at its start, closed at its end.
    model().SendInitChampionshipInfoCallback(StateAt(0, 0, 2));
    EXPECT_EQ(model().championEnrollState(), ChampionEnrollState::Enrolling);
    model().SendInitChampionshipInfoCallback(StateAt(0, -2, 0));
    EXPECT_EQ(model().championEnrollState(), ChampionEnrollState::Over);
}

TEST_F(Championship, ARefusedStateIsAskedForAgainByTheButton) {
    // Arranged before the login, because that is when the state is asked for the first time.
    Refuse<CupRequest::InitChampionship>("IDS_Battle_Not_Available");
    LogIn();
    EXPECT_FALSE(Find("championshipTipObj"));
    // With no state at hand the button has to ask again, and the poster opens on that second
    // answer.
    Tap("Adventure_Mode");
    EXPECT_TRUE(Sees("ChampionshipPanel"));
    Leave();
}

TEST_F(Championship, TheOldAwardWindowOpensForDevelopers) {
    // The scene has to be chosen before the login, which leads to the developer's buttons.
    Set("scene", "Developer");
    LogIn();
    PressDeveloperButton("Championship award");
    EXPECT_TRUE(Shows("ChampionshipAwardUI/numLabel", "60"));
    Tap("ChampionshipAwardUI/closeBtn");
    EXPECT_TRUE(Gone("ChampionshipAwardUI"));
}

}  // namespace
}  // namespace ZQ
