/*
 * Checks the fixed-point numbers and vectors down to the last bit, since a result that differs by
 * one raw step counts as wrong here. A number is a 64-bit integer val in steps of 1/65536, beside
 * an originVal that remembers a whole number from its making. The expected values record which way
 * each operation rounds, how overflow wraps and what division by zero gives.
 */
#include "base/fixed_num.h"

#include <gtest/gtest.h>

#include <limits>

#include "base/json.h"
#include "base/zq_math.h"

namespace ZQ {
namespace {

constexpr std::int64_t lowest = std::numeric_limits<std::int64_t>::min();
constexpr FixedNum unit = FixedNum::FromRaw(1);
constexpr FixedNum half(500, FixedNumRatio::Permill);

// Making a number and dividing cut towards zero: 7 % is 4587.52 steps and becomes 4587, and -7 %
// becomes -4587. Products round down, so the tiny negative one ends at -1 instead of 0. The
// exponent 2.7 counts as 2.
TEST(FixedNum, EveryStepRoundsOneWay) {
    struct Case {
        const char* what;
        FixedNum result;
        // In these cases an operation with a plain integer takes over that integer, so
        // FixedNum(-1) / 3 holds 3, while a product of two FixedNums holds 0.
        std::int64_t val, originVal;
    };
    for (const auto& [what, result, val, originVal] : {
             Case{"7 %", FixedNum(7, FixedNumRatio::Percentage), 4587, 7},
             Case{"-7 %", FixedNum(-7, FixedNumRatio::Percentage), -4587, -7},
             Case{"1.5", FixedNum(1500, FixedNumRatio::Permill), 98304, 1500},
             Case{"0.1f", FixedNum(0.1f), 6553, 0},
             Case{"-2.75f", FixedNum(-2.75f), -180224, -2},
             Case{"no number", FixedNum(std::numeric_limits<float>::quiet_NaN()), 0, 0},
             Case{"products round down", -unit * unit, -1, 0},
             Case{"tiny product", unit * unit, 0, 0},
             Case{"0.5 * -0.5", half * -half, -16384, 0},
             Case{"quotients round to zero", FixedNum(-1) / 3, -21845, 3},
             Case{"1 / 3", 1 / FixedNum(3), 21845, 1},
             Case{"5 % 3", FixedNum(-5) % 3, -2 * FixedNum::ONE, 3},
             Case{"number first", 10 - FixedNum(4), 6 * FixedNum::ONE, 10},
             Case{"beyond 48 bits", FixedNum(1 << 30) * 2, -(std::int64_t{1} << 47), 2},
             Case{"the same with a FixedNum", FixedNum(1 << 30) * FixedNum(2), -(std::int64_t{1} << 47), 0},
             Case{"2 ^ -2", FixedNum::Power(2, -2), 16384, 0},
             Case{"2 ^ 2.7", FixedNum::Power(2, FixedNum(2.7f)), 4 * FixedNum::ONE, 0},
             Case{"|-0.5|", ZQMath::Abs(-half), 32768, 0},
             Case{"|0.5|", ZQMath::Abs(half), 32768, 500},
         }) {
        EXPECT_EQ(result.val, val) << what;
        EXPECT_EQ(result.originVal, originVal) << what;
    }
    FixedNum stepped = 1;
    // The increment adds one raw step, 1/65536, and not a whole one.
    EXPECT_EQ((++stepped).val, 65537);
    EXPECT_EQ(half.CeilToInt(), 1);
    EXPECT_EQ((-half).CeilToInt(), 0);
    EXPECT_EQ(FixedNum(-2.6f).CeilToInt(), -2);
    EXPECT_EQ((-half).toIntString(), "0");
    EXPECT_EQ((-half).toString(), "-0.5");
}

TEST(FixedNum, OverflowWrapsAndZeroDividesToZero) {
    const FixedNum low = FixedNum::FromRaw(lowest);
    EXPECT_EQ((low - unit).val, std::numeric_limits<std::int64_t>::max());
    EXPECT_EQ((-low).val, lowest);
    // The quotient would be 2^63, one more than the type holds, and wraps to the lowest value.
    EXPECT_EQ((FixedNum::FromRaw(lowest >> 16) / -unit).val, lowest);
    // In plain C++ the lowest integer modulo -1 is undefined and can stop the program; here it
    // must give 0.
    EXPECT_EQ((low % -unit).val, 0);
    EXPECT_EQ((half / 0).val, 0);
    EXPECT_EQ((half % FixedNum::zero).val, 0);
    EXPECT_EQ(FixedNum::Sqrt(-half).val, 0);
}

TEST(FixedNum, ComparesByValueAlone) {
    EXPECT_TRUE(FixedNum(5) <= 5L);
    EXPECT_FALSE(FixedNum(5) <= 4L);
    EXPECT_TRUE(4 < FixedNum(5));
    EXPECT_EQ(FixedNum(1000, FixedNumRatio::Permill), FixedNum::one);
}

// The root that all clients agreed on: Newton's steps from above, in whole numbers.
std::int64_t NewtonRoot(std::int64_t square) {
    // The start is not below the root. The square must be at least 1: from 0 the first step would
    // reach x = 0, by which the next one divides.
    std::int64_t x = (square >> 1) + 1;
    // Steps go on while they fall. For 8, x goes 5, 3, 2; the next y would be 3, so 2 is the root.
    for (std::int64_t y; (y = (square / x + x) >> 1) < x;) x = y;
    return x;
}

TEST(FixedNum, RootIsTheWholeNumberRoot) {
    // The root of val / 65536 is the root of val over 256, hence the factor 256 in the expected
    // val. The bound is the whole root of the highest 64-bit number, so no square overflows.
    for (std::int64_t root = 2; root < 3037000499; root = root * 5 / 4 + 1)
        for (const std::int64_t square : {root * root - 1, root * root, root * root + 1})
            EXPECT_EQ(FixedNum::Sqrt(FixedNum::FromRaw(square)).val, NewtonRoot(square) * 256) << square;
    const std::int64_t highest = std::numeric_limits<std::int64_t>::max();
    EXPECT_EQ(FixedNum::Sqrt(FixedNum::FromRaw(highest)).val, 3037000499 * 256);
    EXPECT_EQ(FixedNum::Sqrt(2).originVal, 1);
}

TEST(FixedNum, IsWrittenInThousandths) {
    EXPECT_EQ(FromJson<FixedNum>("250")->val, 16384);
    // One thousandth is stored as 65 steps, a little less than 0.001, so cutting off on the way
    // out would write 0 for 1.
    for (const int thousandths : {0, 1, -1, 999, -1234567, 2000000000})
        EXPECT_EQ(ToJson(FixedNum(thousandths, FixedNumRatio::Permill)), std::to_string(thousandths));
    EXPECT_FALSE(FromJson<FixedNum>("0.25"));
}

TEST(FixedVector3, LengthsAndDirections) {
    const FixedVector3 side(3, 4, 0);
    EXPECT_EQ(side.magnitude(), 5);
    // The length comes out as 362 * 256 = 92672 steps, and 65536 * 65536 / 92672 is cut to 46345
    // steps.
    EXPECT_EQ(FixedVector3(1, 1, 0).normalized().x.NormalizeToFloat(), 0.7071685791015625f);
    EXPECT_EQ(FixedVector3(2, 0, 0).normalized(), FixedVector3::right);
    EXPECT_EQ(side.Limit(6), side);
    // A length equal to the limit is scaled as well and loses a little: 3 / 5 is cut to 39321
    // steps, and five times that is 196605, just under 3.
    EXPECT_EQ(side.Limit(5).x.NormalizeToFloat(), 2.9999542236328125f);  // 5 is not below 5
    EXPECT_EQ(side.Limit(5).y.NormalizeToFloat(), 3.99993896484375f);
    EXPECT_EQ(side.toString(), "x: 3 y: 4 z: 0");
    constexpr int odd = (1 << 24) + 1;  // which no float holds
    EXPECT_EQ(FixedVector3(0.5f, odd, -1.0), FixedVector3(FixedNum(1) / 2, odd, -1));

    // The square of 255 steps is 65025, which falls to 0 when shifted back by 16 bits. The length
    // is then 0 and the vector stays as it is. With 300 steps one step remains, its root is 256,
    // and 300 / 256 gives 1.171875.
    const FixedVector3 tooShort(FixedNum::FromRaw(255), 0, 0);
    EXPECT_EQ(tooShort.normalized(), tooShort);
    EXPECT_EQ(FixedVector3(FixedNum::FromRaw(300), 0, 0).normalized().x.NormalizeToFloat(), 1.171875f);

    EXPECT_EQ(ZQMath::ClampVector3(side, 1, 5), side);
    EXPECT_EQ(ZQMath::ClampVector3({8, 0, 0}, 1, 5), FixedVector3(5, 0, 0));
    EXPECT_EQ(ZQMath::ClampVector3({0, 0, -1}, 2, 5), 2 * FixedVector3::back);
}

}  // namespace
}  // namespace ZQ
