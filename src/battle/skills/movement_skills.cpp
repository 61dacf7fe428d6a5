// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/skills/movement_skills.h"

namespace ZQ {

void SkillBlinkHelper::DoSkill(Character* target) {}

void SkillSwitchHelper::DoSkill(Character* target) {}

}  // namespace ZQ
