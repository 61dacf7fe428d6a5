// The friend controller's share of the private chat.

#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/social/chat/friend_chat_ui.h"
#include "game/social/friend_ui_controller.h"
#include "game/social/friends/friend_cell.h"
#include "game/social/friends/friend_panel.h"
#include "game/social/sensitive_msg_helper.h"
#include "game/social/social_helpers.h"
#include "net/messages/friend.h"

namespace ZQ {

std::string FriendUIController::GenerateID(const std::string& a, const std::string& b) { return a < b ? a + b : b + a; }

void FriendUIController::ShowFriendChatUI(const std::shared_ptr<FriendData>& shown) {
    if (!_friendPanel) return;
    _friendPanel->PlayChatShowUpAnimation();
    _friendPanel->SetReturnBack12Visible(false, true);
    _friendChatUI->ShowUI(true);
    _friendChatUI->Init(shown);
}

void FriendUIController::SendChatMsg(const std::string& text, int friendNumberID) {
    PomeloMsgSender::SendChatMsg(text, friendNumberID, [](const auto& reply) { NoteIfRefused(reply); });
}

const std::vector<ChatMsg>& FriendUIController::GetHistoryList(int friendNumberID) const {
    return _chatModel.GetHistory(friendNumberID);
}

void FriendUIController::Chat(int from, int to, std::string text) {
    SensitiveMsgHelper::CheckStrIsSensitive(text);
    const int other = from == Accout::numberID() ? to : from;
    const ChatMsg& line = _chatModel.Chat(other, {from, to, std::move(text)});
    if (_friendChatUI && _friendChatUI->IsTalkingTo(other)) return _friendChatUI->ShowChatMsg(line);
    needRefreshChatList = true;
    _receiveMsgDic.insert(other);
    RefreshReceiveChatFriendTips(other);
}

void FriendUIController::ReadReceptedMsg(int numberID) {
    _receiveMsgDic.erase(numberID);
    RefreshReceiveChatFriendTips(numberID);
}

void FriendUIController::RefreshReceiveChatFriendTips(int numberID) {
    const auto cell = chatFriendDic.find(numberID);
    if (cell != chatFriendDic.end() && cell->second) cell->second->SetNewTipsActive(CheckIfHasUnReadMsg(numberID));
    CheckChatTipsActive();
}

void FriendUIController::CheckChatTipsActive() {
    if (_friendPanel) _friendPanel->CheckFriendListTipsActive();
    if (const auto hub = MainUIController::instance) hub->RefreshMainUI();
}

}  // namespace ZQ
