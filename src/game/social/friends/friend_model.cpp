#include "game/social/friends/friend_model.h"

namespace ZQ {
namespace {

void NoteOnce(std::vector<int>& numbers, int numberID) {
    if (std::ranges::find(numbers, numberID) == numbers.end()) numbers.push_back(numberID);
}

}  // namespace

std::shared_ptr<FriendData> FriendModel::Find(int numberID) const {
    const auto found = _allFriends.find(numberID);
    return found == _allFriends.end() ? nullptr : found->second;
}

void FriendModel::InitFriendList(const std::vector<FriendData>& friends) {
    _allFriends.clear();
    for (const FriendData& listed : friends) _allFriends[listed.numberID()] = std::make_shared<FriendData>(listed);
}

void FriendModel::ChangeFriendState(int numberID, FriendState state) {
    if (const auto changed = Find(numberID)) changed->ChangeState(state);
    NoteOnce(needRefreshChangeStateDic, numberID);
}

void FriendModel::AddFriend(const FriendData& added) {
    _allFriends[added.numberID()] = std::make_shared<FriendData>(added);
    NoteOnce(addFriendDic, added.numberID());
}

void FriendModel::DeleteFriend(int numberID) {
    _allFriends.erase(numberID);
    NoteOnce(deleteFriendList, numberID);
}

void FriendModel::RemoveFromInvitateUserDetails(int inviterNumberID) {
    std::erase_if(invitatUserDetails, [=](const UserDetail& inviter) { return inviter.numberID() == inviterNumberID; });
}

void FriendModel::PushToPendingFriendBattleInvitationList(int numberID) {
    NoteOnce(pendingFriendBattleInvitationList, numberID);
}

void FriendModel::AttempRemovePendingFriendNumberIDFromList() {
    auto& pending = pendingFriendBattleInvitationList;
    if (!pending.empty()) pending.erase(pending.begin());
}

}  // namespace ZQ
