/*
 * Declares the panel that holds the friend list, the private chat and the world chat as child
 * windows. The tab itself is not stored here but in the controller, and each ShowUI applies it
 * again.
 */
#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class ConsortiaListUI;
class FriendChatUI;
class FriendListUI;
// Declared without its values, which is enough to pass it as a parameter; the values come with the
// controller's header.
enum class FriendToogleState;

// Friends and their chat on one tab, the world chat on the other.
class FriendPanel : public UIBaseWindow {
public:
    static constexpr const char* FRIEND_PANEL_NAME = "FriendPanel";

    // Both getters have their bodies in the source file, where the window classes are complete.
    FriendListUI& friendListUI() const;
    FriendChatUI& friendChatUI() const;

    void ShowUI(bool setCurrent) override;
    void RefreshUI() override;
    void SwitchToogle();  // to the tab that the controller remembers

    void PlayChatShowUpAnimation();
    // Ends the chat and clears the highlight, but leaves the hiding to OnChatUIHidden.
    void CloseFriendChatUI();
    void OnChatUIHidden();  // at the end of its clip

    // The online count comes first: 3 and 12 are shown as 3/12.
    void RefreshFriendOnlineCount(std::size_t onlineCount, std::size_t totalCount);

protected:
    void Created() override;

private:
    void OnTabChosen(FriendToogleState tab);
    void OnDeleteClick();
    void CloseFriendPanel();

    engine::Ref<FriendListUI> _friendListUI;
    engine::Ref<ConsortiaListUI> _consortiaListUI;
    engine::Ref<FriendChatUI> _friendChatUI;
    engine::Ref<engine::Button> returnBackBtn, addBtn, deleteBtn, maskBtn;
    engine::Ref<engine::Toggle> friendListBtn, consortiaBtn;
    engine::Ref<engine::Node> friendListTip, applicationTip, onlineCountObj, applicationTipObj;
    engine::Ref<engine::Label> onlineCountLabel;

    BOOST_DESCRIBE_CLASS(FriendPanel, (UIBaseWindow), (OnChatUIHidden), (),
                         (_friendListUI, _consortiaListUI, _friendChatUI, returnBackBtn, addBtn, deleteBtn, maskBtn,
                          friendListBtn, consortiaBtn, friendListTip, applicationTip, onlineCountObj, applicationTipObj,
                          onlineCountLabel))
};

}  // namespace ZQ
