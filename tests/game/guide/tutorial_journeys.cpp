// A new player's way from the first login to the ladder, and the battles' tutorial.

#include <random>

#include "base/setting.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/frame/time_mgr.h"
#include "battle/match/building.h"
#include "battle/match/player_mgr.h"
#include "battle/match/sub_strate_group_data.h"
#include "data/tables/guide.h"
#include "data/tables/modes.h"
#include "engine/camera.h"
#include "engine/clock.h"
#include "engine/engine.h"
#include "engine/input.h"
#include "engine/node.h"
#include "engine/widget.h"
#include "game/account/accout.h"
#include "game/guide/battle_guide_mgr.h"
#include "game/guide/guide_action.h"
#include "game/guide/guide_unlock_mgr.h"
#include "game/guide/ui_guide_mgr.h"
#include "game/match/game_mgr.h"
#include "game/match/sub_strate_mgr.h"
#include "game/modes/academy/war_academy_game_mgr.h"
#include "guide/student.h"
#include "hand/finger.h"
#include "hud/board_steps.h"
#include "journey.h"
#include "match/battle_steps.h"
#include "net/messages/training.h"
#include "rewards/award_steps.h"
#include "server/mission.h"
#include "server/session.h"

namespace ZQ {
namespace {

using Tutorial = Journey;
using StepReport = Protocol::ServerInterFace::SceneConnector::GuideHandler::FinishGuideStep;
using Progress = Protocol::ServerInterFace::SceneConnector::TrainingHandler::GetTrainingInfo;

bool IsLessonWon() {
    const BattleResult result = FightCommonMgr::instance->result();
    return result == BattleResult::Win || result == BattleResult::PerfectWin;
}

// The manager has no current action once the last step is done.
bool HasStepsLeft() { return BattleGuideMgr::instance->curAction() != nullptr; }

// Takes half a second itself, so the battle is further on when this returns true.
bool BattleMoves() {
    const int frame = LockStepHelper::curFrame();
    Wait(0.5f);
    return LockStepHelper::curFrame() > frame;
}

// Every step has run before the battle is won, and the view is back at the slots. The second lesson explains how it
// gets there.
void PlayLessonAsShown() {
    // The assertions leave this function alone and not the test, which is why callers wrap it in
    // ASSERT_NO_FATAL_FAILURE.
    ASSERT_TRUE(FollowUntil([] { return !HasStepsLeft(); }));
    EXPECT_EQ(Find("BattleUI/backHome") != nullptr, WarAcademyGameMgr::Current()->training()->Id == "2");
    // The victory has to come after the last step, or part of the lesson would never be seen.
    EXPECT_FALSE(GameMgr::Instance->gameOver()) << "steps were left";
    ASSERT_TRUE(FollowUntil("WarAcademyEndUI"));
    EXPECT_TRUE(IsLessonWon());
    // The whole lesson has to fit into 120 seconds of battle time.
    EXPECT_LT(FightCommonMgr::instance->endFrame(), 120 * LockStepHelper::frameEachSecond());
}

// A lesson can hold several steps of one type, so the frame tells them apart. The state matters
// too: a step may be current while it still waits for its frame.
bool Runs(GuideType type, int frame) {
    const GuideAction* step = BattleGuideMgr::instance->curAction();
    return step && step->guideState() == GuideState::Executing && step->guideType() == type && step->frame() == frame;
}

testing::AssertionResult FollowUntilRuns(GuideType type, int frame) {
    return FollowUntil([=] { return Runs(type, frame); }) << "\nnot to " << EnumName(type) << " in frame " << frame;
}

// What the finger does not show, because the window says it itself.
void AnswerWindows() {
    // Each window is answered if it is there, so this can be called as often as one likes.
    if (Find("BoxOpeningPanel")) OpenWonBox();
    if (Find("ItemPanel")) Tap("ItemPanel/back");
    if (Find("ReNamePanel")) {
        Tap("ReNamePanel/randomName");
        Tap("ReNamePanel/confirm");
    }
}

testing::AssertionResult FollowToStep(GuideName step) {
    return FollowUntil(
        [step] {
            // Runs before every look at the step, since an open window would keep the guide from
            // going on.
            AnswerWindows();
            return UIGuideMgr::CurrentStep() == step;
        },
        60);
}

int IdOf(GuideName step) {
    // The table is searched for the enumerator's own name. The row has to exist, for the hit is
    // used without a check.
    return std::stoi(std::ranges::find(SDGuide::GetDataList(), EnumName(step), &SDGuide::GuideName)->Id);
}

// With the prologue behind him, at that step of the guide and with locked buttons.
void ArriveAtStep(GuideName step) {
    // The account has to be prepared before the client starts, because the step is read at the
    // login.
    PrepareNewcomers([step](Server::Account& account) {
        account.info.nextGuideStep = IdOf(step);
        account.info.lockUI = true;
    });
    Start();
    Tap("channelLoginBtn");
    EXPECT_TRUE(Sees("MainUIPanel"));
    EXPECT_TRUE(Gone("LoginPanel"));
}

// The first battle on the ladder also brings the pop-ups of the day, and they come first.
testing::AssertionResult SeesPromotion() {
    // Every round gives the promotion two seconds to appear before it closes something else; eight
    // rounds keep a stubborn pop-up from holding the test forever.
    for (int popups = 0; popups < 8 && !Sees("DanUpgradePanel", 2); ++popups) {
        const std::vector<Touchable> all = Touchables();
        // Searched from the end, so that of several ways out the last one listed is taken.
        const auto wayOut = std::find_if(all.rbegin(), all.rend(), [](const Touchable& one) { return one.isWayOut; });
        if (wayOut != all.rend()) TapAt(wayOut->point);
    }
    return Sees("DanUpgradePanel/goChallengeBtn");
}

void GainPatronExperience(int experience) {
    // The change is made on the server, and the client needs the wait to hear of it. The
    // experience must be enough for a new grade, since the window closed below comes with one.
    OnAccount([experience](Server::Account& account) { Server::GainVipExperience(account, experience); });
    Wait(2);
    Picture("patron");
    Tap("VipGradeUpgradePanel/closeBtn");
}

TEST_F(Tutorial, TheFingerLeadsFromTheFirstLoginToTheLadder) {
    StartAsNewcomer();
    // The first battle must not show buttons that later lessons explain.
    for (const char* untaught : {"Rush", "Wait", "MercenaryBtn", "exchange", "skillbtn", "pause"})
        EXPECT_FALSE(Find(std::string("BattleUI/") + untaught)) << untaught;
    ASSERT_TRUE(FollowUntil([] { return !HasStepsLeft(); }));
    EXPECT_FALSE(Find("BattleUI/backHome")) << "the view has left the slots";
    // After the last step the battle goes on by itself until it is won; the guide then speaks once
    // more before the end window may open.
    ASSERT_TRUE(FollowUntil([] { return GameMgr::Instance->gameOver(); }));
    EXPECT_TRUE(IsLessonWon());
    EXPECT_TRUE(Sees("GuidePanel/nextPage")) << "the closing words";
    EXPECT_FALSE(Find("WarAcademyEndUI"));
    ASSERT_TRUE(FollowUntil("WarAcademyEndUI/firstClearanceTips"));
    Tap("WarAcademyEndUI/confirm");
    EXPECT_TRUE(Shows("TrainningGetNewCard/cardName", "IDS_Card_016"));
    Tap("TrainningGetNewCard/bgBtn");

    for (int stage = 2; stage <= 5; ++stage) {
        SCOPED_TRACE(stage);
        ASSERT_TRUE(FollowUntil("BattleUI", 30));
        ASSERT_NO_FATAL_FAILURE(PlayLessonAsShown());
        // In the tutorial no repetition is offered, as it would lead away from the next lesson.
        EXPECT_FALSE(Find("WarAcademyEndUI/onceAgainBtn"));
        LeaveEndWindow();
    }
    // Read after the lessons, so that the change seen below comes from the steps between them and
    // the ladder.
    const int gold = Accout::gold();
    ASSERT_TRUE(FollowToStep(GuideName::rankmode));
    EXPECT_NE(Accout::gold(), gold);
    const auto isAtLadder = [] {
        AnswerWindows();
        return Find("MatchingPanel") != nullptr;
    };
    ASSERT_TRUE(FollowUntil(isAtLadder, 30));
    // Opening the panel is what completes the step, though not necessarily in the same frame.
    EXPECT_TRUE(Until([] { return UIGuideMgr::CurrentStep() != GuideName::rankmode; }));
    SkipBalance("it ends in the queue of the ladder");
}

TEST_F(Tutorial, GoesOnAfterEveryRestart) {
    const auto restart = [] {
        Quit();
        Start();
    };
    StartAsNewcomer();
    // The first restart falls into the middle of the first battle, which has to be offered again.
    restart();
    for (int stage = 1; stage <= 5; ++stage) {
        SCOPED_TRACE(stage);
        ASSERT_TRUE(FollowUntil("BattleUI", 30));
        Reach("GuidePanel/nextPage");
        EndLessonAtOnce();
        // Restarted from the end window without confirming it: the victory must count from the
        // moment it is reported.
        restart();
    }
    ASSERT_TRUE(Sees("MainUIPanel"));
    for (const GuideName step : {GuideName::openbox, GuideName::upgradecard, GuideName::gointobattle,
                                 GuideName::getnestedbox, GuideName::rankmode}) {
        ASSERT_TRUE(FollowToStep(step));
        restart();
        // After the restart the finger has to come back without any help.
        ASSERT_TRUE(Sees("GuidePanel/fingerContent"));
    }
}

TEST_F(Tutorial, TheFingerLeadsBackToALessonThatWasLostOrLeft) {
    StartAsNewcomer();
    for (int stage = 2; stage <= 5; ++stage) {
        SCOPED_TRACE(stage);
        // Wins the lesson that is still running from the round before; in the first round that is
        // the first battle.
        EndLessonAtOnce();
        LeaveEndWindow();
        const auto followIntoLesson = [] {
            if (!FollowUntil("BattleUI", 30)) return false;
            Reach("GuidePanel/nextPage");
            return true;
        };
        ASSERT_TRUE(followIntoLesson());
        // Noted once the lesson has begun. Neither the defeat nor the quit that follow may move
        // the guide from here.
        const GuideName step = UIGuideMgr::CurrentStep();
        EndLessonAtOnce(false);
        LeaveEndWindow();
        ASSERT_TRUE(followIntoLesson()) << "after a defeat";
        Quit();
        Start();
        ASSERT_TRUE(followIntoLesson()) << "after a quit";
        EXPECT_EQ(UIGuideMgr::CurrentStep(), step);
    }
    // The loop leaves the fifth lesson running, and this wins it.
    EndLessonAtOnce();
    LeaveEndWindow();
    EXPECT_TRUE(Sees("ReNamePanel"));
}

TEST_F(Tutorial, ALostFirstBattleLeadsBackToIt) {
    StartAsNewcomer();
    EndLessonAtOnce(false);
    // Tapped by its place on the screen right after the window has appeared, when it must not
    // react yet.
    TapAt(engine::Camera::UI()->WorldToScreen(Find("WarAcademyEndUI/confirm")->position()), 1);
    EXPECT_TRUE(Find("WarAcademyEndUI")) << "that was meant for a card";
    EXPECT_EQ(PictureOf("WarAcademyEndUI/lightSprite"), "loselight");
    LeaveEndWindow();
    // A defeat opens nothing.
    EXPECT_FALSE(CanTouch("Stage0_2"));

    Tap("TrainingPanel_New/rightBtn");
    EXPECT_TRUE(Shows("TrainingPanel_New/lockLabel", "IDS_First_Finish_Prologue"));
    EXPECT_FALSE(Find("goBattleBtn"));
    Tap("TrainingPanel_New/backBtn");
    for (const auto& [button, note] : {std::pair{"CardButton", "IDS_Unlock_Fourth_Stage"},
                                       {"Ranking_Mode", "IDS_Unlock_Prologue"},
                                       {"Tavern", "IDS_Unlock_2"},
                                       {"UnionButton", "IDS_Unlock_3"}}) {
        Tap(button);
        EXPECT_TRUE(Toast(note));
        // Lets the note disappear, so that the next one is not mistaken for it.
        Wait(3);
    }
    for (const char* goal : {"IDS_Mission_2", "IDS_Mission_6"}) {  // the ladder's, the tower's
        Tap("TaskButton");
        Tap("missionBtn");
        Tap(std::string("UnFinished_") + goal + "/goForward");
        EXPECT_TRUE(Toast("IDS_Unlock_Prologue")) << goal;
        // Both goals give the same note, so without this pause the second check could be satisfied
        // by the first one's.
        Wait(3);
    }

    StartStage(0, 1);
    EndLessonAtOnce();
    LeaveEndWindow();
    EXPECT_EQ(UIGuideMgr::CurrentStep(), GuideName::secondbattle);
    ASSERT_TRUE(Sees("GuidePanel/fingerContent"));
    Tap("Stage0_1");
    EXPECT_FALSE(Find("CheckpointWindow")) << "a forced click allows no other";

    // The report of the step is turned down as the next lesson is entered. The lesson starts, but
    // the guide stays at its step and can report it again.
    Refuse<StepReport>("IDS_Common_ServerBusy");
    ASSERT_TRUE(FollowUntil("BattleUI", 30)) << "the stage begins all the same";
    EXPECT_EQ(UIGuideMgr::CurrentStep(), GuideName::secondbattle);
    SkipBalance("it ends in a battle");
}

// Whoever finds another player's lessons on the screen wants his own account back.
TEST_F(Tutorial, NeverShutsTheWayToTheLogOut) {
    Set("giftCode", "BRAVO");
    StartAsNewcomer();
    EndLessonAtOnce();
    LeaveEndWindow();
    ASSERT_TRUE(Sees("GuidePanel/fingerContent"));
    // The finger asks for this stage, yet the windows on the way can still be closed and the
    // settings be reached.
    Tap("Stage0_2");
    Tap("CheckpointWindow/closeBtn");
    Tap("TrainingPanel_New/backBtn");
    Tap("SettingButton");
    Tap("giftPackageBtn");
    TypeInto("GiftPackage/code", "BRAVO");
    Tap("GiftPackage/getAward");
    TurnAllCardsAndLeave();
    CloseAwardWindow();
    EXPECT_TRUE(Sees("SettingPanel/logoutBtn"));
    EXPECT_FALSE(Sees("GuidePanel/fingerContent", 1)) << "what it points at is covered";
    Tap("SettingPanel/closeBtn");
    ASSERT_TRUE(Sees("GuidePanel/fingerContent"));
    // With the settings closed the finger returns, now to the way into the academy, since the main
    // window is what lies open.
    EXPECT_LT(glm::distance(Find("fingerContent")->position(), Find("Training")->position()), 0.01f);
    Tap("SettingButton");
    Tap("SettingPanel/logoutBtn");
    Tap("channelLoginBtn");
    EXPECT_TRUE(Sees("MainUIPanel"));
}

TEST_F(Tutorial, AReportWithoutAnswerIsSentAgain) {
    StartAsNewcomer();
    const int gold = Accout::gold();
    // Two reports go out after the victory, and the answers to both are lost.
    LoseReply<Protocol::ServerInterFace::SceneConnector::TrainingHandler::FinishTrainingStep>();
    LoseReply<StepReport>();
    // Ended directly instead of through EndLessonAtOnce, so that the 60 seconds below can be
    // allowed for the repeated requests.
    FightCommonMgr::instance->GameOver(BattleResult::Win);
    ASSERT_TRUE(FollowUntil("WarAcademyEndUI", 60));
    LeaveEndWindow();
    // The server had already booked the first report, so the second one must not pay again.
    EXPECT_EQ(Accout::gold(), gold + 50);

    LoseReply<StepReport>();
    ASSERT_TRUE(FollowUntil("BattleUI", 60));
    EXPECT_EQ(UIGuideMgr::CurrentStep(), GuideName::thirdbattle);
    SkipBalance("it ends in a battle");
}

TEST_F(Tutorial, ARefusedReportOfTheFirstBattleIsMadeAgain) {
    StartAsNewcomer();
    // This time the server does refuse, so the step is not booked and the client has to report it
    // once more on its own.
    Refuse<StepReport>("IDS_Server_Write_Failed");
    EndLessonAtOnce();
    LeaveEndWindow();
    ASSERT_TRUE(FollowUntil("BattleUI", 60));
    EXPECT_EQ(WarAcademyGameMgr::Current()->training()->Stage, 2);
    SkipBalance("it ends in a battle");
}

TEST_F(Tutorial, AFirstBattleWonWithoutTheServerIsNotPlayedAgain) {
    StartAsNewcomer();
    const int gold = Accout::gold();
    // Offline comes before the cut, or the client could connect again at once.
    Offline(true);
    Cut();
    FightCommonMgr::instance->GameOver(BattleResult::Win);
    Tap("NetErrorInfoUI_2/backToLogin");
    Offline(false);
    Tap("channelLoginBtn");
    ASSERT_TRUE(Sees("MainUIPanel"));
    // The victory was kept while there was no connection. After the new login both the step and
    // the gold have to be there.
    EXPECT_EQ(UIGuideMgr::CurrentStep(), GuideName::secondbattle);
    EXPECT_EQ(Accout::gold(), gold + 50);
}

TEST_F(Tutorial, AForcedButtonCannotBeScrolledAway) {
    ArriveAtStep(GuideName::gointobattle);
    ASSERT_TRUE(FollowUntil("BattleCardGroupUI", patience));
    ASSERT_TRUE(Sees("GuidePanel/fingerContent"));
    // Tries to drag the asked-for button out of view; afterwards the finger must still be able to
    // lead on.
    Drag("BattleCardGroupUI/scroll", engine::Vec2(0, 400));
    Wait(2);
    EXPECT_TRUE(FollowUntil("BattleArrayPanel", patience));
}

TEST_F(Tutorial, ATabThatTheFingerForbidsDoesNotLight) {
    ArriveAtStep(GuideName::gointobattle);
    ASSERT_TRUE(FollowUntil("BattleArrayPanel", patience));
    ASSERT_TRUE(Sees("GuidePanel/fingerContent"));
    Wait(2);
    // The finger is asking for something else, so the toggle shown as lit has to stay the old one.
    Tap("BattleArrayPanel/skillBtn");
    Wait(1);
    EXPECT_TRUE(Find("BattleArrayPanel/heroBtn")->Get<engine::Toggle>()->on());
}

TEST_F(Tutorial, TheFingerInsistsOnChestAndGift) {
    const auto insists = [](const char* words) {
        // Waits for the very words of this step, since a finger alone might still belong to the
        // one before.
        ASSERT_TRUE(FollowUntil([words] {
            AnswerWindows();
            return Find("GuidePanel/fingerText") && TextOf("GuidePanel/fingerText") == Text(words);
        }));
        Tap("MainUIPanel/ShopButton");
        EXPECT_FALSE(Find("ShopPanel")) << words << ": the step would be used up, and nothing would lead on";
    };
    ArriveAtStep(GuideName::openbox);
    insists("IDS_Guide_Click_8");
    ASSERT_TRUE(FollowToStep(GuideName::getnestedbox));
    insists("IDS_Guide_Click_19");
    Tap("NestedBoxButton");
    // With the gift's button gone the step has nothing left to point at, and the guide has to pass
    // on to the ladder.
    MoveDate(8 * day);  // the window closes, and its button goes
    ASSERT_TRUE(FollowToStep(GuideName::rankmode));
}

TEST_F(Tutorial, WhoHasOpenedChestAndGiftAlreadyIsLedOn) {
    ArriveAtStep(GuideName::tavernnormal);
    ClosePopups();
    Tap("box1");
    Tap("BoxInfoPanel/fastOpen");
    OpenWonBox();

    // Puts the guide back to the chest, which has been opened already. Together with the gift
    // taken below, both steps then find their work done and must be passed over.
    OnAccount([](Server::Account& account) { account.info.nextGuideStep = IdOf(GuideName::openbox); });
    MoveDate(6 * day);
    // The client learns of the changed step through the new login.
    Restart();
    Tap("NestedBoxButton");
    Tap("NestedBoxPanel/getBtn");  // the last of the gifts
    ASSERT_TRUE(FollowToStep(GuideName::rankmode));
}

TEST_F(Tutorial, ANewLessonCanBeSkipped) {
    StartAsNewcomer();
    ASSERT_TRUE(FollowUntil("BattleUI/skip"));
    Tap("BattleUI/skip");
    // The question stops the battle, and cancelling it lets the clock go on.
    EXPECT_FALSE(BattleMoves());
    Tap("SkipTutorialWindow/cancel");
    EXPECT_TRUE(BattleMoves());
    // Waits for a step that has something on the screen, so that skipping has something to clear
    // away.
    ASSERT_TRUE(FollowUntil("GuidePanel/DragView"));
    Tap("BattleUI/skip");
    Tap("SkipTutorialWindow/confirm");
    ASSERT_TRUE(Sees("GuidePanel/nextPage")) << "the closing words";
    EXPECT_FALSE(Find("GuidePanel/DragView"));
    ASSERT_TRUE(FollowUntil("WarAcademyEndUI/firstClearanceTips", patience));
    LeaveEndWindow();
    // A skipped lesson counts as cleared and opens the next.
    EXPECT_TRUE(CanTouch("Stage0_2"));
}

TEST_F(Tutorial, ADoubleClickTurnsOnePage) {
    LogIn();
    StartStage(0, 5);
    // The point lies on a slot of the board, so a click that goes through the page would select
    // what is there.
    const engine::Vec2 page = OnScreen(PlaceOfSlot(5006));
    // Two taps in quick succession count as one, so the second page has to be showing afterwards.
    TapAt(page, 0.11f);
    TapAt(page, 0.14f);
    EXPECT_EQ(TextOf("GuidePanel/content"), Text("IDS_Guide_5_2"));
    TapAt(page, 0.11f);  // who knows the words clicks three times a second
    EXPECT_FALSE(Find("GuidePanel/nextPage"));
    TapAt(page);
    // The tap after the last page falls on the slot, and even this one must not select it yet.
    EXPECT_FALSE(SubStrateMgr::instance->currentSelectedSubstrate()) << "what lies behind the last page";

    EndLessonAtOnce();
    Tap("WarAcademyEndUI/onceAgainBtn");
    Reach("GuidePanel/nextPage");
    // Both clicks arrive with no frame between them, as happens when frames are slow.
    for (int click = 0; click < 2; ++click) {
        engine::Input::Press(page);
        engine::Input::Release();
    }
    // Six long frames of 0.3 seconds give a second turn of the page every chance to show itself.
    for (int i = 0; i < 6; ++i) Frame(0.3f);
    EXPECT_EQ(TextOf("GuidePanel/content"), Text("IDS_Guide_5_2")) << "on a slow machine";
    SkipBalance("it ends in a battle");
}

TEST_F(Tutorial, AHeldButtonIsExplainedAndStillAskedFor) {
    const auto hold = [](const char* button, int frame) {
        ASSERT_TRUE(FollowUntilRuns(GuideType::ClickBtnGuide, frame));
        // Held long enough to call up the explanation instead of counting as a click.
        Hold(button, 0.5f);
        EXPECT_TRUE(Find("BattleUI/btnInfo")) << button;
        EXPECT_FALSE(Find("GuidePanel/fingerContent")) << "the teacher's words would lie over it";
        Release();
        // Letting go must not complete the step; the guide still waits for a real click.
        EXPECT_TRUE(Runs(GuideType::ClickBtnGuide, frame)) << button;
    };
    LogIn();
    StartStage(0, 2);
    hold("SoldButton", 64);
    ASSERT_NO_FATAL_FAILURE(PlayLessonAsShown());
    LeaveEndWindow();

    StartStage(0, 4);
    hold("Wait", 205);
    // Past the step of the first button and before the one in frame 455, so that the tap falls
    // between the two.
    ASSERT_TRUE(FollowUntil([] { return LockStepHelper::curFrame() >= 400; }));
    Tap("BattleUI/Wait");  // Rush, which is asked for next, would have to rest with it
    EXPECT_TRUE(Toast("IDS_DisableBtn_Wait"));
    hold("Rush", 455);
    ASSERT_NO_FATAL_FAILURE(PlayLessonAsShown());
    LeaveEndWindow();
}

TEST_F(Tutorial, WhatIsTouchedWhileTheCameraMovesDisturbsNoStep) {
    const auto troops = [](const std::string& cardID) {
        // Lists the own player's slots that carry a building; an empty card id accepts any
        // building.
        std::vector<int> slots;
        for (const auto& slot : SubStrateGroupData::allSubStrate())
            if (slot->seat() == PlayerMgr::instance->ownPlayer()->seat() && slot->currentBuilding() &&
                (cardID.empty() || slot->currentBuilding()->cardID() == cardID))
                slots.push_back(slot->id());
        return slots;
    };
    LogIn();
    StartStage(0, 3);
    ASSERT_TRUE(FollowUntilRuns(GuideType::AutoMoveCamera, 175));
    // Keeps tapping for as long as the camera moves, so that no moment of the movement is left
    // out.
    while (Runs(GuideType::AutoMoveCamera, 175)) {
        TapAt(OnScreen(PlaceOfSlot(troops("").front())), 0);
        EXPECT_FALSE(Find("BattleUI/bottomUpgradeUI")) << "the window of a troop would hide what is asked for next";
    }
    ASSERT_NO_FATAL_FAILURE(PlayLessonAsShown());
    LeaveEndWindow();

    struct Case {
        int stage, frame;
        const char *pressed, *asked;
    };
    // "pressed" is the node touched during the movement, and "asked" the card whose troops are
    // counted before and after.
    for (const Case& c : {Case{1, 445, "51011", "1001"}, {5, 390, "11001", "1006"}}) {
        SCOPED_TRACE(c.stage);
        StartStage(0, c.stage);
        const auto cameraMoves = [&] { return Runs(GuideType::AutoMoveCamera, c.frame); };
        // Stops shortly before the step: for frame 445 from frame 431 on. The count taken then
        // does not yet include the troop that is asked for.
        ASSERT_TRUE(FollowUntil([&] { return LockStepHelper::curFrame() > c.frame - 15; }));
        const std::size_t before = troops(c.asked).size();
        // The place is looked up before the camera moves, so the press can begin as soon as the
        // movement does.
        const engine::Vec2 card = Reach(c.pressed);
        ASSERT_TRUE(Until(cameraMoves));
        while (cameraMoves()) {  // a short click, of which the step sees the beginning alone
            PressAt(card);
            // Ends the press after 0.15 seconds, or earlier if the movement is over, so that the
            // release can fall into the next step.
            Until([&] { return !cameraMoves(); }, 0.15f);
            Release(0);
        }
        ASSERT_TRUE(FollowUntil([&] { return LockStepHelper::curFrame() > c.frame + 25; }));
        // Exactly one more: the troop asked for was built, and the early press neither added a
        // second nor blocked the first.
        EXPECT_EQ(troops(c.asked).size(), before + 1);
        EndLessonAtOnce();
        LeaveEndWindow();
    }
}

TEST_F(Tutorial, AClearedLessonCanBePausedRepeatedAndLeft) {
    LogIn();
    StartStage(0, 3);
    ASSERT_TRUE(FollowUntil("GuidePanel/tipsGo"));
    // A lesson that was cleared before offers the pause instead of the skip.
    EXPECT_FALSE(Find("BattleUI/skip"));
    // Twice, because the clock has to be released properly by the first cancel for the second
    // pause to work.
    for (int time = 0; time < 2; ++time) {
        Tap("BattleUI/pause");
        EXPECT_EQ(engine::Time().scale, 0);
        EXPECT_FALSE(BattleMoves());
        Tap("EndGameWindow/cancel");
        EXPECT_TRUE(BattleMoves());
    }
    Tap("BattleUI/pause");
    Tap("EndGameWindow/onceAgainBtn");
    Reach("GuidePanel/nextPage");
    // The battle has begun anew and stands at the frame of its first step.
    EXPECT_EQ(LockStepHelper::curFrame(), BattleGuideMgr::instance->curAction()->frame());
    ASSERT_TRUE(FollowUntil("GuidePanel/tipsGo"));
    Tap("BattleUI/pause");
    Tap("EndGameWindow/confirm");
    EXPECT_TRUE(Sees("MainUIPanel"));
    // Leaving the battle must take the guide of the lesson with it.
    EXPECT_FALSE(BattleGuideMgr::instance);
}

TEST_F(Tutorial, TheClockGoesOnOnlyWhenStepWindowAndConnectionLetIt) {
    const auto cut = [] {
        // Offline first, so that the cut connection cannot be restored before the test wants it.
        Offline(true);
        Cut();
        Wait(0.2f);
    };
    const auto reconnect = [] {
        Offline(false);
        // Gives the client time to find the connection again by itself.
        Wait(6);
    };
    LogIn();
    StartStage(0, 3);
    cut();
    reconnect();
    // Coming back online must not start the clock while a step holds it.
    EXPECT_FALSE(BattleMoves()) << "a step runs";

    ASSERT_TRUE(FollowUntil("GuidePanel/tipsGo"));
    Tap("BattleUI/pause");
    cut();
    reconnect();
    // Now the pause window is the one holding it, and the new connection must respect that too.
    EXPECT_FALSE(BattleMoves()) << "the window is up";
    Tap("EndGameWindow/cancel");
    EXPECT_TRUE(BattleMoves());
    cut();
    EXPECT_FALSE(BattleMoves()) << "the connection is lost";
    // Here the connection is the last thing missing; once it is back, the lesson has to be
    // playable to its end.
    Offline(false);
    ASSERT_NO_FATAL_FAILURE(PlayLessonAsShown());
    LeaveEndWindow();
}

TEST_F(Tutorial, WhoClicksAtRandomIsNeverLockedIn) {
    // The seed can be set from outside, so a run that got stuck can be repeated with the same
    // clicks.
    std::mt19937 random(SettingInt("seed", 2));
    const auto anywhere = [&] {  // but on the pause and the help
        const engine::Vec2 screen(engine::Engine::screenWidth(), engine::Engine::screenHeight());
        // One half of the clicks falls on a narrow band between 0.05 and 0.18 of the height, the
        // other is spread from 0 to 0.74. The rest of the height is never touched.
        const float height = random() % 2 ? 0.05f + random() % 14 * 0.01f : random() % 75 * 0.01f;
        return engine::Vec2(screen.x * (random() % 100) * 0.01f, screen.y * height);
    };
    // Clicking on might free him: a lesson that stands has to ask for something, unless its camera moves.
    const auto isLeftAlone = [] {
        const int frame = LockStepHelper::curFrame();
        // Waits for any sign that the lesson goes on: no step left, a new frame, something asked
        // for, or a moving camera. If none comes in time, the player is stuck.
        return !Until([=] {
            const GuideAction* step = BattleGuideMgr::instance->curAction();
            return !step || LockStepHelper::curFrame() != frame || IsAskedByGuide() ||
                   step->guideType() == GuideType::AutoMoveCamera || step->guideType() == GuideType::MoveCameraToFront;
        });
    };
    LogIn();
    for (int round = 0; round < SettingInt("rounds", 10); ++round) {
        SCOPED_TRACE(round);
        // Rounds 0 to 4 take lessons 1 to 5, then it starts over, so ten rounds play each one
        // twice.
        StartStage(0, round % 5 + 1);
        const auto fiddle = [&] {
            if (isLeftAlone()) GiveUp("the lesson stands, and nothing says why" + Screen());
            if (!HasStepsLeft()) return true;
            const engine::Node* finger = Find("GuidePanel/fingerContent");
            // About half the time he presses where the finger is, held for 0.3 seconds; otherwise
            // anywhere, and every third of those presses becomes a drag on average.
            if (finger && random() % 2 == 0) {  // where he is shown, but slowly
                PressAt(engine::Camera::UI()->WorldToScreen(finger->position()));
                Wait(0.3f);
            } else {
                PressAt(anywhere());
                if (random() % 3 == 0) MoveTo(anywhere());
            }
            Release(0.05f);
            // False makes FollowUntil do what the guide shows before asking again, so random
            // clicks alternate with proper ones and the lesson can reach its end.
            return false;
        };
        ASSERT_TRUE(FollowUntil(fiddle, 300));
        // The clicks may have brought the battle to its end already.
        if (!GameMgr::Instance->gameOver()) EndLessonAtOnce();
        LeaveEndWindow();
    }
}

TEST_F(Tutorial, StepsThatCannotRunAreLoggedAndPassed) {
    LogIn();
    // Rows that are wrong in different ways, mixed with some that work: an unknown type, missing
    // parameters, and names that lead to nothing. The good ones show that the guide goes on after
    // the bad ones.
    SDBattleGuide::table.Read(R"([
        {"Id": "1101", "Frame": 2, "Type": "Juggle"},
        {"Id": "a", "Frame": -1, "Type": "AddGold", "Params": ["1"]},
        {"Id": "b", "Frame": 20, "Type": "SelectSubstrateGuide", "Params": ["-1", "IDS_Guide_Slot", "last"]},
        {"Id": "c", "Frame": 20, "Type": "ClickBtnGuide", "Params": ["nothing"]},
        {"Id": "d", "Frame": 20, "Type": "ShowDialogue", "Params": ["guide_odo"]},
        {"Id": "e", "Frame": 20, "Type": "ShowWindows", "Params": ["NoWindow"]},
        {"Id": "f", "Frame": 20, "Type": "ShowGuider", "Params": ["GuiderRight"]},
        {"Id": "g", "Frame": 20, "Type": "ShowTips", "Params": ["guide_tip", "IDS_Tip_1", "60000"]},
        {"Id": "h", "Frame": 20, "Type": "ShowDialogue", "Params": ["guide_odo", "IDS_Guide_Odo", "IDS_Tip_2"]},
        {"Id": "i", "Frame": 20, "Type": "ShowTextures", "Params": ["Gold"]},
        {"Id": "j", "Frame": 40, "Type": "ShowAutoDialogue", "Params": ["guide_odo", "IDS_Guide_Odo", "IDS_Tip_3", "2000"]},
        {"Id": "k", "Frame": 40, "Type": "DisableBtnGuide", "Params": ["exchange|IDS_Tip_4", "Rush"]},
        {"Id": "l", "Frame": 30, "Type": "DisableAction"}])");
    const auto lines = {"no known kind", "no dialogue", "no slot", "no click", "no page", "no window", "entries of 5"};
    // Announced before the lesson starts, because the lines are expected in the log from then on.
    for (const char* line : lines) Announce(line);
    Announce("Can not Find Guide Action");
    OpenChapter(1);
    Tap("Stage1_1");
    Tap("trainBtn", 0);
    ASSERT_TRUE(Sees("BattleUI"));
    // Replaces the guide of the running lesson with the rows above, in this order.
    BattleGuideMgr::Create().LoadAllBattleGuide({"a", "b", "c", "d", "e", "f", "g", "h", "i", "j", "k", "l"});

    // Turns the page of row h, the one dialogue in frame 20 that has all it needs; the rows of
    // frame 40 follow.
    Tap("GuidePanel/nextPage");
    for (const char* line : lines) EXPECT_TRUE(WasLogged(line)) << line;
    EXPECT_TRUE(Find("GuidePanel/Gold"));
    EXPECT_FALSE(Find("GuidePanel/dialogueContent") || Find("GuidePanel/tipsGo")) << "left over from the step before";
    EXPECT_TRUE(Shows("GuidePanel/content", "IDS_Tip_3"));
    EXPECT_TRUE(Gone("GuidePanel/dialogueContent", 2.1f)) << "it closes by itself";
    Tap("BattleUI/exchange");
    // In row k the text after the bar is the note shown for that button; Rush has none and is
    // simply refused.
    EXPECT_TRUE(Toast("IDS_Tip_4"));
    EXPECT_FALSE(BattleGuideMgr::instance->CheckBtnCanClick("Rush"));
    // Row l asks for frame 30 but stands behind those of frame 40, so its turn comes too late.
    EXPECT_TRUE(BattleGuideMgr::instance->CheckBtnCanClick("Wait")) << "a step whose frame has passed never runs";
    EXPECT_TRUE(BattleMoves());
    SkipBalance("it ends in a battle");
}

TEST_F(Tutorial, RisingGradesLeadToItsLastStep) {
    const auto winPromotion = [](int points) {
        AwaitBattle();
        // Set right before the victory, so that this one win crosses the limit: 299 leads past
        // 300, and 699 past 700.
        OnAccount([points](Server::Account& account) { account.info.integral = points; });
        EndBattle(BattleResult::Win);
        LeaveBattle();
        // Something has to cover the main screen first, for the gold is compared while it does.
        EXPECT_TRUE(Until([] { return !IsOnMainScreen(); }));
        int booked = 0;
        OnAccount([&](Server::Account& account) { booked = account.info.gold; });
        // The client must hold the server's sum already, even though the player cannot see it
        // being added.
        EXPECT_EQ(Accout::gold(), booked) << "a pop-up hides how it comes";
        ASSERT_TRUE(SeesPromotion());
    };
    NoMoreOffers();
    ArriveAtStep(GuideName::rankmode);
    ASSERT_TRUE(FollowUntil("MatchingPanel", 30));
    ASSERT_NO_FATAL_FAILURE(winPromotion(299));
    Tap("DanUpgradePanel/close", 2);
    EXPECT_FALSE(Find("GuidePanel")) << "the tavern is still shut";

    // The new patron grade opens the tavern, and the guide goes on from the step where it was
    // waiting.
    GainPatronExperience(50);
    ASSERT_TRUE(FollowUntil("TarvenPanel", patience));
    Tap("TarvenPanel/close");
    // The chapter was earned by the promotion before, but its step had to wait until the tavern's
    // was done.
    ASSERT_TRUE(FollowUntil("UnlockChapter", patience));
    ASSERT_TRUE(FollowUntil("BattleUI", 30));
    EXPECT_TRUE(Find("BattleUI/Rush"));
    EndLessonAtOnce();
    LeaveEndWindow();
    Tap("TrainingPanel_New/backBtn");
    EXPECT_EQ(UIGuideMgr::CurrentStep(), GuideName::herotest);

    GainPatronExperience(100);
    ASSERT_TRUE(FollowUntil("TowerPanel", patience));
    Tap("TowerPanel/backBtn");
    EXPECT_EQ(UIGuideMgr::CurrentStep(), GuideName::mercenary);
    BeginLadderMatch();
    ASSERT_NO_FATAL_FAILURE(winPromotion(699));
    Tap("DanUpgradePanel/goChallengeBtn");
    ASSERT_TRUE(FollowUntil("BattleUI", 30));
    EXPECT_TRUE(Find("BattleUI/MercenaryBtn"));
    // Entering this lesson completes the last step; it does not have to be won for that.
    EXPECT_TRUE(Accout::isGuideStepFinish());
    EndLessonAtOnce();
    LeaveEndWindow();
    EXPECT_FALSE(Find("GuidePanel"));
}

TEST_F(Tutorial, ALessonThatIsBegunRightAfterAVictoryCounts) {
    NoMoreOffers();
    PrepareNewcomers([](Server::Account& account) {
        // The grade already allows this step, so the finger would come by itself if it were given
        // the time.
        account.info.nextGuideStep = IdOf(GuideName::unlockrushhold);
        account.info.grade = 2;
        account.info.integral = 300;
    });
    Start();
    Tap("channelLoginBtn");
    ASSERT_TRUE(Sees("MainUIPanel"));
    ClosePopups();
    StartLadderBattle();
    EndBattle(BattleResult::Win);
    LeaveBattle();
    StartStage(2, 1);  // before the finger comes
    // Starting the lesson by hand has to complete the step just as following the finger would.
    EXPECT_EQ(UIGuideMgr::CurrentStep(), GuideName::herotest);
    EndLessonAtOnce();
    LeaveEndWindow();
}

TEST_F(Tutorial, ARiseOverSeveralGradesOpensAllAndTheLastStepsOutlastARestart) {
    ArriveAtStep(GuideName::tavernnormal);
    ClosePopups();
    EXPECT_FALSE(Find("Ranking_Mode/lockUI"));
    EXPECT_TRUE(Mentions("Tavern/lockUI", "2"));
    EXPECT_FALSE(Find("GuidePanel"));

    // All at once, so that the grades in between are never seen one by one and each of their
    // buttons must still open.
    GainPatronExperience(350);  // past two rows, and beyond the table
    for (const char* button : {"Tavern", "Adventure_Mode", "UnionButton"}) {
        EXPECT_FALSE(Find(std::string(button) + "/lockUI")) << button;
        EXPECT_FALSE(GuideUnlockMgr::Refuses(button)) << button;
    }

    struct Case {
        GuideName step;
        int vipGrade, grade, points;
        const char* button;
    };
    // The account is put at each late step with the grades it needs, and the finger has to point
    // at the button named. The last row stays last, because the lines after the loop follow its
    // finger into the battle.
    for (const Case& c : {Case{GuideName::tavernnormal, 2, 1, 0, "Tavern"},
                          {GuideName::herotest, 3, 2, 300, "HeroTest_Mode"},
                          {GuideName::mercenary, 3, 3, 700, "Training"},
                          {GuideName::unlockrushhold, 2, 2, 300, "Training"}}) {
        SCOPED_TRACE(EnumName(c.step));
        OnAccount([&](Server::Account& account) {
            account.info.nextGuideStep = IdOf(c.step);
            account.info.vipGrade = c.vipGrade;
            account.info.grade = c.grade;
            account.info.integral = c.points;
        });
        Restart();
        ASSERT_TRUE(Sees("GuidePanel/fingerContent"));
        // The finger has to lie on the button itself, apart from rounding.
        EXPECT_LT(glm::distance(Find("fingerContent")->position(), Find(c.button)->position()), 0.01f);
    }
    ASSERT_TRUE(FollowUntil("BattleUI", 30));
    EXPECT_EQ(UIGuideMgr::CurrentStep(), GuideName::herotest);
    SkipBalance("it ends in a battle");
}

TEST_F(Tutorial, LocksAndFingerFollowAnAcademyThatAnswersLate) {
    const auto seesWhatIsLearnt = [] {
        return Gone("CardButton/lockUI") && Gone("Ranking_Mode/lockUI") && Sees("GuidePanel/fingerContent");
    };
    // Without the academy's progress the client cannot know what has been learnt, so the locks
    // have to stay for now.
    Refuse<Progress>();
    ArriveAtStep(GuideName::upgradecard);
    EXPECT_TRUE(Find("CardButton/lockUI"));
    Tap("ShopButton");
    Tap("ShopPanel/backBtn");  // what was refused is asked for again
    EXPECT_TRUE(seesWhatIsLearnt());

    for (const GuideName step : {GuideName::openbox, GuideName::upgradecard, GuideName::rankmode}) {
        SCOPED_TRACE(EnumName(step));
        OnAccount([step](Server::Account& account) { account.info.nextGuideStep = IdOf(step); });
        // This time the answer comes, but long after the main window is there.
        Delay<Progress>(15'000);
        Restart();
        EXPECT_TRUE(Find("CardButton/lockUI"));
        // No finger before the answer, since it could point at a button that is still locked.
        EXPECT_FALSE(Sees("GuidePanel/fingerContent", 1));
        EXPECT_TRUE(seesWhatIsLearnt());
    }
}

TEST_F(Tutorial, AnyClickInTheTowersPanelEndsItsStep) {
    ArriveAtStep(GuideName::herotest);
    // Grades that open the tower. They are changed after the login, so the restart is needed for
    // the client to see them.
    OnAccount([](Server::Account& account) {
        account.info.vipGrade = 3;
        account.info.grade = 2;
        account.info.integral = 300;
    });
    Restart();
    ASSERT_TRUE(FollowUntil("TowerPanel", 30));
    EXPECT_EQ(UIGuideMgr::CurrentStep(), GuideName::herotest);
    // Even the way out counts as the click the step waits for.
    Tap("TowerPanel/backBtn");
    EXPECT_TRUE(Until([] { return UIGuideMgr::CurrentStep() != GuideName::herotest; }));
}

TEST_F(Tutorial, TheOldTrainingListLeadsToABattleAndItsEndWindow) {
    Set("scene", "Developer");
    LogIn();
    PressDeveloperButton("Old training");
    Wait(2);
    EXPECT_TRUE(Find("Training2/locked"));
    // The second training is still locked, so this tap must open nothing and leave the list usable
    // for the next one.
    Tap("TrainingPanel/Training2");
    Tap("TrainingPanel/help");
    Tap("HelpWindow/close");
    Tap("TrainingPanel/Training1");
    Reach("GuidePanel/nextPage");
    ASSERT_TRUE(FollowUntil("TrainningGameEnd"));
    EXPECT_TRUE(IsLessonWon());
    Tap("TrainningGameEnd/confirm");
    EXPECT_TRUE(Sees("TrainingPanel_New"));
    // The victory in the first training moves the old list on by one.
    EXPECT_EQ(Accout::nextTraining(), 1);
}

}  // namespace
}  // namespace ZQ
