/*
 * Leads from a piece of advice to the matching page: a click closes the guide window and calls the
 * main screen's own click handler.
 */
#include "game/account/fail_guide_btn.h"

#include "game/account/fail_guide_ui.h"
#include "game/account/main_ui.h"

namespace ZQ {

void FailGuideBtn::Created() { forward->clicked.Add(this, &FailGuideBtn::OnForward); }

void FailGuideBtn::OnForward() {
    if (FailGuideUI::instance) FailGuideUI::instance->DestroyUI();
    MainUI* mainUI = MainUI::instance;
    // Without a main screen the click only closes the window.
    if (!mainUI) return;
    switch (failGuideType) {
        case FailGuideType::UpgradeCard:
            return mainUI->OnShowCardClick();
        case FailGuideType::WarAcademy:
            return mainUI->OnTrainingClick();
        case FailGuideType::ViewRecord:
            return mainUI->OnRecordClick();
    }
}

}  // namespace ZQ
