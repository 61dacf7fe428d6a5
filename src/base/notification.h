#pragma once
#include <algorithm>
#include <functional>
#include <vector>

namespace ZQ {

// Who is told when something happens, in the order of joining. A listener leaves before its owner dies.
template <class... Args>
class Notification {
public:
    void Add(const void* owner, std::function<void(Args...)> call) { _all.push_back({owner, std::move(call)}); }
    void Remove(const void* owner) {
        std::erase_if(_all, [=](const Listener& listener) { return listener.owner == owner; });
    }
    void Clear() { _all.clear(); }
    bool empty() const { return _all.empty(); }

    void operator()(Args... args) const {
        // A copy, since a listener may add or remove others. Those that left meanwhile are not told.
        for (const Listener& listener : std::vector(_all))
            if (std::ranges::find(_all, listener.owner, &Listener::owner) != _all.end()) listener.call(args...);
    }

private:
    struct Listener {
        const void* owner;
        std::function<void(Args...)> call;
    };
    std::vector<Listener> _all;
};

}  // namespace ZQ
