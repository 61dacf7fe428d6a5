/*
 * Turns messages of the guild board into typed records that the cells read. The base holds what
 * they have in common, a type, an id and a send time, all fixed at construction; a derived
 * record's constructor adds the fields of its kind. Some parts may fail to parse, and ReadMessage
 * is the gate for that: it builds the record, asks readable() and gives null for a damaged one.
 * Code that gets its records from there may therefore dereference the optional that readable()
 * checks.
 */
#pragma once
// The records of the board's messages.

#include <map>
#include <memory>
#include <optional>
#include <string>

#include "net/messages/guild.h"

namespace ZQ {

struct ConsortiaMessageData {
    explicit ConsortiaMessageData(const Protocol::UnionMessage& message);
    virtual ~ConsortiaMessageData() = default;

    // A player has one beg and one invitation at a time; gifts, cancels and new states find them by these keys.
    static std::string GenerateConsortiaID(int numberID, std::string_view identify);
    static std::string GenerateCardConsortiaID(int numberID);
    static std::string GenerateFriendshipWarConsortiaID(int numberID);

    // The member with whom it leaves the board, if there is one.
    virtual std::optional<int> person() const { return std::nullopt; }
    virtual bool readable() const { return true; }  // false: its JSON is damaged
    long long age() const;                          // seconds

    // The board picks the cell by this value, and the cell then reads the record as the matching
    // derived type, so value and class must agree.
    const ConsortiaMessageType messageType;
    const std::string msgID;
    // Also tells a new beg or invitation from an older one with the same id: the board replaces
    // the cell when this differs.
    const long long sendTime;  // ms since 1970
};

// None when it cannot be read.
template <class Record>
std::shared_ptr<Record> ReadMessage(const Protocol::UnionMessage& message) {
    // The record is complete before it is asked, because the derived constructor settles what
    // readable() looks at.
    auto record = std::make_shared<Record>(message);
    return record->readable() ? record : nullptr;
}

// What members say and show, and what the history is paged by.
struct TalkMessageData : ConsortiaMessageData {
    explicit TalkMessageData(const Protocol::UnionMessage& message);
    // Inherited by chat and shared battles alike, so both are tied to their sender.
    std::optional<int> person() const override { return sendNumberID; }

    int sendNumberID;
    std::string pageIndex;
};

struct ChatMessageData : TalkMessageData {
    explicit ChatMessageData(const Protocol::UnionMessage& message);

    std::string chatMessage;
};

struct RecordSharingMessageData : TalkMessageData {
    explicit RecordSharingMessageData(const Protocol::UnionMessage& message);
    // The sharing cell dereferences history without a check and relies on this.
    bool readable() const override { return history.has_value(); }

    std::optional<Protocol::HistoryForShare> history;
};

struct AddMemberMessageData : ConsortiaMessageData {
    explicit AddMemberMessageData(const Protocol::UnionMessage& message);
    // The join line takes the nickname from memberData unchecked, so a record without it must not
    // pass.
    bool readable() const override { return memberData.has_value(); }

    int newMemberNumberID;
    std::optional<Protocol::MemberData> memberData;
};

struct MemberQuitMessageData : ConsortiaMessageData {
    explicit MemberQuitMessageData(const Protocol::UnionMessage& message);

    int delMemberNumberID;
    // The quit line is written from this name, without a lookup among the members.
    std::string nickName;
};

struct ApplyJoinMessageData : ConsortiaMessageData {
    explicit ApplyJoinMessageData(const Protocol::UnionMessage& message);

    int applyNumberID;
    std::string nickName;
    int intergration;
};

struct UpdateMemberPositionMessageData : ConsortiaMessageData {
    explicit UpdateMemberPositionMessageData(const Protocol::UnionMessage& message);

    int updateNumberID;
    std::string nickName;
    ConsortiaPosition position;
};

struct BegCardMessageData : ConsortiaMessageData {
    explicit BegCardMessageData(const Protocol::UnionMessage& message);
    std::optional<int> person() const override { return senderNumberID; }
    bool readable() const override { return _readable; }
    // With 10 wanted and 7 given it is 3. It is not clamped, so it falls below zero if more was
    // given than wanted.
    int missing() const { return expectedCount - curretnCount; }

    int senderNumberID;
    int cid = 0, expectedCount = 0;
    int curretnCount;                              // given by all members
    int thisMsgGivenCount = 0;                     // by the player
    std::map<std::string, int> allMemberGivenDic;  // as it was sent

private:
    // Stays false unless the constructor sets it, so a beg counts as damaged until it has been
    // read.
    bool _readable = false;
};

struct GiveCardMessageData : ConsortiaMessageData {
    explicit GiveCardMessageData(const Protocol::UnionMessage& message);

    int sendNumberID, recvNumberID;
    int cid, donatCount;
};

// Has no fields of its own: type, id and time are all it carries.
struct CancleBegCardMessageData : ConsortiaMessageData {
    using ConsortiaMessageData::ConsortiaMessageData;
};

struct FriendshipWarMessageData : ConsortiaMessageData {
    explicit FriendshipWarMessageData(const Protocol::UnionMessage& message);
    std::optional<int> person() const override { return senderNumberID; }
    bool readable() const override { return gameInvitationData.has_value(); }
    ConsortiaFriendshipWarState state() const;

    // Members are initialised in the order of declaration, so senderNumberID may be derived from
    // this one, but not the other way round.
    std::optional<Protocol::GameInvitationData> gameInvitationData;
    int senderNumberID;
};

struct CancleFriendshipWarMsgData : ConsortiaMessageData {
    explicit CancleFriendshipWarMsgData(const Protocol::UnionMessage& message);

    int cancleNumberID;
};

struct UpdateFriendshipWarMsgData : ConsortiaMessageData {
    explicit UpdateFriendshipWarMsgData(const Protocol::UnionMessage& message);

    int inviterNumberID;
    ConsortiaFriendshipWarState friendWarState;
    int accepterNumberID;
};

}  // namespace ZQ
