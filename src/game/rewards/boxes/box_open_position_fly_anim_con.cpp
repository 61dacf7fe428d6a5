/*
 * Moves the node in a straight line from a world point to the local position it held when
 * prepared, one step a frame. Prepare has to come before StartFlyAnim, which uses the card at
 * once.
 */
#include "game/rewards/boxes/box_open_position_fly_anim_con.h"

#include <algorithm>

#include "engine/clock.h"
#include "engine/node.h"
#include "game/rewards/boxes/box_card_ui.h"

namespace ZQ {

void BoxOpenPositionFlyAnimCon::Prepare(BoxCardUI* card, engine::Vec3 start, float speed) {
    _boxCardUI = card;
    _flySpeed = speed;
    // Read before the node is moved; afterwards the target would equal the start.
    _targetLocalPos = node()->localPosition();
    node()->position(start);
    _startLocalPos = node()->localPosition();
}

void BoxOpenPositionFlyAnimCon::StartFlyAnim() {
    _startFlyAnim = true;
    _boxCardUI->PlayShow();
    _boxCardUI->PlayFlyScaleAnim();
}

void BoxOpenPositionFlyAnimCon::Frame() {
    if (!_startFlyAnim) return;
    _accumulateTime = std::min(1.0f, _accumulateTime + engine::Time().frame * _flySpeed);
    node()->localPosition(glm::mix(_startLocalPos, _targetLocalPos, _accumulateTime));
    _startFlyAnim = _accumulateTime < 1;
}

}  // namespace ZQ
