#pragma once
#include "engine/node.h"

namespace ZQ {

// For a window that waits for a reply. It opens only where the player still stands where he asked, and in the same
// login:
//   _opening = AwaitedOpening::Here();               with the question, or as a part of its callback
//   if (std::exchange(_opening, {}).IsDue()) Open…;  with the next reply, which may be a refusal
class AwaitedOpening {
public:
    static AwaitedOpening Here();
    bool IsDue() const;  // never of one that nobody began

private:
    engine::Ref<engine::Node> _window;
    long long _stateEntry = -1;
    int _login = 0;
};

}  // namespace ZQ
