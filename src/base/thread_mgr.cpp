/*
 * Starts each action with std::async and keeps its future, whose destructor blocks until the
 * action has ended.
 */
#include "base/thread_mgr.h"

namespace ZQ {

ThreadMgr::~ThreadMgr() {
    _threads.clear();  // waits for each
    if (instance == this) instance = nullptr;
}

void ThreadMgr::RunThread(std::function<void()> action) {
    // Drops finished futures only; erasing a running one would block the caller.
    _threads.remove_if(
        [](const auto& thread) { return thread.wait_for(std::chrono::seconds(0)) == std::future_status::ready; });
    _threads.push_back(std::async(std::launch::async, [action = std::move(action)]() noexcept { action(); }));
}

}  // namespace ZQ
