#pragma once
#include <string>

#include "engine/node.h"

namespace ZQ {

// The battle's camera, which glides along the board.
class CameraMgr : public engine::Component {
public:
    static inline CameraMgr* instance = nullptr;

    void SetAllowMoveByPlayer(bool /*value*/) {}
    void MoveCameraToTarget(engine::Vec3 /*position*/) {}
    void StopAutoMove() {}
    void PlayAnimation(const std::string& /*name*/) {}

    BOOST_DESCRIBE_CLASS(CameraMgr, (), (), (), ())
};

}  // namespace ZQ
