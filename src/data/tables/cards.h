#pragma once
#include "base/fixed_num.h"
#include "data/static_data_base.h"

namespace ZQ {

// One row for a card and level. Its id, and that of the card's row in SDHeroCard or SDSkillCard, is level * 1000 +
// number.
struct SDCard : StaticData<SDCard> {
    int Level = 0;
    int CardType = 0;  // 0 hero, 1 skill
    int Rarity = 0;    // 1 to 4
    std::string IconName;
    int UpgradeCardCost = 0;
    int UpgradeGoldCost = 0;  // -1: top level
    std::string Name, Describe, BriefDescribe, Portrait, EquityId;
};
BOOST_DESCRIBE_STRUCT(SDCard, (StaticDataBase),
                      (Level, CardType, Rarity, IconName, UpgradeCardCost, UpgradeGoldCost, Name, Describe,
                       BriefDescribe, Portrait, EquityId))

struct SDHeroCard : StaticData<SDHeroCard> {
    int AttackBase = 0;
    std::string AttackType;
    FixedNum AttackDistance;  // world units
    int AttackCd = 0;         // ms
    int ArmorValue = 0;
    std::string ArmorType;
    int HpFull = 0;
    std::string SkillId;  // ids joined by ","
    int WalkSpeed = 0;    // world units a second
    int BasicCard = 0;    // 1: cannot be built from the hand
    int Cost = 0;         // gold
    std::string PrefabName;
    int ColliderSize = 0;  // cells
    std::string BulletId;
    int Seat = 0;
    int BreakDamage = 0;                  // life that the other side loses when it breaks through
    int BreakAward = 0, KilledAward = 0;  // gold
    int ManaFull = 0, ManaRecoveryRate = 0;
    List<std::string> CidAdvanceUnlock, CidAdvanceLock;  // cards that its building can become
    std::string CardType, SpawnEffectID, DeadEffectID, AvatorConfig, Species, BranchType;
    List<std::string> BranchCardID;
    int Lansquenet = 0;  // 1: mercenary
    std::string Location, SimLocation;
    List<std::string> Dub;  // "voice|weight"
    int Sex = 0;
    std::string Definition;
};
BOOST_DESCRIBE_STRUCT(SDHeroCard, (StaticDataBase),
                      (AttackBase, AttackType, AttackDistance, AttackCd, ArmorValue, ArmorType, HpFull, SkillId,
                       WalkSpeed, BasicCard, Cost, PrefabName, ColliderSize, BulletId, Seat, BreakDamage, BreakAward,
                       KilledAward, ManaFull, ManaRecoveryRate, CidAdvanceUnlock, CidAdvanceLock, CardType,
                       SpawnEffectID, DeadEffectID, AvatorConfig, Species, BranchType, BranchCardID, Lansquenet,
                       Location, SimLocation, Dub, Sex, Definition))

struct SDSkillCard : StaticData<SDSkillCard> {
    std::string SkillId;
    int Cost = 0;  // crystal
    List<std::string> DisplaySkillProperty;
};
BOOST_DESCRIBE_STRUCT(SDSkillCard, (StaticDataBase), (SkillId, Cost, DisplaySkillProperty))

// The cards that a grade adds; its id is the grade.
struct SDGradeCard : StaticData<SDGradeCard> {
    std::string GradeId;
    List<int> NormalCards, RareCards, EpicCards, LegendCards, NormalCardsWeight, RareCardsWeight, EpicCardsWeight,
        LegendCardsWeight;
};
BOOST_DESCRIBE_STRUCT(SDGradeCard, (StaticDataBase),
                      (GradeId, NormalCards, RareCards, EpicCards, LegendCards, NormalCardsWeight, RareCardsWeight,
                       EpicCardsWeight, LegendCardsWeight))

// How a card is won that no grade unlocks. Its id is the plain card number.
struct SDCardDeblocking : StaticData<SDCardDeblocking> {
    std::string DeblockingText;
};
BOOST_DESCRIBE_STRUCT(SDCardDeblocking, (StaticDataBase), (DeblockingText))

struct SDVipExpCard : StaticData<SDVipExpCard> {
    int Rare = 0, Level = 0, VipExp = 0;
};
BOOST_DESCRIBE_STRUCT(SDVipExpCard, (StaticDataBase), (Rare, Level, VipExp))

}  // namespace ZQ
