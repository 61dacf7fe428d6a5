/*
 * Absolute values and a length clamp for the number types of the simulation.
 */
#pragma once
#include "base/fixed_vector3.h"

namespace ZQ {

struct ZQMath {
    template <std::signed_integral T>
    static constexpr T Abs(T val) {
        // The lowest value wraps to itself, so the result can still be negative.
        return val < 0 ? WrapSub(T{0}, val) : val;
    }
    static constexpr float Abs(float val) { return val < 0 ? -val : val; }
    static constexpr FixedNum Abs(FixedNum val) { return val < 0 ? 0 - val : val; }

    // The length brought between the two; the direction stays.
    static FixedVector3 ClampVector3(FixedVector3 val, FixedNum minVal, FixedNum maxVal) {
        // Squares spare a root, but lose signs: neither bound may be negative.
        const FixedNum square = val.sqrmagnitude();
        if (square < minVal * minVal) return val.normalized() * minVal;
        if (square > maxVal * maxVal) return val.normalized() * maxVal;
        return val;
    }
};

}  // namespace ZQ
