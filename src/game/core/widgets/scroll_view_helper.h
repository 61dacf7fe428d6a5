#pragma once
#include <vector>

#include "engine/lists.h"

namespace ZQ {

// An item of a ScrollViewHelper: which row of the data it shows.
class DragScrollViewHelper : public engine::Component {
public:
    engine::Handlers OnRefresh;  // it shows another row

    int index() const { return _index; }
    void SetIndex(int val) {
        _index = val;
        Refresh();
    }
    void Refresh() { OnRefresh(); }

private:
    int _index = 0;

    BOOST_DESCRIBE_CLASS(DragScrollViewHelper, (), (OnRefresh), (), ())
};

// On a vertical scroll view with a grid below it: shows a long list with a few items, which move from one end to the
// other while the list scrolls. Nothing happens before Init.
class ScrollViewHelper : public engine::Component {
public:
    void Init(const engine::Node* go, int maxLine);  // the template of an item, and the number of rows
    void AddNewData();                               // one more row

protected:
    void Created() override;
    void Started() override;
    void Frame() override;

private:
    engine::Ref<engine::Panel> _panel;
    engine::Ref<engine::Grid> _grid;
    std::vector<engine::Ref<DragScrollViewHelper>> _itemList;
    int _lines = 50;
    int _maxCnt = 0;       // items
    int _gridCellCnt = 0;  // rows that fit
    float _minY = 0;       // of the view, at row 0
    int _lastIndex = -1;
    bool _init = false;

    BOOST_DESCRIBE_CLASS(ScrollViewHelper, (), (), (), ())
};

}  // namespace ZQ
