/*
 * Keeps the friend list, the requests for friendship and their windows in step with the server.
 * Requests go out through PomeloMsgSender, their replies change _friendModel, and Refresh then
 * tells the open windows and the main screen to redraw. Most local changes wait for the server's
 * reply, so a refused or lost request leaves the model as it was. Windows can be closed while a
 * reply is under way, so each is tested before use.
 */
#include "game/social/friend_ui_controller.h"
#include "game/core/on_reply.h"

#include "base/zq_logger.h"
#include "game/account/main_ui_controller.h"
#include "game/app/coroutine_helper.h"
#include "game/core/ui/awaited_opening.h"
#include "game/social/chat/friend_chat_ui.h"
#include "game/social/friends/friend_confirm_ui.h"
#include "game/social/friends/friend_list_ui.h"
#include "game/social/friends/friend_panel.h"
#include "game/social/match/friend_match_ui.h"
#include "game/social/requests/add_friend_panel.h"
#include "game/social/requests/application_list_ui.h"
#include "game/social/requests/search_friend_list_ui.h"
#include "game/social/social_helpers.h"
#include "net/messages/friend.h"

namespace ZQ {
namespace {

using FriendListReply = Protocol::ServerResponseInterFace::Scene::FriendHandler::InitFriendsList;

constexpr int recommendedAtOnce = 30;
constexpr const char* tooManyFriends = "IDS_Friend_ExceedMaxFriendCount";

// All who are online, then the others as far as there is room.
std::vector<FriendData> FriendsIn(const FriendListReply& reply) {
    std::vector<FriendData> friends;
    // Those online are taken without regard to the limit, and the second pass fills what room is
    // left. With a limit of 50 and 48 online, two offline friends are added; with 50 online, none.
    for (const auto& info : reply.friendInfoList)
        if (const auto state = static_cast<FriendState>(info.mainState); state != FriendState::Offline)
            friends.emplace_back(info.numberID, info.nickname, info.portrait, state);
    for (const auto& info : reply.friendInfoList)
        if (info.mainState == 0 && friends.size() < FriendModel::friendMaxCount)
            friends.emplace_back(info.numberID, info.nickname, info.portrait, FriendState::Offline);
    return friends;
}

std::vector<UserDetail> InvitationsIn(const FriendListReply& reply) {
    std::vector<UserDetail> inviters;
    for (const auto& info : reply.addFriendInvitationList)
        inviters.emplace_back(info.nickname, info.numberID, info.portrait);
    return inviters;
}

}  // namespace

void FriendUIController::Clear(bool clearInstance) {
    // The stored number is set to 0 as it is handed over, so a second Clear does not stop the same
    // coroutine again.
    CoroutineHelper::StopCoroutineBehaviour(std::exchange(_pendingInvitation, 0));
    if (_friendPanel) _friendPanel->DestroyUI();
    if (_friendMatchUI) _friendMatchUI->DestroyUI();
    if (_addFriendUI) _addFriendUI->DestroyUI();
    if (_friendConfirmUI) _friendConfirmUI->DestroyUI();
    if (clearInstance) ClearInstance(instance);
}

// ---- The list

void FriendUIController::SendServerInitFriendsList() {
    PomeloMsgSender::InitFriendsList(OnReply(this, [this](const FriendListReply& reply) {
        _friendModel.virusRequiredGrade = reply.virusRequiredGrade;
        _friendModel.InitFriendList(FriendsIn(reply));
        _friendModel.invitatUserDetails = InvitationsIn(reply);
        // Comes after InitFriendList because it checks against the new list. Unread marks of
        // players who are no longer friends would otherwise stay without a friend to open.
        std::erase_if(_receiveMsgDic, [this](int sender) { return !allFriends().contains(sender); });
        if (_friendPanel) {
            const int selected = _friendPanel->friendListUI().lastSelectedFriendNumberID();
            // The open chat is closed if its friend is missing from the new list.
            if (!allFriends().contains(selected)) CloseChatWith(selected);
        }
        Refresh();
    }));
}

void FriendUIController::Refresh() {
    if (_friendPanel) _friendPanel->DataChanged();
    if (_addFriendUI) _addFriendUI->DataChanged();
    if (_friendConfirmUI) _friendConfirmUI->DataChanged();
    if (const auto hub = MainUIController::instance) hub->RefreshMainUI();
}

void FriendUIController::ChangeFriendState(int numberID, FriendState state) {
    const auto changed = _friendModel.Find(numberID);
    if (!changed) return;
    // An invitation hold does not outlast the friend's presence: with 10 seconds left when the
    // friend goes offline, the button is free as soon as the friend is back.
    if (state == FriendState::Offline) ReleaseInviteTimer(numberID);
    changed->ChangeState(state);
    Refresh();
}

void FriendUIController::AddFriend(const FriendData& added, bool isAgree) {
    // A refusal or a player already in the list changes nothing, so a repeated message can't add
    // the same friend twice.
    if (!isAgree || allFriends().contains(added.numberID())) return;
    _friendModel.AddFriend(added);
    _friendModel.RemoveFromInvitateUserDetails(added.numberID());  // both may have asked
    Refresh();
}

void FriendUIController::SendDeleteFriend(int numberID) {
    PomeloMsgSender::SendDeleteFriend(numberID,
                                      OnReply(this, [this, numberID](const auto&) { DeleteFriend(numberID); }));
}

void FriendUIController::DeleteFriend(int numberID) {
    ZQLogger::LogError(LogModule::Friend, "deleteNumberID = ", numberID);
    // The friend leaves the model first, so that the redraw at the end of ReadReceptedMsg already
    // shows the shorter list. That is why there is no Refresh here.
    _friendModel.DeleteFriend(numberID);
    CloseChatWith(numberID);
    ReadReceptedMsg(numberID);
}

void FriendUIController::CloseChatWith(int numberID) {
    // The number 0 stands for no selection and closes nothing.
    if (_friendPanel && numberID && _friendPanel->friendListUI().lastSelectedFriendNumberID() == numberID)
        _friendPanel->CloseFriendChatUI();
}

// ---- Requests for friendship

void FriendUIController::SendAddFriend(int numberID, const std::function<void(const Protocol::PlainReply&)>& callback) {
    // Checked before sending, so a full list costs no request; the callback is not called in that
    // case.
    if (_friendModel.CheckIfFriendCountReachedUpper()) return NoteController::ShowNote(tooManyFriends);
    PomeloMsgSender::SendAddFriend(numberID, callback);
}

void FriendUIController::TellAddFriendResult(const Protocol::PlainReply& reply) {
    if (!NoteIfRefused(reply)) NoteController::ShowNote("IDS_Friend_Invite");
}

void FriendUIController::ReceieveFriendInvatation(const UserDetail& inviter) {
    _friendModel.invitatUserDetails.push_back(inviter);
    Refresh();
}

void FriendUIController::SendAgreeAddFriend(const UserDetail& inviter, bool isAgree) {
    // Only an acceptance needs room in the list. A full list does not keep the player from
    // declining.
    if (isAgree && _friendModel.CheckIfFriendCountReachedUpper()) return NoteController::ShowNote(tooManyFriends);
    // The inviter is copied, since the reference may be gone by the time the reply comes.
    const auto onReply = [this, inviter, isAgree](const auto& reply) {
        const FriendState state = reply.isOnline == 1 ? FriendState::Online : FriendState::Offline;
        AddFriend({inviter.numberID(), inviter.nickName(), inviter.portrait(), state}, isAgree);
        // Runs for both answers: AddFriend does nothing after a refusal, yet the request must
        // still leave the list.
        OnInvitationAnswered(inviter.numberID());
    };
    PomeloMsgSender::SendAgreeAddFriend(inviter.numberID(), isAgree, OnReply(this, onReply));
}

void FriendUIController::OnInvitationAnswered(int inviterNumberID) {
    _friendModel.RemoveFromInvitateUserDetails(inviterNumberID);
    Refresh();
}

void FriendUIController::FindFriendByID(const std::string& text) {
    const auto onReply = [this](const auto& reply) {
        // The search panel may have been closed before the reply. A found player is listed, the
        // timeout code shows the failed search, and any other refusal is left to NoteIfRefused.
        if (!_addFriendUI) return;
        SearchFriendListUI& search = *_addFriendUI->searchFriendListUI;
        if (!NoteIfRefused(reply))
            search.OnSearched({reply.nickname, reply.numberID, reply.portrait});
        else if (NetworkHelper::CheckHttpCodeIsTimeout(reply.code))  // the server's code for "no such player"
            search.OnSearchedFailed();
    };
    PomeloMsgSender::SendFindFriend(text, WhileAlive(this, onReply));
}

// ---- Windows

FriendPanel* FriendUIController::friendPanel() const { return _friendPanel; }

void FriendUIController::OpenFriendUI() {
    if (!UIManager::OpenOrShow(_friendPanel, FriendAsset(FriendPanel::FRIEND_PANEL_NAME))) return;
    // The chat window belongs to the panel, so the pointer is taken from the panel that was just
    // opened or shown.
    _friendChatUI = &_friendPanel->friendChatUI();
    _friendPanel->RefreshUI();
    _friendPanel->SwitchToogle();
    SendServerInitFriendsList();  // no push tells a new name or portrait
}

void FriendUIController::RefreshFriendOnlineCount(std::size_t onlineCount, std::size_t totalCount) {
    // A panel that is only being made builds its list, and counts again, right afterwards.
    if (_friendPanel) _friendPanel->RefreshFriendOnlineCount(onlineCount, totalCount);
}

void FriendUIController::OpenFriendConfirmUI(int numberID) {
    if (UIManager::OpenOrShow(_friendConfirmUI, FriendAsset(FriendConfirmUI::FRIEND_CONFIRM_NAME)))
        _friendConfirmUI->InitDeleteFriend(numberID);
}

void FriendUIController::AttempOpenAddFriendUI() {
    // The opening is noted when the player asks and tested when the reply comes. The recommended
    // players are stored either way, but the panel opens just if it is still due.
    const auto onReply = [this, opening = AwaitedOpening::Here()](const auto& reply) {
        _friendModel.recommendFriendList.clear();
        for (const auto& info : reply.friendList)
            _friendModel.recommendFriendList.emplace_back(info.nickname, info.numberID, info.portrait, info.integral,
                                                          info.grade);
        if (opening.IsDue()) OpenAddFriendPanel();
    };
    PomeloMsgSender::SendGetRecommendFriendList(recommendedAtOnce, OnReply(this, onReply));
}

void FriendUIController::OpenAddFriendPanel() {
    if (!UIManager::OpenOrShow(_addFriendUI, FriendAsset(AddFriendPanel::ADD_FRIEND_PANEL_NAME))) return;
    // Runs after the new recommendations are in the model.
    _addFriendUI->RefreshUI();
    _addFriendUI->SwitchToogle();
}

}  // namespace ZQ
