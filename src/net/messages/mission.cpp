/*
 * Passes each request type of mission.h to Register, and with them the push for the VIP grade,
 * which has no reply type.
 */
#include "net/messages/mission.h"

#include "net/registry.h"

namespace ZQ {

void RegisterMissionMessages() {
    using namespace Protocol::ServerInterFace::SceneConnector;
    Register<TaskHandler::GetTaskList, TaskHandler::FinishTask, AchieveHandler::GetAchievementList,
             AchieveHandler::FinishAchievement, VipHandler::GetUserVipInfo, VipHandler::GetUserVipWeekAward,
             Protocol::ServerPushInterface::OnSendUpdateVipInfo>();
}

}  // namespace ZQ
