#pragma once
#include "engine/clock.h"
#include "engine/pointer.h"

namespace ZQ {

// On buttons that pay or take something. While it has only just appeared, a press is no click: it was meant for what
// lay there before.
class DeliberateBtn : public engine::Component {
public:
    bool hasJustAppeared() const { return engine::Time().windowNow < _appearedAt + 0.3; }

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
