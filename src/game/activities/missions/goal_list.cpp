/*
 * Fills the grid of a window with one cell for each mission or achievement. Both public methods
 * take the records from their controller's model and pass them to FillGoalList, which adds or
 * drops cells at the end and fills the rest anew.
 */
#include "game/activities/missions/goal_list.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/activities/missions/achievement_cell.h"
#include "game/activities/missions/achievement_controller.h"
#include "game/activities/missions/mission_cell.h"
#include "game/activities/missions/mission_controller.h"
#include "game/core/assets/zq_loader.h"

namespace ZQ {
namespace {

// A list must keep to one Cell type, because kept cells are cast to it without a check.
template <class Cell, class Records>
void FillGoalList(const GoalList& list, const Records& records, const std::string& cellPath,
                  const HoldHandler& onHold) {
    GoalCells& cells = list.cells;
    // With 5 cells and 3 records the last two go; with 3 and 5, two are made below.
    for (; cells.size() > records.size(); cells.pop_back()) cells.back()->DestroyUI();
    while (cells.size() < records.size()) {
        engine::Node* made = ZQLoader::Instantiate(cellPath, list.grid.node());
        // Leaving here keeps the last loop from indexing cells that were not made.
        if (!made) return;
        cells.emplace_back(made->Get<Cell>());
    }
    for (std::size_t i = 0; i < records.size(); ++i) static_cast<Cell&>(*cells[i]).InitData(records[i], onHold);
    list.emptyNote.active(records.empty());
    list.grid.Reposition();
}

}  // namespace

void GoalList::ShowMissions(const HoldHandler& onHold) const {
    // Before the first reply there is no model, so an empty list and its note are shown.
    const MissionModel* model = MissionController::instance ? MissionController::instance->model() : nullptr;
    FillGoalList<MissionCell>(*this, model ? model->taskList() : MissionModel::Tasks{},
                              Str(Constant::MISSION_UI, MissionCell::MISSION_CELL), onHold);
}

void GoalList::ShowAchievements(const HoldHandler& onHold) const {
    const AchievementModel* model =
        AchievementController::instance ? AchievementController::instance->model() : nullptr;
    FillGoalList<AchievementCell>(*this, model ? model->achievementList() : AchievementModel::Achieves{},
                                  Str(Constant::ACHIEVEMENT_UI, AchievementCell::ACHIEVEMENT_CELL), onHold);
}

}  // namespace ZQ
