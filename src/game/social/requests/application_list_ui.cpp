#include "game/social/requests/application_list_ui.h"

#include "engine/lists.h"
#include "game/social/friend_ui_controller.h"
#include "game/social/requests/friend_invite_cell.h"
#include "game/social/social_helpers.h"

namespace ZQ {

void ApplicationListUI::RefreshUI() {
    _friendInviteCellList.Clear();
    const std::string path = FriendAsset(FriendInviteCell::FRIEND_INVITE_MAIL_CELL_NAME);
    for (const UserDetail& inviter : FriendUIController::instance->invitatUserDetail())
        if (FriendInviteCell* cell = _friendInviteCellList.Add(path, inviteGrid->node())) cell->Init(inviter);
    inviteGrid->Reposition();
    _scrollView->Settle();
    emptyObj->active(_friendInviteCellList.empty());
}

}  // namespace ZQ
