#pragma once
#include "engine/camera.h"
#include "engine/collider.h"
#include "game/core/widgets/swipe_turner.h"

namespace ZQ {

// On the picture of a figure on its stage: a finger that slides over it turns the figure.
class SlipperEventListener : public SwipeTurner {
protected:
    void Started() override;
    bool IsTouched(engine::Vec2 screenPoint) const override;
    void Rotate(float degrees) override;

private:
    engine::Ref<engine::Camera> uiCamera;
    engine::Ref<engine::BoxCollider> _characterTextureBoxCollider;

    BOOST_DESCRIBE_CLASS(SlipperEventListener, (), (), (), ())
};

}  // namespace ZQ
