// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/skills/skill_controller.h"

#include "battle/skills/skill_base_helper.h"
#include "battle/skills/skill_kinds.h"
#include "core/base/log.h"
#include "data/tables/skills.h"

namespace ZQ {

void SkillController::InitSkill(const std::string& str, const std::vector<std::string>* talentArray) {}

void SkillController::RemoveSkill(const std::string& skillID) {}

void SkillController::PromoteSkillRate(const std::string& skillID, int ratio) {}

int SkillController::GetSkillMaxDistance() const { return {}; }

const SkillBase* SkillController::OnAttack(const Character* enemy) { return {}; }

const SkillBase* SkillController::OnHit() { return {}; }

const SkillBase* SkillController::OnSkillOver() const { return {}; }

const SkillBase* SkillController::OnKillEnemy() const { return {}; }

const SkillBase* SkillController::OnMPEnough() const { return {}; }

const SkillBase* SkillController::OnSelfHpMoreThan() const { return {}; }

const SkillBase* SkillController::OnSelfHpLessThan() const { return {}; }

const SkillBase* SkillController::CheckContiousCastSkill() const { return {}; }

const SkillBase* SkillController::CheckAtiveSkill(Character*& selectedCharacter) { return {}; }

SkillController::Skills SkillController::OnBorn() const { return {}; }

SkillController::Skills SkillController::OnDead() const { return {}; }

void SkillController::DoSkillDirectly(const std::string& skillID, Character* currentEnemy) {}

void SkillController::DoSkillDirectly(const SkillBase* skill, Character* currentEnemy) {}

void SkillController::DoSkillWithAnim(std::shared_ptr<SkillBaseHelper> sb) {}

void SkillController::DoContiousCastSkill(std::shared_ptr<SkillBaseHelper> sb) {}

std::shared_ptr<SkillBaseHelper> SkillController::GenerateSkill(const SkillBase* skill, Character* target) {
    return GenerateSkill(_character, target, skill);
}

std::shared_ptr<SkillBaseHelper> SkillController::GenerateSkill(Character* character, Character* target,
                                                                const SkillBase* skillbase) {
    if (!skillbase) return nullptr;
    if (const SkillKind* kind = FindSkillKind(skillbase->SkillType)) return kind->cast(character, target, skillbase);
    EngineLog("skill type ", skillbase->SkillType, " not find");
    return nullptr;
}

const SkillBase* SkillController::GetSkillData(const std::string& skillType, const std::string& id) {
    if (const SkillKind* kind = FindSkillKind(skillType)) return kind->find(id);
    EngineLog(skillType, " not find");
    return nullptr;
}

const SkillBase* SkillController::GetSkillData(const std::string& id) {
    return GetSkillData(id.substr(0, id.find('_')), id);
}

std::vector<std::string> SkillController::GetSkillID(const std::string& skillStr) { return {}; }

void SkillController::AddSkill(const std::string& skillID) {}

void SkillController::RegisterSkillCondition() {}

SkillController::Filed* SkillController::TriggeredBy(ConditionTrigger trigger) { return {}; }

bool SkillController::CheckMpEnough(const SkillBase& skill) const { return {}; }

bool SkillController::MeetProb(const Skill& skill) const { return {}; }

bool SkillController::MeetSelfHpLessThan(const SkillBase& skill) { return {}; }

bool SkillController::CheckMeetTargetHpPercent(int percent) const { return {}; }

Character* SkillController::SelectAllianceBeAtked(const SkillBase& skill) const { return {}; }

Character* SkillController::SelectAllianceHpLessThan(const SkillBase& skill, FixedNum hpLine) const { return {}; }

}  // namespace ZQ
