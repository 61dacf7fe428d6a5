#pragma once
#include "battle/units/buff.h"

namespace ZQ {

struct SkillImmuneOtherSkill;
struct SkillParry;
struct SkillReverse;
struct SkillStun;

// Buffs that protect. The first two draw from the battle's random source when they are asked about a hit.

class SkillParryBuff : public Buff {
public:
    SkillParryBuff(const SkillBase& skillBase, Character* owner, Character* source);
    FixedNum OnHit(FixedNum damage, AtkType damageType) override;

private:
    const SkillParry& _skillParry;
    FixedNum _parryMax;  // what it may still absorb
};

class SkillReverseBuff : public Buff {
public:
    SkillReverseBuff(const SkillBase& skillBase, Character* owner, Character* source);
    FixedNum OnReverse(FixedNum damage, Character* source) override;

private:
    const SkillReverse& _skillReverse;
};

class SkillMagicImmuneBuff : public Buff {
public:
    SkillMagicImmuneBuff(const SkillBase& skillBase, Character* owner, Character* source);
    void OnBuffAdd() override;
    void OnBuffRemove() override;
};

class SkillImmuneOtherSkillBuff : public Buff {
public:
    SkillImmuneOtherSkillBuff(const SkillBase& skillBase, Character* owner, Character* source);
    bool CheckCanImmuneStunBuff(const SkillStun& skillStune) const;

private:
    const SkillImmuneOtherSkill& _skilImmuneOtherSkill;
};

}  // namespace ZQ
