/*
 * Declares five kinds of cast of one shape: the base class does targeting, cost and bullet, and
 * only DoSkill is their own.
 */
#pragma once
// Skills that protect a unit, and one that strips buffs.

#include "battle/skills/skill_base_helper.h"

namespace ZQ {

// Declarations are enough for the reference _record, but the inherited constructor casts down from
// SkillBase and needs the full row type. Code that creates these helpers must therefore include
// the tables, and pass a row of the matching kind, for the cast is unchecked.
struct SkillDisperseBuff;
struct SkillImmuneOtherSkill;
struct SkillMagicImmune;
struct SkillParry;
struct SkillReverse;

class SkillMagicImmuneHelper : public SkillKindHelper<SkillMagicImmune> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

class SkillImmuneOtherSkillHelper : public SkillKindHelper<SkillImmuneOtherSkill> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

class SkillDisperseBuffHelper : public SkillKindHelper<SkillDisperseBuff> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

class SkillParryHelper : public SkillKindHelper<SkillParry> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

class SkillReverseHelper : public SkillKindHelper<SkillReverse> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

}  // namespace ZQ
