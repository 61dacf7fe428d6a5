#pragma once
#include <vector>

#include "engine/lists.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class FriendGrid;

// The friends who are online above those who are not.
class FriendListUI : public UIBaseWindow {
public:
    void CreateFriendListCells();
    // Each applies one of the model's change sets.
    void AddFriendRefreshFriendListUI();
    void ChangeStateRefresh();
    void DeleteFriendRefreshFriendListUI();

    int lastSelectedFriendNumberID() const { return _lastSelectedFriendNumberID; }
    void SwitchFriendCellHighLight(int numberID);  // 0: nobody

    bool isFirstOpenFriendListToogle = true;

protected:
    void Created() override;
    void Enabled() override;

private:
    FriendGrid* AddGroup(const char* heading);
    void Apply(std::vector<int>& changed);
    void ShowFriend(int numberID);
    void RepositionFriendTable();

    engine::Ref<engine::Grid> _friendTable;
    engine::Ref<engine::Node> noFriendInfo;
    engine::Ref<engine::ScrollView> scrollView;
    engine::Ref<FriendGrid> _online, _offline;
    int _lastSelectedFriendNumberID = 0;

    BOOST_DESCRIBE_CLASS(FriendListUI, (UIBaseWindow), (), (), (_friendTable, noFriendInfo, scrollView))
};

}  // namespace ZQ
