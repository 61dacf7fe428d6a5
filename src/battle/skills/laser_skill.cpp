/*
 * Burns the enemies in a rectangle ahead of the source, once in four updates. Update counts the
 * frames, and Burn tests each enemy's position, deals the damage and adds the buff.
 */
#include "battle/skills/laser_skill.h"

#include "base/zq_math.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/units/buff_mgr.h"
#include "battle/units/character_mgr.h"
#include "battle/units/damage_helper.h"
#include "data/tables/skills.h"

namespace ZQ {

// The width is halved because Burn measures from the centre line to either side. Damage of 60 a
// second at 20 frames a second makes 12 per burn.
SkillLaserHelper::SkillLaserHelper(Character* source, Character* target, const SkillBase* skillbase)
    : SkillKindHelper(source, target, skillbase),
      _squareWidth(FixedNum(_record.DamageWidth) / 2),
      _squareLength(_record.DamageDistance),
      _damage(FixedNum(_record.DamagePerSecond) * 4 / LockStepHelper::frameEachSecond()) {}

void SkillLaserHelper::Update() {
    if (_damageCalFrameInterval == 0) {
        _damageCalFrameInterval = 4;
        Burn();
    }
    --_damageCalFrameInterval;
}

void SkillLaserHelper::Burn() {
    const FixedVector3 ahead = _source->forward;
    // The forward direction turned by a quarter on the ground, so the two dot products below split
    // the way into ahead and sideways.
    const FixedVector3 aside(ahead.z, 0, -ahead.x);
    const AtkType type = AtkTypeFromName(_record.DamageType);
    for (Character* enemy : CharacterMgr::instance->GetEnemyLists(_source)) {
        const FixedVector3 way = enemy->pos() - _source->pos();
        const FixedNum along = way.Dot(ahead);
        // With width 3 and length 10, an enemy 4 ahead and 1 aside is hit; at 1.5 aside or 10
        // ahead it is not, as those edges are excluded.
        if (along < 0 || along >= _squareLength || ZQMath::Abs(way.Dot(aside)) >= _squareWidth) continue;
        const FixedNum damage = AfterAbsorb(_damage, type, enemy);
        DamageHelper::DoDamage(_sourceData, enemy, damage, _record.IsTriggerOntHit == 1);
        BuffMgr::instance->AddBuff(enemy, MakeInBattle<EmptyBuff>(_record.BuffId, _record.BuffContinueTime, enemy));
    }
}

}  // namespace ZQ
