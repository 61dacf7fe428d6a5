// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/units/over_time_buffs.h"

#include "battle/frame/lock_step_helper.h"
#include "battle/units/character.h"
#include "data/tables/skills.h"

namespace ZQ {

SkillDamagePerSecondBuff::SkillDamagePerSecondBuff(const SkillBase& skillBase, Character* owner, Character* source)
    : Buff(skillBase, owner, source),
      _skillDamagePersecond(static_cast<const SkillDamagePerSecond&>(skillBase)),
      _damageType(AtkTypeFromName(_skillDamagePersecond.DamageType)) {
    if (source) _sourceData = source->copyCharacterData();
    SetBuffEffectTypeAndDisperseable(_skillDamagePersecond.BuffEffectType, _skillDamagePersecond.diperseable);
    SetOverlay(_skillDamagePersecond.CanOverlay == 1);
    Init(_skillDamagePersecond.AddBuffId, _skillDamagePersecond.ContinueTime, -1);
}

void SkillDamagePerSecondBuff::OnBuffUpdate() {}

SkillDotBuff::SkillDotBuff(const SkillBase& skillBase, Character* owner, Character* source)
    : Buff(skillBase, owner, source),
      _skillDot(static_cast<const SkillDot&>(skillBase)),
      executeInterval(LockStepHelper::ConvertTimeToFrame(_skillDot.IntervalTime)) {
    SetBuffEffectTypeAndDisperseable(_skillDot.BuffEffectType, _skillDot.diperseable);
    Init("", _skillDot.ContinueTime, -1);
}

void SkillDotBuff::OnBuffAdd() {}

void SkillDotBuff::OnBuffUpdate() {}

SkillHPBuff::SkillHPBuff(const SkillBase& skillBase, Character* owner, Character* source)
    : Buff(skillBase, owner, source),
      _skillHPPercent(static_cast<const SkillHPPercent&>(skillBase)),
      _hpPercent(_skillHPPercent.CriticalHpPercent, FixedNumRatio::Percentage) {
    SetBuffEffectTypeAndDisperseable(_skillHPPercent.BuffEffectType, _skillHPPercent.diperseable);
    Init("-1", -1, -1);
}

void SkillHPBuff::OnBuffUpdate() {}

SkillPromoteRateBuff::SkillPromoteRateBuff(const SkillBase& skillBase, Character* owner, Character* source)
    : Buff(skillBase, owner, source), _skillPromoteRate(static_cast<const SkillPromoteRate&>(skillBase)) {
    SetBuffEffectTypeAndDisperseable(_skillPromoteRate.BuffEffectType, _skillPromoteRate.diperseable);
    Init(_skillPromoteRate.AddBuffID, _skillPromoteRate.ContinueTime, _skillPromoteRate.ContinueAttackTimes);
}

void SkillPromoteRateBuff::OnBuffAdd() {}

void SkillPromoteRateBuff::OnBuffRemove() {}

}  // namespace ZQ
