#pragma once
#include <string>
#include <vector>

#include "engine/object.h"
#include "engine/routine.h"

namespace engine {

class Node;

// Behaviour on a node. The engine calls the hooks below; see node.h for their order. Defaults of fields belong into the
// class, not into Created: a parent's Created may have set them already.
class Component : public Object {
public:
    Node* node() const { return _node; }
    bool enabled() const { return _enabled; }
    void enabled(bool value);
    bool running() const;  // enabled, and the node is active in its scene

    // A routine of this component also ends when the node becomes inactive or is destroyed. On an inactive node nothing
    // starts (and a line is logged).
    RoutineId Start(Routine routine);
    void Stop(RoutineId id);
    void StopAll();

    const ZQ::Type& type() const { return *_type; }  // the description its layout fields and operations come from

protected:
    virtual void Created() {}  // inside the call that makes it, on inactive nodes too
    virtual void Enabled() {}
    virtual void Started() {}  // once, before its first Frame, never inside the creating call
    virtual void Frame() {}
    virtual void LateFrame() {}
    virtual void FixedFrame() {}
    virtual void Disabled() {}
    virtual void Destroyed() {}
    virtual void Pressed(bool) {}  // a finger went down on the node's collider, or was lifted again

private:
    friend class Node;
    friend class Engine;
    friend class Loader;
    friend class Pointer;
    Node* _node = nullptr;
    const ZQ::Type* _type = nullptr;
    bool _enabled = true;
    bool _wasCreated = false, _wasStarted = false, _wasEnabled = false;
};

// Component classes that layouts and AddComponent(name) know. Each folder's register.cpp names its own:
//   engine::RegisterComponents<SettingUI, SettingCell>();
struct ComponentClass {
    std::string name;  // without namespace
    const ZQ::Type* type;
    Component* (*make)();
    bool (*fits)(const Component*);
};
void RegisterComponent(ComponentClass made);
const ComponentClass* FindComponentClass(std::string_view name);
const std::vector<const ComponentClass*>& ComponentClasses();  // in order of registration

std::string_view ShortTypeName(std::string_view prettyFunction);
template <class T>
std::string_view ClassName() {
    return ShortTypeName(__PRETTY_FUNCTION__);
}
template <class T>
void RegisterAs(std::string_view name) {
    RegisterComponent({std::string(name), &ZQ::TypeOf<T>(), []() -> Component* { return new T; },
                       [](const Component* c) { return dynamic_cast<const T*>(c) != nullptr; }});
}
template <class... T>
void RegisterComponents() {
    (RegisterAs<T>(ClassName<T>()), ...);
}

}  // namespace engine
