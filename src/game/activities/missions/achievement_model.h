#pragma once
#include <memory>
#include <vector>

#include "net/messages/mission.h"

namespace ZQ {

// Every achievement that is not complete, at the stage that it stands at.
class AchievementModel {
public:
    using Reply = Protocol::ServerResponseInterFace::SceneConnector::AchieveHandler::GetAchievementList;
    using Claim = Protocol::ServerResponseInterFace::SceneConnector::AchieveHandler::FinishAchievement;
    using Achieve = Reply::Achieve;
    using Achieves = std::vector<std::shared_ptr<const Achieve>>;

    void InitModelList(const Reply& reply);
    void ReplaceOneAchievement(int type, int achieveId, const Claim& reply);  // by its next stage, or by nothing

    const Achieves& achievementList() const { return _achievementList; }
    bool GetIsNewAward() const;
    int GetCurLVAchievement() const;

private:
    Achieves _achievementList;
};

}  // namespace ZQ
