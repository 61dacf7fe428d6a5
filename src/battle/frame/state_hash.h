#pragma once
#include <string_view>

#include "base/fixed_vector3.h"

namespace ZQ {

// Sums up the state of a battle: two battles that went the same way have the same value in every frame.
class StateHash {
public:
    void Add(std::int64_t value) {
        _value = (_value ^ static_cast<std::uint64_t>(value)) * 0x9E3779B97F4A7C15;
        _value ^= _value >> 32;
    }
    void Add(FixedNum value) { Add(value.val); }
    void Add(const FixedVector3& value) {
        Add(value.x);
        Add(value.y);
        Add(value.z);
    }
    void Add(std::string_view text) {
        for (const char character : text) Add(std::int64_t{character});
        Add(static_cast<std::int64_t>(text.size()));
    }

    std::uint64_t value() const { return _value; }

private:
    std::uint64_t _value = 0;
};

}  // namespace ZQ
