#pragma once
#include "battle/units/character_state.h"

namespace ZQ {

// Casts its last skills and leaves the simulation at once; the body stays for three seconds.
class DeadState : public CharacterState {
public:
    using CharacterState::CharacterState;
    void OnHit(Character*) override {}
    void OnEnter() override;
    void RecylePlayer();  // the body goes
};

class VirtualDeadState : public CharacterState {
public:
    using CharacterState::CharacterState;
    void OnHit(Character*) override {}
    void OnEnter() override;
};

}  // namespace ZQ
