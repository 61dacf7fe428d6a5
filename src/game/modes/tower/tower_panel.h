/*
 * Declares the window that keeps the player's choice of tower and shows the climbs left and the
 * final award. The choice lives here and is copied to the controller, from which the picture and
 * the awards take it.
 */
#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"
#include "game/modes/tower_difficulty.h"

namespace ZQ {

class BattlePressedBtns;
class TowerAward;
class TowerPanelAnimator;

// Where the player chooses a tower and begins the climb.
class TowerPanel : public UIBaseWindow {
public:
    void RefreshUI() override;
    // Called from RefreshUI for the current choice, and through the controller once the picture
    // has been swapped, so that award and picture change together.
    void ChangeTowerFinalAward(TowerDifficulty difficulty);

protected:
    void Created() override;
    void Enabled() override;

private:
    void AfterClick();
    void StartFight();
    void OnBackClick();
    // Assigns the button's single press handler, so a second call for the same button replaces the
    // first.
    void TellWhileHeld(BattlePressedBtns* button, engine::Node* info);

    engine::Ref<engine::Button> simpleBtn, difficultBtn, nightmareBtn, startFightBtn, backBtn, goldBTN, diamondBTN;
    engine::Ref<engine::Label> restLabel;
    engine::Ref<engine::Node> waterInfoObj, fireInfoObj, windInfoObj, solidInfoObj;
    engine::Ref<BattlePressedBtns> waterInfoBtn, fireInfoBtn, windInfoBtn, solidInfoBtn;
    engine::Ref<TowerAward> simpleAward, difficultAward, nightmareAward;
    engine::Ref<TowerPanelAnimator> towerPicAnimator;
    // Kept while the window is hidden; Enabled gives it to the controller again.
    TowerDifficulty _towerDifficulty = TowerDifficulty::simple;
    TowerDifficulty _lastDifficulty{};  // for which the picture was last changed

    BOOST_DESCRIBE_CLASS(TowerPanel, (UIBaseWindow), (), (),
                         (simpleBtn, difficultBtn, nightmareBtn, startFightBtn, backBtn, goldBTN, diamondBTN, restLabel,
                          waterInfoObj, fireInfoObj, windInfoObj, solidInfoObj, waterInfoBtn, fireInfoBtn, windInfoBtn,
                          solidInfoBtn, simpleAward, difficultAward, nightmareAward, towerPicAnimator))
};

}  // namespace ZQ
