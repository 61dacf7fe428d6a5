#pragma once

namespace ZQ {

struct SDTraining;

struct SDTrainHelper {
    static int GetWarStageStars(int gold, const SDTraining& training);  // of a win that cost so much: 1 to 3
};

}  // namespace ZQ
