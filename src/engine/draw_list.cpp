/*
 * Turns node trees into a flat list of drawn or touchable items, sorted from back to front. Fill
 * empties the list and lets Walk go down the active nodes, each handing its children a copy of the
 * panel, clip, alpha, grey and pressed state. Enter opens a place for a panel and narrows the
 * clip, and the Add overloads store an item with a 64-bit key. These keys hold panels by the order
 * they were met, so Sort has to run last to put their rank in.
 */
#include "engine/draw_list.h"

#include <algorithm>
#include <limits>

#include "engine/collider.h"
#include "engine/lists.h"
#include "engine/node.h"
#include "engine/render.h"

namespace engine {

struct DrawList::Inherited {
    int band = 0;
    std::uint32_t panel = 0;  // place in _panels
    bool inWindow = false;
    int clip = -1;
    float alpha = 1;
    bool grey = false;
    bool pressed = false;
    Vec3 sunk{0};  // in the world
};

namespace {

constexpr float pressedDepth = 2, pressedLight = 0.85f;

// Around a rectangle of a node's space, in the world. Widgets are not turned out of the screen's plane.
Rect InWorld(const Matrix& matrix, const Rect& rect) {
    // Starts inside out, so the first corner sets both. All four corners are needed, as a negative
    // scale or a turn can make any of them the lowest.
    Vec2 low(std::numeric_limits<float>::max()), high(std::numeric_limits<float>::lowest());
    for (const Vec2 corner : {Vec2(0, 0), Vec2(1, 0), Vec2(0, 1), Vec2(1, 1)}) {
        const Vec2 at(matrix * Vec4(rect.x + corner.x * rect.width, rect.y + corner.y * rect.height, 0, 1));
        low = glm::min(low, at);
        high = glm::max(high, at);
    }
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

// The margin widens a on all sides. Rectangles that only touch do not overlap.
bool Overlap(const Rect& a, const Rect& b, float margin) {
    return a.x - margin < b.x + b.width && b.x < a.x + a.width + margin &&  //
           a.y - margin < b.y + b.height && b.y < a.y + a.height + margin;
}

}  // namespace

void DrawList::Fill(Of what) {
    Clear();
    _what = what;
    for (UIRoot* root : UIRoot::All()) {
        // Gives the root a place of its own, so that widgets outside any panel have one to refer
        // to.
        _panels.push_back({root->band, 0, 0});
        Walk(root->node(), {.band = root->band, .panel = static_cast<std::uint32_t>(_panels.size() - 1)});
    }
    Sort();
}

void DrawList::Fill(const Node* root, Of what) {
    Clear();
    _what = what;
    _panels.push_back({});
    Walk(const_cast<Node*>(root), {});
    Sort();
}

void DrawList::Clear() {
    _items.clear();
    _order.clear();
    _clips.clear();
    _panels.clear();
}

void DrawList::Walk(Node* node, const Inherited& above) {
    if (!node->active()) return;
    Inherited here = above;
    here.alpha *= node->overlay().alpha;
    Widget* widget = nullptr;
    Renderer* renderer = nullptr;
    const BoxCollider* collider = nullptr;
    for (Component* component : node->components()) {
        if (auto* asWidget = dynamic_cast<Widget*>(component)) {
            widget = asWidget;
            here.alpha *= widget->alpha();
        } else if (const auto* panel = dynamic_cast<const Panel*>(component)) {
            Enter(*panel, here);
        } else if (const auto* button = dynamic_cast<const Button*>(component)) {
            // Stays set for everything below, even for an enabled button inside a disabled one.
            here.grey |= !button->enabled();
            if (button->down() && button->enabled()) {
                here.pressed = true;
                // The 0 at the end leaves the node's position out, so only its scale and turn
                // count: at scale 0.5 the button sinks by 1 in the world. Nested pressed buttons
                // add up.
                here.sunk -= Vec3(node->drawnMatrix() * Vec4(0, pressedDepth, 0, 0));
            }
        } else if (_what == Of::Drawn) {
            renderer = dynamic_cast<Renderer*>(component);
        } else if (!collider) {
            collider = dynamic_cast<const BoxCollider*>(component);
        }
    }
    if (here.alpha < 0.001f) return;  // what cannot be seen cannot be touched either
    const bool isDrawn = widget && widget->enabled() && widget->kind() != Widget::Kind::Plain;
    // A touchable node needs only its collider, so widget may be null from here on.
    if (_what == Of::Touchable ? collider && collider->enabled() : isDrawn) Add(node, widget, here);
    if (renderer && renderer->enabled()) Add(renderer, here);
    // Children come after their node, and at equal panel and depth the later item lies above.
    for (Node* child : node->children()) Walk(child, here);
}

void DrawList::Enter(const Panel& panel, Inherited& here) {
    here.alpha *= panel.alpha();
    PanelPlace place = _panels[here.panel];
    // Only the outermost panel sets band and order. Panels inside it copy these and differ in
    // depth, so a window's panels stay together.
    if (!here.inWindow) {
        place.band = here.band + panel.band();
        place.order = panel.order();
        here.inWindow = true;
    }
    place.depth = panel.depth();
    here.panel = static_cast<std::uint32_t>(_panels.size());
    _panels.push_back(place);
    if (!panel.clips()) return;

    const Matrix& matrix = panel.node()->drawnMatrix();
    // Softness is given in the panel's units; the length of the matrix's x axis brings it to the
    // world's.
    DrawClip clip{InWorld(matrix, panel.shown()), panel.softness() * glm::length(Vec3(matrix[0]))};
    if (here.clip >= 0) {
        const DrawClip& outer = _clips[static_cast<std::size_t>(here.clip)];
        const Vec2 low(std::max(clip.rect.x, outer.rect.x), std::max(clip.rect.y, outer.rect.y));
        const Vec2 high(std::min(clip.rect.x + clip.rect.width, outer.rect.x + outer.rect.width),
                        std::min(clip.rect.y + clip.rect.height, outer.rect.y + outer.rect.height));
        // With the outer clip from 0 to 100, an inner one from 80 to 150 leaves 80 to 100. One
        // from 120 to 150 would give a width of -20, which becomes 0, so nothing shows.
        clip.rect = {low.x, low.y, std::max(high.x - low.x, 0.0f), std::max(high.y - low.y, 0.0f)};
    }
    here.clip = static_cast<int>(_clips.size());
    _clips.push_back(clip);
}

void DrawList::Add(Node* node, Widget* widget, const Inherited& here) {
    DrawItem item{node, widget, nullptr, node->drawnMatrix(), {}, here.grey, here.clip};
    // Column 3 holds the position, so this shifts the item in the world without changing its
    // scale.
    item.matrix[3] += Vec4(here.sunk, 0);
    if (_what == Of::Drawn) {
        if (here.clip >= 0) {
            // Shadows and outlines reach a little beyond the widget.
            const float margin = 12 * glm::length(Vec3(item.matrix[0]));
            if (!Overlap(InWorld(item.matrix, widget->rect()), _clips[static_cast<std::size_t>(here.clip)].rect,
                         margin))
                return;
        }
        if (widget->kind() != Widget::Kind::Label) item.tint = widget->colour();
        // A colour without any red, green and blue stands for grey; the tint then returns to
        // Colour's default.
        if (item.tint.r + item.tint.g + item.tint.b == 0) {
            item.grey = true;
            item.tint = {};
        }
        const float light = here.pressed ? pressedLight : 1;
        item.tint = {item.tint.r * light, item.tint.g * light, item.tint.b * light, here.alpha};
    }
    Add(item, here, widget ? widget->depth() : 0);
}

void DrawList::Add(Renderer* renderer, const Inherited& here) {
    const int queue = renderer->material()->queue;
    const Matrix& matrix = renderer->node()->drawnMatrix();
    Add({renderer->node(), nullptr, renderer, matrix, {1, 1, 1, here.alpha}, here.grey, here.clip}, here,
        queue == Material::ordinary ? 0 : queue);
}

void DrawList::Add(const DrawItem& item, const Inherited& here, int depth) {
    // Moves the depth into 0 to 0xFFFF so that negative ones sort first as unsigned numbers: -1
    // becomes 0x7FFF and 0 becomes 0x8000.
    const int place = std::clamp(depth, -0x8000, 0x7FFF) + 0x8000;
    // The panel takes the top 16 bits, the depth the next 16 and the place in _items the low 32.
    // The place must be read before the item is added. It makes each key unique, so equal depths
    // keep the order of the walk.
    _order.push_back(std::uint64_t{here.panel} << 48 | std::uint64_t(place) << 32 | _items.size());
    _items.push_back(item);
}

void DrawList::Sort() {
    // Panels in their own order first; then each item's key takes its panel's place in it.
    _sorted.resize(_panels.size());
    for (std::uint32_t i = 0; i < _sorted.size(); ++i) _sorted[i] = i;
    std::sort(_sorted.begin(), _sorted.end(), [this](std::uint32_t a, std::uint32_t b) {
        const PanelPlace &x = _panels[a], &y = _panels[b];
        // The index comes last, so panels that are otherwise equal keep the order in which they
        // were met.
        return std::tie(x.band, x.order, x.depth, a) < std::tie(y.band, y.order, y.depth, b);
    });
    _ranks.resize(_panels.size());
    // Turns the order round: if _sorted is 2, 0, 1, then panel 2 gets rank 0, panel 0 rank 1 and
    // panel 1 rank 2.
    for (std::uint32_t rank = 0; rank < _sorted.size(); ++rank) _ranks[_sorted[rank]] = rank;
    // Replaces only the top 16 bits; depth and place stay. It must run once per fill, since
    // afterwards the bits hold a rank and no longer a place in _panels.
    for (std::uint64_t& key : _order) key = std::uint64_t{_ranks[key >> 48]} << 48 | (key & 0xFFFF'FFFF'FFFF);
    std::sort(_order.begin(), _order.end());
}

}  // namespace engine
