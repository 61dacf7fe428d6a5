#pragma once
#include "engine/component.h"
#include "game/cards/card_ui_controller.h"

namespace ZQ {

// Hears from the clip that slides an upgraded skill card when it has ended.
class CardSliderAnimListener : public engine::Component {
public:
    void cardsliderFinished() {
        if (CardUIController::instance) CardUIController::instance->cardsliderAnimFinish = true;
    }

    BOOST_DESCRIBE_CLASS(CardSliderAnimListener, (), (cardsliderFinished), (), ())
};

}  // namespace ZQ
