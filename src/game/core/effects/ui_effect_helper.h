#pragma once
#include "game/core/ui/ui_root_manager.h"

namespace ZQ {

// Gives an effect the size that the screen's widgets have.
class UIEffectHelper : public engine::Component {
protected:
    void Created() override { node()->localScale(node()->localScale() * UIRootManager::uiScale()); }

    BOOST_DESCRIBE_CLASS(UIEffectHelper, (), (), (), ())
};

}  // namespace ZQ
