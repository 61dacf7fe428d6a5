/*
 * Starts the skills a unit has from birth and shows its birth effect. An ordinary unit does this
 * on entering and leaves for path finding on its next update, while the virtual one has no such
 * step and stays.
 */
#include "battle/units/born_state.h"

#include "base/system_helper.h"
#include "battle/skills/skill_controller.h"
#include "battle/units/character.h"
#include "battle/units/character_state_controller.h"
#include "data/tables/skills.h"

namespace ZQ {

namespace {

// Skills with an animation wait for a fight.
void DoBornSkills(Character& unit) {
    for (const SkillBase* skill : unit.skillController()->OnBorn())
        if (SystemHelper::IsStringNullOrZero(skill->SkillAnim)) unit.skillController()->DoSkillDirectly(skill, nullptr);
    unit.look().PlayEffect(unit.bornEffect());
}

}  // namespace

void BornState::OnEnter() {
    CharacterState::OnEnter();
    DoBornSkills(*character());
    // Comes after the birth skills, which may already have changed the hit points.
    character()->CheckSelfHpMoreThan();
}

void BornState::OnUpdate() { _stateController->SetNextState(StateType::PathFind); }

void VirtualBornState::OnEnter() { DoBornSkills(*character()); }

}  // namespace ZQ
