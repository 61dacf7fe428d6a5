// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/units/property_buffs.h"

#include "data/tables/skills.h"

namespace ZQ {

ChangePropertyBuff::ChangePropertyBuff(const SkillBase& skillBase, Character* owner, Character* source)
    : Buff(skillBase, owner, source), _skillProperty(static_cast<const SkillProperty&>(skillBase)) {
    SetBuffEffectTypeAndDisperseable(_skillProperty.BuffEffectType, _skillProperty.diperseable);
    SetOverlay(_skillProperty.CanOverlay == 1);
    Init(_skillProperty.AddBuffId, _skillProperty.ContinueTime, _skillProperty.ContinueAttackTimes);
}

void ChangePropertyBuff::OnBuffAdd() {}

void ChangePropertyBuff::OnBuffRemove() {}

void ChangePropertyBuff::OnBuffUpdate() {}

AuraBuff::AuraBuff(const SkillBase& skillBase, Character* owner, Character* source)
    : Buff(skillBase, owner, source), _skillAura(static_cast<const SkillAura&>(skillBase)) {
    SetBuffEffectTypeAndDisperseable(_skillAura.BuffEffectType, _skillAura.diperseable);
    Init(_skillAura.AddBuffId, -1, -1);
}

void AuraBuff::OnBuffAdd() {}

void AuraBuff::OnBuffRemove() {}

void AuraBuff::OnBuffUpdate() {}

}  // namespace ZQ
