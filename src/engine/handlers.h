#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "base/listener.h"
#include "engine/object.h"

namespace engine {

class Component;

// A list of operations to call when something happens to a widget. The same operation of the same object counts once.
// The list is walked as a copy, and one whose object is gone is skipped.
//   closeBtn->clicked.Add(this, &SettingUI::OnClose);
class Handlers {
public:
    template <ZQ::Watched T, class U>
    void Add(T* owner, void (U::*operation)()) {
        Add({Key(owner, operation), WatchLife(owner), [owner, operation] { (owner->*operation)(); }});
    }
    // A function of no object's own, alive as long as `owner` is.
    template <ZQ::Watched T>
    void Add(T* owner, std::function<void()> function) {
        Add({Key(owner), WatchLife(owner), std::move(function)});
    }
    // An operation by its description: what click="OnClose" in a layout does. A copy of the widget calls the copy.
    void Add(Component* owner, const ZQ::Operation& operation);
    void RemoveAll(const void* owner);
    void Clear() { _handlers.clear(); }
    bool empty() const { return _handlers.empty(); }
    void CopyFrom(const Handlers& other, const Copies& copies);  // those that its layout added
    void operator()() const;

private:
    struct Key {
        const void* owner;
        std::vector<unsigned char> operation;  // a member pointer's bytes; empty for plain functions
        explicit Key(const void* o) : owner(o) {}
        template <class F>
        Key(const void* o, F f)
            : owner(o),
              operation(reinterpret_cast<unsigned char*>(&f), reinterpret_cast<unsigned char*>(&f) + sizeof f) {}
        bool operator==(const Key&) const = default;
    };
    struct Handler {
        Key key;
        std::function<bool()> alive;
        std::function<void()> run;
        const ZQ::Operation* operation = nullptr;  // of the owner, when a layout added it
    };

    void Add(Handler handler);

    std::vector<Handler> _handlers;
};

}  // namespace engine

template <>
struct ZQ::TypeHook<engine::Handlers> {
    static Type Describe() {
        static const engine::SceneField field{
            nullptr, nullptr, [](void* to, const void* from, const engine::Copies& copies) {
                static_cast<engine::Handlers*>(to)->CopyFrom(*static_cast<const engine::Handlers*>(from), copies);
            }};
        return {.name = "handlers", .extra = &field};
    }
};
