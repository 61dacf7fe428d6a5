// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/skills/unit_creating_skills.h"

namespace ZQ {

void SkillSummonHelper::DoSkill(Character* target) {}

void SkillPhantomHelper::DoSkill(Character* target) {}

void SkillRebirthHelper::DoSkill(Character* target) {}

void SkillRebirthHelper::DoSkillDelay() {}

}  // namespace ZQ
