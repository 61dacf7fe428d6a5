#pragma once
#include <concepts>
#include <cstddef>

#include "core/base/reflect.h"

namespace engine {

class Object;

// What is left of an object for those who still hold a handle to it.
struct Life {
    Object* object;  // none once destroyed
    int holders;
};

// Whatever the scene owns: nodes and components. Nobody else deletes them and nobody keeps a plain pointer over a wait:
// a Ref reads as absent as soon as its object is destroyed.
class Object {
public:
    Object() : _life(new Life{this, 1}) {}
    Object(const Object&) = delete;
    Object& operator=(const Object&) = delete;

    bool destroyed() const { return _life->object == nullptr; }

protected:
    virtual ~Object();
    void EndLife() { _life->object = nullptr; }  // the memory stays until the frame ends: its own code may run on

private:
    template <class T>
    friend class Ref;
    Life* _life;
};

template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* object) : _object(object), _life(object ? static_cast<const Object*>(object)->_life : nullptr) { Hold(); }
    Ref(const Ref& other) : _object(other._object), _life(other._life) { Hold(); }
    Ref(Ref&& other) noexcept : _object(other._object), _life(other._life) { other._life = nullptr; }
    template <std::derived_from<T> U>
    Ref(const Ref<U>& other) : Ref(other.get()) {}
    ~Ref() { Drop(); }
    Ref& operator=(Ref other) noexcept {
        std::swap(_object, other._object);
        std::swap(_life, other._life);
        return *this;
    }

    T* get() const { return _life && _life->object ? _object : nullptr; }
    T* operator->() const { return get(); }
    T& operator*() const { return *get(); }
    explicit operator bool() const { return get() != nullptr; }
    operator T*() const { return get(); }

private:
    void Hold() {
        if (_life) ++_life->holders;
    }
    void Drop() {
        if (_life && --_life->holders == 0) delete _life;
    }

    T* _object = nullptr;
    Life* _life = nullptr;
};

// How a layout puts an object into a described field of type Ref<T>.
struct RefField {
    bool (*set)(void* ref, Object* object);  // false when the object is of another class
    Object* (*get)(const void* ref);
};

}  // namespace engine

template <class T>
struct ZQ::TypeHook<engine::Ref<T>> {
    static Type Describe() {
        static const engine::RefField field{
            [](void* ref, engine::Object* object) {
                T* fitting = dynamic_cast<T*>(object);
                if (fitting || !object) *static_cast<engine::Ref<T>*>(ref) = fitting;
                return fitting || !object;
            },
            [](const void* ref) -> engine::Object* { return static_cast<const engine::Ref<T>*>(ref)->get(); }};
        return {.name = "reference", .extra = &field};
    }
};
