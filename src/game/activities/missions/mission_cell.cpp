/*
 * Fills a mission row from its task and claims the task's award once the goal is reached, or sends
 * the player onward if a month card is needed first.
 */
#include "game/activities/missions/mission_cell.h"

#include "game/activities/missions/mission_controller.h"
#include "game/rewards/props/knapsack_controller.h"

namespace ZQ {
namespace {

bool HoldsMonthCard() {
    const auto& knapsack = KnapsackController::instance;
    return knapsack && knapsack->virtualCoinCardModel().GetLeftMoonCardsTimeSec() > 0;
}

}  // namespace

void MissionCell::InitData(std::shared_ptr<const MissionModel::Task> data, const HoldHandler& onHold) {
    _data = std::move(data);
    FillAwardList(*awardList, _data->awardList, onHold);
    ShowGoal(*_data, *taskName, *taskDesc, *taskIcon);
}

void MissionCell::OnGetAwardClick() {
    if (!_data || _data->currentDetail < _data->detail || !MissionController::instance) return;
    // Reached progress is not enough for this type: with no card time left, the click acts as
    // going forward.
    if (static_cast<MissionType>(_data->type) == MissionType::MonthCard && !HoldsMonthCard()) return OnGoForwardClick();
    MissionController::instance->GetAward(_data->type, LockClaimButton());
}

}  // namespace ZQ
