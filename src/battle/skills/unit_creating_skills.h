/*
 * Each helper reads its row in DoSkill; summoning and phantoms finish there, while rebirth ends in
 * a later callback.
 */
#pragma once
// Skills that put units on the field.

#include "battle/skills/skill_base_helper.h"

namespace ZQ {

struct SkillPhantom;
struct SkillRebirth;
struct SkillSummon;

class SkillSummonHelper : public SkillKindHelper<SkillSummon> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

class SkillPhantomHelper : public SkillKindHelper<SkillPhantom> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

class SkillRebirthHelper : public SkillKindHelper<SkillRebirth> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;

private:
    void DoSkillDelay();

    // The dead unit, set by DoSkill and read by DoSkillDelay. It isn't owned, and there is room
    // for one death at a time.
    Character* target = nullptr;
};

}  // namespace ZQ
