/*
 * Shows one player with a button that asks him for friendship, and passes the answer on to whoever
 * set addFriendCallback.
 */
#include "game/social/requests/add_friend_cell.h"

#include "base/text.h"
#include "engine/node.h"
#include "game/account/accout.h"
#include "game/social/friend_ui_controller.h"
#include "game/social/open_profile.h"

namespace ZQ {

void AddFriendCell::Created() {
    addFriend->clicked.Add(this, &AddFriendCell::SendAddFrined);
    iconBtn->clicked.Add(this, [this] { OpenProfile(_numberID); });
}

void AddFriendCell::Init(const UserDetail& player) {
    _numberID = player.numberID();
    nickName->text(player.nickName());
    portrait->spriteName(Str(player.portrait()));
    // Nobody can ask himself, so the button is hidden on the player's own entry.
    addFriend->node()->active(_numberID != Accout::numberID());
}

void AddFriendCell::SendAddFrined() {
    // Number and callback are copied, because the cell may show another player by the time the
    // reply comes.
    const auto onReply = [numberID = _numberID, answered = addFriendCallback](const Protocol::PlainReply& reply) {
        FriendUIController::TellAddFriendResult(reply);
        if (answered) answered(numberID);
    };
    FriendUIController::instance->SendAddFriend(_numberID, onReply);
}

}  // namespace ZQ
