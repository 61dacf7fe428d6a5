// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/skills/stat_skills.h"

namespace ZQ {

void SkillPermanentHelper::DoSkill(Character* target) {}

void SkillPromoteRateHelper::DoSkill(Character* target) {}

void SkillAddBuffHelper::DoSkill(Character* target) {}

void SkillTeamHelper::DoSkill(Character* target) {}

void SkillVolumeHelper::DoSkill(Character* target) {}

void SkillBountyHelper::DoSkill(Character* target) {}

}  // namespace ZQ
