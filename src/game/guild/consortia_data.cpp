/*
 * Copies guild and member records out of server messages and keeps the player's own guild split
 * into online and offline members. A full list replaces the members and rebuilds the split; later
 * changes of one member go through SetMemberState and RemoveMember, which keep the maps in step.
 * The maps share the member objects, so a changed record shows in each.
 */
#include "game/guild/consortia_data.h"

#include "base/text.h"
#include "base/zq_logger.h"
#include "net/messages/friend.h"
#include "net/messages/guild.h"

namespace ZQ {

ConsortiaMemberData::ConsortiaMemberData(const Protocol::UnionMembers& member)
    : numberID(member.numberID),
      nickname(member.nickname),
      position(static_cast<ConsortiaPosition>(member.position)),
      onlineState(static_cast<FriendState>(member.onlineState)),
      rank(member.rank),
      donateCardCount(member.donateCardCount),
      integral(member.integral),
      joinTime(ParseNumber<long long>(member.joinTime).value_or(0)),
      weekDonateCardCount(member.weekDonateCardCount) {}

ConsortiaData::ConsortiaData(int consortiaID) : consortiaID(consortiaID), isJoined(consortiaID != noConsortia) {}

// Delegates so that isJoined follows from the id. A record without a guild's id is logged, but
// filled in all the same.
ConsortiaData::ConsortiaData(const Protocol::UnionInfo& info) : ConsortiaData(info.unionID) {
    if (!isJoined) ZQLogger::LogError(LogModule::Debug, "consortiaID Error");
    SetInfo(info);
}

void ConsortiaData::SetInfo(const Protocol::UnionInfo& info) {
    portrait = info.portrait;
    name = info.unionNickname;
    memberCount = info.peopleCount;
    maxMemberCount = info.maxPeopleCount;
    intergration = info.totalIntegral;
    isCanJoin = memberCount < maxMemberCount;
    SetConsortiaDetail(info);
}

void ConsortiaData::SetConsortiaDetail(const Protocol::UnionInfo& info) {
    chairmanName = info.bossName;
    joinLimit = static_cast<ConsortiaJoinLimitType>(info.joinType);
    requestIntergration = info.requestIntegral;
    announce = info.description;
}

// Gives 0 until the members have been set.
int ConsortiaData::donationPerWeek() const {
    int sum = 0;
    for (const auto& [numberID, member] : consortiaMembersDic) sum += member->weekDonateCardCount;
    return sum;
}

ConsortiaMemberData* ConsortiaData::FindMember(int numberID) const {
    const auto found = consortiaMembersDic.find(numberID);
    return found == consortiaMembersDic.end() ? nullptr : found->second.get();
}

// Clearing first drops those who are missing from the new list. If a number comes twice, the later
// record wins.
void ConsortiaData::SetMembers(const std::vector<Protocol::UnionMembers>& list) {
    consortiaMembersDic.clear();
    for (const auto& member : list)
        consortiaMembersDic[member.numberID] = std::make_shared<ConsortiaMemberData>(member);
    getMemberSuccuss = true;
}

void MyConsortiaData::SetMyConsortiaConfig(const std::string& description, int portrait,
                                           ConsortiaJoinLimitType joinType, int requestInternal) {
    announce = description;
    this->portrait = portrait;
    joinLimit = joinType;
    requestIntergration = requestInternal;
}

// Both halves are emptied first, because SetMemberState only moves members of the new list and
// would leave those who are gone.
void MyConsortiaData::SetMyConsortiaMembers(const std::vector<Protocol::UnionMembers>& list) {
    SetMembers(list);
    onlineMemberDic.clear();
    offlineMemberDic.clear();
    for (const auto& [numberID, member] : consortiaMembersDic) SetMemberState(numberID, member->onlineState);
}

// Unknown numbers are ignored. Every state but Offline counts as online, and repeating a state
// changes nothing, since insert keeps an existing entry.
void MyConsortiaData::SetMemberState(int numberID, FriendState state) {
    const auto found = consortiaMembersDic.find(numberID);
    if (found == consortiaMembersDic.end()) return;
    found->second->onlineState = state;
    const bool offline = state == FriendState::Offline;
    (offline ? offlineMemberDic : onlineMemberDic).insert(*found);
    (offline ? onlineMemberDic : offlineMemberDic).erase(numberID);
}

void MyConsortiaData::RemoveMember(int numberID) {
    consortiaMembersDic.erase(numberID);
    onlineMemberDic.erase(numberID);
    offlineMemberDic.erase(numberID);
}

}  // namespace ZQ
