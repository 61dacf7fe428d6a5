#pragma once
#include "data/static_data_base.h"

namespace ZQ {

struct SDTower : StaticData<SDTower> {
    int FirstDeployTime = 0, DeployTime = 0;  // ms before the first and before each later wave
    int SalaryOrigin = 0, SalaryRise = 0;
    List<std::string> WaveList;
};
BOOST_DESCRIBE_STRUCT(SDTower, (StaticDataBase), (FirstDeployTime, DeployTime, SalaryOrigin, SalaryRise, WaveList))

struct SDTowerWave : StaticData<SDTowerWave> {
    std::string Difficulty, WaveId;
    List<std::string> SpawnCardID;  // RandomCount of these come, SpawnCount of each
    int RandomCount = 0, SpawnCount = 0;
    int CountPerFrame = 0;      // units that come at once
    int SpwanTimeInterval = 0;  // ms
    List<int> SpawnPosition;    // row, column, row, column …
    int AwardGoldProbability = 0, AwardGold = 0, AwardJewelProbability = 0, AwardJewel = 0;
    int RandomCardCount = 0;
    List<std::string> RandomCardID;  // and so many of one of these
};
BOOST_DESCRIBE_STRUCT(SDTowerWave, (StaticDataBase),
                      (Difficulty, WaveId, SpawnCardID, RandomCount, SpawnCount, CountPerFrame, SpwanTimeInterval,
                       SpawnPosition, AwardGoldProbability, AwardGold, AwardJewelProbability, AwardJewel,
                       RandomCardCount, RandomCardID))

// A stage of the war academy.
struct SDTraining : StaticData<SDTraining> {
    int Chapter = 0, Stage = 0;
    std::string ChapterName, Name, Description, BriefTips;
    List<std::string> paramsList;  // SDBattleGuide
    List<std::string> TrainingTips;
    int UnlockGrade = 0;
    std::string DisplayCharacter;  // card number
    std::string CharacterAnim, BattleId;
    List<std::string> StarParam;  // gold for three and for two stars
    std::string ShowAward, TaskTips;
};
BOOST_DESCRIBE_STRUCT(SDTraining, (StaticDataBase),
                      (Chapter, Stage, ChapterName, Name, Description, BriefTips, paramsList, TrainingTips, UnlockGrade,
                       DisplayCharacter, CharacterAnim, BattleId, StarParam, ShowAward, TaskTips))

}  // namespace ZQ
