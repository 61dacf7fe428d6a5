/*
 * Casts blink and switch skills in a small battle and checks on which cells the units land. Caster
 * and enemy come from the fixture and start at (5, 10) and (5, 20), given as row and column.
 * Besides positions, the tests count the blocked cells of the whole map, because a move has to
 * free the cells left behind as well as take the new ones.
 */
#include "skill_test.h"

namespace ZQ {

struct MovementSkillsTest : SkillTest {
    static std::pair<int, int> Cell(const Character* unit) { return {unit->curNode->x, unit->curNode->y}; }
    static int Blocked() {
        int blocked = 0;
        for (int row = 0; row < AStarUtil::mapRow(); ++row)
            for (int column = 0; column < AStarUtil::mapCol(); ++column)
                blocked += !AStarUtil::GetAStarNode(row, column)->waklable;
        return blocked;
    }
};

TEST_F(MovementSkillsTest, ACasterBlinksNextToItsTarget) {
    enemy->loseFocue = caster->loseFocue = false;
    Hit<SkillBlink>(enemy, R"("BlinkEffectID":"blink")");
    EXPECT_EQ(Cell(caster), std::pair(6, 19));
    EXPECT_TRUE(caster->loseFocue);
    EXPECT_FALSE(enemy->loseFocue);
    EXPECT_EQ(Shown(caster), std::vector<std::string>{"blink"});
    EXPECT_EQ(Blocked(), 2);
}

TEST_F(MovementSkillsTest, WithoutRoomNobodyMoves) {
    // Blocks a square of 40 cells from the corner, so that no cell is left to land on.
    AStarUtil::SetNodeState(AStarUtil::GetAStarNode(0, 0), 40, false);
    caster->loseFocue = false;
    Hit<SkillBlink>(enemy, R"("BlinkEffectID":"blink")");
    Hit<SkillSwitch>(enemy, R"("SwitchEffectID":"switch","LightningEffect":"l")");
    EXPECT_EQ(Cell(caster), std::pair(5, 10));
    EXPECT_EQ(Cell(enemy), std::pair(5, 20));
    EXPECT_FALSE(caster->loseFocue);
    // The blink that found no room shows nothing, while the switch plays its effects though both
    // units stay put.
    EXPECT_EQ(Shown(caster), (std::vector<std::string>{"switch", "l>"}));
    EXPECT_EQ(Shown(enemy), std::vector<std::string>{"switch"});
}

TEST_F(MovementSkillsTest, UnitsOfAnySizeChangePlaces) {
    Character* large = Unit(2, 5, 30, MakeCard("1006", R"("HpFull":100,"ColliderSize":2)"));
    for (Character* unit : {caster, large}) unit->stateController()->SetNextState(StateType::Stun);
    Run(1);
    Hit<SkillSwitch>(large);
    EXPECT_EQ(Cell(caster), std::pair(6, 29));
    EXPECT_EQ(Cell(large), std::pair(6, 9));
    // One cell for the enemy, one for the caster and 2 x 2 for the large unit, so no old cell
    // stayed blocked.
    EXPECT_EQ(Blocked(), 1 + 1 + 4);
    Run(1);
    for (const Character* unit : {caster, large}) EXPECT_EQ(State(unit), StateType::PathFind);
}

// The only free cell beside the caster is the nearest one to its target too.
TEST_F(MovementSkillsTest, NoTwoLandOnOneCell) {
    Character* near = Dummy(2, 5, 12);
    for (const int row : {4, 6})
        for (const int column : {9, 10}) Dummy(2, row, column);
    Hit<SkillSwitch>(near);
    // The caster takes (6, 11), so its target gets (5, 10), the cell that the caster has just
    // left.
    EXPECT_EQ(Cell(caster), std::pair(6, 11));
    EXPECT_EQ(Cell(near), std::pair(5, 10));
}

TEST_F(MovementSkillsTest, TheDeadTakeNoRoom) {
    // Both casts are made while the caster lives but run after its death, when they must neither
    // move the enemy nor block a cell for the dead.
    const auto blink = Cast(Skill<SkillBlink>()), change = Cast(Skill<SkillSwitch>());
    Kill(caster);
    for (const auto& cast : {blink, change}) cast->DoSkill(enemy);
    EXPECT_EQ(Cell(enemy), std::pair(5, 20));
    EXPECT_EQ(Blocked(), 1);
}

}  // namespace ZQ
