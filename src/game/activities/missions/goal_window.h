#pragma once
#include "engine/widget.h"
#include "game/activities/missions/goal_list.h"
#include "game/core/dialogs/detai_info_ui.h"

namespace ZQ {

// Base of the windows that list missions or achievements.
class GoalWindow : public UIBaseWindow {
public:
    void OnClose() { OnBack(true); }
    void OnBack(bool openBackWindow);  // without one, to the main window
    void OnShowInfo(BattlePressedBtns* btn, bool visible) { ShowAwardInfo(missionInfoObj, btn, visible); }

protected:
    void Created() override;

    engine::Ref<engine::Button> close;
    engine::Ref<DetaiInfoUI> missionInfoObj;

    BOOST_DESCRIBE_CLASS(GoalWindow, (UIBaseWindow), (), (close, missionInfoObj), ())
};

}  // namespace ZQ
