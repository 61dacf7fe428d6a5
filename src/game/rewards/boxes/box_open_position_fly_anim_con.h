#pragma once
#include "engine/component.h"
#include "engine/geometry.h"

namespace ZQ {

class BoxCardUI;

// The flight of a slot, with its card, from the box to where the layout has it.
class BoxOpenPositionFlyAnimCon : public engine::Component {
public:
    void Prepare(BoxCardUI* card, engine::Vec3 start, float speed);  // a point of the world; flights a second
    void StartFlyAnim();

protected:
    void Frame() override;

private:
    engine::Ref<BoxCardUI> _boxCardUI;
    engine::Vec3 _startLocalPos{0}, _targetLocalPos{0};
    float _accumulateTime = 0, _flySpeed = 0;
    bool _startFlyAnim = false;

    BOOST_DESCRIBE_CLASS(BoxOpenPositionFlyAnimCon, (), (), (), ())
};

}  // namespace ZQ
