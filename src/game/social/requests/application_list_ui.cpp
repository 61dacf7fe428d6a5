/*
 * Lists the open friend requests through ShowPlayers, which rebuilds the cell list; the layout and
 * the empty notice therefore come after it and follow the new cells.
 */
#include "game/social/requests/application_list_ui.h"

#include "engine/lists.h"
#include "game/social/friend_ui_controller.h"
#include "game/social/requests/friend_invite_cell.h"
#include "game/social/requests/player_cells.h"

namespace ZQ {

void ApplicationListUI::RefreshUI() {
    ShowPlayers(FriendUIController::instance->invitatUserDetail(), FriendInviteCell::FRIEND_INVITE_MAIL_CELL_NAME,
                _friendInviteCellList, inviteGrid.get());
    inviteGrid->Reposition();
    emptyObj->active(_friendInviteCellList.empty());
}

}  // namespace ZQ
