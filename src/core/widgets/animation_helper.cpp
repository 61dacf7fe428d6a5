/*
 * Plays the scale, alpha and position tweens below a node together and reports when the longest is
 * over.
 */
#include "core/widgets/animation_helper.h"

#include <algorithm>

#include "engine/clock.h"

namespace ZQ {

void AnimationHelper::Created() {
    _ts = node()->Below<engine::TweenScale>(true);
    _ta = node()->Below<engine::TweenAlpha>(true);
    _tp = node()->Below<engine::TweenPosition>(true);
    // Delay counts too: 0.2 + 0.5 outlasts 0 + 0.6. Missing tweens are null and skipped.
    for (const engine::Tween* tween :
         {static_cast<engine::Tween*>(_ts), static_cast<engine::Tween*>(_ta), static_cast<engine::Tween*>(_tp)})
        if (tween) _animationTime = std::max(_animationTime, tween->delay + tween->duration);
}

void AnimationHelper::PlayAnimation() {
    for (engine::Tween* tween :
         {static_cast<engine::Tween*>(_ts), static_cast<engine::Tween*>(_ta), static_cast<engine::Tween*>(_tp)}) {
        if (!tween) continue;
        tween->Reset();
        tween->Play();
    }
    _beginAnimationTime = 0;
}

void AnimationHelper::Frame() {
    // The callback runs from a copy, so it may replace _onAnimationOver meanwhile.
    if (_beginAnimationTime > _animationTime)
        if (const auto over = _onAnimationOver) over();
    _beginAnimationTime += engine::Time().frame;
}

}  // namespace ZQ
