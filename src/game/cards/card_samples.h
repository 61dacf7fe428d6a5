#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// For developers: holds a cell that no window of the game places.
class CardSampleUI : public UIBaseWindow {
public:
    engine::Ref<engine::Node> place;

    BOOST_DESCRIBE_CLASS(CardSampleUI, (UIBaseWindow), (place, DestroyUI), (), ())
};

void RegisterCardSamples();  // their buttons in the developers' panel

}  // namespace ZQ
