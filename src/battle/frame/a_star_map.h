#pragma once
#include <vector>

#include "battle/frame/a_star_node.h"

namespace ZQ {

class AStarMap {
public:
    AStarMap(int rows, int columns);

    int row() const { return _row; }
    int col() const { return _col; }
    bool Contains(int x, int y) const { return x >= 0 && y >= 0 && x < _row && y < _col; }
    AStarNode* GetAStarNode(int x, int y) { return &_nodesList[x * _col + y]; }  // of a cell on the map

private:
    std::vector<AStarNode> _nodesList;  // row by row
    int _row, _col;
};

}  // namespace ZQ
