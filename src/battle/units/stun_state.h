#pragma once
#include "battle/units/character_state.h"

namespace ZQ {

// Can do nothing but answer hits. Whoever stunned the unit ends it by asking for another state.
class StunState : public CharacterState {
public:
    using CharacterState::CharacterState;
    void SetIsStone() { _isStone = true; }  // this stun petrifies
    void OnHit(Character* hitter) override;
    void OnEnter() override;
    void OnExit() override;

private:
    bool _isStone = false;
};

}  // namespace ZQ
