/*
 * Holds one shared controller instance and names no music for the main UI.
 */
#pragma once
#include <string>

#include "core/ui/base_ui_controller.h"

namespace ZQ {

class MainUIController : public BaseUIController {
public:
    static inline std::shared_ptr<MainUIController> instance;

    std::string mainUIMusicID() const { return {}; }
};

}  // namespace ZQ
