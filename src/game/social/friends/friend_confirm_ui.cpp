/*
 * Holds the number of one friend and sends his deletion when the player confirms. Confirming
 * leaves the window open: RefreshUI closes it once the friend is gone from the controller's list.
 */
#include "game/social/friends/friend_confirm_ui.h"

#include "base/format.h"
#include "base/zq_logger.h"
#include "game/social/friend_ui_controller.h"

namespace ZQ {

void FriendConfirmUI::Created() {
    Init();
    // Kept before any name is filled in, because InitDeleteFriend overwrites the label and would
    // find no place for the next name.
    nameStr = nameLabel->text();
    confirmBtn->clicked.Add(this, &FriendConfirmUI::OnConfirmClick);
    cancleBtn->clicked.Add(this, &FriendConfirmUI::OnCancleClick);
}

void FriendConfirmUI::InitDeleteFriend(int numberID) {
    _deleteNumberID = numberID;
    if (const auto record = FriendUIController::instance->friendModel().Find(numberID))
        nameLabel->text(Format(nameStr, record->nickName()));
}

void FriendConfirmUI::RefreshUI() {
    // With -1 nobody is asked about, so a refresh leaves the window alone.
    if (_deleteNumberID != -1 && !FriendUIController::instance->allFriends().contains(_deleteNumberID)) OnCancleClick();
}

void FriendConfirmUI::OnConfirmClick() {
    if (_deleteNumberID == -1) return ZQLogger::LogError(LogModule::Friend, "_deleteNumberID is -1");
    FriendUIController::instance->SendDeleteFriend(_deleteNumberID);
}

void FriendConfirmUI::OnCancleClick() {
    _deleteNumberID = -1;
    CloseUI();
}

}  // namespace ZQ
