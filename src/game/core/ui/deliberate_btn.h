#pragma once
#include "engine/node.h"
#include "engine/pointer.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// On buttons that pay or take something. While their window is still opening, a press is no click: it was meant for
// what lay there before.
class DeliberateBtn : public engine::Component {
protected:
    void Pressed(bool down) override {
        const auto* window = node()->Above<UIBaseWindow>();
        if (down && window && window->isOpening()) engine::ThePointer().OnlyReads();
    }

    BOOST_DESCRIBE_CLASS(DeliberateBtn, (), (), (), ())
};

}  // namespace ZQ
