#pragma once
#include <glm/fwd.hpp>

#include "base/fixed_num.h"

namespace ZQ {

template <class T>
concept FixedScalar = std::integral<T> || std::same_as<T, FixedNum>;

template <class... T>
concept AnyFloat = (std::floating_point<T> || ...);

// A position, direction or offset of the simulation. The battlefield lies at y = 0, the left side marches towards +x.
struct FixedVector3 {
    static const FixedVector3 zero, right, left, up, down, forward, back;

    FixedNum x, y, z;

    constexpr FixedVector3() = default;
    constexpr FixedVector3(FixedNum x, FixedNum y, FixedNum z) : x(x), y(y), z(z) {}
    template <class X, class Y, class Z>
    requires AnyFloat<X, Y, Z>  // for display and input; whole numbers among them stay whole
    explicit constexpr FixedVector3(X x, Y y, Z z) : x(FixedNum(x)), y(FixedNum(y)), z(FixedNum(z)) {}

    constexpr FixedNum sqrmagnitude() const { return x * x + y * y + z * z; }
    FixedNum magnitude() const { return FixedNum::Sqrt(sqrmagnitude()); }
    FixedVector3 normalized() const {  // itself when it is too short to have a length
        const FixedNum length = magnitude();
        return length.IsZero() ? *this : *this / length;
    }
    FixedNum Distance(FixedVector3 other) const { return (*this - other).magnitude(); }
    constexpr FixedNum SqrDistance(FixedVector3 other) const { return (*this - other).sqrmagnitude(); }
    constexpr FixedNum Dot(FixedVector3 other) const { return x * other.x + y * other.y + z * other.z; }
    FixedVector3 Limit(FixedNum len) const { return magnitude() < len ? *this : normalized() * len; }
    glm::vec3 vector3() const;  // for rendering
    std::string toString() const;

    friend constexpr FixedVector3 operator+(FixedVector3 a, FixedVector3 b) {
        return {a.x + b.x, a.y + b.y, a.z + b.z};
    }
    friend constexpr FixedVector3 operator-(FixedVector3 a, FixedVector3 b) {
        return {a.x - b.x, a.y - b.y, a.z - b.z};
    }
    friend constexpr FixedVector3 operator*(FixedVector3 a, FixedVector3 b) {
        return {a.x * b.x, a.y * b.y, a.z * b.z};
    }
    friend constexpr FixedVector3 operator/(FixedVector3 a, FixedVector3 b) {
        return {a.x / b.x, a.y / b.y, a.z / b.z};
    }
    friend constexpr FixedVector3 operator*(FixedVector3 a, FixedScalar auto s) { return {a.x * s, a.y * s, a.z * s}; }
    friend constexpr FixedVector3 operator*(FixedScalar auto s, FixedVector3 a) { return a * s; }
    friend constexpr FixedVector3 operator/(FixedVector3 a, FixedScalar auto s) { return {a.x / s, a.y / s, a.z / s}; }
    constexpr FixedVector3& operator+=(FixedVector3 b) { return *this = *this + b; }
    constexpr FixedVector3& operator-=(FixedVector3 b) { return *this = *this - b; }
    friend constexpr bool operator==(const FixedVector3&, const FixedVector3&) = default;
};

inline constexpr FixedVector3 FixedVector3::zero = {0, 0, 0};
inline constexpr FixedVector3 FixedVector3::right = {1, 0, 0};
inline constexpr FixedVector3 FixedVector3::left = {-1, 0, 0};
inline constexpr FixedVector3 FixedVector3::up = {0, 1, 0};
inline constexpr FixedVector3 FixedVector3::down = {0, -1, 0};
inline constexpr FixedVector3 FixedVector3::forward = {0, 0, 1};
inline constexpr FixedVector3 FixedVector3::back = {0, 0, -1};

}  // namespace ZQ
