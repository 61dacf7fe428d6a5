// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/skills/heal_skills.h"

namespace ZQ {

void SkillHealHelper::DoSkill(Character* target) {}

void SkillHPPercentHelper::DoSkill(Character* target) {}

void SkillDamagePerSecondHelper::DoSkill(Character* target) {}

void SkillDotHelper::DoSkill(Character* target) {}

}  // namespace ZQ
