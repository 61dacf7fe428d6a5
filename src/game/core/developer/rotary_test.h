#pragma once
#include "engine/component.h"

namespace ZQ {

// Spins once a second, on demand.
class rotaryTest : public engine::Component {
protected:
    void Created() override;
    void FixedFrame() override;

private:
    bool _startRotate = false;

    BOOST_DESCRIBE_CLASS(rotaryTest, (), (), (), ())
};

}  // namespace ZQ
