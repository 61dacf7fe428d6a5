// Invitations to a friendly battle, from the board to the window in which both wait for it.

#include "base/zq_logger.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/guild/battle/consortia_battle_ui.h"
#include "game/guild/battle/consortia_versus_ui.h"
#include "game/guild/board/consortia_message_data.h"
#include "game/guild/board/message_list_ui.h"
#include "game/guild/consortia_helpers.h"
#include "game/social/friend_data.h"

namespace ZQ {

// Null both when the board holds nothing under the inviter's key and when the message there is of
// another kind.
std::shared_ptr<FriendshipWarMessageData> ConsortiaModel::FindInvitation(int inviter) const {
    return std::dynamic_pointer_cast<FriendshipWarMessageData>(
        FindMessage(ConsortiaMessageData::GenerateFriendshipWarConsortiaID(inviter)));
}

void ConsortiaModel::HandleFriendshipWar(const Push& push) {
    AddNewMessage(ReadMessage<FriendshipWarMessageData>(push), push.senderNumberID);
    // Comes after the message is stored, because it looks the invitations up again in the board's
    // data.
    controller.FollowHeldInvitations();
}

void ConsortiaModel::HandleCancleFriendshipWar(const Push& push) {
    const CancleFriendshipWarMsgData cancel(push);
    // KeyOf builds the same id for a cancellation as for the invitation of that sender, so
    // cancel.msgID names the entry found here.
    if (!FindInvitation(cancel.cancleNumberID))
        return ZQLogger::LogError(LogModule::Debug, "dont contain msgID : ", cancel.msgID);
    RemoveMessage(cancel.msgID);
    controller.FollowHeldInvitations();
}

void ConsortiaModel::HandleUpdateFriendshipWarState(const Push& push) {
    const UpdateFriendshipWarMsgData update(push);
    const auto invitation = FindInvitation(update.inviterNumberID);
    if (!invitation)
        return ZQLogger::LogError(LogModule::Debug, "dont contain UpdateFriendshipWarMsgData msgID : ", update.msgID);
    // The stored invitation is changed in place, so the cell and FollowHeldInvitations both read
    // the new state from it.
    invitation->gameInvitationData->invitationState = static_cast<int>(update.friendWarState);
    if (update.friendWarState == ConsortiaFriendshipWarState::End)
        RemoveMessage(invitation->msgID);
    else
        controller.RefreshMessage(invitation->msgID);
    // Runs before FollowHeldInvitations, which decides by the senderNumberID that is set here.
    FollowWarState(update);
    controller.FollowHeldInvitations();
}

// Only the two who fight note an opponent: a bystander's next match may be one with a friend.
void ConsortiaModel::FollowWarState(const UpdateFriendshipWarMsgData& update) {
    using enum ConsortiaFriendshipWarState;
    const int me = Accout::numberID(), inviter = update.inviterNumberID, accepter = update.accepterNumberID;
    const bool isTaken = update.friendWarState == Ready || update.friendWarState == Running;
    // Inviter 7 and accepter 9 at Ready: for player 9 senderNumberID becomes 7 and the opponent 7,
    // for player 7 the opponent is 9. A player 5 who had also tried to take 7's invitation loses
    // the claim in the else branch.
    if (isTaken && accepter == me)
        controller.senderNumberID = inviter;
    else if (controller.senderNumberID == inviter)
        controller.senderNumberID = -1;
    if (update.friendWarState == Ready && (me == inviter || me == accepter))
        controller.SetOpponent(me == inviter ? accepter : inviter);
}

void ConsortiaController::SetOpponent(int numberID) {
    const auto hub = MainUIController::instance;
    if (!hub) return;
    hub->friendWarType = FriendWarType::ConsortiaFriendshipGame;
    if (const ConsortiaMemberData* member = consortiaModel.FindMember(numberID))
        hub->consortiaOpponentData = std::make_shared<FriendData>(numberID, member->nickname, 1, member->onlineState);
}

// The board is locked as long as it holds the player's own invitation, or one that the player has taken.
void ConsortiaController::FollowHeldInvitations() {
    using enum ConsortiaFriendshipWarState;
    const auto accepted = consortiaModel.FindInvitation(senderNumberID);
    // -1 stands for no accepted invitation; it is restored here once the invitation has left the
    // board.
    if (!accepted) senderNumberID = -1;
    // An invitation still Waiting does not lock the button, even after the player has asked to
    // take it: the lock begins with Ready.
    const bool isTaken = accepted && (accepted->state() == Ready || accepted->state() == Running);
    const bool isWaiting = consortiaModel.FindInvitation(Accout::numberID()) != nullptr;
    consortiaModel.isWaitingMyselfInviteConsortia = isWaiting;
    friendBattleBtnState =
        isWaiting || isTaken ? FriendBattleInviteType::inactiveInvited : FriendBattleInviteType::activeInvite;
    if (shownBoard()) shownBoard()->FollowFriendBattleBtnState();
}

void ConsortiaController::OpenConsortiaBattleUI() { OpenConsortiaWindow(consortiaBattleUI); }

void ConsortiaController::SendUnionGameInvitation(int gameMode, int grade, const std::string& slogan, Action callback) {
    PomeloMsgSender::SendUnionGameInvitation(gameMode, grade, slogan,
                                             OnReply(this, [callback](const auto&) { callback(); }));
}

void ConsortiaController::SendCancelUnionGameInvitation() {
    PomeloMsgSender::SendCancelUnionGameInvitation(OnReply(this, [](const auto&) {}));
}

void ConsortiaController::SendAcceptUnionGameInvitation(const FriendshipWarMessageData& invitation) {
    // An inviter who is no longer a member cannot be accepted: the request is dropped before any
    // state changes.
    if (!consortiaModel.FindMember(invitation.senderNumberID)) return;
    // Set before the request goes out, so that a push arriving ahead of the reply finds it; a
    // refusal sets it back to -1.
    senderNumberID = invitation.senderNumberID;
    SetOpponent(senderNumberID);
    const auto accepted = [](const auto&) {};
    const auto refused = [this] { senderNumberID = -1; };
    PomeloMsgSender::SendAcceptUnionGameInvitation(senderNumberID, OnReply(this, accepted, refused));
}

void ConsortiaController::OpenConsortiaVersusUI() {
    // The names are filled in only when OpenConsortiaWindow reports success.
    if (OpenConsortiaWindow(consortiaVersusUI)) consortiaVersusUI->Refresh();
}

void ConsortiaController::SetWaitTime(float seconds) {
    if (consortiaVersusUI) consortiaVersusUI->SetWaitTime(seconds);
}

void ConsortiaController::CloseConsortiaVersusUI() {
    if (consortiaVersusUI) consortiaVersusUI->CloseUI();
    // The mask on the board is taken away even when there is no versus window to close.
    if (board()) board()->friendshipWarWaitingMask->active(false);
}

}  // namespace ZQ
