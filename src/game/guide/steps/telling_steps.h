#pragma once
#include "game/guide/guide_action.h"

// Steps that show or say something.
namespace ZQ::GuideSteps {

// These wait until the player has read it.
struct ShowDialogue : GuideAction {
    void DoGuide() override;
};

struct ShowAutoDialogue : GuideAction {
    void DoGuide() override;
};

struct ShowWindows : GuideAction {
    void DoGuide() override;
};

struct ShowCharacterDisplay : GuideAction {
    void DoGuide() override;
};

// During these the battle goes on.
struct ShowTips : GuideAction {
    void DoGuide() override;
};

struct HideTips : GuideAction {
    void DoGuide() override;
};

struct ShowTextures : GuideAction {
    void DoGuide() override;
};

struct HideTextures : GuideAction {
    void DoGuide() override;
};

struct ShowGuider : GuideAction {
    void DoGuide() override;
};

struct ShowCharacterHelpTips : GuideAction {
    void DoGuide() override;
};

}  // namespace ZQ::GuideSteps
