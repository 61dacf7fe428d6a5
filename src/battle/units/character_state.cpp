/*
 * Gives the states of a unit their common reactions: entering plays the state's animation, while a
 * hit or a kill asks the skill controller for a skill and casts it at once.
 */
#include "battle/units/character_state.h"

#include <algorithm>

#include "base/system_helper.h"
#include "battle/skills/skill_controller.h"
#include "battle/units/character.h"
#include "battle/units/character_state_controller.h"
#include "data/tables/skills.h"

namespace ZQ {

void CharacterState::OnHit(Character* hitter) {
    const SkillBase* skill = character()->skillController()->OnHit();
    // Only a skill without an animation is cast from here; one that has an animation is left
    // alone.
    if (skill && SystemHelper::IsStringNullOrZero(skill->SkillAnim))
        character()->skillController()->DoSkillDirectly(skill, hitter);
}

void CharacterState::OnKillEnemy(Character* target) {
    const SkillBase* skill = character()->skillController()->OnKillEnemy();
    if (!skill || !SystemHelper::IsStringNullOrZero(skill->SkillAnim)) return;
    // A 1 anywhere in the trigger parameters means that killing a summoned unit does not set off
    // the skill.
    const bool notForSummoned = std::ranges::find(skill->TriggerParam, 1) != skill->TriggerParam.end();
    if (notForSummoned && target->isSummonCharacter()) return;
    character()->skillController()->DoSkillDirectly(skill, target);
}

void CharacterState::OnEnter() { character()->PlayAnim(_animation); }

Character* CharacterState::character() const { return _stateController->character; }

}  // namespace ZQ
