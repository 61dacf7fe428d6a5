#pragma once
// Routines: C++20 coroutines that wait on plain values only.
//   Routine Blink(Ref<Label> label) {            // arguments by value; never a capturing lambda
//       while (label) { label->enabled(!label->enabled()); co_await Seconds{0.5f}; }
//   }
// Starting one runs it to its first wait. After every wait it tests its handles again.

#include <coroutine>
#include <exception>
#include <utility>

namespace engine {

using RoutineId = long long;  // 0: none

struct NextFrame {};
struct Seconds {  // game time; 0 waits for the next frame
    float seconds;
};
struct RealSeconds {
    float seconds;
};
struct Ended {  // another routine has ended; goes on in the same frame
    RoutineId id;
};

class Routine {
public:
    struct promise_type {
        enum class Wait { Start, Frame, Game, Real, Other } wait = Wait::Start;
        long long frame = 0;  // earliest frame in which it goes on
        double until = 0;     // clock reading, of the clock that `wait` names
        RoutineId other = 0;  // that must end first

        Routine get_return_object() { return Routine(std::coroutine_handle<promise_type>::from_promise(*this)); }
        std::suspend_always initial_suspend() noexcept { return {}; }
        std::suspend_always final_suspend() noexcept { return {}; }
        void return_void() {}
        void unhandled_exception() { std::terminate(); }

        std::suspend_always await_transform(NextFrame);
        std::suspend_always await_transform(Seconds);
        std::suspend_always await_transform(RealSeconds);
        std::suspend_always await_transform(Ended);
        // This compiler destroys a temporary with captures twice in a co_await expression, so nothing else can be
        // awaited.
        template <class T>
        void await_transform(T&&) = delete;
    };

    Routine(Routine&& other) noexcept : _handle(std::exchange(other._handle, {})) {}
    Routine& operator=(Routine&& other) noexcept {
        std::swap(_handle, other._handle);
        return *this;
    }
    ~Routine() {
        if (_handle) _handle.destroy();
    }

    std::coroutine_handle<promise_type> handle() const { return _handle; }

private:
    explicit Routine(std::coroutine_handle<promise_type> handle) : _handle(handle) {}
    std::coroutine_handle<promise_type> _handle;
};

bool IsRunning(RoutineId id);

}  // namespace engine
