#pragma once
#include "engine/component.h"

namespace ZQ {

// One of the windows that take turns at the bottom of the battle screen.
class BattleBottomBase : public engine::Component {
public:
    virtual void Show();  // and becomes the current one
    virtual void Hide();  // and becomes the last one

    bool isShow() const { return _isShow; }

private:
    bool _isShow = false;

    BOOST_DESCRIBE_CLASS(BattleBottomBase, (), (), (), ())
};

}  // namespace ZQ
