// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/skills/laser_skill.h"

#include "battle/frame/lock_step_helper.h"
#include "data/tables/skills.h"

namespace ZQ {

SkillLaserHelper::SkillLaserHelper(Character* source, Character* target, const SkillBase* skillbase)
    : SkillKindHelper(source, target, skillbase),
      _squareWidth(FixedNum(_record.DamageWidth) / 2),
      _squareLength(_record.DamageDistance),
      _damage(FixedNum(_record.DamagePerSecond) * 4 / LockStepHelper::frameEachSecond()) {}

void SkillLaserHelper::Update() {}

}  // namespace ZQ
