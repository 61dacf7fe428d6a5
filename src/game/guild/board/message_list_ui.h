#pragma once
#include <map>
#include <string>

#include "game/core/ui/zq_cell.h"
#include "game/social/friend_war_type.h"

namespace ZQ {

class ConsortiaMessageCell;
struct ConsortiaMessageData;

// The guild's board: its messages, a line to write one, and the buttons for members, cards and battles.
class MessageListUI : public UIBaseWindow {
public:
    void RefreshUI() override;  // waits for the members and for the limits for cards, whose replies call it again
    void FollowMessage(const std::string& msgID, bool isOwnNews);
    void RefreshBaseInfoUI();
    void FollowFriendBattleBtnState();  // the controller's
    void ScrollviewSetBottom();
    void ShowGoldFly(int beggar, int index);

    engine::Ref<engine::Node> friendshipWarWaitingMask;

protected:
    void Created() override;
    void Enabled() override;
    void Frame() override;

private:
    static constexpr const char* getMoreBtnKey = "-1";

    ConsortiaMessageCell* GenerateMsgCell(const std::string& key, const char* name);
    void ShowMessage(const std::string& msgID);
    void DissappearAnimationFinished(ConsortiaMessageCell* cell);
    void Reposition();

    bool isAtBottom() const;
    void ScrollTowardsBottom();

    void RefreshBegCardInfo();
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
    bool startScrollview = false;  // the list is on its way to its end
    bool _isLocked = false;

    BOOST_DESCRIBE_CLASS(MessageListUI, (UIBaseWindow), (friendshipWarWaitingMask), (),
                         (messageGrid, messageScrollview, scrollviewBar, messageInput, sendMessageBtn, begCardBtn,
                          detailBtn, friendBattleBtn, getReceivedBtn, myConsortiaBtn, searchBtn, backBtn, nameLabel,
                          consortiaCupLabel, onlineCountLabel, timeLabel, sundayLabel, portraitSprite, goldSprite,
                          emptyObj, withdrawBtn))
};

}  // namespace ZQ
