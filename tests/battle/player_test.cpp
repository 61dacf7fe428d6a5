/*
 * Plays the part of a player who builds, upgrades, sells, chats and releases skill cards, and
 * checks what is allowed and what it costs. The constructor writes a map, a battle and a few unit
 * cards with round prices, so expected gold can be summed up by hand. Some tests call the player
 * directly and others go through commands. Waves matter in several of them: Run(11) covers frames
 * 0 to 10 and so includes the first one, which unlocks heroes and uses up what was paid for a
 * slot.
 */
#include "battle/match/player.h"

#include "battle/frame/commander_mgr.h"
#include "battle/frame/player_command.h"
#include "battle/match/battle_mgr.h"
#include "battle/match/battle_report_mgr.h"
#include "battle/match/building_mgr.h"
#include "battle/match/sub_strate_group_data.h"
#include "data/tables/skills.h"
#include "test_battle.h"

namespace ZQ {

// Slots of player 1 in row 3, columns 4 to 6, of player 2 in column 34. A wave comes every 10 frames, salary never.
class PlayerTest : public TestBattle {
protected:
    static constexpr int SLOT = 3004, SECOND = 3005, THIRD = 3006, OTHERS = 3034;

    PlayerTest() {
        std::map<int, std::string> cells = {{SLOT, "1"},   {SECOND, "1"}, {THIRD, "1"},
                                            {OTHERS, "2"}, {5002, "9"},   {5037, "10"}};
        std::string text;
        // A slot's number is row * 1000 + column. Cells missing from the map of cells become empty
        // strings, commas go between columns and line breaks between rows, with nothing after the
        // last cell.
        for (int row = 0; row < 12; ++row)
            for (int column = 0; column < 40; ++column)
                text += cells[row * 1000 + column] + (column < 39 ? "," : row < 11 ? "\n" : "");
        SetMap(text);
        // No salary is paid, so gold changes through building, upgrading and selling alone.
        SetBattle(R"("BattleType":"oneVersusOne","SpawnTime":[500],"GoldPerSecond":[0],"MaxPopulation":[2],)"
                  R"("GoldOrigin":1000,"CrystalOrigin":10,"CrystalCardId":"1010","HeroUnlockRound":1,)"
                  R"("SpeedUpCD":1000,"ChangeCD":500,"LansquenetCardId":["1007"])");
        const std::string unit = R"("HpFull":100,"WalkSpeed":1,"ColliderSize":1,"AttackDistance":1000,)";
        MakeCard("1001", unit + R"("Cost":75,"Seat":1,"CidAdvanceUnlock":["1002"])");
        MakeCard("1002", unit + R"("Cost":151,"Seat":1)");
        MakeCard("1006", unit + R"("Cost":200,"Seat":7)");
        MakeCard("1007", unit + R"("Cost":90,"Lansquenet":1)");
        MakeCard("1008", unit + R"("Cost":10,"BasicCard":1)");
        MakeCard("1009", unit + R"("Cost":0)");
        MakeCard("1010",
                 R"("CardType":"crystal","Cost":100,"AttackBase":3,"AttackCd":200,"CidAdvanceUnlock":["2010"])");
        MakeCard("2010", R"("CardType":"crystal","Cost":500,"AttackBase":5,"AttackCd":200)");
        TestBattle::view = &view;
        Record record = TwoPlayers();
        // The first player brings the mercenary card and the second does not, which a test below
        // relies on.
        record.recordPlayerList[0].cards = {"1007"};
        Begin(record);
    }
    // Members of a derived class are destroyed before those of its base, so without this the
    // battle would outlive the view that it points to.
    ~PlayerTest() override { battle.reset(); }  // before its view

    static Player& player(int number) { return *PlayerMgr::instance->GetPlayerByNumberID(number); }
    static Player& own() { return player(1); }

    struct View : BattleView {
        void Note(const Player& player, const std::string& textID) override {
            // The player's number goes in front of the text, so that a test can see whose note it
            // was.
            notes += std::to_string(player.numberID()) + textID + " ";
        }
        UnitLook& MakeLook(const Character& unit) override {
            // Remembers the unit made last, as ReleaseSkill does not hand out the one it creates.
            lastUnit = &unit;
            return BattleView::MakeLook(unit);
        }
        void Chat(const Player&, int messageID) override { chat.push_back(messageID); }
        std::string notes;
        std::vector<int> chat;
        const Character* lastUnit = nullptr;
    } view;
};

TEST_F(PlayerTest, BuildsWhatItMayAndPays) {
    EXPECT_FALSE(own().CreateBuilding(SLOT, "1008"));  // basic
    EXPECT_FALSE(own().CreateBuilding(SLOT, "1009"));  // without a price
    EXPECT_FALSE(own().CreateBuilding(SLOT, "1077"));  // no such card
    EXPECT_FALSE(own().CreateBuilding(9009, "1001"));  // no such slot
    EXPECT_FALSE(own().CreateBuilding(OTHERS, "1001"));
    EXPECT_FALSE(own().CreateBuilding(SLOT, "1006"));
    EXPECT_EQ(view.notes, "1IDS_CanNotBuildHero ");  // before the first wave
    EXPECT_EQ(own().gold(), 1000);

    EXPECT_TRUE(own().CreateBuilding(SLOT, "1001"));
    EXPECT_FALSE(own().CreateBuilding(SLOT, "1001"));
    EXPECT_EQ(own().gold(), 925);
    // A building takes one place whatever its "Seat" says: the hero with 7 seats below also adds
    // just one.
    EXPECT_EQ(own().population(), 1);
    Run(11);
    EXPECT_TRUE(own().CreateBuilding(SECOND, "1006"));
    EXPECT_FALSE(own().CheckHeroCanBuild("1006"));
    EXPECT_FALSE(own().CreateBuilding(THIRD, "1001"));  // the second place was the last
    EXPECT_TRUE(own().CreateBuilding(THIRD, "1007"));   // a mercenary needs none
    EXPECT_EQ(own().population(), 2);
    EXPECT_EQ(own().costGold(), 75 + 200 + 90);
    EXPECT_EQ(own().gold(), 1000 - own().costGold());

    view.notes.clear();
    EXPECT_FALSE(player(2).CreateBuilding(OTHERS, "1007"));  // which he did not bring
    EXPECT_TRUE(player(2).CreateBuilding(OTHERS, "1006"));
    EXPECT_EQ(view.notes, "");  // only the own player reads notes
    EXPECT_TRUE(own().SoldBuilding(SLOT));
    // The sale has freed both the slot and a place in the population, so the rule of one hero is
    // all that stands in the way.
    EXPECT_FALSE(own().CreateBuilding(SLOT, "1006"));
    EXPECT_EQ(view.notes, "1IDS_OneHero ");
}

TEST_F(PlayerTest, GetsBackWhatNoWaveUsedAndOnceAllOfIt) {
    const auto refund = [this](int slot) { return SubStrateGroupData::Find(slot)->GetCostOncurrentBuliding(); };
    own().CreateBuilding(SLOT, "1001");
    own().CreateBuilding(SECOND, "1001");
    Run(11);
    EXPECT_FALSE(own().UpgradeBuilding(SLOT, "1006"));  // no branch of that card
    EXPECT_FALSE(player(2).UpgradeBuilding(SLOT, "1002"));
    EXPECT_TRUE(own().UpgradeBuilding(SLOT, "1002"));
    // A wave has already used the first 75, yet the refund is still complete, because this player
    // has not sold anything so far.
    EXPECT_EQ(refund(SLOT), 75 + 151);

    EXPECT_FALSE(player(2).SoldBuilding(SECOND));
    EXPECT_TRUE(own().SoldBuilding(SECOND));
    EXPECT_FALSE(own().SoldBuilding(SECOND));
    // The 75 for the second slot came back whole. From this sale on, soldCharacter is true and
    // refunds shrink.
    EXPECT_EQ(own().gold(), 1000 - 75 - 151);
    EXPECT_EQ(own().population(), 1);
    EXPECT_TRUE(own().soldCharacter());
    // Half of 75 is 37 with the fraction dropped. The upgrade was paid after the wave and still
    // counts in full.
    EXPECT_EQ(refund(SLOT), 37 + 151);  // of what a wave used, half
    Run(10);
    // The wave of frame 20 has used the upgrade too, and half of 151 is 75. Later waves take
    // nothing more off.
    EXPECT_EQ(refund(SLOT), 37 + 75);
    Run(10);
    EXPECT_EQ(refund(SLOT), 37 + 75);
    EXPECT_TRUE(own().CreateBuilding(THIRD, "1001"));
    EXPECT_EQ(refund(THIRD), 75);
    // The start gold of 1000 counts as gained, the refund does not.
    EXPECT_EQ(BattleReportMgr::instance->GetOrCreatePlayerReport(1).goldCount(), 1000);  // no refund is a gain
}

TEST_F(PlayerTest, MercenariesLeaveTheirSlotWithTheirOnlyUnit) {
    own().CreateBuilding(SLOT, "1007");
    own().CreateBuilding(SECOND, "1001");
    Run(11);
    // The mercenary's building is still in the list right after the wave that sent out its unit.
    EXPECT_EQ(BuildingMgr::instance->buildingList().size(), 2u);
    EXPECT_EQ(CharacterMgr::instance->GetAllCharacter().size(), 2u);
    Run(11);
    EXPECT_EQ(BuildingMgr::instance->GetBuildingCardID(SLOT), "");
    // The second wave adds a unit from the ordinary building and none from the mercenary's slot.
    // The gold checked below shows that the slot was emptied without a refund.
    EXPECT_EQ(CharacterMgr::instance->GetAllCharacter().size(), 3u);
    EXPECT_EQ(own().gold(), 1000 - 90 - 75);
}

TEST_F(PlayerTest, CrystalsGrowAndBringMore) {
    EXPECT_EQ(own().crystal(), 10);
    Run(5);  // frames 0 to 4
    // A gain of 3 is due every 200 ms, or 4 frames, and the first one comes in frame 4 rather than
    // in frame 0.
    EXPECT_EQ(own().crystal(), 13);
    int told = 0;
    own().OnCrystalUpgraded.Add(this, [&] { ++told; });
    EXPECT_TRUE(own().UpgradeCrystal());
    EXPECT_EQ(own().crystalCardID(), "2010");
    // The price is the "Cost" of the card that is left, 100, not the 500 of the card that is
    // reached.
    EXPECT_EQ(own().gold(), 900);
    EXPECT_FALSE(own().UpgradeCrystal());  // the top level
    EXPECT_EQ(told, 1);
    Run(4);
    // The better card brings 5 at the next gain, 13 + 5 = 18.
    EXPECT_EQ(own().crystal(), 18);
    EXPECT_EQ(BattleReportMgr::instance->GetOrCreatePlayerReport(1).crystalCount(), 18);
}

TEST_F(PlayerTest, RushAndWaitShareTheirPause) {
    // Builds a command and executes it on the spot, so that the result tells whether the player
    // was allowed to do it.
    const auto run = [this](PlayerCommandType type) {
        return CommanderMgr::GenerateCommand({0, 1, {}, static_cast<int>(type)})->Execute();
    };
    // Neither command is accepted before the first frame has run.
    EXPECT_FALSE(run(PlayerCommandType::Rush));
    EXPECT_FALSE(run(PlayerCommandType::RefreshCard));
    Run(1);
    EXPECT_TRUE(run(PlayerCommandType::Rush));
    // Refreshing has a pause of its own, so the rush just before does not hold it up.
    EXPECT_TRUE(run(PlayerCommandType::RefreshCard));
    EXPECT_FALSE(run(PlayerCommandType::Wait));
    Run(20);
    EXPECT_TRUE(run(PlayerCommandType::RefreshCard));
    // The shared pause is 1000 ms, or 20 frames, and has to be exceeded: Wait is refused after
    // exactly 20 frames and accepted after 21.
    EXPECT_FALSE(run(PlayerCommandType::Wait));
    Run(1);
    EXPECT_TRUE(run(PlayerCommandType::Wait));
}

TEST_F(PlayerTest, TalksOnceInThreeSeconds) {
    player(2).SendChatMsg(1, 10);
    Run(50);
    player(2).SendChatMsg(2, 12.9f);
    // Measured from the message sent at 10, this is 3.1 seconds later. The refused one at 12.9
    // does not start the pause anew.
    player(2).SendChatMsg(3, 13.1f);
    own().SendChatMsg(4, 20);  // who saw it when he sent it
    Run(50);
    EXPECT_EQ(view.chat, (std::vector{1, 3}));
}

TEST_F(PlayerTest, SkillCardsCostCrystalAndFallWhereTheyAreAimed) {
    SkillDamage::table.Read(
        R"([{"Id":"SkillDamage_1","SkillType":"SkillDamage","TriggerCondition":17,"Target":2,)"
        R"("TargetSelectLogic":1,"TargetRange":2,"TargetCount":9,"BulletId":"1","DamageValue":5}])");
    SDSkillCard::table.Read(R"([{"Id":"1101","SkillId":"SkillDamage_1","Cost":6}])");
    // With bySelf the skill looks for its own aim and the given cell is not used. Without it the
    // cell counts and has to lie on the map, whose rows end at 11.
    const auto release = [](Player& player, int card, Vector2Int cell, bool bySelf) {
        return player.ReleaseSkill({PlayerCommandType::ReleaseSkill, 0, player.numberID(), card, cell, 0}, bySelf);
    };
    CommanderMgr::GenerateCommand({0, 1, {1102, 5, 5, 0}, static_cast<int>(PlayerCommandType::ReleaseSkill)});
    CommanderMgr::GenerateCommand({0, 1, {1101, 12, 5, 0}, static_cast<int>(PlayerCommandType::ReleaseSkill)});
    CommanderMgr::GenerateCommand({0, 1, {9009, 1001}, static_cast<int>(PlayerCommandType::CreateBuilding)});
    EXPECT_EQ(lines.size(), 3u);  // each names something that is not there
    EXPECT_FALSE(release(own(), 1102, {5, 5}, false));
    EXPECT_FALSE(release(own(), 1101, {12, 5}, false));
    EXPECT_FALSE(release(own(), 1101, {5, 5}, true));  // nobody to aim at
    // None of the refused releases took any crystal.
    EXPECT_EQ(own().crystal(), 10);

    Unit(2, 3, 20);  // the front
    Unit(2, 7, 24);
    Unit(2, 7, 35);  // too far behind
    // Two frames stay short of the first crystal gain in frame 4, so the sums below start from 10.
    Run(2);
    EXPECT_TRUE(release(own(), 1101, {5, 5}, true));
    EXPECT_TRUE(view.lastUnit->isVirtual());
    // The skill lands midway between the two units near the front: row (3 + 7) / 2 = 5 and column
    // (20 + 24) / 2 = 22. A virtual unit is placed there to cast it.
    EXPECT_EQ(view.lastUnit->curNode, AStarUtil::GetAStarNode(5, 22));
    EXPECT_EQ(own().crystal(), 4);
    EXPECT_FALSE(release(own(), 1101, {5, 5}, false));  // costs more than is left
    // A released skill card is reported like a unit that was sent out once.
    const CharacterReport& report = BattleReportMgr::instance->GetOrCreatePlayerReport(1).characterReports().back();
    EXPECT_EQ(report.cardID(), "1101");
    EXPECT_EQ(report.goOutOfBattleCount(), 1);
}

}  // namespace ZQ
