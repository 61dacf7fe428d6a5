// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/skills/normal_attack.h"

namespace ZQ {

NormalAttack::NormalAttack(Character* source, Character* target, AttackState* atkState)
    : SkillBaseHelper(source, target, nullptr), _atkState(atkState) {}

void NormalAttack::FireBullet(Character* bulletCharacter) {}

void NormalAttack::FireBulletFailed() {}

void NormalAttack::OnBulletHit(Bullet& bullet) {}

void NormalAttack::DoSkill(Character* target) {}

}  // namespace ZQ
