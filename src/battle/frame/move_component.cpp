// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/frame/move_component.h"

#include "battle/units/character.h"
#include "battle/units/team.h"

namespace ZQ {

MoveComponent::MoveComponent(Character* character) : _character(character) { ResetPortalDir(); }

void MoveComponent::ResetPortalDir() {
    _portalDir = _character->team()->teamNum() == TeamNum::team_left ? FixedVector3::right : FixedVector3::left;
}

void MoveComponent::MoveByDir(const FixedVector3& moveDir) {}

void MoveComponent::MoveByPath(const TargetPath& path) {}

void MoveComponent::Stop() {}

void MoveComponent::Update() {}

FixedVector3 MoveComponent::GetNextPos() { return {}; }

void MoveComponent::SetCharacterPos(const FixedVector3& nextPos) {}

}  // namespace ZQ
