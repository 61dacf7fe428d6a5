// The boxes of the daily tasks on the main window.

#include "base/text.h"
#include "data/ids_helper.h"
#include "data/tables/activities.h"
#include "data/tables/rewards.h"
#include "game/account/main_ui.h"
#include "game/activities/missions/every_day_box_cell.h"
#include "game/activities/missions/mission_controller.h"
#include "game/core/widgets/on_press_helper.h"

namespace ZQ {
namespace {

MissionModel* TodaysMissions() { return MissionController::instance ? MissionController::instance->model() : nullptr; }

}  // namespace

// Without a list nothing changes: its arrival draws the boxes.
void MainUI::RefreshTaskProcess() {
    // The pointer is null while there is no mission controller; both callers then leave the list
    // alone.
    const MissionModel* missions = TodaysMissions();
    if (!missions) return;
    for (EveryDayBoxCell* box : tempList) {
        // A temporary task takes precedence over the table: a box without one gets the SDMission
        // element of its own index.
        if (auto task = missions->TempTask(static_cast<int>(box->index)))
            box->Init(std::move(task));
        else
            box->Init(SDMission::GetElement(Str(box->index)));
        // Assigning replaces the former handler, so repeated refreshes do not pile up. The award
        // is read when the box is pressed, not when it is drawn; letting go passes null.
        box->bpBtns->OnBtnPress = [this, box](BattlePressedBtns*, bool isHeld) {
            ShowMissionInfo(*box->node(), isHeld ? box->award() : nullptr);
        };
    }
}

void MainUI::FinishedTempTaskCallback(int type) {
    // The task must be removed before the redraw, or the box would be given the finished task
    // again.
    if (MissionModel* missions = TodaysMissions()) missions->TempTaskListRemoveAtType(type);
    RefreshTaskProcess();
}

void MainUI::ShowMissionInfo(const engine::Node& cell, const SDAwardDescription* award) {
    // Null hides the panel and leaves its old contents, which the next press overwrites.
    missionInfoObj->active(award != nullptr);
    if (!award) return;
    missionInfoObj->position(OnPressHelper::GetShowHelperInfoOffset(cell.position()));
    nameLabel->text(IDSHelper::GetText(award->DisplayName));
    descriptionLabel->text(IDSHelper::GetText(award->DisplayDescription));
    iconSprite->spriteName(award->IconName);
    frameSprite->spriteName(award->Frame);
}

}  // namespace ZQ
