#pragma once
#include "engine/lists.h"

namespace ZQ {

// Beside a horizontal scroll view that shows pages: a small drag already turns to the next one.
class PagingScrollController : public engine::Component {
public:
    float bigPageDistance = 831;  // from one page to the next
    float offset = 30;            // of the panel's clip region
    int pageNum = 0;
    engine::Handlers MoveToLeft, MoveToRight;  // a drag turns to the next page, or to the one before

    int pageIndex() const { return _pageIndex; }
    void ResetScrollViewPosition();  // back to the first page

protected:
    void Created() override;
    void Frame() override;
    void LateFrame() override;

private:
    engine::Ref<engine::ScrollView> _scrollView;
    engine::Ref<engine::Panel> _panel;
    engine::Vec3 _originPos{0}, _targetPos{0};
    engine::Vec3 _startMovePos{0};  // of the page that shows
    engine::Vec2 _originClipOfset{0};
    int _pageIndex = 0;
    bool _isLastDragging = false, _isMove = false;

    BOOST_DESCRIBE_CLASS(PagingScrollController, (),
                         (bigPageDistance, offset, pageNum, MoveToLeft, MoveToRight, ResetScrollViewPosition), (), ())
};

}  // namespace ZQ
