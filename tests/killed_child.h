#pragma once
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <csignal>

namespace ZQ {

// Does the work over and over in a process of its own, which is killed each time a little later, the last time after
// about the work's end. Before each, `prepare` runs; after each, `check`.
template <class Prepare, class Work, class Check>
void KillAtEveryMoment(Prepare prepare, Work work, Check check) {
    using Clock = std::chrono::steady_clock;
    constexpr int moments = 20;
    Clock::duration length{};
    for (int moment = 0; moment <= moments; ++moment) {  // the first measures how long it takes
        prepare();
        const auto begin = Clock::now();
        const pid_t child = fork();
        if (child == 0) {
            work();
            _exit(0);
        }
        if (moment > 0) {
            usleep(static_cast<useconds_t>(length / std::chrono::microseconds(1) * moment / moments));
            kill(child, SIGKILL);
        }
        waitpid(child, nullptr, 0);
        if (moment == 0) length = Clock::now() - begin;
        check();
    }
}

}  // namespace ZQ
