#pragma once
#include "engine/animation.h"
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class FinalAwardUI;

// Below the stop that the player has reached: the final award that he has earned, and beside it that of one more win.
class CurrentAwardUI : public UIBaseWindow {
public:
    void Refresh();
    void SetPositionByCurrent(float curX);  // in the world
    void PlayCurAnim();
    void PlayNextAnim();
    void CloseNextAnim() { nextAnimator->enabled(false); }

protected:
    void Created() override { node()->active(false); }

private:
    static bool isNextOnTheRight();

    static constexpr float rightX = 0, leftX = -506;
    static constexpr int tippingWinCount = 6;  // from here on there is no room on the right

    engine::Ref<engine::Node> nextTransform;
    engine::Ref<FinalAwardUI> currentFinalAwardUI, nextFinalAwardUI;
    engine::Ref<engine::Animator> curAnimator, nextAnimator;
    engine::Ref<engine::Sprite> iconSprite;  // of the box

    BOOST_DESCRIBE_CLASS(CurrentAwardUI, (UIBaseWindow), (), (),
                         (nextTransform, currentFinalAwardUI, nextFinalAwardUI, curAnimator, nextAnimator, iconSprite))
};

}  // namespace ZQ
