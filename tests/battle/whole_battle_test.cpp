/*
 * Replays recorded battles and demands the same state after every frame, whichever player is the
 * own one, whether frames come singly or in bulk, and with or without a view. Play runs one battle
 * to its end, returns the state hashes and leaves the outcome in result, which the next Play
 * overwrites.
 */
#include <gmock/gmock.h>

#include <map>
#include <set>

#include "base/json.h"
#include "base/log.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_engine.h"
#include "battle/frame/player_command.h"
#include "battle/frame/record.h"
#include "battle/frame/server_game_mgr.h"
#include "battle/match/player.h"
#include "battle/view.h"
#include "data/static_data_loader.h"
#include "source_content.h"

namespace ZQ {

// Recorded battles of the starter content, from the first frame to the result. ./check compares them between builds.
struct WholeBattleTest : testing::TestWithParam<const char*>, Listener {
    WholeBattleTest() {
        StaticDataLoader::LoadAllJson();
        record = *FromJson<Record>(*LoadText(GetParam(), ".json"));
    }

    // Writes down all that it is told, and asks back for looks and tokens as a real one does.
    struct View : BattleView, UnitLook, BulletLook, BuildingLook {
        // Counts the look, then returns this one object, which serves as the look of every unit,
        // bullet and building.
        UnitLook& MakeLook(const Character&) override { return ++looks, *this; }
        BulletLook& MakeLook(const Bullet&) override { return ++looks, *this; }
        BuildingLook& MakeLook(const Building&) override { return ++looks, *this; }
        // The shared counter makes each token different and never 0.
        int BuffBegan(const SDBuff&) override { return ++looks; }
        int BeginEffects(const List<std::string>&) override { return ++looks; }
        void CommandRan(PlayerCommandType type, const Player& player, bool acted, int) override {
            if (acted) acts.insert({player.numberID(), type});
        }
        int looks = 0;
        std::set<std::pair<int, PlayerCommandType>> acts;
    };

    // The state after each frame. The battle stands still until `stall` frames are due, then catches up in one call.
    std::vector<std::uint64_t> Play(int ownNumberID, BattleView* view = nullptr, int stall = 1) {
        const auto battle = ServerGameMgr::Begin(record, ownNumberID, view);
        std::vector<std::uint64_t> states;
        // Added before the first Update, so that frame 0 is written down too.
        LockStepEngine::instance->OnFrameUpdateFinish.Add(this, [&](int) { states.push_back(battle->StateHash()); });
        for (long long time = 0; !battle->gameOver();)
            LockStepEngine::Update(time += stall * LockStepEngine::frameInterval());
        result = battle->result();
        return states;
    }

    // Members are built before the constructor's body runs, so the content is in place when tables
    // and record are loaded.
    const SourceContent content;
    Record record;
    BattleResult result = BattleResult::Default;
};

TEST_P(WholeBattleTest, GoesTheSameWayForEverybody) {
    std::vector<std::string> lines;
    const LogCapture capture([&](std::string_view line) { lines.emplace_back(line); });
    const auto states = Play(1);
    const BattleResult seenByTheFirst = result;
    // Frames count from 0, so a battle that ends in frame n leaves n + 1 states.
    EXPECT_EQ(static_cast<int>(states.size()), record.endFrame + 1);
    EXPECT_EQ(Play(1), states);
    // Up to 1000 frames run in one call. The battle must still stop at its end and add no states
    // after it.
    EXPECT_EQ(Play(1, nullptr, 1000), states);
    EXPECT_EQ(Play(2), states);
    // The result is told from the own player's side, and the last Play was player 2's. One must
    // win and the other lose, whichever it is; a draw fails.
    EXPECT_EQ(std::set({seenByTheFirst, result}), std::set({BattleResult::Win, BattleResult::Lose}));

    View view;
    EXPECT_EQ(Play(2, &view), states);
    EXPECT_GT(view.looks, 1000);
    // Two players with nine kinds of command each. Commands that did not act are not counted, and
    // repeated ones count once.
    EXPECT_EQ(view.acts.size(), 2u * 9) << "write the record anew: tools/duel.cpp";
    EXPECT_THAT(lines, testing::IsEmpty());
    EXPECT_EQ(ServerGameMgr().InitMgr(record), seenByTheFirst);
}

// Test names may not contain a slash, so the 7 characters of "Record/" are cut off.
INSTANTIATE_TEST_SUITE_P(Records, WholeBattleTest, testing::Values("Record/Duel", "Record/Computer"),
                         [](const auto& info) { return std::string(info.param).substr(7); });

}  // namespace ZQ
