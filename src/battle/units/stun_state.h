#pragma once
#include "battle/units/character_state.h"

namespace ZQ {

// Can do nothing but answer hits. Whoever stunned the unit ends it by asking for another state.
class StunState : public CharacterState {
public:
    using CharacterState::CharacterState;
    void SetIsStone(bool isStone = true) { _isStone = isStone; }  // this stun petrifies
    void OnHit(Character* hitter) override;
    void OnEnter() override;
    void OnExit() override;

private:
    bool _isStone = false;
};

}  // namespace ZQ
