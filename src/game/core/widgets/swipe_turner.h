#pragma once
#include "engine/node.h"

namespace ZQ {

// A finger that slides sideways turns a model.
class SwipeTurner : public engine::Component {
protected:
    void Frame() override;
    virtual bool IsTouched(engine::Vec2 /*screenPoint*/) const { return true; }  // a slide may begin there
    virtual void Rotate(float degrees) = 0;
    static void Turn(engine::Node* model, float degrees);  // which may be none

    int slipperParameter = 2;  // pixels a degree

private:
    float _lastMousePosX = 0;
    bool _pressed = false;
};

}  // namespace ZQ
