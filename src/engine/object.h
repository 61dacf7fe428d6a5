#pragma once
#include <concepts>
#include <cstddef>
#include <functional>
#include <unordered_map>

#include "base/reflect.h"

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

// For callbacks that outlast the call: says whether the object is still there.
inline std::function<bool()> WatchLife(Object* object) {
    return [ref = Ref<Object>(object)] { return static_cast<bool>(ref); };
}

// From the objects of a tree to those of its copy; an object outside the tree stands for itself.
class Copies {
public:
    Object* Of(Object* original) const {
        const auto found = _copies.find(original);
        return found == _copies.end() ? original : found->second;
    }

private:
    friend class Node;
    std::unordered_map<const Object*, Object*> _copies;
};

// How layouts and copies treat a described field that points into the scene.
struct SceneField {
    // False when the object is of another class. Without a field it only answers.
    bool (*bind)(void* field, Object* object);
    Object* (*get)(const void* field);
    void (*copy)(void* to, const void* from, const Copies& copies);
};

}  // namespace engine

template <class T>
struct ZQ::TypeHook<engine::Ref<T>> {
    static Type Describe() {
        static const engine::SceneField field{
            [](void* ref, engine::Object* object) {
                T* fitting = dynamic_cast<T*>(object);
                if (fitting && ref) *static_cast<engine::Ref<T>*>(ref) = fitting;
                return fitting != nullptr;
            },
            [](const void* ref) -> engine::Object* { return static_cast<const engine::Ref<T>*>(ref)->get(); },
            [](void* to, const void* from, const engine::Copies& copies) {
                engine::Object* original = static_cast<const engine::Ref<T>*>(from)->get();
                *static_cast<engine::Ref<T>*>(to) = dynamic_cast<T*>(copies.Of(original));
            }};
        return {.name = "reference", .extra = &field};
    }
};
