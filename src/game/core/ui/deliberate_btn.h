#pragma once
#include <algorithm>

#include "engine/clock.h"
#include "engine/node.h"
#include "engine/pointer.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// On buttons that pay or take something. While it or its window has only just appeared, a press is no click: it was
// meant for what lay there before.
class DeliberateBtn : public engine::Component {
public:
    bool hasJustAppeared() const {
        const auto* window = node()->Above<UIBaseWindow>();
        return engine::Time().windowNow < std::max(_appearedAt, window ? window->shownAt() : 0) + 0.3;
    }

protected:
    void Enabled() override { _appearedAt = engine::Time().windowNow; }
    void Pressed(bool down) override {
        if (down && hasJustAppeared()) engine::ThePointer().OnlyReads();
    }

private:
    double _appearedAt = 0;

    BOOST_DESCRIBE_CLASS(DeliberateBtn, (), (), (), ())
};

}  // namespace ZQ
