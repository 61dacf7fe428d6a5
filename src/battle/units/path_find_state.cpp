// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/units/path_find_state.h"

namespace ZQ {

void PathFindState::OnEnter() {}

void PathFindState::OnUpdate() {}

void PathFindState::OnLateUpdate() {}

void PathFindState::OnExit() {}

bool PathFindState::CheckCanAttackEnemy(Character* target) { return {}; }

void PathFindState::DoPathFind() {}

void PathFindState::MoveToCharacter(Character* target) {}

}  // namespace ZQ
