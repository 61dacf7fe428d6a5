#pragma once
#include <algorithm>
#include <cmath>

namespace ZQ {

// How any number of cards lie in a room that holds two rows of six at their full size.
struct AwardRows {
    explicit AwardRows(int count) {
        rows = count <= 5 ? 1 : std::max(2, static_cast<int>(std::ceil(std::sqrt(count / 3.0))));
        perRow = std::max(1, (count + rows - 1) / rows);
        scale = std::min(1.0f, 2.0f / static_cast<float>(rows));
    }
    int rows, perRow;
    float scale;
};

}  // namespace ZQ
