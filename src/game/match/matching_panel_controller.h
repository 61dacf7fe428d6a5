#pragma once
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

// The window that waits for an opponent.
class MatchingPanelController : public BaseUIController {
public:
    static inline std::shared_ptr<MatchingPanelController> instance;

    void HideUI() {}
};

}  // namespace ZQ
