/*
 * Implements a signed number with 16 fractional bits in a 64-bit integer, together with its JSON
 * form. Constructors scale a whole number, a percentage, a permill or a float into val; the
 * operators work on val through the Wrap functions and build their results with FromRaw. originVal
 * rides along without influencing arithmetic or comparison: an operator on two FixedNums resets it
 * to 0, one with a whole number sets it to that number.
 */
#pragma once
#include <cmath>
#include <compare>
#include <cstdint>
#include <string>

#include "base/wrapping.h"

namespace ZQ {

enum class FixedNumRatio { Percentage, Permill };

// The number of the simulation. Integer arithmetic only, so that every client computes the same bits; products and
// quotients round, so their order matters.
struct FixedNum {
    static constexpr int SHIFT_AMOUNT = 16;
    // 65536 raw steps make one, so 1.5 is stored as 98304.
    static constexpr std::int64_t ONE = 1 << SHIFT_AMOUNT;
    static constexpr std::int64_t MAX = 140737488355327;  // raw values beyond it wrap when multiplied by a whole number
    static constexpr std::int64_t FLOAT_SCALAR = 1000;
    static const FixedNum zero, one;

    std::int64_t val = 0;        // the number times ONE
    std::int64_t originVal = 0;  // the whole number that it was made from; no part of its value

    constexpr FixedNum() = default;
    constexpr FixedNum(std::integral auto n) : val(WrapMul(ONE, n)), originVal(n) {}
    // Multiplies before dividing to keep the fraction: 25 percent is 25 * 65536 / 100 = 16384, a
    // quarter of ONE.
    constexpr FixedNum(std::int64_t n, FixedNumRatio type)
        : val(WrapMul(ONE, n) / (type == FixedNumRatio::Percentage ? 100 : 1000)), originVal(n) {}
    explicit constexpr FixedNum(float f) {  // for display and input: the simulation never sees a float
        // Three decimals survive, the rest is cut off: 1.2345 becomes 1234, then 1234 * 65536 /
        // 1000 = 80871.
        const float scaled = f * FLOAT_SCALAR;
        // Written as a negation so that NaN is caught too. Such input leaves the number at zero;
        // casting it to a 64-bit integer would be undefined.
        if (!(scaled > -9e18f && scaled < 9e18f)) return;
        val = WrapMul(ONE, static_cast<std::int64_t>(scaled)) / FLOAT_SCALAR;
        originVal = static_cast<std::int64_t>(f);
    }
    static constexpr FixedNum FromRaw(std::int64_t val, std::int64_t originVal = 0) {
        FixedNum result;
        result.val = val;
        result.originVal = originVal;
        return result;
    }

    // Division cuts toward zero: 1.5 gives 1 and -1.5 gives -1.
    constexpr std::int64_t Normalize() const { return val / ONE; }
    constexpr int NormalizeToInt() const { return static_cast<int>(Normalize()); }
    constexpr int CeilToInt() const { return static_cast<int>(WrapAdd(val, ONE / 2) / ONE); }  // 2.5 is 3, but 2.4 is 2
    constexpr float NormalizeToFloat() const { return static_cast<float>(val) * (1.0f / ONE); }
    constexpr int GetOriginalVal(FixedNumRatio) const { return static_cast<int>(originVal); }
    constexpr bool IsZero() const { return val == 0; }
    // originVal keeps its old number.
    constexpr void ResetToZero() { val = 0; }
    std::string toString() const;
    std::string toIntString() const;

    friend constexpr FixedNum operator+(FixedNum a, FixedNum b) { return FromRaw(WrapAdd(a.val, b.val)); }
    friend constexpr FixedNum operator-(FixedNum a, FixedNum b) { return FromRaw(WrapSub(a.val, b.val)); }
    friend constexpr FixedNum operator*(FixedNum a, FixedNum b) {
        // The raw product carries the scale twice, and the shift removes one: 1.5 * 2.5 is 98304 *
        // 163840 >> 16 = 245760, which is 3.75. The shift rounds down, also below zero, so
        // replacing it by a division would change negative results. The unshifted product must fit
        // 64 bits, which limits the result to below 2^31 in size.
        return FromRaw(WrapMul(a.val, b.val) >> SHIFT_AMOUNT);
    }
    // The dividend is scaled first, or the quotient would lose its fraction: 1 / 3 is 65536 *
    // 65536 / 196608 = 21845.
    friend constexpr FixedNum operator/(FixedNum a, FixedNum b) { return FromRaw(WrapDiv(WrapMul(a.val, ONE), b.val)); }
    friend constexpr FixedNum operator%(FixedNum a, FixedNum b) { return FromRaw(WrapRem(a.val, b.val)); }
    constexpr FixedNum operator-() const { return FromRaw(WrapSub(std::int64_t{0}, val)); }

    // With a whole number the value is the same, and the result remembers that number.
    friend constexpr FixedNum operator+(FixedNum a, std::integral auto n) { return FromRaw((a + FixedNum(n)).val, n); }
    friend constexpr FixedNum operator-(FixedNum a, std::integral auto n) { return FromRaw((a - FixedNum(n)).val, n); }
    friend constexpr FixedNum operator*(FixedNum a, std::integral auto n) { return FromRaw((a * FixedNum(n)).val, n); }
    friend constexpr FixedNum operator/(FixedNum a, std::integral auto n) { return FromRaw((a / FixedNum(n)).val, n); }
    friend constexpr FixedNum operator%(FixedNum a, std::integral auto n) { return FromRaw((a % FixedNum(n)).val, n); }
    friend constexpr FixedNum operator+(std::integral auto n, FixedNum a) { return FromRaw((FixedNum(n) + a).val, n); }
    friend constexpr FixedNum operator-(std::integral auto n, FixedNum a) { return FromRaw((FixedNum(n) - a).val, n); }
    friend constexpr FixedNum operator*(std::integral auto n, FixedNum a) { return FromRaw((FixedNum(n) * a).val, n); }
    friend constexpr FixedNum operator/(std::integral auto n, FixedNum a) { return FromRaw((FixedNum(n) / a).val, n); }
    friend constexpr FixedNum operator%(std::integral auto n, FixedNum a) { return FromRaw((FixedNum(n) % a).val, n); }

    // b keeps its own type here, so a whole number selects the overload that remembers it in
    // originVal.
    constexpr FixedNum& operator+=(auto b) { return *this = *this + b; }
    constexpr FixedNum& operator-=(auto b) { return *this = *this - b; }
    constexpr FixedNum& operator*=(auto b) { return *this = *this * b; }
    constexpr FixedNum& operator/=(auto b) { return *this = *this / b; }
    constexpr FixedNum& operator%=(auto b) { return *this = *this % b; }
    constexpr FixedNum& operator++() { return *this = FromRaw(WrapAdd(val, 1)); }  // the smallest step, not one
    constexpr FixedNum& operator--() { return *this = FromRaw(WrapSub(val, 1)); }

    // Compares val alone: 50 percent equals 500 permill, both 32768, although their originVal
    // differ.
    friend constexpr bool operator==(FixedNum a, FixedNum b) { return a.val == b.val; }
    friend constexpr std::strong_ordering operator<=>(FixedNum a, FixedNum b) { return a.val <=> b.val; }

    // The root of the raw value is 256 times the wanted root, so another factor of 256 restores
    // the scale. For 2 the raw value is 131072, its whole root 362, and 362 << 8 = 92672 stands
    // for 1.4140625. Zero and negative input give zero.
    static FixedNum Sqrt(FixedNum lhs) {  // in steps of 1/256
        if (lhs.val <= 0) return zero;
        // The processor's root may be one off; the whole-number test makes it the same everywhere.
        const auto square = static_cast<std::uint64_t>(lhs.val);
        auto root = static_cast<std::uint64_t>(std::sqrt(static_cast<double>(lhs.val)));
        while (root * root > square) --root;
        while ((root + 1) * (root + 1) <= square) ++root;
        return FromRaw(static_cast<std::int64_t>(root << SHIFT_AMOUNT / 2), 1);
    }
    static constexpr FixedNum Power(FixedNum lhs, std::int64_t times) {
        FixedNum result = FixedNum(1);
        // Each product rounds, so the plain left-to-right loop is part of the result: repeated
        // squaring would be faster but could give other bits. No rounds at all leave 1, whatever
        // the base.
        for (std::int64_t i = times < 0 ? -times : times; i > 0; --i) result = result * lhs;
        // A negative exponent inverts at the end: 2 to the -2 is 1 / 4.
        return times < 0 ? FixedNum(1) / result : result;
    }
    // The exponent loses its fraction: 2.9 counts as 2.
    static constexpr FixedNum Power(FixedNum lhs, FixedNum times) { return Power(lhs, times.Normalize()); }
};

// Defined after the class because a constexpr member of its own type needs the type to be
// complete.
inline constexpr FixedNum FixedNum::zero = 0;
inline constexpr FixedNum FixedNum::one = 1;

template <class T>
struct JsonForm;

template <>
struct JsonForm<FixedNum> {  // thousandths
    using Form = std::int64_t;
    static Form To(FixedNum value) {
        const std::int64_t scaled = WrapMul(value.val, 1000);
        // Half of ONE, with the number's sign, is added so that the division rounds to the nearest
        // thousandth. One permill is stored as 65; 65 * 1000 + 32768 = 97768, and divided by 65536
        // that is 1 again, where plain division would give 0.
        return WrapAdd(scaled, scaled < 0 ? -FixedNum::ONE / 2 : FixedNum::ONE / 2) / FixedNum::ONE;
    }
    static FixedNum From(Form thousandths) { return FixedNum(thousandths, FixedNumRatio::Permill); }
};

}  // namespace ZQ
