/*
 * Shows both players of a friendly match and the buttons that fit the player's side of the
 * invitation. Init takes the friend and the kind of invitation and draws them; clicks go to
 * FriendUIController, which sends the messages. The controller in turn reports a match and the
 * remaining seconds, which replace the waiting text.
 */
#include "game/social/match/friend_match_ui.h"

#include "base/format.h"
#include "base/text.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "engine/node.h"
#include "game/account/accout.h"
#include "game/social/friend_ui_controller.h"
#include "net/pomelo_statue_mgr.h"

namespace ZQ {

void FriendMatchUI::Created() {
    // Qualified because this class has an Init of its own, with other parameters, that hides the
    // base's.
    UIBaseWindow::Init();
    agreeBtn->clicked.Add(this, [this] { Answer(1); });
    refuseBtn->clicked.Add(this, [this] { Answer(0); });
    cancleBtn->clicked.Add(this, &FriendMatchUI::OnCancel);
}

// The server withdraws the invitation with the connection.
void FriendMatchUI::Frame() {
    // Checked in each frame, so the window goes as soon as the scene server connection is reported
    // as disconnected.
    if (PomeloStatueMgr::GetPomeloCliemtState(PomeloClientType::SceneServer) == PomeloClientState::Disconneted)
        DestroyUI();
}

// targetFriendData must not be null: Refresh reads it without a check, and Answer later takes the
// number of the inviter from it.
void FriendMatchUI::Init(std::shared_ptr<FriendData> targetFriendData, FriendBattleInviteType inviteType) {
    _targetFriendData = std::move(targetFriendData);
    _friendBattleInviteType = inviteType;
    info->text(IDSHelper::GetText(Constant::MATCH_WAITING));
    matchedMask->active(false);
    Refresh();
}

void FriendMatchUI::Refresh() {
    targetPortrait->spriteName(Str(_targetFriendData->portrait()));
    targetNickName->text(_targetFriendData->nickName());
    mePortrait->spriteName(Str(Accout::portrait()));
    meNickName->text(Accout::nickName());
    // Only inactiveInvited gets the two answer buttons; any other type gets the cancel button.
    const bool isInvited = _friendBattleInviteType == FriendBattleInviteType::inactiveInvited;
    agreeObj->active(isInvited);
    refuseObj->active(isInvited);
    cancleObj->active(!isInvited);
}

void FriendMatchUI::Answer(int accept) {
    FriendUIController::instance->SendReplyGameInvitation(accept, _targetFriendData->numberID());
}

void FriendMatchUI::OnCancel() {
    // After a refusal there is no invitation left to cancel, so the window just goes, without a
    // message or a hold.
    if (_state == FriendMatchState::beRejected) return DestroyUI();
    FriendUIController::instance->SendCancelInviteGame();
    FriendUIController::instance->HoldInviteTime();
}

// The text takes its seconds with the next frame.
void FriendMatchUI::OnMatched() {
    info->text(Format(IDSHelper::GetText(Constant::MATCH_ENTERGAMING), "…"));
    matchedMask->active(true);
}

void FriendMatchUI::SetTime(float seconds) {
    // The cast drops the fraction: 4.9 seconds are shown as 4.
    info->text(Format(IDSHelper::GetText(Constant::MATCH_ENTERGAMING), static_cast<int>(seconds)));
}

void FriendMatchUI::OnReject() {
    _state = FriendMatchState::beRejected;
    info->text(IDSHelper::GetText(Constant::MATCH_INVITE_BEREGJECTED));
}

}  // namespace ZQ
