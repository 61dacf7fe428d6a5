/*
 * Lets SimpleAI play for player 2 on tiny maps and checks when it first builds and on which slot.
 */
#include "battle/frame/simple_ai.h"

#include "battle/frame/card_data_mgr.h"
#include "battle/match/building.h"
#include "battle/match/sub_strate_group_data.h"
#include "test_battle.h"

namespace ZQ {

class SimpleAITest : public TestBattle {
protected:
    SimpleAITest() {
        SetBattle(R"("BattleType":"oneVersusOne","GoldOrigin":1000)");
        MakeCard("1001", R"("HpFull":100,"ColliderSize":1,"Cost":75,"Seat":1)");
    }

    // What player 2's opponent has built on such a map in its first ten seconds: "slot card".
    std::string BuiltOn(const std::string& map, int seed) {
        SetMap(map);
        Record record = TwoPlayers();
        record.randomSeed = seed;
        record.recordPlayerList[1].cards = {"1001"};
        Begin(record);
        CardDataMgr::instance->InitPlayerCards();
        // Nothing here holds the AI after this line, so Register has to keep it alive.
        std::make_shared<SimpleAI>(PlayerMgr::instance->GetPlayerByNumberID(2))->Register();
        Run(80);
        EXPECT_EQ(Built(), "") << "it takes its time";
        Run(101);
        return Built();
    }
    static std::string Built() {
        std::string all;
        // Entries are joined without a separator, so a second building spoils the comparison as
        // well.
        for (const auto& slot : SubStrateGroupData::allSubStrate())
            if (const Building* building = slot->currentBuilding())
                all += std::to_string(slot->id()) + " " + building->cardData().Id;
        return all;
    }
};

TEST_F(SimpleAITest, OpensOnAnInnerSlot) {
    // Counted from 0, the cell in row 1, column 2 is the one 2 with a 2 on all four sides, and its
    // slot is 1002. Twenty seeds show that chance does not change this choice.
    for (int seed = 0; seed < 20; ++seed) EXPECT_EQ(BuiltOn("1,2,2,2\n1,2,2,2\n1,2,2,2", seed), "1002 1001");
    EXPECT_EQ(BuiltOn("1,2\n1,2", 1), "1 1001");  // none is inside
    // No cell is a 2, so there is no slot to build on.
    EXPECT_EQ(BuiltOn("1,1\n1,1", 1), "");
}

}  // namespace ZQ
