/*
 * Keeps a widget's list of handlers: adds them without doubles, drops those whose owner is gone,
 * and calls the rest in the order they were added.
 */
#include "engine/handlers.h"

#include <algorithm>

#include "engine/component.h"

namespace engine {

void Handlers::Add(Component* owner, const ZQ::Operation& operation) {
    // The lambda refers to the operation rather than holding a copy, so the description must
    // outlive this handler.
    Add({Key(owner, &operation), WatchLife(owner), [owner, &operation] { owner->Call(operation.name); }, &operation});
}

// Those that are gone leave first: a new object may stand where one of them stood.
void Handlers::Add(Handler handler) {
    std::erase_if(_handlers, [](const Handler& one) { return !one.alive(); });
    // Plain functions have an empty operation and are never taken for doubles.
    if (handler.key.operation.empty() || std::ranges::find(_handlers, handler.key, &Handler::key) == _handlers.end())
        _handlers.push_back(std::move(handler));
}

void Handlers::RemoveAll(const void* owner) {
    std::erase_if(_handlers, [owner](const Handler& handler) { return handler.key.owner == owner; });
}

void Handlers::CopyFrom(const Handlers& other, const Copies& copies) {
    for (const Handler& handler : other._handlers)
        if (handler.operation && handler.alive()) {
            auto* owner = const_cast<Component*>(static_cast<const Component*>(handler.key.owner));
            // Bound to the owner's counterpart among the copies.
            Add(static_cast<Component*>(copies.Of(owner)), *handler.operation);
        }
}

void Handlers::operator()() const {
    if (_handlers.empty()) return;
    // A handler may add or remove others, or clear the list, while this walk goes on.
    const auto walked = _handlers;
    for (const Handler& handler : walked)
        if (handler.alive()) handler.run();
}

}  // namespace engine
