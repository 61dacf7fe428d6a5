#pragma once
#include <concepts>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "base/date_time.h"
#include "base/reflect.h"
#include "base/text.h"

namespace ZQ {

template <class E>
concept HasDefault = requires {
    E::Default;
};

template <class T>
concept WholeOrEnum = std::integral<T> || std::is_enum_v<T>;

// Numbers, names and times of tables and servers to values and back. What cannot be read is logged and gives 0.
struct ConvertHelper {
    // The member with that number; a number without a member stays what it is.
    template <class E>
    static E ConvertToEnum(int o) {
        return static_cast<E>(o);
    }

    // The member of exactly that name or number, else the member Default. Without such a member the caller gets an
    // optional and decides what an unknown name means.
    template <class E>
    static auto ConvertToEnum(std::string_view o) {
        std::optional<E> value = EnumFromName<E>(Trimmed(o));
        if (const auto number = ParseNumber<int>(o); number && !value) value = static_cast<E>(*number);
        if constexpr (HasDefault<E>)
            return value.value_or(E::Default);
        else
            return value;
    }

    // Any number, rounded to the nearest whole one (halves to the even neighbour), an enumeration's number, or decimal
    // text.
    template <WholeOrEnum T>
    static int ConvertToInt(T o) {
        return Narrow(static_cast<std::int64_t>(o));
    }
    static int ConvertToInt(double o) { return Narrow(ConvertToLong(o)); }
    static int ConvertToInt(std::string_view o) { return Narrow(ConvertToLong(o)); }
    template <WholeOrEnum T>
    static std::int64_t ConvertToLong(T o) {
        return static_cast<std::int64_t>(o);
    }
    static std::int64_t ConvertToLong(double o);
    static std::int64_t ConvertToLong(std::string_view o);

    // An enumeration gives its member's name.
    template <class T>
    static std::string ConvertToString(const T& o) {
        if constexpr (std::is_enum_v<T>) {
            const std::string_view name = EnumName(o);
            return name.empty() ? Str(static_cast<long long>(o)) : std::string(name);
        } else {
            return Str(o);
        }
    }

    // Milliseconds from 1970-01-01 00:00 on the same clock, and from that moment in UTC, as servers count.
    static long long ConvertToTimeStamp(DateTime value) { return value.time_since_epoch().count(); }
    static long long ConvertDataTimeLong(DateTime dt) { return ToUtcMilliseconds(dt); }
    // From a server's milliseconds to the device's date and time; readable: 2017/2/5.
    static DateTime GetTime(std::string_view timeStamp);
    static std::string ConvertTimestampToDateReadable(std::string_view timeStamp);

    static float GetFloatWithMost2Digits(float val);  // the others are cut off

private:
    static int Narrow(std::int64_t number);
};

}  // namespace ZQ
