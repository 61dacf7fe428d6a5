#pragma once
#include "engine/widget.h"

namespace ZQ {

// Keeps a button from being clicked again while its request is under way.
struct UIButtonShieldHelper {
    static void SetBtnTouchable(engine::Button* btn) {
        if (btn) btn->enabled(true);
    }
    static void SetBtnUnTouchable(engine::Button* btn) {
        if (btn) btn->enabled(false);
    }
};

}  // namespace ZQ
