/*
 * Runs units through idling, attacking, stun and death and checks the frame in which each change
 * falls. One View serves as battle view and as the look of each unit, so what the units report
 * lands in shared lists in the order of the calls. The tests mostly ask for a state with Enter and
 * then count frames of 50 ms. Enemies that only serve as targets are put in Stun, so that they
 * stay where they are.
 */
#include "battle/units/attack_state.h"
#include "battle/units/character_state_controller.h"
#include "battle/units/idle_state.h"
#include "battle/units/stun_state.h"
#include "test_battle.h"

namespace ZQ {

// Each state of a living unit, from its entry on.
struct CharacterStatesTest : TestBattle {
    // Remembers the frames in which looks were told something.
    struct View : BattleView, UnitLook {
        UnitLook& MakeLook(const Character&) override { return *this; }
        void SetStone(bool on) override { stone.push_back(on); }
        void Died() override { died.push_back(LockStepEngine::curFrame()); }
        void Recycled() override { recycled.push_back(LockStepEngine::curFrame()); }
        void PlayUIEffect(const std::string&, const std::string& text) override { texts.push_back(text); }
        std::vector<bool> stone;
        std::vector<int> died, recycled;
        std::vector<std::string> texts;
    } looks;

    CharacterStatesTest() {
        // Set before Begin, so that the battle starts with this view.
        view = &looks;
        Begin();
    }
    static StateType State(const Character* unit) { return unit->stateController()->curStateType(); }
    static void Enter(Character* unit, StateType state) { unit->stateController()->SetNextState(state); }
    // A unit that attacks once a second.
    Character* Fighter(int player, int column) {
        return Unit(player, 5, column,
                    MakeCard("1004", R"("HpFull":1000,"ColliderSize":1,"AttackDistance":1000,"AttackCd":1000,)"
                                     R"("AttackBase":10,"KilledAward":5)"));
    }
};

TEST_F(CharacterStatesTest, IdlesForItsTimeUnlessAnEnemyComesNear) {
    Character* unit = Fighter(1, 10);
    Run(1);
    for (const int ms : {0, 250}) {
        unit->stateController()->GetState<IdleState>(StateType::Idle)->SetIdleTime(ms);
        Enter(unit, StateType::Idle);
        // One frame to enter, then the idle time in frames: 250 ms give 1 + 5 = 6. The request for
        // PathFind follows in the 7th frame and the change in the 8th.
        Run(1 + ms / 50);
        EXPECT_TRUE(unit->stateController()->isNextStateNull());
        Run(1);
        EXPECT_FALSE(unit->stateController()->isNextStateNull());
        EXPECT_EQ(State(unit), StateType::Idle);
        Run(1);
        EXPECT_EQ(State(unit), StateType::PathFind);
    }
    unit->SetPos(AStarUtil::GetAStarNode(5, 10));
    Enter(unit, StateType::Idle);
    Character* enemy = Fighter(2, 18);  // 4 units away: its reach and 3 more
    Enter(enemy, StateType::Stun);
    // One frame each to enter Idle, to notice the enemy and to change to Attack.
    Run(3);
    EXPECT_EQ(State(unit), StateType::Attack);
    Run(1);
    EXPECT_FALSE(unit->stateController()->isNextStateNull());  // but it cannot reach that one
}

TEST_F(CharacterStatesTest, AttacksEachTimeItsIntervalHasPassed) {
    Character *unit = Fighter(1, 10), *enemy = Fighter(2, 13);  // a reach apart from edge to edge
    Enter(enemy, StateType::Stun);
    std::vector<int> attacks;
    for (int frame = 0; frame < 70; ++frame) {
        const int before = unit->atkTimes;
        Run(1);
        if (unit->atkTimes != before) attacks.push_back(frame);
    }
    // 1000 ms are 20 frames, but the attack comes in the frame after they have passed, hence steps
    // of 21.
    EXPECT_EQ(attacks, (std::vector{21, 42, 63}));
    unit->ChangeAtkSpeed(-1);
    Run(100);
    // At the old pace 100 more frames would hold five attacks, at 84, 105, 126, 147 and 168; only
    // one more is made.
    EXPECT_EQ(unit->atkTimes, 4);
}

TEST_F(CharacterStatesTest, ChoosesAnewWhenTheTargetIsGoneOrOutOfReach) {
    Character *unit = Fighter(1, 10), *enemy = Fighter(2, 12);
    Enter(enemy, StateType::Stun);
    Run(6);
    AttackState* attack = unit->stateController()->GetState<AttackState>(StateType::Attack);
    ASSERT_EQ(attack->target, enemy);
    Character* other = Fighter(2, 8);
    Enter(other, StateType::Stun);
    Run(2);
    EXPECT_EQ(attack->target, enemy);
    enemy->SetInvincible(true);
    Run(1);
    EXPECT_EQ(attack->target, other);
    // The new target stands at column 8, so the unit has turned toward the lower columns.
    EXPECT_LT(unit->forward.x, 0);
    enemy->SetInvincible(false);
    unit->SetAttackTarget(enemy);  // a taunt
    Run(3);
    EXPECT_EQ(State(unit), StateType::Attack);
    for (Character* gone : {enemy, other}) gone->SetPos(AStarUtil::GetAStarNode(5, 30));
    enemy->loseFocue = other->loseFocue = true;
    Run(3);  // distances are those of the frame before
    EXPECT_EQ(State(unit), StateType::PathFind);
}

TEST_F(CharacterStatesTest, AStunMayPetrifyAndEndsWhenAnotherStateIsAskedFor) {
    Character* unit = Fighter(1, 10);
    Run(1);
    unit->stateController()->GetState<StunState>(StateType::Stun)->SetIsStone();
    Enter(unit, StateType::Stun);
    Run(30);
    EXPECT_EQ(State(unit), StateType::Stun);
    EXPECT_EQ(looks.stone, std::vector{true});
    Enter(unit, StateType::PathFind);
    Run(1);
    Enter(unit, StateType::Stun);
    Run(1);
    // The mark set by SetIsStone served one stun only: the second stun adds no further true.
    EXPECT_EQ(looks.stone, (std::vector{true, false}));
}

TEST_F(CharacterStatesTest, ABodyStaysThreeSecondsButThatOfAPhantomGoesAtOnce) {
    Character *own = Fighter(1, 10), *enemy = Fighter(2, 20), *phantom = Fighter(2, 22);
    phantom->SetPhantom();
    Run(1);
    for (Character* unit : {own, enemy, phantom}) unit->Dead();
    Run(62);
    EXPECT_EQ(looks.died, (std::vector{1, 1, 1}));
    // Dead() takes effect in frame 1, where the phantom goes at once; the other two stay 3000 / 50
    // = 60 frames, until 61.
    EXPECT_EQ(looks.recycled, (std::vector{1, 61, 61}));
    EXPECT_EQ(looks.texts, std::vector<std::string>{"5"});  // the gold for the enemy
}

}  // namespace ZQ
