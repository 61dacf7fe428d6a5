/*
 * Puts a buff made from the skill's own row on the unit hit, or takes buffs off it, after a test
 * of the target. The kinds that add a buff differ through the row handed to BuffMgr, not through
 * code here.
 */
#include "battle/skills/protection_skills.h"

#include "battle/units/character_mgr.h"
#include "data/tables/skills.h"

namespace ZQ {

void SkillMagicImmuneHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    PlayTargetEffect(target);
    AddBuff(target);
}

void SkillImmuneOtherSkillHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    PlayTargetEffect(target);
    AddBuff(target);
}

void SkillDisperseBuffHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    PlayTargetEffect(target);
    target->DisperseBuff(_record.DisperseType);
}

void SkillParryHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    AddBuff(target);
    PlayTargetEffect(target);
}

void SkillReverseHelper::DoSkill(Character* target) {
    // Stricter than CheckLivingTarget: a caster that casts on itself as it dies gets nothing here.
    if (!CharacterMgr::CheckTargetAlive(target)) return;
    PlayTargetEffect(target);
    AddBuff(target);
}

}  // namespace ZQ
