#pragma once
#include "engine/camera.h"

namespace ZQ {

// Moves the camera over the battlefield.
class CameraMgr : public engine::Component {
public:
    static inline CameraMgr* instance = nullptr;
    engine::Ref<engine::Camera> mainCamera;

    BOOST_DESCRIBE_CLASS(CameraMgr, (), (), (), ())
};

}  // namespace ZQ
