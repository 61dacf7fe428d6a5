#pragma once
#include <string>
#include <typeinfo>
#include <vector>

#include "engine/object.h"
#include "engine/routine.h"

namespace engine {

class Component;
class Node;

// What layouts, copies and clips know about a component's class.
struct ComponentClass {
    std::string name;      // without namespace
    const ZQ::Type* type;  // its described fields and operations
    Component* (*make)();
    bool ofEngine;
};

std::string_view ShortTypeName(std::string_view prettyFunction);
bool IsOfEngine(const std::type_info& type);
template <class T>
std::string_view ClassName() {
    return ShortTypeName(__PRETTY_FUNCTION__);
}
template <class T>
const ComponentClass& ClassOf() {
    static const ComponentClass made{std::string(ClassName<T>()), &ZQ::TypeOf<T>(),
                                     []() -> Component* { return new T; }, IsOfEngine(typeid(T))};
    return made;
}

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

    const ComponentClass& componentClass() const { return *_class; }
    // The object that componentClass().type describes, for its fields and operations.
    void* described() { return dynamic_cast<void*>(this); }
    // The described operation "Name" or "Class.Name", or none.
    const ZQ::Operation* Operation(std::string_view name) const;
    // The described field of that name, or none. Layouts and clips leave a leading underscore out.
    const ZQ::Field* Field(std::string_view name) const;
    // Runs it. False when this component has none of that name.
    bool Call(std::string_view operation, const std::string& text = "");

protected:
    // For the engine's own components: a layout or a copy has set the fields of the whole tree, and nobody's Created
    // has run yet. Text ids are resolved here.
    virtual void Loaded() {}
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
    friend class Pointer;
    void Create();
    void Switch();  // runs Enabled or Disabled where it is due
    void End();

    Node* _node = nullptr;
    const ComponentClass* _class = nullptr;
    bool _enabled = true;
    bool _wasCreated = false, _wasStarted = false, _wasEnabled = false;
};

// Off for the layout viewer: the components of games are there, with their fields, but nothing calls them.
void RunGameComponents(bool on);

// Component classes that layouts and Node::Add(name) know. Each folder's register.cpp names its own:
//   engine::RegisterComponents<SettingUI, SettingCell>();
void RegisterComponent(std::string name, const ComponentClass& made);
const ComponentClass* FindComponentClass(std::string_view name);

template <class T>
void RegisterAs(std::string_view name) {
    RegisterComponent(std::string(name), ClassOf<T>());
}
template <class... T>
void RegisterComponents() {
    (RegisterAs<T>(ClassName<T>()), ...);
}

// A short element name of layouts and the components that its node carries:
//   engine::RegisterElement("button", {"Sprite", "BoxCollider", "Button"});
void RegisterElement(std::string element, std::vector<std::string> classes);
const std::vector<std::string>* FindElement(std::string_view element);

}  // namespace engine
