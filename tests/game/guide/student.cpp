#include "guide/student.h"

#include "base/text.h"
#include "battle/frame/fight_common_mgr.h"
#include "engine/camera.h"
#include "engine/clock.h"
#include "engine/node.h"
#include "match/battle_steps.h"

namespace ZQ::Hand {
namespace {

engine::Vec2 PointOf(const Path& path) { return engine::Camera::UI()->WorldToScreen(Find(path)->position()); }

void DragBetween(engine::Vec2 from, engine::Vec2 to) {
    PressAt(from);
    MoveTo(to);
    Release();
}

// Each thing that the guide says is read, and so seen by the eye and in the pictures.
bool Reads(const Path& path) {
    if (!Find(path)) return false;
    Wait(1);
    if (!Find(path)) return false;
    static int count = 100;
    Picture(Str("guide_", ++count));
    return true;
}

}  // namespace

bool DoAsShown() {
    for (const char* way : {"GuidePanel/nextPage", "GuidePanel/windowGo/bgBtn", "KingDisplay/close"})
        if (Reads(way)) {
            TapAt(PointOf(way));
            return true;
        }
    if (Reads("GuidePanel/fingerContent")) {
        TapAt(PointOf("GuidePanel/fingerContent"));
    } else if (Reads("FingerSkill")) {
        DragBetween(PointOf("FingerSkill"), PointOf("FingerSkill/aim"));
    } else if (Reads("GuidePanel/DragView")) {
        const engine::Vec2 middle = PointOf("GuidePanel/DragView");
        DragBetween(middle + engine::Vec2(380, 0), middle - engine::Vec2(100, 0));
    } else {
        return false;
    }
    return true;
}

testing::AssertionResult FollowUntil(const std::function<bool()>& isThere, float seconds) {
    const double end = engine::Time().realNow + seconds;
    while (!isThere()) {
        if (engine::Time().realNow > end)
            return testing::AssertionFailure() << "the guide leads no further" << Screen();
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
