/*
 * Gives a unit stuns, charms and silences as buffs and checks when they take hold, how two of a
 * kind combine and what stays behind after the end. Charm adds its buff by hand and returns it, so
 * that a test can end it early. Durations are counted in frames of 50 ms, and the end shows one
 * frame after the time is up.
 */
#include "battle/units/control_buffs.h"

#include "battle/units/character_state_controller.h"
#include "test_buffs.h"

namespace ZQ {

struct ControlBuffsTest : TestBuffs {
    struct View : BattleView, UnitLook {
        UnitLook& MakeLook(const Character&) override { return *this; }
        // Stays true once a stone was shown, so a short one cannot be missed.
        void SetStone(bool on) override { stone |= on; }
        bool stone = false;
    } looks;

    ControlBuffsTest() {
        view = &looks;
        Begin();
    }
    StateType State() const { return unit->stateController()->curStateType(); }
    std::shared_ptr<Buff> Charm(const std::string& columns) {
        // Each call reads the row anew under the same id, so the columns given last apply to the
        // next buff.
        SkillCharmControll::table.Read(R"([{"Id":"SkillCharmControll_1001","SkillType":"SkillCharmControll",)" +
                                       columns + "}]");
        auto buff =
            MakeInBattle<SkillCharmBuff>(*SkillCharmControll::GetElement("SkillCharmControll_1001"), source, unit);
        BuffMgr::instance->AddBuff(unit, buff);
        return buff;
    }
};

TEST_F(ControlBuffsTest, AStunHoldsAUnitForItsTime) {
    Run(2);
    Give<SkillStun>(R"("StunTime":2000)", 1);
    Run(10);
    EXPECT_EQ(State(), StateType::Stun);
    Give<SkillStun>(R"("StunTime":9000,"Stone":1)", 2);  // restores the first, and is dropped
    // 10 + 40 frames exceed the first 2000 ms, so the time did start over, yet with 2000 ms and
    // not with 9000.
    Run(40);
    EXPECT_EQ(State(), StateType::Stun);
    Run(1);
    EXPECT_EQ(State(), StateType::PathFind);
    EXPECT_FALSE(looks.stone);
    Give<SkillStun>(R"("StunTime":1000,"Stone":1)");
    Run(1);
    EXPECT_TRUE(looks.stone);
    unit->Dead();
    // The stun's 1000 ms are over after 20 frames, but its end does not set a dead unit walking
    // again.
    Run(30);
    EXPECT_EQ(State(), StateType::Dead);
}

TEST_F(ControlBuffsTest, AStunThatIsDispelledBeforeItHoldsLeavesNothing) {
    Run(2);
    Give<SkillStun>(R"("StunTime":2000,"Stone":1,"BuffEffectType":1,"diperseable":2)", 1);
    unit->DisperseBuff(1);
    Run(1);
    EXPECT_EQ(State(), StateType::PathFind);
    Give<SkillStun>(R"("StunTime":2000)", 2);
    Run(1);
    // The stone flag of the dispelled stun must not pass to this one.
    EXPECT_FALSE(looks.stone);
}

TEST_F(ControlBuffsTest, ACharmedUnitFightsForTheOtherSideUntilItEnds) {
    Run(2);
    Team* own = unit->team();
    Charm(R"("ContinueTime":1000)");
    EXPECT_EQ(unit->team(), source->team());
    EXPECT_TRUE(unit->loseFocue);
    EXPECT_FALSE(unit->invincible());
    Run(20);
    EXPECT_EQ(unit->team(), source->team());
    Run(1);
    EXPECT_EQ(unit->team(), own);

    const auto buff = Charm(R"("Invincible":1)");
    EXPECT_TRUE(unit->invincible());
    buff->OnBuffRemove();
    EXPECT_FALSE(unit->invincible());

    Charm(R"("Invincible":0)");
    unit->Dead();
    Run(1);
    EXPECT_TRUE(unit->currentBuff.empty());
    EXPECT_EQ(unit->team(), source->team());  // it dies there
}

TEST_F(ControlBuffsTest, TheFirstEndOfASilenceEndsThemAll) {
    Give<SkillTerminal>(R"("LastTime":1000)", 1);
    Give<SkillTerminal>(R"("LastTime":2000)", 2);
    EXPECT_TRUE(unit->isTerminaled());
    Run(21);
    EXPECT_EQ(unit->currentBuff.size(), 1u);
    // 21 frames end the buff of 1000 ms only; the one that is left does not keep the silence up.
    EXPECT_FALSE(unit->isTerminaled());
}

}  // namespace ZQ
