// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/units/character_state.h"

#include "battle/units/character_state_controller.h"

namespace ZQ {

void CharacterState::OnHit(Character* hitter) {}

void CharacterState::OnKillEnemy(Character* target) {}

void CharacterState::OnEnter() {}

Character* CharacterState::character() const { return _stateController->character; }

}  // namespace ZQ
