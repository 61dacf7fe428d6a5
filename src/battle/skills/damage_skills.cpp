// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/skills/damage_skills.h"

namespace ZQ {

void SkillDamageHelper::DoSkill(Character* target) {}

void SkillCritHelper::DoSkill(Character* target) {}

void SkillManaAbsorbHelper::DoSkill(Character* target) {}

}  // namespace ZQ
