/*
 * Turns pushes into typed messages for the board. The base constructor works out kind, id and
 * time; the subclasses then read content, options and detail, each in its own way. Ids are built
 * so that a later push about a card request or an invitation finds the message it concerns.
 */
#include "game/guild/board/consortia_message_data.h"

#include <algorithm>

#include "base/json.h"
#include "base/text.h"
#include "data/constant.h"
#include "game/account/accout.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {
namespace {

using Protocol::UnionMessage;

// Text that is not a number reads as 0, so a missing field does not fail.
int NumberIn(const std::string& text) { return ParseNumber<int>(text).value_or(0); }

std::string KeyOf(const UnionMessage& message) {
    using enum ConsortiaMessageType;
    switch (static_cast<ConsortiaMessageType>(message.type)) {
        case ChatMessage:
        case RecordSharing:
            // Sender and time together tell apart several messages by one person: sender 12 at
            // 3400 gives "12_3400".
            return Str(message.senderNumberID, '_', message.sendTime);
        case AddMember:
        case MemberQuit:
        case UpdateMemberPosition:
            // For these kinds content holds the number of the member concerned, who need not be
            // the sender.
            return Str(message.content, '_', message.sendTime);
        case ApplyJoin:
            // No time in the id: a second application by the same person falls on the first.
            return message.content;
        case BegCard:
        case CancleBegCard:
            return ConsortiaMessageData::GenerateCardConsortiaID(message.senderNumberID);
        case GiveCard:
            // A gift is addressed to the one who asked, so receiver 12 gives the id of the request
            // sent by 12.
            return ConsortiaMessageData::GenerateCardConsortiaID(message.receiverNumberID);
        case FriendshipWar:
        case CancleFriendshipWar:
            return ConsortiaMessageData::GenerateFriendshipWarConsortiaID(message.senderNumberID);
        case UpdateFriendshipWarState:
            // content holds the inviter's number, which gives the id of the invitation to update.
            return Str(message.content, '_', Constant::FRIEND_SHIP_WAR_IDENTIFY);
        default:
            return {};
    }
}

long long TimeOf(const UnionMessage& message) {
    const auto type = static_cast<ConsortiaMessageType>(message.type);
    // Cancellations serve to name what is to be removed, so whatever time they carry is ignored.
    if (type == ConsortiaMessageType::CancleBegCard || type == ConsortiaMessageType::CancleFriendshipWar) return 0;
    // An unreadable or negative time becomes 0.
    return std::max(0LL, ParseNumber<long long>(message.sendTime).value_or(0));
}

}  // namespace

ConsortiaMessageData::ConsortiaMessageData(const UnionMessage& message)
    : messageType(static_cast<ConsortiaMessageType>(message.type)), msgID(KeyOf(message)), sendTime(TimeOf(message)) {}

std::string ConsortiaMessageData::GenerateConsortiaID(int numberID, std::string_view identify) {
    return Str(numberID, '_', identify);
}

std::string ConsortiaMessageData::GenerateCardConsortiaID(int numberID) {
    return GenerateConsortiaID(numberID, Constant::CARD_IDENTIFY);
}

std::string ConsortiaMessageData::GenerateFriendshipWarConsortiaID(int numberID) {
    return GenerateConsortiaID(numberID, Constant::FRIEND_SHIP_WAR_IDENTIFY);
}

// The difference is in milliseconds and the division drops the rest: 5400 apart is an age of 5
// seconds.
long long ConsortiaMessageData::age() const { return (SceneServerTimeMgr::instance->serverTime() - sendTime) / 1000; }

// detail carries the page index that GetMaxPageIndex later picks out for the request for older
// talk.
TalkMessageData::TalkMessageData(const UnionMessage& message)
    : ConsortiaMessageData(message), sendNumberID(message.senderNumberID), pageIndex(message.detail) {}

ChatMessageData::ChatMessageData(const UnionMessage& message)
    : TalkMessageData(message), chatMessage(message.content) {}

RecordSharingMessageData::RecordSharingMessageData(const UnionMessage& message)
    : TalkMessageData(message), history(FromJson<Protocol::HistoryForShare>(message.content)) {}

AddMemberMessageData::AddMemberMessageData(const UnionMessage& message)
    : ConsortiaMessageData(message),
      newMemberNumberID(NumberIn(message.content)),
      memberData(FromJson<Protocol::MemberData>(message.options)) {}

MemberQuitMessageData::MemberQuitMessageData(const UnionMessage& message)
    : ConsortiaMessageData(message), delMemberNumberID(NumberIn(message.content)), nickName(message.options) {}

ApplyJoinMessageData::ApplyJoinMessageData(const UnionMessage& message)
    : ConsortiaMessageData(message),
      applyNumberID(NumberIn(message.content)),
      nickName(message.options),
      intergration(NumberIn(message.detail)) {}

UpdateMemberPositionMessageData::UpdateMemberPositionMessageData(const UnionMessage& message)
    : ConsortiaMessageData(message),
      updateNumberID(NumberIn(message.content)),
      nickName(message.options),
      position(static_cast<ConsortiaPosition>(std::max(0, NumberIn(message.detail)))) {}

BegCardMessageData::BegCardMessageData(const UnionMessage& message)
    : ConsortiaMessageData(message), senderNumberID(message.senderNumberID), curretnCount(NumberIn(message.options)) {
    const auto beg = FromJson<Protocol::BegCardJson>(message.content);
    // An empty detail is read as an empty object, so a request to which nobody has given yet does
    // not become unreadable.
    const auto given = FromJson<decltype(allMemberGivenDic)>(message.detail.empty() ? "{}" : message.detail);
    _readable = beg && given;
    // Both parts must parse; otherwise the card fields keep their defaults and _readable is false.
    if (!_readable) return;
    cid = beg->cid;
    expectedCount = beg->expectedCount;
    allMemberGivenDic = *given;
    // The keys are text, so the player's number is turned into a string for the lookup; with no
    // entry thisMsgGivenCount keeps its default.
    if (const auto own = given->find(Str(Accout::numberID())); own != given->end()) thisMsgGivenCount = own->second;
}

GiveCardMessageData::GiveCardMessageData(const UnionMessage& message)
    : ConsortiaMessageData(message),
      sendNumberID(message.senderNumberID),
      recvNumberID(message.receiverNumberID),
      cid(NumberIn(message.content)),
      donatCount(NumberIn(message.options)) {}

FriendshipWarMessageData::FriendshipWarMessageData(const UnionMessage& message)
    : ConsortiaMessageData(message),
      gameInvitationData(FromJson<Protocol::GameInvitationData>(message.content)),
      senderNumberID(message.senderNumberID) {}

// Call it only on a message whose invitation could be read, since gameInvitationData is
// dereferenced here.
ConsortiaFriendshipWarState FriendshipWarMessageData::state() const {
    return static_cast<ConsortiaFriendshipWarState>(gameInvitationData->invitationState);
}

CancleFriendshipWarMsgData::CancleFriendshipWarMsgData(const UnionMessage& message)
    : ConsortiaMessageData(message), cancleNumberID(message.senderNumberID) {}

// The sender is not used: content names the inviter, options the state and detail the accepter,
// who is 0 when none is named.
UpdateFriendshipWarMsgData::UpdateFriendshipWarMsgData(const UnionMessage& message)
    : ConsortiaMessageData(message),
      inviterNumberID(NumberIn(message.content)),
      friendWarState(static_cast<ConsortiaFriendshipWarState>(std::max(0, NumberIn(message.options)))),
      accepterNumberID(NumberIn(message.detail)) {}

}  // namespace ZQ
