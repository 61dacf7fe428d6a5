/*
 * Turns the server's tiers into what a cell shows, finds out whether one can be claimed, and
 * records a claim. Tiers are identified by their required amount.
 */
#include "game/activities/hub/accumulate_model.h"

#include <algorithm>

#include "base/text.h"
#include "data/tables/rewards.h"

namespace ZQ {

AccumulateAward AccumulateModel::ConvertToAccumulateAward(const Activity::AccumulateGrade& grade) {
    AccumulateAward award{grade.count, grade.acquired == 1, grade.canAcquire == 1};
    // An id without a row in the table is left out, so the list may be shorter than the server's.
    for (const int id : grade.awardIDList)
        if (const SDAward* row = SDAward::GetElement(Str(id))) award.awardList.push_back(row);
    return award;
}

bool AccumulateModel::CheckCanAcquire(int count) const {
    return std::ranges::any_of(data.accumulateGrades, [count](const auto& tier) {
        // An unclaimed tier of 100 counts at 120 even if the server's flag is not yet up.
        return tier.canAcquire == 1 || (tier.count <= count && tier.acquired != 1);
    });
}

void AccumulateModel::SetAcquired(int requiredCount) {
    const auto tier = std::ranges::find(data.accumulateGrades, requiredCount, &Activity::AccumulateGrade::count);
    if (tier == data.accumulateGrades.end()) return;
    // Without this CheckCanAcquire would still answer yes, as it accepts this flag without looking
    // at acquired.
    tier->canAcquire = 0;
    tier->acquired = 1;
}

}  // namespace ZQ
