#pragma once
#include "engine/widget.h"

namespace ZQ {

// The picture of the fog, which covers the screen from some point to its right edge.
class FogOfWarController : public engine::Component {
public:
    static constexpr const char* FOG_OF_WAR_PANEL = "FogOfWar";

    void SetPercent(float percent);  // that point, as a part of the screen's width

protected:
    void Created() override;

private:
    engine::Ref<engine::Widget> fogOfWar;
    float _ratio = 1;

    BOOST_DESCRIBE_CLASS(FogOfWarController, (), (), (), (fogOfWar))
};

}  // namespace ZQ
