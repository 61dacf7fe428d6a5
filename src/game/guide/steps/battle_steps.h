#pragma once
#include "game/guide/guide_action.h"

// Steps that change the battle or its gates, and wait for nothing.
namespace ZQ::GuideSteps {

struct AddGold : GuideAction {
    void DoGuide() override;
};

struct CreateCharacter : GuideAction {
    void DoGuide() override;
};

// On the opponent's castle.
struct PlayCrystalEffect : GuideAction {
    void DoGuide() override;
};

// The player can do nothing until the next step runs.
struct DisableAction : GuideAction {
    void DoGuide() override;
};

// The same, with the hand at the bottom of the screen.
struct BackToBattleUI : GuideAction {
    void DoGuide() override;
};

struct DisableBtnGuide : GuideAction {
    void DoGuide() override;
};

struct ShowBtn : GuideAction {
    void DoGuide() override;
};

// These two are for the set-up: they never lead to the next step.
struct HideBtn : GuideAction {
    void DoGuide() override;
};

struct DelayFrame : GuideAction {
    void DoGuide() override;
};

}  // namespace ZQ::GuideSteps
