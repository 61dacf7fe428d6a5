#pragma once
#include "engine/component.h"

namespace ZQ {

// On the end window: its opening clip says here when the awards may appear.
class GameEndAnimationCallback : public engine::Component {
public:
    static inline GameEndAnimationCallback* instance = nullptr;

    bool isAnimationFinished = false;
    void AnimationCallback() { isAnimationFinished = true; }

protected:
    void Created() override { instance = this; }
    void Destroyed() override {
        if (instance == this) instance = nullptr;
    }

    BOOST_DESCRIBE_CLASS(GameEndAnimationCallback, (), (AnimationCallback), (), ())
};

}  // namespace ZQ
