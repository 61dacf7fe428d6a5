/*
 * Carries out skills that steer another unit: charm, taunt, a forced stay and a channelled drain.
 * The first three act once, in DoSkill, through a buff, the attack target or the idle state. The
 * drain stuns its target at the start, moves health in Update and lets the target go in Over.
 */
#include "battle/skills/charm_skills.h"

#include "battle/frame/lock_step_helper.h"
#include "battle/units/buff_mgr.h"
#include "battle/units/character_mgr.h"
#include "battle/units/character_state_controller.h"
#include "battle/units/control_buffs.h"
#include "battle/units/idle_state.h"
#include "data/tables/skills.h"

namespace ZQ {

void SkillCharmControllHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    PlayTargetEffect(target);
    // The other side's charm by the same skill would only be refreshed.
    const auto running = BuffMgr::GetCharacterBuff(target, _record.Id);
    // A target that already belongs to the source's owner keeps its buff and goes straight to
    // AddBuff.
    if (running && target->owner() != _source->owner()) running->OnBuffRemove();
    BuffMgr::instance->AddBuff(target, MakeInBattle<SkillCharmBuff>(_record, _source, target));
}

void SkillTauntHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    PlayTargetEffect(target);
    target->SetAttackTarget(_source);
}

void SkillStayHelper::DoSkill(Character* target) {
    if (!CharacterMgr::CheckTargetAlive(target)) return;
    PlayTargetEffect(target);
    CharacterStateController& states = *target->stateController();
    IdleState* idle = states.GetState<IdleState>(StateType::Idle);
    // A stunned unit is left alone, since the switch to Idle would replace its stun.
    if (!idle || states.curStateType() == StateType::Stun) return;
    // The time is set before the switch, so the idle state has it when it begins.
    idle->SetIdleTime(_record.StayTime);
    states.SetNextState(StateType::Idle);
}

// Turns values per second into values per four frames: 30 a second at 20 frames a second makes 30
// * 4 / 20 = 6.
SkillCharmDamageHelper::SkillCharmDamageHelper(Character* source, Character* target, const SkillBase* skillbase)
    : SkillKindHelper(source, target, skillbase),
      _target(target),
      _damagePerCalculateFrame(FixedNum(_record.SkillCharmSkillDamage) * 4 / LockStepHelper::frameEachSecond()),
      _healPerCalculateFrame(FixedNum(_record.SkillCharmHealth) * 4 / LockStepHelper::frameEachSecond()) {}

void SkillCharmDamageHelper::BeginDoSkillInCoutiousSkill() {
    _target->stateController()->SetNextState(StateType::Stun);  // no buff: nothing protects from it
    PlayTargetEffect(_target);
}

void SkillCharmDamageHelper::Update() {
    // Once the target is dead the source leaves the channel and walks on.
    if (!CharacterMgr::CheckTargetAlive(_target)) return _source->stateController()->SetNextState(StateType::PathFind);
    // The counter starts at 4, so the fifth call drains first, and then every fourth: 5, 9, 13.
    if (_calculateInterval == 0) {
        _calculateInterval = 4;
        _target->RemoveHP(_damagePerCalculateFrame);
        _source->HealHp(_healPerCalculateFrame);
    }
    --_calculateInterval;
}

void SkillCharmDamageHelper::Over() {
    if (CharacterMgr::CheckTargetAlive(_target)) _target->stateController()->SetNextState(StateType::PathFind);
}

}  // namespace ZQ
