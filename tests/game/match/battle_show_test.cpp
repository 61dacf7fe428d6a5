// The show of two scripted players: it goes on by itself, and keys steer it.

#include <gmock/gmock.h>

#include "base/setting.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_engine.h"
#include "engine/clock.h"
#include "engine/input.h"
#include "engine/node.h"
#include "engine/widget.h"
#include "game/app/start_game.h"
#include "source_content.h"
#include "temp_home.h"

namespace ZQ {
namespace {

// Runs the whole game in its scripted show and measures it by the battle frames that pass and the
// headline on screen. The constructor sets scene and seed before StartGame and returns once a
// battle exists. The destructor ends the game first, then puts the settings back for later tests;
// home and content, being members, outlive both steps.
class BattleShows : public testing::Test {
protected:
    BattleShows() {
        SetSetting("scene", "Show");
        SetSetting("seed", "7");
        StartGame();
        while (!FightCommonMgr::instance) Frames(1);
    }
    ~BattleShows() override {
        EndGame();
        SetSetting("scene", "Start");
        SetSetting("seed", "");
    }

    static void Frames(int count) {
        // 40 of these make one second, in which a battle at normal speed advances 20 frames.
        for (int i = 0; i < count; ++i) engine::Engine::Frame(0.025f);
    }
    static int Press(const char* key, int frames) {
        const int before = LockStepEngine::curFrame();
        engine::Input::KeyDown(key);
        Frames(frames);
        return LockStepEngine::curFrame() - before;
    }

    TempHome home;
    SourceContent content;
};

TEST_F(BattleShows, StandStepAndHurry) {
    Frames(40);
    // The speed carries over from one key to the next, so the order of these presses matters.
    EXPECT_NEAR(Press("Up", 40), 40, 1) << "twice as fast";
    EXPECT_NEAR(Press("Down", 40), 20, 1);
    EXPECT_EQ(Press("Space", 40), 0);
    // Still halted: one press moves one battle frame, however long the wait.
    EXPECT_EQ(Press("Right", 40), 1);
    EXPECT_EQ(Press("Right", 40), 1);
    EXPECT_NEAR(Press("Space", 40), 20, 1);
}

TEST_F(BattleShows, GoOnWithTheNextBattle) {
    const auto headline = [] {
        const engine::Node* node = engine::Node::Find("headline");
        return node ? node->Get<engine::Label>()->text() : "";
    };
    int seconds = 0;
    // Each pass is one second of game time; the limit ends the loop if the battle never does.
    for (; !FightCommonMgr::instance->gameOver() && seconds < 600; ++seconds) Frames(40);
    EXPECT_EQ(seconds, 228) << "as `duel first=7` says";
    Frames(2);
    EXPECT_EQ(headline(), "Anna wins!");
    Frames(9 * 40);
    EXPECT_FALSE(FightCommonMgr::instance->gameOver());
    EXPECT_EQ(headline(), "Neck and neck");
}

}  // namespace
}  // namespace ZQ
