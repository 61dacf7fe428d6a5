/*
 * Declares the window that lists the friends and remembers which one was highlighted last. It is
 * filled again both when it is enabled and when it is told of new data.
 */
#pragma once
#include <memory>

#include "engine/lists.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class FriendData;
class FriendGrid;

// The friends who are online above those who are not.
class FriendListUI : public UIBaseWindow {
public:
    void RefreshUI() override;

    int lastSelectedFriendNumberID() const { return _lastSelectedFriendNumberID; }
    void SwitchFriendCellHighLight(int numberID);  // 0: nobody

protected:
    void Created() override;
    void Enabled() override { RefreshUI(); }

private:
    FriendGrid* AddGroup(const char* heading);
    void ShowFriend(const std::shared_ptr<FriendData>& record);
    void RepositionFriendTable();

    engine::Ref<engine::Grid> _friendTable;
    engine::Ref<engine::Node> noFriendInfo;
    // Made in Created. A group that could not be made stays empty, and the methods that need it
    // return early.
    engine::Ref<FriendGrid> _online, _offline;
    // FriendPanel reads this to learn whom to delete and whether a chat has to be closed.
    int _lastSelectedFriendNumberID = 0;

    BOOST_DESCRIBE_CLASS(FriendListUI, (UIBaseWindow), (), (), (_friendTable, noFriendInfo))
};

}  // namespace ZQ
