#pragma once
#include <memory>

#include "battle/units/character_state.h"

namespace ZQ {

class SkillBaseHelper;
enum class ConditionTrigger;
struct SkillBase;

// Fights whoever is in reach: each time the attack interval has passed, an active skill, a channelled one, one that
// goes with an attack, or a normal attack.
class AttackState : public CharacterState {
public:
    AttackState(StateType type, std::string animation, CharacterStateController* controller);
    void SetChangeAttackTarget(Character* newTarget);  // ignored for one that is dead
    void ResetLastAtkFrame();                          // the target died before the attack's bullet left: undo it
    void OnHit(Character* hitter) override;
    void OnEnter() override;
    void OnUpdate() override;
    void OnExit() override;

    const SkillBase* CheckSkill(ConditionTrigger condition) const;  // or none

    Character* target = nullptr;

private:
    using Cast = std::shared_ptr<SkillBaseHelper>;

    bool KeepTarget();    // false: dropped
    bool ChooseTarget();  // false: nobody is in reach
    bool CheckAttackIsNotCD() const;
    void Act();
    Cast CheckSkillHelper(const SkillBase* skill, Character* enemy);
    Cast CheckSkillHelperWithSelectedTarget(const SkillBase* skill, Character* selected);
    void DoNormalAtk();
    void CountAttack();
    void SwitchAnimation(const std::string& animation);

    Cast _curSkill;  // the attack in progress; it may drop itself while it is updated: hold a reference then
    int _lastAtkFrame = 0;
};

}  // namespace ZQ
