/*
 * Passes the end of a clip on as a flag of the card controller, but only while the controller's
 * animation type matches, so a late call from the other clip changes nothing.
 */
#include "game/core/widgets/count_anim_lisener.h"

#include "game/cards/card_ui_controller.h"

namespace ZQ {

void CountAnimLisener::fadedoutFinished() {
    if (const auto cards = CardUIController::instance; cards && cards->countAnimType == CountAnimType::fadedout)
        cards->fadedoutAnimFinish = true;
}

void CountAnimLisener::fadedinFinished() {
    if (const auto cards = CardUIController::instance; cards && cards->countAnimType == CountAnimType::fadein)
        cards->fadedinAnimFinish = true;
}

}  // namespace ZQ
