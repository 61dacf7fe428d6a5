#pragma once
// What the source files of friends, chat, mail and announcements share.

#include "base/text.h"
#include "data/constant.h"
#include "game/core/ui/refusal.h"
#include "game/core/ui/ui_manager.h"

namespace ZQ {

// A callback that runs only while the controller is that of the current login.
template <class Controller, class Handler>
auto WhileAlive(Controller* controller, Handler handler) {
    return [weak = controller->weak_from_this(), handler](const auto&... arguments) {
        if (const auto alive = weak.lock(); alive && alive == Controller::instance) handler(arguments...);
    };
}

inline std::string FriendAsset(const char* name) { return Str(Constant::UI_FRIEND_PATH, name); }

}  // namespace ZQ
