#pragma once
#include <array>
#include <memory>

#include "battle/units/character_state.h"

namespace ZQ {

// A unit's states. A request is carried out at the unit's next update. Of several, the first wins; Stun replaces any
// but Dead, and Dead replaces all.
class CharacterStateController {
public:
    explicit CharacterStateController(Character* character);  // asks for the first state

    void SetNextState(StateType state);  // ignored for a state that the unit does not have
    void EndStun();                      // the unit walks on, also from a stun that was only asked for
    // The unit's state of that type, to hand it what it needs; none where it has no such state.
    template <class T>
    T* GetState(StateType type) const {
        return static_cast<T*>(_states[static_cast<int>(type)].get());
    }

    StateType curStateType() const { return _curState ? _curState->stateType() : StateType::None; }
    bool isNextStateDead() const { return _nextState && _nextState->stateType() == StateType::Dead; }
    bool isNextStateNull() const { return !_nextState; }

    void BeforeUpdate();
    void Update();
    void LateUpdate();
    void OnHit(Character* attacker);
    void OnKillEnemy(Character* target);

    Character* const character;

private:
    void AddCharacterState(std::unique_ptr<CharacterState> state);

    CharacterState* _curState = nullptr;
    CharacterState* _nextState = nullptr;
    std::array<std::unique_ptr<CharacterState>, static_cast<int>(StateType::None) + 1> _states;
};

}  // namespace ZQ
