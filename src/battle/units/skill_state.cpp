// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/units/skill_state.h"

namespace ZQ {

void SkillState::SetSkill(std::shared_ptr<SkillBaseHelper> skill) {}

void SkillState::OnEnter() {}

void SkillState::OnUpdate() {}

void SkillState::OnExit() {}

void ContiousSkillState::SetSkill(std::shared_ptr<SkillBaseHelper> skill) {}

void ContiousSkillState::OnEnter() {}

void ContiousSkillState::OnUpdate() {}

void ContiousSkillState::OnExit() {}

}  // namespace ZQ
