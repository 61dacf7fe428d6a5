#pragma once
#include "battle/units/buff.h"

namespace ZQ {

struct SkillAura;
struct SkillProperty;

// Buffs that change values of their unit from beginning to end.

class ChangePropertyBuff : public Buff {
public:
    ChangePropertyBuff(const SkillBase& skillBase, Character* owner, Character* source);
    void OnBuffAdd() override;
    void OnBuffRemove() override;
    void OnBuffUpdate() override;

private:
    const SkillProperty& _skillProperty;
};

// On each unit that an aura reaches.
class AuraBuff : public Buff {
public:
    AuraBuff(const SkillBase& skillBase, Character* owner, Character* source);
    void OnBuffAdd() override;
    void OnBuffRemove() override;
    void OnBuffUpdate() override;

private:
    const SkillAura& _skillAura;
};

}  // namespace ZQ
