#pragma once
#include <functional>
#include <memory>
#include <type_traits>

namespace ZQ {

// A callback for a reply or a timer that does nothing once its owner is gone: a model that was destroyed, or a
// controller that is no longer that of the current login. The handler is one of the owner's operations, or a function.
template <class Owner, class Handler>
auto WhileAlive(Owner* owner, Handler handler) {
    return [owner, weak = owner->weak_from_this(), handler](const auto&... arguments) {
        const auto held = weak.lock();  // the handler may be its owner's end
        if (!held) return;
        if constexpr (requires { Owner::instance; }) {
            if (Owner::instance.get() != owner) return;
        }
        if constexpr (std::is_member_function_pointer_v<Handler>)
            std::invoke(handler, owner, arguments...);
        else
            handler(arguments...);
    };
}

}  // namespace ZQ
