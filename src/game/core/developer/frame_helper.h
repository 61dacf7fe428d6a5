#pragma once
#include "engine/component.h"

namespace ZQ {

// Measures how many frames a second are shown, over five of them at a time.
class FrameHelper : public engine::Component {
protected:
    void Created() override;
    void Frame() override;

private:
    int _frames = 0;
    float _seconds = 0;  // that they took
    float _frameRate = 0;

    BOOST_DESCRIBE_CLASS(FrameHelper, (), (), (), ())
};

}  // namespace ZQ
