/*
 * Decides whether the main screen still has something to open by itself, and loads the helper that
 * does so.
 */
#include "game/account/main_ui_popup_controller.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/account/accout.h"
#include "game/account/main_ui_popup_helper.h"
#include "game/core/assets/zq_loader.h"

namespace ZQ {

void MainUIPopupController::CheckPopupWindow() {
    const bool allShown =
        popUpAnnouncementUI && popUpAnnounceUI && popUpSigninUI && popUpNestedBoxUI && popUpConditionUI;
    // A rise from grade 4 to 5 starts the sequence even when every window was shown.
    const bool gradeRose = Accout::lastGrade() < Accout::grade();
    if (!allShown || !Accout::isGuideStepFinish() || gradeRose) InitPopupHelper();
}

void MainUIPopupController::InitPopupHelper() {
    // A second helper would run the same sequence beside the first.
    if (MainUIPopupHelper::instance) return;
    ZQLoader::Instantiate(Str(Constant::UI_MAINUI_PATH, MainUIPopupHelper::MAINUI_POPUP_HELPER));
}

}  // namespace ZQ
