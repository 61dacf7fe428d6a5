#pragma once
#include <functional>
#include <map>
#include <set>
#include <string>

#include "engine/routine.h"
#include "game/core/ui/base_ui_controller.h"
#include "game/social/chat/chat_model.h"
#include "game/social/friend_war_type.h"
#include "game/social/friends/friend_model.h"

namespace ZQ {

class AccurateTimer;
class AddFriendPanel;
class FriendCell;
class FriendChatUI;
class FriendConfirmUI;
class FriendListUI;
class FriendMatchUI;
class FriendPanel;
namespace Protocol {
struct PlainReply;
}

// The tab of the friend panel: the list or the world chat; Default until the panel has been shown.
enum class FriendToogleState { FriendListToogle, ConsortiaToogle, Default };

// Friends, their requests, their chat and their friendly matches. The last two have their source files in chat/ and
// match/.
class FriendUIController : public BaseUIController {
public:
    static inline std::shared_ptr<FriendUIController> instance;

    void RequestFirstData() override { SendServerInitFriendsList(); }
    void Clear(bool clearInstance) override;

    // The list
    void SendServerInitFriendsList();
    FriendModel& friendModel() { return _friendModel; }
    const FriendModel::Friends& allFriends() const { return _friendModel.allFriends(); }
    int virusRequiredGrade() const { return _friendModel.virusRequiredGrade; }
    void ChangeFriendState(int numberID, FriendState state);
    void AddFriend(const FriendData& added, bool isAgree);
    void DeleteFriend(int numberID);
    void SendDeleteFriend(int numberID);

    // Requests for friendship. At the limit of friends nothing is sent, and the callback never runs.
    void SendAddFriend(int numberID, const std::function<void(const Protocol::PlainReply&)>& callback);
    static void TellAddFriendResult(const Protocol::PlainReply& reply);
    void ReceieveFriendInvatation(const UserDetail& inviter);
    void SendAgreeAddFriend(const UserDetail& inviter, bool isAgree);
    const std::vector<UserDetail>& invitatUserDetail() const { return _friendModel.invitatUserDetails; }
    bool CheckIsInvitationMsg() const { return !invitatUserDetail().empty(); }
    void FindFriendByID(const std::string& text);

    // Windows
    void OpenFriendUI();
    FriendPanel* friendPanel() const;
    void AttempOpenAddFriendUI();
    void OpenFriendConfirmUI(int numberID);
    void RefreshFriendOnlineCount(std::size_t onlineCount, std::size_t totalCount);

    // Private chat
    static std::string GenerateID(const std::string& a, const std::string& b);  // names a conversation, not uniquely
    void ShowFriendChatUI(const std::shared_ptr<FriendData>& shown);
    void SendChatMsg(const std::string& text, int friendNumberID, const std::function<void()>& onLost);
    void Chat(int from, int to, std::string text);
    const std::vector<ChatMsg>& GetHistoryList(int friendNumberID) const;
    bool CheckIsChatMsgListUnread() const { return !_receiveMsgDic.empty(); }
    bool CheckIfHasUnReadMsg(int numberID) const { return _receiveMsgDic.contains(numberID); }
    void ReadReceptedMsg(int numberID);

    // Friendly matches
    void SendFriendGameInvitation(int gameMode, int targetNumberID);
    void SendCancelInviteGame();
    void SendReplyGameInvitation(int accept, int inviterNumberID);
    void ReceiveFriendMatch(int inviterNumberID, FriendBattleInviteType inviteType);
    void ReceiveCancleFriendGameInvitation();
    void CheckPendingFriendBattleInvitation();  // those that came while the main screen was away
    void OnMatched();
    void SetWaitTime(float seconds);
    void CloseFriendMatchUI();
    // After an invitation that came to nothing the same friend cannot be invited for a while.
    void HoldInviteTime();
    const AccurateTimer* FindInviteTimer(int numberID) const;
    void ReleaseInviteTimer(int numberID);

    FriendToogleState friendToogleState = FriendToogleState::Default;
    std::map<int, engine::Ref<FriendCell>> chatFriendDic;  // the list keeps it

private:
    void Refresh();  // all windows, and the dots
    void OnInvitationAnswered(int inviterNumberID);
    void OpenAddFriendPanel();
    void CloseChatWith(int numberID);
    void OpenFriendMatchUI(int numberID, FriendBattleInviteType inviteType);
    static engine::Routine ShowPendingInvitation(std::weak_ptr<FriendUIController> controller);

    FriendModel _friendModel;
    ChatModel _chatModel;
    engine::Ref<FriendPanel> _friendPanel;
    engine::Ref<FriendChatUI> _friendChatUI;
    engine::Ref<FriendMatchUI> _friendMatchUI;
    engine::Ref<AddFriendPanel> _addFriendUI;
    engine::Ref<FriendConfirmUI> _friendConfirmUI;

    std::set<int> _receiveMsgDic;  // senders of unread lines
    std::map<int, std::shared_ptr<AccurateTimer>> _inviteTimeDic;
    int _targetFriendNumberID = -1;  // whom the player invited last
    engine::RoutineId _pendingInvitation = 0;
};

}  // namespace ZQ
