#pragma once
#include <functional>

namespace ZQ {

// Milliseconds since 1970-01-01 00:00 UTC. Everything that compares wall-clock readings asks this one clock.
long long DeviceNow();

// Milliseconds that only grow: nobody sets them, and they stand while the device sleeps. A battle counts by them.
long long SteadyNow();

// Replace the clocks: tests turn them by hand. An empty function brings the device's own back.
void SetDeviceClock(std::function<long long()> clock);
void SetSteadyClock(std::function<long long()> clock);

}  // namespace ZQ
