#include "game/social/requests/search_friend_list_ui.h"

#include "base/zq_logger.h"
#include "engine/clock.h"
#include "game/core/pool/ui_pool.h"
#include "game/core/widgets/blank_input.h"
#include "game/social/friend_ui_controller.h"
#include "game/social/requests/add_friend_cell.h"
#include "game/social/social_helpers.h"

namespace ZQ {

void SearchFriendListUI::Created() {
    find->clicked.Add(this, &SearchFriendListUI::OnFindClick);
    searchInput->changed.Add(this, &SearchFriendListUI::OnChangeValue);
}

void SearchFriendListUI::Refresh() {
    if (_searchOrRecommendState != SearchOrRecommendState::RecommendState) return;
    RandomPitchTenFromThirtyData();
    RefrehRecommendFriendUI();
}

void SearchFriendListUI::RandomPitchTenFromThirtyData() {
    std::vector<UserDetail> left = FriendUIController::instance->friendModel().recommendFriendList;
    _tenRecommend.clear();
    while (!left.empty() && _tenRecommend.size() < recommendCount) {
        const auto drawn = left.begin() + engine::RandomInt(0, static_cast<int>(left.size()));
        _tenRecommend.push_back(*drawn);
        left.erase(drawn);
    }
}

void SearchFriendListUI::RefrehRecommendFriendUI() {
    _searchOrRecommendState = SearchOrRecommendState::RecommendState;
    Show(_tenRecommend);
}

void SearchFriendListUI::OnSearched(const UserDetail& found) {
    _searchOrRecommendState = SearchOrRecommendState::SearchedState;
    Show({found});
}

// It counts as a search, so that emptying the field brings the recommendations back.
void SearchFriendListUI::OnSearchedFailed() {
    _searchOrRecommendState = SearchOrRecommendState::SearchedState;
    Show({});
}

void SearchFriendListUI::Show(const std::vector<UserDetail>& players) {
    UIPool::DespawnAll(_friendCellList);
    for (const UserDetail& player : players) {
        auto* cell = UIPool::Spawn<AddFriendCell>(FriendAsset(AddFriendCell::ADDFRIEND_CELL_NAME), grid);
        if (!cell) continue;
        cell->Init(player);
        cell->addFriendCallback = [list = engine::Ref(this)](int numberID) {
            if (list) list->AddFriendCallback(numberID);
        };
        _friendCellList.emplace_back(cell);
    }
    ResetPosition();
}

// By the player's number: the cell that asked may show somebody else by now.
void SearchFriendListUI::AddFriendCallback(int numberID) {
    const auto cell = std::ranges::find_if(_friendCellList,
                                           [=](const auto& shown) { return shown && shown->numberID() == numberID; });
    if (cell == _friendCellList.end()) return;
    UIPool::Despawn(*cell);
    _friendCellList.erase(cell);
    ResetPosition();
}

void SearchFriendListUI::ResetPosition() {
    grid->Reposition();
    scrollView->ToStart();
    emptyObj->active(_friendCellList.empty());
}

void SearchFriendListUI::OnFindClick() {
    if (IsBlank(*searchInput)) return NoteController::ShowNote("IDS_INPUT_SEARCH_FRIEND_ID");
    ZQLogger::Log(LogModule::Friend, "Find Friend ", searchInput->value());
    FriendUIController::instance->FindFriendByID(searchInput->value());
}

void SearchFriendListUI::OnChangeValue() {
    if (!searchInput->value().empty() || _searchOrRecommendState == SearchOrRecommendState::RecommendState) return;
    ZQLogger::Log(LogModule::Friend, "RefrehRecommendFriendUI");
    RefrehRecommendFriendUI();
}

}  // namespace ZQ
