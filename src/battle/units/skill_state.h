#pragma once
#include <memory>

#include "base/fixed_num.h"
#include "battle/units/character_state.h"

namespace ZQ {

class SkillBaseHelper;

// Casts a skill that has an animation of its own.
class SkillState : public CharacterState {
public:
    using CharacterState::CharacterState;
    void SetSkill(std::shared_ptr<SkillBaseHelper> skill);  // before the state is asked for
    void OnEnter() override;
    void OnUpdate() override;
    void OnExit() override;

private:
    std::shared_ptr<SkillBaseHelper> _skill;
    int _skillActionFrame = 0;
    FixedNum _animationSpeed = 1;  // kept from cast to cast
};

// Casts for as long as the skill says.
class ContiousSkillState : public CharacterState {
public:
    using CharacterState::CharacterState;
    void SetSkill(std::shared_ptr<SkillBaseHelper> skill);  // before the state is asked for
    void OnEnter() override;
    void OnUpdate() override;
    void OnExit() override;

private:
    std::shared_ptr<SkillBaseHelper> _skill;
    int _contiousTimeFrame = 0;
    int _spellEffects = 0;  // token of the look
};

}  // namespace ZQ
