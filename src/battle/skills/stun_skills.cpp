// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/skills/stun_skills.h"

namespace ZQ {

void SkillStunHelper::FireBullet(Character* bulletTarget) {}

void SkillStunHelper::DoSkill(Character* target) {}

bool SkillStunHelper::CheckCanAddStunBuff(const Character* target) const { return {}; }

void SkillTerminalController::DoSkill(Character* target) {}

}  // namespace ZQ
