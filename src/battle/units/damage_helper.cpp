/*
 * Turns attack values into lost hit points. The Calculate functions weigh an amount against the
 * hitter's armour, AbsorbDamage tells how much of it is prevented, and DoDamage takes the rest off
 * and handles what follows: the battle report, damage thrown back, life drawn by the attacker, the
 * hit reaction and the kill reward. The functions hold no state of their own, so the caller has to
 * pass the amount from one step to the next.
 */
#include "battle/units/damage_helper.h"

#include <algorithm>

#include "base/reflect.h"
#include "battle/match/battle_report_mgr.h"
#include "battle/match/player.h"
#include "battle/units/character_mgr.h"
#include "data/tables/battle.h"

namespace ZQ {

FixedNum DamageHelper::CalculateAttackDamage(const CharacterData& sourceData, Character* hitter) {
    const FixedNum atk = sourceData.atk();
    // The report receives the bare attack value, before armour and the hitter's extra ratio change
    // it.
    BattleReportMgr::instance->RecvCharacterBeHit(hitter->owner()->numberID(), hitter->GetSourceCardID(), atk);
    return CalculateDamage(atk, sourceData.atkType(), hitter->def(), hitter->armorType()) *
           (1 + hitter->damageExtraRatio());
}

FixedNum DamageHelper::CalculateExtraDamage(FixedNum extraDamage, AtkType atkType, Character* hitter) {
    // Skips the subtraction of def that CalculateDamage makes, so armour only acts through the
    // ratios here.
    return CalculateFinalDamage(extraDamage, atkType, hitter->def(), hitter->armorType()) *
           (1 + hitter->damageExtraRatio());
}

FixedNum DamageHelper::AbsorbDamage(FixedNum damage, AtkType damageType, Character* hitter) {
    const FixedNum reduced = damageType == AtkType::skill ? SkillDamageReduce(damage, hitter) : 0;
    // The reduction is taken first and the buffs see only the remainder. Of 100 skill damage with
    // 20 reduced, DamageAbsorb is asked about 80; if it takes 30, the answer is 50.
    return hitter->DamageAbsorb(damage - reduced, damageType) + reduced;
}

void DamageHelper::DoDamage(const CharacterData& attacker, Character* hitter, FixedNum damage, bool triggerHit) {
    damage *= attacker.finalDamageRatio();
    const FixedNum before = hitter->hp();
    // Zero or negative amounts end here, for instance when def exceeds the attack value, so they
    // can't raise hit points. A hitter with less than one hit point left is not hit again.
    if (before.Normalize() < 1 || damage <= 0) return;
    hitter->RemoveHP(damage);
    // Report, reversal and life drawing count only what the hitter could lose: 50 damage against
    // 30 hit points counts as 30.
    const FixedNum dealt = std::min(damage, before);
    BattleReportMgr& report = *BattleReportMgr::instance;
    report.RecvCharacterDoDamage(attacker.numberID(), attacker.rootCardID(), dealt);
    Character* source = attacker.character();
    // The attacker's values are a copy, so the unit itself may have died since. What is thrown
    // back is removed directly and not through DoDamage, or two reversing units could answer each
    // other without end.
    if (CharacterMgr::CheckTargetAlive(source)) {
        const FixedNum back = hitter->DamageReverse(dealt, source);
        source->RemoveHP(back);
        report.RecvCharacterDoDamage(hitter->owner()->numberID(), hitter->GetSourceCardID(), back);
    }
    attacker.Suck(dealt);
    if (triggerHit) hitter->SetHit(source);
    hitter->CheckAttackerShouldAddKillReward();
}

FixedNum DamageHelper::CalculateSkillDamagePerSecond(int hpSkillDamageValPersecond, FixedNum ratio,
                                                     FixedNum magicReduceRatio) {
    return hpSkillDamageValPersecond * ratio * (1 - magicReduceRatio);
}

FixedNum DamageHelper::CalculateDamage(FixedNum atk, AtkType atkType, FixedNum def, ArmorType armorType) {
    // With atk 50 and def 10, 40 is left, and GetDefDecrease makes it 25 before the armour type
    // counts. For the skill type the 40 stays as it is.
    return CalculateFinalDamage(atk - def, atkType, def, armorType);  // armour counts twice
}

FixedNum DamageHelper::CalculateFinalDamage(FixedNum damage, AtkType atkType, FixedNum def, ArmorType armorType) {
    if (atkType == AtkType::skill) return damage;
    return damage * GetDefDecrease(def) * GetArmorToAtkTypeRatio(armorType, atkType);
}

FixedNum DamageHelper::GetDefDecrease(FixedNum def) {
    if (def.Normalize() > 0) {
        const FixedNum weight = FixedNum(6, FixedNumRatio::Percentage) * def;
        // Def 10 gives a weight of 0.6 and a factor of 1 - 0.6 / 1.6 = 0.625. The factor falls
        // towards 0 as def grows but does not reach it.
        return 1 - weight / (weight + 1);
    }
    // Negative def raises the damage, though by less than double: -5 gives 2 - 0.94^5, about 1.27.
    // At 0 the factor is 1.
    return 2 - FixedNum::Power(FixedNum(94, FixedNumRatio::Percentage), -def);
}

FixedNum DamageHelper::GetArmorToAtkTypeRatio(ArmorType armor, AtkType atkType) {
    const SDAttackArmor* row = SDAttackArmor::GetElement(EnumName(armor));
    // An armour type without a row leaves the damage unchanged, as does an attack type without a
    // column below.
    if (!row) return 1;
    switch (atkType) {
        case AtkType::normal:
            return row->normal;
        case AtkType::puncture:
            return row->puncture;
        case AtkType::magic:
            return row->magic;
        case AtkType::thump:
            return row->thump;
        case AtkType::holy:
            return row->holy;
        default:
            return 1;
    }
}

FixedNum DamageHelper::SkillDamageReduce(FixedNum damage, Character* hitter) {
    return hitter->SkillDamageReduce(damage);
}

}  // namespace ZQ
