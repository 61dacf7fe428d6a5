/*
 * Fixes the vocabulary that skill records and battle code share. Kinds are looked up by name, so
 * the spelling of a SkillType enumerator has to match the ids in the data. Triggers are cast from
 * a number in the record, so there the position counts.
 */
#pragma once
#include <boost/describe/enum.hpp>

namespace ZQ {

// The kinds of skills. The text before the first "_" of a skill's id names its kind.
BOOST_DEFINE_FIXED_ENUM_CLASS(SkillType, int, SkillStun, SkillCrit, SkillProperty, SkillDamage, SkillSputter, SkillAura,
                              SkillParry, SkillHeal, SkillStay, SkillSummon, SkillEjector, SkillPermanent, SkillDivide,
                              SkillMultiAttack, SkillMagicImmune, SkillPhantom, SkillBlink, SkillTeam, SkillPromoteRate,
                              SkillAddBuff, SkillDamagePerSecond, SkillRebirth, SkillManaAbsorb, SkillDot, SkillVolume,
                              SkillBounty, SkillReverse, SkillHPPercent, SkillSwitch, SkillLaser, SkillBothWay,
                              SkillImmuneOtherSkill, SkillDisperseBuff, SkillTaunt, SkillCharmDamage,
                              SkillCharmControll, SkillTerminal, Empty)

// Columns of SkillBase.
enum class SkillTarget { None, Self, CureentEnemy, SelfArround };  // TargetSelectLogic
enum class SkillTargetFaction { None, Alliance, Enemy, All };      // Target
// The column is cast straight to this type: 0 is Born and 3 is AtkTimes. An enumerator put in the
// middle would shift the meaning of every later number in the data.
enum class ConditionTrigger {                                      // TriggerCondition
    Born,
    MpEnough,
    AtkProb,
    AtkTimes,
    HitProb,
    SelfHpLessThan,
    KillCharacter,
    UseSkill,
    Dead,
    AllianceBeAtked,
    AliianceHpLessThan,
    SelfHpDecreaseEachPercent,
    SelfHpMoreThan,
    // The first parameter is the chance and the second the enemy's health: an amount here, a
    // percentage for AtkProbWhenEnemyHpLessThanPercent.
    AtkProbWhenEnemyHpLessThan,
    BornAndKill,
    AtkProbWhenEnemyHpLessThanPercent,
    ContiousCast,
    None,
};

}  // namespace ZQ
