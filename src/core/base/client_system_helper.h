#pragma once
#include <string>

namespace ZQ {

// Seconds as short texts.
struct ClientSystemHelper {
    static std::string GetShowTime(long long second);                // its two largest units: 1 hour 2 minutes
    static std::string GetShowRoughTime(long long second);           // so long ago
    static std::string GetShowTimeWithoutChar(int second);           // 1:02 hours, 2:05 minutes, 0:5
    static std::string GetShowTimeClockWiseWithoutChar(int second);  // 01:02 hours, 02:05 minutes
};

}  // namespace ZQ
