#pragma once
#include <vector>

#include "engine/animation.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// The shield with the number of wins.
class WinCountUI : public UIBaseWindow {
public:
    void SetWinCount(int winCount);  // one that it has no number for changes nothing
    void PlayWinAnim();

protected:
    void Created() override { CloseEffect(); }
    void Disabled() override { CloseEffect(); }

private:
    engine::Routine OpenEffect();
    void CloseEffect();

    std::vector<engine::Ref<engine::Node>> numSpriteList;  // from 0
    engine::Ref<engine::Animator> dunpaiAnimator;
    engine::Ref<engine::Node> effectObj;

    BOOST_DESCRIBE_CLASS(WinCountUI, (UIBaseWindow), (), (), (numSpriteList, dunpaiAnimator, effectObj))
};

}  // namespace ZQ
