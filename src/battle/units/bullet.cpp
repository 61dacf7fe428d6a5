// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/units/bullet.h"

namespace ZQ {

Bullet::Bullet(const SDBullet& sdBullet, Character* target, const FixedVector3& pos)
    : _sdBullet(sdBullet), _target(target), _pos(pos) {}

void Bullet::Update(int frame) {}

void Bullet::LateUpdate(int frame) {}

void Bullet::RenderFrameUpdate() {}

void Bullet::AddTo(StateHash& hash) const {}

int Bullet::speed() const { return {}; }

void Bullet::InitPos(const FixedVector3& pos) {}

void Bullet::InitParabola(const FixedVector3& start, const FixedVector3& target) {}

void Bullet::UpdatePos() {}

void Bullet::GetCharacterOnBox() {}

void Bullet::DestroyBullet() {}

std::shared_ptr<Bullet> BulletFactory::CreateBullet(const std::string& bulletID, Character* target,
                                                    const FixedVector3& pos) {
    return {};
}

}  // namespace ZQ
