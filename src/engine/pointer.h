#pragma once
// Turns the first finger into widget events. What it pressed stays its own until it is lifted; a widget that is hidden
// or destroyed meanwhile gets no more events, but the list around it can still be dragged.
//
//   tap:   Pressed(true), Pressed(false), click handlers, then the toggle on the node flips
//   drag:  Pressed(true), DragStarted, DragMoved…, Dropped, Pressed(false)
// A finger that moved more than 10 pixels clicks no more: it drags the drag item, or the scroll view around the widget.
// Nor does one on a window that closes, one under which another window has opened, nor the second of a double click
// where the first has closed or moved what both were meant for.

#include "engine/input.h"
#include "engine/lists.h"

namespace engine {

class Pointer {
public:
    void Run();
    void OnlyReads() { _isReading = true; }  // who holds something to read about it does not click it, too
    bool isReading() const { return _isReading && !_item; }  // and drags nothing
    void Forget(const Node* pressed);  // it may soon show something else: no click, but its list can be dragged
    double pressedAt() const { return _meant.since; }            // what is clicked now, in the clock's real time
    bool isNoClick() const { return _isNoClick; }                // a double click had it left over
    bool isDoubleClick() const { return _isDouble && !_moved; }  // the second click on the same thing

private:
    void Began(const Touch& touch);
    void Moved(Vec2 at);
    void Ended();
    void BeginMove();
    void Tap();
    void Press(bool down);  // tells all components of the pressed node
    bool Lost() const;

    Ref<Node> _pressed;
    Ref<DragItem> _item;    // that is being dragged
    Ref<ScrollView> _view;  // around what was pressed
    Vec2 _start{0}, _last{0};
    Touch _meant;  // the last press, but for those that a double click had left over
    Ref<Node> _meantFor;
    int _finger = -1;
    bool _moved = false, _isDouble = false, _isNoClick = false, _isReading = false;
};
Pointer& ThePointer();

void TakeInput();  // what was reported becomes this frame's touches and keys

// Where a point of the screen lies in the plane of a node, seen by the camera for widgets.
Vec3 PointIn(const Node* space, Vec2 screenPoint);
// The outermost panel around a node, or none.
const Panel* WindowOf(const Node* node);
// As WidgetAt, through a node and all below it.
Node* WidgetBehind(const Node* node, Vec2 screenPoint);

}  // namespace engine
