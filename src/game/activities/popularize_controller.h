#pragma once
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class PopularizeController : public BaseUIController {
public:
    static inline std::shared_ptr<PopularizeController> instance;

    void AttempNewbiesUI(UIBaseWindow* /*lastWindow*/) {}  // the referral window, with its data
};

}  // namespace ZQ
