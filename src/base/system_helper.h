#pragma once
#include <string_view>

namespace ZQ {

class SystemHelper {
public:
    // Tables write "0" for "none".
    static bool IsStringNullOrZero(std::string_view str) { return str.empty() || str == "0"; }
    // Closed windows are kept for reuse.
    static bool CheckMemoryIsEnough() { return true; }
};

}  // namespace ZQ
