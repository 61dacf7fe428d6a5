/*
 * Keeps the tree of nodes: builds and copies them, brings them into the scene, shows, moves and
 * destroys them, and works out where they stand. New nodes are Built; Enter links them and, unless
 * the parent is itself Built, makes them Alive and runs their hooks. Destroy makes them Dying and
 * leaves the memory to the world's list of dead nodes. Show and Hide carry visibility down the
 * tree, with _shown recording what was passed on. Matrices are worked out on demand, and a change
 * marks the node and those below it stale.
 */
#include "engine/node.h"

#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>

#include "base/log.h"
#include "engine/world.h"

namespace engine {
namespace {

Matrix Placed(Vec3 position, Quat rotation, Vec3 scale) {
    return glm::scale(glm::translate(Matrix(1), position) * glm::mat4_cast(rotation), scale);
}

// A part of 0 stays 0: what was flattened cannot be stretched again.
Vec3 Divided(Vec3 value, Vec3 by) {
    for (int i = 0; i < 3; ++i) value[i] = by[i] == 0 ? 0 : value[i] / by[i];
    return value;
}

// Lists and records are walked; what a copy shares or only its own code reads is no business of this.
void CopyReferencesIn(const ZQ::Type& type, void* to, void* from, const Copies& copies) {
    using Kind = ZQ::Type::Kind;
    // Both sides are walked with the sizes of from, so the values must have been copied before, or
    // the other side would lack elements.
    if (type.kind == Kind::Record)
        for (const ZQ::Field& field : type.fields) CopyReferencesIn(field.type(), field.in(to), field.in(from), copies);
    else if (type.kind == Kind::List || type.kind == Kind::Optional)
        for (std::size_t i = 0; i < type.size(from); ++i)
            CopyReferencesIn(type.element(), type.at(to, i), type.at(from, i), copies);
    else if (type.extra)
        static_cast<const SceneField*>(type.extra)->copy(to, from, copies);
}

// A node in the midst of Destroy still passes, as EndLife runs late; callers that mind also look
// at the stage.
bool LivesOn(const Node* node) { return node && !node->destroyed(); }

}  // namespace

World& TheWorld() {
    static World world;
    return world;
}

// ---- Life

Node* Node::Create(std::string name, Node* parent) {
    Node* node = new Node(std::move(name));
    Enter({node}, parent);
    return node;
}

Node* Node::Copy(const Node* original, Node* parent) {
    if (!LivesOn(original)) return nullptr;
    Node* copy = original->BuildCopy();
    Enter({copy}, parent);
    return copy;
}

// Two passes, since a reference may point to a node further on: with children A and B, a Ref in A
// to B can be redirected only once B's copy exists.
Node* Node::BuildCopy() const {
    Copies copies;
    Node* copy = CopyNodes(copies);
    CopyReferences(copy, copies);
    return copy;
}

Node* Node::CopyNodes(Copies& copies) const {
    Node* copy = new Node(_name);
    copies._copies[this] = copy;
    copy->_tag = _tag;
    copy->_active = _active;
    copy->_layer = _layer;
    copy->_kept = _kept;
    copy->_position = _position;
    copy->_rotation = _rotation;
    copy->_scale = _scale;
    for (Component* component : _components) {
        Component* made = component->_class->make();
        copies._copies[component] = made;
        // Attach sets _class, which the value copy below needs; on a Built node it runs no hook.
        copy->Attach(made, *component->_class);
        made->_enabled = component->_enabled;
        ZQ::CopyValue(*made->_class->type, made->described(), component->described());
    }
    for (const Node* child : _children) {
        Node* childCopy = child->CopyNodes(copies);
        childCopy->_parent = copy;
        copy->_children.push_back(childCopy);
    }
    return copy;
}

void Node::CopyReferences(Node* copy, const Copies& copies) const {
    // Originals and copies are matched by index, so the copy must still be just as CopyNodes left
    // it.
    for (std::size_t i = 0; i < _components.size(); ++i)
        CopyReferencesIn(*_components[i]->_class->type, copy->_components[i]->described(), _components[i]->described(),
                         copies);
    for (std::size_t i = 0; i < _children.size(); ++i) _children[i]->CopyReferences(copy->_children[i], copies);
}

void Node::EnterScene(const Node* scene) {
    Node* copy = scene->BuildCopy();
    // Taken out before the delete, because ~Node deletes whatever children it still has.
    const std::vector<Node*> nodes = std::exchange(copy->_children, {});
    delete copy;
    for (Node* node : nodes) node->_parent = nullptr;
    Enter(nodes, nullptr);
}

// All are there before the first hook runs, so each finds the others.
void Node::Enter(const std::vector<Node*>& roots, Node* parent) {
    if (!LivesOn(parent) || parent->_stage == Stage::Dying) parent = nullptr;
    World& world = TheWorld();
    std::vector<std::vector<Component*>> entering(roots.size());
    for (std::size_t i = 0; i < roots.size(); ++i) {
        roots[i]->_parent = parent;
        roots[i]->Siblings().push_back(roots[i]);
        // Under a Built parent the node stays Built, and no hook runs on it.
        if (parent && parent->_stage == Stage::Built) continue;
        for (Node* node : roots[i]->NodesBelow(false)) {
            node->_stage = Stage::Alive;
            entering[i].insert(entering[i].end(), node->_components.begin(), node->_components.end());
        }
        world.components.insert(world.components.end(), entering[i].begin(), entering[i].end());
    }
    for (const auto& components : entering)
        for (Component* component : components) component->Loaded();
    for (std::size_t i = 0; i < roots.size(); ++i) {
        for (Component* component : entering[i]) component->Create();
        if (roots[i]->MayShow()) roots[i]->Show();
    }
}

void Node::Attach(Component* component, const ComponentClass& componentClass) {
    component->_node = this;
    component->_class = &componentClass;
    _components.push_back(component);
    // Enter sees to the components of a Built node later; on an Alive one the hooks run at once.
    if (_stage != Stage::Alive) return;
    TheWorld().components.push_back(component);
    component->Loaded();
    component->Create();
}

Component* Node::Add(std::string_view className) {
    const ComponentClass* found = FindComponentClass(className);
    if (!found) {
        ZQ::EngineLog("no component class is named ", className);
        return nullptr;
    }
    Component* component = found->make();
    Attach(component, *found);
    return component;
}

// The order matters. The stage is set first, so a hook that destroys the node again does nothing,
// and MayShow turns false, which lets Hide reach what is shown below. The list of nodes is taken
// after Hide, whose hooks may have changed the tree, and all of them are Dying before the first
// End. EndLife follows the last End, so Refs to the nodes still work during those hooks.
void Node::Destroy(Node* node) {
    if (!LivesOn(node) || node->_stage != Stage::Alive) return;
    node->_stage = Stage::Dying;
    std::erase(node->Siblings(), node);
    StopRoutinesBelow(node);
    if (node->_shown) node->Hide();
    const std::vector<Node*> dying = node->NodesBelow(true);
    for (Node* each : dying) each->_stage = Stage::Dying;
    for (Node* each : dying)
        for (Component* component : std::vector(each->_components)) component->End();
    for (Node* each : dying) each->EndLife();
    // Only the top one is listed: ~Node deletes what is below it.
    TheWorld().deadNodes.push_back(node);
}

void Node::Destroy(Component* component) {
    // Once erased it is no longer ~Node's to delete, and a second call from within End stops here.
    if (!component || component->destroyed() || std::erase(component->_node->_components, component) == 0) return;
    StopRoutinesOf(component);
    component->End();
    TheWorld().deadComponents.push_back(component);
}

Node::~Node() {
    for (Component* component : _components) delete component;
    for (Node* child : _children) delete child;
}

// ---- Switches

void Node::active(bool value) {
    if (_active == value) return;
    _active = value;
    // A Built node only keeps the flag, which Enter looks at later.
    if (_stage != Stage::Alive) return;
    if (!value) StopRoutinesBelow(this);
    if (MayShow() != _shown) _shown ? Hide() : Show();
}

bool Node::activeInScene() const {
    for (const Node* node = this; node; node = node->_parent)
        if (!node->_active || node->_stage != Stage::Alive) return false;
    return true;
}

bool Node::MayShow() const { return _stage == Stage::Alive && _active && (!_parent || _parent->_shown); }

// A hook may switch the same nodes again: each step looks whether it still holds.
void Node::Show() {
    // Set before the children are asked, as their MayShow reads it.
    _shown = true;
    for (Component* component : std::vector(_components)) component->Switch();
    for (Node* child : std::vector(_children))
        if (child->_parent == this && !child->_shown && child->MayShow()) child->Show();
}

void Node::Hide() {
    _shown = false;
    // A child that a hook has moved under a shown parent passes MayShow and stays shown.
    for (Node* child : std::vector(_children))
        if (child->_shown && !child->MayShow()) child->Hide();
    for (Component* component : std::vector(_components)) component->Switch();
}

void Node::LayerBelow(Layer value, bool inactiveToo) {
    if (!_active && !inactiveToo) return;
    _layer = value;
    for (Node* child : _children) child->LayerBelow(value, inactiveToo);
}

void Node::KeepAcrossScenes() {
    parent(nullptr, Keep::World);
    _kept = true;
}

// ---- Tree

const std::vector<Node*>& Node::Top() { return TheWorld().top; }
// Depends on _parent, so a node must leave this list before _parent changes and join the new one
// after.
std::vector<Node*>& Node::Siblings() const { return _parent ? _parent->_children : TheWorld().top; }

// For a root R with children A and B, and C below A, this gives R, A, C, B, or C, A, B, R with
// children first.
std::vector<Node*> Node::NodesBelow(bool childrenFirst) const {
    std::vector<Node*> found;
    const auto walk = [&](const auto& self, Node* node) -> void {
        if (!childrenFirst) found.push_back(node);
        for (Node* child : node->_children) self(self, child);
        if (childrenFirst) found.push_back(node);
    };
    walk(walk, const_cast<Node*>(this));
    return found;
}

void Node::parent(Node* to, Keep keep) {
    if (!LivesOn(to) || to->_stage == Stage::Dying) to = nullptr;
    // A node cannot go below itself, which would close the tree into a ring.
    if (to == _parent || _stage == Stage::Dying || (to && to->IsBelow(this))) return;
    const auto move = [&] {
        std::erase(Siblings(), this);
        _parent = to;
        Siblings().push_back(this);
        MatrixChanged();
    };
    if (keep == Keep::World) {
        // Read before the move, since they depend on the old parent.
        const Vec3 oldPosition = position(), oldScale = worldScale();
        const Quat oldRotation = rotation();
        move();
        position(oldPosition);
        rotation(oldRotation);
        // World scale 6 under a parent of world scale 2 becomes 3.
        localScale(to ? Divided(oldScale, to->worldScale()) : oldScale);
    } else {
        move();
    }
    if (_stage != Stage::Alive || MayShow() == _shown) return;
    if (_shown) StopRoutinesBelow(this);
    _shown ? Hide() : Show();
}

int Node::index() const {
    const auto& siblings = Siblings();
    return static_cast<int>(std::find(siblings.begin(), siblings.end(), this) - siblings.begin());
}

void Node::index(int value) {
    auto& siblings = Siblings();
    // The place is counted without the node itself: in A, B, C, moving A to 2 gives B, C, A, and 9
    // is clamped to 2. A destroyed node is in no list and is not put back.
    if (std::erase(siblings, this) == 0) return;
    siblings.insert(siblings.begin() + std::clamp(value, 0, static_cast<int>(siblings.size())), this);
}

Node* Node::Child(std::string_view path) const {
    const auto slash = path.find('/');
    for (Node* child : _children)
        if (child->_name == path.substr(0, slash)) {
            if (slash == path.npos) return child;
            // When the rest of the path fails, later siblings of the same name are still tried.
            if (Node* found = child->Child(path.substr(slash + 1))) return found;
        }
    return nullptr;
}

bool Node::IsBelow(const Node* other) const {
    const Node* node = this;
    while (node && node != other) node = node->_parent;
    return node;
}

namespace {
template <class Condition>
Node* FirstActive(const std::vector<Node*>& nodes, const Condition& condition) {
    for (Node* node : nodes) {
        if (!node->active()) continue;
        if (condition(node)) return node;
        if (Node* found = FirstActive(node->children(), condition)) return found;
    }
    return nullptr;
}
}  // namespace

Node* Node::Find(std::string_view name) {
    return FirstActive(Top(), [name](const Node* node) { return node->name() == name; });
}
Node* Node::FindTagged(std::string_view tag) {
    return FirstActive(Top(), [tag](const Node* node) { return node->tag() == tag; });
}

// ---- Placement

void Node::localPosition(Vec3 value) {
    if (value == _position) return;
    _position = value;
    MatrixChanged();
}

void Node::localRotation(Quat value) {
    const float length = glm::length(value);
    value = length > 0 ? value / length : Quat(1, 0, 0, 0);
    if (value == _rotation) return;
    _rotation = value;
    MatrixChanged();
}

void Node::localScale(Vec3 value) {
    if (value == _scale) return;
    _scale = value;
    MatrixChanged();
}

void Node::overlay(const Overlay& value) {
    if (value == _overlay) return;
    _overlay = value;
    DrawnMatrixChanged();
}

void Node::MatrixChanged() {
    // Comes before the check below: the two are refreshed separately, so the drawn one may be
    // fresh while _matrix is already stale.
    DrawnMatrixChanged();
    if (_matrixStale) return;
    _matrixStale = true;
    for (Node* child : _children) child->MatrixChanged();
}

void Node::DrawnMatrixChanged() {
    // Stopping here is right only because a stale node has none but stale ones below.
    if (_drawnMatrixStale) return;
    _drawnMatrixStale = true;
    for (Node* child : _children) child->DrawnMatrixChanged();
}

const Matrix& Node::matrix() const {
    if (_matrixStale) {
        _matrix = Placed(_position, _rotation, _scale);
        if (_parent) _matrix = _parent->matrix() * _matrix;
        _matrixStale = false;
    }
    return _matrix;
}

const Matrix& Node::drawnMatrix() const {
    if (_drawnMatrixStale) {
        // The overlay's turn stands on the right, so it acts within the node's own axes; a scale
        // of 2 under an overlay of 1.5 draws at 3.
        _drawnMatrix =
            Placed(_position + _overlay.position, _rotation * Euler(_overlay.rotation), _scale * _overlay.scale);
        if (_parent) _drawnMatrix = _parent->drawnMatrix() * _drawnMatrix;
        _drawnMatrixStale = false;
    }
    return _drawnMatrix;
}

Vec3 Node::position() const { return Vec3(matrix()[3]); }
void Node::position(Vec3 value) { localPosition(_parent ? _parent->ToLocal(value) : value); }

Quat Node::rotation() const { return _parent ? _parent->rotation() * _rotation : _rotation; }
void Node::rotation(Quat value) { localRotation(_parent ? glm::inverse(_parent->rotation()) * value : value); }

// Multiplied part by part without regard to rotation: (2, 1, 1) above (1, 3, 1) gives (2, 3, 1)
// however the child is turned.
Vec3 Node::worldScale() const { return _parent ? _parent->worldScale() * _scale : _scale; }

Vec3 Node::ToWorld(Vec3 local) const { return Vec3(matrix() * Vec4(local, 1)); }

Vec3 Node::ToLocal(Vec3 world) const {
    // By parts, not by the inverse matrix: that has none for a node of scale 0.
    Vec3 local = _parent ? _parent->ToLocal(world) : world;
    // Undoes Placed in reverse: for an unturned top node at (10, 0, 0) with scale 2, world (14, 0,
    // 0) becomes (4, 0, 0), then (2, 0, 0).
    return Divided(glm::inverse(_rotation) * (local - _position), _scale);
}

}  // namespace engine
