#pragma once
#include "base/fixed_vector3.h"
#include "battle/frame/target_path.h"

namespace ZQ {

class Character;

// Moves a unit, one step a frame: straight towards the enemy's side, or along a path. Keeps the cells under it taken.
class MoveComponent {
public:
    explicit MoveComponent(Character* character);
    void ResetPortalDir();  // the unit changed sides

    void MoveToProtoal() { MoveByDir(_portalDir); }
    void MoveByDir(const FixedVector3& moveDir);  // finds a path where the way straight ahead is taken
    void MoveByPath(const TargetPath& path);
    void ClearPath() { _nextPathNode = nullptr; }  // drops the cell that it walks to; the rest of the path stays
    void Stop();
    void Update();

    const FixedVector3& moveDir() const { return _moveDir; }  // of length one, or zero when it stands
    bool stoped() const { return _stoped; }

private:
    FixedVector3 GetNextPos();  // along a path it also takes what the frame reaches
    bool CanStepTo(const AStarNode* node) const;
    void SetCharacterPos(const FixedVector3& nextPos);

    Character* _character;
    FixedVector3 _portalDir;
    FixedVector3 _moveDir;
    TargetPath _targetPath;
    AStarNode* _nextPathNode = nullptr;
    bool _moveByPath = false;
    bool _stoped = true;
};

}  // namespace ZQ
