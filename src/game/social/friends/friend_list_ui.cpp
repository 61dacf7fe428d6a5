/*
 * Keeps one cell for each friend and sorts the cells into an online and an offline group.
 * RefreshUI first gives up the cells of friends who are gone, then fills or moves those of the
 * others, and last lays out both grids and the table around them. The cells are kept in the
 * controller's chatFriendDic under the friend's number, so a friend keeps his cell from one
 * refresh to the next.
 */
#include "game/social/friends/friend_list_ui.h"

#include "data/ids_helper.h"
#include "engine/lists.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/pool/ui_pool.h"
#include "game/social/friend_ui_controller.h"
#include "game/social/friends/friend_cell.h"
#include "game/social/friends/friend_grid.h"
#include "game/social/social_helpers.h"
#include "net/messages/friend.h"

namespace ZQ {
namespace {

// From the top of the online group to that of the offline one.
float OnlineGroupHeight(std::size_t cells) { return cells < 2 ? 150 : static_cast<float>(cells) * 125 + 30; }

}  // namespace

void FriendListUI::Created() {
    _online = AddGroup("IDS_Online");
    _offline = AddGroup("IDS_Offline");
    FriendUIController::instance->chatFriendDic.clear();  // the cells of a former panel have gone with it
}

FriendGrid* FriendListUI::AddGroup(const char* heading) {
    engine::Node* made = ZQLoader::Instantiate(FriendAsset(FriendGrid::FRIEND_GRID_NAME), _friendTable->node());
    FriendGrid* group = made ? made->Get<FriendGrid>() : nullptr;
    if (group) group->SetHeading(IDSHelper::GetText(heading));
    return group;
}

void FriendListUI::RefreshUI() {
    FriendUIController& friends = *FriendUIController::instance;
    // A cell left behind in its grid would still be counted by cellCount and spoil the height and
    // the online count.
    std::erase_if(friends.chatFriendDic, [&](const auto& entry) {
        if (friends.allFriends().contains(entry.first)) return false;
        UIPool::Despawn(entry.second);
        return true;
    });
    for (const auto& [numberID, record] : friends.allFriends()) ShowFriend(record);
    RepositionFriendTable();
}

void FriendListUI::ShowFriend(const std::shared_ptr<FriendData>& record) {
    // Everything but Offline goes to the upper group, Gaming and Busy included.
    const FriendGrid* group = record->state() == FriendState::Offline ? _offline : _online;
    if (!group) return;
    // The subscript makes an empty entry for a new friend. If no cell can be spawned the entry
    // stays empty, and the next refresh tries again.
    engine::Ref<FriendCell>& cell = FriendUIController::instance->chatFriendDic[record->numberID()];
    if (!cell) cell = UIPool::Spawn<FriendCell>(FriendAsset(FriendCell::FRIEND_CELL_NAME), group->gridTransform());
    if (!cell) return;
    // A friend who comes online or leaves keeps his cell, which only changes its parent.
    if (cell->node()->parent() != group->gridTransform()) cell->node()->parent(group->gridTransform());
    cell->Init(record, this);
    cell->SetBgHighLightVisible(record->numberID() == _lastSelectedFriendNumberID);
}

void FriendListUI::RepositionFriendTable() {
    if (!_online || !_offline) return;
    FriendUIController& friends = *FriendUIController::instance;
    noFriendInfo->active(friends.allFriends().empty());
    _friendTable->node()->active(!friends.allFriends().empty());
    _online->Reposition();
    _offline->Reposition();
    // The offline group starts one table row below the online one, so the row has to be as high as
    // the online group: 1 cell gives 150, 3 cells give 3 * 125 + 30 = 405.
    _friendTable->cellHeight = OnlineGroupHeight(_online->cellCount());
    _friendTable->Reposition();
    friends.RefreshFriendOnlineCount(_online->cellCount(), friends.allFriends().size());
}

void FriendListUI::SwitchFriendCellHighLight(int numberID) {
    // Remembered so that ShowFriend can restore the highlight at the next refresh.
    _lastSelectedFriendNumberID = numberID;
    for (const auto& [shown, cell] : FriendUIController::instance->chatFriendDic)
        if (cell) cell->SetBgHighLightVisible(shown == numberID);
}

}  // namespace ZQ
