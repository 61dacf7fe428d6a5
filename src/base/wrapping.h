#pragma once
#include <concepts>
#include <type_traits>

namespace ZQ {

// Signed arithmetic of the simulation. Overflow wraps, where the plain operators would leave it undefined; a division
// by zero gives 0.

template <std::signed_integral T>
constexpr T WrapAdd(T a, std::type_identity_t<T> b) {
    using U = std::make_unsigned_t<T>;
    return static_cast<T>(static_cast<U>(a) + static_cast<U>(b));
}

template <std::signed_integral T>
constexpr T WrapSub(T a, std::type_identity_t<T> b) {
    using U = std::make_unsigned_t<T>;
    return static_cast<T>(static_cast<U>(a) - static_cast<U>(b));
}

template <std::signed_integral T>
constexpr T WrapMul(T a, std::type_identity_t<T> b) {
    using U = std::make_unsigned_t<T>;
    return static_cast<T>(static_cast<U>(a) * static_cast<U>(b));
}

template <std::signed_integral T>
constexpr T WrapDiv(T a, std::type_identity_t<T> b) {
    if (b == 0) return 0;
    return b == -1 ? WrapSub(T{0}, a) : a / b;  // the lowest value has no positive counterpart
}

template <std::signed_integral T>
constexpr T WrapRem(T a, std::type_identity_t<T> b) {
    return b == 0 || b == -1 ? 0 : a % b;
}

}  // namespace ZQ
