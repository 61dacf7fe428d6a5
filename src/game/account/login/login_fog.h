#pragma once
#include "engine/camera.h"
#include "engine/render.h"

namespace ZQ {

// On the login's camera: it draws without the fog of the scene beside which it lives on.
class LoginFog : public engine::Component {
protected:
    void Created() override {
        auto* camera = node()->Get<engine::Camera>();
        camera->beforeDrawing = [] { engine::SceneFog().on = false; };
        camera->afterDrawing = [] { engine::SceneFog().on = true; };
    }

    BOOST_DESCRIBE_CLASS(LoginFog, (), (), (), ())
};

}  // namespace ZQ
