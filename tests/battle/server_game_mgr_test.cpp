/*
 * Checks the JSON form of battle records and the verdict on a record when its battle is run again.
 * InitMgr plays the record to its end and compares the frame in which that came with the one that
 * the record claims.
 */
#include "battle/frame/server_game_mgr.h"

#include "base/json.h"
#include "battle/match/battle_mgr.h"
#include "test_battle.h"

namespace ZQ {

using ServerGameMgrTest = TestBattle;

TEST_F(ServerGameMgrTest, RecordsKeepTheirForm) {
    // Compared as text, so the order of the fields counts, and so does the null of an unset
    // battleID.
    EXPECT_EQ(ToJson(Record()), R"({"recordPlayerList":[],"randomSeed":0,"records":[],"keyFrameInterval":0,)"
                                R"("clientStartDelay":0,"endFrame":0,"battleID":null,"mainPlayerNumberID":0})");
    Record record;
    record.recordPlayerList.emplace_back(7, "Ann", 1500, 3, 0, 1);
    record.recordPlayerList[0].SetCards(R"(["1001","1002"])");
    record.recordPlayerList[0].SetDefaultCards("[]");
    record.records.emplace_back(12, 7, List<int>{3, 1001}, 0);
    const std::string text = ToJson(record);
    EXPECT_NE(text.find(R"([{"numberID":7,"nickname":"Ann","integral":1500,"portrait":3,"isAI":0,"seat":1,)"
                        R"("cards":["1001","1002"],"defaultCards":[]}])"),
              text.npos);
    EXPECT_NE(text.find(R"([{"executeFrame":12,"type":0,"numberID":7,"paramsList":[3,1001]}])"), text.npos);
    EXPECT_EQ(ToJson(*FromJson<Record>(text)), text);

    // Valid JSON, but a number and no list: the cards become absent and one line is logged.
    record.recordPlayerList[0].SetCards("1001");
    EXPECT_FALSE(record.recordPlayerList[0].cards.present());
    EXPECT_EQ(lines.size(), 1u);
}

TEST_F(ServerGameMgrTest, TellsWhetherARecordHolds) {
    struct Rules : BattleMgr {  // win in frame 100
        void Init() override {}
        void Update(int frame) override {
            if (frame == 100) GameOver(BattleResult::Win);
        }
    };
    SetBattle(R"("BattleType":"climbtower")");
    // The maker outlives this test, which is why it is taken back at the end.
    BattleMgr::SetMaker(BattleType::climbtower,
                        []() -> std::shared_ptr<BattleMgr> { return std::make_shared<Rules>(); });
    Record record = TwoPlayers();
    ServerGameMgr checker;
    // The battle ends in frame 100. A record that says 100 holds, -1 claims no frame and holds
    // too, and 101 is refused although the battle was won.
    for (const auto& [endFrame, result] :
         {std::pair{100, BattleResult::Win}, {-1, BattleResult::Win}, {101, BattleResult::Unbelievable}}) {
        record.endFrame = endFrame;
        EXPECT_EQ(checker.InitMgr(record), result);
        EXPECT_EQ(checker.battleEndFrame(), 100);
    }
    BattleMgr::SetMaker(BattleType::climbtower, nullptr);
}

TEST_F(ServerGameMgrTest, RefusesWhatCannotRun) {
    Record record = TwoPlayers();
    // Claims no end frame, so the refusal must come from the battle id or, further down, from the
    // empty player list.
    record.endFrame = -1;
    record.battleID = "2";
    EXPECT_EQ(ServerGameMgr().InitMgr(record), BattleResult::Unbelievable);
    record = TwoPlayers();
    record.recordPlayerList.clear();
    EXPECT_EQ(ServerGameMgr().InitMgr(record), BattleResult::Unbelievable);
    // A refused record must not leave a battle behind.
    EXPECT_EQ(FightCommonMgr::instance, nullptr);
}

}  // namespace ZQ
