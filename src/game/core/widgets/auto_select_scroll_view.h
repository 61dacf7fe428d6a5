#pragma once
#include "engine/lists.h"

namespace ZQ {

// Beside a horizontal scroll view: one cell shows at a time, and a drag ends on it, the one before or the next.
class AutoSelectScrollView : public engine::Component {
public:
    int cellInterval = 1334;  // from one cell to the next
    int originOffsetX = 0;    // the view's local x at cell 0
    engine::Handlers OnMoveIndex;

    int index() const { return _index; }
    int maxIndex() const { return _maxIndex; }
    void SetMaxIndex(int last) { _maxIndex = last; }
    void MoveToIndex(int index);          // glides there
    void MoveToIndexDirectly(int index);  // is there at once
    void MoveToNextIndex();
    void MoveToPreviousIndex();

protected:
    void Created() override;
    void Frame() override;
    void LateFrame() override;

private:
    void Choose(int index);
    int NearestIndex() const;

    engine::Ref<engine::ScrollView> _scrollView;
    engine::Vec3 _originPos{0}, _targetPos{0};
    int _index = 0, _maxIndex = 0;
    bool _lastDraging = false;

    BOOST_DESCRIBE_CLASS(AutoSelectScrollView, (),
                         (cellInterval, originOffsetX, OnMoveIndex, MoveToNextIndex, MoveToPreviousIndex), (),
                         (_maxIndex))
};

}  // namespace ZQ
