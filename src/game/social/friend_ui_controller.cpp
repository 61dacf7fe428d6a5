#include "game/social/friend_ui_controller.h"

#include "base/zq_logger.h"
#include "game/account/main_ui_controller.h"
#include "game/app/coroutine_helper.h"
#include "game/core/while_alive.h"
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
    CoroutineHelper::StopCoroutineBehaviour(std::exchange(_pendingInvitation, 0));
    if (_friendPanel) _friendPanel->DestroyUI();
    if (_friendMatchUI) _friendMatchUI->DestroyUI();
    if (_addFriendUI) _addFriendUI->DestroyUI();
    if (_friendConfirmUI) _friendConfirmUI->DestroyUI();
    if (clearInstance) ClearInstance(instance);
}

// ---- The list

void FriendUIController::SendServerInitFriendsList() {
    PomeloMsgSender::InitFriendsList(WhileAlive(this, [this](const FriendListReply& reply) {
        if (NoteIfRefused(reply)) return;
        _friendModel.virusRequiredGrade = reply.virusRequiredGrade;
        InitFrient(FriendsIn(reply), InvitationsIn(reply));
    }));
}

// An empty list leaves the one that is held.
void FriendUIController::InitFrient(const std::vector<FriendData>& friends,
                                    const std::vector<UserDetail>& invitations) {
    if (!friends.empty()) {
        _friendModel.InitFriendList(friends);
        FollowNewFriendList();
    }
    if (!invitations.empty()) {
        _friendModel.invitatUserDetails = invitations;
        RefreshApplicationList();
    }
    CheckApplicationTipsActive();
}

void FriendUIController::FollowNewFriendList() {
    std::erase_if(_receiveMsgDic, [this](int sender) { return !allFriends().contains(sender); });
    CheckChatTipsActive();
    if (!_friendPanel) return;
    RefreshFriendList(&FriendListUI::CreateFriendListCells, needNewlyCreateFriendCells);
    const int selected = _friendPanel->friendListUI().lastSelectedFriendNumberID();
    if (const auto shown = _friendModel.Find(selected))
        _friendChatUI->Init(shown);
    else if (selected != 0)
        CloseChatWith(selected);
}

void FriendUIController::RefreshFriendList(void (FriendListUI::*refresh)(), bool& whenShown) {
    if (_friendPanel && _friendPanel->friendListUI().running())
        (_friendPanel->friendListUI().*refresh)();
    else
        whenShown = true;
}

void FriendUIController::ChangeFriendState(int numberID, FriendState state) {
    if (!allFriends().contains(numberID)) return;
    if (state == FriendState::Offline) ReleaseInviteTimer(numberID);
    _friendModel.ChangeFriendState(numberID, state);
    RefreshFriendList(&FriendListUI::ChangeStateRefresh, changeStateRefreshFriendListUI);
}

void FriendUIController::AddFriend(const FriendData& added, bool isAgree) {
    if (!isAgree || allFriends().contains(added.numberID())) return;
    _friendModel.AddFriend(added);
    RefreshFriendList(&FriendListUI::AddFriendRefreshFriendListUI, addFriendRefreshFriendListUI);
}

void FriendUIController::SendDeleteFriend(int numberID, std::function<void()> onDeleted) {
    const auto onReply = [this, numberID, onDeleted](const auto& reply) {
        if (NoteIfRefused(reply)) return;
        DeleteFriend(numberID);
        onDeleted();
    };
    PomeloMsgSender::SendDeleteFriend(numberID, WhileAlive(this, onReply));
}

void FriendUIController::DeleteFriend(int numberID) {
    ZQLogger::LogError(LogModule::Friend, "deleteNumberID = ", numberID);
    _friendModel.DeleteFriend(numberID);
    ReadReceptedMsg(numberID);
    CloseChatWith(numberID);
    RefreshFriendList(&FriendListUI::DeleteFriendRefreshFriendListUI, deleteFriendRefreshFriendListUI);
}

void FriendUIController::CloseChatWith(int numberID) {
    if (_friendPanel && _friendPanel->friendListUI().lastSelectedFriendNumberID() == numberID)
        _friendPanel->CloseFriendChatUI();
}

// ---- Requests for friendship

void FriendUIController::SendAddFriend(int numberID, const std::function<void(const Protocol::PlainReply&)>& callback) {
    if (_friendModel.CheckIfFriendCountReachedUpper()) return NoteController::ShowNote(tooManyFriends);
    PomeloMsgSender::SendAddFriend(numberID, callback);
}

void FriendUIController::TellAddFriendResult(const Protocol::PlainReply& reply) {
    if (!NoteIfRefused(reply)) NoteController::ShowNote("IDS_Friend_Invite");
}

void FriendUIController::ReceieveFriendInvatation(const UserDetail& inviter) {
    _friendModel.invitatUserDetails.push_back(inviter);
    RefreshApplicationList();
    CheckApplicationTipsActive();
}

void FriendUIController::SendAgreeAddFriend(const UserDetail& inviter, bool isAgree) {
    if (isAgree && _friendModel.CheckIfFriendCountReachedUpper()) return NoteController::ShowNote(tooManyFriends);
    const auto onReply = [this, inviter, isAgree](const auto& reply) {
        if (NoteIfRefused(reply)) return;
        const FriendState state = reply.isOnline == 1 ? FriendState::Online : FriendState::Offline;
        AddFriend({inviter.numberID(), inviter.nickName(), inviter.portrait(), state}, isAgree);
        OnInvitationAnswered(inviter.numberID());
    };
    PomeloMsgSender::SendAgreeAddFriend(inviter.numberID(), isAgree, WhileAlive(this, onReply));
}

void FriendUIController::OnInvitationAnswered(int inviterNumberID) {
    _friendModel.RemoveFromInvitateUserDetails(inviterNumberID);
    RefreshApplicationList();
    CheckApplicationTipsActive();
}

void FriendUIController::RefreshApplicationList() {
    if (_addFriendUI && _addFriendUI->applicationListUI->running())
        _addFriendUI->applicationListUI->Refresh();
    else
        needRefreshApllicationList = true;
}

void FriendUIController::CheckApplicationTipsActive() {
    if (_friendPanel) _friendPanel->CheckApplicationTipsActive();
    if (_addFriendUI) _addFriendUI->CheckApplicationTipsActive();
    if (const auto hub = MainUIController::instance) hub->RefreshMainUI();
}

void FriendUIController::FindFriendByID(const std::string& text) {
    const auto onReply = [this](const auto& reply) {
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
    _friendChatUI = &_friendPanel->friendChatUI();
    _friendPanel->SetReturnBack12Visible(!_friendChatUI->focus(), _friendChatUI->focus());
    CheckChatTipsActive();
    _friendPanel->CheckApplicationTipsActive();
    _friendPanel->SwitchToogle();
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
    if (_friendModel.getRecommendFriendListDataSuccess) return OpenAddFriendPanel();
    PomeloMsgSender::SendGetRecommendFriendList(
        recommendedAtOnce, WhileAlive(this, [this](const auto& reply) {
            if (NoteIfRefused(reply)) return;
            _friendModel.getRecommendFriendListDataSuccess = true;
            _friendModel.recommendFriendList.clear();
            for (const auto& info : reply.friendList)
                _friendModel.recommendFriendList.emplace_back(info.nickname, info.numberID, info.portrait,
                                                              info.integral, info.grade);
            if (_friendPanel) OpenAddFriendPanel();  // not in a battle that has begun meanwhile
        }));
}

void FriendUIController::OpenAddFriendPanel() {
    if (!UIManager::OpenOrShow(_addFriendUI, FriendAsset(AddFriendPanel::ADD_FRIEND_PANEL_NAME))) return;
    _addFriendUI->CheckApplicationTipsActive();
    _addFriendUI->SwitchToogle();
}

}  // namespace ZQ
