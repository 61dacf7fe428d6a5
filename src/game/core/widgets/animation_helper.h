#pragma once
#include <functional>
#include <vector>

#include "engine/animation.h"

namespace ZQ {

// Plays the tweens of a node and its children again, and tells when they should have ended.
class AnimationHelper : public engine::Component {
public:
    void PlayAnimation();
    // Called in every frame from then on: whoever is told hides the node.
    void SetOnAnimaionPlayOver(std::function<void()> animationOver) { _onAnimationOver = std::move(animationOver); }

protected:
    void Created() override;
    void Frame() override;

private:
    std::vector<engine::Ref<engine::Tween>> _tweens;  // the first of each kind
    float _animationTime = 0;                         // of the longest one, with its delay
    float _beginAnimationTime = 0;                    // since they were last played
    std::function<void()> _onAnimationOver;

    BOOST_DESCRIBE_CLASS(AnimationHelper, (), (), (), ())
};

}  // namespace ZQ
