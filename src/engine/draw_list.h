#pragma once
// The widgets on the screen in drawing order: what comes later lies above. A back end walks the list to draw a frame; a
// touch takes the last one under the finger.
//
// Order: band of the window, then which window became active first, then depth of the panel, then depth of the widget,
// then place in the file. What belongs to the world and stands in a window, such as a figure, has its place there too:
// its material's queue is its depth.

#include <cstdint>
#include <vector>

#include "engine/geometry.h"
#include "engine/widget.h"

namespace engine {

class Panel;
class Renderer;

struct DrawItem {
    Node* node;
    Widget* widget;      // its kind() says which class; may be none in a list of touchable nodes
    Renderer* renderer;  // or this one
    Matrix matrix;       // from the node's space to the world, with animation laid over it; a pressed button has sunk
    Colour tint;         // the widget's colour (labels know their own), its alpha with everything above
    bool grey;           // shown without its own colours
    int clip;            // place in clips(), or -1
};

// What shows of an item, across all panels that cut it off, in the world. It fades towards the edges over `softness`.
struct DrawClip {
    Rect rect;
    Vec2 softness;
};

class DrawList {
public:
    enum class Of { Drawn, Touchable };

    void Fill(Of what = Of::Drawn);                    // below all active UI roots
    void Fill(const Node* root, Of what = Of::Drawn);  // below one node, in a scene or not

    std::size_t size() const { return _order.size(); }
    const DrawItem& operator[](std::size_t place) const { return _items[static_cast<std::uint32_t>(_order[place])]; }
    const std::vector<DrawClip>& clips() const { return _clips; }

private:
    struct Inherited;
    struct PanelPlace {
        int band = 0;
        long long order = 0;
        int depth = 0;
    };
    void Clear();
    void Walk(Node* node, const Inherited& above);
    void Enter(const Panel& panel, Inherited& here);
    void Add(Node* node, Widget* widget, const Inherited& here);
    void Add(Renderer* renderer, const Inherited& here);
    void Add(const DrawItem& item, const Inherited& here, int depth);
    void Sort();

    Of _what = Of::Drawn;
    std::vector<DrawItem> _items;
    std::vector<std::uint64_t> _order;  // panel, depth and place in _items, the highest bits first
    std::vector<DrawClip> _clips;
    std::vector<PanelPlace> _panels;
    std::vector<std::uint32_t> _sorted, _ranks;  // of _panels
};

}  // namespace engine
