// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/skills/skill_aura.h"

#include "data/tables/skills.h"

namespace ZQ {

SkillAuraEntity::SkillAuraEntity(Character* owner, const SkillAura& skillAura) : _owner(owner), _skillAura(skillAura) {}

bool SkillAuraEntity::CheckSkillAuraInflunceCharacter(Character* target) const { return {}; }

bool SkillAuraEntity::CheckSkillAuraReplace(const SkillAuraEntity& other) const { return {}; }

void SkillAuraEntity::DoAuraEffect(Character* target) const {}

void SkillAuraEntity::RemoveAuraEffect(Character* target) const {}

void SkillAuraController::GenerateAura(const SkillAura& skillAura) {}

void SkillAuraController::Update(int frame) {}

void SkillAuraController::LateUpdate() {}

void SkillAuraController::Clear() {}

void SkillAuraController::AddInfluencedAura(const Entity& entity) {}

void SkillAuraController::RemoveInfluencedAura(const Entity& entity) {}

SkillAuraController::Entity SkillAuraController::CurrentOfGroup(const std::optional<std::string>& groupID) const {
    return {};
}

SkillAuraHelper::SkillAuraHelper(Character* source, Character* target, const SkillBase* skillbase)
    : SkillKindHelper(source, target, skillbase) {}

void SkillAuraHelper::DoSkill(Character* target) {}

}  // namespace ZQ
