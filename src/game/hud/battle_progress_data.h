#pragma once
#include <string>

namespace ZQ {

// A command that was given and has not run yet.
struct BattleProgressData {
    bool isWaitForBuildingFinish = false;
    int expectedFrame = 0;  // it runs then
    int startFrame = 0;     // it was given then
    std::string iconName;
    std::string cardID;  // that is paid then, if any
};

}  // namespace ZQ
