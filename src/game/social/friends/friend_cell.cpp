/*
 * Fills one row of the friend list from a friend's record and opens the chat with him on a click.
 * Init has to come before any click, because the handlers read the record and the list that it
 * stores. A click goes first to the list, which moves the highlight, and then to the controller
 * for the chat and the unread lines.
 */
#include "game/social/friends/friend_cell.h"

#include "base/text.h"
#include "data/ids_helper.h"
#include "game/core/widgets/tint.h"
#include "game/social/friend_ui_controller.h"
#include "game/social/friends/friend_list_ui.h"
#include "game/social/open_profile.h"
#include "net/messages/friend.h"

namespace ZQ {
namespace {

std::string PresenceText(FriendState state) {
    switch (state) {
        case FriendState::Offline:
            return IDSHelper::GetText("IDS_State_Offline");
        case FriendState::Online:
            return IDSHelper::GetText("IDS_State_Online");
        case FriendState::Gaming:
            return IDSHelper::GetText("IDS_State_Gaming");
        case FriendState::Busy:
            return IDSHelper::GetText("IDS_State_Busy");
    }
    return "";  // the server's numbers are taken unchecked
}

}  // namespace

void FriendCell::Created() { chatBGBtn->clicked.Add(this, &FriendCell::OpenChat); }

void FriendCell::Init(std::shared_ptr<FriendData> shown, FriendListUI* list) {
    _friend = std::move(shown);
    _friendListUI = list;
    index = _friend->numberID();
    friendLabel->text(_friend->nickName());
    headIcon->spriteName(Str(_friend->portrait()));
    // Set either way at each Init, since the list fills the same cell again at every refresh.
    SetNewTipsActive(FriendUIController::instance->CheckIfHasUnReadMsg(_friend->numberID()));
    SetFriendCellState();
}

void FriendCell::SetFriendCellState() {
    state->text(PresenceText(_friend->state()));
    // Only Online keeps the colours: a friend who is Gaming or Busy turns grey too, although his
    // cell stands in the online group.
    SetGrey(headIcon, _friend->state() != FriendState::Online);
    SetGrey(headIconFrame, _friend->state() != FriendState::Online);
}

void FriendCell::OpenChat() {
    // A click on the highlighted row ends here, so a chat already chosen is not opened again.
    if (bgHighLight->active()) return;
    _friendListUI->SwitchFriendCellHighLight(_friend->numberID());
    FriendUIController::instance->ShowFriendChatUI(_friend);
    FriendUIController::instance->ReadReceptedMsg(_friend->numberID());
}

void FriendCell::OnIconClick() { OpenProfile(_friend->numberID()); }

}  // namespace ZQ
