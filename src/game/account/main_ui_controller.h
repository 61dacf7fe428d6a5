#pragma once
#include <string>

#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

// The main screen, and the features that are reached from it.
class MainUIController : public BaseUIController {
public:
    static inline std::shared_ptr<MainUIController> instance;

    void Update() {}                                  // once a frame
    UIBaseWindow* mainUI() const { return nullptr; }  // while it is open
    void SetNeedReconnect() {}                        // ReConnect when it is shown next
    void ReConnect() {}                               // asks the server again for what it shows
    std::string mainUIMusicID() const { return {}; }
};

}  // namespace ZQ
