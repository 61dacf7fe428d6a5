#pragma once
#include <memory>
#include <vector>

#include "base/ordered_map.h"
#include "game/profile/user_detail.h"
#include "game/social/friend_data.h"

namespace ZQ {

class FriendModel {
public:
    using Friends = OrderedMap<int, std::shared_ptr<FriendData>>;
    static constexpr std::size_t friendMaxCount = 100;

    const Friends& allFriends() const { return _allFriends; }
    std::shared_ptr<FriendData> Find(int numberID) const;  // or none
    bool CheckIfFriendCountReachedUpper() const { return _allFriends.size() >= friendMaxCount; }

    void InitFriendList(const std::vector<FriendData>& friends);
    void AddFriend(const FriendData& added) { _allFriends[added.numberID()] = std::make_shared<FriendData>(added); }
    void DeleteFriend(int numberID) { _allFriends.erase(numberID); }

    void RemoveFromInvitateUserDetails(int inviterNumberID);

    int virusRequiredGrade = 0;                  // from this grade on players recruit others
    std::vector<UserDetail> invitatUserDetails;  // who asks to be a friend
    std::vector<UserDetail> recommendFriendList;
    // Who has invited to a battle while the player was away from the main screen, and in which login: the server
    // withdraws an invitation with the connection. 0: nobody.
    int pendingInviter = 0, pendingInvitersLogin = 0;

private:
    Friends _allFriends;
};

}  // namespace ZQ
