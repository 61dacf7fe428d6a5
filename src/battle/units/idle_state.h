#pragma once
#include "battle/units/character_state.h"

namespace ZQ {

// Stands still for a time, but attacks an enemy that comes near.
class IdleState : public CharacterState {
public:
    using CharacterState::CharacterState;
    void SetIdleTime(int ms);  // before the state is asked for
    void OnUpdate() override;

    int idleFrame = 0;
};

}  // namespace ZQ
