/*
 * Gives each of these skills a helper typed by its record, all entered through DoSkill. They keep
 * no fields of their own, so whatever lasts beyond the call lives in the buffs.
 */
#pragma once
// Skills that heal, and those that act over a time.

#include "battle/skills/skill_base_helper.h"

namespace ZQ {

struct SkillDamagePerSecond;
struct SkillDot;
struct SkillHPPercent;
struct SkillHeal;

class SkillHealHelper : public SkillKindHelper<SkillHeal> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

class SkillHPPercentHelper : public SkillKindHelper<SkillHPPercent> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

class SkillDamagePerSecondHelper : public SkillKindHelper<SkillDamagePerSecond> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

// The unit that ends up with the buff need not be the target: the record can ask for a separate
// carrier.
class SkillDotHelper : public SkillKindHelper<SkillDot> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

}  // namespace ZQ
