/*
 * Checks what a breakthrough announces: the first of a battle, quick series, titles for summed
 * damage and the end of such a title. Break() plays one breakthrough from a new unit to its
 * removal and returns the announced ids, while the manager keeps its counts from call to call
 * until the next Begin(). Time stands still unless a test moves now, so the gaps between
 * breakthroughs are exact.
 */
#include "battle/frame/break_through_mgr.h"

#include "base/clock.h"
#include "battle/frame/battle_host.h"
#include "data/tables/general.h"
#include "test_battle.h"

namespace ZQ {

class BreakThroughMgrTest : public TestBattle {
protected:
    BreakThroughMgrTest() {
        TestBattle::view = &view;
        SetSteadyClock([this] { return now; });
        SDConstant::table.Read(R"([{"Id":"First_Blood_Ignore_Cards","Value":"002,003"}])");
        SDFirstBlood::table.Read(
            R"([{"Id":"first","Type":1,"Detail":50},{"Id":"two","Type":2,"Detail":2},{"Id":"three","Type":2,"Detail":3},)"
            R"({"Id":"three too","Type":2,"Detail":3},{"Id":"300","Type":3,"Detail":300,"Content":"title"},)"
            R"({"Id":"600","Type":3,"Detail":600},{"Id":"900","Type":3,"Detail":900},{"Id":"shut","Type":4}])");
    }
    ~BreakThroughMgrTest() override {
        // The battle belongs to the base class and would outlive view and now, so it has to go
        // first; the clock's lambda holds this and is dropped for the same reason.
        battle.reset();
        SetSteadyClock({});
    }

    // What a breakthrough of player 1 or 2 announces.
    std::string Break(int player, int damage, const char* card = "1001") {
        Character* unit = Unit(
            player, 5, 20, MakeCard(card, R"("HpFull":1,"ColliderSize":1,"BreakDamage":)" + std::to_string(damage)));
        view.story.clear();
        BreakThroughMgr::instance->CheckShutDown(*unit);
        unit->competitorTeam()->ResetCountDamage();
        BreakThroughMgr::instance->DoBreakthroughCheck(*unit);
        unit->ClearCharacterDirectly();
        return view.story;
    }

    struct View : BattleView {
        void Announce(const BreakThroughEffect& effect) override {
            story += effect.firstBloodID + (effect.shutDownState.empty() ? "" : "(" + effect.shutDownState + ")") + " ";
        }
        std::string story;
    } view;
    long long now = 1000000;
};

TEST_F(BreakThroughMgrTest, TheFirstCountsOnceAndNotForAll) {
    Begin();
    // Card 1002 has the ignored number 002, so it announces nothing and leaves the first to player
    // 2.
    EXPECT_EQ(Break(1, 1, "1002"), "");
    EXPECT_EQ(Break(2, 1), "first ");
    now += 60000;
    EXPECT_EQ(Break(1, 1), "");

    Begin();
    BreakThroughMgr::instance->SetFirstBloodDirty();
    EXPECT_EQ(Break(1, 1), "");
}

TEST_F(BreakThroughMgrTest, ASeriesLastsTenSecondsFromItsFirst) {
    Begin();
    Break(1, 1);
    now += 5000;
    EXPECT_EQ(Break(1, 1), "two ");
    EXPECT_EQ(Break(2, 1), "");  // each side has its own
    now += 4000;
    EXPECT_EQ(Break(1, 1), "three three too ");
    now += 3000;
    EXPECT_EQ(Break(1, 1), "");
    now += 61000;
    // The old series is long over, so this one begins another, and 10999 ms later the next still
    // counts as its second.
    EXPECT_EQ(Break(1, 1), "");
    now += 10999;
    EXPECT_EQ(Break(1, 1), "two ");
}

TEST_F(BreakThroughMgrTest, DamageEarnsTitlesThatTheOtherSideCanEnd) {
    Begin();
    Break(1, 200);
    std::string story;
    // The damage adds to the 200 from before: sums of 500, 700 and 1000 pass 300, 600 and 900, and
    // 1200 passes nothing new.
    for (const int damage : {300, 200, 300, 200}) {
        now += 60000;
        story += Break(1, damage) + "/";
    }
    EXPECT_EQ(story, "300 /600 /900 //");
    now += 60000;
    Break(2, 1);  // which has no text
    now += 60000;
    // Player 2 ended the sum as well: it starts again at 400, which earns the lowest title once
    // more.
    EXPECT_EQ(Break(1, 400), "300 ");
    now += 60000;
    EXPECT_EQ(Break(2, 1), "shut(title) ");
    now += 60000;
    EXPECT_EQ(Break(2, 1), "");
}

TEST_F(BreakThroughMgrTest, TheTowerAndACatchUpAnnounceNothing) {
    struct Host : BattleHost {
        bool isTowerClimb() const override { return tower; }
        bool multiPlayerMode() const override { return !tower; }
        bool tower = false;
    } host;
    for (const bool tower : {false, true}) {
        Begin();
        host.tower = tower;
        battle->host(&host);
        EXPECT_EQ(Break(1, 300), "");
        // The host ends with this test but the battle does not, so the battle must let go of it.
        battle->host(nullptr);
    }
}

TEST_F(BreakThroughMgrTest, AnEmptyTableAnnouncesNothing) {
    SDFirstBlood::table.Read("[]");
    Begin();
    EXPECT_EQ(Break(1, 10000) + Break(1, 1) + Break(2, 1), "");
}

}  // namespace ZQ
