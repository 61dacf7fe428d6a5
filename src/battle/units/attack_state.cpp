/*
 * Runs a unit's fight frame by frame. OnUpdate first settles the target, then advances the attack
 * in progress, and lets Act start something new once the interval has passed. Act tries the kinds
 * of skill in a fixed order and falls back to a NormalAttack, which is held in _curSkill across
 * frames. _lastAtkFrame and the unit's atkTimes record attacks, and ResetLastAtkFrame takes one
 * back. With nobody in reach, control passes to path finding.
 */
#include "battle/units/attack_state.h"

#include "base/system_helper.h"
#include "base/zq_logger.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/skills/normal_attack.h"
#include "battle/skills/skill_controller.h"
#include "battle/units/character_mgr.h"
#include "battle/units/character_state_controller.h"
#include "data/tables/battle.h"
#include "data/tables/skills.h"

namespace ZQ {

AttackState::AttackState(StateType type, std::string animation, CharacterStateController* controller)
    : CharacterState(type, std::move(animation), controller) {
    const std::string& bullet = character()->bulletID();
    // A missing bullet row is only logged; the state is still built.
    if (!SDBullet::GetElement(bullet)) ZQLogger::Log(LogModule::Debug, "can not find sdbullet ", bullet);
}

void AttackState::SetChangeAttackTarget(Character* newTarget) {
    // A dead candidate leaves the present target in place.
    if (CharacterMgr::CheckTargetAlive(newTarget)) target = newTarget;
}

void AttackState::OnEnter() {
    if (!CheckAttackIsNotCD()) SwitchAnimation("stand");
    character()->look().Placed();
}

void AttackState::OnUpdate() {
    if (!KeepTarget() && !ChooseTarget()) return _stateController->SetNextState(StateType::PathFind);
    // The local copy keeps the attack alive if it clears _curSkill during its own update.
    if (const Cast running = _curSkill) running->Update();
    // The target is tested again because ChooseTarget also answers true, without a target, for a
    // unit that has no reach.
    if (target && CheckAttackIsNotCD()) Act();
}

// A unit that walked off, jumped or changed sides has lost focus: whoever attacks it chooses anew, as does the unit.
bool AttackState::KeepTarget() {
    if (!target) return false;
    if (!target->isDead() && !target->invincible()) {
        if (!target->loseFocue && !character()->loseFocue) return true;
        // Only the unit's own flag is cleared; the target's is left, as others may still have to
        // see it.
        character()->loseFocue = false;
    }
    target = nullptr;
    return false;
}

bool AttackState::ChooseTarget() {
    Character& unit = *character();
    if (unit.attackDistance() <= 0) return true;  // it stays, and does nothing
    target = CharacterMgr::instance->GetMinAngleEnemy(unit.attackDistance(), &unit);
    if (!target) return false;
    unit.forward = (target->pos() - unit.pos()).normalized();
    unit.SetForward(unit.forward, false);
    return true;
}

bool AttackState::CheckAttackIsNotCD() const {
    const int frames = LockStepHelper::curFrame() - _lastAtkFrame;
    // True once the unit may attack again. The comparison is strict: with speed 2 and interval 30,
    // 15 frames give 30 and must wait, while 16 give 32 and pass.
    return (frames * character()->atkSpeed()).NormalizeToInt() > character()->atkInterval();
}

void AttackState::Act() {
    SkillController& skills = *character()->skillController();
    Character* selected = nullptr;  // an ally in need
    const SkillBase* active = skills.CheckAtiveSkill(selected);
    // An ally picked by the controller is used as it is; otherwise the cast has to find its own
    // target.
    const Cast activeCast =
        selected ? CheckSkillHelperWithSelectedTarget(active, selected) : CheckSkillHelper(active, target);
    if (activeCast) {
        if (active->SkillAnim.empty())
            skills.DoSkillDirectly(active, target);
        else
            skills.DoSkillWithAnim(activeCast);
        // Neither this return nor the channelled one below touches _lastAtkFrame or the attack
        // count, so these skills don't use up the attack interval.
        return;
    }
    if (const Cast channelled = CheckSkillHelper(skills.CheckContiousCastSkill(), target))
        return skills.DoContiousCastSkill(channelled);

    const SkillBase* skill = CheckSkill(ConditionTrigger::AtkProb);
    const Cast cast = CheckSkillHelper(skill, target);
    // Set before the branches, so a skill played in place of the attack starts the interval just
    // as a normal attack does.
    _lastAtkFrame = LockStepHelper::curFrame();
    if (cast && !skill->SkillAnim.empty()) {  // in place of the attack
        skills.DoSkillWithAnim(cast);
        return CountAttack();
    }
    // Without an animation the skill comes on top of the normal attack, not instead of it.
    if (cast) skills.DoSkillDirectly(skill, target);
    DoNormalAtk();
}

const SkillBase* AttackState::CheckSkill(ConditionTrigger condition) const {
    SkillController& skills = *character()->skillController();
    switch (condition) {
        case ConditionTrigger::MpEnough:
            return skills.OnMPEnough();
        case ConditionTrigger::AtkProb:
        case ConditionTrigger::AtkTimes:
        // All three attack conditions share one query, so the answer doesn't depend on which of
        // them was asked for.
        case ConditionTrigger::AtkProbWhenEnemyHpLessThan:
            return skills.OnAttack(target);
        case ConditionTrigger::HitProb:
            return skills.OnHit();
        default:
            return nullptr;
    }
}

AttackState::Cast AttackState::CheckSkillHelper(const SkillBase* skill, Character* enemy) {
    Cast cast = character()->skillController()->GenerateSkill(skill, enemy);
    // A cast that finds no target counts as no cast, which lets Act move on to its next choice.
    return cast && cast->SelcetTarget() ? cast : nullptr;
}

AttackState::Cast AttackState::CheckSkillHelperWithSelectedTarget(const SkillBase* skill, Character* selected) {
    Cast cast = character()->skillController()->GenerateSkill(skill, selected);
    if (cast) cast->SetBulletTarget(selected);
    return cast;
}

void AttackState::DoNormalAtk() {
    SwitchAnimation(_animation);
    // The second reference is needed because Update may call back into ResetLastAtkFrame, which
    // clears _curSkill.
    const Cast attack = _curSkill = MakeInBattle<NormalAttack>(character(), target, this);
    attack->SetBulletTarget(target);
    attack->Update();
    // Counted after Update: if that undid the attack at once, atkTimes goes from 4 to 3 and back
    // to 4.
    CountAttack();
}

void AttackState::CountAttack() {
    ++character()->atkTimes;
    character()->UpdateBuffAfterAtk();
}

void AttackState::ResetLastAtkFrame() {
    _curSkill = nullptr;
    // Zero makes the whole battle so far count as waiting time, so the unit needn't sit out the
    // interval again.
    _lastAtkFrame = 0;
    --character()->atkTimes;
    SwitchAnimation("stand");
}

void AttackState::SwitchAnimation(const std::string& animation) {
    character()->ChangeAnimatorSpeed(AnimatorState::Attack, character()->characterData().atkSpeedRatio());
    character()->PlayAnim(animation);
}

void AttackState::OnHit(Character* hitter) {
    SkillController& skills = *character()->skillController();
    const SkillBase* skill = skills.OnHit();
    if (!skill) return;
    // A skill without an animation starts at once; one with an animation must first find a target.
    if (SystemHelper::IsStringNullOrZero(skill->SkillAnim))
        skills.DoSkillDirectly(skill, hitter);
    else if (const Cast cast = CheckSkillHelper(skill, hitter))
        skills.DoSkillWithAnim(cast);
}

// The target is kept; KeepTarget judges it again on the next update.
void AttackState::OnExit() { _curSkill = nullptr; }

}  // namespace ZQ
