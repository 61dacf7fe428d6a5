/*
 * Runs a unit's plain attack on the cast machinery with a null skill. Update counts down to
 * FireBullet, and the bullet calls OnBulletHit, which rolls for a hit and then deals damage.
 * Inherited methods that read _skillBase, such as PlayTargetEffect, must not be reached from here.
 */
#include "battle/skills/normal_attack.h"

#include "battle/units/attack_state.h"
#include "battle/units/bullet.h"
#include "battle/units/character_mgr.h"
#include "battle/units/damage_helper.h"
#include "data/tables/battle.h"

namespace ZQ {

NormalAttack::NormalAttack(Character* source, Character* target, AttackState* atkState)
    : SkillBaseHelper(source, target, nullptr), _atkState(atkState) {
    // The base constructor returns early without a skill, so the delay is set here from the unit's
    // own bullet.
    _fireBulletFrame = FireDelay(source->bulletID(), _sourceData.atkSpeedRatio());
    if (const auto* row = NormalAttackEffect::GetElement(source->cardCid())) source->look().PlayEffect(row->EffectId);
}

void NormalAttack::FireBullet(Character* bulletCharacter) {
    if (bulletCharacter) Shoot(bulletCharacter, _source->bulletID(), _source->pos());
}

void NormalAttack::FireBulletFailed() { _atkState->ResetLastAtkFrame(); }

void NormalAttack::OnBulletHit(Bullet& bullet) {
    // The target may have died while the bullet flew; then it counts as neither a hit nor a miss.
    if (!CharacterMgr::CheckTargetAlive(bullet.target())) return;
    if (CheckAttackCanHit(bullet.target()))
        DoSkill(bullet.target());
    else
        ShowMiss();
}

void NormalAttack::DoSkill(Character* target) {
    const FixedNum damage = AttackDamage(target);
    DamageHelper::DoDamage(_sourceData, target, damage, true);
}

}  // namespace ZQ
