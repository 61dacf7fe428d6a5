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
    void ChangeFriendState(int numberID, FriendState state);
    void AddFriend(const FriendData& added);
    void DeleteFriend(int numberID);

    void RemoveFromInvitateUserDetails(int inviterNumberID);
    void PushToPendingFriendBattleInvitationList(int numberID);
    void AttempRemovePendingFriendNumberIDFromList();  // the oldest

    int virusRequiredGrade = 0;                  // from this grade on players recruit others
    std::vector<UserDetail> invitatUserDetails;  // who asks to be a friend
    std::vector<UserDetail> recommendFriendList;
    bool getRecommendFriendListDataSuccess = false;
    std::vector<int> pendingFriendBattleInvitationList;  // inviters who found the player away from the main screen

    // Whose rows are out of date. The list makes them agree with what is held by then.
    std::vector<int> needRefreshChangeStateDic, addFriendDic, deleteFriendList;

private:
    Friends _allFriends;
};

}  // namespace ZQ
