#pragma once
// Widgets that hold many others: panels with their clip region, scroll views, grids, tables, drag items.

#include "engine/widget.h"

namespace engine {

// Everything below it draws together, above panels of lower depth. The outermost panel is a window: windows draw in the
// order in which they became active, and a band lies above every lower one.
class Panel : public Component {
public:
    int depth() const { return _depth; }
    void depth(int value) { _depth = value; }
    float alpha() const { return _alpha; }
    void alpha(float value) { _alpha = value; }
    int band() const { return _band; }
    long long order() const { return _order; }

    bool clips() const { return _clip.width > 0; }
    const Rect& clip() const { return _clip; }  // centre and size, in the node's space
    void clip(const Rect& value);
    Vec2 clipOffset() const { return _clipOffset; }  // moves the region
    void clipOffset(Vec2 value);
    Vec2 softness() const { return _softness; }
    void softness(Vec2 value) { _softness = value; }
    double closesUntil = 0;  // of Time().windowNow: a click on it is meant for what lies behind
    Rect shown() const;      // lower left corner and size of the region, with its offset
    Handlers clipMoved;      // or changed its size

protected:
    void Enabled() override;

    Rect _clip{0, 0, 0, 0};
    Vec2 _clipOffset{0}, _softness{0};
    float _alpha = 1;
    int _depth = 0, _band = 0;
    long long _order = 0;

    BOOST_DESCRIBE_CLASS(Panel, (), (clipMoved), (_clip, _clipOffset, _softness, _alpha, _depth, _band), ())
};

// Beside a clipping panel. The node moves with its content, and the panel's clip offset against it.
class ScrollView : public Component {
public:
    enum class Way { Horizontal, Vertical, Free };
    BOOST_DESCRIBE_NESTED_ENUM(Way, Horizontal, Vertical, Free)
    Way way = Way::Vertical;
    Vec2 contentPivot{0, 1};  // the corner of the content that shows at the start
    bool glides = true;       // goes on when the finger has left, and back into its bounds; off where code snaps it

    bool dragging() const { return _dragging; }
    Panel* panel() const;
    void ToStart();
    void ContentChanged();       // at the end of the frame it is back in its bounds; grids and tables tell it
    void MoveBy(Vec2 distance);  // in the parent's space; may leave the content's bounds
    void Scroll(float steps);    // the wheel: above 0 towards the start

    bool moves() const;      // there is more content than room
    Vec2 Overshot() const;   // how far it has to move back into the bounds
    float position() const;  // along its way: 0 top or left, 1 end
    void position(float value);

protected:
    friend class Pointer;
    void Disabled() override;
    void LateFrame() override;
    void Halt() { _speed = Vec2(0); }
    void Grab();
    void Drag(Vec2 distance);
    void Release();

private:
    struct Span;
    Span Along(int axis) const;  // of content and room; 0 is x, 1 is y
    bool Has(int axis) const;

    Vec2 _speed{0};
    bool _dragging = false, _settling = false;
    bool _hasMoved = false;  // since it was grabbed
    bool _hasNewContent = false;

    BOOST_DESCRIBE_CLASS(ScrollView, (), (way, contentPivot, glides), (), ())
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

    void Reposition();                 // now: Sort, then ResetPosition
    std::vector<Node*> cells() const;  // in order of their places

protected:
    virtual void Sort(std::vector<Node*>&) const {}
    virtual void ResetPosition(const std::vector<Node*>& cells);
    // The y of a cell in a column, for lists of unequal cells. `above` has its place already; the first cell has none.
    virtual float Height(const Node* cell, const Node* above, int row) const;
    void Started() override;

    BOOST_DESCRIBE_CLASS(Grid, (), (arrangement, perLine, cellWidth, cellHeight, pivot, smooth, hideInactive), (), ())
};

// Stacks its children by their measured size, from its origin to the right and down.
class Table : public Component {
public:
    int columns = 1;
    Vec2 padding{0};
    bool hideInactive = true;

    void Reposition();  // now

protected:
    void Started() override;

    BOOST_DESCRIBE_CLASS(Table, (), (columns, padding, hideInactive), (), ())
};

// A widget that can be dragged and dropped on others. A finger that moves more than 10 pixels begins the drag; then
// come moves, the drop (surface or none), and no click.
class DragItem : public Component {
public:
    bool interactable = true;
    bool cloneOnDrag = false;  // a copy moves in its place, and is gone after the drop
    bool dragging() const { return _dragging; }
    void EndDrag();  // as a drop on nothing

protected:
    friend class Pointer;
    virtual void Cloned(DragItem*) {}  // on the copy, with its original
    virtual void DragStarted() {}
    virtual void DragMoved(Vec3 distance);  // in the world
    virtual void Dropped(Node*) {}          // with the surface under the finger
    void Disabled() override { _dragging = false; }

private:
    DragItem* Begin();  // what moves: this one or its copy
    void Drop(Node* surface);

    bool _dragging = false, _isCopy = false;

    BOOST_DESCRIBE_CLASS(DragItem, (), (interactable, cloneOnDrag), (), ())
};

// The smallest rectangle around all widgets below a node, in its own space or that of `space`. Its width is below 0
// when there is none.
Rect WidgetBounds(const Node* node, const Node* space = nullptr, bool inactiveToo = false);

}  // namespace engine
