#pragma once
#include <vector>

#include "engine/component.h"
#include "engine/geometry.h"

namespace ZQ {

// Lets a button swell and shrink when it is pressed and when it is released.
class BtnEffectHelper : public engine::Component {
public:
    // Local scales to pass through, and the seconds to each; a missing duration is none.
    std::vector<engine::Vec3> pressedScale, releaseScale;
    std::vector<float> pressedDuration, releaseScaleDuration;

protected:
    void Pressed(bool down) override;
    void Disabled() override;

private:
    bool _moved = false;  // since it was shown

    BOOST_DESCRIBE_CLASS(BtnEffectHelper, (), (pressedScale, pressedDuration, releaseScale, releaseScaleDuration), (),
                         ())
};

}  // namespace ZQ
