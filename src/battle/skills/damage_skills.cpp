/*
 * Works out and deals the damage of skills that strike at once. Each DoSkill checks the target,
 * plays the effect, adds up the damage from the skill's record and the source's attack, and ends
 * in DamageHelper::DoDamage. The mana skill also moves mana from target to source before the blow.
 */
#include "battle/skills/damage_skills.h"

#include <algorithm>

#include "base/text.h"
#include "battle/units/character_mgr.h"
#include "battle/units/damage_helper.h"
#include "data/tables/skills.h"

namespace ZQ {

using enum FixedNumRatio;

void SkillDamageHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    PlayTargetEffect(target);
    const AtkType type = AtkTypeFromName(_record.DamageType);
    FixedNum damage = _record.DamageValue;
    if (_record.EnemyHpBelow != 0)  // the last blow ignores armour
        target->SetBeEliminate();
    else
        damage = ExtraDamage(_record.DamageValue, type, target);
    damage += AttackDamage(target, {_record.AttackPercent, Percentage});

    const FixedNum ofAll = FixedNum(_record.HpFullPercentDamage, Percentage) * target->hpMax();
    // With 1000 health at most, 400 left and 10 percent, this is 60. MaxExtraDamage below caps
    // this part alone, not the share of full health.
    const FixedNum ofLost = FixedNum(_record.TargetLoseHpPercent, Percentage) * (target->hpMax() - target->hp());
    damage += AfterAbsorb(ofAll + std::min(ofLost, FixedNum(_record.MaxExtraDamage)), type, target);
    DamageHelper::DoDamage(_sourceData, target, damage, _record.IsTriggerOntHit == 1);
}

void SkillCritHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    PlayTargetEffect(target);
    const FixedNum damage = AttackDamage(target, _record.Multiple);
    // Shows the damage as computed here, before DoDamage has dealt with it.
    target->PlayUIEffect(_record.CritNumEffect, Str(damage.NormalizeToInt()));
    DamageHelper::DoDamage(_sourceData, target, damage, true);
}

void SkillManaAbsorbHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    PlayTargetEffect(target);
    FixedNum damage;
    int mana;
    // Phantoms and summoned units give a fixed amount of mana; others give no more than they have,
    // so ManaAbsorb 50 against 30 mana takes 30.
    if (target->isPhantom() || target->isSummonCharacter()) {
        damage = AttackAndExtraDamage(_record.PhantasmDamage, AtkType::holy, target);
        mana = _record.PhantasmMana;
    } else {
        damage = AttackDamage(target);
        mana = std::min(FixedNum(_record.ManaAbsorb), target->mp()).NormalizeToInt();
    }
    target->CostMP(mana);
    // The target pays even if the source has died meanwhile; then nobody gains the mana.
    if (CharacterMgr::CheckTargetAlive(_source)) _source->AddMP(mana);
    DamageHelper::DoDamage(_sourceData, target, damage, true);
}

}  // namespace ZQ
