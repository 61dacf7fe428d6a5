// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/skills/multi_shot_skills.h"

namespace ZQ {

void SkillMultiAttackHelper::FireBullet(Character* bulletTarget) {}

void SkillMultiAttackHelper::DoSkill(Character* target) {}

void SkillMultiAttackHelper::FireNextBullet() {}

void SkillDivideHelper::FireBullet(Character* bulletCharacter) {}

void SkillDivideHelper::DoSkill(Character* target) {}

}  // namespace ZQ
