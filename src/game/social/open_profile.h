#pragma once
#include "game/profile/player_info_controller.h"

namespace ZQ {

// Of a player who is met outside any guild.
inline void OpenProfile(int numberID) {
    if (const auto profiles = PlayerInfoController::instance)
        profiles->AttempOpenPlayerInfoUI(numberID, false, false, {});
}

}  // namespace ZQ
