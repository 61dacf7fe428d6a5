/*
 * Fills the window for a new grade from the player's row in the grade table and lets him leave for
 * training or a fight. Both ways out act as a click on the main screen's own button.
 */
#include "game/profile/ladder/arena_upgrade_ui.h"

#include "base/text.h"
#include "data/ids_helper.h"
#include "data/tables/general.h"
#include "game/account/accout.h"
#include "game/account/main_ui.h"
#include "game/modes/academy/war_academy_controller.h"

namespace ZQ {

void ArenaUpgradeUI::Created() {
    close->clicked.Add(this, &ArenaUpgradeUI::DestroyUI);
    goChallengeBtn->clicked.Add(this, [this] { LeaveBy(&MainUI::OnTrainingClick); });
    goFightBtn->clicked.Add(this, [this] { LeaveBy(&MainUI::OnBattleStartClick); });
    Refresh();
}

void ArenaUpgradeUI::Refresh() {
    if (const SDGrade* row = SDGrade::GetElement(Str(Accout::grade()))) {
        gradeIcon->spriteName(row->GradeIcon);
        gradeLabel->text(IDSHelper::GetText(row->GradeName));
        arenaLable->text(IDSHelper::GetText(row->BattleGrade));
        arenaIcon->spriteName(row->IconName);
    }
    const auto academy = WarAcademyController::instance;
    // Chapter 0 counts as unlocked, hence the comparison with zero; without an academy controller
    // the hint is hidden.
    warAcademyObj->active(academy && academy->warAcademyModel()->CheckIfUnlockNewChapter() >= 0);
}

void ArenaUpgradeUI::LeaveBy(void (MainUI::*click)()) {
    // Without a main screen the window just closes.
    if (MainUI::instance) (MainUI::instance->*click)();
    DestroyUI();
}

}  // namespace ZQ
