/*
 * Checks that the end of a ThreadMgr waits for the threads it started and clears its instance.
 */
#include "base/thread_mgr.h"

#include <gtest/gtest.h>

#include <atomic>

namespace ZQ {

TEST(ThreadMgr, WaitsForItsThreadsAtTheEnd) {
    std::atomic<int> done = 0;
    std::promise<void> gate;
    std::thread opener;
    {
        ThreadMgr threads;
        threads.RunThread([&, open = gate.get_future().share()] {
            open.wait();
            ++done;
        });
        ThreadMgr::instance->RunThread<int>([&](int more) { done += more; }, 5);
        // The gate opens from outside, so the first thread may still be waiting when the block
        // ends. Without the wait, done could be less than 1 + 5.
        opener = std::thread([&] { gate.set_value(); });
    }
    EXPECT_EQ(done, 6);
    EXPECT_EQ(ThreadMgr::instance, nullptr);
    opener.join();
}

}  // namespace ZQ
