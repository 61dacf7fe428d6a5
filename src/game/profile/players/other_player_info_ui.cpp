/*
 * Shows another player's profile and the actions on him: inviting him as a friend, and promoting,
 * demoting or removing him in the guild. RefreshUI takes the player's number from
 * PlayerInfoController, and the actions then use that number. Each action goes through the
 * controller responsible for it and hands over a callback that redraws or hides this window when
 * the answer is there. Which buttons appear depends on the friendship, on how the profile was
 * opened and on the player's powers in the guild.
 */
#include "game/profile/players/other_player_info_ui.h"

#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/core/dialogs/detai_info_ui.h"
#include "game/core/ui/controllers.h"
#include "game/core/ui/note_controller.h"
#include "game/core/widgets/tint.h"
#include "game/guild/consortia_controller.h"
#include "game/profile/player_info_controller.h"
#include "game/profile/players/player_info_model.h"
#include "game/rewards/awards/award_info.h"
#include "game/social/friend_ui_controller.h"
#include "net/messages/friend.h"
#include "net/messages/guild.h"
#include "net/network_helper.h"

namespace ZQ {

void OtherPlayerInfoUI::Created() {
    Init();
    close_->clicked.Add(this, &OtherPlayerInfoUI::OnBack);
    addFriendBtn->clicked.Add(this, &OtherPlayerInfoUI::OnAddFriendClick);
    promoteBtn->clicked.Add(this, &OtherPlayerInfoUI::PromoteConsortiaMember);
    demotionBtn->clicked.Add(this, &OtherPlayerInfoUI::DemotionConsortiaMember);
    shotOffBtn->clicked.Add(this, &OtherPlayerInfoUI::ShotOffConsortiaMember);
    RefreshUI();
}

void OtherPlayerInfoUI::RefreshUI() {
    const PlayerInfoController& profiles = *PlayerInfoController::instance;
    numberID = profiles.numberID();
    if (const PlayerDetail* data = profiles.playerInfoModel().Find(numberID)) {
        ShowProfile(*data);
        // Set after ShowProfile, so that the name from the past battle is the one that stays.
        if (!profiles.nameThen().empty()) SetNickName(profiles.nameThen());
        addFriendBtn->node()->active(data->isFriend != 1);
        RefreshApplyAddFriendBtnState();
    }
    // Outside the check above, because these buttons depend on the guild's data and not on the
    // fetched profile.
    RefreshConsortiaButtons();
}

// The portrait and those buttons that apply.
void OtherPlayerInfoUI::CentreHead() {
    // Laid out first, since the bounds depend on where the table puts its children.
    headTable->Reposition();
    const Rect bounds = engine::WidgetBounds(headTable->node(), headTable->node());
    // Moves the middle of the contents to the parent's origin. Bounds from x = -20 with a width of
    // 100 have their middle at 30, and the position becomes 20 - 50 = -30.
    headTable->node()->localPosition({-bounds.x - bounds.width / 2, -bounds.y - bounds.height / 2, 0});
}

void OtherPlayerInfoUI::OnBack() {
    CloseUI();
    if (const auto hub = MainUIController::instance) hub->RefreshMainUI();
}

void OtherPlayerInfoUI::OnShowAwardInfo(BattlePressedBtns* held, bool isVisible) {
    ShowAwardInfo(awardInfoObj, held, isVisible);
}

// Wraps a method for a reply that may come late: the Ref is tested at the time of the call, and
// nothing happens if the window has gone.
std::function<void()> OtherPlayerInfoUI::Later(void (OtherPlayerInfoUI::*operation)()) {
    return [window = engine::Ref<OtherPlayerInfoUI>(this), operation] {
        if (window) (window.get()->*operation)();
    };
}

// ---- As a friend

void OtherPlayerInfoUI::RefreshApplyAddFriendBtnState() {
    // Grey is only the look; the button must be disabled too, to stop a second invitation.
    const bool wasAsked = PlayerInfoController::instance->CheckIfInAlreadyApplyAddFriendDic(numberID);
    SetGrey(addFriendBtn.get(), wasAsked);
    addFriendBtn->enabled(!wasAsked);
}

void OtherPlayerInfoUI::OnAddFriendClick() {
    const auto redraw = Later(&OtherPlayerInfoUI::RefreshApplyAddFriendBtnState);
    // The invitee is copied now, because the window may show someone else, or be gone, when the
    // reply comes. The invitation is recorded even then; only the redraw needs the window.
    const auto onReply = [invitee = numberID, redraw](const Protocol::PlainReply& reply) {
        if (!PlayerInfoController::instance) return;
        OnAddFriendCallback(reply, invitee);
        redraw();
    };
    MakeController<FriendUIController>().SendAddFriend(numberID, onReply);
}

void OtherPlayerInfoUI::OnAddFriendCallback(const Protocol::PlainReply& reply, int invitee) {
    const bool isSent = NetworkHelper::CheckPomeloCodeIsSuccess(reply.code);
    // An invitation that was already pending blocks the button just like a new one, though the
    // note still gives the server's message.
    if (isSent || reply.errorMsg == "IDS_Friend_AlreadySendInvitation")
        PlayerInfoController::instance->PushAlreadyApplyAddFriendNumberIDIntoDic(invitee);
    NoteController::ShowNote(isSent ? "IDS_Friend_Invite" : reply.errorMsg);
}

// ---- As a member of the guild

void OtherPlayerInfoUI::RefreshConsortiaButtons() {
    const PlayerInfoController& profiles = *PlayerInfoController::instance;
    const auto guild = ConsortiaController::instance;
    // True only if a guild controller exists, so the calls on guild below are reached only with
    // one.
    const bool isFellow = guild && profiles.isConsortia() && profiles.isMyConsortia();
    consortiaObj->active(isFellow && guild->CheckIfHasPowerToSetPosition());
    // Stands before the early return, so that the head is centred for players outside the guild as
    // well.
    CentreHead();
    if (!isFellow) return;
    shotOffBtn->node()->active(guild->CheckIsHasPowerSetMemberPosition(numberID));
    demotionBtn->node()->active(guild->CheckCanDemotePosition(numberID));
    promoteBtn->node()->active(guild->CheckCanPromotePosition(numberID));
}

void OtherPlayerInfoUI::ShotOffConsortiaMember() {
    // Hides the window where the other two actions redraw it: once removed, he has no position
    // left to change.
    ConsortiaController::instance->ShotOffConsortiaMember(numberID, Later(&OtherPlayerInfoUI::HideUI));
}

void OtherPlayerInfoUI::DemotionConsortiaMember() {
    ConsortiaController::instance->SetSomeBodyPosition(numberID, PositionChangeType::Demote,
                                                       Later(&OtherPlayerInfoUI::RefreshUI));
}

// Both positions are needed to choose the way, so nothing happens if either member isn't found.
// The boss promoting a deputy gives up the lead and is asked to confirm; a deputy promoting an
// ordinary member, for instance, goes straight to the request.
void OtherPlayerInfoUI::PromoteConsortiaMember() {
    ConsortiaController& guild = *ConsortiaController::instance;
    const ConsortiaMemberData* member = guild.consortiaModel.FindMember(numberID);
    const ConsortiaMemberData* own = guild.consortiaModel.FindMember(Accout::numberID());
    if (!member || !own) return;
    const bool handsOverTheLead =
        member->position == ConsortiaPosition::Deputy_Boss && own->position == ConsortiaPosition::Boss;
    if (handsOverTheLead)
        guild.OpenConsortiaPromoteConfirmUI(numberID, Later(&OtherPlayerInfoUI::RefreshUI));
    else
        guild.SetSomeBodyPosition(numberID, PositionChangeType::Promote, Later(&OtherPlayerInfoUI::RefreshUI));
}

}  // namespace ZQ
