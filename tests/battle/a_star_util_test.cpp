/*
 * Checks the search for paths on the grid, the cells a block of several cells needs, and the
 * conversion between cells and positions. Draw builds a battle with a field of the wanted size and
 * blocks the cells marked '#'; Drawn turns the field and a path back into text for comparison.
 * Whole paths are compared and not just their lengths, because the choice between equally good
 * ways is part of the result.
 */
#include "battle/frame/a_star_util.h"

#include "battle/frame/path_helper.h"
#include "battle/frame/portal_node_helper.h"
#include "test_battle.h"

namespace ZQ {

class AStarUtilTest : public TestBattle {
protected:
    // A field of its own, drawn with '#' where units stand.
    void Draw(const std::vector<std::string>& rows) {
        std::string map;
        // A row of n cells is n - 1 commas, which separate empty entries.
        for (const std::string& row : rows) map += (map.empty() ? "" : "\n") + std::string(row.size() - 1, ',');
        SetMap(map);
        battle = FightCommonMgr::Create("1");
        // The cells are marked after Create, since the map text describes them all as empty.
        for (std::size_t x = 0; x < rows.size(); ++x)
            for (std::size_t y = 0; y < rows[x].size(); ++y) At(x, y)->waklable = rows[x][y] != '#';
    }
    static AStarNode* At(int row, int column) { return AStarUtil::GetAStarNode(row, column); }

    // The same field with the numbers of a path's cells, from its start on.
    static std::vector<std::string> Drawn(const TargetPath& path) {
        std::vector<std::string> rows(AStarUtil::mapRow());
        for (int x = 0; x < AStarUtil::mapRow(); ++x)
            for (int y = 0; y < AStarUtil::mapCol(); ++y) rows[x] += At(x, y)->waklable ? '.' : '#';
        // GetNextNode moves on through the path, so a copy is used up and the caller's path keeps
        // its place.
        TargetPath left = path;
        // Single characters number the cells, so digits last for the first ten.
        for (char number = '0'; const AStarNode* node = left.GetNextNode(); ++number) rows[node->x][node->y] = number;
        return rows;
    }
};

TEST_F(AStarUtilTest, StepsStayOnTheFieldAndCutNoCorner) {
    Draw({"......",  //
          "......",  //
          "..#...",  //
          "......",  //
          "......"});
    // Where a block may step, itself in the middle.
    for (const auto& [size, row, column, expected] : {std::tuple{1, 3, 3, "-.. ... ..."},  // a corner is taken
                                                      {1, 3, 2, "--- ... ..."},
                                                      {1, 1, 1, "--- -.. -.-"},  // nobody enters row 0 or column 0
                                                      {1, 4, 5, "..- ..- ---"},
                                                      {2, 3, 3, "-.. ... ---"}}) {
        // The three groups are the rows above, at and below the block, each from left to right.
        // For size 1 at 3, 2 the blocked cell lies straight above, which also bars both diagonals
        // beside it.
        std::string steps;
        for (int x = row - 1; x <= row + 1; ++x) {
            if (x >= row) steps += ' ';
            for (int y = column - 1; y <= column + 1; ++y)
                steps += AStarUtil::CheckNextNodeCanMove(At(x, y), At(row, column), size) ? '.' : '-';
        }
        EXPECT_EQ(steps, expected) << size << " at " << row << ", " << column;
    }
}

TEST_F(AStarUtilTest, BlocksLieWhollyOnFreeCells) {
    Draw({"...",  //
          "...",  //
          "..#"});
    EXPECT_TRUE(AStarUtil::CheckNodeWalkable(At(0, 1), 2));
    // A block spreads from its cell towards higher rows and columns: from 1, 1 with size 2 it
    // would cover the blocked cell 2, 2.
    EXPECT_FALSE(AStarUtil::CheckNodeWalkable(At(1, 1), 2));
    EXPECT_FALSE(AStarUtil::CheckNodeWalkable(At(0, 2), 2));
    // A block of size 0 covers no cell, so even a blocked one will do, but the cell itself must
    // lie on the field.
    EXPECT_TRUE(AStarUtil::CheckNodeWalkable(At(2, 2), 0));
    EXPECT_FALSE(AStarUtil::CheckNodeWalkable(At(3, 0), 0));
    AStarUtil::SetNodeState(At(1, 2), 2, false);  // reaches past the edge
    EXPECT_EQ(Drawn({}), (std::vector<std::string>{"...", "..#", "..#"}));
}

TEST_F(AStarUtilTest, LooksForRoomInRings) {
    Draw({"...", "...", "..."});
    std::string order;
    while (AStarNode* cell = AStarUtil::GetNeibourNodeCanWalk(At(1, 1), 1)) {
        // Each cell found is blocked at once, so the next call must find another, until none is
        // left and the result is null.
        order += std::to_string(cell->x) + std::to_string(cell->y) + " ";
        cell->waklable = false;
    }
    // The middle comes first, then the ring around it column by column with the higher row first,
    // and the two cells beside the middle last.
    EXPECT_EQ(order, "11 20 00 21 01 22 02 10 12 ");
    Draw({std::string(19, '#') + "."});
    // The search reaches a cell 19 columns away, but not one that is 20 away, as the next field
    // shows.
    EXPECT_EQ(AStarUtil::GetNeibourNodeCanWalk(At(0, 0), 1), At(0, 19));
    Draw({std::string(20, '#') + "."});
    EXPECT_EQ(AStarUtil::GetNeibourNodeCanWalk(At(0, 0), 1), nullptr);
}

TEST_F(AStarUtilTest, FindsTheSameWayOnEveryClient) {
    Draw({"..........",  //
          "..........",  //
          "....#.....",  //
          "....#.....",  //
          "..........",  //
          ".........."});
    TargetPath path;
    // The result is true because the path ends on the goal itself.
    EXPECT_TRUE(AStarUtil::GetPath(At(3, 1), At(2, 7), path, 1, 0, 0));
    EXPECT_EQ(Drawn(path), (std::vector<std::string>{"..........",  //
                                                     "...2345...",  //
                                                     "..1.#..6..",  //
                                                     ".0..#.....",  //
                                                     "..........",  //
                                                     ".........."}));
    EXPECT_FALSE(AStarUtil::GetPath(At(3, 1), At(2, 7), path, 2, 1, 1));  // a larger unit, and near is enough
    // The unit covers two rows and two columns from each numbered cell, so in row 4 it passes just
    // under the obstacle. It stops one row and one column from the goal, which is why the result
    // is false although there is a path.
    EXPECT_EQ(Drawn(path), (std::vector<std::string>{"..........",        //
                                                     "..........",        //
                                                     "....#.....",        //
                                                     ".0..#.5...",        //
                                                     "..1234....",        //
                                                     ".........."}));
}

TEST_F(AStarUtilTest, GoesAsFarAsItCan) {
    Draw(std::vector(60, std::string(60, '.')));
    TargetPath path;
    EXPECT_FALSE(AStarUtil::GetPath(At(30, 5), At(30, 55), path, 1, 0, 0));  // the closest of 299 cells
    // The cells are stored backwards: the front is where the path ends and the last one in use is
    // the start.
    EXPECT_EQ(path.path->front(), At(30, 27));
    // The number of cells comes from pathLen, as the storage may still hold cells of a longer path
    // beyond it.
    EXPECT_EQ(path.path->at(path.pathLen - 1), At(30, 5));
    EXPECT_TRUE(AStarUtil::GetPath(At(30, 5), At(30, 4), path, 1, 0, 0));
    EXPECT_EQ(path.GetNode(0), At(30, 4));
    EXPECT_EQ(path.GetNode(1), At(30, 5));
    for (const int outside : {-1, 2}) EXPECT_EQ(path.GetNode(outside), nullptr) << "left from the longer path";

    // Walled in, there already, no goal: the path stays as it was.
    for (const int row : {29, 30, 31})
        for (const int column : {4, 5, 6}) At(row, column)->waklable = false;
    for (AStarNode* goal : {At(30, 55), At(30, 5), At(60, 0)})
        EXPECT_FALSE(AStarUtil::GetPath(At(30, 5), goal, path, 1, 0, 0));
    // The three refused searches must leave both the cells and the place in the path alone, so it
    // is still walked from its start.
    EXPECT_EQ(path.GetNextNode(), At(30, 5));
    EXPECT_EQ(path.GetNextNode(), At(30, 4));
    EXPECT_EQ(path.GetNextNode(), nullptr);
}

TEST_F(AStarUtilTest, ClosesUpBehindThoseWhoBarTheWay) {
    Draw(std::vector<std::string>(6, "......#..."));
    TargetPath path;
    // The wall runs through every row, so the goal cannot be reached. The path still leads up to
    // the wall, in the goal's own row.
    EXPECT_FALSE(AStarUtil::GetPath(At(3, 1), At(3, 9), path, 1, 0, 0));
    EXPECT_EQ(path.GetNode(0), At(3, 5));
}

TEST_F(AStarUtilTest, EqualScoresHaveAnOrder) {
    BinaryHeapUtils heap(10);
    AStarNode nodes[4];
    for (AStarNode& node : nodes) heap.InsertNode(&node);
    std::string order;
    while (!heap.empty()) order += std::to_string(heap.PopNode() - nodes);
    // The last one inserted comes out first, then the rest in the order they went in. Another
    // order among equals could change which of two equally good paths is found.
    EXPECT_EQ(order, "3012");
}

TEST_F(AStarUtilTest, CellsAndPositions) {
    Draw({"...", "...", "...", "..."});
    // Gives the cell as row * 10 + column, or -1 where the position lies outside the field.
    const auto at = [](int x, int z) {  // hundredths
        const AStarNode* node = PathHelper::GetAstarNode(
            {FixedNum(x, FixedNumRatio::Percentage), 0, FixedNum(z, FixedNumRatio::Percentage)});
        return node ? node->x * 10 + node->y : -1;
    };
    // Cells are half a unit apart; the column grows with x and the row as z falls. So x = 0.30 is
    // nearer to column 1, and z = -1 is row 2. A little outside still counts as the edge cell: x =
    // -0.30 gives column 0, but -0.75 gives none.
    for (const auto& [x, z, cell] :
         {std::tuple{0, 0, 0}, {30, 0, 1}, {-30, 0, 0}, {-75, 0, -1}, {0, -100, 20}, {0, 50, 0}, {125, 0, -1}})
        EXPECT_EQ(at(x, z), cell) << x << " " << z;
    const FixedVector3 last = PathHelper::GetAstarNodePos(At(3, 1));
    EXPECT_EQ(last, FixedVector3(FixedNum(1) / 2, 0, -(FixedNum(3) / 2)));
    EXPECT_TRUE(PathHelper::CheckPosWalkable(last, 1));
    EXPECT_FALSE(PathHelper::CheckPosWalkable(last, 2)) << "reaches past the edge";
    EXPECT_FALSE(PathHelper::CheckPosWalkable({9, 0, 0}, 1));
}

TEST_F(AStarUtilTest, PortalsCountByTheirColumn) {
    SetMap("9,,,,\n,,,,10\n9,,,,");
    battle = FightCommonMgr::Create("1");
    EXPECT_EQ(lines.size(), 1u);  // two portals of one side
    const PortalNode* left = PortalNodeHelper::instance->GetPortalNode(TeamNum::team_left);
    const PortalNode* right = PortalNodeHelper::instance->GetPortalNode(TeamNum::team_right);
    // Two portals belong to the left side, and the one in the upper row is used.
    EXPECT_EQ(left->node(), At(0, 0));
    EXPECT_EQ(PortalNodeHelper::instance->GetProtalNodePos(TeamNum::team_right), FixedVector3(2, 0, -FixedNum(1) / 2));
    // The row does not matter: 0, 4 counts because it shares the column of the portal at 1, 4,
    // while its direct neighbour 1, 3 does not.
    EXPECT_TRUE(PortalNodeHelper::CheckIfArrivalPortal(right, At(0, 4)));
    EXPECT_FALSE(PortalNodeHelper::CheckIfArrivalPortal(right, At(1, 3)));
    EXPECT_TRUE(PortalNodeHelper::CheckIfArrivalPortal(left, At(2, 0)));
    EXPECT_FALSE(PortalNodeHelper::CheckIfArrivalPortal(left, At(0, 1)));
    EXPECT_FALSE(PortalNodeHelper::CheckIfArrivalPortal(nullptr, At(0, 0)));
    EXPECT_FALSE(PortalNodeHelper::CheckIfArrivalPortal(left, nullptr));
}

}  // namespace ZQ
