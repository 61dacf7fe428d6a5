// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/skills/skill_base_helper.h"

#include "battle/units/character.h"

namespace ZQ {

SkillBaseHelper::SkillBaseHelper(Character* source, Character* currentAttackTarget, const SkillBase* skillbase)
    : _source(source), _currentAttackTarget(currentAttackTarget), _skillBase(skillbase) {
    if (source) _sourceData = source->copyCharacterData();
}

void SkillBaseHelper::FireBullet(Character* bulletTarget) {}

void SkillBaseHelper::DoSkillCost() {}

void SkillBaseHelper::FireBulletFailed() {}

void SkillBaseHelper::OnBulletHit(Bullet& bullet) {}

void SkillBaseHelper::DoSkill(Character* target) {}

void SkillBaseHelper::Update() {}

void SkillBaseHelper::FireBullet(Character* bulletTarget, const FixedVector3& startPos) {}

void SkillBaseHelper::FireBullet(Character* bulletTarget, const std::string& bulletID) {}

void SkillBaseHelper::FireBulletDelay(Character* bulletTarget) {}

Character* SkillBaseHelper::SelcetTarget() { return {}; }

int SkillBaseHelper::BeginSkill() { return {}; }

const std::string& SkillBaseHelper::skillAnimation() const {
    static std::string none;
    return none;
}

bool SkillBaseHelper::CheckTargetTypeCanBeSelected(const List<std::string>& cardTypes, const Character* target) {
    return {};
}

bool SkillBaseHelper::CheckTargetCanBeSelected(const Character* target, const SkillBase& skillbase) { return {}; }

bool SkillBaseHelper::CheckLivingTarget(const Character* target) const { return {}; }

bool SkillBaseHelper::CheckIsTriggerConditionDeath(const Character* target) const { return {}; }

bool SkillBaseHelper::CheckAttackCanHit(const Character* target) const { return {}; }

void SkillBaseHelper::ShowMiss() const {}

void SkillBaseHelper::PlayTargetEffect(Character* target) const {}

void SkillBaseHelper::DoAdditionalSkill(Character* target) {}

FixedNum SkillBaseHelper::AttackDamage(Character* target) const { return {}; }

FixedNum SkillBaseHelper::ExtraDamage(int value, AtkType type, Character* target) { return {}; }

FixedNum SkillBaseHelper::AfterAbsorb(FixedNum damage, AtkType type, Character* target) { return {}; }

void SkillBaseHelper::FireBulletDiretly() {}

void SkillBaseHelper::DoSkillRange(const BattleList<Character*>& targets) {}

}  // namespace ZQ
