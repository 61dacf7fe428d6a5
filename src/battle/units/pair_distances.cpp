// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/units/pair_distances.h"

namespace ZQ {

void PairDistances::Rebuild(const std::vector<Character*>& units) {}

FixedNum PairDistances::Get(const Character& a, const Character& b) { return {}; }

}  // namespace ZQ
