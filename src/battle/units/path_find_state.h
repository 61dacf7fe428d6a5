#pragma once
#include "battle/frame/target_path.h"
#include "battle/units/character_state.h"

namespace ZQ {

// Walks: along a path to the nearest enemy in sight, else straight towards the enemy's portal. Searches are dear: each
// unit makes two a second at most, and all together no more a frame than CharacterMgr allows.
class PathFindState : public CharacterState {
public:
    using CharacterState::CharacterState;
    void SetForceMove(Character* forceTarget) { _forcreTarget = forceTarget; }  // while that one lives and is an enemy
    void OnEnter() override;
    void OnUpdate() override;
    void OnLateUpdate() override;
    void OnExit() override;

private:
    void MoveToCharacter(const Character* target);  // to the enemy's portal when it is out of sight or none

    Character* _forcreTarget = nullptr;
    int _pathFindTimeCost = 0;  // frames until it may search again
    TargetPath _targetPath;
};

}  // namespace ZQ
