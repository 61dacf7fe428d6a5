/*
 * Lists the enabled box colliders and gives each its box: its own once _size is set, otherwise the
 * rectangle that its node shows.
 */
#include "engine/collider.h"

#include "engine/lists.h"
#include "engine/node.h"

namespace engine {
namespace {
Rect Shown(const Node* node) {
    if (const Widget* widget = node->Get<Widget>()) return widget->rect();
    if (const Panel* panel = node->Get<Panel>()) return panel->shown();
    return {};
}

std::vector<BoxCollider*>& Active() {
    static std::vector<BoxCollider*> colliders;
    return colliders;
}
}  // namespace

const std::vector<BoxCollider*>& BoxCollider::All() { return Active(); }
void BoxCollider::Enabled() { Active().push_back(this); }
void BoxCollider::Disabled() { std::erase(Active(), this); }

Vec3 BoxCollider::centre() const {
    if (_size != Vec3(0)) return _centre;
    const Rect shown = Shown(node());
    return {shown.x + shown.width / 2, shown.y + shown.height / 2, 0};
}
void BoxCollider::centre(Vec3 value) {
    // Fixes the shown size first: while _size is zero, centre() ignores _centre.
    _size = size();
    _centre = value;
}

Vec3 BoxCollider::size() const {
    if (_size != Vec3(0)) return _size;
    const Rect shown = Shown(node());
    return {shown.width, shown.height, 0};
}
void BoxCollider::size(Vec3 value) {
    // Read before _size changes, or centre() would return the old _centre instead of the middle of
    // what is shown.
    _centre = centre();
    _size = value;
}

}  // namespace engine
