#pragma once
#include "base/fixed_num.h"

namespace ZQ {

// A cell of the battle map. A unit covers a square block of cells and is where the block's first cell is.
struct AStarNode {
    int x = 0, y = 0;      // row and column
    bool waklable = true;  // no unit stands on it

    // What the search that has this number left here; others ignore it.
    int searchPathCheckNum = 0;
    FixedNum ff, gg;  // score, cost from the start
    AStarNode* parentNode = nullptr;
};

}  // namespace ZQ
