/*
 * Rates a won stage by the gold it cost.
 */
#include "game/modes/academy/sd_train_helper.h"

#include "base/convert_helper.h"
#include "base/log.h"
#include "data/tables/modes.h"

namespace ZQ {

int SDTrainHelper::GetWarStageStars(int gold, const SDTraining& training) {
    if (training.StarParam.size() < 2) {
        EngineLog("The stage ", training.Id, " has no limits for its stars");
        return 1;
    }
    // Both limits are inclusive: with 10 and 20, a cost of 10 gives 3 stars, 20 gives 2 and 21
    // gives 1.
    if (gold <= ConvertHelper::ConvertToInt(training.StarParam[0])) return 3;
    return gold <= ConvertHelper::ConvertToInt(training.StarParam[1]) ? 2 : 1;
}

}  // namespace ZQ
