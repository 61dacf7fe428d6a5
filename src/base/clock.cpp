#include "base/clock.h"

#include <chrono>

namespace ZQ {
namespace {
std::function<long long()>& Clock() {
    static std::function<long long()> clock;
    return clock;
}
}  // namespace

long long DeviceNow() {
    if (Clock()) return Clock()();
    using namespace std::chrono;
    return duration_cast<milliseconds>(system_clock::now().time_since_epoch()).count();
}

void SetDeviceClock(std::function<long long()> clock) { Clock() = std::move(clock); }

}  // namespace ZQ
