/*
 * Both kinds act in DoSkill, which OnBulletHit reaches when the bullet arrives, not when the cast
 * begins.
 */
#pragma once
// Skills that move units at once.

#include "battle/skills/skill_base_helper.h"

namespace ZQ {

struct SkillBlink;
struct SkillSwitch;

class SkillBlinkHelper : public SkillKindHelper<SkillBlink> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

class SkillSwitchHelper : public SkillKindHelper<SkillSwitch> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

}  // namespace ZQ
