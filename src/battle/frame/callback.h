#pragma once
#include <memory>

namespace ZQ {

// An operation of an object, to be called later. Unlike std::function it can be compared and allocates nothing:
//     Callback::To<&Building::RemoveBuilding>(this)
class Callback {
public:
    // Of an object that lives as long as the battle.
    template <auto operation, class T>
    static Callback To(T* object) {
        return To<operation>(std::shared_ptr<T>(std::shared_ptr<void>(), object));
    }
    // Of one that the callback keeps alive.
    template <auto operation, class T>
    static Callback To(std::shared_ptr<T> object) {
        return Callback(std::move(object), [](void* target) {
            (static_cast<decltype(OwnerOf(operation))>(static_cast<T*>(target))->*operation)();
        });
    }

    void operator()() const { _run(_object.get()); }
    bool operator==(const Callback&) const = default;

private:
    // The operation may belong to a class below T: shared_from_this answers the base.
    template <class Owner, class Result>
    static Owner* OwnerOf(Result (Owner::*)());

    using Run = void (*)(void* target);
    Callback(std::shared_ptr<void> object, Run run) : _object(std::move(object)), _run(run) {}

    std::shared_ptr<void> _object;
    Run _run;
};

}  // namespace ZQ
