#pragma once
#include "game/core/ui/note_controller.h"
#include "net/network_helper.h"

namespace ZQ {

// Replies with which the server has refused something. What the client knows is old then, or still missing.
inline int refusals = 0;

// True, and the player is told why, when the server has refused. A request's callback has `OnReply` for that.
template <class Reply>
bool NoteIfRefused(const Reply& reply) {
    if (NetworkHelper::CheckPomeloCodeIsSuccess(reply.code)) return false;
    ++refusals;
    NoteController::ShowNote(reply.errorMsg);
    return true;
}

}  // namespace ZQ
