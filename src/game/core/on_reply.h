#pragma once
#include "game/core/ui/refusal.h"
#include "game/core/while_alive.h"

namespace ZQ {

// The callback of a request. Nothing happens once the owner is gone. The player is told of a refusal, after which
// `refused` runs; `success` gets the reply and what else the request carries. It is one of the owner's operations, or a
// function. Where a refusal is treated in a way of its own, `WhileAlive` guards the reply.
template <class Owner, class Success>
auto OnReply(Owner* owner, Success success, std::function<void()> refused = {}) {
    return WhileAlive(owner, [owner, success, refused](const auto& reply, const auto&... kept) {
        if (NoteIfRefused(reply)) {
            if (refused) refused();
        } else if constexpr (std::is_member_function_pointer_v<Success>) {
            std::invoke(success, owner, reply, kept...);
        } else {
            success(reply, kept...);
        }
    });
}

// For first data: any answer sets the flag, also a refusal.
template <class Owner, class Success>
auto OnReply(Owner* owner, Success success, bool& answered, std::function<void()> refused = {}) {
    return WhileAlive(owner, [&answered, then = OnReply(owner, success, refused)](const auto&... reply) {
        answered = true;
        then(reply...);
    });
}

}  // namespace ZQ
