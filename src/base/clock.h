#pragma once
#include <functional>

namespace ZQ {

// Milliseconds since 1970-01-01 00:00 UTC. Everything that compares wall-clock readings asks this one clock.
long long DeviceNow();

// Replaces the clock: tests turn it by hand. An empty function brings the device's own back.
void SetDeviceClock(std::function<long long()> clock);

}  // namespace ZQ
