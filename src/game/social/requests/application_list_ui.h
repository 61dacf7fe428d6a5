/*
 * Declares the list of incoming friend requests, which reads its data from the controller anew
 * whenever it is enabled.
 */
#pragma once
#include <vector>

#include "engine/lists.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class FriendInviteCell;

// The players who ask for friendship.
class ApplicationListUI : public UIBaseWindow {
public:
    void RefreshUI() override;

protected:
    void Enabled() override { RefreshUI(); }

private:
    engine::Ref<engine::Grid> inviteGrid;
    engine::Ref<engine::Node> emptyObj;
    // Kept between refreshes, so that ShowPlayers can find a player's former cell by his number.
    std::vector<engine::Ref<FriendInviteCell>> _friendInviteCellList;

    BOOST_DESCRIBE_CLASS(ApplicationListUI, (UIBaseWindow), (), (), (inviteGrid, emptyObj))
};

}  // namespace ZQ
