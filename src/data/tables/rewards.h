#pragma once
#include "core/base/fixed_num.h"
#include "data/static_data_base.h"

namespace ZQ {

struct SDTalentTree : StaticData<SDTalentTree> {
    int UnlockLevel = 0;
    std::string Description;
    int Seat = 0;                 // 1 left, 2 right
    int Cost = 0, ResetCost = 0;  // talent reels
    int Floor = 0;
};
BOOST_DESCRIBE_STRUCT(SDTalentTree, (StaticDataBase), (UnlockLevel, Description, Seat, Cost, ResetCost, Floor))

// Its id is the plain card number.
struct SDTalentCards : StaticData<SDTalentCards> {
    List<std::string> TanlentId;
};
BOOST_DESCRIBE_STRUCT(SDTalentCards, (StaticDataBase), (TanlentId))

struct SDSkillTalent : StaticData<SDSkillTalent> {
    int TalentType = 0;  // 1 changes properties, 2 replaces skills, 3 adds skills
    List<std::string> CardCID;
    List<std::string> SkillID;  // entry i is for card i: pairs "old-new" joined by "|", or the skill to add
};
BOOST_DESCRIBE_STRUCT(SDSkillTalent, (StaticDataBase), (TalentType, CardCID, SkillID))

struct SDSkillTalentTest : StaticData<SDSkillTalentTest> {
    List<std::string> TalentId;
};
BOOST_DESCRIBE_STRUCT(SDSkillTalentTest, (StaticDataBase), (TalentId))

struct SDTalentCost : StaticData<SDTalentCost> {
    int Rarity = 0, Level = 0, Cost = 0;
};
BOOST_DESCRIBE_STRUCT(SDTalentCost, (StaticDataBase), (Rarity, Level, Cost))

struct SDTalentProperty : StaticData<SDTalentProperty> {
    int HPPercent = 0, AttackPercent = 0, ArmorValue = 0, AttackSpeedPercent = 0, HpRecoveryValue = 0, DodgeRate = 0,
        ManaRecoveryValue = 0;
    FixedNum AttackDistance;
    int SkillResistance = 0;
};
BOOST_DESCRIBE_STRUCT(SDTalentProperty, (StaticDataBase),
                      (HPPercent, AttackPercent, ArmorValue, AttackSpeedPercent, HpRecoveryValue, DodgeRate,
                       ManaRecoveryValue, AttackDistance, SkillResistance))

}  // namespace ZQ
