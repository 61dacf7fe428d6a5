/*
 * Snaps a scroll view to whole pages. Frame notices the end of a drag, picks the page and sets
 * _targetPos; LateFrame then eases the node there and shifts the panel's clip region along with
 * it. _isMove links the two, and a new drag holds the easing up until it ends.
 */
#include "game/core/widgets/paging_scroll_controller.h"

#include <algorithm>
#include <cmath>

#include "engine/clock.h"
#include "engine/node.h"

namespace ZQ {

constexpr float firstPageX = 157;  // of the view

void PagingScrollController::Created() {
    _originPos = _targetPos = _startMovePos = node()->localPosition();
    _scrollView = node()->Get<engine::ScrollView>();
    _panel = node()->Get<engine::Panel>();
    if (_panel) _originClipOfset = _panel->clipOffset();
    if (_scrollView) _scrollView->glides = false;
}

void PagingScrollController::ResetScrollViewPosition() {
    if (_panel) _panel->clipOffset(_originClipOfset);
    node()->localPosition(_originPos);
    _startMovePos = _targetPos = _originPos;
    _isMove = false;
    _pageIndex = 0;
}

void PagingScrollController::Frame() {
    if (!_scrollView) return;
    const bool ended = _isLastDragging && !_scrollView->dragging();
    _isLastDragging = _scrollView->dragging();
    if (!ended) return;
    _isMove = true;
    // Measured from the resting place of the current page: with 831 between pages, a drag must
    // pass 41.55 to turn one.
    const float way = node()->localPosition().x - _startMovePos.x, least = 0.05f * bigPageDistance;
    const int former = _pageIndex;
    // With pageNum at 0 the upper bound is still 0, so the index never turns negative.
    if (way < -least) _pageIndex = std::min(former + 1, std::max(pageNum - 1, 0));
    if (way > least) _pageIndex = std::max(former - 1, 0);
    // Page 2 rests at 157 - 2 * 831 = -1505.
    _startMovePos.x = firstPageX - static_cast<float>(_pageIndex) * bigPageDistance;
    _targetPos = _startMovePos;
    // The handlers run last, so they already read the new pageIndex.
    if (way < -least) MoveToLeft();
    if (way > least) MoveToRight();
}

void PagingScrollController::LateFrame() {
    if (!_isMove || !_panel || _scrollView->dragging()) return;
    const engine::Vec3 now = engine::Lerp(node()->localPosition(), _targetPos, 5 * engine::Time().realFrame);
    node()->localPosition(now);
    // The clip region moves against the node, which keeps the visible window in place while the
    // pages slide through it.
    _panel->clipOffset(engine::Vec2(_originPos - now) + engine::Vec2(offset, 0));
    _isMove = std::abs(now.x - _targetPos.x) > 0.002f;
}

}  // namespace ZQ
