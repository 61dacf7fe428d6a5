/*
 * Declares the list that shares one set of cells between recommendations and search results. The
 * two kinds of players are held apart, so a search does not discard the players drawn before it.
 */
#pragma once
#include <vector>

#include "game/core/ui/zq_cell.h"
#include "game/profile/user_detail.h"

namespace ZQ {

class AddFriendCell;

enum class SearchOrRecommendState { SearchedState, RecommendState };

// Some of the recommended players, or the one that a search has found.
class SearchFriendListUI : public UIBaseWindow {
public:
    void Refresh();  // draws others, unless a search is shown
    void RefreshUI() override;
    void OnSearched(const UserDetail& found);
    void OnSearchedFailed();
    void ClearGridAndInput() { searchInput->value(""); }

protected:
    void Created() override;

private:
    // The upper limit of a draw; fewer are kept if fewer are recommended.
    static constexpr std::size_t recommendCount = 6;

    void RandomPitchTenFromThirtyData();
    void RefrehRecommendFriendUI();
    void AddFriendCallback(int numberID);
    void OnFindClick();
    void OnChangeValue();

    engine::Ref<ZQGrid> grid;
    engine::Ref<engine::Button> find;
    engine::Ref<engine::InputField> searchInput;
    engine::Ref<engine::ScrollView> scrollView;
    engine::Ref<engine::Node> emptyObj;
    SearchOrRecommendState _searchOrRecommendState = SearchOrRecommendState::RecommendState;
    // RefreshUI shows one of these, depending on the state. _searched holds one player after a hit
    // and none after a failed search.
    std::vector<UserDetail> _tenRecommend, _searched;
    std::vector<engine::Ref<AddFriendCell>> _friendCellList;

    BOOST_DESCRIBE_CLASS(SearchFriendListUI, (UIBaseWindow), (), (), (grid, find, searchInput, scrollView, emptyObj))
};

}  // namespace ZQ
