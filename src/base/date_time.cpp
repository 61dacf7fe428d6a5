/*
 * Converts between UTC milliseconds, the device's wall clock and text. ToLocalTime and
 * ToUtcMilliseconds are the two directions, both by the C library's time zone rules; Parts breaks
 * a DateTime into the std::tm that mktime and strftime take. JsonForm writes and reads one fixed
 * pattern in whole seconds, so milliseconds are lost in that form.
 */
#include "base/date_time.h"

#include <ctime>

#include "base/clock.h"

namespace ZQ {
using namespace std::chrono;
namespace {

constexpr const char* storedPattern = "%m/%d/%Y %H:%M:%S";

std::tm Parts(DateTime time) {
    // Rounding down keeps times before 1970 right: -1 ms is 23:59:59 of the day before, not a
    // negative hour.
    const auto day = floor<days>(time);
    const year_month_day date(day);
    const hh_mm_ss clock(floor<seconds>(time - day));
    std::tm parts{};
    parts.tm_year = static_cast<int>(date.year()) - 1900;
    parts.tm_mon = static_cast<int>(static_cast<unsigned>(date.month())) - 1;
    parts.tm_mday = static_cast<int>(static_cast<unsigned>(date.day()));
    parts.tm_hour = static_cast<int>(clock.hours().count());
    parts.tm_min = static_cast<int>(clock.minutes().count());
    parts.tm_sec = static_cast<int>(clock.seconds().count());
    // A negative value lets mktime work out whether summer time applies at that moment.
    parts.tm_isdst = -1;
    return parts;
}

}  // namespace

DateTime ToLocalTime(long long utcMilliseconds) {
    const milliseconds time(utcMilliseconds);
    const std::time_t second = floor<seconds>(time).count();
    std::tm parts{};
    localtime_r(&second, &parts);
    return DateTime(time + seconds(parts.tm_gmtoff));
}

long long ToUtcMilliseconds(DateTime time) {
    std::tm parts = Parts(time);
    // std::tm has no field below a second, so the milliseconds are added back.
    return std::mktime(&parts) * 1000LL + (time - floor<seconds>(time)).count();
}

DateTime LocalNow() { return ToLocalTime(DeviceNow()); }

std::string DateText(DateTime time, const char* pattern) {
    const std::tm parts = Parts(time);
    char text[64];
    return {text, std::strftime(text, sizeof text, pattern, &parts)};
}

std::string JsonForm<DateTime>::To(DateTime time) { return DateText(time, storedPattern); }

std::optional<DateTime> JsonForm<DateTime>::From(const std::string& text) {
    std::tm parts{};
    const char* const end = strptime(text.c_str(), storedPattern, &parts);
    if (!end || *end) return std::nullopt;
    // strptime lets 02/30 through; ok() turns it away.
    const year_month_day date = year(parts.tm_year + 1900) / (parts.tm_mon + 1) / parts.tm_mday;
    if (!date.ok()) return std::nullopt;
    return local_days(date) + hours(parts.tm_hour) + minutes(parts.tm_min) + seconds(parts.tm_sec);
}

}  // namespace ZQ
