// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/units/born_state.h"

namespace ZQ {

void BornState::OnEnter() {}

void BornState::OnUpdate() {}

void VirtualBornState::OnEnter() {}

}  // namespace ZQ
