#pragma once
// A thing in a scene: a name, a place, children, components.
//
// The order of its life
//  1. Copying a template builds nodes, binds layout fields and resolves text ids; then Created runs on every component,
//     also on inactive nodes, parents before children, in file order; then Enabled on what is active.
//  2. Started runs once, before the first Frame, never inside the creating call.
//  3. Frame and LateFrame run only while active and enabled. Enabled and Disabled run inside the call that switches.
//  4. Destroy runs Disabled, then Destroyed, children first; the node leaves its parent at once and every Ref to it
//     reads as absent. Its memory stays until the end of the frame.
// Lists of nodes and components are walked as copies, so each hook may create, hide and destroy what it likes.

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/component.h"
#include "engine/geometry.h"

namespace engine {

enum class Layer { Default, UI, SubState, Character, HomeBase, Ground, FogOfWar, Castle, BattleDebutBase, Box };
BOOST_DESCRIBE_ENUM(Layer, Default, UI, SubState, Character, HomeBase, Ground, FogOfWar, Castle, BattleDebutBase, Box)
using LayerMask = unsigned;
constexpr LayerMask MaskOf(Layer layer) { return 1u << static_cast<unsigned>(layer); }
constexpr LayerMask everyLayer = ~0u;

// What clips lay over a node's own values: added to position and rotation, multiplied with scale and alpha.
struct Overlay {
    Vec3 position{0};
    Vec3 rotation{0};  // degrees
    Vec3 scale{1};
    float alpha = 1;
    bool operator==(const Overlay&) const = default;
};

class Node final : public Object {
public:
    // A new empty node; without a parent (or when it no longer exists) at the top of the scene.
    static Node* Create(std::string name, Node* parent = nullptr);
    // A copy with everything below it, with the name, active flag and local placement of the original.
    static Node* Copy(const Node* original, Node* parent = nullptr);
    // None, or one already destroyed: does nothing.
    static void Destroy(Node* node);
    static Node* Find(std::string_view name);  // first active one in the scenes, in file order
    static Node* FindTagged(std::string_view tag);
    static const std::vector<Node*>& Top();     // those without a parent, in order of creation
    static void EnterScene(const Node* scene);  // copies of the layout's nodes, each at the top

    const std::string& name() const { return _name; }
    void name(std::string value) { _name = std::move(value); }
    const std::string& tag() const { return _tag; }
    void tag(std::string value) { _tag = std::move(value); }

    bool active() const { return _active; }
    void active(bool value);
    bool activeInScene() const;

    Layer layer() const { return _layer; }
    void layer(Layer value) { _layer = value; }
    void LayerBelow(Layer value, bool inactiveToo);  // itself included

    // Tree
    Node* parent() const { return _parent; }
    enum class Keep { Local, World };
    void parent(Node* to, Keep keep = Keep::Local);
    const std::vector<Node*>& children() const { return _children; }
    int index() const;  // among its siblings
    void index(int value);
    Node* Child(std::string_view path) const;  // "name" or "name/name", exact; none when missing
    bool IsBelow(const Node* other) const;     // itself included

    // Placement. What clips lay over it shows only in drawnMatrix().
    const Vec3& localPosition() const { return _position; }
    void localPosition(Vec3 value);
    const Quat& localRotation() const { return _rotation; }
    void localRotation(Quat value);  // four zeros: no rotation
    Vec3 localAngles() const { return EulerAngles(_rotation); }
    void localAngles(Vec3 degrees) { localRotation(Euler(degrees)); }
    const Vec3& localScale() const { return _scale; }
    void localScale(Vec3 value);
    Vec3 position() const;
    void position(Vec3 value);
    Quat rotation() const;
    void rotation(Quat value);
    Vec3 angles() const { return EulerAngles(rotation()); }
    void angles(Vec3 degrees) { rotation(Euler(degrees)); }
    Vec3 worldScale() const;
    Vec3 right() const { return rotation() * Vec3(1, 0, 0); }
    Vec3 up() const { return rotation() * Vec3(0, 1, 0); }
    Vec3 forward() const { return rotation() * Vec3(0, 0, 1); }
    const Matrix& matrix() const;       // local to world
    const Matrix& drawnMatrix() const;  // the same with clips laid over it, here and above
    Vec3 ToWorld(Vec3 local) const;
    Vec3 ToLocal(Vec3 world) const;

    const Overlay& overlay() const { return _overlay; }
    void overlay(const Overlay& value);

    // Components. A search by a base class finds derived ones; "below" includes the node itself, in file order.
    const std::vector<Component*>& components() const { return _components; }
    template <class T>
    T* Get() const;
    template <class T>
    std::vector<T*> GetAll() const;
    template <class T>
    T* Below(bool inactiveToo = false) const;
    template <class T>
    std::vector<T*> AllBelow(bool inactiveToo = false) const;
    template <class T>
    T* Above() const;  // nearest, itself included
    template <class T>
    T* Add() {
        T* component = new T;
        Attach(component, ClassOf<T>());
        return component;
    }
    Component* Add(std::string_view className);  // unknown: logged, none
    static void Destroy(Component* component);

    // Over scene loads, with everything below it. In the layout of a window: it belongs below a root that is kept.
    void KeepAcrossScenes();
    bool kept() const { return _kept; }

private:
    friend class Engine;
    friend class Loader;
    friend class Component;
    friend struct DeleteLayout;
    // A template's nodes stay Built: they are never part of a scene, and no hook runs on them.
    enum class Stage { Built, Alive, Dying };

    explicit Node(std::string name) : _name(std::move(name)) {}
    ~Node() override;
    Node* BuildCopy() const;  // of the whole tree, outside any scene
    Node* CopyNodes(Copies& copies) const;
    void CopyReferences(Node* copy, const Copies& copies) const;
    static void Enter(const std::vector<Node*>& roots, Node* parent);  // from Built to Alive
    void Attach(Component* component, const ComponentClass& componentClass);
    std::vector<Node*>& Siblings() const;
    std::vector<Node*> NodesBelow(bool childrenFirst) const;  // itself included
    bool MayShow() const;
    void Show();
    void Hide();
    void MatrixChanged();
    void DrawnMatrixChanged();

    std::string _name, _tag;
    Node* _parent = nullptr;
    std::vector<Node*> _children;
    std::vector<Component*> _components;
    Vec3 _position{0}, _scale{1};
    Quat _rotation{1, 0, 0, 0};
    Overlay _overlay;
    mutable Matrix _matrix{1}, _drawnMatrix{1};
    // A stale matrix makes all those below it stale.
    mutable bool _matrixStale = true, _drawnMatrixStale = true;
    Stage _stage = Stage::Built;
    bool _active = true;
    bool _shown = false;  // what its components were told last
    bool _kept = false;
    Layer _layer = Layer::Default;
};

template <class T>
T* Node::Get() const {
    for (Component* component : _components)
        if (T* fitting = dynamic_cast<T*>(component)) return fitting;
    return nullptr;
}

template <class T>
std::vector<T*> Node::GetAll() const {
    std::vector<T*> found;
    for (Component* component : _components)
        if (T* fitting = dynamic_cast<T*>(component)) found.push_back(fitting);
    return found;
}

template <class T>
T* Node::Below(bool inactiveToo) const {
    if (!inactiveToo && !_active) return nullptr;
    if (T* found = Get<T>()) return found;
    for (Node* child : _children)
        if (T* found = child->Below<T>(inactiveToo)) return found;
    return nullptr;
}

template <class T>
std::vector<T*> Node::AllBelow(bool inactiveToo) const {
    if (!inactiveToo && !_active) return {};
    std::vector<T*> found = GetAll<T>();
    for (Node* child : _children)
        for (T* more : child->AllBelow<T>(inactiveToo)) found.push_back(more);
    return found;
}

template <class T>
T* Node::Above() const {
    for (const Node* node = this; node; node = node->_parent)
        if (T* found = node->Get<T>()) return found;
    return nullptr;
}

}  // namespace engine
