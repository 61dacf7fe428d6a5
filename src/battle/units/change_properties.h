#pragma once
#include "battle/units/character.h"

namespace ZQ {

// Adds the columns that SkillPermanent, SkillProperty and SkillAura have in common to a unit's values. `sign` -1 takes
// them off again.
template <class Record>
void ChangeProperties(Character& unit, const Record& record, int sign) {
    const auto percent = [sign](int value) { return FixedNum(sign * value, FixedNumRatio::Percentage); };
    unit.ChangeMoveSpeed(percent(record.MoveSpeedPercent));
    if (record.MoveSpeedPercent != 0) unit.ChangeAnimatorSpeed(AnimatorState::Walk, unit.characterData().moveRatio());
    unit.ChangeArmorVal(sign * record.ArmorValue);
    unit.ChangeAtkSpeed(percent(record.AttackSpeedPercent));
    unit.ChangeAtkRatio(percent(record.AttackPercent));
    unit.ChangeAtk(sign * record.AttackValue);
    unit.ChangeHPRecovery(sign * record.HpRecoveryValue);
    unit.ChangeSkillDamagePersec(sign * record.SkillDamagePerSecond);
    unit.ChangeHPRecoveryPercent(percent(record.HpRecoveryPercent));
    unit.ChangeSuckerRatio(percent(record.SuckBloodRate));
    unit.ChangeDodgeRate(percent(record.DodgeRate));
    unit.ChangeHitRate(percent(record.HitRate));
}

}  // namespace ZQ
