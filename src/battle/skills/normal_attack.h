#pragma once
#include "battle/skills/skill_base_helper.h"

namespace ZQ {

class AttackState;

// A unit's plain attack: a cast without a skill.
class NormalAttack : public SkillBaseHelper {
public:
    NormalAttack(Character* source, Character* target, AttackState* atkState);
    using SkillBaseHelper::FireBullet;
    void FireBullet(Character* bulletCharacter) override;
    void FireBulletFailed() override;
    void OnBulletHit(Bullet& bullet) override;
    void DoSkill(Character* target) override;

private:
    AttackState* _atkState;
};

}  // namespace ZQ
