#pragma once
// The game's calendar. Its day begins at midnight UTC+8, its week on Monday. Times are ms since 1970.

#include <chrono>
#include <utility>

#include "server/world.h"

namespace ZQ::Server {

constexpr long long dayLength = 24LL * 3600 * 1000, weekLength = 7 * dayLength;
constexpr long long aheadOfUtc = 8LL * 3600 * 1000;

constexpr long long DayAt(long long time) { return (time + aheadOfUtc) / dayLength; }
constexpr long long StartOfDay(long long day) { return day * dayLength - aheadOfUtc; }
inline long long DayOf(const World& world) { return DayAt(world.now()); }
inline long long NextDay(const World& world) { return StartOfDay(DayOf(world) + 1); }

inline long long WeekOf(const World& world) { return (DayOf(world) + 3) / 7; }  // day 0 was a Thursday
inline long long NextWeek(const World& world) { return StartOfDay(7 * WeekOf(world) + 4); }

inline long long RegisteredAt(Account& account) {
    const long long now = account.world.now();
    if (ParseNumber<long long>(account.info.registerTime).value_or(0) > now) account.info.registerTime = Str(now);
    return ParseNumber<long long>(account.info.registerTime).value_or(0);
}

inline std::chrono::year_month_day DateOf(const World& world) {
    return std::chrono::sys_days(std::chrono::days(DayOf(world)));
}
inline long long NextMonth(const World& world) {
    const auto date = DateOf(world);
    const std::chrono::sys_days first = (date.year() / date.month() + std::chrono::months(1)) / 1;
    return StartOfDay(first.time_since_epoch().count());
}

// What begins anew every day. It is kept under the name of what it wraps.
template <class T>
class Daily {
public:
    using Wrapped = T;

    T& Today(const World& world) {
        if (std::exchange(_day, DayOf(world)) != DayOf(world)) _value = {};
        return _value;
    }

private:
    long long _day = 0;
    T _value{};

    BOOST_DESCRIBE_CLASS(Daily, (), (), (), (_day, _value))
};

// The same for weeks.
template <class T>
class Weekly {
public:
    using Wrapped = T;

    T& ThisWeek(const World& world) {
        if (std::exchange(_week, WeekOf(world)) != WeekOf(world)) _value = {};
        return _value;
    }

private:
    long long _week = 0;
    T _value{};

    BOOST_DESCRIBE_CLASS(Weekly, (), (), (), (_week, _value))
};

}  // namespace ZQ::Server
