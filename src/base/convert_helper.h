#pragma once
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

    // Of decimal text.
    static int ConvertToInt(std::string_view o) { return Narrow(ConvertToLong(o)); }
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

    static long long ConvertDataTimeLong(DateTime dt) { return ToUtcMilliseconds(dt); }  // as servers count
    // From a server's milliseconds to the device's date and time; readable: 2017/2/5.
    static DateTime GetTime(std::string_view timeStamp);
    static std::string ConvertTimestampToDateReadable(std::string_view timeStamp);

    static float GetFloatWithMost2Digits(float val);  // the others are cut off

private:
    static int Narrow(std::int64_t number);
};

}  // namespace ZQ
