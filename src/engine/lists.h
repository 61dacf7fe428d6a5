#pragma once
// Widgets that hold many others: panels with their clip region, scroll views, grids, tables, drag items.

#include "engine/widget.h"

namespace engine {

// Everything below it draws together, above panels of lower depth.
class Panel : public Component {
public:
    int depth() const { return _depth; }
    void depth(int value) { _depth = value; }
    void DepthBelow(int first);  // all panels below, keeping their distances
    float alpha() const { return _alpha; }
    void alpha(float value) { _alpha = value; }

    bool clips() const { return _clip.width > 0; }
    const Rect& clip() const { return _clip; }  // centre and size, in the node's space
    void clip(const Rect& value) { _clip = value; }
    Vec2 clipOffset() const { return _clipOffset; }
    void clipOffset(Vec2 value);
    Vec2 softness() const { return _softness; }
    void softness(Vec2 value) { _softness = value; }
    Handlers clipMoved;

    // Windows draw in the order in which they became active; a band lies above every lower one.
    int band() const { return _band; }
    long long order() const { return _order; }

protected:
    void Enabled() override;

    Rect _clip{0, 0, 0, 0};
    Vec2 _clipOffset{0}, _softness{0};
    float _alpha = 1;
    int _depth = 0, _band = 0;
    long long _order = 0;

    BOOST_DESCRIBE_CLASS(Panel, (), (), (_clip, _softness, _alpha, _depth, _band), ())
};

// On the node of a clipping Panel. Its position moves against the panel's clip offset.
class ScrollView : public Component {
public:
    enum class Way { Horizontal, Vertical, Free };
    BOOST_DESCRIBE_NESTED_ENUM(Way, Horizontal, Vertical, Free)
    Way way = Way::Vertical;
    bool springBack = true;
    Vec2 contentPivot{0, 1};
    Handlers dragStarted, dragEnded, moved;

    bool dragging() const { return _dragging; }
    bool shouldMove() const;  // the content is larger than the clip region
    Rect contentBounds() const;
    Panel* panel() const { return _panel; }
    void ToStart();
    void MoveBy(Vec2 distance);  // free
    void Scroll(float amount);   // what the wheel does
    void Settle(bool atOnce);    // back inside its bounds
    void Stop();                 // ends glide and spring
    float position() const;      // 0 start, 1 end, along its way
    void position(float value);
    void ContentChanged() { _boundsKnown = false; }

protected:
    friend class Pointer;
    void Created() override;
    void LateFrame() override;

    Ref<Panel> _panel;
    Vec2 _speed{0};
    bool _dragging = false;
    mutable bool _boundsKnown = false;
    mutable Rect _bounds;

    BOOST_DESCRIBE_CLASS(ScrollView, (), (way, springBack, contentPivot), (), ())
};

class Grid : public Component {
public:
    enum class Arrangement { Horizontal, Vertical, Snap };
    BOOST_DESCRIBE_NESTED_ENUM(Arrangement, Horizontal, Vertical, Snap)
    Arrangement arrangement = Arrangement::Horizontal;
    int perLine = 0;  // cells in a line; 0: all in one
    float cellWidth = 200, cellHeight = 200;
    Vec2 pivot{0, 1};
    bool smooth = false;       // cells glide to their places
    bool hideInactive = true;  // inactive ones take no place
    Handlers placed;

    void Reposition();                 // at the next frame
    virtual void RepositionNow();      // Sort, then ResetPosition
    std::vector<Node*> cells() const;  // in order of their places

protected:
    virtual void Sort(std::vector<Node*>& cells) const;
    virtual void ResetPosition(const std::vector<Node*>& cells);
    void Started() override;
    void Frame() override;

    bool _due = false;

    BOOST_DESCRIBE_CLASS(Grid, (), (arrangement, perLine, cellWidth, cellHeight, pivot, smooth, hideInactive), (), ())
};

// Stacks its children by their measured size.
class Table : public Component {
public:
    int columns = 1;
    Vec2 padding{0};
    bool hideInactive = true;
    Handlers placed;

    void Reposition();
    void RepositionNow();

protected:
    void Started() override;
    void Frame() override;

    bool _due = false;

    BOOST_DESCRIBE_CLASS(Table, (), (columns, padding, hideInactive), (), ())
};

// A widget that can be dragged and dropped on others. A move of more than 10 pixels begins the drag; then come moves,
// the drop (surface or none), and no click.
class DragItem : public Component {
public:
    bool interactable = true;
    bool cloneOnDrag = false;
    bool dragging() const { return _dragging; }
    void EndDrag();  // as a drop on nothing

protected:
    friend class Pointer;
    virtual Node* CloneForDrag();  // what moves with the finger when cloneOnDrag is set
    virtual void DragStarted() {}
    virtual void DragMoved(Vec2 distance);  // in screen layout units
    virtual void Dropped(Node* surface);
    virtual void DragFrame() {}
    Node* moving() const { return _moving; }

    bool _dragging = false;
    Ref<Node> _moving;

    BOOST_DESCRIBE_CLASS(DragItem, (), (interactable, cloneOnDrag), (), ())
};

// The smallest rectangle around all widgets below a node, in the space of `space` (or its own).
Rect WidgetBounds(const Node* node, const Node* space = nullptr, bool inactiveToo = false);

}  // namespace engine
