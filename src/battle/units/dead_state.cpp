// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/units/dead_state.h"

namespace ZQ {

void DeadState::OnEnter() {}

void DeadState::RecylePlayer() {}

void VirtualDeadState::OnEnter() {}

}  // namespace ZQ
