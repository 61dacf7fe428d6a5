#pragma once
#include <chrono>
#include <optional>
#include <string>

namespace ZQ {

// A date and time as the device's wall clock shows it.
using DateTime = std::chrono::local_time<std::chrono::milliseconds>;

DateTime ToLocalTime(long long utcMilliseconds);  // since 1970-01-01 00:00 UTC
long long ToUtcMilliseconds(DateTime time);
DateTime LocalNow();

std::string DateText(DateTime time, const char* pattern);  // a pattern of strftime: "%H:%M"

template <class T>
struct JsonForm;

template <>
struct JsonForm<DateTime> {  // 04/23/2017 18:05:09
    using Form = std::string;
    static Form To(DateTime time);
    static std::optional<DateTime> From(const Form& text);
};

}  // namespace ZQ
