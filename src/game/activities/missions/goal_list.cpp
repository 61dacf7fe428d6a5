#include "game/activities/missions/goal_list.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/activities/missions/achievement_cell.h"
#include "game/activities/missions/achievement_controller.h"
#include "game/activities/missions/mission_cell.h"
#include "game/activities/missions/mission_controller.h"
#include "game/core/assets/zq_loader.h"

namespace ZQ {

template <class Cell, class Records>
void GoalList::Show(const Records& records, const std::string& cellPath, const HoldHandler& onHold) {
    for (; _cellList.size() > records.size(); _cellList.pop_back()) _cellList.back()->DestroyUI();
    while (_cellList.size() < records.size()) {
        engine::Node* made = ZQLoader::Instantiate(cellPath, grid->node());
        if (!made) return;
        _cellList.emplace_back(made->Get<Cell>());
    }
    for (std::size_t i = 0; i < records.size(); ++i) static_cast<Cell&>(*_cellList[i]).InitData(records[i], onHold);
    emptyNote->active(records.empty());
    grid->Reposition();
    scrollView->ToStart();
}

void GoalList::ShowMissions(const HoldHandler& onHold) {
    const MissionModel* model = MissionController::instance ? MissionController::instance->model() : nullptr;
    Show<MissionCell>(model ? model->taskList() : MissionModel::Tasks{},
                      Str(Constant::MISSION_UI, MissionCell::MISSION_CELL), onHold);
}

void GoalList::ShowAchievements(const HoldHandler& onHold) {
    const AchievementModel* model =
        AchievementController::instance ? AchievementController::instance->model() : nullptr;
    Show<AchievementCell>(model ? model->achievementList() : AchievementModel::Achieves{},
                          Str(Constant::ACHIEVEMENT_UI, AchievementCell::ACHIEVEMENT_CELL), onHold);
}

}  // namespace ZQ
