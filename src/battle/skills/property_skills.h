#pragma once
// Skills that change values for a time, and those that cast others on both sides.

#include "battle/skills/skill_base_helper.h"

namespace ZQ {

struct SkillBothWay;
struct SkillProperty;

class SkillPropertyHelper : public SkillKindHelper<SkillProperty> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

class SkillBothHelper : public SkillKindHelper<SkillBothWay> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

}  // namespace ZQ
