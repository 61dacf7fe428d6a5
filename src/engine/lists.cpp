/*
 * Lays out nodes in grids and tables, scrolls content behind a clipping panel, and moves dragged
 * items. Sizes come from WidgetBounds, which gathers the corners of all widgets below a node in a
 * chosen space. Grid and Table place their children and then tell the ScrollView above them, which
 * brings its content back into bounds in its next LateFrame. The view itself moves its node one
 * way and its panel's clip offset the other, so the visible window stays put while the content
 * passes through it.
 */
#include "engine/lists.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <utility>

#include "engine/animation.h"
#include "engine/clock.h"
#include "engine/node.h"

namespace engine {
namespace {

// Starts inside out, with low above high, so the first corner sets both. A box that is still
// inside out has met no widget.
struct Box {
    Vec2 low{std::numeric_limits<float>::max()}, high{std::numeric_limits<float>::lowest()};

    void Add(const Node* node, const Matrix& toSpace, bool inactiveToo) {
        // Leaves out the whole branch below an inactive node, too.
        if (!inactiveToo && !node->active()) return;
        if (const Widget* widget = node->Get<Widget>()) {
            const Rect rect = widget->rect();
            const Matrix matrix = toSpace * node->matrix();
            // All four corners are needed, because a rotated widget may have its extremes at any
            // of them.
            for (const Vec2 corner : {Vec2(0, 0), Vec2(1, 0), Vec2(0, 1), Vec2(1, 1)}) {
                const Vec2 at(matrix * Vec4(rect.x + corner.x * rect.width, rect.y + corner.y * rect.height, 0, 1));
                low = glm::min(low, at);
                high = glm::max(high, at);
            }
        }
        for (const Node* child : node->children()) Add(child, toSpace, inactiveToo);
    }
};

}  // namespace

Rect WidgetBounds(const Node* node, const Node* space, bool inactiveToo) {
    Box box;
    // Without a space the bounds are in the node's own. If no widget was found the width comes out
    // negative, which Table relies on.
    box.Add(node, glm::inverse((space ? space : node)->matrix()), inactiveToo);
    return {box.low.x, box.low.y, box.high.x - box.low.x, box.high.y - box.low.y};
}

void Panel::Enabled() {
    // Shared by all panels: one enabled later gets a higher order, and so does one enabled again.
    static long long latest = 0;
    _order = ++latest;
}

void Panel::clip(const Rect& value) {
    if (_clip == value) return;
    _clip = value;
    clipMoved();
}

void Panel::clipOffset(Vec2 value) {
    if (_clipOffset == value) return;
    _clipOffset = value;
    clipMoved();
}

Rect Panel::shown() const {
    // The clip's x and y are its centre. A clip of 200 by 100 around 0, offset by (0, -30), shows
    // from (-100, -80).
    return {_clip.x + _clipOffset.x - _clip.width / 2, _clip.y + _clipOffset.y - _clip.height / 2, _clip.width,
            _clip.height};
}

// Along one axis of the node's space.
struct ScrollView::Span {
    float content = 0, contentSize = 0, room = 0, roomSize = 0;
    // Negative when the content is larger than the room, which is when there is something to
    // scroll.
    float spare() const { return roomSize - contentSize; }
    // Where the content's lower end lies when this part of it meets the same part of the room.
    float At(float part) const { return room + spare() * part; }
};

Panel* ScrollView::panel() const { return node()->Get<Panel>(); }
bool ScrollView::Has(int axis) const { return way == Way::Free || (way == Way::Vertical) == (axis == 1); }

ScrollView::Span ScrollView::Along(int axis) const {
    Box box;
    const Matrix toHere = glm::inverse(node()->matrix());
    for (const Node* child : node()->children()) box.Add(child, toHere, false);
    const Panel* clipping = panel();
    // An empty span has no spare room either way, so the callers find nothing to move.
    if (!clipping || box.low.x > box.high.x) return {};
    const Rect shown = clipping->shown();
    const Vec2 soft = clipping->softness();  // nothing rests in the faded border
    return {box.low[axis], box.high[axis] - box.low[axis], (axis ? shown.y : shown.x) + soft[axis],
            (axis ? shown.height : shown.width) - 2 * soft[axis]};
}

Vec2 ScrollView::Overshot() const {
    Vec2 back{0};
    for (int axis = 0; axis < 2; ++axis) {
        if (!Has(axis)) continue;
        const Span span = Along(axis);
        // Content that fits is held at its pivot. Larger content may lie anywhere between the two
        // ends: with 300 in a room of 100, a content of 20 has to go back by 20, while -50 stays.
        float target = span.At(contentPivot[axis]);
        if (span.spare() < 0) target = std::clamp(span.content, span.At(1), span.At(0));
        // Spans are measured in the node's space, but the node is moved in its parent's, hence the
        // scale.
        if (std::abs(target - span.content) > 0.01f) back[axis] = (target - span.content) * node()->localScale()[axis];
    }
    return back;
}

void ScrollView::ToStart() {
    Halt();
    Vec2 distance{0};
    for (int axis = 0; axis < 2; ++axis) {
        if (!Has(axis)) continue;
        const Span span = Along(axis);
        distance[axis] = (span.At(contentPivot[axis]) - span.content) * node()->localScale()[axis];
    }
    MoveBy(distance);
}

void ScrollView::ContentChanged() { _hasNewContent = true; }

void ScrollView::MoveBy(Vec2 distance) {
    if (distance == Vec2(0)) return;
    node()->localPosition(node()->localPosition() + Vec3(distance, 0));
    // The panel sits on the node that moves, so its clip shifts back by the same distance,
    // converted into the node's own units. Without this the window would travel along with the
    // content.
    if (Panel* clipping = panel()) clipping->clipOffset(clipping->clipOffset() - distance / Vec2(node()->localScale()));
}

bool ScrollView::moves() const {
    for (int axis = 0; axis < 2; ++axis)
        if (Has(axis) && Along(axis).spare() < -0.5f) return true;
    return false;
}

float ScrollView::position() const {
    const int axis = way == Way::Horizontal ? 0 : 1;
    const Span span = Along(axis);
    if (span.spare() > -0.5f) return 0;
    // Vertical lists start at the top, so their start is At(1) and their end At(0); horizontal
    // ones run the other way round. With 300 in a room of 100, a vertical content at -50 gives
    // (-50 + 200) / 200 = 0.75.
    const float start = span.At(static_cast<float>(axis)), end = span.At(static_cast<float>(1 - axis));
    if (std::abs(span.content - end) < 0.5f) return 1;  // whoever scrolls to the end asks whether it is there
    return std::clamp((span.content - start) / (end - start), 0.0f, 1.0f);
}

void ScrollView::position(float value) {
    const int axis = way == Way::Horizontal ? 0 : 1;
    const Span span = Along(axis);
    // Content that fits, or overflows by less than half a unit, has one position only; going on
    // would divide by nearly nothing in the getter and move nothing useful here.
    if (span.spare() > -0.5f) return;
    const float start = span.At(static_cast<float>(axis)), end = span.At(static_cast<float>(1 - axis));
    Vec2 distance{0};
    distance[axis] = (glm::mix(start, end, value) - span.content) * node()->localScale()[axis];
    Halt();
    MoveBy(distance);
}

namespace {
constexpr float friction = 5, pull = 12;  // parts a second
constexpr float wheelStep = 90;           // units
}  // namespace

void ScrollView::Scroll(float steps) {
    if (!moves()) return;
    // A speed that decays by friction covers speed / friction in all, so one step carries the
    // content about 90 units. Further steps add to the speed that is left.
    const float speed = steps * wheelStep * friction;
    _speed += way == Way::Horizontal ? Vec2(speed, 0) : Vec2(0, -speed);
    _settling = true;
}

void ScrollView::Grab() {
    _dragging = true;
    _settling = _hasMoved = false;
    Halt();
}

void ScrollView::Drag(Vec2 distance) {
    for (int axis = 0; axis < 2; ++axis)
        if (!Has(axis) || Along(axis).spare() > -0.5f) distance[axis] = 0;
    // The first movement may have taken longer than this frame.
    const float seconds = Time().realFrame;
    // Averaging with the previous speed smooths out uneven frames, so the glide after the release
    // does not depend on the last movement alone.
    if (std::exchange(_hasMoved, true) && seconds > 0) _speed = glm::mix(_speed, distance / seconds, 0.5f);
    // Beyond its bounds the content follows at 0.4 of the distance, which feels like resistance.
    MoveBy(Overshot() == Vec2(0) ? distance : distance * 0.4f);
}

void ScrollView::Release() {
    _dragging = false;
    // Without `glides` the content stays where it was let go, even out of bounds.
    _settling = glides;
}

// Shown again, it returns into its bounds.
void ScrollView::Disabled() {
    Release();
    Halt();
}

void ScrollView::LateFrame() {
    // The request is used up even while dragging, when it has no effect; the release then settles
    // the content.
    if (std::exchange(_hasNewContent, false) && glides && !_dragging) MoveBy(Overshot());
    if (!_settling) return;
    const float seconds = Time().realFrame;
    // Exponential decay gives the same path at any frame rate. The movement below is the exact
    // distance covered while the speed falls during this frame.
    const float left = std::exp(-friction * seconds);
    MoveBy(_speed * (1 - left) / friction);
    _speed *= left;
    const Vec2 back = Overshot();
    if (back != Vec2(0)) {
        Halt();
        // Closes a fixed share of the gap per unit of time, about 21% in 0.02 s. As that would
        // never quite arrive, the last half unit is taken at once.
        MoveBy(glm::length(back) < 0.5f ? back : back * (1 - std::exp(-pull * seconds)));
    } else if (glm::length(_speed) < 5) {
        _settling = false;
    }
}

namespace {
// Only leaves a mark; the view corrects itself in LateFrame, after several lists may have changed.
void TellItsView(const Node* list) {
    if (auto* view = list->Above<ScrollView>()) view->ContentChanged();
}
}  // namespace

void Grid::Started() {
    // The first layout should stand at once, so gliding is switched off for this one call.
    const bool glide = std::exchange(smooth, false);
    Reposition();
    smooth = glide;
}

std::vector<Node*> Grid::cells() const {
    std::vector<Node*> found;
    for (Node* child : node()->children())
        if (!hideInactive || child->active()) found.push_back(child);
    Sort(found);
    return found;
}

void Grid::Reposition() {
    ResetPosition(cells());
    TellItsView(node());
}

float Grid::Height(const Node*, const Node*, int row) const { return -static_cast<float>(row) * cellHeight; }

void Grid::ResetPosition(const std::vector<Node*>& cells) {
    // Each cell goes to its place at once, so that the next one can be measured against it.
    std::vector<Vec3> before;
    int place = 0, line = 0, lastPlace = 0, lastLine = 0;
    for (std::size_t i = 0; i < cells.size(); ++i) {
        const Vec3 old = cells[i]->localPosition();
        before.push_back(old);
        Vec3 to = old;
        if (arrangement == Arrangement::Horizontal) {
            to.x = static_cast<float>(place) * cellWidth;
            to.y = -static_cast<float>(line) * cellHeight;
        } else if (arrangement == Arrangement::Vertical) {
            to.x = static_cast<float>(line) * cellWidth;
            // The cell above is passed along for measuring, or null at the top of a column.
            to.y = Height(cells[i], place ? cells[i - 1] : nullptr, place);
        } else {
            // Otherwise each cell snaps to the nearest multiple of the cell size: 130 with a width
            // of 100 goes to 100. A size of 0 leaves that axis alone.
            if (cellWidth > 0) to.x = std::nearbyint(old.x / cellWidth) * cellWidth;
            if (cellHeight > 0) to.y = std::nearbyint(old.y / cellHeight) * cellHeight;
        }
        cells[i]->localPosition(to);
        lastPlace = std::max(lastPlace, place);
        lastLine = std::max(lastLine, line);
        // With perLine at 0 or below, a single line takes all cells.
        if (++place >= perLine && perLine > 0) {
            place = 0;
            ++line;
        }
    }

    const bool across = arrangement == Arrangement::Horizontal;
    // Measured between the first and last cells' origins: three cells of 100 across give 200. A
    // pivot of 0.5 then shifts them to -100, 0 and 100.
    const Vec2 extent(static_cast<float>(across ? lastPlace : lastLine) * cellWidth,
                      static_cast<float>(across ? lastLine : lastPlace) * cellHeight);
    // Rows run downwards from 0, so a pivot.y of 1 keeps the first row at 0 and a pivot.y of 0
    // puts the last row there.
    const Vec3 shift(extent.x * pivot.x, -extent.y * (1 - pivot.y), 0);
    for (std::size_t i = 0; i < cells.size(); ++i) {
        const Vec3 to = cells[i]->localPosition() - shift, way = to - before[i];
        if (smooth && glm::dot(way, way) >= 0.0001f) {
            // The measuring above has already moved the cell, so it goes back to where it was seen
            // and the spring starts from there.
            cells[i]->localPosition(before[i]);
            Spring::Begin(cells[i], to, 15);
        } else {
            // A spring still under way from an earlier layout would otherwise pull the cell off
            // its place.
            if (Spring* spring = cells[i]->Get<Spring>()) spring->enabled(false);
            cells[i]->localPosition(to);
        }
    }
}

void Table::Started() { Reposition(); }

// Goes twice over the children: first it finds the widest cell of each column and the tallest of
// each row, then it moves the cells, as no corner is known before all sizes are.
void Table::Reposition() {
    struct Cell {
        Node* node;
        Rect bounds;
        std::size_t column, row;
    };
    std::vector<Cell> cells;
    std::vector<float> widths, heights;  // of columns and rows
    // At least one column, since the cell's place is found by dividing by this.
    const auto perRow = static_cast<std::size_t>(std::max(columns, 1));
    for (Node* child : node()->children()) {
        if (hideInactive && !child->active()) continue;
        const Rect bounds = WidgetBounds(child, node());
        // A child without widgets takes up no cell, and the next one moves up into its place.
        if (bounds.width < 0) continue;
        const Cell cell{child, bounds, cells.size() % perRow, cells.size() / perRow};
        widths.resize(std::max(widths.size(), cell.column + 1));
        heights.resize(cell.row + 1);
        widths[cell.column] = std::max(widths[cell.column], bounds.width);
        heights[cell.row] = std::max(heights[cell.row], bounds.height);
        cells.push_back(cell);
    }
    for (const Cell& cell : cells) {
        Vec2 corner(padding.x, -padding.y);
        // Padding lies on both sides of a cell: after a column 50 wide with a padding of 5, the
        // next starts at 5 + 50 + 10 = 65.
        for (std::size_t i = 0; i < cell.column; ++i) corner.x += widths[i] + 2 * padding.x;
        for (std::size_t i = 0; i < cell.row; ++i) corner.y -= heights[i] + 2 * padding.y;
        // The distance from the present upper left corner to the wanted one, because a node's
        // origin need not lie at the corner of its widgets.
        const Vec3 distance(corner.x - cell.bounds.x, corner.y - cell.bounds.y - cell.bounds.height, 0);
        cell.node->localPosition(cell.node->localPosition() + distance);
    }
    TellItsView(node());
}

void DragItem::EndDrag() {
    // Harmless after a drop, which has already cleared the flag.
    if (_dragging) Drop(nullptr);
}

void DragItem::DragMoved(Vec3 distance) { node()->position(node()->position() + distance); }

// Returns the item that really moves, the copy when cloneOnDrag is set; the caller must go on with
// that one, as this item does not follow the finger then.
DragItem* DragItem::Begin() {
    DragItem* moving = this;
    if (cloneOnDrag) {
        moving = Node::Copy(node(), node()->parent())->Get<DragItem>();
        moving->_isCopy = true;
        moving->Cloned(this);
    }
    moving->_dragging = true;
    moving->DragStarted();
    return moving;
}

void DragItem::Drop(Node* surface) {
    // Cleared before Dropped, so that an EndDrag called from there does not drop the item a second
    // time.
    _dragging = false;
    Dropped(surface);
    // A copy lives for one drag only, while the original stays in its list.
    if (_isCopy) Node::Destroy(node());
}

}  // namespace engine
