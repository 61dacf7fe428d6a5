// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/skills/skill_check.h"

namespace ZQ {

bool SkillCheck::HasTriggerParams(const SkillBase& skill) { return {}; }

bool SkillCheck::LeadsToItself(const SkillBase& skill) { return {}; }

}  // namespace ZQ
