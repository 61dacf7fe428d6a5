#pragma once
#include "base/fixed_num.h"
#include "battle/units/atk_type.h"

namespace ZQ {

class Character;
class CharacterData;

// The formulas through which units lose hit points. The attacker is a copy of its values, the hitter the living unit
// hit. An effect computes an amount, takes off what AbsorbDamage answers for it, and deals the rest with DoDamage. Each
// call is a statement of its own, also for an amount of 0: buffs that are asked may draw from the battle's random
// source.
class DamageHelper {
public:
    static FixedNum CalculateAttackDamage(const CharacterData& sourceData,
                                          Character* hitter);  // counts as damage taken
    static FixedNum CalculateExtraDamage(FixedNum extraDamage, AtkType atkType, Character* hitter);
    static FixedNum AbsorbDamage(FixedNum damage, AtkType damageType, Character* hitter);  // the part that it prevents
    static void DoDamage(const CharacterData& attacker, Character* hitter, FixedNum damage, bool triggerHit);

    static FixedNum CalculateSkillDamagePerSecond(int hpSkillDamageValPersecond, FixedNum ratio,
                                                  FixedNum magicReduceRatio);
    static FixedNum CalculateDamage(FixedNum atk, AtkType atkType, FixedNum def, ArmorType armorType);
    static FixedNum CalculateFinalDamage(FixedNum damage, AtkType atkType, FixedNum def, ArmorType armorType);
    static FixedNum GetDefDecrease(FixedNum def);
    static FixedNum GetArmorToAtkTypeRatio(ArmorType armor, AtkType atkType);
    static FixedNum SkillDamageReduce(FixedNum damage, Character* hitter);
};

class HealHelper {
public:
    static FixedNum CalculateHeal(int hpRecoveryVal, FixedNum ratio) { return hpRecoveryVal * ratio; }
    static FixedNum CalculateHealByPercent(int hpRecoveryMaxPercent, FixedNum maxHP, FixedNum ratio) {
        return (FixedNum(hpRecoveryMaxPercent, FixedNumRatio::Percentage) * maxHP).Normalize() * ratio;
    }
};

}  // namespace ZQ
