/*
 * Adds to the paged grade window a line on the experience still missing, two ways into the shop,
 * help and closing. Created hands three labels to the base as its header and keeps the tip's
 * format. Each refresh then lets the base redraw the header before the tip is filled from the same
 * model.
 */
#include "game/activities/vip/aristocrat_grade_ui.h"

#include "base/format.h"
#include "base/text.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/activities.h"
#include "game/account/main_ui_controller.h"
#include "game/activities/vip/aristocrat_grade_controller.h"
#include "game/activities/ways_to_shop.h"
#include "game/core/dialogs/help_window.h"

namespace ZQ {

void AristocratGradeUI::Created() {
    VipPage::Created();
    Init();
    SetHeader(curGradeLabel, nextGradeLabel, curExpLabel);
    // Must be read before the first refresh, which overwrites the label with filled-in text.
    _expTipsStr = expTips->text();
    closeBtn->clicked.Add(this, &AristocratGradeUI::OnClose);
    helpBtn->clicked.Add(this, [] { OnHelpClick(); });
    goldBtn->clicked.Add(this, [this] { GoShopping(ShopItemTable::Gold, this); });
    diamondBtn->clicked.Add(this, [this] { GoShopping(ShopItemTable::Jewel, this); });
}

void AristocratGradeUI::Disabled() {
    if (MainUI::instance && MainUIController::instance) MainUI::instance->RefreshAristocratGradeTips();
}

void AristocratGradeUI::RefreshGradeAndExp() {
    VipPage::RefreshGradeAndExp();
    if (!vipModel()) return;
    const int nextGrade = vipModel()->aristocratGrade() + 1;
    // With 250 experience at grade 3 and a row 4 that asks 400, the tip gets 150 and 4. No row for
    // the next grade means the top is reached.
    if (const SDVipExp* next = SDVipExp::GetElement(Str(nextGrade)))
        expTips->text(Format(_expTipsStr, next->Experience - vipModel()->curExp(), nextGrade));
    else
        expTips->text(IDSHelper::GetText(Constant::IDS_VIP_MAX_TIPS));
}

void AristocratGradeUI::OnHelpClick() {
    if (const auto help = HelpWindowController::instance)
        help->OpenHelpWindow(Constant::ARISTOCRAT_GRADE_TITLE, Constant::ARISTOCRAT_GRADE_HELP);
}

void AristocratGradeUI::OnClose() {
    CloseUI();
    if (const auto vip = AristocratGradeController::instance) vip->OnClose();
}

}  // namespace ZQ
