/*
 * Shows one daily box from either a live task or the table record of a mission already claimed.
 * Both ways pick an award description and end in Show, which sets the label, the bar and the
 * marks. A click claims through MissionController.
 */
#include "game/activities/missions/every_day_box_cell.h"

#include <algorithm>

#include "base/text.h"
#include "data/tables/activities.h"
#include "data/tables/rewards.h"
#include "engine/node.h"
#include "game/activities/missions/mission_controller.h"

namespace ZQ {

void EveryDayBoxCell::Created() { finishBtn->clicked.Add(this, &EveryDayBoxCell::OnFinishClick); }

void EveryDayBoxCell::Init(std::shared_ptr<const MissionModel::Task> task) {
    if (!task) return;
    _taskData = std::move(task);
    const auto& awards = _taskData->awardList;
    _award = awards.empty() ? nullptr : SDAwardDescription::GetElement(Str(awards.front().awardDescriptionId));
    Show(_taskData->currentDetail, _taskData->detail, false);
}

// _taskData keeps its former value here, so OnFinishClick also asks the model whether the task is
// still set apart.
void EveryDayBoxCell::Init(const SDMission* claimed) {
    if (!claimed) return;
    const SDAward* first = claimed->AwardList.empty() ? nullptr : SDAward::GetElement(claimed->AwardList.front());
    _award = first ? SDAwardDescription::GetElement(Str(first->DescriptionId)) : nullptr;
    const int goal = claimed->Detail.empty() ? 0 : claimed->Detail.front();
    Show(goal, goal, true);
}

void EveryDayBoxCell::Show(int current, int goal, bool isClaimed) {
    node()->active(true);
    // Progress past the goal is capped: 7 of 5 reads "5 / 5".
    detailLabelText->text(Str(std::min(current, goal), " / ", goal));
    // A goal of 0 gives a full bar instead of a division by zero; 2 of 5 gives 0.4.
    processSprite->fill(goal > 0 ? static_cast<float>(current) / static_cast<float>(goal) : 1);
    if (_award) boxSprite->spriteName(_award->IconName);
    boxOpenObj->active(!isClaimed && current >= goal);
    alreadyGottenObj->active(isClaimed);
}

void EveryDayBoxCell::OnFinishClick() {
    const auto missions = MissionController::instance;
    if (!_taskData || _taskData->currentDetail < _taskData->detail || !missions) return;
    if (!missions->model()->CheckTempTaskListContainsType(_taskData->type)) return;
    finishBtn->enabled(false);
    // The callback holds the button, not the cell, and tests it because the answer may come late.
    missions->GetAward(_taskData->type, [button = finishBtn] {
        if (button) button->enabled(true);
    });
}

}  // namespace ZQ
