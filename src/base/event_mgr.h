#pragma once
#include <concepts>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

#include "base/event_name.h"
#include "base/listener.h"

namespace ZQ {

// Tells whoever is interested that something happened:
//
//     EventMgr::instance->RegisterAction(EventName::FinishedTask, this, &MainUI::OnFinishedTask);
//     EventMgr::instance->TriggerAction(EventName::FinishedTask, type);
//
// All listeners of a name take the same arguments as its trigger. They are objects of a scene or derive from Listener:
// one that no longer exists is not called.
class EventMgr {
public:
    static inline EventMgr* instance = nullptr;

    EventMgr();  // becomes the instance; what the former one knew is forgotten
    ~EventMgr();
    EventMgr(const EventMgr&) = delete;

    template <Watched Object, class Operation>
    void RegisterAction(EventName name, Object* object, Operation operation) {
        Add(name, Bind(object, operation));
    }

    template <Watched Object, class Operation>
    void UnRegisterAction(EventName name, Object* object, Operation operation) {
        Remove(name, *Bind(object, operation));
    }

    // In the order in which they registered. Who registers or leaves meanwhile changes only later triggers.
    template <class... Arguments>
    void TriggerAction(EventName name, const Arguments&... arguments) {
        using Matching = ActionOf<Plain<Arguments>...>;
        for (const auto& action : Find(name, typeid(Matching)))
            if (action->isAlive())
                static_cast<const Matching&>(*action).Run(static_cast<const Plain<Arguments>&>(arguments)...);
    }

    void Clear();

private:
    struct Action {
        virtual ~Action() = default;
        virtual const std::type_info& signature() const = 0;
        virtual bool Equals(const Action& other) const = 0;
        std::function<bool()> isAlive;
    };
    using Chain = std::vector<std::shared_ptr<const Action>>;

    template <class... Arguments>
    struct ActionOf : Action {
        const std::type_info& signature() const override { return typeid(ActionOf); }
        virtual void Run(const Arguments&... arguments) const = 0;
    };

    template <class Object, class Operation, class... Arguments>
    struct BoundAction : ActionOf<Arguments...> {
        BoundAction(Object* object, Operation operation) : object(object), operation(operation) {}
        bool Equals(const Action& other) const override {
            const auto* same = dynamic_cast<const BoundAction*>(&other);
            return same && same->object == object && same->operation == operation;
        }
        void Run(const Arguments&... arguments) const override { (object->*operation)(arguments...); }

        Object* object;
        Operation operation;
    };

    // Texts match however they are passed.
    template <class T>
    using Plain = std::conditional_t<std::convertible_to<T, std::string_view>, std::string, std::decay_t<T>>;

    template <class Object, class Class, class Result, class... Arguments>
    static std::shared_ptr<const Action> Bind(Object* object, Result (Class::*operation)(Arguments...)) {
        auto action = std::make_shared<BoundAction<Class, decltype(operation), Plain<Arguments>...>>(object, operation);
        action->isAlive = WatchLife(object);
        return action;
    }

    void Add(EventName name, std::shared_ptr<const Action> action);
    void Remove(EventName name, const Action& action);
    Chain Find(EventName name, const std::type_info& signature);
    Chain& Living(EventName name);

    std::map<EventName, Chain> _events;
};

}  // namespace ZQ
