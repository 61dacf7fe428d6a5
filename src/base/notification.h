#pragma once
#include <algorithm>
#include <functional>
#include <vector>

#include "base/listener.h"

namespace ZQ {

// Who is told when something happens, in the order of joining. One whose owner is gone is not told.
template <class... Args>
class Notification {
public:
    void Add(Watched auto* owner, std::function<void(Args...)> call) {
        std::erase_if(_all, std::not_fn(IsAlive));
        _all.push_back({owner, WatchLife(owner), std::move(call)});
    }
    void Remove(const void* owner) {
        std::erase_if(_all, [=](const Entry& entry) { return entry.owner == owner; });
    }
    void Clear() { _all.clear(); }
    bool empty() const { return std::ranges::none_of(_all, IsAlive); }

    void operator()(Args... args) const {
        // A copy, since a listener may add or remove others. Those that left meanwhile are not told.
        for (const Entry& entry : std::vector(_all))
            if (IsAlive(entry) && std::ranges::find(_all, entry.owner, &Entry::owner) != _all.end())
                entry.call(args...);
    }

private:
    struct Entry {
        const void* owner;
        std::function<bool()> isAlive;
        std::function<void(Args...)> call;
    };
    static bool IsAlive(const Entry& entry) { return entry.isAlive(); }

    std::vector<Entry> _all;
};

}  // namespace ZQ
