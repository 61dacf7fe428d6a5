#pragma once
#include <memory>
#include <string>

#include "base/fixed_vector3.h"
#include "battle/frame/battle_memory.h"
#include "battle/frame/simulate_obj.h"

namespace ZQ {

class BulletLook;
class Character;
class SkillBaseHelper;
struct SDBullet;

// Every skill and attack acts through one: it flies to its target, straight or in a curve, or straight on through all
// in its way, and tells the cast that fired it when it arrives.
class Bullet : public SimulateObj {
public:
    Bullet(const SDBullet& sdBullet, Character* target, const FixedVector3& pos);
    void Update(int frame) override;
    void LateUpdate(int frame) override;
    void RenderFrameUpdate() override;
    void AddTo(StateHash& hash) const override;

    const SDBullet& sdBullet() const { return _sdBullet; }
    Character* target() const { return _target; }  // or none: it lands where it started
    const FixedVector3& pos() const { return _pos; }
    const FixedVector3& targetDir() const { return _targetDir; }
    bool moveLine() const { return _moveLine; }
    int speed() const;  // world units a second

    std::shared_ptr<SkillBaseHelper> OnBulletHit;  // whose operation of that name is called
    BattleList<Character*> lineTargets;            // whom a line bullet touched in this frame

private:
    void InitPos(const FixedVector3& pos);
    void InitParabola(const FixedVector3& start, const FixedVector3& target);
    void UpdatePos();
    void GetCharacterOnBox();
    void DestroyBullet();

    const SDBullet& _sdBullet;
    Character* _target;
    FixedVector3 _targetPos, _targetDir, _pos, _nextPos;
    bool _moveLine, _parabola, _hitTarget = false;
    int _flyFrame = 0, _destroyFrame;  // of a line bullet
    BattleList<Character*> hitedLineTargets;
    FixedVector3 _startPos, p1;  // of a curve: start and control point
    FixedNum _bulletMoveLen;
    BulletLook* _look;
};

class BulletFactory {
public:
    // A flying bullet, whose OnBulletHit is still to be set; none without a row of that id. No target: it lands at
    // once.
    static std::shared_ptr<Bullet> CreateBullet(const std::string& bulletID, Character* target,
                                                const FixedVector3& pos);
};

}  // namespace ZQ
