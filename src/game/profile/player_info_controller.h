#pragma once
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

// The players' profiles.
class PlayerInfoController : public BaseUIController {
public:
    static inline std::shared_ptr<PlayerInfoController> instance;

    bool enterGamedNeedRequestPlayerInfo = false;  // a battle may have changed what the server knows
};

}  // namespace ZQ
