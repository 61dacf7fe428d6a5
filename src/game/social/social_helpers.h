#pragma once
// What the source files of friends, chat, mail and announcements share.

#include "base/text.h"
#include "data/constant.h"
#include "game/core/ui/note_controller.h"
#include "game/core/ui/ui_manager.h"
#include "net/network_helper.h"

namespace ZQ {

// A callback that runs only while the controller is that of the current login.
template <class Controller, class Handler>
auto WhileAlive(Controller* controller, Handler handler) {
    return [weak = controller->weak_from_this(), handler](const auto&... arguments) {
        if (const auto alive = weak.lock(); alive && alive == Controller::instance) handler(arguments...);
    };
}

// A refusal shows its text.
template <class Reply>
bool IsGranted(const Reply& reply) {
    if (NetworkHelper::CheckPomeloCodeIsSuccess(reply.code)) return true;
    NoteController::ShowNote(reply.errorMsg);
    return false;
}

inline std::string FriendAsset(const char* name) { return Str(Constant::UI_FRIEND_PATH, name); }

}  // namespace ZQ
