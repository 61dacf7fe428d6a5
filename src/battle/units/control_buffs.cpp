// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/units/control_buffs.h"

#include "data/tables/skills.h"

namespace ZQ {

StunBuff::StunBuff(const SkillBase& skillBase, Character* owner, Character* source)
    : Buff(skillBase, owner, source), _skillStun(static_cast<const SkillStun&>(skillBase)) {
    SetBuffEffectTypeAndDisperseable(_skillStun.BuffEffectType, _skillStun.diperseable);
    Init(_skillStun.AddBuffId, _skillStun.StunTime, -1);
}

void StunBuff::OnBuffAdd() {}

void StunBuff::OnBuffRemove() {}

SkillCharmBuff::SkillCharmBuff(const SkillCharmControll& skill, Character* source, Character* owner)
    : Buff(owner), _skillCharmControll(skill) {
    Init(skill.BuffId, skill.ContinueTime, -1);
    _source = source;
    InitSkillBase(skill);
}

void SkillCharmBuff::OnBuffAdd() {}

void SkillCharmBuff::OnBuffRemove() {}

SkillTerminalBuff::SkillTerminalBuff(const SkillBase& skillBase, Character* owner, Character* source)
    : Buff(skillBase, owner, source) {
    const auto& record = static_cast<const SkillTerminal&>(skillBase);
    Init(record.AddBuffId, record.LastTime, -1);
}

void SkillTerminalBuff::OnBuffAdd() {}

void SkillTerminalBuff::OnBuffRemove() {}

}  // namespace ZQ
