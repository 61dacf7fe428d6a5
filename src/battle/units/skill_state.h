#pragma once
#include <memory>

#include "base/fixed_num.h"
#include "battle/units/character_state.h"

namespace ZQ {

class SkillBaseHelper;

class CastingState : public CharacterState {
public:
    using CharacterState::CharacterState;
    virtual void SetSkill(std::shared_ptr<SkillBaseHelper> skill);  // before the state is asked for

protected:
    std::shared_ptr<SkillBaseHelper> _skill;
};

// Casts a skill that has an animation of its own.
class SkillState : public CastingState {
public:
    using CastingState::CastingState;
    void SetSkill(std::shared_ptr<SkillBaseHelper> skill) override;
    void OnEnter() override;
    void OnUpdate() override;
    void OnExit() override;

private:
    int _skillActionFrame = 0;
    FixedNum _animationSpeed = 1;  // kept from cast to cast
};

// Casts for as long as the skill says.
class ContiousSkillState : public CastingState {
public:
    using CastingState::CastingState;
    void OnEnter() override;
    void OnUpdate() override;
    void OnExit() override;

private:
    int _contiousTimeFrame = 0;
    int _spellEffects = 0;  // token of the look
};

}  // namespace ZQ
