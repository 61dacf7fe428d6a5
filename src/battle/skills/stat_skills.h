/*
 * Six helpers of one shape: each names its table row as the template argument, inherits the base
 * constructors and overrides only DoSkill.
 */
#pragma once
// Skills that change a unit for good, start others, copy a unit or pay.

#include "battle/skills/skill_base_helper.h"

namespace ZQ {

// The rows may stay incomplete here; the .cpp reads their fields and includes the table header.
struct SkillAddBuff;
struct SkillBounty;
struct SkillPermanent;
struct SkillPromoteRate;
struct SkillTeam;
struct SkillVolume;

class SkillPermanentHelper : public SkillKindHelper<SkillPermanent> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

class SkillPromoteRateHelper : public SkillKindHelper<SkillPromoteRate> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

class SkillAddBuffHelper : public SkillKindHelper<SkillAddBuff> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

// The condition counts buildings of the target's card and team, not units.
class SkillTeamHelper : public SkillKindHelper<SkillTeam> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

class SkillVolumeHelper : public SkillKindHelper<SkillVolume> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

// The only helper here that accepts a dead target.
class SkillBountyHelper : public SkillKindHelper<SkillBounty> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

}  // namespace ZQ
