/*
 * Checks what a unit does to the battle around it: the cells it blocks, the gold and damage its
 * end brings, the side it fights for and the buffs it carries. Calls such as Dead, RemoveHP or
 * ChangeOwner are made between frames. Some effects, such as gold and ownership, show at once,
 * while a change of state needs the next Run.
 */
#include "battle/units/character.h"

#include "battle/frame/portal_node_helper.h"
#include "battle/match/battle_report_mgr.h"
#include "battle/units/buff.h"
#include "battle/units/character_state_controller.h"
#include "test_battle.h"

namespace ZQ {

struct CharacterTest : TestBattle {
    CharacterTest() { Begin(); }
    static StateType State(const Character* unit) { return unit->stateController()->curStateType(); }
    static bool Free(int row, int column) { return AStarUtil::GetAStarNode(row, column)->waklable; }
};

TEST_F(CharacterTest, TakesAndFreesItsBlockOfCells) {
    Character* unit = Unit(1, 5, 10, MakeCard("1002", R"("HpFull":100,"ColliderSize":2)"));
    // Size 2 covers rows 5 and 6 and columns 10 and 11, counted from the node it was placed on.
    EXPECT_FALSE(Free(6, 11));
    unit->SetPos(AStarUtil::GetAStarNode(5, 11));
    EXPECT_TRUE(Free(5, 10));
    EXPECT_FALSE(Free(6, 12));
    unit->Dead();
    Run(1);
    EXPECT_EQ(State(unit), StateType::Dead);
    EXPECT_TRUE(Free(6, 12));
}

TEST_F(CharacterTest, ReactsOnceToEachAttackerInAFrame) {
    Character *unit = Unit(1, 5, 10), *first = Unit(2, 5, 20), *second = Unit(2, 5, 22);
    Run(1);
    unit->SetHit(nullptr);
    EXPECT_FALSE(unit->beHitted());
    unit->SetHit(first);  // in frame 1
    unit->SetHit(second);
    EXPECT_EQ(unit->attacker(), second);
    // The mark holds through frames 1 to 21, and frame 22 clears it.
    Run(21);
    EXPECT_TRUE(unit->beHitted());
    Run(1);
    EXPECT_FALSE(unit->beHitted());
}

TEST_F(CharacterTest, ComparesItsHealthWithALine) {
    Character* unit = Unit(1, 5, 10);
    // At full health a line of 100 passes, so reaching it is enough there, whereas a line of 0
    // answers no in both directions.
    EXPECT_TRUE(unit->CheckHpMoreThanPercent(100));
    EXPECT_FALSE(unit->CheckHpMoreThanPercent(0));
    EXPECT_FALSE(unit->CheckHpLessThanPercent(0));
    unit->SetHp(49);
    EXPECT_TRUE(unit->CheckHpLessThanPercent(50));
    EXPECT_FALSE(unit->CheckHpMoreThanPercent(50));
}

TEST_F(CharacterTest, BreaksThroughWithoutDying) {
    const SDCard* card = MakeCard("1003", R"("HpFull":100,"ColliderSize":1,"BreakDamage":3)");
    Character* unit = Unit(1, 5, 36, card);
    Character* phantom = Unit(1, 7, 36, card);
    phantom->SetPhantom();
    Team* other = unit->competitorTeam();
    other->InitHP(20);
    // Gives the arrival something to clear: the count goes to 0 without being taken off the 20
    // health.
    other->AddCountDamage(5);
    Run(1);
    EXPECT_EQ(other->hp(), 20);
    for (Character* arriving : {unit, phantom}) arriving->SetPos(AStarUtil::GetAStarNode(arriving->curNode->x, 37));
    Run(1);
    // 20 - 3 = 17: only the real unit does damage, the phantom arrives without any.
    EXPECT_EQ(other->hp(), 17);
    EXPECT_EQ(other->countDamage(), 0);
    EXPECT_TRUE(unit->isDead() && phantom->isDead());
    // The unit counts as dead but has not gone through the Dead state.
    EXPECT_EQ(State(unit), StateType::Born);
    EXPECT_TRUE(Free(5, 37));
    EXPECT_FALSE(CharacterMgr::instance->IsAnyCharacterInScene());
    EXPECT_EQ(BattleReportMgr::instance->GetOrCreatePlayerReport(1).breakDamage(), 3);
}

TEST_F(CharacterTest, ItsDeathPaysTheOtherSideOnce) {
    const SDCard* card = MakeCard("1003", R"("HpFull":100,"ColliderSize":1,"KilledAward":7)");
    Player* other = PlayerMgr::instance->GetPlayerByNumberID(2);
    Character *killed = Unit(1, 5, 10, card), *expired = Unit(1, 5, 12, card), *phantom = Unit(1, 5, 14, card);
    phantom->SetPhantom();
    Run(1);
    const int gold = other->gold();
    killed->RemoveHP(100);
    killed->RemoveHP(100);
    expired->Dead();
    // Of the three calls only the first pays: the second hits a unit already killed, and Dead()
    // ends one without a kill.
    EXPECT_EQ(other->gold(), gold + 7);
    phantom->RemoveHP(100);
    EXPECT_EQ(other->gold(), gold + 14);
    Run(1);
    // Read again after the frame, so that only what the calls below might add is compared.
    const int later = other->gold();
    for (Character* fallen : {killed, expired}) fallen->DeadBecauseOfHp();  // as when its own bullet lands
    EXPECT_EQ(other->gold(), later);
}

TEST_F(CharacterTest, FightsForANewOwnerButIsCreditedToTheFirst) {
    Character* unit = Unit(1, 5, 10);
    Run(1);
    Player* other = PlayerMgr::instance->GetPlayerByNumberID(2);
    unit->ChangeOwner(other);
    EXPECT_EQ(unit->team(), other->team());
    EXPECT_EQ(unit->targetPortalNode()->teamNum(), TeamNum::team_left);
    EXPECT_TRUE(CharacterMgr::instance->GetTeamCharacters(TeamNum::team_left).empty());
    EXPECT_EQ(CharacterMgr::instance->GetTeamCharacters(TeamNum::team_right), CharacterMgr::Characters{unit});
    EXPECT_EQ(unit->characterData().numberID(), 1);
    Run(1);
    // Left alone, the unit would still be in Born in its second frame; the change of owner sends
    // it walking early.
    EXPECT_EQ(State(unit), StateType::PathFind);
    unit->Dead();
    Run(1);
    unit->ChangeOwner(unit->initOwner());
    EXPECT_EQ(unit->owner(), other);
}

TEST_F(CharacterTest, KnowsWhichCardItStandsFor) {
    Character* carrier = Unit(1, 5, 10, SDCard::GetElement("1099"));
    EXPECT_EQ(carrier->GetSourceCardID(), "1099");
    carrier->SetSkillCardOwner("1101");
    const Character* summoned =
        CharacterMgr::instance->Summon(carrier, carrier->curNode, MakeCard("1008", "\"HpFull\":1"), 0);
    EXPECT_EQ(summoned->GetSourceCardID(), "1101");
    EXPECT_EQ(summoned->characterData().rootCardID(), "1101");
}

TEST_F(CharacterTest, LosesAllBuffsEvenWhenOneTakesAnotherAlong) {
    struct Chained : Buff {
        explicit Chained(Character* owner) : Buff(owner) {}
        void OnBuffRemove() override {
            ++removed;
            // The buff is being removed already, so this call must not lead back here. The next
            // line then pulls out another buff in the middle of ClearBuff, and so on down the
            // chain.
            _character->RemoveBuff(this);
            if (!_character->currentBuff.empty()) _character->RemoveBuff(_character->currentBuff[0].get());
        }
        int removed = 0;
    };
    Character* unit = Unit(1, 5, 10);
    // Shared ownership keeps the counters readable after the unit has let go of its buffs.
    std::vector<std::shared_ptr<Chained>> buffs;
    for (int i = 0; i < 4; ++i) {
        buffs.push_back(std::make_shared<Chained>(unit));
        unit->AddBuff(buffs.back());
    }
    unit->ClearBuff();
    EXPECT_TRUE(unit->currentBuff.empty());
    for (const auto& buff : buffs) EXPECT_EQ(buff->removed, 1);
}

TEST_F(CharacterTest, ACarrierTakesNoDamageAndEndsAtOnce) {
    Character* carrier = Unit(1, 5, 10, SDCard::GetElement("1099"));
    carrier->RemoveHP(1000);
    carrier->SetAttackTarget(Unit(2, 5, 12));
    Run(1);
    // Neither the damage nor the target has moved it out of its own birth state.
    EXPECT_EQ(State(carrier), StateType::VirtualBorn);
    carrier->Dead();
    Run(1);
    EXPECT_EQ(State(carrier), StateType::VirtualDead);
    EXPECT_TRUE(carrier->isDead());
}

}  // namespace ZQ
