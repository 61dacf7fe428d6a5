/*
 * Lets buffs act on their unit while they last. Two count frames and deal damage or cast when an
 * interval is full, one watches hit points and casts on a change of side, and the last shifts a
 * skill's rate from its start to its end. Casts go through the owner's skill controller, while
 * periodic damage takes the usual way through DamageHelper. The buffs refer to their skill
 * records, which must therefore outlive them.
 */
#include "battle/units/over_time_buffs.h"

#include "battle/frame/lock_step_helper.h"
#include "battle/skills/skill_controller.h"
#include "battle/units/character.h"
#include "battle/units/damage_helper.h"
#include "data/tables/skills.h"

namespace ZQ {

SkillDamagePerSecondBuff::SkillDamagePerSecondBuff(const SkillBase& skillBase, Character* owner, Character* source)
    : Buff(skillBase, owner, source),
      _skillDamagePersecond(static_cast<const SkillDamagePerSecond&>(skillBase)),
      _damageType(AtkTypeFromName(_skillDamagePersecond.DamageType)) {
    // The copy lets the damage go on with the same values after the source has changed or died.
    // Without a source the default data stays.
    if (source) _sourceData = source->copyCharacterData();
    SetBuffEffectTypeAndDisperseable(_skillDamagePersecond.BuffEffectType, _skillDamagePersecond.diperseable);
    SetOverlay(_skillDamagePersecond.CanOverlay == 1);
    Init(_skillDamagePersecond.AddBuffId, _skillDamagePersecond.ContinueTime, -1);
}

void SkillDamagePerSecondBuff::OnBuffUpdate() {
    // The first damage falls after a full second, not when the buff is added.
    if (++_curFrame != LockStepHelper::frameEachSecond()) return;
    const FixedNum damage =
        DamageHelper::CalculateExtraDamage(_skillDamagePersecond.DamageValue, _damageType, _character);
    const FixedNum absorbed = DamageHelper::AbsorbDamage(damage, _damageType, _character);
    // Passing true makes each of these ticks count as a hit, with the reaction that SetHit brings.
    DamageHelper::DoDamage(_sourceData, _character, damage - absorbed, true);
    _curFrame = 0;
}

SkillDotBuff::SkillDotBuff(const SkillBase& skillBase, Character* owner, Character* source)
    : Buff(skillBase, owner, source),
      _skillDot(static_cast<const SkillDot&>(skillBase)),
      executeInterval(LockStepHelper::ConvertTimeToFrame(_skillDot.IntervalTime)) {
    SetBuffEffectTypeAndDisperseable(_skillDot.BuffEffectType, _skillDot.diperseable);
    Init("", _skillDot.ContinueTime, -1);
}

void SkillDotBuff::OnBuffAdd() {
    Buff::OnBuffAdd();
    _character->skillController()->DoSkillDirectly(_skillDot.CallSkill, nullptr);
}

void SkillDotBuff::OnBuffUpdate() {
    // The counter is already 1 at the first comparison, so the interval must be at least one
    // frame. With 3 frames the skill is cast on adding and then at updates 3, 6 and 9.
    if (++_curFrame != executeInterval) return;
    _curFrame = 0;
    _character->skillController()->DoSkillDirectly(_skillDot.CallSkill, nullptr);
}

SkillHPBuff::SkillHPBuff(const SkillBase& skillBase, Character* owner, Character* source)
    : Buff(skillBase, owner, source),
      _skillHPPercent(static_cast<const SkillHPPercent&>(skillBase)),
      _hpPercent(_skillHPPercent.CriticalHpPercent, FixedNumRatio::Percentage) {
    SetBuffEffectTypeAndDisperseable(_skillHPPercent.BuffEffectType, _skillHPPercent.diperseable);
    Init("-1", -1, -1);
}

void SkillHPBuff::OnBuffUpdate() {
    if (_character->isDead()) return;
    // The line itself belongs to the upper side. At 50 percent of 200 hit points, 99 is below and
    // 100 is not.
    const bool isLess = _character->hp() / _character->hpMax() < _hpPercent;
    // The first update casts whichever list fits, as there is no earlier side to compare with.
    // After that, staying on one side casts nothing.
    if (!_initSkill || isLess != _lastIsLess)
        for (const std::string& id : isLess ? _skillHPPercent.LowerBuffSkillID : _skillHPPercent.HigherBuffSkillID)
            _character->skillController()->DoSkillDirectly(id, _character);
    _initSkill = true;
    // Stores the side found before the casts, so if one of them moves the hit points over the
    // line, the next update notices.
    _lastIsLess = isLess;
}

SkillPromoteRateBuff::SkillPromoteRateBuff(const SkillBase& skillBase, Character* owner, Character* source)
    : Buff(skillBase, owner, source), _skillPromoteRate(static_cast<const SkillPromoteRate&>(skillBase)) {
    SetBuffEffectTypeAndDisperseable(_skillPromoteRate.BuffEffectType, _skillPromoteRate.diperseable);
    Init(_skillPromoteRate.AddBuffID, _skillPromoteRate.ContinueTime, _skillPromoteRate.ContinueAttackTimes);
}

void SkillPromoteRateBuff::OnBuffAdd() {
    _character->PromoteSkillRate(_skillPromoteRate.ExtralSkillID, _skillPromoteRate.PromoteRate);
    Buff::OnBuffAdd();
}

void SkillPromoteRateBuff::OnBuffRemove() {
    // Hands in the same rate with its sign turned, so this call and the one in OnBuffAdd must be
    // changed together.
    _character->PromoteSkillRate(_skillPromoteRate.ExtralSkillID, -_skillPromoteRate.PromoteRate);
    Buff::OnBuffRemove();
}

}  // namespace ZQ
