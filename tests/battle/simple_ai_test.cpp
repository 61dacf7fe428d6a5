#include "battle/frame/simple_ai.h"

#include "battle/frame/card_data_mgr.h"
#include "battle/match/sub_strate_group_data.h"
#include "test_battle.h"

namespace ZQ {

class SimpleAITest : public TestBattle {
protected:
    struct Opponent : AIBase {
        using AIBase::AIBase;
        void Open() override { openedAt = LockStepEngine::curFrame(); }
        int slot() const { return _firstSubstrate ? _firstSubstrate->id() : -1; }
        int openedAt = -1;
    };
    // Player 2's opponent on such a map.
    std::shared_ptr<Opponent> On(const std::string& map, int seed) {
        SetMap(map);
        Record record = TwoPlayers();
        record.randomSeed = seed;
        Begin(record);
        auto opponent = std::make_shared<Opponent>(PlayerMgr::instance->GetPlayerByNumberID(2));
        opponent->Register();
        return opponent;
    }
};

TEST_F(SimpleAITest, OpensOnAnInnerSlot) {
    for (int seed = 0; seed < 20; ++seed) {
        const auto opponent = On("1,2,2,2\n1,2,2,2\n1,2,2,2", seed);
        EXPECT_EQ(opponent->slot(), 1002);
        Run(181);
        EXPECT_GE(opponent->openedAt, 80);
        EXPECT_LE(opponent->openedAt, 180);
    }
    EXPECT_EQ(On("1,2\n1,2", 1)->slot(), 1);  // none is inside
    EXPECT_EQ(On("1,1\n1,1", 1)->slot(), -1);
    Run(181);
}

}  // namespace ZQ
