// The friend controller's share of the private chat.

#include "game/account/accout.h"
#include "game/core/on_reply.h"
#include "game/social/chat/friend_chat_ui.h"
#include "game/social/friend_ui_controller.h"
#include "game/social/friends/friend_cell.h"
#include "game/social/friends/friend_panel.h"
#include "game/social/sensitive_msg_helper.h"
#include "game/social/social_helpers.h"
#include "net/messages/friend.h"

namespace ZQ {

// Both players get the same result whichever number comes first. The comparison is one of text:
// "12" sorts before "7", so both orders give "127".
std::string FriendUIController::GenerateID(const std::string& a, const std::string& b) { return a < b ? a + b : b + a; }

void FriendUIController::ShowFriendChatUI(const std::shared_ptr<FriendData>& shown) {
    if (!_friendPanel) return;
    _friendPanel->PlayChatShowUpAnimation();
    _friendChatUI->ShowUI(true);
    _friendChatUI->Init(shown);
}

void FriendUIController::SendChatMsg(const std::string& text, int friendNumberID, const std::function<void()>& onLost) {
    // The player's own line enters the history when the reply comes, so a lost message leaves no
    // line behind.
    const auto onReply = [this, text, friendNumberID](const auto&) { Chat(Accout::numberID(), friendNumberID, text); };
    PomeloMsgSender::SendChatMsg(text, friendNumberID, OnReply(this, onReply, onLost)).OnLost([onLost] {
        NoteController::ShowNote("IDS_Message_Lost");
        onLost();
    });
}

const std::vector<ChatMsg>& FriendUIController::GetHistoryList(int friendNumberID) const {
    return _chatModel.GetHistory(friendNumberID);
}

void FriendUIController::Chat(int from, int to, std::string text) {
    // Done before the text is moved into the history, so the record and the window get the text as
    // this call leaves it.
    SensitiveMsgHelper::CheckStrIsSensitive(text);
    // If the player is 5, a line from 5 to 8 and one from 8 to 5 both go under 8.
    const int other = from == Accout::numberID() ? to : from;
    const ChatMsg& line = _chatModel.Chat(other, {from, to, std::move(text)});
    if (_friendChatUI && _friendChatUI->IsTalkingTo(other)) return _friendChatUI->ShowChatMsg(line);
    // A line that was drawn at once never gets here, and the player's own lines leave no unread
    // mark.
    if (from == other) _receiveMsgDic.insert(other);
    Refresh();
}

void FriendUIController::ReadReceptedMsg(int numberID) {
    _receiveMsgDic.erase(numberID);
    Refresh();
}

}  // namespace ZQ
