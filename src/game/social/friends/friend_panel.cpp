/*
 * Runs the friend panel: its two tabs, the private chat beside the friend list, and the buttons to
 * add, delete and close. The chosen tab is kept in the controller's friendToogleState; OnTabChosen
 * changes it, and SwitchToogle brings the widgets into line with it. The number selected in the
 * list, 0 for nobody, decides whether there is someone to delete and whether the chat may be
 * hidden.
 */
#include "game/social/friends/friend_panel.h"

#include "engine/animation.h"
#include "game/social/chat/friend_chat_ui.h"
#include "game/social/friend_ui_controller.h"
#include "game/social/friends/friend_list_ui.h"
#include "game/social/social_helpers.h"
#include "game/social/trumpets/consortia_list_ui.h"

namespace ZQ {

FriendListUI& FriendPanel::friendListUI() const { return *_friendListUI; }
FriendChatUI& FriendPanel::friendChatUI() const { return *_friendChatUI; }

void FriendPanel::Created() {
    Init();
    returnBackBtn->clicked.Add(this, &FriendPanel::CloseFriendPanel);
    maskBtn->clicked.Add(this, &FriendPanel::CloseFriendPanel);
    addBtn->clicked.Add(this, [] { FriendUIController::instance->AttempOpenAddFriendUI(); });
    deleteBtn->clicked.Add(this, &FriendPanel::OnDeleteClick);
    friendListBtn->changed.Add(this, [this] {
        // Turning a toggle off is a change as well; only the one that is now on names the tab.
        if (friendListBtn->on()) OnTabChosen(FriendToogleState::FriendListToogle);
    });
    consortiaBtn->changed.Add(this, [this] {
        if (consortiaBtn->on()) OnTabChosen(FriendToogleState::ConsortiaToogle);
    });
}

void FriendPanel::ShowUI(bool setCurrent) {
    UIBaseWindow::ShowUI(setCurrent);
    SwitchToogle();
}

// The world chat fills itself whenever it is shown.
void FriendPanel::SwitchToogle() {
    // A reference, so replacing Default below also sets the tab that the controller remembers.
    FriendToogleState& tab = FriendUIController::instance->friendToogleState;
    if (tab == FriendToogleState::Default) tab = FriendToogleState::FriendListToogle;
    const bool isFriendList = tab == FriendToogleState::FriendListToogle;
    (isFriendList ? friendListBtn : consortiaBtn)->on(true);
    onlineCountObj->active(isFriendList);
    applicationTipObj->active(isFriendList);
}

void FriendPanel::OnTabChosen(FriendToogleState tab) {
    // Stores the new tab and compares the former one. This also stops a circle: when SwitchToogle
    // turns a button on and its handler comes back here, the tab is already stored.
    if (std::exchange(FriendUIController::instance->friendToogleState, tab) == tab) return;
    if (_friendListUI->lastSelectedFriendNumberID() != 0) CloseFriendChatUI();
    SwitchToogle();
}

void FriendPanel::OnDeleteClick() {
    const int selected = _friendListUI->lastSelectedFriendNumberID();
    if (selected == 0) return NoteController::ShowNote("IDS_Select_Friend_To_Delete");
    FriendUIController::instance->OpenFriendConfirmUI(selected);
}

void FriendPanel::CloseFriendPanel() {
    // Hidden at once, without the closing clip, as the whole panel goes with it.
    _friendChatUI->HideUI();
    _friendListUI->SwitchFriendCellHighLight(0);
    HideUI();
}

void FriendPanel::PlayChatShowUpAnimation() { _animator->Play("messagelist"); }

void FriendPanel::CloseFriendChatUI() {
    _friendChatUI->ResetFriendChatUI();
    // The selection has to be 0 before the chat can go, because OnChatUIHidden tests it.
    _friendListUI->SwitchFriendCellHighLight(0);
    // While the panel is not running, the end of the clip cannot be relied on, so its last step is
    // called directly.
    if (running())
        _animator->Play("chatUIHide");
    else
        OnChatUIHidden();
}

void FriendPanel::OnChatUIHidden() {
    // If the player picks another friend while the clip still plays, the selection is no longer 0
    // and the new chat stays visible.
    if (_friendListUI->lastSelectedFriendNumberID() == 0) _friendChatUI->HideUI();
}

void FriendPanel::RefreshUI() {
    friendListTip->active(FriendUIController::instance->CheckIsChatMsgListUnread());
    applicationTip->active(FriendUIController::instance->CheckIsInvitationMsg());
    _friendListUI->DataChanged();
    _friendChatUI->DataChanged();
}

void FriendPanel::RefreshFriendOnlineCount(std::size_t onlineCount, std::size_t totalCount) {
    onlineCountLabel->text(Str(onlineCount, '/', totalCount));
}

}  // namespace ZQ
