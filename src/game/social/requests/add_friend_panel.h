#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class ApplicationListUI;
class SearchFriendListUI;

enum class AddFriendToogleState { SearchFriendToogle, ApplicationToogle, Default };

// Players to ask for friendship on one tab, those who ask on the other.
class AddFriendPanel : public UIBaseWindow {
public:
    static constexpr const char* ADD_FRIEND_PANEL_NAME = "AddFriendPanel";

    void SwitchToogle();  // to the tab that was chosen last
    void RefreshUI() override;

    engine::Ref<SearchFriendListUI> searchFriendListUI;
    engine::Ref<ApplicationListUI> applicationListUI;

protected:
    void Created() override;

private:
    void OnTabChosen(AddFriendToogleState tab);
    void OnCloseClick();

    engine::Ref<engine::Button> closeBtn;
    engine::Ref<engine::Toggle> searchFriendBtn, applicationBtn;
    engine::Ref<engine::Node> applicationTip;
    AddFriendToogleState _addFriendToogleState = AddFriendToogleState::Default;

    BOOST_DESCRIBE_CLASS(AddFriendPanel, (UIBaseWindow), (searchFriendListUI, applicationListUI), (),
                         (closeBtn, searchFriendBtn, applicationBtn, applicationTip))
};

}  // namespace ZQ
