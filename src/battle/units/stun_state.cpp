// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/units/stun_state.h"

namespace ZQ {

void StunState::OnHit(Character* hitter) {}

void StunState::OnEnter() {}

void StunState::OnExit() {}

}  // namespace ZQ
