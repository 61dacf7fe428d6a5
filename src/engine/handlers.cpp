#include "engine/handlers.h"

#include <algorithm>

#include "engine/component.h"

namespace engine {

void Handlers::Add(Component* owner, const ZQ::Operation& operation) {
    Key key(owner, &operation);
    if (Find(key) < _handlers.size()) return;
    _handlers.push_back(
        {std::move(key), Watch(owner), [owner, &operation] { owner->Call(operation.name); }, &operation});
}

void Handlers::RemoveAll(const void* owner) {
    std::erase_if(_handlers, [owner](const Handler& handler) { return handler.key.owner == owner; });
}

void Handlers::CopyFrom(const Handlers& other, const Copies& copies) {
    for (const Handler& handler : other._handlers)
        if (handler.operation && handler.alive()) {
            auto* owner = const_cast<Component*>(static_cast<const Component*>(handler.key.owner));
            Add(static_cast<Component*>(copies.Of(owner)), *handler.operation);
        }
}

void Handlers::operator()() const {
    if (_handlers.empty()) return;
    const auto walked = _handlers;
    for (const Handler& handler : walked)
        if (handler.alive()) handler.run();
}

std::size_t Handlers::Find(const Key& key) const {
    return static_cast<std::size_t>(
        std::find_if(_handlers.begin(), _handlers.end(), [&](const Handler& h) { return h.key == key; }) -
        _handlers.begin());
}

}  // namespace engine
