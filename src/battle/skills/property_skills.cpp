// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/skills/property_skills.h"

namespace ZQ {

void SkillPropertyHelper::DoSkill(Character* target) {}

void SkillBothHelper::DoSkill(Character* target) {}

}  // namespace ZQ
