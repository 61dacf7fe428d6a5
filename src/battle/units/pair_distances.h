#pragma once
#include <vector>

#include "core/base/fixed_vector3.h"

namespace ZQ {

class Character;

// How far units are from each other, edge to edge, as they stood at the last late update. Few pairs are ever asked
// about, so a distance is computed when it first is.
class PairDistances {
public:
    static constexpr FixedNum unknown = FixedNum(FixedNum::MAX);

    void Rebuild(const std::vector<Character*>& units);
    FixedNum Get(const Character& a, const Character& b);  // unknown when one of them was not there

private:
    struct Place {
        FixedVector3 pos;
        int capacity;
    };
    std::vector<Character*> _units;
    std::vector<Place> _places;
    std::vector<std::int64_t> _distances;  // row by row; the lowest number: not computed yet
};

}  // namespace ZQ
