#pragma once
#include <deque>
#include <memory>
#include <mutex>
#include <thread>
#include <type_traits>
#include <utility>

namespace ZQ {

// Something that another thread found out and the main thread has to act on.
class IMsgHandler {
public:
    virtual ~IMsgHandler() = default;
    virtual void ExecuteMsg() = 0;
};

// The one way from the network's threads to the game: they append events, the main thread runs them once a frame.
class PomeloMsgRecver {
public:
    static inline PomeloMsgRecver* instance = nullptr;

    PomeloMsgRecver();
    ~PomeloMsgRecver();
    PomeloMsgRecver(const PomeloMsgRecver&) = delete;

    void RecvMsg(std::unique_ptr<IMsgHandler> msg);  // on any thread

    template <class Action>
    requires std::is_invocable_v<Action&>
    void RecvMsg(Action action) {
        struct Event final : IMsgHandler {
            explicit Event(Action a) : action(std::move(a)) {}
            void ExecuteMsg() override { action(); }
            Action action;
        };
        RecvMsg(std::unique_ptr<IMsgHandler>(std::make_unique<Event>(std::move(action))));
    }

    // Runs all waiting events in their order, those included that are added meanwhile.
    void ExecuteAllMsg();
    void Clear();  // forgets them instead

    // Between the two, what other threads add waits aside. So for those who turn the clocks by hand a reply never
    // comes in the frame of its request, however quick the server is.
    void HoldBack();
    void LetIn();

private:
    std::unique_ptr<IMsgHandler> TakeMsg();

    std::mutex _sync;
    std::deque<std::unique_ptr<IMsgHandler>> _msgs, _held;
    std::thread::id _holder;
};

}  // namespace ZQ
