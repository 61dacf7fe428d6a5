/*
 * Applies one of two effects to the unit hit: a share of the caster's attack followed by a buff,
 * or a set of other skills run at once on caster and target.
 */
#include "battle/skills/property_skills.h"

#include "battle/skills/skill_controller.h"
#include "battle/units/character.h"
#include "battle/units/damage_helper.h"
#include "data/tables/skills.h"

namespace ZQ {

void SkillPropertyHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    // A percent of 150 gives 1.5 times the plain attack, worked out before the buff is added, so
    // the buff does not alter this hit.
    const FixedNum damage = AttackDamage(target, {_record.AdditionAttackPercent, FixedNumRatio::Percentage});
    DamageHelper::DoDamage(_sourceData, target, damage, true);
    PlayTargetEffect(target);
    AddBuff(target);
}

void SkillBothHelper::DoSkill(Character* target) {
    SkillController& skills = *_source->skillController();
    // The caster's own skills run first, in the order of the row, then those on the target.
    for (const std::string& id : _record.TargetSelfSkills) skills.DoSkillDirectly(id, _source);
    for (const std::string& id : _record.TargetEnemySkills) skills.DoSkillDirectly(id, target);
    PlayTargetEffect(target);
}

}  // namespace ZQ
