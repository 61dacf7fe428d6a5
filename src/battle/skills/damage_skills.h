/*
 * Binds each skill record type to a helper with its own DoSkill; the helpers add no state and take
 * over the base's constructors.
 */
#pragma once
// Skills that hurt at once.

#include "battle/skills/skill_base_helper.h"

namespace ZQ {

// Declarations are enough here, where the records are mere template arguments; code that reads
// their fields needs the skills table.
struct SkillCrit;
struct SkillDamage;
struct SkillManaAbsorb;

class SkillDamageHelper : public SkillKindHelper<SkillDamage> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

class SkillCritHelper : public SkillKindHelper<SkillCrit> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

class SkillManaAbsorbHelper : public SkillKindHelper<SkillManaAbsorb> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

}  // namespace ZQ
