#pragma once
#include "core/ui/base_ui_controller.h"

namespace ZQ {

// The player's boxes and their slots.
class BoxController : public BaseUIController {
public:
    static inline std::shared_ptr<BoxController> instance;
};

}  // namespace ZQ
