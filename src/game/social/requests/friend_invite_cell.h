/*
 * Declares the cell for one friend request, which keeps its own copy of the inviter for the
 * buttons to use later.
 */
#pragma once
#include <optional>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"
#include "game/profile/user_detail.h"

namespace ZQ {

// A request for friendship, to accept or refuse.
class FriendInviteCell : public UIBaseWindow {
public:
    static constexpr const char* FRIEND_INVITE_MAIL_CELL_NAME = "FriendInviteCell";

    void Init(const UserDetail& inviter);
    // Needs a preceding Init, as the optional is empty until then. ShowPlayers keeps to this: it
    // calls Init before it stores a cell, and compares stored cells alone.
    int numberID() const { return _userDetail->numberID(); }

protected:
    void Created() override;

private:
    engine::Ref<engine::Button> accpet, reject, iconBtn;
    engine::Ref<engine::Label> userName;
    engine::Ref<engine::Sprite> portrait;
    std::optional<UserDetail> _userDetail;

    BOOST_DESCRIBE_CLASS(FriendInviteCell, (UIBaseWindow), (), (), (accpet, reject, iconBtn, userName, portrait))
};

}  // namespace ZQ
