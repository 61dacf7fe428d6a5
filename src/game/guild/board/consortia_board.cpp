// The messages of the board: how they come and go, and what the player sends.

#include <algorithm>
#include <utility>

#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/guild/board/consortia_message_data.h"
#include "game/guild/board/message_list_ui.h"
#include "game/guild/consortia_helpers.h"
#include "game/guild/hub/consortia_ui.h"

namespace ZQ {
namespace {

// Only these kinds enter the time index in AddToAllConsortiaMessageDic, so an application or an
// invitation is not pushed out by newer chat.
bool CountsTowardsCap(ConsortiaMessageType type) {
    using enum ConsortiaMessageType;
    return type == ChatMessage || type == AddMember || type == MemberQuit;
}

}  // namespace

ConsortiaModel::Message ConsortiaModel::FindMessage(const std::string& msgID) const {
    const auto found = allConsortiaMessageDic.find(msgID);
    return found == allConsortiaMessageDic.end() ? nullptr : found->second;
}

void ConsortiaModel::AddToAllConsortiaMessageDic(const Message& message) {
    if (!message) return;
    // emplace keeps the entry already held under the same id, so a message that arrives twice is
    // stored once and the first copy stays.
    allConsortiaMessageDic.emplace(message->msgID, message);
    if (CountsTowardsCap(message->messageType)) needCheckOverStepMsgDic.emplace(message->sendTime, message);
}

void ConsortiaModel::AddNewMessage(const Message& message, int senderNumberID) {
    if (!message) return;
    AddToAllConsortiaMessageDic(message);
    controller.RefreshMessage(message->msgID, senderNumberID == Accout::numberID());
}

void ConsortiaModel::RemoveMessage(const std::string& msgID) {
    // Tells the window only when something was erased. An unknown id does nothing, which the
    // trimming by age relies on for messages that were removed earlier.
    if (allConsortiaMessageDic.erase(msgID)) controller.RefreshMessage(msgID);
}

void ConsortiaModel::HandleChatMsg(const Push& push) {
    AddNewMessage(ReadMessage<ChatMessageData>(push), push.senderNumberID);
}

void ConsortiaModel::HandleRecordSharing(const Push& push) {
    AddNewMessage(ReadMessage<RecordSharingMessageData>(push), push.senderNumberID);
}

// Stores one element of the history without telling the window, unlike AddNewMessage, so the
// redraw is left to whoever loads the history. Kinds without a case, such as GiveCard or the
// cancellations, are skipped.
void ConsortiaModel::GenerateMsg(const Push& element) {
    using enum ConsortiaMessageType;
    switch (static_cast<ConsortiaMessageType>(element.type)) {
        case ChatMessage:
            // One chat message in the history is enough to offer older pages;
            // SendGetMoreMsgHistory takes the offer back after the last page.
            ifShowGetMoreBtn = true;
            return AddToAllConsortiaMessageDic(ReadMessage<ChatMessageData>(element));
        case AddMember:
            return AddToAllConsortiaMessageDic(ReadMessage<AddMemberMessageData>(element));
        case MemberQuit:
            return AddToAllConsortiaMessageDic(ReadMessage<MemberQuitMessageData>(element));
        case ApplyJoin:
            return AddToAllConsortiaMessageDic(ReadMessage<ApplyJoinMessageData>(element));
        case UpdateMemberPosition:
            return AddToAllConsortiaMessageDic(ReadMessage<UpdateMemberPositionMessageData>(element));
        case RecordSharing:
            return AddToAllConsortiaMessageDic(ReadMessage<RecordSharingMessageData>(element));
        case FriendshipWar:
            return AddToAllConsortiaMessageDic(ReadMessage<FriendshipWarMessageData>(element));
        case BegCard:
            return GenerateBegCardMsg(element);
        default:
            return;
    }
}

void ConsortiaModel::AddOlderMessage(const Push& element) {
    const auto type = static_cast<ConsortiaMessageType>(element.type);
    Message message;
    if (type == ConsortiaMessageType::ChatMessage) message = ReadMessage<ChatMessageData>(element);
    if (type == ConsortiaMessageType::RecordSharing) message = ReadMessage<RecordSharingMessageData>(element);
    if (!message) return;
    needCheckOverStepMsgDic.emplace(message->sendTime, message);
    // Passing 0 instead of the real sender keeps the player's own old messages from counting as
    // own news.
    AddNewMessage(message, 0);
}

void ConsortiaModel::ReconnectGenerateHistoryMsg(const std::vector<Push>& history) {
    // Emptying the map first lets the history win: with A and B held and B and C in the history,
    // GenerateMsg stores the new B and C, and merge adds only A, as it skips ids already present.
    // Without the exchange, emplace would keep the old B.
    auto replayed = std::exchange(allConsortiaMessageDic, {});
    for (const Push& element : history) GenerateMsg(element);
    allConsortiaMessageDic.merge(replayed);  // those that came too late for the history
}

void ConsortiaModel::ClearMsgData() {
    allConsortiaMessageDic.clear();
    needCheckOverStepMsgDic.clear();
    ifShowGetMoreBtn = false;
}

void ConsortiaModel::CheckOverstep() {
    // The counter moves only while the index is above msgCountUpper. With an overstepLimit of 5,
    // four such calls return and the fifth removes five messages, so they go in batches and not
    // one by one.
    if (needCheckOverStepMsgDic.size() <= msgCountUpper || ++overstepCnt < overstepLimit) return;
    DeleteOverstepConsortiaMsg();
    overstepCnt = 0;
}

void ConsortiaModel::DeleteOverstepConsortiaMsg() {
    // Needs at least overstepLimit entries, because extract on the begin() of an empty map is
    // undefined. The extracted node keeps the message alive while RemoveMessage reads its id.
    for (int i = 0; i < overstepLimit; ++i) {
        const auto oldest = needCheckOverStepMsgDic.extract(needCheckOverStepMsgDic.begin());
        RemoveMessage(oldest.mapped()->msgID);
    }
}

void ConsortiaModel::AttempRemoveNoExistMemberConsortiaMsg() {
    // Erases directly and so tells the window nothing. A message whose person() is empty names no
    // member and stays.
    std::erase_if(allConsortiaMessageDic, [this](const auto& entry) {
        const std::optional<int> person = entry.second->person();
        return person && !FindMember(*person);
    });
}

std::string ConsortiaModel::GetMaxPageIndex() const {
    const TalkMessageData* oldest = nullptr;
    for (const auto& [msgID, message] : allConsortiaMessageDic) {
        const auto* talk = dynamic_cast<const TalkMessageData*>(message.get());
        // Compares sendTime, as the map is keyed by id. The page index of the oldest talk is the
        // point from which the next older page is requested.
        if (talk && (!oldest || talk->sendTime < oldest->sendTime)) oldest = talk;
    }
    return oldest ? oldest->pageIndex : std::string();
}

bool ConsortiaModel::CheckIsRecordShared(int recordID) const {
    return std::ranges::any_of(allConsortiaMessageDic, [=](const auto& entry) {
        const auto* shared = dynamic_cast<const RecordSharingMessageData*>(entry.second.get());
        return shared && shared->history->recordId == recordID;
    });
}

// ---- Requests

void ConsortiaController::SendConsortiaChatMessage(const std::string& text, Action completion) {
    PomeloMsgSender::SendConcortiaChatMessage(text, 0, OnReply(this, [completion](const auto&) { completion(); }));
}

void ConsortiaController::SendConsortiaShareRecord(int recordID) {
    if (!consortiaModel.isJoined()) return NoteController::ShowNote("IDS_Union_Needed");
    if (consortiaModel.CheckIsRecordShared(recordID))
        return NoteController::ShowNote(Constant::CONSORTIA_Already_Share_Record);
    const auto shared = [](const auto&) { NoteController::ShowNote(Constant::CONSORTIA_RECORD_SHARE_SUCCESS); };
    PomeloMsgSender::SendConsortiaShareRecord(recordID, OnReply(this, shared));
}

void ConsortiaController::SendHandleApplyJoinMsg(int isAgree, int applicantNumberID, const std::string& msgID) {
    const auto answered = [this, isAgree, applicantNumberID](const auto&, const std::string& application) {
        const MyConsortiaData& guild = *consortiaModel.myConsortiaData;
        // The push that brings the new member may come behind this reply.
        const auto members = guild.consortiaMembersDic.size() + !guild.consortiaMembersDic.contains(applicantNumberID);
        // In a guild of 50 with 49 members the applicant counts as one more, giving 50, and the
        // note is shown; if the push came first, the applicant is already among the 50 and adds 0.
        // cmp_greater_equal compares by value, whatever the signedness of the two types.
        if (isAgree == 1 && std::cmp_greater_equal(members, guild.maxMemberCount))
            NoteController::ShowNote(Constant::CONSORTIA_MEMBER_COUNT_REACHED_MAX);
        consortiaModel.RemoveMessage(application);
    };
    PomeloMsgSender::SendHandleApplyJoinMsg(isAgree, applicantNumberID, msgID, OnReply(this, answered));
}

void ConsortiaController::SendGetMoreMsgHistory() {
    const auto takeIn = [this](const UnionReply::GetChatHistory& reply) {
        // A reply without a list changes nothing, not even the offer of older messages.
        if (!reply.unionMsgList.present()) return;
        for (const auto& element : reply.unionMsgList) consortiaModel.AddOlderMessage(element);
        // Fewer than asked for means the end: 13 of 20 is the last page, while a full 20 keeps the
        // button, even if the next page turns out empty.
        const bool isLastPage = std::cmp_less(reply.unionMsgList.size(), getChatCount);
        consortiaModel.ifShowGetMoreBtn = !isLastPage;
        RefreshBoard();
        NoteController::ShowNote(isLastPage ? Constant::NO_MORE_MESSAGE : Constant::GET_MORE_MSG_SUCCESS);
    };
    PomeloMsgSender::SendGetMoreMsgHistory(consortiaModel.GetMaxPageIndex(), getChatCount, OnReply(this, takeIn));
}

// ---- Telling the window

MessageListUI* ConsortiaController::board() const { return _consortiaUI ? _consortiaUI->messageListUI.get() : nullptr; }

MessageListUI* ConsortiaController::shownBoard() const { return board() && board()->running() ? board() : nullptr; }

float ConsortiaController::cellSpace() const { return _consortiaUI ? _consortiaUI->cellSpace : 50; }
float ConsortiaController::labelSpace() const { return _consortiaUI ? _consortiaUI->labelSpace : 8; }

void ConsortiaController::RefreshBoard() {
    // Also reaches a board that exists but is not running, whereas RefreshMessage needs a running
    // one.
    if (board()) board()->DataChanged();
}

void ConsortiaController::RefreshMessage(const std::string& msgID, bool isOwnNews) {
    if (shownBoard()) shownBoard()->FollowMessage(msgID, isOwnNews);
}

void ConsortiaController::SetRefreshRecvNewMsgUI() {
    if (shownBoard())
        ReadRecvedNewMsg();
    else if (const auto hub = MainUIController::instance)
        hub->RefreshMainUI();
}

}  // namespace ZQ
