#pragma once
#include "engine/component.h"

namespace ZQ {

// Sways its node with the tilt of the device.
class LoginScene : public engine::Component {
protected:
    void Started() override;
    void Frame() override;

private:
    float MaxOffsetX = 0, MaxOffsetY = 0;
    int RollingSpeedX = 0, RollingSpeedY = 0;  // offset for each unit of tilt
    float speed = 1;
    float OriginPos_X = 0, OriginPos_Y = 0, OriginPos_Z = 0;
    float crossx = 0, crossy = 0;  // where it is heading

    BOOST_DESCRIBE_CLASS(LoginScene, (), (), (), (MaxOffsetX, MaxOffsetY, RollingSpeedX, RollingSpeedY, speed))
};

}  // namespace ZQ
