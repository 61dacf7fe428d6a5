#include "game/account/login/login_scene.h"

#include <algorithm>
#include <cmath>

#include "engine/clock.h"
#include "engine/input.h"
#include "engine/node.h"

namespace ZQ {

void LoginScene::Started() {
    _origin = node()->localPosition();
    crossx = _origin.x;
    crossy = _origin.y;
}

void LoginScene::Frame() {
    const engine::Vec3 tilt = engine::Input::acceleration();
    const float lean = tilt.z + 0.5f;  // a phone is held at a slant
    if (std::abs(tilt.x) < 0.7f) crossx = _origin.x + tilt.x * static_cast<float>(RollingSpeedX);
    if (std::abs(lean) <= 0.5f) crossy = _origin.y + lean * static_cast<float>(RollingSpeedY);
    crossx = std::clamp(crossx, _origin.x - MaxOffsetX, _origin.x + MaxOffsetX);
    crossy = std::clamp(crossy, _origin.y - MaxOffsetY, _origin.y + MaxOffsetY);
    const engine::Vec3 target(crossx, crossy, _origin.z);
    node()->localPosition(engine::Lerp(node()->localPosition(), target, engine::Time().frame * speed));
}

}  // namespace ZQ
