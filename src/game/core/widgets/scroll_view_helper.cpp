/*
 * Recycles a small set of items over a long list. Created works out how many items are needed,
 * Init copies them from the template, and Frame moves the top or bottom one to the other end when
 * the first visible row changes. Each move sets the item's index, and that fires OnRefresh so that
 * its content can follow.
 */
#include "game/core/widgets/scroll_view_helper.h"

#include <algorithm>

#include "base/zq_logger.h"
#include "engine/node.h"

namespace ZQ {

using engine::Node;

void ScrollViewHelper::Created() {
    _panel = node()->Get<engine::Panel>();
    _grid = node()->Below<engine::Grid>(true);
    if (!_panel || !_grid || _grid->cellHeight <= 0) return;
    // A clip 500 high with cells of 120 fits 4 rows, which gives a _gridCellCnt of 5 and 9 items.
    const int fitting = static_cast<int>(_panel->clip().height / _grid->cellHeight);
    _gridCellCnt = fitting + 1;
    _maxCnt = fitting + 5;
    _minY = _grid->node()->localPosition().y + 2 * _panel->clip().y;
}

void ScrollViewHelper::Started() {
    if (!_panel) return;
    const engine::Rect& clip = _panel->clip();
    ZQLogger::Log(LogModule::UI, "height is ", clip.height, " center ", clip.x, " ", clip.y);
}

void ScrollViewHelper::Init(const Node* go, int maxLine) {
    _lines = maxLine;
    for (int row = 0; row < _maxCnt; ++row) {
        Node* item = Node::Copy(go, _grid->node());
        auto* helper = item->Get<DragScrollViewHelper>();
        if (!helper) helper = item->Add<DragScrollViewHelper>();
        item->active(row < _lines);
        helper->SetIndex(row);
        _itemList.emplace_back(helper);
    }
    // Created found no panel, grid or cell height, so there are no items and Frame stays idle.
    if (_maxCnt == 0) return;
    _grid->hideInactive = false;  // hidden ones wait in their places for new rows
    _grid->Reposition();
    _init = true;
}

void ScrollViewHelper::AddNewData() {
    const int row = _lines++;
    // Rows past the last item need none of their own: the higher _lines lets Frame move an item
    // down to them.
    if (row >= static_cast<int>(_itemList.size())) return;
    _itemList[row]->node()->active(true);
    // The index is the same as before, but setting it again fires OnRefresh for the row that now
    // has data.
    _itemList[row]->SetIndex(row);
}

void ScrollViewHelper::Frame() {
    if (!_init) return;
    const float cell = _grid->cellHeight;
    const int row = static_cast<int>((node()->localPosition().y - _minY) / cell);
    if (row == _lastIndex) return;
    _lastIndex = row;
    const auto rowOf = [](const auto& item) { return item->index(); };
    // After some moves the order in _itemList no longer matches the rows, so both ends are looked
    // up by index.
    DragScrollViewHelper* top = *std::ranges::min_element(_itemList, {}, rowOf);
    DragScrollViewHelper* bottom = *std::ranges::max_element(_itemList, {}, rowOf);
    const auto move = [cell](DragScrollViewHelper* item, const DragScrollViewHelper* beside, int rows) {
        engine::Vec3 place = beside->node()->localPosition();
        place.y -= static_cast<float>(rows) * cell;
        item->node()->localPosition(place);
        item->SetIndex(beside->index() + rows);
    };
    // With 9 items on rows 0 to 8 and 50 lines, reaching row 3 sends item 0 to row 9, since 0 < 1.
    // Back at row 2, 9 > 2 + 5 + 1 brings it up to row 0 again.
    if (top->index() < row - 2 && bottom->index() < _lines - 1)
        move(top, bottom, 1);
    else if (top->index() >= 1 && bottom->index() > row + _gridCellCnt + 1)
        move(bottom, top, -1);
}

}  // namespace ZQ
