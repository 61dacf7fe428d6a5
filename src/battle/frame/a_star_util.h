#pragma once
#include <memory>
#include <string>
#include <vector>

#include "battle/frame/a_star_map.h"
#include "battle/frame/battle_singleton.h"
#include "battle/frame/binary_search.h"
#include "battle/frame/target_path.h"

namespace ZQ {

// The map of the running battle: which blocks of cells are free, and paths over it.
class AStarUtil : public BattleSingleton<AStarUtil> {
public:
    static constexpr FixedNum GRID_DIAMETER{50, FixedNumRatio::Percentage};  // of a cell, in world units
    static constexpr FixedNum GRID_RADIUS = GRID_DIAMETER / 2;
    static constexpr FixedNum GRID_NUMER_PER_MENTER = 1 / GRID_DIAMETER;

    // Also makes the building slots and portals that the map names. False, with a log line, for no or damaged lines.
    static bool LoadMap(const std::vector<std::string>& lines);

    static int mapRow() { return instance && instance->_map ? instance->_map->row() : 0; }
    static int mapCol() { return instance && instance->_map ? instance->_map->col() : 0; }
    static AStarNode* GetAStarNode(int x, int y) {  // none outside the map
        AStarMap* map = instance ? instance->_map.get() : nullptr;
        return map && map->Contains(x, y) ? map->GetAStarNode(x, y) : nullptr;
    }

    // For the display: x grows to the right, z falls with the rows.
    static FixedNum leftBoundOfWorld() { return 0; }
    static FixedNum rightBoundOfWorld() { return mapCol() * GRID_DIAMETER; }
    static FixedNum upBoundOfWorld() { return 0; }
    static FixedNum downBoundOfWorld() { return -(mapRow() * GRID_DIAMETER); }

    static bool CheckNodeWalkable(AStarNode* node, int capacity);  // the whole block is free and on the map
    static void SetNodeState(AStarNode* node, int capacity, bool walkable);
    static AStarNode* GetNeibourNodeCanWalk(AStarNode* node, int capacity);  // the nearest free block, or none

    // May a block of that size step one cell from there? Row 0 and column 0 are never entered.
    static bool CheckLeft(int size, const AStarNode* leftTop);
    static bool CheckRight(int size, const AStarNode* leftTop);
    static bool CheckUp(int size, const AStarNode* leftTop);
    static bool CheckDown(int size, const AStarNode* leftTop);
    static bool CheckLeftUp(int size, const AStarNode* leftTop);
    static bool CheckRightUp(int size, const AStarNode* leftTop);
    static bool CheckLeftDown(int size, const AStarNode* leftTop);
    static bool CheckRightDown(int size, const AStarNode* leftTop);
    static bool CheckNextNodeCanMove(const AStarNode* nextNode, const AStarNode* curNode, int capcacity);

    // Whether the path reaches its end. False is common: within reach of the target, or the closest cell. The path is
    // written then too; it stays as it was only when there is no way at all or start is end.
    static bool GetPath(AStarNode* start, AStarNode* end, TargetPath& targetPath, int sourceCapacity,
                        int targetCapacity, FixedNum distance);
    static bool CheckNodeNearEndByDistance(const AStarNode* node, const AStarNode* end, int sourceCapacity,
                                           int targetCapacity, FixedNum distance);

private:
    std::unique_ptr<AStarMap> _map;
    std::unique_ptr<BinarySearch> _search;
    int _searchCheckNum = 0;
};

}  // namespace ZQ
