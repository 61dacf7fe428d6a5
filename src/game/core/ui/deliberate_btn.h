#pragma once
#include <algorithm>

#include "engine/clock.h"
#include "engine/node.h"
#include "engine/pointer.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// On buttons that pay, take something or cannot be undone. While it or a window around it has only just appeared, or
// such a window closes, a press is no click: it was meant for what lay there before, or lies behind.
class DeliberateBtn : public engine::Component {
public:
    bool comesOrGoes() const {
        double since = _appearedAt;
        for (const engine::Node* above = node(); above; above = above->parent())
            if (const auto* window = above->Get<UIBaseWindow>()) since = std::max(since, window->movedAt());
        return engine::Time().windowNow < since + 0.3;
    }

protected:
    void Enabled() override { _appearedAt = engine::Time().windowNow; }
    void Pressed(bool down) override {
        if (down && comesOrGoes()) engine::ThePointer().OnlyReads();
    }

private:
    double _appearedAt = 0;

    BOOST_DESCRIBE_CLASS(DeliberateBtn, (), (), (), ())
};

}  // namespace ZQ
