// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/skills/charm_skills.h"

#include "battle/frame/lock_step_helper.h"
#include "data/tables/skills.h"

namespace ZQ {

void SkillCharmControllHelper::DoSkill(Character* target) {}

void SkillTauntHelper::DoSkill(Character* target) {}

void SkillStayHelper::DoSkill(Character* target) {}

SkillCharmDamageHelper::SkillCharmDamageHelper(Character* source, Character* target, const SkillBase* skillbase)
    : SkillKindHelper(source, target, skillbase),
      _target(target),
      _damagePerCalculateFrame(FixedNum(_record.SkillCharmSkillDamage) * 4 / LockStepHelper::frameEachSecond()),
      _healPerCalculateFrame(FixedNum(_record.SkillCharmHealth) * 4 / LockStepHelper::frameEachSecond()) {}

void SkillCharmDamageHelper::BeginDoSkillInCoutiousSkill() {}

void SkillCharmDamageHelper::Update() {}

void SkillCharmDamageHelper::Over() {}

}  // namespace ZQ
