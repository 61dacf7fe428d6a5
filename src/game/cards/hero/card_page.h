#pragma once
#include <utility>

#include "engine/component.h"

namespace ZQ {

// A page of a hero's window. While it is hidden it only notes that it has to draw anew.
class CardPage : public engine::Component {
public:
    virtual void Refresh() = 0;

protected:
    void RefreshWhenShown() {
        _needRefresh = true;
        if (running()) Refresh();
    }
    void Enabled() override {
        if (std::exchange(_needRefresh, false)) Refresh();
    }

private:
    bool _needRefresh = false;
};

}  // namespace ZQ
