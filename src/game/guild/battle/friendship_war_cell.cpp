/*
 * Draws an invitation and passes the player's answer to the controller. Refresh fills the labels
 * and shows cancel to the sender or accept to others, while RefreshButtons alone follows the lock,
 * so locking the cell needs no redraw.
 */
#include "game/guild/battle/friendship_war_cell.h"

#include "game/account/accout.h"
#include "game/guild/battle/war_texts.h"
#include "game/guild/board/consortia_message_data.h"
#include "game/guild/consortia_helpers.h"

namespace ZQ {

void FriendshipWarCell::Created() {
    cancleBtn->clicked.Add(this, [] { Consortia().SendCancelUnionGameInvitation(); });
    recvBtn->clicked.Add(this,
                         [this] { Consortia().SendAcceptUnionGameInvitation(messageAs<FriendshipWarMessageData>()); });
}

void FriendshipWarCell::Refresh() {
    const auto& data = messageAs<FriendshipWarMessageData>();
    const bool isMySelf = data.senderNumberID == Accout::numberID();
    const bool isMember = Consortia().consortiaModel.FindMember(data.senderNumberID);
    // For a sender who is no longer a member a default-built invitation is used, so none of what
    // was written is shown.
    const auto invitation = isMember ? *data.gameInvitationData : Protocol::GameInvitationData{};
    const SDGrade* arena = WarArena(invitation.grade);
    nameLabel->text(Consortia().GetNameOnBoard(data.senderNumberID));
    sloganLabel->text(invitation.slogan);
    gameModeLabel->text(WarModeText(invitation.gameMode));
    sceneNameLabel->text(arena ? IDSHelper::GetText(arena->SceneName) : "");
    recvBtn->node()->active(!isMySelf);
    cancleBtn->node()->active(isMySelf);
    gamingObj->active(data.state() == ConsortiaFriendshipWarState::Running);
}

void FriendshipWarCell::RefreshButtons() {
    // A Ready or Running invitation can be seen but no longer taken.
    recvBtn->enabled(!isLocked() &&
                     messageAs<FriendshipWarMessageData>().state() == ConsortiaFriendshipWarState::Waiting);
}

}  // namespace ZQ
