#pragma once
#include <string>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// Asks before a friend is deleted. It closes as soon as he is none.
class FriendConfirmUI : public UIBaseWindow {
public:
    static constexpr const char* FRIEND_CONFIRM_NAME = "FriendConfirmPanel";

    void InitDeleteFriend(int numberID);
    void RefreshUI() override;
    void OnCancleClick();

protected:
    void Created() override;

private:
    void OnConfirmClick();

    engine::Ref<engine::Button> confirmBtn, cancleBtn;
    engine::Ref<engine::Label> nameLabel;
    std::string nameStr;  // the label's own text, which takes the name
    int _deleteNumberID = -1;

    BOOST_DESCRIBE_CLASS(FriendConfirmUI, (UIBaseWindow), (OnCancleClick), (), (confirmBtn, cancleBtn, nameLabel))
};

}  // namespace ZQ
