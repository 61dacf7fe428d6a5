/*
 * Works out the time left from the moment of the last Init, and never gives less than 0.
 */
#include "game/rewards/props/props_card_model.h"

#include <algorithm>

#include "base/clock.h"

namespace ZQ {

void PropsCardModel::Init(long long leftTime, PropsType type) {
    _propsType = type;
    // Needs the old _initTime, so it comes first: 5000 ms left and 3000 more make 8000 from now.
    _initLeftTime = LeftTime() + leftTime;
    _initTime = DeviceNow();
}

long long PropsCardModel::LeftTime() const { return std::max(0LL, _initLeftTime - (DeviceNow() - _initTime)); }

}  // namespace ZQ
