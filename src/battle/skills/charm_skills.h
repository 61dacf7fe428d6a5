#pragma once
// Skills that decide what another unit does.

#include "battle/skills/skill_base_helper.h"

namespace ZQ {

struct SkillCharmControll;
struct SkillCharmDamage;
struct SkillStay;
struct SkillTaunt;

class SkillCharmControllHelper : public SkillKindHelper<SkillCharmControll> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

class SkillTauntHelper : public SkillKindHelper<SkillTaunt> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

class SkillStayHelper : public SkillKindHelper<SkillStay> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

// Drains its target for as long as it is channelled.
class SkillCharmDamageHelper : public SkillKindHelper<SkillCharmDamage> {
public:
    SkillCharmDamageHelper(Character* source, Character* target, const SkillBase* skillbase);
    void BeginDoSkillInCoutiousSkill() override;
    void Update() override;
    void Over() override;

private:
    Character* _target;
    FixedNum _damagePerCalculateFrame, _healPerCalculateFrame;
    int _calculateInterval = 4;  // frames until it takes and gives again
};

}  // namespace ZQ
