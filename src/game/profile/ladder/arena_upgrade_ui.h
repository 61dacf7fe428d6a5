/*
 * Declares the window shown for a new grade, which fills itself when created and is destroyed on
 * leaving.
 */
#pragma once
#include "engine/node.h"
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class MainUI;

// Congratulates on a new grade.
class ArenaUpgradeUI : public UIBaseWindow {
public:
    static constexpr const char* UI_NAME = "DanUpgradePanel";

    // Reads the player's grade anew, so the account must hold the new one before the window is
    // created.
    void Refresh();

protected:
    void Created() override;

private:
    // Takes the MainUI handler to run, so both buttons share one way of closing.
    void LeaveBy(void (MainUI::*click)());

    engine::Ref<engine::Sprite> gradeIcon, arenaIcon;
    engine::Ref<engine::Label> gradeLabel, arenaLable;
    engine::Ref<engine::Button> close, goChallengeBtn, goFightBtn;
    engine::Ref<engine::Node> warAcademyObj;  // says that a chapter has opened

    BOOST_DESCRIBE_CLASS(ArenaUpgradeUI, (UIBaseWindow), (), (),
                         (gradeIcon, arenaIcon, gradeLabel, arenaLable, close, goChallengeBtn, goFightBtn,
                          warAcademyObj))
};

}  // namespace ZQ
