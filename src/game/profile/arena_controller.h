#pragma once
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

// The ladder, from which a match begins.
class ArenaController : public BaseUIController {
public:
    static inline std::shared_ptr<ArenaController> instance;

    void OpenArenaUI(UIBaseWindow* /*lastWindow*/) {}
};

}  // namespace ZQ
