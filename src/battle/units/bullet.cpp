/*
 * Moves a bullet frame by frame and tells its OnBulletHit whom or when it hits. Update works out
 * the next place and handles hits, and LateUpdate then makes that place the current one. A
 * straight or curved bullet follows its target and ends at the first hit, while a line bullet
 * keeps its first direction, touches units on the way and ends by its frame count. CreateBullet
 * makes and registers one.
 */
#include "battle/units/bullet.h"

#include <algorithm>

#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/frame/state_hash.h"
#include "battle/skills/skill_base_helper.h"
#include "battle/units/character_mgr.h"
#include "battle/units/team_helper.h"
#include "data/tables/battle.h"

namespace ZQ {

namespace {

// 1500 permill are 1.5 world units above the unit's position.
const FixedVector3 CHEST = {0, FixedNum(1500, FixedNumRatio::Permill), 0};  // where bullets are aimed at

FixedVector3 Flat(FixedVector3 way) {
    way.y = 0;
    return way;
}

}  // namespace

// InitPos comes before InitParabola, since the curve starts from the shifted place, and the look
// is made last, from a bullet that has its positions.
Bullet::Bullet(const SDBullet& sdBullet, Character* target, const FixedVector3& pos)
    : _sdBullet(sdBullet),
      _target(target),
      _moveLine(sdBullet.MovePath == 1),
      _parabola(sdBullet.MoveType == "parabola"),
      _destroyFrame(LockStepHelper::ConvertTimeToFrame(sdBullet.DestroyDelayTime)) {
    InitPos(pos);
    if (_parabola) InitParabola(_pos, _targetPos);
    _look = &FightCommonMgr::instance->view().MakeLook(*this);
}

void Bullet::InitPos(const FixedVector3& pos) {
    _pos = _targetPos = pos;
    _hitTarget = !_target;
    if (!_target) return;
    _targetPos = _target->pos();
    // The start moves OffsetZ towards the target on the ground and OffsetY up: from (0, 0, 0) to a
    // target at (10, 0, 0), offsets of 1 and 2 give (1, 2, 0).
    _pos += Flat(_targetPos - _pos).normalized() * _sdBullet.OffsetZ + FixedVector3(0, _sdBullet.OffsetY, 0);
    _targetDir = Flat(_targetPos - _pos).normalized();
}

void Bullet::InitParabola(const FixedVector3& start, const FixedVector3& target) {
    _startPos = start;
    const FixedVector3 way = Flat(target - start);
    // With ratios of 0.5 and 0.3 a flight of 10 along x from the origin gets the control point (5,
    // 3, 0). It stays there even if the target walks on.
    p1 = start + way * _sdBullet.DistanceRatio;
    p1.y = start.y + way.magnitude() * _sdBullet.HeightRatio;
}

void Bullet::Update(int) {
    UpdatePos();
    if (_moveLine) {
        GetCharacterOnBox();
        if (!lineTargets.empty() && OnBulletHit) OnBulletHit->OnBulletHit(*this);
        // Tested before counting, so a limit of 30 ends the bullet in its 31st Update, after that
        // frame's hits.
        if (_flyFrame >= _destroyFrame) DestroyBullet();
        ++_flyFrame;
    } else if (_hitTarget) {
        if (OnBulletHit) OnBulletHit->OnBulletHit(*this);
        DestroyBullet();
    }
}

void Bullet::UpdatePos() {
    // The interval is in milliseconds: speed 10 and 50 ms give a step of 0.5.
    const FixedNum step = speed() * LockStepHelper::frameInterval() * FixedNum(1, FixedNumRatio::Permill);
    if (_moveLine) {
        _nextPos = _pos + _targetDir * step;
        return;
    }
    // When the target is dead its last place stays the goal, so the bullet still arrives.
    if (CharacterMgr::CheckTargetAlive(_target)) _targetPos = _target->pos() + CHEST;
    if (_parabola) {
        _bulletMoveLen += step;
        const FixedNum distance = Flat(_targetPos - _startPos).magnitude();
        // Also catches a distance of zero, which would otherwise be divided by below.
        if (_bulletMoveLen >= distance) {
            _hitTarget = true;
            return;
        }
        const FixedNum t = _bulletMoveLen / distance, u = 1 - t;
        // A quadratic Bezier curve: halfway, at t = 0.5, it weighs start, control point and goal
        // by 0.25, 0.5 and 0.25.
        _nextPos = u * u * _startPos + 2 * u * t * p1 + t * t * _targetPos;
        _targetDir = (_nextPos - _pos).normalized();
    } else {
        const FixedVector3 way = Flat(_targetPos - _pos);
        _targetDir = way.normalized();
        // Less than one step is left, so flying on would overshoot the goal.
        if (way.magnitude() < step)
            _hitTarget = true;
        else
            _nextPos = _pos + _targetDir * step;
    }
}

void Bullet::GetCharacterOnBox() {
    lineTargets.clear();
    // Searches around _pos, the place before this frame's move.
    const auto touched = CharacterMgr::instance->GetAliveCharacterNearby(_pos, _sdBullet.ColliderRadius,
                                                                         TeamHelper::instance->teamList());
    for (Character* unit : touched) {
        // A unit is hit once in the whole flight, however many frames it stays within the radius.
        if (std::ranges::find(hitedLineTargets, unit) != hitedLineTargets.end()) continue;
        hitedLineTargets.push_back(unit);
        lineTargets.push_back(unit);
    }
}

void Bullet::LateUpdate(int) {
    _pos = _nextPos;
    _look->Placed();
}

void Bullet::RenderFrameUpdate() { _look->RenderFrameUpdate(); }

void Bullet::DestroyBullet() {
    _look->Hit(CharacterMgr::CheckTargetAlive(_target) ? _target : nullptr);
    _look->Ended();
    UnRegister();
}

int Bullet::speed() const { return _sdBullet.FlightSpeed; }

void Bullet::AddTo(StateHash& hash) const {
    hash.Add(_sdBullet.Id);
    hash.Add(_pos);
    hash.Add(_targetPos);
}

std::shared_ptr<Bullet> BulletFactory::CreateBullet(const std::string& bulletID, Character* target,
                                                    const FixedVector3& pos) {
    // The bullet keeps a reference to this row, so the row must outlive it.
    const SDBullet* row = SDBullet::GetElement(bulletID);
    if (!row) return nullptr;
    auto bullet = MakeInBattle<Bullet>(*row, target, pos);
    // OnBulletHit must be set before the first Update: a bullet without a target lands there, and
    // its hit would reach nobody.
    bullet->Register();
    return bullet;
}

}  // namespace ZQ
