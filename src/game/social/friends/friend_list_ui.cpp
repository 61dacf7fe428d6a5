#include "game/social/friends/friend_list_ui.h"

#include "data/ids_helper.h"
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

void FriendListUI::Enabled() {
    FriendUIController& friends = *FriendUIController::instance;
    if (std::exchange(friends.needNewlyCreateFriendCells, false)) CreateFriendListCells();
    if (std::exchange(friends.addFriendRefreshFriendListUI, false)) AddFriendRefreshFriendListUI();
    if (std::exchange(friends.changeStateRefreshFriendListUI, false)) ChangeStateRefresh();
    if (std::exchange(friends.deleteFriendRefreshFriendListUI, false)) DeleteFriendRefreshFriendListUI();
}

void FriendListUI::CreateFriendListCells() {
    FriendUIController& friends = *FriendUIController::instance;
    for (const auto& [numberID, cell] : std::exchange(friends.chatFriendDic, {})) UIPool::Despawn(cell);
    for (const auto& [numberID, record] : friends.allFriends()) ShowFriend(numberID);
    RepositionFriendTable();
    scrollView->ToStart();
}

void FriendListUI::AddFriendRefreshFriendListUI() {
    Apply(FriendUIController::instance->friendModel().addFriendDic);
    scrollView->ToStart();
}

void FriendListUI::ChangeStateRefresh() {
    Apply(FriendUIController::instance->friendModel().needRefreshChangeStateDic);
}

void FriendListUI::DeleteFriendRefreshFriendListUI() {
    Apply(FriendUIController::instance->friendModel().deleteFriendList);
    scrollView->ToStart();
}

void FriendListUI::Apply(std::vector<int>& changed) {
    for (const int numberID : std::exchange(changed, {})) ShowFriend(numberID);
    RepositionFriendTable();
}

// Makes, fills, moves or removes the cell, as the model has it now.
void FriendListUI::ShowFriend(int numberID) {
    auto& cells = FriendUIController::instance->chatFriendDic;
    const auto record = FriendUIController::instance->friendModel().Find(numberID);
    if (!record) {
        if (const auto entry = cells.extract(numberID)) UIPool::Despawn(entry.mapped());
        return;
    }
    const FriendGrid* group = record->state() == FriendState::Offline ? _offline : _online;
    if (!group) return;
    engine::Ref<FriendCell>& cell = cells[numberID];
    if (!cell) cell = UIPool::Spawn<FriendCell>(FriendAsset(FriendCell::FRIEND_CELL_NAME), group->gridTransform());
    if (!cell) return;
    if (cell->node()->parent() != group->gridTransform()) cell->node()->parent(group->gridTransform());
    cell->Init(record, this);
    cell->SetBgHighLightVisible(numberID == _lastSelectedFriendNumberID);
}

void FriendListUI::RepositionFriendTable() {
    if (!_online || !_offline) return;
    FriendUIController& friends = *FriendUIController::instance;
    noFriendInfo->active(friends.allFriends().empty());
    _friendTable->node()->active(!friends.allFriends().empty());
    _online->Reposition();
    _offline->Reposition();
    _friendTable->cellHeight = OnlineGroupHeight(_online->cellCount());
    _friendTable->Reposition();
    friends.RefreshFriendOnlineCount(_online->cellCount(), friends.allFriends().size());
}

void FriendListUI::SwitchFriendCellHighLight(int numberID) {
    _lastSelectedFriendNumberID = numberID;
    for (const auto& [shown, cell] : FriendUIController::instance->chatFriendDic)
        if (cell) cell->SetBgHighLightVisible(shown == numberID);
}

}  // namespace ZQ
