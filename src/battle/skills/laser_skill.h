#pragma once
#include "battle/skills/skill_base_helper.h"

namespace ZQ {

struct SkillLaser;

// A beam that burns all enemies in front of the caster while a state keeps the cast running.
class SkillLaserHelper : public SkillKindHelper<SkillLaser> {
public:
    SkillLaserHelper(Character* source, Character* target, const SkillBase* skillbase);
    void Update() override;

private:
    void Burn();  // one tick

    FixedNum _squareWidth;  // half the width
    FixedNum _squareLength;
    FixedNum _damage;  // of a tick
    int _damageCalFrameInterval = 4;
};

}  // namespace ZQ
