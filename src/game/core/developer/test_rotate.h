#pragma once
#include "engine/node.h"

namespace ZQ {

// Turns a model with a finger that moves anywhere on the screen.
class TestRotate : public engine::Component {
protected:
    void Frame() override;

private:
    engine::Ref<engine::Node> _selectGo;
    int slipperParameter = 2;  // pixels a degree
    float delta_X = 0;         // degrees
    float _lastMousePosX = 0;
    bool _pressed = false;

    BOOST_DESCRIBE_CLASS(TestRotate, (), (), (), (_selectGo))
};

}  // namespace ZQ
