#pragma once
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class FriendUIController : public BaseUIController {
public:
    static inline std::shared_ptr<FriendUIController> instance;

    // The window before a friendly battle.
    void SetWaitTime(float /*seconds*/) {}
    void CloseFriendMatchUI() {}
    void CheckPendingFriendBattleInvitation() {}  // those that came while the main screen was away
};

}  // namespace ZQ
