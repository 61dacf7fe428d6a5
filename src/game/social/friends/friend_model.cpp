/*
 * Keeps the friends as shared records under their numbers. A new list is built beside the old one
 * and then replaces it, so friends missing from it drop out.
 */
#include "game/social/friends/friend_model.h"

namespace ZQ {
std::shared_ptr<FriendData> FriendModel::Find(int numberID) const {
    const auto found = _allFriends.find(numberID);
    return found == _allFriends.end() ? nullptr : found->second;
}

// Records are kept: the chat and the window of a match hold them.
void FriendModel::InitFriendList(const std::vector<FriendData>& friends) {
    Friends listed;
    for (const FriendData& one : friends) {
        // Find still searches the old list, which stays whole until the loop has ended; a friend
        // held there brings his record along.
        auto& record = listed[one.numberID()] = Find(one.numberID());
        if (record)
            *record = one;
        else
            record = std::make_shared<FriendData>(one);
    }
    _allFriends = std::move(listed);
}

void FriendModel::RemoveFromInvitateUserDetails(int inviterNumberID) {
    std::erase_if(invitatUserDetails, [=](const UserDetail& inviter) { return inviter.numberID() == inviterNumberID; });
}

}  // namespace ZQ
