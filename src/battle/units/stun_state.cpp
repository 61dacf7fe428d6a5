/*
 * Holds a unit in a stun, as stone if SetIsStone asked for it before OnEnter, and lets its skills
 * answer a hit.
 */
#include "battle/units/stun_state.h"

#include "battle/skills/skill_controller.h"
#include "battle/units/character.h"
#include "battle/units/character_state_controller.h"

namespace ZQ {

void StunState::OnHit(Character* hitter) {
    SkillController& skills = *character()->skillController();
    skills.DoSkillDirectly(skills.OnHit(), hitter);
}

void StunState::OnEnter() {
    CharacterState::OnEnter();
    if (_isStone) character()->SetStone(true);
}

void StunState::OnExit() {
    if (_isStone) character()->SetStone(false);
    // The state object is used again, so the next stun is plain unless SetIsStone is called anew.
    _isStone = false;
}

}  // namespace ZQ
