// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/skills/protection_skills.h"

namespace ZQ {

void SkillMagicImmuneHelper::DoSkill(Character* target) {}

void SkillImmuneOtherSkillHelper::DoSkill(Character* target) {}

void SkillDisperseBuffHelper::DoSkill(Character* target) {}

void SkillParryHelper::DoSkill(Character* target) {}

void SkillReverseHelper::DoSkill(Character* target) {}

}  // namespace ZQ
