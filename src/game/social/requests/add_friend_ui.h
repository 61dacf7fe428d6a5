#pragma once
#include <string>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// After a battle: offers to ask the opponent for friendship. It sends the request and closes by itself.
class AddFriendUI : public UIBaseWindow {
public:
    static constexpr const char* PATH = "AddFriendWindow";

    void Init(int playerID, const std::string& playerName);
    void Close();

protected:
    void Created() override;

private:
    void OnConfirm();

    engine::Ref<engine::Button> confirm, cancel;
    engine::Ref<engine::Label> msg;
    int _playerID = 0;

    BOOST_DESCRIBE_CLASS(AddFriendUI, (UIBaseWindow), (Close), (), (confirm, cancel, msg))
};

}  // namespace ZQ
