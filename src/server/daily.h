#pragma once
#include <utility>

#include "server/world.h"

namespace ZQ::Server {

constexpr long long dayLength = 24LL * 3600 * 1000;  // ms

inline long long DayOf(const World& world) { return world.now() / dayLength; }
inline long long NextDay(const World& world) { return (DayOf(world) + 1) * dayLength; }  // ms since 1970

// What begins anew every day.
template <class T>
class Daily {
public:
    T& Today(const World& world) {
        if (std::exchange(_day, DayOf(world)) != DayOf(world)) _value = {};
        return _value;
    }

private:
    long long _day = 0;
    T _value{};
};

}  // namespace ZQ::Server
