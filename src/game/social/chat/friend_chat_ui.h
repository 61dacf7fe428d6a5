/*
 * Keeps the friend being talked to, the cells of the drawn lines and whether the window has the
 * focus. Init chooses the friend and ResetFriendChatUI lets go of it. Hiding the window clears the
 * focus but keeps the friend, so the conversation can be shown again.
 */
#pragma once
#include <deque>
#include <memory>
#include <string>

#include "engine/lists.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class ChatCell;
class FriendData;
struct ChatMsg;

// The conversation with one friend, and the button that invites to a friendly match.
class FriendChatUI : public UIBaseWindow {
public:
    void Init(const std::shared_ptr<FriendData>& shown);
    void ResetFriendChatUI();
    // Needs a friend, whose name and portrait are read for lines that are not the player's own.
    void ShowChatMsg(const ChatMsg& line);

    void ShowUI(bool setCurrent) override;
    void HideUI() override;
    void RefreshUI() override;
    bool focus() const { return _focus; }
    bool IsTalkingTo(int numberID) const;
    std::string chatID() const;  // empty without a friend

protected:
    void Created() override;
    void Enabled() override;
    void Frame() override;

private:
    static constexpr std::size_t maxChatCnt = 50;

    void ShowChatHistory();
    void CreateMsg(const ChatMsg& line);
    void RePosition();
    void OnSendChatMsg();
    void OnBattleClick();
    long long CountDown();
    void SetBattleLabel(long long countDown);

    engine::Ref<engine::Grid> friendGrid;
    engine::Ref<engine::InputField> input;
    engine::Ref<engine::ScrollView> scrollView;
    engine::Ref<engine::ScrollBar> scrollBar;
    engine::Ref<engine::Button> sendBtn, friendBattleBtn;
    engine::Ref<engine::Node> nomessageTip;
    engine::Ref<engine::Label> battleLabel, friendName;
    std::shared_ptr<FriendData> _friend;
    // Oldest line first, at most maxChatCnt after each added line.
    std::deque<engine::Ref<ChatCell>> _chatCells;
    int _cnt = 0;  // frames since the button was looked at
    // Set by ShowUI and HideUI; true from the start, before either has run.
    bool _focus = true;

    BOOST_DESCRIBE_CLASS(FriendChatUI, (UIBaseWindow), (), (),
                         (friendGrid, input, scrollView, scrollBar, sendBtn, friendBattleBtn, nomessageTip, battleLabel,
                          friendName))
};

}  // namespace ZQ
