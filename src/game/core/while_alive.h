#pragma once
#include <functional>
#include <memory>
#include <type_traits>

#include "base/listener.h"

namespace ZQ {

// A callback, such as a timer's, that does nothing once its owner is gone: a model that was destroyed, or a controller
// that is no longer that of the current login. The handler is one of the owner's operations, or a function.
template <class Owner, class Handler>
auto WhileAlive(Owner* owner, Handler handler) {
    const auto hold = [owner] {
        if constexpr (requires { owner->weak_from_this(); })
            return [weak = owner->weak_from_this()] { return weak.lock(); };  // the handler may be its owner's end
        else
            return WatchLife(owner);
    };
    return [owner, hold = hold(), handler](const auto&... arguments) {
        const auto held = hold();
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
