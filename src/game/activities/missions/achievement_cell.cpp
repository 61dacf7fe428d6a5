/*
 * Fills the row of one achievement and sends the claim for its award.
 */
#include "game/activities/missions/achievement_cell.h"

#include "game/activities/missions/achievement_controller.h"

namespace ZQ {

void AchievementCell::InitData(std::shared_ptr<const AchievementModel::Achieve> data, const HoldHandler& onHold) {
    _data = std::move(data);
    FillAwardList(*awardList, _data->awardList, onHold);
    ShowGoal(*_data, *achieveName, *achieveDesc, *achievetIcon);
}

void AchievementCell::OnGetAwardClick() {
    // Progress must have reached the goal: 4 of 5 is ignored, 5 of 5 goes on.
    if (!_data || _data->currentDetail < _data->detail || !AchievementController::instance) return;
    // What LockClaimButton returns becomes GetAward's callback.
    AchievementController::instance->GetAward(_data->type, _data->achieveId, LockClaimButton());
}

}  // namespace ZQ
