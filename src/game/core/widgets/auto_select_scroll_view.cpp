/*
 * Choosing an index sets a target x, and LateFrame draws the view towards it while no finger
 * drags. Frame watches for the end of a drag and picks the index from how far the view was pulled.
 * Each move goes through Choose, which keeps the index in range, and then calls OnMoveIndex, even
 * when the index is the same as before.
 */
#include "game/core/widgets/auto_select_scroll_view.h"

#include <algorithm>
#include <cmath>

#include "engine/clock.h"
#include "engine/node.h"

namespace ZQ {

using engine::Vec3;

void AutoSelectScrollView::Created() {
    _originPos = _targetPos = node()->localPosition();
    _scrollView = node()->Get<engine::ScrollView>();
    if (_scrollView) _scrollView->glides = false;
}

void AutoSelectScrollView::Choose(int index) {
    _index = std::clamp(index, 0, std::max(_maxIndex, 0));
    // The view goes left for later cells: index 2 with an interval of 1334 and an origin of 0
    // gives -2668.
    _targetPos = {static_cast<float>(originOffsetX - _index * cellInterval), _originPos.y, _originPos.z};
}

void AutoSelectScrollView::MoveToIndex(int index) {
    Choose(index);
    OnMoveIndex();
}

void AutoSelectScrollView::MoveToIndexDirectly(int index) {
    Choose(index);
    if (_scrollView) _scrollView->MoveBy(_targetPos - node()->localPosition());
    OnMoveIndex();
}

int AutoSelectScrollView::NearestIndex() const {
    if (cellInterval == 0) return _index;
    const float distance = std::abs(node()->localPosition().x - static_cast<float>(originOffsetX));
    // The half makes floor round to the nearest: 2100 / 1334 is 1.57, which gives 2.
    return static_cast<int>(std::floor(distance / static_cast<float>(cellInterval) + 0.5f));
}
void AutoSelectScrollView::MoveToNextIndex() { MoveToIndex(NearestIndex() + 1); }
void AutoSelectScrollView::MoveToPreviousIndex() { MoveToIndex(NearestIndex() - 1); }

void AutoSelectScrollView::Frame() {
    if (!_scrollView) return;
    // Needs the state of the frame before, so it is read ahead of the line that overwrites it.
    const bool ended = _lastDraging && !_scrollView->dragging();
    _lastDraging = _scrollView->dragging();
    if (!ended) return;
    const float way = node()->localPosition().x - _targetPos.x, least = 0.3f * static_cast<float>(cellInterval);
    // At 1334 a pull of up to about 400 falls back. From index 1, whose target is -1334, an x of
    // -1800 is 466 too far left and leads to index 2.
    MoveToIndex(std::abs(way) <= least ? _index : way > 0 ? _index - 1 : _index + 1);
}

void AutoSelectScrollView::LateFrame() {
    if (!_scrollView || _scrollView->dragging()) return;
    const Vec3 here = node()->localPosition();
    // Covers a share of what is left, so it slows down near the target: a frame of 0.02 seconds
    // takes a tenth.
    _scrollView->MoveBy(engine::Lerp(here, _targetPos, 5 * engine::Time().realFrame) - here);
}

}  // namespace ZQ
