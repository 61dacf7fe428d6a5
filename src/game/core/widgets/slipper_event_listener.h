#pragma once
#include "engine/camera.h"
#include "engine/collider.h"

namespace ZQ {

// On the picture of a figure on its stage: a finger that slides over it turns the figure.
class SlipperEventListener : public engine::Component {
protected:
    void Started() override;
    void Frame() override;

private:
    bool IsTouched(engine::Vec2 screenPoint) const;
    void Rotate();

    engine::Ref<engine::Camera> uiCamera;
    engine::Ref<engine::BoxCollider> _characterTextureBoxCollider;
    int slipperParameter = 1;  // pixels a degree
    float delta_X = 0;         // the last step, in degrees
    float _lastMousePosX = 0;
    bool _pressed = false;

    BOOST_DESCRIBE_CLASS(SlipperEventListener, (), (), (), ())
};

}  // namespace ZQ
