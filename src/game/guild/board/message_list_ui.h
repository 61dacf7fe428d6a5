#pragma once
#include <map>
#include <set>
#include <string>

#include "game/core/ui/zq_cell.h"
#include "game/social/friend_war_type.h"

namespace ZQ {

class ConsortiaMessageCell;
struct ConsortiaMessageData;

// The guild's board: its messages, a line to write one, and the buttons for members, cards and battles.
class MessageListUI : public UIBaseWindow {
public:
    void InitMessageListUI();  // builds it, as soon as the members and the limits for cards are known
    void Reset();              // the player has left the guild
    void ClearGrid();

    // Each applies one of the model's change sets.
    void AddMessageRefreshMessageCells();
    void DeleteMsgRefreshCells();
    void ReplaceBegCardMsgRefreshCells();
    void UpdateBegMsgRefreshMessageCell();
    void RefreshFriendshipWarCell();
    void CardCntChangeRefreshBegCardCnt();

    void RefreshBaseInfoUI();
    void RefreshOnlineCount();
    void RefreshPortrait();
    void RefreshBegCardAndGiveCardInfo();
    void RefreshBegCardInfo();
    void FollowFriendBattleBtnState();  // the controller's
    void SetGetMoreCellHide();
    void ScrollviewSetBottom();
    void ShowGoldFly(int beggar, int index);

    bool isFirstOpenMessageListUI = true;
    engine::Ref<engine::Node> friendshipWarWaitingMask;

protected:
    void Created() override;
    void Enabled() override;
    void Frame() override;

private:
    static constexpr const char* getMoreBtnKey = "-1";

    static engine::Routine WhenLoaded(engine::Ref<MessageListUI> board, void (MessageListUI::*then)());
    void CreateMessageListCell();
    ConsortiaMessageCell* GenerateMsgCell(const std::string& key, const char* name);
    void ShowMessage(const std::string& msgID);
    void Apply(const std::set<std::string>& changed);
    void DissappearAnimationFinished(ConsortiaMessageCell* cell);
    void RemoveCell(const std::string& key);
    void Reposition();

    bool isAtBottom() const;
    void AttempSetScollBottom(bool wasAtBottom);
    void ScrollTowardsBottom();

    void ShowBaseInfo();
    void RefreshGiveCardInfo();
    void SetFriendBattleBtnState(FriendBattleInviteType state);
    void FollowLock(ConsortiaMessageCell& cell) const;

    void OnSubmit();
    void OnSendClick();

    engine::Ref<ZQGrid> messageGrid;
    engine::Ref<engine::ScrollView> messageScrollview;
    engine::Ref<engine::ScrollBar> scrollviewBar;
    engine::Ref<engine::InputField> messageInput;
    engine::Ref<engine::Button> sendMessageBtn, begCardBtn, detailBtn, friendBattleBtn, getReceivedBtn;
    engine::Ref<engine::Button> withdrawBtn;  // the way out of the lock, wherever the invitation has scrolled to
    engine::Ref<engine::Button> myConsortiaBtn, searchBtn, backBtn;  // of the window around it
    engine::Ref<engine::Label> nameLabel, consortiaCupLabel, onlineCountLabel, timeLabel, sundayLabel;
    engine::Ref<engine::Sprite> portraitSprite, goldSprite;
    engine::Ref<engine::Node> emptyObj;

    std::map<std::string, engine::Ref<ConsortiaMessageCell>> messageDic;
    engine::RoutineId _build = 0;
    bool startRoken = false;       // the time until the next beg counts down
    bool startScrollview = false;  // the list is on its way to its end
    bool _isLocked = false;

    BOOST_DESCRIBE_CLASS(MessageListUI, (UIBaseWindow), (friendshipWarWaitingMask), (),
                         (messageGrid, messageScrollview, scrollviewBar, messageInput, sendMessageBtn, begCardBtn,
                          detailBtn, friendBattleBtn, getReceivedBtn, myConsortiaBtn, searchBtn, backBtn, nameLabel,
                          consortiaCupLabel, onlineCountLabel, timeLabel, sundayLabel, portraitSprite, goldSprite,
                          emptyObj, withdrawBtn))
};

}  // namespace ZQ
