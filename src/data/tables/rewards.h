/*
 * Describes the rows of talents, awards and boxes. All of them are plain data with lookup by id
 * from StaticData, and the Boost.Describe list under each struct has to be changed together with
 * its members. Meaning is often spread over several columns: SDSkillTalent pairs two lists by
 * position, the type of an SDAward decides how its Detail is read, and the id of an SDBox is
 * computed from two of its columns.
 */
#pragma once
#include "base/fixed_num.h"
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
    // The member's spelling is the name that reflection reports, so renaming it also renames the
    // column for code that goes by name.
    List<std::string> TanlentId;
};
BOOST_DESCRIBE_STRUCT(SDTalentCards, (StaticDataBase), (TanlentId))

struct SDSkillTalent : StaticData<SDSkillTalent> {
    int TalentType = 0;  // 1 changes properties, 2 replaces skills, 3 adds skills
    List<std::string> CardCID;
    // Both lists must keep the same order. For TalentType 2 with CardCID {"101", "102"}, a first
    // entry "a-b|c-d" gives card 101 skill b for a and d for c. For TalentType 3 the entry is one
    // skill id and is not split.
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
    // FixedNum rather than int, so that a distance can have a fraction.
    FixedNum AttackDistance;
    int SkillResistance = 0;
};
BOOST_DESCRIBE_STRUCT(SDTalentProperty, (StaticDataBase),
                      (HPPercent, AttackPercent, ArmorValue, AttackSpeedPercent, HpRecoveryValue, DodgeRate,
                       ManaRecoveryValue, AttackDistance, SkillResistance))

struct SDAward : StaticData<SDAward> {
    int Type = 0;              // AwardType
    // Type decides how many entries there are: five of card 101 take two, {"101", "5"}, while a
    // box id or an amount takes one. Numbers stand as text and need converting before any sum.
    List<std::string> Detail;  // box id; card number and count; amount
    int DescriptionId = 0;
};
BOOST_DESCRIBE_STRUCT(SDAward, (StaticDataBase), (Type, Detail, DescriptionId))

struct SDAwardDescription : StaticData<SDAwardDescription> {
    std::string IconName, DisplayName, DisplayDescription, Frame;
    // One folder deeper than EffectPath of SDEffect: "Glow" is "Prefab/Effect/UI/Glow" here and
    // "Prefab/Effect/Glow" there.
    std::string Effect;  // below "Prefab/Effect/UI/"
};
BOOST_DESCRIBE_STRUCT(SDAwardDescription, (StaticDataBase), (IconName, DisplayName, DisplayDescription, Frame, Effect))

// A box at one grade. Its id is grade * 1000 + Bid.
struct SDBox : StaticData<SDBox> {
    // Grade 3 and Bid 12 give the id 3 * 1000 + 12 = 3012. Bid has to stay below 1000: 1012 at
    // grade 3 would give 4012, which is also Bid 12 at grade 4.
    int Bid = 0, Grade = 0;
    std::string Name;
    std::string Icon;  // model below "Prefab/Box/"
    std::string IconName;
    int GreenHandBox = 0, OpenTime = 0, Total = 0, RareMin = 0, EpicMin = 0, LegendMin = 0;
    int ItemProbability = 0, NormalItemMax = 0, RareItemMax = 0, EpicItemMax = 0, LegendItemMax = 0, RareMax = 0,
        EpicMax = 0, LegendMax = 0, NormalItemMin = 0, RareItemMin = 0, EpicItemMin = 0, LegendItemMin = 0,
        RareProbability = 0, EpicProbability = 0, LegendProbability = 0, EpicProbabilityRise = 0,
        LegendProbabilityRise = 0;
    List<int> NormalCardCategories, RareCardCategories, EpicCardCategories, LegendCardCategories;
    int OpenBoxOption = 0;  // not 0: the same at every grade
};
BOOST_DESCRIBE_STRUCT(SDBox, (StaticDataBase),
                      (Bid, Grade, Name, Icon, IconName, GreenHandBox, OpenTime, Total, RareMin, EpicMin, LegendMin,
                       ItemProbability, NormalItemMax, RareItemMax, EpicItemMax, LegendItemMax, RareMax, EpicMax,
                       LegendMax, NormalItemMin, RareItemMin, EpicItemMin, LegendItemMin, RareProbability,
                       EpicProbability, LegendProbability, EpicProbabilityRise, LegendProbabilityRise,
                       NormalCardCategories, RareCardCategories, EpicCardCategories, LegendCardCategories,
                       OpenBoxOption))

}  // namespace ZQ
