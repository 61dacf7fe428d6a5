/*
 * Each step here runs the base DoGuide first and then hands its parameters to the shared
 * GuideUIController. Four steps pass Finisher() along, so they stay open until the overlay calls
 * it. The other six show or hide something and call Finish() at once, so the next step need not
 * wait for the display to go away.
 */
#include "game/guide/steps/telling_steps.h"

#include "game/guide/guide_ui_controller.h"

namespace ZQ::GuideSteps {

void ShowDialogue::DoGuide() {
    GuideAction::DoGuide();
    GuideUIController::Get().ShowDialogueUI(_params, Finisher());
}

void ShowAutoDialogue::DoGuide() {
    GuideAction::DoGuide();
    GuideUIController::Get().ShowAutoDialogue(_params, Finisher());
}

void ShowWindows::DoGuide() {
    GuideAction::DoGuide();
    // An empty third parameter counts as 1: empty and 1 both give true, while another number, such
    // as 0, gives false.
    const bool hideBottom = Param(2).empty() || IntParam(2) == 1;
    GuideUIController::Get().ShowWindows(Param(0), Param(1), hideBottom, Finisher());
}

void ShowCharacterDisplay::DoGuide() {
    GuideAction::DoGuide();
    GuideUIController::Get().ShowCharacterDisplay(Param(0), Finisher());
}

void ShowTips::DoGuide() {
    GuideAction::DoGuide();
    GuideUIController::Get().ShowTips(Param(0), Param(1), SecondsOf(Param(2)));
    Finish();
}

void HideTips::DoGuide() {
    GuideAction::DoGuide();
    GuideUIController::Get().HideTips();
    Finish();
}

void ShowTextures::DoGuide() {
    GuideAction::DoGuide();
    GuideUIController::Get().ShowTextures(Param(0), Param(1));
    Finish();
}

void HideTextures::DoGuide() {
    GuideAction::DoGuide();
    GuideUIController::Get().HideTextures(Param(0));
    Finish();
}

void ShowGuider::DoGuide() {
    GuideAction::DoGuide();
    // Parameters that yield no guider show nothing, but the step still finishes, so the sequence
    // goes on.
    if (const auto guider = Guider::FromEntries(_params)) GuideUIController::Get().ShowGuider(*guider);
    Finish();
}

void ShowCharacterHelpTips::DoGuide() {
    GuideAction::DoGuide();
    GuideUIController::Get().ShowCharacterHelpTips(Param(0), Param(1), SecondsOf(Param(2)));
    Finish();
}

}  // namespace ZQ::GuideSteps
