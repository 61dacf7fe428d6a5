/*
 * Moves the node towards a target that follows the device's tilt, within a box around its starting
 * place.
 */
#include "game/account/login/login_scene.h"

#include <algorithm>
#include <cmath>

#include "engine/clock.h"
#include "engine/input.h"
#include "engine/node.h"

namespace ZQ {

void LoginScene::Started() {
    const engine::Vec3 start = node()->localPosition();
    crossx = OriginPos_X = start.x;
    crossy = OriginPos_Y = start.y;
    OriginPos_Z = start.z;
}

void LoginScene::Frame() {
    const engine::Vec3 tilt = engine::Input::acceleration();
    const float lean = tilt.z + 0.5f;  // a phone is held at a slant
    // Beyond the limit the former target stays.
    if (std::abs(tilt.x) < 0.7f) crossx = OriginPos_X + tilt.x * static_cast<float>(RollingSpeedX);
    // Tilt z of -0.5 is the resting pose: lean 0, no offset.
    if (std::abs(lean) <= 0.5f) crossy = OriginPos_Y + lean * static_cast<float>(RollingSpeedY);
    crossx = std::clamp(crossx, OriginPos_X - MaxOffsetX, OriginPos_X + MaxOffsetX);
    crossy = std::clamp(crossy, OriginPos_Y - MaxOffsetY, OriginPos_Y + MaxOffsetY);
    const engine::Vec3 target(crossx, crossy, OriginPos_Z);
    // At speed 1 a frame of 0.02 seconds covers 2% of the remaining way.
    node()->localPosition(engine::Lerp(node()->localPosition(), target, engine::Time().frame * speed));
}

}  // namespace ZQ
