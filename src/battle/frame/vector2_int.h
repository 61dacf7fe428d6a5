#pragma once

namespace ZQ {

// A cell of the battle map: x is the row, y the column.
struct Vector2Int {
    int x = 0, y = 0;
    bool operator==(const Vector2Int&) const = default;
};

}  // namespace ZQ
