#pragma once
#include "game/core/ui/note_controller.h"
#include "net/network_helper.h"

namespace ZQ {

// For the first line of a reply's handler: true, and the player is told why, when the server has refused.
template <class Reply>
bool NoteIfRefused(const Reply& reply) {
    if (NetworkHelper::CheckPomeloCodeIsSuccess(reply.code)) return false;
    NoteController::ShowNote(reply.errorMsg);
    return true;
}

}  // namespace ZQ
