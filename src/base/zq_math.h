#pragma once
#include "base/fixed_vector3.h"

namespace ZQ {

struct ZQMath {
    static constexpr FixedNum Abs(FixedNum val) { return val < 0 ? 0 - val : val; }
};

}  // namespace ZQ
