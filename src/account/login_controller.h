#pragma once
#include "core/ui/base_ui_controller.h"

namespace ZQ {

class LoginController : public BaseUIController {
public:
    static inline std::shared_ptr<LoginController> instance;

    void ShowBtnGroup() {}  // the buttons for the ways to log in, again
};

}  // namespace ZQ
