/*
 * Shows either a random draw of recommended players or the outcome of a search, with one state
 * variable deciding which. Refresh draws, OnSearched and OnSearchedFailed store a search, and
 * RefreshUI turns the chosen players into cells. Emptying the input after a search leads back to
 * the recommendations.
 */
#include "game/social/requests/search_friend_list_ui.h"

#include "base/zq_logger.h"
#include "engine/clock.h"
#include "engine/lists.h"
#include "game/core/widgets/blank_input.h"
#include "game/social/friend_ui_controller.h"
#include "game/social/requests/add_friend_cell.h"
#include "game/social/requests/player_cells.h"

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
    // Draws from a copy and removes each pick, so nobody comes up twice and the controller's list
    // stays whole. It ends at recommendCount or when the copy runs out: 30 candidates give 6
    // players, 4 give 4.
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
    RefreshUI();
    scrollView->ToStart();
}

void SearchFriendListUI::OnSearched(const UserDetail& found) {
    _searchOrRecommendState = SearchOrRecommendState::SearchedState;
    _searched = {found};
    RefreshUI();
}

// It counts as a search, so that emptying the field brings the recommendations back.
void SearchFriendListUI::OnSearchedFailed() {
    _searchOrRecommendState = SearchOrRecommendState::SearchedState;
    _searched.clear();
    RefreshUI();
}

void SearchFriendListUI::RefreshUI() {
    const bool isSearch = _searchOrRecommendState == SearchOrRecommendState::SearchedState;
    std::vector<UserDetail> players = isSearch ? _searched : _tenRecommend;
    const auto isFriend = [](const UserDetail& player) {
        return FriendUIController::instance->allFriends().contains(player.numberID());
    };
    // Friends are left out of the recommendations but not out of a search, where the player asked
    // for that very person. The filter works on a copy and draws no substitutes: with 2 friends
    // among the 6, 4 cells remain.
    if (!isSearch) std::erase_if(players, isFriend);
    ShowPlayers(players, AddFriendCell::ADDFRIEND_CELL_NAME, _friendCellList, grid.get());
    for (const auto& cell : _friendCellList)
        cell->addFriendCallback = [list = engine::Ref(this)](int numberID) {
            // The reply can arrive after the list has gone, so the callback holds a reference and
            // tests it first.
            if (list) list->AddFriendCallback(numberID);
        };
    grid->Reposition();
    emptyObj->active(_friendCellList.empty());
}

// Who was asked leaves the list. A search ends with him, and the recommendations come back.
void SearchFriendListUI::AddFriendCallback(int numberID) {
    std::erase_if(_tenRecommend, [=](const UserDetail& player) { return player.numberID() == numberID; });
    if (_searchOrRecommendState == SearchOrRecommendState::SearchedState) searchInput->value("");
    RefreshUI();
}

void SearchFriendListUI::OnFindClick() {
    if (IsBlank(*searchInput)) return NoteController::ShowNote("IDS_INPUT_SEARCH_FRIEND_ID");
    ZQLogger::Log(LogModule::Friend, "Find Friend ", searchInput->value());
    FriendUIController::instance->FindFriendByID(searchInput->value());
}

void SearchFriendListUI::OnChangeValue() {
    // Clearing the field matters just after a search. While recommendations are shown, it must not
    // redraw them or scroll back to the start.
    if (!searchInput->value().empty() || _searchOrRecommendState == SearchOrRecommendState::RecommendState) return;
    ZQLogger::Log(LogModule::Friend, "RefrehRecommendFriendUI");
    RefrehRecommendFriendUI();
}

}  // namespace ZQ
