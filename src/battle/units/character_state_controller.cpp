/*
 * Drives a unit through a set of owned state objects, of which one is current and one may be
 * waiting. The constructor fills the slots, indexed by StateType, so the raw pointers to both stay
 * valid as long as the controller. SetNextState only records a request, and Update alone makes it
 * current. Until the first Update there is no current state, and forwarded calls do nothing.
 */
#include "battle/units/character_state_controller.h"

#include <utility>

#include "battle/units/attack_state.h"
#include "battle/units/born_state.h"
#include "battle/units/character.h"
#include "battle/units/dead_state.h"
#include "battle/units/idle_state.h"
#include "battle/units/path_find_state.h"
#include "battle/units/skill_state.h"
#include "battle/units/stun_state.h"

namespace ZQ {

CharacterStateController::CharacterStateController(Character* character) : character(character) {
    // A virtual unit gets two states only, so requests for walking, attacking or stunning find an
    // empty slot and are dropped in SetNextState.
    if (character->isVirtual()) {
        AddCharacterState(std::make_unique<VirtualBornState>(StateType::VirtualBorn, "", this));
        AddCharacterState(std::make_unique<VirtualDeadState>(StateType::VirtualDead, "", this));
        SetNextState(StateType::VirtualBorn);
        return;
    }
    AddCharacterState(std::make_unique<BornState>(StateType::Born, "stand", this));
    AddCharacterState(std::make_unique<PathFindState>(StateType::PathFind, "walk", this));
    AddCharacterState(std::make_unique<AttackState>(StateType::Attack, "attack", this));
    AddCharacterState(std::make_unique<DeadState>(StateType::Dead, "dead", this));
    AddCharacterState(std::make_unique<IdleState>(StateType::Idle, "idle", this));
    AddCharacterState(std::make_unique<StunState>(StateType::Stun, "stand", this));
    AddCharacterState(std::make_unique<SkillState>(StateType::Skill, "skill", this));
    AddCharacterState(std::make_unique<ContiousSkillState>(StateType::ContiousCast, "skill", this));
    SetNextState(StateType::Born);
}

void CharacterStateController::SetNextState(StateType state) {
    CharacterState* requested = _states[static_cast<int>(state)].get();
    if (!requested) return;
    // With Attack waiting, a request for Stun passes and replaces it, a later one for Idle returns
    // here, and one for Dead still gets through. Once Dead waits, Stun is turned away too.
    if (_nextState && state != StateType::Dead && (isNextStateDead() || state != StateType::Stun)) return;
    _nextState = requested;
}

void CharacterStateController::EndStun() {
    // A waiting stun has to be cleared first, or it would win over the PathFind request below. A
    // waiting Dead is left alone and makes that request fail.
    if (_nextState && _nextState->stateType() == StateType::Stun) {
        GetState<StunState>(StateType::Stun)->SetIsStone(false);
        _nextState = nullptr;
    }
    SetNextState(StateType::PathFind);
}

void CharacterStateController::BeforeUpdate() {
    if (_curState) _curState->OnBeforeUpdate();
}

void CharacterStateController::Update() {
    if (!_nextState) {
        if (_curState) _curState->OnUpdate();
        return;
    }
    if (_curState) _curState->OnExit();  // may still change what comes next
    // The slot is emptied before OnEnter, so that a request made while entering is kept for the
    // next update instead of being overwritten or refused. The new state gets its first OnUpdate
    // one update later at the earliest.
    _curState = std::exchange(_nextState, nullptr);
    _curState->OnEnter();
}

void CharacterStateController::LateUpdate() {
    if (_curState) _curState->OnLateUpdate();
}

void CharacterStateController::OnHit(Character* attacker) {
    if (_curState) _curState->OnHit(attacker);
}

void CharacterStateController::OnKillEnemy(Character* target) {
    if (_curState) _curState->OnKillEnemy(target);
}

void CharacterStateController::AddCharacterState(std::unique_ptr<CharacterState> state) {
    _states[static_cast<int>(state->stateType())] = std::move(state);
}

}  // namespace ZQ
