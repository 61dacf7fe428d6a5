/*
 * Both helpers do their work in DoSkill; only the stun helper also hooks into the firing of the
 * bullet.
 */
#pragma once
// Skills that hit and then disable.

#include "battle/skills/skill_base_helper.h"

namespace ZQ {

struct SkillStun;
struct SkillTerminal;

class SkillStunHelper : public SkillKindHelper<SkillStun> {
public:
    using SkillBaseHelper::FireBullet;
    using SkillKindHelper::SkillKindHelper;
    // This override alone would hide other FireBullet overloads of the base, hence the
    // using-declaration above.
    void FireBullet(Character* bulletTarget) override;
    void DoSkill(Character* target) override;

private:
    bool CheckCanAddStunBuff(const Character* target) const;
};

class SkillTerminalController : public SkillKindHelper<SkillTerminal> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

}  // namespace ZQ
