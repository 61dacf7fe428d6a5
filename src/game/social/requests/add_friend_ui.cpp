/*
 * Asks one question about one player: confirming sends the request and closes without waiting for
 * the reply, cancelling just closes.
 */
#include "game/social/requests/add_friend_ui.h"

#include "base/format.h"
#include "game/core/ui/controllers.h"
#include "game/social/friend_ui_controller.h"

namespace ZQ {

void AddFriendUI::Created() {
    UIBaseWindow::Init();
    confirm->clicked.Add(this, &AddFriendUI::OnConfirm);
    cancel->clicked.Add(this, &AddFriendUI::Close);
}

void AddFriendUI::Init(int playerID, const std::string& playerName) {
    _playerID = playerID;
    // The label's own text is the format and is overwritten with the result, so Init belongs to a
    // fresh window.
    msg->text(Format(msg->text(), playerName));
}

void AddFriendUI::OnConfirm() {
    // There is none yet after a start into a running battle.
    MakeController<FriendUIController>().SendAddFriend(_playerID, FriendUIController::TellAddFriendResult);
    Close();
}

void AddFriendUI::Close() { DestroyUIAfterAnimation(); }

}  // namespace ZQ
