/*
 * Creation gathers the tweens and their longest running time; playing restarts them and the count,
 * which Frame raises until it passes that time.
 */
#include "game/core/widgets/animation_helper.h"

#include <algorithm>

#include "engine/clock.h"

namespace ZQ {

void AnimationHelper::Created() {
    const auto add = [this](engine::Tween* tween) {
        if (!tween) return;
        _tweens.emplace_back(tween);
        // A delay of 0.2 and a duration of 0.5 end at 0.7, so the sum counts.
        _animationTime = std::max(_animationTime, tween->delay + tween->duration);
    };
    add(node()->Below<engine::TweenScale>(true));
    add(node()->Below<engine::TweenAlpha>(true));
    add(node()->Below<engine::TweenPosition>(true));
}

void AnimationHelper::PlayAnimation() {
    for (engine::Tween* tween : _tweens) {
        if (!tween) continue;
        tween->Reset();
        tween->Play();
    }
    _beginAnimationTime = 0;
}

void AnimationHelper::Frame() {
    // The handler is called from a copy, so it may set another one while it runs.
    if (_beginAnimationTime > _animationTime)
        if (const auto over = _onAnimationOver) over();
    _beginAnimationTime += engine::Time().frame;
}

}  // namespace ZQ
