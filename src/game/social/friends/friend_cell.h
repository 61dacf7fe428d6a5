/*
 * Declares the row that shows a friend's name, portrait, state and unread mark. The list calls
 * Init at each refresh and switches the highlight from outside, so the row never decides by itself
 * that it is selected.
 */
#pragma once
#include <memory>

#include "engine/node.h"
#include "engine/widget.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

class FriendData;
class FriendListUI;

class FriendCell : public ZQCell {
public:
    static constexpr const char* FRIEND_CELL_NAME = "FriendCell";

    void Init(std::shared_ptr<FriendData> shown, FriendListUI* list);
    void SetNewTipsActive(bool visible) { newChatTip->active(visible); }
    void SetBgHighLightVisible(bool visible) { bgHighLight->active(visible); }
    void OnIconClick();

protected:
    void Created() override;

private:
    void SetFriendCellState();
    void OpenChat();

    engine::Ref<engine::Label> friendLabel, state;
    engine::Ref<engine::Sprite> headIcon, headIconFrame;
    engine::Ref<engine::Button> chatBGBtn;
    engine::Ref<engine::Node> newChatTip, bgHighLight;
    engine::Ref<FriendListUI> _friendListUI;
    // Shared with FriendModel, whose InitFriendList writes new values into the same record; the
    // widgets follow only at the next Init.
    std::shared_ptr<FriendData> _friend;

    BOOST_DESCRIBE_CLASS(FriendCell, (ZQCell), (OnIconClick), (),
                         (friendLabel, state, headIcon, headIconFrame, chatBGBtn, newChatTip, bgHighLight))
};

}  // namespace ZQ
