/*
 * Moves single units by hand-called updates and checks their position, direction and cell. An
 * order or a path sets the goal, and the updates then do the walking, carrying what is left of a
 * step across cell borders. The map's walkable flags both steer the unit and follow it, so tests
 * block cells to force a stop or a detour.
 */
#include "battle/frame/move_component.h"

#include "battle/frame/path_helper.h"
#include "test_battle.h"

namespace ZQ {

class MoveComponentTest : public TestBattle {
protected:
    Character* Walker(int speed, int row, int column) {
        Begin();
        return Unit(1, row, column,
                    MakeCard("1008", R"("HpFull":100,"ColliderSize":1,"WalkSpeed":)" + std::to_string(speed)));
    }
    static TargetPath Path(std::initializer_list<AStarNode*> nodes) {  // from the start on
        TargetPath path;
        // Stored end first, so the next cell to walk to is at the back.
        path.path->assign(std::rbegin(nodes), std::rend(nodes));
        path.pathLen = static_cast<int>(nodes.size());
        return path;
    }
    static AStarNode* At(int row, int column) { return AStarUtil::GetAStarNode(row, column); }
};

TEST_F(MoveComponentTest, MarchesTowardsTheOtherSide) {
    Character* unit = Walker(1, 5, 10);
    unit->moveComponent->MoveToProtoal();
    EXPECT_EQ(unit->pos().x, 5);  // the order alone moves nobody
    unit->moveComponent->Update();
    EXPECT_EQ(unit->pos().x.val, 5 * FixedNum::ONE + 3250);  // a little less than 0.05
    EXPECT_EQ(unit->forward, FixedVector3::right);
    // Six steps in all make about 0.2975 units, which is past the middle between two cells half a
    // unit apart.
    for (int frame = 0; frame < 5; ++frame) unit->moveComponent->Update();
    EXPECT_EQ(unit->curNode, At(5, 11));
    // Occupancy moves along with the unit: the old cell is freed and the new one blocked.
    EXPECT_TRUE(At(5, 10)->waklable);
    EXPECT_FALSE(At(5, 11)->waklable);

    unit->moveComponent->Stop();
    unit->moveComponent->Update();
    EXPECT_EQ(unit->curNode, At(5, 11));
    EXPECT_EQ(unit->moveComponent->moveDir(), FixedVector3::zero);
}

TEST_F(MoveComponentTest, StopsAtOneWhoStandsInTheWay) {
    Character* unit = Walker(2, 5, 10);
    unit->moveComponent->MoveToProtoal();
    AStarUtil::SetNodeState(At(5, 11), 1, false);
    for (int frame = 0; frame < 10; ++frame) unit->moveComponent->Update();
    // The unit uses up the room in its own cell first, so its position has changed while its cell
    // has not.
    EXPECT_TRUE(unit->moveComponent->stoped());
    EXPECT_EQ(unit->curNode, At(5, 10));
    EXPECT_GT(unit->pos().x, 5);
}

TEST_F(MoveComponentTest, FindsAWayAroundToThePortal) {
    Character* unit = Walker(12, 5, 30);  // more than a cell a frame
    // Blocked before the order is given, so that the straight way is already closed when the unit
    // is sent off.
    AStarUtil::SetNodeState(At(5, 31), 1, false);
    unit->moveComponent->MoveToProtoal();
    EXPECT_FALSE(unit->moveComponent->stoped());
    for (int frame = 0; frame < 20; ++frame) unit->moveComponent->Update();
    EXPECT_EQ(unit->curNode, At(5, 37));
    EXPECT_TRUE(unit->moveComponent->stoped());
}

TEST_F(MoveComponentTest, StandsWhereNoPortalIs) {
    // Set before Walker is called, since that begins the battle on this map.
    SetMap(",,,,\n,,,,\n,,,,");
    Character* unit = Walker(12, 1, 1);
    AStarUtil::SetNodeState(At(1, 2), 1, false);
    unit->moveComponent->MoveToProtoal();
    unit->moveComponent->Update();
    EXPECT_EQ(unit->curNode, At(1, 1));
    EXPECT_TRUE(unit->moveComponent->stoped());
}

TEST_F(MoveComponentTest, WhatIsLeftOfAFrameGoesOnAlongThePath) {
    Character* unit = Walker(24, 5, 10);  // 1.19 units a frame: two cells of half a unit, and the rest
    unit->moveComponent->MoveByPath(Path({At(5, 10), At(5, 11), At(5, 12), At(6, 12)}));
    unit->moveComponent->Update();
    EXPECT_EQ(unit->curNode, At(5, 12));
    // After two cells about 0.19 units are left and go round the corner; higher rows lie towards
    // negative z.
    EXPECT_EQ(unit->moveComponent->moveDir(), FixedVector3::back);
    EXPECT_EQ(unit->pos().x, 6);
    EXPECT_LT(unit->pos().z, -(FixedNum(5) / 2));
    unit->moveComponent->Update();
    // What is left of the step is not walked past the last cell, and the stop follows one update
    // later.
    EXPECT_EQ(unit->pos(), PathHelper::GetAstarNodePos(At(6, 12)));
    EXPECT_FALSE(unit->moveComponent->stoped());
    unit->moveComponent->Update();
    EXPECT_TRUE(unit->moveComponent->stoped());
}

TEST_F(MoveComponentTest, ADroppedCellIsPassedOver) {
    Character* unit = Walker(1, 5, 10);
    unit->moveComponent->MoveByPath(Path({At(5, 11), At(4, 10)}));
    unit->moveComponent->Update();
    EXPECT_EQ(unit->moveComponent->moveDir(), FixedVector3::right);
    // Drops the cell being walked to, so the unit turns to row 4, which lies towards positive z.
    unit->moveComponent->ClearPath();
    unit->moveComponent->Update();
    EXPECT_GT(unit->moveComponent->moveDir().z, 0);
}

TEST_F(MoveComponentTest, APathOfTheOwnCellEndsAtOnce) {
    Character* unit = Walker(0, 5, 10);
    unit->moveComponent->MoveByPath(Path({At(5, 10)}));
    // Ends even at speed 0, because there is no distance to cover.
    unit->moveComponent->Update();
    EXPECT_TRUE(unit->moveComponent->stoped());
    unit->moveComponent->MoveByPath(Path({At(5, 11)}));
    unit->moveComponent->Update();
    EXPECT_EQ(unit->curNode, At(5, 10));  // it cannot walk
}

}  // namespace ZQ
