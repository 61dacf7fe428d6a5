/*
 * Carries a unit from its last moment out of the battle. DeadState casts the death skills and
 * shows the reward while the unit is still complete, then lists it as dead, clears it and has the
 * body removed. VirtualDeadState only plays an effect and gives the unit back.
 */
#include "battle/units/dead_state.h"

#include "base/text.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/skills/skill_controller.h"
#include "battle/units/character_mgr.h"
#include "battle/units/character_state_controller.h"
#include "data/constant.h"
#include "data/tables/general.h"
#include "data/tables/skills.h"

namespace ZQ {

void DeadState::OnEnter() {
    Character& unit = *character();
    UnitLook& look = unit.look();
    unit.deadFrame = 0;  // no skill takes it for alive
    if (unit.beEliminate()) look.KnockedUp();
    CharacterState::OnEnter();
    look.Died();
    // These casts must come before ClearCharacter. A first trigger parameter other than 0 aims the
    // skill at the attacker; otherwise no target is given.
    for (const SkillBase* skill : unit.skillController()->OnDead())
        unit.skillController()->DoSkillDirectly(skill, skill->TriggerParam[0] != 0 ? unit.attacker() : nullptr);
    if (unit.killAward() > 0 && !unit.isPhantom() && unit.isCompetitor()) {
        look.PlayEffect(SDConstant::GetValue(Constant::GOLD_EFFECT_ID));
        look.PlayUIEffect(SDConstant::GetValue(Constant::GOLD_NUM_EFFECT_ID), Str(unit.killAward()));
    }
    unit.deadFrame = LockStepHelper::curFrame();
    CharacterMgr::instance->AddDeadCharacter(&unit);
    unit.ClearCharacter();
    look.PlayEffect(unit.isPhantom() ? unit.phantomDeadEffect : unit.deadEffect());
    // A phantom leaves no body and goes at once. Either way the removal must follow
    // AddDeadCharacter, since it undoes that entry.
    if (unit.isPhantom())
        RecylePlayer();
    else
        LockStepHelper::RegisterTimeAction(FixedNum(3), Callback::To<&DeadState::RecylePlayer>(this));
}

void DeadState::RecylePlayer() { CharacterMgr::instance->RemoveDeadCharacter(character()); }

void VirtualDeadState::OnEnter() {
    Character& unit = *character();
    unit.look().PlayEffect(unit.deadEffect());
    unit.RecyleCharacter();
    // Comes last, because the unit belongs to the manager again from here on.
    CharacterMgr::instance->RecycleCharacter(&unit);
}

}  // namespace ZQ
