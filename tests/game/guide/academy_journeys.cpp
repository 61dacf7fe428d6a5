// The academy's chapters, and the proof that each of their stages can be won with three stars.

#include <iostream>
#include <map>
#include <set>

#include "base/files.h"
#include "base/json.h"
#include "base/text.h"
#include "battle/frame/commander_mgr.h"
#include "battle/frame/lock_step_engine.h"
#include "battle/frame/random_helper.h"
#include "battle/frame/time_mgr.h"
#include "battle/match/player_mgr.h"
#include "data/static_data_loader.h"
#include "data/tables/battle.h"
#include "data/tables/guide.h"
#include "data/tables/modes.h"
#include "game/account/accout.h"
#include "game/guide/scripted_opponent.h"
#include "game/match/game_mgr.h"
#include "game/modes/academy/sd_train_helper.h"
#include "game/modes/academy/war_academy_controller.h"
#include "guide/dabbler.h"
#include "guide/student.h"
#include "hand/stage.h"
#include "journey.h"
#include "match/battle_steps.h"
#include "net/messages/training.h"
#include "server/session.h"
#include "source_content.h"

namespace ZQ {
namespace {

namespace Training = Protocol::ServerInterFace::SceneConnector::TrainingHandler;

// The timed commands with which the battle that stands was won, as the player's own.
void QueueSolution() {
    using Solutions = std::map<std::string, std::vector<Command>>;
    // Read once and kept for the whole run. The key is the battle's id, the value its list of
    // commands.
    static const auto solutions = FromJson<Solutions>(*ReadWholeFile(SOURCE_DIR "/tests/game/guide/solutions.json"));
    // A battle without an entry makes at() throw, which fails the test. The loop works on copies,
    // so the kept table stays as it was read.
    for (Command command : solutions->at(FightCommonMgr::instance->sdBattle()->Id)) {
        // The number belongs to whoever was seated for this battle, so the one from the file
        // cannot be relied on.
        command.numberID = PlayerMgr::instance->ownPlayer()->numberID();
        CommanderMgr::instance->PushCommand(command);
    }
}

// ---- Rules and content

class AcademyRules : public testing::Test {
protected:
    // The content member is constructed before this body runs, so it is in place when the tables
    // are loaded.
    AcademyRules() { StaticDataLoader::LoadAllJson(); }
    // The account is static and would otherwise carry its grade into the next test.
    ~AcademyRules() override { Accout::Forget(); }

    // Without anybody watching; 0 when it is not won.
    static int StarsOf(const SDTraining& stage, const std::function<void()>& eachFrame) {
        // Plays a whole battle in a loop without real time: players are seated before Init, the
        // opponent's script is loaded after it, and eachFrame gets its turn before every step of
        // the engine. The stars then follow from the gold the own player has spent.
        const auto battle = FightCommonMgr::Create(stage.BattleId);
        const SDAIGuider& opponent = *SDAIGuider::GetElement(battle->sdBattle()->AIUser);
        // A fixed seed, so that the same commands lead to the same battle every time.
        RandomHelper::instance->InitWithSeed(1);
        ScriptedOpponent::SeatPlayers(opponent, "ann", 1);
        battle->Init();
        ScriptedOpponent::LoadScript(opponent);
        TimeMgr::instance->BeginLockStep(0);
        // No key frames are sent here, so the next one is put as far away as an int allows.
        LockStepEngine::SetNextKeyFrame(std::numeric_limits<int>::max());
        while (!battle->gameOver()) {
            eachFrame();
            // The time handed over is that of the following frame: in frame 7 it is 8 intervals.
            // The battle thus advances by its own count and not by the machine's speed.
            LockStepEngine::Update((LockStepEngine::curFrame() + 1) * LockStepEngine::frameInterval());
        }
        const bool isWon = battle->result() == BattleResult::Win || battle->result() == BattleResult::PerfectWin;
        // Zero stands for a lost battle, which keeps it apart from a victory with one star.
        return isWon ? SDTrainHelper::GetWarStageStars(PlayerMgr::instance->ownPlayer()->costGold(), stage) : 0;
    }

    SourceContent content;
};

TEST_F(AcademyRules, EveryPuzzleHasASolutionAndIsLostByDoingNothing) {
    for (const SDTraining& stage : SDTraining::GetDataList()) {
        // Chapter 0 is the prologue, which teaches and is no puzzle.
        if (stage.Chapter == 0) continue;
        bool isQueued = false;
        const auto solve = [&] {
            // The battle and its player exist only once StarsOf has set them up, so the solution
            // is pushed from inside the first frame. The exchange lets that happen once; the
            // commands carry their own times.
            if (!std::exchange(isQueued, true)) QueueSolution();
        };
        EXPECT_EQ(StarsOf(stage, solve), 3) << stage.Name;
        EXPECT_EQ(StarsOf(stage, [] {}), 0) << stage.Name;
    }
}

// It takes some hundred plans to tell two stages apart, and minutes to play them.
TEST_F(AcademyRules, EachPuzzleIsHarderThanTheOneBefore) {
    const int plans = ParseNumber<int>(Hand::Stage::arguments["plans"]).value_or(0);
    if (plans == 0) GTEST_SKIP() << "tools/journey Harder plans=300";
    // One more than can be won, so that even a first stage won by all plans passes the comparison.
    int winsBefore = plans + 1;
    for (const SDTraining& stage : SDTraining::GetDataList()) {
        if (stage.Chapter == 0) continue;
        int wins = 0;
        // Every stage meets the same seeds with a fresh Dabbler for each, so the counts can be
        // compared.
        for (int seed = 1; seed <= plans; ++seed) wins += StarsOf(stage, Dabbler(seed)) > 0;
        std::cout << stage.Name << ": " << wins << " wins of " << plans << std::endl;
        // The exchange hands out the count of the stage before and stores this one. With 300 plans
        // the first stage is held against 301; if it has 180 wins, the next needs fewer than 180,
        // and a tie fails.
        EXPECT_LT(wins, std::exchange(winsBefore, wins)) << stage.Name;
    }
}

TEST_F(AcademyRules, ThePrologueUsesEveryKindOfStepAndNoneComesTooLate) {
    std::set<std::string> kinds;
    for (const SDTraining& stage : SDTraining::GetDataList()) {
        int frame = 1;
        for (const std::string& id : stage.paramsList) {
            const SDBattleGuide* step = SDBattleGuide::GetElement(id);
            ASSERT_TRUE(step) << id;
            if (stage.Chapter == 0) kinds.insert(step->Type);
            if (step->Frame >= 0) {
                // The frame kept is the highest so far. After 1 and 60 another 60 passes, but a 40
                // would be compared with 60 and fail. Steps with a negative frame take no part.
                EXPECT_GE(step->Frame, std::exchange(frame, std::max(frame, step->Frame))) << id;
            }
        }
    }
    // A new kind of step has to appear in the prologue and be counted here.
    EXPECT_EQ(kinds.size(), 26u);
}

TEST_F(AcademyRules, StarsFollowTheGoldSpent) {
    SDTraining stage;
    stage.StarParam = {"100", "200"};
    // Both limits still belong to the better rating: 100 gives three stars, 101 two, and 201 one.
    for (const auto& [gold, stars] : {std::pair{0, 3}, {100, 3}, {101, 2}, {200, 2}, {201, 1}})
        EXPECT_EQ(SDTrainHelper::GetWarStageStars(gold, stage), stars) << gold;
}

TEST_F(AcademyRules, StagesAndChaptersOpenInTheirOrder) {
    WarAcademyModel model;
    // Stage 3 is left out and the chapters are out of order on purpose. Stage 3 is locked because
    // it was not sent, and stage 4 is open because the entry before it in the list, stage 2, is
    // finished.
    model.SetProgress(*FromJson<WarAcademyModel::Progress>(R"({"chapterList": [
        {"chapter": 0, "stageData": [{"stage": 1}, {"stage": 2, "isFinished": 1}, {"stage": 4}, {"stage": 5}]},
        {"chapter": 3, "stageData": [{"stage": 1}]},
        {"chapter": 2, "stageData": [{"stage": 1}]},
        {"chapter": 1, "stars": 1, "stageData": [{"stage": 1, "stars": 1}]}]})"));
    const auto finish = [&](int chapter, int stage, int stars) {
        model.FinishTraining(*model.GetStageData(chapter, stage)->traning, stars);
    };
    using enum WarStageState;
    Accout::SetGrade(1);
    for (const auto& [stage, state] :
         {std::pair{1, NotClearance}, {2, Finished}, {3, Locked}, {4, NotClearance}, {5, Locked}})
        EXPECT_EQ(model.CheckWarStageState(0, stage), state) << stage;
    EXPECT_EQ(model.CheckWarStageState(1, 1), Locked);

    // Finishing the last stage is enough to open the next chapter, even with stages 1 and 4 still
    // to do.
    finish(0, 5, 1);
    EXPECT_EQ(model.CheckWarStageState(1, 1), NotClearance);
    EXPECT_EQ(model.CheckWarStageState(2, 1), Locked);
    EXPECT_EQ(model.GetMaxFinishedChapterData()->chapter, 0) << "two lessons are left";
    finish(0, 1, 1);
    finish(0, 4, 1);
    EXPECT_EQ(model.GetMaxFinishedChapterData()->chapter, 1);

    finish(1, 1, 3);
    // A worse repeat changes nothing. The chapter began with one star, and its total is the best
    // result, 3, and not a sum of attempts.
    finish(1, 1, 1);
    EXPECT_EQ(model.GetChapterData(1)->totalStars, 3);

    Accout::ResetLastGrade();
    EXPECT_EQ(model.CheckIfUnlockNewChapter(), -1);
    // The grade jumps from 1 to 3. Chapter 3 stands before chapter 2 in the progress above, and so
    // it is the one reported.
    Accout::SetGrade(3);
    EXPECT_EQ(model.CheckIfUnlockNewChapter(), 3) << "the first in the server's order";
}

// ---- Journeys

using Academy = Journey;

// Counts what is found under that path, so a cell without stars gives 0.
int StarsOn(const std::string& cell) { return static_cast<int>(FindAll(cell + "/starList").size()); }

TEST_F(Academy, StarsAreImprovedAndTheirAwardIsClaimedOnce) {
    LogIn();
    Tap("Training");
    EXPECT_TRUE(Shows("chapterLabel", "IDS_Chapter_1"));
    EXPECT_TRUE(Shows("Stage1_1/cardNumLabel", "x 5"));
    EXPECT_FALSE(CanTouch("Stage1_2"));
    Tap("Stage1_1");
    EXPECT_EQ(FindAll("CheckpointWindow/AwardCell").size(), 2u);
    Hold("CheckpointWindow/AwardCell");
    EXPECT_TRUE(Shows("CheckpointWindow/awardNameLabel", "IDS_Card_011"));
    Release();
    Tap("CheckpointWindow/closeBtn");

    StartStage(1, 1);
    // Spending this much costs stars, which leaves something for the second attempt to improve.
    PlayerMgr::instance->ownPlayer()->SpendGold(5000);
    EndLessonAtOnce();
    EXPECT_TRUE(Find("WarAcademyEndUI/firstClearanceTips"));
    Tap("WarAcademyEndUI/onceAgainBtn");
    Reach("GuidePanel/nextPage");
    // Queued after the restart, because the commands are meant for the battle that stands now.
    QueueSolution();
    ASSERT_TRUE(FollowUntil("WarAcademyEndUI"));
    EXPECT_FALSE(Find("WarAcademyEndUI/firstClearanceTips"));
    LeaveEndWindow();
    EXPECT_EQ(StarsOn("Stage1_1"), 3);
    EXPECT_TRUE(Shows("totalStarsLabel", "3/9"));
    EXPECT_FALSE(Find("Stage1_1/awardObj"));
    Tap("Stage1_1");
    EXPECT_TRUE(Find("alreadyGottenSprite"));
    Tap("CheckpointWindow/closeBtn");
    Tap("getStarAwardBtn");
    EXPECT_FALSE(CanTouch("getAwardBtn"));
    Tap("WarAcademyStarAwardUI/closeBtn");

    // Three stars from each of the other two stages complete the nine that the award asks for.
    for (const int stage : {2, 3}) {
        StartStage(1, stage);
        EndLessonAtOnce();
        LeaveEndWindow();
    }
    Tap("getStarAwardBtn");
    // The first claim is refused and must leave the button usable, for the second tap is the one
    // that succeeds.
    Refuse<Training::GetTrainingChapterStarAward>("IDS_Common_ServerBusy");
    Tap("getAwardBtn");
    EXPECT_TRUE(Toast("IDS_Common_ServerBusy"));
    Tap("getAwardBtn");
    Tap("ItemPanel/back");
    Tap("getStarAwardBtn");
    EXPECT_EQ(FindAll("WarAcademyStarAwardUI/numLabel").size(), 2u);
    EXPECT_TRUE(Shows("getAwardLabel", "IDS_Already_Gotten_Award"));
    EXPECT_FALSE(CanTouch("getAwardBtn"));
}

TEST_F(Academy, APromotionOpensAChapterWithItsEffectOnce) {
    // One point short of 300, so that a single victory brings the promotion.
    LogIn([](Server::Account& account) { account.info.integral = 299; });
    OpenChapter(0);
    // The prologue is the first chapter and is not rated, so it has no way to the left, no award
    // and no stars.
    EXPECT_FALSE(Find("leftBtn") || Find("starAwardObj") || Find("Stage0_1/starObj"));
    Picture("prologue");
    OpenChapter(3);
    EXPECT_FALSE(Find("rightBtn"));
    EXPECT_TRUE(Mentions("lockLabel", "3"));
    Picture("locked");
    Tap("TrainingPanel_New/helpBtn");
    Tap("HelpWindow/close");

    Tap("goBattleBtn");
    Tap("ArenaUIPanel/startBattle");
    AwaitBattle();
    EndBattle(BattleResult::Win);
    LeaveBattle();
    Tap("DanUpgradePanel/goChallengeBtn", 1.5f);
    EXPECT_TRUE(Find("UnlockChapter"));
    Picture("opened");
    EXPECT_TRUE(CanTouch("Stage2_1"));
    EXPECT_TRUE(Gone("UnlockChapter", 3));
    // Leaving the chapter and coming back must not play the effect a second time.
    Tap("leftBtn");
    Tap("rightBtn");
    EXPECT_FALSE(Find("UnlockChapter"));
}

TEST_F(Academy, ARefusedReportOpensTheResultAndALostOnePaysOnce) {
    LogIn();
    const int gold = Accout::gold();
    StartStage(1, 1);
    // Set up before the lesson ends, since its end is what sends the report.
    Refuse<Training::FinishTrainingStep>("IDS_Common_ServerBusy");
    EndLessonAtOnce();
    EXPECT_TRUE(Toast("IDS_Common_ServerBusy"));
    EXPECT_FALSE(Find("WarAcademyEndUI/starObj"));

    Tap("WarAcademyEndUI/onceAgainBtn");
    Reach("GuidePanel/nextPage");
    LoseReply<Training::FinishTrainingStep>();  // so that the client gives the connection up, and asks again
    EndLessonAtOnce();
    EXPECT_TRUE(Shows("WarAcademyEndUI/gold", "100"));
    LeaveEndWindow();
    // The gold was read before the refused attempt, so exactly one payment may lie in between,
    // although the report was sent more than once.
    EXPECT_EQ(Accout::gold(), gold + 100);
    EXPECT_EQ(StarsOn("Stage1_1"), 3);

    StartStage(1, 2);
    EndLessonAtOnce();
    EXPECT_TRUE(Shows("WarAcademyEndUI/timeKeys", "1"));
    LeaveEndWindow();
}

}  // namespace
}  // namespace ZQ
