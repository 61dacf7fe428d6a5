// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/units/attack_state.h"

namespace ZQ {

void AttackState::SetChangeAttackTarget(Character* newTarget) {}

void AttackState::ResetLastAtkFrame() {}

void AttackState::OnHit(Character* hitter) {}

void AttackState::OnEnter() {}

void AttackState::OnUpdate() {}

void AttackState::OnExit() {}

bool AttackState::KeepTarget() { return {}; }

bool AttackState::ChooseTarget() { return {}; }

bool AttackState::CheckAttackIsNotCD() const { return {}; }

const SkillBase* AttackState::CheckSkill(ConditionTrigger condition) { return {}; }

AttackState::Cast AttackState::CheckSkillHelper(const SkillBase* skill, Character* enemy) { return {}; }

AttackState::Cast AttackState::CheckSkillHelperWithSelectedTarget(const SkillBase* skill, Character* selected) {
    return {};
}

void AttackState::DoNormalAtk() {}

void AttackState::SwitchAnimation(const std::string& animation) {}

}  // namespace ZQ
