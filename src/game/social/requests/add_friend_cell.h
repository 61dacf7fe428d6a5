#pragma once
#include <functional>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class UserDetail;

// A player who can be asked for friendship.
class AddFriendCell : public UIBaseWindow {
public:
    static constexpr const char* ADDFRIEND_CELL_NAME = "FriendSearchCell";

    void Init(const UserDetail& player);
    int numberID() const { return _numberID; }

    std::function<void(int numberID)> addFriendCallback;  // the request has been answered, either way

protected:
    void Created() override;

private:
    void SendAddFrined();

    engine::Ref<engine::Label> nickName;
    engine::Ref<engine::Sprite> portrait;
    engine::Ref<engine::Button> addFriend, iconBtn;
    int _numberID = 0;

    BOOST_DESCRIBE_CLASS(AddFriendCell, (UIBaseWindow), (), (), (nickName, portrait, addFriend, iconBtn))
};

}  // namespace ZQ
