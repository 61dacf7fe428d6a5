/*
 * Reads the wall clock and the steady clock in milliseconds, each through a function that can be
 * replaced; where that is empty, the standard library's clock answers.
 */
#include "base/clock.h"

#include <chrono>

namespace ZQ {
namespace {

struct Clocks {
    std::function<long long()> device, steady;
};

Clocks& Replaced() {
    // Built on first use, so it is ready even while other statics are being initialised.
    static Clocks clocks;
    return clocks;
}

template <class Own>
long long Read(const std::function<long long()>& replaced) {
    using namespace std::chrono;
    return replaced ? replaced() : duration_cast<milliseconds>(Own::now().time_since_epoch()).count();
}

}  // namespace

long long DeviceNow() { return Read<std::chrono::system_clock>(Replaced().device); }
long long SteadyNow() { return Read<std::chrono::steady_clock>(Replaced().steady); }

void SetDeviceClock(std::function<long long()> clock) { Replaced().device = std::move(clock); }
void SetSteadyClock(std::function<long long()> clock) { Replaced().steady = std::move(clock); }

}  // namespace ZQ
