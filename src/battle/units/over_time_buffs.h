#pragma once
#include "battle/units/buff.h"
#include "battle/units/character_data.h"

namespace ZQ {

struct SkillDamagePerSecond;
struct SkillDot;
struct SkillHPPercent;
struct SkillPromoteRate;

// Buffs that hurt or cast again and again, and one that makes a skill come more often.

class SkillDamagePerSecondBuff : public Buff {
public:
    SkillDamagePerSecondBuff(const SkillBase& skillBase, Character* owner, Character* source);
    void OnBuffUpdate() override;

private:
    const SkillDamagePerSecond& _skillDamagePersecond;
    AtkType _damageType;
    CharacterData _sourceData;  // as the source was when the buff began
    int _curFrame = 0;
};

// The owner casts a skill, at once and then at an interval.
class SkillDotBuff : public Buff {
public:
    SkillDotBuff(const SkillBase& skillBase, Character* owner, Character* source);
    void OnBuffAdd() override;
    void OnBuffUpdate() override;

private:
    const SkillDot& _skillDot;
    int executeInterval;  // frames
    int _curFrame = 0;
};

// The owner casts skills each time its hit points cross a line.
class SkillHPBuff : public Buff {
public:
    SkillHPBuff(const SkillBase& skillBase, Character* owner, Character* source);
    void OnBuffUpdate() override;

private:
    const SkillHPPercent& _skillHPPercent;
    FixedNum _hpPercent;
    bool _lastIsLess = false, _initSkill = false;
};

class SkillPromoteRateBuff : public Buff {
public:
    SkillPromoteRateBuff(const SkillBase& skillBase, Character* owner, Character* source);
    void OnBuffAdd() override;
    void OnBuffRemove() override;

private:
    const SkillPromoteRate& _skillPromoteRate;
};

}  // namespace ZQ
