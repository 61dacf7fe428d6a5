/*
 * Turns the map's text into a grid of cells and answers questions about square blocks on it.
 * LoadMap comes first: it builds the grid and the search, and creates slots and portals on the
 * way. SetNodeState then marks cells as taken or free, and the walkability and step checks read
 * those marks. GetPath hands the work to the search and copies the chain of parent nodes it leaves
 * into the caller's path. A block is named by its top left cell throughout.
 */
#include "battle/frame/a_star_util.h"

#include <algorithm>

#include "base/log.h"
#include "base/text.h"
#include "battle/frame/path_helper.h"
#include "battle/match/sub_strate_group_data.h"
#include "battle/units/team.h"

namespace ZQ {

namespace {

// What a cell of the map's text stands for. There are no walls: every cell can be walked on.
void PlaceOnMap(int code, AStarNode* node) {
    // Odd codes belong to the left side, even ones to the right; 1 and 2 are heroes, 3 to 6
    // crystals, of which 5 and 6 are default ones. So 4 is a right crystal and 5 a left default
    // crystal.
    if (code >= 1 && code <= 6) {
        const bool left = code % 2 == 1;
        auto slot = std::make_unique<SubStrate>(left ? PlayerSeat::Left_1 : PlayerSeat::Right_1, node,
                                                code <= 2 ? SubStrateType::hero : SubStrateType::crystal,
                                                left ? TeamNum::team_left : TeamNum::team_right);
        if (code >= 5) slot->SetIsDefaultCrystal();
        SubStrateGroupData::Add(std::move(slot));
    }
    if (code == 9) PathHelper::SetPortalNode(TeamNum::team_left, node);
    if (code == 10) PathHelper::SetPortalNode(TeamNum::team_right, node);
}

// An empty piece is a plain cell. White space is harmless: lines may end in a carriage return.
std::optional<int> ReadCell(std::string_view piece) {
    piece = Trimmed(piece);
    // std::from_chars takes a minus sign but no plus sign, so "+5" must lose its first character.
    if (piece.starts_with('+')) piece.remove_prefix(1);
    return piece.empty() ? 0 : ParseNumber<int>(piece);
}

bool IsFree(int x, int y) {
    // Outside the map there is no node, so the edge blocks like an occupied cell.
    const AStarNode* cell = AStarUtil::GetAStarNode(x, y);
    return cell && cell->waklable;
}

// The cells of a row or column from one to before the other.
bool RowIsFree(int x, int fromY, int toY) {
    for (int y = fromY; y < toY; ++y)
        if (!IsFree(x, y)) return false;
    return true;
}

bool ColumnIsFree(int y, int fromX, int toX) {
    for (int x = fromX; x < toX; ++x)
        if (!IsFree(x, y)) return false;
    return true;
}

}  // namespace

bool AStarUtil::LoadMap(const std::vector<std::string>& lines) {
    SubStrateGroupData::ClearData();
    if (lines.empty()) {
        EngineLog("Load Map Error: no lines");
        return false;
    }
    // The first line sets the width: "0,1,9" has two commas and gives three columns. In longer
    // lines the extra pieces are ignored; in shorter ones the remaining cells stay plain.
    const int columns = static_cast<int>(std::ranges::count(lines[0], ',')) + 1;
    auto map = std::make_unique<AStarMap>(static_cast<int>(lines.size()), columns);
    for (int x = 0; x < map->row(); ++x) {
        std::string_view rest = lines[x];
        for (int y = 0; y < columns && !rest.empty(); ++y) {
            const auto end = std::min(rest.find(','), rest.size());
            const auto code = ReadCell(rest.substr(0, end));
            if (!code) {
                EngineLog("Load Map Error: row ", x, ", column ", y, " is no number");
                return false;
            }
            PlaceOnMap(*code, map->GetAStarNode(x, y));
            rest.remove_prefix(std::min(end + 1, rest.size()));
        }
    }
    // The size must be read before the map is moved from, because the local pointer is null
    // afterwards. The move hands over ownership without moving the nodes, so slots and portals
    // keep valid pointers.
    instance->_search = std::make_unique<BinarySearch>(map->row(), map->col());
    instance->_map = std::move(map);
    return true;
}

bool AStarUtil::CheckNodeWalkable(AStarNode* node, int capacity) {
    if (!node) return false;
    // Capacity 2 at (3, 4) tests (3, 4), (3, 5), (4, 4) and (4, 5).
    for (int x = node->x; x < node->x + capacity; ++x)
        if (!RowIsFree(x, node->y, node->y + capacity)) return false;
    return true;
}

void AStarUtil::SetNodeState(AStarNode* node, int capacity, bool walkable) {
    if (!node) return;
    // Cells of the block that lie off the map are skipped.
    for (int x = node->x; x < node->x + capacity; ++x)
        for (int y = node->y; y < node->y + capacity; ++y)
            if (AStarNode* cell = GetAStarNode(x, y)) cell->waklable = walkable;
}

AStarNode* AStarUtil::GetNeibourNodeCanWalk(AStarNode* node, int capacity) {
    if (!node) return nullptr;
    const auto free = [capacity](int x, int y) {
        AStarNode* cell = GetAStarNode(x, y);
        return CheckNodeWalkable(cell, capacity) ? cell : nullptr;
    };
    // Ring 0 is the node itself and ring 19 the last. "Nearest" goes by ring, not by straight
    // distance: in ring 1 the corner (x + 1, y - 1) is tried before the side (x + 1, y). The first
    // hit wins, so another loop order would choose other cells.
    for (int i = 0; i < 20; ++i) {  // in square rings, in this order
        for (int j = -i; j <= i; ++j) {
            if (AStarNode* cell = free(node->x + i, node->y + j)) return cell;
            if (AStarNode* cell = free(node->x - i, node->y + j)) return cell;
        }
        for (int j = -i; j <= i; ++j) {
            if (AStarNode* cell = free(node->x + j, node->y - i)) return cell;
            if (AStarNode* cell = free(node->x + j, node->y + i)) return cell;
        }
    }
    return nullptr;
}

// Both strips of a diagonal step are longer than the block by one cell, so that it cuts no corner.

bool AStarUtil::CheckLeft(int size, const AStarNode* leftTop) {
    const int x = leftTop->x, y = leftTop->y;
    // Only the newly entered strip is tested, since the block's own cells may be marked as taken
    // by the unit itself. Size 2 at (5, 4) looks at (5, 3) and (6, 3).
    return y >= 2 && ColumnIsFree(y - 1, x, x + size);
}

bool AStarUtil::CheckRight(int size, const AStarNode* leftTop) {
    const int x = leftTop->x, y = leftTop->y;
    // With 10 columns and size 2, the last column to step right from is 7.
    return y + size < mapCol() && ColumnIsFree(y + size, x, x + size);
}

bool AStarUtil::CheckUp(int size, const AStarNode* leftTop) {
    const int x = leftTop->x, y = leftTop->y;
    return x >= 2 && RowIsFree(x - 1, y, y + size);
}

bool AStarUtil::CheckDown(int size, const AStarNode* leftTop) {
    const int x = leftTop->x, y = leftTop->y;
    return x + size < mapRow() && RowIsFree(x + size, y, y + size);
}

bool AStarUtil::CheckLeftUp(int size, const AStarNode* leftTop) {
    const int x = leftTop->x, y = leftTop->y;
    // Size 2 at (5, 4) tests row 4 in columns 3 to 5 and column 3 in rows 4 to 6. The new block
    // does not cover (4, 5) and (6, 3); they are the corners it would brush past.
    return x >= 2 && y >= 2 && RowIsFree(x - 1, y - 1, y + size) && ColumnIsFree(y - 1, x - 1, x + size);
}

bool AStarUtil::CheckRightUp(int size, const AStarNode* leftTop) {
    const int x = leftTop->x, y = leftTop->y;
    return x >= 2 && y + size < mapCol() && RowIsFree(x - 1, y, y + size + 1) &&
           ColumnIsFree(y + size, x - 1, x + size);
}

bool AStarUtil::CheckLeftDown(int size, const AStarNode* leftTop) {
    const int x = leftTop->x, y = leftTop->y;
    return y >= 2 && x + size < mapRow() && RowIsFree(x + size, y - 1, y + size) &&
           ColumnIsFree(y - 1, x, x + size + 1);
}

bool AStarUtil::CheckRightDown(int size, const AStarNode* leftTop) {
    const int x = leftTop->x, y = leftTop->y;
    // Size 2 at (5, 4) tests row 7 in columns 4 to 6 and column 6 in rows 5 to 7.
    return x + size < mapRow() && y + size < mapCol() && RowIsFree(x + size, y, y + size + 1) &&
           ColumnIsFree(y + size, x, x + size + 1);
}

bool AStarUtil::CheckNextNodeCanMove(const AStarNode* nextNode, const AStarNode* curNode, int capcacity) {
    if (!nextNode || !curNode) return false;
    // Only the direction is taken from the two nodes, so the answer holds for one step, however
    // far apart they are.
    const bool left = nextNode->y<curNode->y, right = nextNode->y> curNode->y;
    if (nextNode->x < curNode->x)
        return left    ? CheckLeftUp(capcacity, curNode)
               : right ? CheckRightUp(capcacity, curNode)
                       : CheckUp(capcacity, curNode);
    if (nextNode->x > curNode->x)
        return left    ? CheckLeftDown(capcacity, curNode)
               : right ? CheckRightDown(capcacity, curNode)
                       : CheckDown(capcacity, curNode);
    // The same cell twice is no step and is allowed.
    return left ? CheckLeft(capcacity, curNode) : !right || CheckRight(capcacity, curNode);
}

bool AStarUtil::GetPath(AStarNode* start, AStarNode* end, TargetPath& targetPath, int sourceCapacity,
                        int targetCapacity, FixedNum distance) {
    if (!start || !end || start == end) return false;
    // Each search needs a number of its own, or it would take an earlier search's marks on the
    // nodes for its own. Fresh nodes carry 0, and the first search gets 2.
    instance->_searchCheckNum += 2;
    AStarNode* const found = instance->_search->SearchWithSize(start, end, instance->_searchCheckNum, sourceCapacity,
                                                               targetCapacity, distance);
    if (!found) return false;
    targetPath.pathLen = 0;
    // The path is stored backwards, with the found cell at index 0 and the start at pathLen - 1.
    // The loop relies on the parents leading back to the start.
    for (AStarNode* node = found;; node = node->parentNode) {
        // What a longer path left behind stays: the list is shared.
        if (targetPath.pathLen == static_cast<int>(targetPath.path->size())) targetPath.path->push_back(nullptr);
        (*targetPath.path)[targetPath.pathLen++] = node;
        if (node == start) break;
    }
    // The search may also return another cell than the end; the path to it is written all the
    // same.
    return found == end;
}

bool AStarUtil::CheckNodeNearEndByDistance(const AStarNode* node, const AStarNode* end, int sourceCapacity,
                                           int targetCapacity, FixedNum distance) {
    // Compares the blocks' middles, with halves rounded down: sizes 3 and 2 both add 1.
    const int dx = node->x + sourceCapacity / 2 - end->x - targetCapacity / 2;
    const int dy = node->y + sourceCapacity / 2 - end->y - targetCapacity / 2;
    // Squares avoid a root. Middles 3 rows and 4 columns apart give 25 * 0.5 * 0.5 = 6.25, so a
    // distance of 2.5 just reaches.
    return (dx * dx + dy * dy) * GRID_DIAMETER * GRID_DIAMETER <= distance * distance;
}

}  // namespace ZQ
