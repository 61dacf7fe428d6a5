/*
 * Runs a unit's cast as a state: SetSkill stores the skill, OnEnter begins it, OnUpdate drives it
 * and counts frames down, and OnExit finishes it. SkillState goes on to Attack, ContiousSkillState
 * to PathFind. OnEnter uses the stored skill without a check, so SetSkill has to come first.
 */
#include "battle/units/skill_state.h"

#include "base/zq_logger.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/skills/skill_base_helper.h"
#include "battle/skills/skill_controller.h"
#include "battle/skills/skill_type.h"
#include "battle/units/character.h"
#include "battle/units/character_state_controller.h"
#include "data/tables/skills.h"

namespace ZQ {

void CastingState::SetSkill(std::shared_ptr<SkillBaseHelper> skill) {
    _skill = std::move(skill);
    _animation = _skill->skillAnimation();
}

void SkillState::SetSkill(std::shared_ptr<SkillBaseHelper> skill) {
    CastingState::SetSkill(std::move(skill));
    // Read from the member, because the parameter has been moved from by now.
    _skillActionFrame = _skill->skillActionFrame();
}

void SkillState::OnEnter() {
    const auto trigger = static_cast<ConditionTrigger>(_skill->skillBase()->TriggerCondition);
    // Skills set off by attacks play at the unit's attack speed.
    if (trigger == ConditionTrigger::AtkProb || trigger == ConditionTrigger::AtkTimes)
        _animationSpeed = character()->characterData().atkSpeedRatio();
    character()->ChangeAnimatorSpeed(AnimatorState::Skill, _animationSpeed);
    _skill->BeginSkill();
    CharacterState::OnEnter();
}

void SkillState::OnUpdate() {
    _skill->Update();
    // With 3 action frames the updates see 3, 2, 1 and 0, so the fourth asks for Attack. The skill
    // has already had its update in that frame.
    if (_skillActionFrame == 0) {
        _stateController->SetNextState(StateType::Attack);
        if (_skill->fireBulletFrame() > 0)
            ZQLogger::LogError(LogModule::Debug, "skill ", _skill->skillBase()->Id,
                               " skillActionTime < fireBulletTime");
    }
    --_skillActionFrame;
}

void SkillState::OnExit() {
    // A dying unit starts no follow-up skill.
    if (!_stateController->isNextStateDead())
        character()->skillController()->DoSkillDirectly(character()->skillController()->OnSkillOver(), nullptr);
    // Gives up this state's share of the skill, after the follow-up was asked for.
    _skill = nullptr;
}

void ContiousSkillState::OnEnter() {
    character()->ChangeAnimatorSpeed(AnimatorState::Skill, character()->characterData().atkSpeedRatio());
    _spellEffects = _skill->BeginSkill();
    CharacterState::OnEnter();
    // The first trigger parameter is the length of the cast, so the row needs at least one.
    _contiousTimeFrame = LockStepHelper::ConvertTimeToFrame(_skill->skillBase()->TriggerParam[0]);
    _skill->DoSkillCost();
    _skill->BeginDoSkillInCoutiousSkill();
}

void ContiousSkillState::OnUpdate() {
    // With 2 frames the updates see 2, 1 and 0, and the third asks for PathFind; the skill is
    // still updated in it.
    if (_contiousTimeFrame < 1) _stateController->SetNextState(StateType::PathFind);
    _skill->Update();
    --_contiousTimeFrame;
}

void ContiousSkillState::OnExit() {
    // Hands back the token that BeginSkill gave in OnEnter.
    character()->look().StopEffects(_spellEffects);
    _skill->Over();
}

}  // namespace ZQ
