#pragma once
#include <atomic>
#include <utility>

namespace ZQ {

// Whether anything is on its way between clients and server. Tests that turn the clocks by hand wait until nothing is.
// One side adds what the other takes away, so the balances of all programs that talk to each other add up to 0 exactly
// when all is quiet.
class Traffic {
public:
    // What each weighs: no number of one kind makes up for another.
    static constexpr long long package = 1, connection = 1LL << 20, task = 1LL << 40;

    static long long balance() { return _balance; }

    // What one object has added; it goes with the object.
    class Share {
    public:
        explicit Share(long long weight = 0) { Add(weight); }
        Share(Share&& other) noexcept : _held(std::exchange(other._held, 0)) {}
        ~Share() { Release(); }

        void Add(long long weight) {
            _held += weight;
            _balance += weight;
        }
        void Release() { Add(-_held); }

    private:
        long long _held = 0;
    };

private:
    static inline std::atomic<long long> _balance = 0;
};

}  // namespace ZQ
