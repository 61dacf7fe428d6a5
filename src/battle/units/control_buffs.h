#pragma once
#include "battle/units/buff.h"

namespace ZQ {

struct SkillCharmControll;
struct SkillStun;

// Buffs that take control from their unit.

class StunBuff : public Buff {
public:
    StunBuff(const SkillBase& skillBase, Character* owner, Character* source);
    void OnBuffAdd() override;
    void OnBuffRemove() override;

private:
    const SkillStun& _skillStun;
};

// The unit fights for the source's player.
class SkillCharmBuff : public Buff {
public:
    SkillCharmBuff(const SkillCharmControll& skill, Character* source, Character* owner);
    void OnBuffAdd() override;
    void OnBuffRemove() override;

private:
    const SkillCharmControll& _skillCharmControll;
};

// Silences the unit's skills.
class SkillTerminalBuff : public Buff {
public:
    SkillTerminalBuff(const SkillBase& skillBase, Character* owner, Character* source);
    void OnBuffAdd() override;
    void OnBuffRemove() override;
};

}  // namespace ZQ
