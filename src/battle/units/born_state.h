#pragma once
#include "battle/units/character_state.h"

namespace ZQ {

// The first state of an ordinary unit.
class BornState : public CharacterState {
public:
    using CharacterState::CharacterState;
    void OnEnter() override;
    void OnUpdate() override;
};

// The only living state of the unseen carrier of a skill card.
class VirtualBornState : public CharacterState {
public:
    using CharacterState::CharacterState;
    void OnEnter() override;
};

}  // namespace ZQ
