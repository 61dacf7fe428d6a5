#pragma once
#include "engine/component.h"
#include "game/modes/championship/championship_controller.h"

namespace ZQ {

// Hears the end of the shield's clip.
class ChampionshipAnimaCallback : public engine::Component {
public:
    void ShieldAnimaCallback() {
        if (const auto controller = ChampionshipController::instance) controller->ShieldAnimaCallback();
    }

    BOOST_DESCRIBE_CLASS(ChampionshipAnimaCallback, (), (ShieldAnimaCallback), (), ())
};

}  // namespace ZQ
