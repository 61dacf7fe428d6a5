#pragma once
#include "engine/widget.h"

namespace ZQ {

// The picture of the tower: one sinks, and that of the chosen difficulty rises.
class TowerPanelAnimator : public engine::Component {
public:
    void PlayPicOut();
    void OnPicFall();  // while it is out of sight

private:
    engine::Ref<engine::Sprite> sprite;

    BOOST_DESCRIBE_CLASS(TowerPanelAnimator, (), (OnPicFall), (), (sprite))
};

}  // namespace ZQ
