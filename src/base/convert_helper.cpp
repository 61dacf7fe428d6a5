/*
 * Reads doubles and text as whole numbers and turns server timestamps into dates. A value that
 * does not fit goes through Refuse, which logs it and yields 0, so a bad timestamp becomes the
 * start of 1970.
 */
#include "base/convert_helper.h"

#include <cmath>
#include <utility>

#include "base/log.h"

namespace ZQ {
namespace {
std::int64_t Refuse(const auto& value) {
    EngineLog("no whole number in range: ", value);
    return 0;
}
}  // namespace

int ConvertHelper::Narrow(std::int64_t number) {
    return static_cast<int>(std::in_range<int>(number) ? number : Refuse(number));
}

std::int64_t ConvertHelper::ConvertToLong(double o) {
    const double nearest = std::nearbyint(o);
    // The upper bound is exclusive because 2^63 itself does not fit; NaN fails both comparisons
    // and is refused too.
    return nearest >= -0x1p63 && nearest < 0x1p63 ? static_cast<std::int64_t>(nearest) : Refuse(o);
}

std::int64_t ConvertHelper::ConvertToLong(std::string_view o) {
    // Empty text counts as 0 without a log entry.
    if (o.empty()) return 0;
    const auto number = ParseNumber<std::int64_t>(o);
    return number ? *number : Refuse(o);
}

DateTime ConvertHelper::GetTime(std::string_view timeStamp) {
    constexpr std::int64_t furthest = 922337203685477;  // milliseconds that peers can count in their ticks
    std::int64_t stamp = ConvertToLong(timeStamp);
    if (stamp < -furthest || stamp > furthest) stamp = Refuse(stamp);
    return ToLocalTime(stamp);
}

std::string ConvertHelper::ConvertTimestampToDateReadable(std::string_view timeStamp) {
    return DateText(GetTime(timeStamp), "%Y/%-m/%-d");
}

// Cuts toward zero: 1.239 gives 1.23 and -1.239 gives -1.23.
float ConvertHelper::GetFloatWithMost2Digits(float val) { return std::trunc(val * 100) / 100; }

}  // namespace ZQ
