/*
 * Drives one unit frame by frame and reads which state its controller is in. A request goes in
 * through SetNextState between frames and is taken up by the next Run. The fixture starts the
 * battle and places the unit; the tests build on its way from creation over Born to walking, which
 * takes three frames.
 */
#include "battle/units/character_state_controller.h"

#include "test_battle.h"

namespace ZQ {

struct CharacterStateControllerTest : TestBattle {
    CharacterStateControllerTest() {
        Begin();
        unit = Unit(1, 5, 10);
    }
    StateType State() const { return unit->stateController()->curStateType(); }

    Character* unit;
};

TEST_F(CharacterStateControllerTest, IsBornThenWalks) {
    EXPECT_EQ(State(), StateType::None);
    Run(1);
    EXPECT_EQ(State(), StateType::Born);
    Run(1);
    EXPECT_EQ(State(), StateType::Born);
    // Born has already asked for its successor here; the change itself waits for the next frame.
    EXPECT_FALSE(unit->stateController()->isNextStateNull());
    Run(1);
    EXPECT_EQ(State(), StateType::PathFind);
}

TEST_F(CharacterStateControllerTest, TheFirstRequestWinsUnlessAStunOrDeathComes) {
    using enum StateType;
    for (const auto& [first, second, expected] : {std::tuple{Idle, PathFind, Idle},
                                                  {Idle, Stun, Stun},
                                                  {Stun, Idle, Stun},
                                                  {Stun, Dead, Dead},
                                                  {Dead, Stun, Dead},
                                                  {VirtualBorn, Idle, Idle},  // it has no such state
                                                  {Idle, Dead, Dead}}) {
        // Each row needs a fresh unit, because the last one keeps the state it was left in. One
        // frame brings it into Born, before Born makes a request of its own.
        unit = Unit(1, 5, 10);
        Run(1);
        unit->stateController()->SetNextState(first);
        unit->stateController()->SetNextState(second);
        Run(1);
        EXPECT_EQ(State(), expected) << static_cast<int>(first) << " then " << static_cast<int>(second);
    }
}

TEST_F(CharacterStateControllerTest, ARequestForTheCurrentStateEntersItAgain) {
    Run(3);
    ASSERT_EQ(State(), StateType::PathFind);
    // Entering the state sets this flag, so clearing it makes a second entry visible.
    unit->loseFocue = false;
    unit->stateController()->SetNextState(StateType::PathFind);
    Run(1);
    EXPECT_TRUE(unit->loseFocue);
}

TEST_F(CharacterStateControllerTest, ADeadUnitCountsAsAliveInItsLastFrame) {
    struct Witness : SimulateObj {
        void LateUpdate(int) override { sawDead = unit->isDead(); }
        const Character* unit;
        // Starts as true so that the check fails if LateUpdate is not reached.
        bool sawDead = true;
    };
    const auto witness = std::make_shared<Witness>();
    witness->unit = unit;
    witness->Register();
    Run(1);
    unit->Dead();
    Run(1);
    EXPECT_FALSE(witness->sawDead);
    EXPECT_EQ(unit->deadFrame, 1);
    EXPECT_TRUE(unit->isDead());
    EXPECT_FALSE(CharacterMgr::instance->IsAnyCharacterInScene());
}

}  // namespace ZQ
