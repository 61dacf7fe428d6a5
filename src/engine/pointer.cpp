/*
 * Follows one finger from its press to its lift and makes presses, clicks, drags and scrolling of
 * it. Run hands a new press to Began, the later positions to Moved and the lift to Ended, which
 * clears the gesture for the next press. Handlers called on the way may hide or destroy the
 * pressed node, so Lost is asked again between them.
 */
#include "engine/pointer.h"

#include "engine/clock.h"
#include "engine/input.h"
#include "engine/node.h"
#include "engine/steps.h"

namespace engine {

Pointer& ThePointer() {
    static Pointer pointer;
    return pointer;
}

void RunPointer() {
    // Comes first, so that Run sees the touches of this frame.
    TakeInput();
    ThePointer().Run();
}

const Panel* WindowOf(const Node* node) {
    const Panel* window = nullptr;
    // Climbs on past the first panel it meets, so a panel within a window gives way to the window.
    for (; node; node = node->parent())
        if (const Panel* panel = node->Get<Panel>()) window = panel;
    return window;
}

void Pointer::Forget(const Node* pressed) {
    if (_pressed && _pressed->IsBelow(pressed)) _pressed = nullptr;
}

bool Pointer::Lost() const { return !_pressed || !_pressed->activeInScene(); }

void Pointer::Run() {
    if (_finger < 0 && Input::wentDown()) {
        _finger = Input::touch(0).finger;
        Began(Input::touch(0));
    } else if (_finger >= 0) {
        // Searches by finger, as the place in the list may change while other fingers come and go.
        for (int i = 0; i < Input::touchCount(); ++i) {
            const Touch touch = Input::touch(i);
            if (touch.finger != _finger) continue;
            // Before Ended, so that a lift far from the start counts as moved and does not click.
            Moved(touch.position);
            if (touch.phase == Touch::Phase::Ended) Ended();
            break;
        }
    }
    if (Input::wheel() != 0)
        if (const Node* under = WidgetAt(Input::position()))
            if (ScrollView* view = under->Above<ScrollView>()) view->Scroll(Input::wheel());
}

void Pointer::Began(const Touch& touch) {
    constexpr double doubleClick = 0.4;  // seconds from its first press; enough for a quick third one
    const Vec2 at = _start = _last = touch.position;
    _pressed = WidgetAt(at);
    const bool isSoon =
        touch.since - _meant.since < doubleClick && glm::distance(at, _meant.position) <= Input::tapReach;
    _isNoClick = isSoon && _pressed != _meantFor;
    // _moved still tells of the previous gesture here, so it must be read before it is reset
    // below.
    _isDouble = isSoon && !_moved;
    _moved = false;
    // A press left over keeps the older one as measure: after presses at 0 and, on something else,
    // at 0.3 seconds, one at 0.5 is no longer soon.
    if (!_isNoClick) {
        _meant = touch;
        _meantFor = _pressed;
    }
    _view = _pressed ? _pressed->Above<ScrollView>() : nullptr;
    if (_view) _view->Halt();
    if (InputField* field = InputField::current(); field && field->node() != _pressed) field->editing(false);
    Press(true);
}

void Pointer::Moved(Vec2 at) {
    if (!_moved && glm::distance(at, _start) > Input::tapReach) {
        _moved = true;
        BeginMove();
    }
    if (_item && _item->dragging()) {
        if (_item->_isCopy && Lost()) {
            Node::Destroy(_item->node());
        } else if (at != _last) {
            const Node* space = _item->node()->parent();
            // Both points are taken in the parent's plane, and their difference is turned into a
            // way in the world.
            const Vec3 from = PointIn(space, _last), to = PointIn(space, at);
            _item->DragMoved(space ? space->ToWorld(to) - space->ToWorld(from) : to - from);
        }
    } else if (_view && _view->dragging()) {
        const Node* space = _view->node()->parent();
        _view->Drag(Vec2(PointIn(space, at) - PointIn(space, _last)));
    }
    // Stays at the start until the finger has truly moved, so the first step of a drag also covers
    // the reach.
    if (_moved) _last = at;
}

void Pointer::BeginMove() {
    // Without a living pressed node no item can be dragged, but the view may still be grabbed. A
    // slider keeps the movement from the view.
    DragItem* item = Lost() ? nullptr : _pressed->Get<DragItem>();
    if (item && item->enabled() && item->interactable)
        _item = item->Begin();
    else if (_view && _view->running() && (Lost() || !_pressed->Get<Slider>()))
        _view->Grab();
}

void Pointer::Ended() {
    _finger = -1;
    // Leaves out the dragged node itself, which would otherwise be found under the finger.
    if (_item && _item->dragging()) _item->Drop(WidgetBehind(_item->node(), _last));
    if (_view && _view->dragging()) _view->Release();
    Press(false);
    const Node* top = WidgetAt(_start);
    const Panel* window = WindowOf(_pressed);
    // Looks at the place of the press, as a window may have opened there since.
    const bool isCovered = top && WindowOf(top) != window;
    const bool isClosing = window && Time().windowNow < window->closesUntil;
    if (!_moved && !_isNoClick && !_isReading && !isCovered && !isClosing) Tap();
    _isReading = false;
    _pressed = nullptr;
    _item = nullptr;
    _view = nullptr;
}

void Pointer::Press(bool down) {
    if (Lost()) return;
    // Goes over a copy, as a handler may add or remove components.
    for (Component* component : std::vector(_pressed->components())) {
        if (Lost()) return;
        if (component->_wasCreated && !component->destroyed()) component->Pressed(down);
    }
}

void Pointer::Tap() {
    if (Lost()) return;
    bool allowed = true;
    for (Button* button : _pressed->GetAll<Button>()) {
        // Asked before the click, so a button that disables itself still lets the toggle flip. One
        // disabled button among several stops the toggle, while the others click.
        allowed &= button->enabled();
        if (button->enabled()) button->Click();
        if (Lost()) return;
    }
    if (Toggle* toggle = _pressed->Get<Toggle>(); toggle && toggle->enabled() && allowed) toggle->Tap();
    if (Lost()) return;
    if (InputField* field = _pressed->Get<InputField>(); field && field->enabled()) field->editing(true);
}

}  // namespace engine
