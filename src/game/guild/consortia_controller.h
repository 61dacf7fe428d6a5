#pragma once
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class ConsortiaController : public BaseUIController {
public:
    static inline std::shared_ptr<ConsortiaController> instance;

    void Update() {}  // once a frame

    // The window before a friendly battle within the guild.
    void SetWaitTime(float /*seconds*/) {}
    void CloseConsortiaVersusUI() {}
};

}  // namespace ZQ
