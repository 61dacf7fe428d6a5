/*
 * Both kinds override FireBullet to send more shots and DoSkill to say what each shot does; the
 * using lines keep the other FireBullet overloads visible, which the overrides would otherwise
 * hide.
 */
#pragma once
// Skills that turn one shot into several.

#include "battle/skills/skill_base_helper.h"

namespace ZQ {

struct SkillDivide;
struct SkillMultiAttack;

class SkillMultiAttackHelper : public SkillKindHelper<SkillMultiAttack> {
public:
    using SkillBaseHelper::FireBullet;
    using SkillKindHelper::SkillKindHelper;
    void FireBullet(Character* bulletTarget) override;
    void DoSkill(Character* target) override;

private:
    void FireNextBullet();
};

class SkillDivideHelper : public SkillKindHelper<SkillDivide> {
public:
    using SkillBaseHelper::FireBullet;
    using SkillKindHelper::SkillKindHelper;
    void FireBullet(Character* bulletCharacter) override;
    void DoSkill(Character* target) override;
};

}  // namespace ZQ
