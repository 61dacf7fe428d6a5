// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/units/defensive_buffs.h"

#include "data/tables/skills.h"

namespace ZQ {

SkillParryBuff::SkillParryBuff(const SkillBase& skillBase, Character* owner, Character* source)
    : Buff(skillBase, owner, source),
      _skillParry(static_cast<const SkillParry&>(skillBase)),
      _parryMax(_skillParry.MaxAbsorbDamage > 0 ? _skillParry.MaxAbsorbDamage : FixedNum::MAX) {
    SetBuffEffectTypeAndDisperseable(_skillParry.BuffEffectType, _skillParry.diperseable);
    Init(_skillParry.AddBuffId, _skillParry.loopTime, -1);
}

FixedNum SkillParryBuff::OnHit(FixedNum damage, AtkType damageType) { return {}; }

SkillReverseBuff::SkillReverseBuff(const SkillBase& skillBase, Character* owner, Character* source)
    : Buff(skillBase, owner, source), _skillReverse(static_cast<const SkillReverse&>(skillBase)) {
    Init(_skillReverse.AddBuffId, -1, -1);
}

FixedNum SkillReverseBuff::OnReverse(FixedNum damage, Character* source) { return {}; }

SkillMagicImmuneBuff::SkillMagicImmuneBuff(const SkillBase& skillBase, Character* owner, Character* source)
    : Buff(skillBase, owner, source) {
    Init("", static_cast<const SkillMagicImmune&>(skillBase).ContinueTime, -1);
}

void SkillMagicImmuneBuff::OnBuffAdd() {}

void SkillMagicImmuneBuff::OnBuffRemove() {}

SkillImmuneOtherSkillBuff::SkillImmuneOtherSkillBuff(const SkillBase& skillBase, Character* owner, Character* source)
    : Buff(skillBase, owner, source), _skilImmuneOtherSkill(static_cast<const SkillImmuneOtherSkill&>(skillBase)) {
    SetBuffEffectTypeAndDisperseable(_skilImmuneOtherSkill.BuffEffectType, _skilImmuneOtherSkill.diperseable);
    Init("-1", -1, -1);
}

bool SkillImmuneOtherSkillBuff::CheckCanImmuneStunBuff(const SkillStun& skillStune) const { return {}; }

}  // namespace ZQ
