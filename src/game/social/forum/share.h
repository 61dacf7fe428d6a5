#pragma once
// The frame for sharing with other services. There is nothing in it yet.

#include "game/core/ui/base_ui_controller.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class ShareController : public BaseUIController {
public:
    static inline std::shared_ptr<ShareController> instance;
};

class ShareMgr : public engine::Component {
    BOOST_DESCRIBE_CLASS(ShareMgr, (), (), (), ())
};

class ShareUI : public UIBaseWindow {
    BOOST_DESCRIBE_CLASS(ShareUI, (UIBaseWindow), (), (), ())
};

}  // namespace ZQ
