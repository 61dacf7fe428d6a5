/*
 * Keeps the number of time keys from falling below zero and works out how many keys a countdown
 * costs.
 */
#include "game/rewards/props/time_key_model.h"

#include "base/zq_logger.h"

namespace ZQ {

void TimeKeyModel::Init(int keysCount, int reducedTime) {
    _keysCount = keysCount;
    _reducedTime = reducedTime;
}

// Rounds up, since a key cannot be spent in part: at 300000 ms a key, 601 s take 2 + 1 = 3 keys.
// Below 1000 ms a key the divisor would be 0, so the answer is 0.
int TimeKeyModel::ConvertTimeToTimeKeyCnt(int timeSec) const {
    const int secondsPerKey = _reducedTime / 1000;
    if (secondsPerKey <= 0) return 0;
    return timeSec / secondsPerKey + (timeSec % secondsPerKey != 0 ? 1 : 0);
}

void TimeKeyModel::ReduceTimeKeysCount(int cnt) {
    _keysCount -= cnt;
    if (_keysCount >= 0) return;
    _keysCount = 0;
    ZQLogger::LogError(LogModule::Debug, "_keysCount is outnumber 0");
}

}  // namespace ZQ
