#pragma once
#include <vector>

#include "net/messages/activity.h"

namespace ZQ {

struct SDAward;

// One tier, as its cell shows it.
struct AccumulateAward {
    int requiredCount = 0;
    bool acquired = false, canAcquire = false;  // as the server said
    std::vector<const SDAward*> awardList;

    bool IsClaimableAt(int count) const { return !acquired && (canAcquire || count >= requiredCount); }
};

// An activity that pays at thresholds of something that the player spends.
class AccumulateModel {
public:
    using Activity = Protocol::ServerResponseInterFace::SceneConnector::ActivityHandler::GetAccumulateActivity;

    Activity data;  // without tiers until it has arrived

    static AccumulateAward ConvertToAccumulateAward(const Activity::AccumulateGrade& grade);
    bool CheckCanAcquire(int count) const;
    void SetAcquired(int requiredCount);  // the tier of this threshold
};

}  // namespace ZQ
