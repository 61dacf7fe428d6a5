/*
 * Allocates all cells at once, so node pointers hold while the map lives, and gives each its row
 * and column.
 */
#include "battle/frame/a_star_map.h"

namespace ZQ {

AStarMap::AStarMap(int rows, int columns) : _nodesList(rows * columns), _row(rows), _col(columns) {
    for (int x = 0; x < rows; ++x)
        for (int y = 0; y < columns; ++y) {
            AStarNode* node = GetAStarNode(x, y);
            node->x = x;
            node->y = y;
        }
}

}  // namespace ZQ
