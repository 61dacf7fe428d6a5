#pragma once
#include <functional>
#include <future>
#include <list>

namespace ZQ {

// Runs what would block the frame, each action on a thread of its own. An action touches no game state: it hands its
// result to a queue. At the end of the program all of them are waited for.
class ThreadMgr {
public:
    static inline ThreadMgr* instance = nullptr;

    ThreadMgr() { instance = this; }
    ~ThreadMgr();
    ThreadMgr(const ThreadMgr&) = delete;

    void RunThread(std::function<void()> action);
    template <class T>
    void RunThread(std::function<void(T)> action, T param1) {
        RunThread([action = std::move(action), param1 = std::move(param1)] { action(param1); });
    }

private:
    std::list<std::future<void>> _threads;
};

}  // namespace ZQ
