/*
 * Declares the rows of the activity tables, from missions to VIP grades. Each struct gets its
 * table and lookups from StaticData, and the description after it lists the columns that can be
 * found by name.
 */
#pragma once
#include "data/static_data_base.h"

namespace ZQ {

// Its id is the kind of the mission.
struct SDMission : StaticData<SDMission> {
    std::string Name, IconName, Description;
    List<std::string> AwardList;  // SDAward
    List<int> Detail;             // first the goal
    std::string EnterBtn;
    int VipExp = 0;
};
// A member added above must be added here too, or the description leaves it out. StaticDataBase is
// named as the base because its own description brings in Id.
BOOST_DESCRIBE_STRUCT(SDMission, (StaticDataBase), (Name, IconName, Description, AwardList, Detail, EnterBtn, VipExp))

struct SDAchievement : StaticData<SDAchievement> {
    std::string Name, IconName, Description;
    List<std::string> AwardList;
    List<int> Detail;
    std::string EnterBtn;
    int VipExp = 0;
};
BOOST_DESCRIBE_STRUCT(SDAchievement, (StaticDataBase),
                      (Name, IconName, Description, AwardList, Detail, EnterBtn, VipExp))

struct SDAchievementType : StaticData<SDAchievementType> {
    List<std::string> Aid;
};
BOOST_DESCRIBE_STRUCT(SDAchievementType, (StaticDataBase), (Aid))

struct SDSignIn : StaticData<SDSignIn> {
    int Month = 0, Date = 0;
    List<std::string> Award;
    int DoubleVipLevel = 0;
    std::string HeroIcon, HeroName, HeroDescription;
};
BOOST_DESCRIBE_STRUCT(SDSignIn, (StaticDataBase),
                      (Month, Date, Award, DoubleVipLevel, HeroIcon, HeroName, HeroDescription))

// Its id is the grade.
struct SDVipExp : StaticData<SDVipExp> {
    int VipGrade = 0;
    // With 100 at one grade and 300 at the next, the step between them is 200.
    int Experience = 0;  // in all, when the grade is reached
    int EachAccountMaxKeysCount = 0, DailyMaxKeysCount = 0, TowerMaxCount = 0, EveryMonthUpdateNameCount = 0,
        PortraitLevel = 0, NormalTavernCount = 0, RareTavernCount = 0;
    // These ids are numbers, while the other structs here keep award ids as strings; GetElement
    // needs them converted to text.
    List<int> WeekAward, Award;  // SDAward
};
BOOST_DESCRIBE_STRUCT(SDVipExp, (StaticDataBase),
                      (VipGrade, Experience, EachAccountMaxKeysCount, DailyMaxKeysCount, TowerMaxCount,
                       EveryMonthUpdateNameCount, PortraitLevel, NormalTavernCount, RareTavernCount, WeekAward, Award))

}  // namespace ZQ
