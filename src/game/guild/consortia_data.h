/*
 * Holds a guild's summary, detail and members, and for the player's own guild also who is online.
 * Summary and members are filled by separate calls, so a guild may be known while its member map
 * is still empty.
 */
#pragma once
// What the client knows of guilds and their members.

#include <map>
#include <memory>
#include <string>
#include <vector>

namespace ZQ {

// A scoped enum is an int unless told otherwise, so these declarations are enough to store the
// values here.
enum class ConsortiaJoinLimitType;
enum class ConsortiaPosition;
enum class FriendState;
namespace Protocol {
struct UnionInfo;
struct UnionMembers;
}  // namespace Protocol

struct ConsortiaMemberData {
    explicit ConsortiaMemberData(const Protocol::UnionMembers& member);

    int numberID;
    std::string nickname;
    ConsortiaPosition position;
    FriendState onlineState;
    int rank;  // 0: none
    int donateCardCount;
    int integral;
    long long joinTime;  // ms since 1970; 0: unknown
    int weekDonateCardCount;
};

class ConsortiaData {
public:
    using Members = std::map<int, std::shared_ptr<ConsortiaMemberData>>;  // by number
    // The id of a record that stands for no guild; the constructor derives isJoined from it.
    static constexpr int noConsortia = -1;

    explicit ConsortiaData(int consortiaID);
    explicit ConsortiaData(const Protocol::UnionInfo& info);
    virtual ~ConsortiaData() = default;

    void SetInfo(const Protocol::UnionInfo& info);
    void SetConsortiaDetail(const Protocol::UnionInfo& info);
    void SetMembers(const std::vector<Protocol::UnionMembers>& list);
    int donationPerWeek() const;
    // Null for an unknown number. Do not keep the pointer: the record may go when the list is
    // replaced or the member removed.
    ConsortiaMemberData* FindMember(int numberID) const;

    int consortiaID;
    int portrait = 1;  // the logo
    std::string name;
    int memberCount = 0, maxMemberCount = 0;
    int intergration = 0;
    // Worked out in SetInfo only: 49 of 50 members gives true, 50 of 50 false.
    bool isCanJoin = false;
    bool isJoined;  // of the player's own record: there is a guild

    // The detail
    std::string chairmanName;
    ConsortiaJoinLimitType joinLimit{};
    int requestIntergration = 0;
    std::string announce;

    // Tells an empty list from one that has not come yet.
    bool getMemberSuccuss = false;
    Members consortiaMembersDic;
};

class MyConsortiaData : public ConsortiaData {
public:
    using ConsortiaData::ConsortiaData;

    void SetMyConsortiaConfig(const std::string& description, int portrait, ConsortiaJoinLimitType joinType,
                              int requestInternal);
    void SetMyConsortiaMembers(const std::vector<Protocol::UnionMembers>& list);
    void SetMemberState(int numberID, FriendState state);
    void RemoveMember(int numberID);

    Members onlineMemberDic, offlineMemberDic;  // the same records as in consortiaMembersDic
};

}  // namespace ZQ
