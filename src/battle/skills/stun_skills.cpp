/*
 * Deals damage to a living target and then puts the skill's buff on it. The stun helper also plays
 * an effect on the caster when its bullet leaves, and asks the target's present buffs whether they
 * block the stun. Immunity therefore costs the attacker the buff, but not the damage.
 */
#include "battle/skills/stun_skills.h"

#include "battle/skills/skill_type.h"
#include "battle/units/character_mgr.h"
#include "battle/units/damage_helper.h"
#include "battle/units/defensive_buffs.h"
#include "data/tables/skills.h"

namespace ZQ {

void SkillStunHelper::FireBullet(Character* bulletTarget) {
    SkillBaseHelper::FireBullet(bulletTarget);
    _source->look().PlayEffect(_record.CastFinishedEffect);
}

void SkillStunHelper::DoSkill(Character* target) {
    if (!CharacterMgr::CheckTargetAlive(target)) return;
    PlayTargetEffect(target);
    // The row's own damage and a percentage of the attack are summed first, so the target takes
    // one hit, not two.
    FixedNum damage = ExtraDamage(_record.DamageValue, AtkTypeFromName(_record.DamageType), target);
    damage += AttackDamage(target, {_record.AttackPercent, FixedNumRatio::Percentage});
    DamageHelper::DoDamage(_sourceData, target, damage, true);
    if (CheckCanAddStunBuff(target)) AddBuff(target);
}

bool SkillStunHelper::CheckCanAddStunBuff(const Character* target) const {
    // buffType is tested before the static_cast, which has no check of its own; one immune buff is
    // enough to refuse.
    for (const auto& buff : target->currentBuff)
        if (buff->buffType == SkillType::SkillImmuneOtherSkill &&
            static_cast<const SkillImmuneOtherSkillBuff&>(*buff).CheckCanImmuneStunBuff(_record))
            return false;
    return true;
}

void SkillTerminalController::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    PlayTargetEffect(target);
    const FixedNum damage = AttackDamage(target);
    DamageHelper::DoDamage(_sourceData, target, damage, true);
    AddBuff(target);
}

}  // namespace ZQ
