/*
 * Drives the client by doing what the guide points at until a condition holds or the time is up.
 * The other helpers use this and plain taps to bring the game to a known place: a lesson that has
 * begun, its end window, or the main screen.
 */
#include "guide/student.h"

#include "base/text.h"
#include "battle/frame/fight_common_mgr.h"
#include "engine/clock.h"
#include "hand/finger.h"

namespace ZQ::Hand {

testing::AssertionResult FollowUntil(const std::function<bool()>& isThere, float seconds) {
    const double end = engine::Time().realNow + seconds;
    while (!isThere()) {
        // Measured in real time, so that a stopped game clock cannot keep the loop alive.
        if (engine::Time().realNow > end)
            return testing::AssertionFailure() << "the guide leads no further" << Screen();
        // Time passes here only when the guide shows nothing to do.
        if (!DoAsShown()) Frame(0.1f);
    }
    return testing::AssertionSuccess();
}

testing::AssertionResult FollowUntil(const Path& seen, float seconds) {
    return FollowUntil([&] { return Find(seen) != nullptr; }, seconds) << "\nnot to " << seen.text;
}

void StartAsNewcomer() {
    Set("guideDone", "0");
    Start();
    Tap("channelLoginBtn");
    Reach("GuidePanel/nextPage");
}

void OpenChapter(int chapter) {
    // From any chapter: first leftwards until it is found or the row ends, then rightwards.
    if (!Find("TrainingPanel_New")) Tap("MainUIPanel/Training");
    while (!Find(Str("Chapter", chapter)) && Find("TrainingPanel_New/leftBtn")) Tap("TrainingPanel_New/leftBtn");
    while (!Find(Str("Chapter", chapter))) Tap("TrainingPanel_New/rightBtn");
}

void StartStage(int chapter, int stage) {
    OpenChapter(chapter);
    Tap(Str("Stage", chapter, "_", stage));
    Tap("CheckpointWindow/trainBtn");
    Reach("GuidePanel/nextPage");
}

void EndLessonAtOnce(bool isWon) {
    FightCommonMgr::instance->GameOver(isWon ? BattleResult::Win : BattleResult::Lose);
    EXPECT_TRUE(FollowUntil("WarAcademyEndUI", patience));
}

void LeaveEndWindow() {
    Tap("WarAcademyEndUI/confirm");
    while (Find("TrainningGetNewCard")) Tap("TrainningGetNewCard/bgBtn");
    EXPECT_TRUE(Sees("MainSceneRoot"));
    EXPECT_TRUE(Gone("LoadUI"));
    Wait(aMoment);
}

}  // namespace ZQ::Hand
