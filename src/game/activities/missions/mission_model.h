#pragma once
#include <memory>
#include <vector>

#include "net/messages/mission.h"

namespace ZQ {

// Today's missions. Those that stand as boxes on the main screen are set apart from the list.
class MissionModel {
public:
    using Reply = Protocol::ServerResponseInterFace::SceneConnector::TaskHandler::GetTaskList;
    using Task = Reply::Task;
    using Tasks = std::vector<std::shared_ptr<const Task>>;

    static constexpr MissionType needRemoveTypeList[] = {MissionType::WinOneMatch, MissionType::WinFiveMatch};

    void InitModelList(const Reply& reply);
    long long nextRefreshTimePort() const { return _nextRefreshTimePort; }  // ms of server time

    const Tasks& taskList() const { return _taskList; }
    void FinishTask(int type);
    bool GetIsNewAward() const;

    std::shared_ptr<const Task> TempTask(int type) const;  // or none
    bool CheckTempTaskListContainsType(int type) const { return TempTask(type) != nullptr; }
    void TempTaskListRemoveAtType(int type) { std::erase(_tempTaskList, TempTask(type)); }

private:
    Tasks _taskList;
    Tasks _tempTaskList;  // one of a kind at most
    long long _nextRefreshTimePort = 0;
};

}  // namespace ZQ
