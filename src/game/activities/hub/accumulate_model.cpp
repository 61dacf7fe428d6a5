#include "game/activities/hub/accumulate_model.h"

#include <algorithm>

#include "base/text.h"
#include "data/tables/rewards.h"

namespace ZQ {

AccumulateAward AccumulateModel::ConvertToAccumulateAward(const Activity::AccumulateGrade& grade) {
    AccumulateAward award{grade.count, grade.acquired == 1, grade.canAcquire == 1};
    for (const int id : grade.awardIDList)
        if (const SDAward* row = SDAward::GetElement(Str(id))) award.awardList.push_back(row);
    return award;
}

bool AccumulateModel::CheckCanAcquire() const {
    return std::ranges::any_of(data.accumulateGrades, [this](const auto& tier) {
        return tier.canAcquire == 1 || (tier.count <= currentCount && tier.acquired != 1);
    });
}

void AccumulateModel::SetAcquired(std::size_t tier) {
    data.accumulateGrades[tier].canAcquire = 0;
    data.accumulateGrades[tier].acquired = 1;
}

}  // namespace ZQ
