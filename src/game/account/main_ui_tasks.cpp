// The boxes of the daily tasks on the main window.

#include "data/ids_helper.h"
#include "data/tables/rewards.h"
#include "game/account/main_ui.h"
#include "game/core/widgets/on_press_helper.h"

namespace ZQ {

void MainUI::RefreshTaskProcess() {
    // PENDING(activities): with a MissionController, WhenArrived(its data): Init each EveryDayBoxCell of the field
    // tempList with its task or its SDMission row, and let its BattlePressedBtns call ShowMissionInfo with the award's
    // description while it is held, with none when it is released
}

void MainUI::FinishedTempTaskCallback(int /*type*/) {
    // PENDING(activities): MissionModel TempTaskListRemoveAtType(type), when the list holds that type
    RefreshTaskProcess();
}

void MainUI::ShowMissionInfo(const engine::Node& cell, const SDAwardDescription* award) {
    missionInfoObj->active(award != nullptr);
    if (!award) return;
    missionInfoObj->position(OnPressHelper::GetShowHelperInfoOffset(cell.position()));
    nameLabel->text(IDSHelper::GetText(award->DisplayName));
    descriptionLabel->text(IDSHelper::GetText(award->DisplayDescription));
    iconSprite->spriteName(award->IconName);
    frameSprite->spriteName(award->Frame);
}

}  // namespace ZQ
