/*
 * Shows one friend request and sends the player's answer, yes or no, through the
 * FriendUIController.
 */
#include "game/social/requests/friend_invite_cell.h"

#include "base/text.h"
#include "game/social/friend_ui_controller.h"
#include "game/social/open_profile.h"

namespace ZQ {

void FriendInviteCell::Created() {
    // The buttons read _userDetail when pressed, not now: it is still empty here, and Init may
    // later put another player in.
    accpet->clicked.Add(this, [this] { FriendUIController::instance->SendAgreeAddFriend(*_userDetail, true); });
    reject->clicked.Add(this, [this] { FriendUIController::instance->SendAgreeAddFriend(*_userDetail, false); });
    iconBtn->clicked.Add(this, [this] { OpenProfile(_userDetail->numberID()); });
}

void FriendInviteCell::Init(const UserDetail& inviter) {
    _userDetail = inviter;
    userName->text(inviter.nickName());
    portrait->spriteName(Str(inviter.portrait()));
}

}  // namespace ZQ
