#pragma once
#include "engine/input.h"
#include "engine/node.h"

namespace ZQ {

// Hides its node when a finger is lifted anywhere, but for the one that has opened it.
class TouchAwayPopup : public engine::Component {
protected:
    void Enabled() override { startRecvInput = false; }
    void Frame() override {
        if (startRecvInput && engine::Input::wentUp()) return node()->active(false);
        startRecvInput = true;
    }

private:
    bool startRecvInput = false;

    BOOST_DESCRIBE_CLASS(TouchAwayPopup, (), (), (), ())
};

}  // namespace ZQ
