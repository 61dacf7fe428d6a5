/*
 * Splits the server's task list into the listed missions and the few types set apart for boxes.
 * Lookups by type return the first match or null, and the other methods build on that.
 */
#include "game/activities/missions/mission_model.h"

#include <algorithm>

#include "base/text.h"

namespace ZQ {
namespace {

std::shared_ptr<const MissionModel::Task> FirstOfType(const MissionModel::Tasks& tasks, int type) {
    const auto found = std::ranges::find(tasks, type, &MissionModel::Task::type);
    return found == tasks.end() ? nullptr : *found;
}

}  // namespace

void MissionModel::InitModelList(const Reply& reply) {
    // A time that can't be parsed becomes 0.
    _nextRefreshTimePort = ParseNumber<long long>(reply.nextRefreshTime).value_or(0);
    _taskList.clear();
    _tempTaskList.clear();
    for (const Task& task : reply.taskList) _taskList.push_back(std::make_shared<Task>(task));
    for (const MissionType type : needRemoveTypeList) {
        const auto task = FirstOfType(_taskList, static_cast<int>(type));
        if (!task) continue;
        // The task is shared with the second list before it leaves the first, so one record moves
        // without a copy.
        _tempTaskList.push_back(task);
        std::erase(_taskList, task);
    }
}

// If the type isn't listed, null is sought and nothing is erased.
void MissionModel::FinishTask(int type) { std::erase(_taskList, FirstOfType(_taskList, type)); }

bool MissionModel::GetIsNewAward() const {
    return std::ranges::any_of(_taskList, [](const auto& task) { return task->currentDetail >= task->detail; });
}

std::shared_ptr<const MissionModel::Task> MissionModel::TempTask(int type) const {
    return FirstOfType(_tempTaskList, type);
}

}  // namespace ZQ
