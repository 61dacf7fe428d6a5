#pragma once
#include "game/core/widgets/swipe_turner.h"

namespace ZQ {

// Turns a model with a finger that moves anywhere on the screen.
class TestRotate : public SwipeTurner {
protected:
    void Rotate(float degrees) override { Turn(_selectGo, degrees); }

private:
    engine::Ref<engine::Node> _selectGo;

    BOOST_DESCRIBE_CLASS(TestRotate, (), (), (), (_selectGo))
};

}  // namespace ZQ
