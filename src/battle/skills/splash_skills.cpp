// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/skills/splash_skills.h"

#include "data/tables/skills.h"

namespace ZQ {

void SkillSputterHelper::DoSkill(Character* target) {}

SkillEjectHelper::SkillEjectHelper(Character* source, Character* target, const SkillBase* skillbase)
    : SkillKindHelper(source, target, skillbase), _healVal(_record.HealValue), lastCharacter(source) {}

void SkillEjectHelper::DoSkill(Character* target) {}

}  // namespace ZQ
