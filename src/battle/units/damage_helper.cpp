// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/units/damage_helper.h"

namespace ZQ {

FixedNum DamageHelper::CalculateAttackDamage(const CharacterData& sourceData, Character* hitter) { return {}; }

FixedNum DamageHelper::CalculateExtraDamage(FixedNum extraDamage, AtkType atkType, Character* hitter) { return {}; }

FixedNum DamageHelper::AbsorbDamage(FixedNum damage, AtkType damageType, Character* hitter) { return {}; }

void DamageHelper::DoDamage(const CharacterData& attacker, Character* hitter, FixedNum damage, bool triggerHit) {}

FixedNum DamageHelper::CalculateSkillDamagePerSecond(int hpSkillDamageValPersecond, FixedNum ratio,
                                                     FixedNum magicReduceRatio) {
    return {};
}

FixedNum DamageHelper::CalculateDamage(FixedNum atk, AtkType atkType, FixedNum def, ArmorType armorType) { return {}; }

FixedNum DamageHelper::CalculateFinalDamage(FixedNum damage, AtkType atkType, FixedNum def, ArmorType armorType) {
    return {};
}

FixedNum DamageHelper::GetDefDecrease(FixedNum def) { return {}; }

FixedNum DamageHelper::GetArmorToAtkTypeRatio(ArmorType armor, AtkType atkType) { return {}; }

FixedNum DamageHelper::SkillDamageReduce(FixedNum damage, Character* hitter) { return {}; }

}  // namespace ZQ
