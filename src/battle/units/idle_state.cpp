// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/units/idle_state.h"

namespace ZQ {

void IdleState::SetIdleTime(int ms) {}

void IdleState::OnUpdate() {}

}  // namespace ZQ
