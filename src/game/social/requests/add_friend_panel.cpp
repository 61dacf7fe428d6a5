/*
 * Switches between searching for players and answering requests, and passes refreshes on to both
 * lists. The toggles report to OnTabChosen, which records the tab and lets SwitchToogle bring the
 * toggles and the search list into line with it.
 */
#include "game/social/requests/add_friend_panel.h"

#include "engine/node.h"
#include "game/social/friend_ui_controller.h"
#include "game/social/requests/application_list_ui.h"
#include "game/social/requests/search_friend_list_ui.h"

namespace ZQ {

void AddFriendPanel::Created() {
    Init();
    closeBtn->clicked.Add(this, &AddFriendPanel::OnCloseClick);
    searchFriendBtn->changed.Add(this, [this] {
        if (searchFriendBtn->on()) OnTabChosen(AddFriendToogleState::SearchFriendToogle);
    });
    applicationBtn->changed.Add(this, [this] {
        if (applicationBtn->on()) OnTabChosen(AddFriendToogleState::ApplicationToogle);
    });
}

// The list of requests fills itself when it is shown.
void AddFriendPanel::SwitchToogle() {
    if (_addFriendToogleState == AddFriendToogleState::ApplicationToogle) return applicationBtn->on(true);
    _addFriendToogleState = AddFriendToogleState::SearchFriendToogle;
    searchFriendBtn->on(true);
    searchFriendListUI->Refresh();
}

void AddFriendPanel::OnTabChosen(AddFriendToogleState tab) {
    // The new tab is stored before SwitchToogle runs. Setting a toggle there may report the same
    // tab again, and that second call then finds no difference and stops.
    if (std::exchange(_addFriendToogleState, tab) != tab) SwitchToogle();
}

void AddFriendPanel::RefreshUI() {
    applicationTip->active(FriendUIController::instance->CheckIsInvitationMsg());
    applicationListUI->DataChanged();
    searchFriendListUI->DataChanged();
}

void AddFriendPanel::OnCloseClick() {
    HideUI();
    searchFriendListUI->ClearGridAndInput();
}

}  // namespace ZQ
