#pragma once
#include <chrono>
#include <thread>

namespace ZQ {

// However busy the machine is, only a fault lets a test wait so long for other threads and processes.
constexpr std::chrono::minutes longestWait{3};

// Takes steps until something holds; false: it never does.
template <class Step, class Holds>
bool WaitPatiently(const Step& step, const Holds& holds,
                   std::chrono::microseconds pause = std::chrono::milliseconds(1)) {
    using Clock = std::chrono::steady_clock;
    for (const auto end = Clock::now() + longestWait;; std::this_thread::sleep_for(pause)) {
        step();
        if (holds()) return true;
        if (Clock::now() > end) return false;
    }
}

}  // namespace ZQ
