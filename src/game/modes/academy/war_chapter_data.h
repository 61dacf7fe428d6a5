#pragma once
#include <map>
#include <string>
#include <vector>

namespace ZQ {

struct SDTraining;

enum class WarStageState { Finished, NotClearance, Locked };

struct WarStageData {
    int stage = 0;
    int stars = 0;  // the best
    bool isFinished = false;
    std::vector<int> firstChallengeAwardList;  // SDAward
    const SDTraining* traning = nullptr;       // none where the table does not know the stage
};

struct WarChapterData {
    int chapter = 0;
    std::string chapterName;
    int totalStars = 0;
    bool isGotChapterStarAward = false;
    int starsLimit = 0;  // that the star award asks for
    std::vector<int> starAwardIDList;
    std::map<int, WarStageData> warStageDic;

    bool isCanGetStarAward() const { return totalStars >= starsLimit; }
};

}  // namespace ZQ
