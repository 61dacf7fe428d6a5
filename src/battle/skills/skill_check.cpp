/*
 * Screens skill records before the battle uses them and logs a faulty one a single time, however
 * often it is asked about. IsSound is the gate in SkillController::GetSkillData, so a record that
 * it refuses looks to callers like one that does not exist. LeadsToItself follows the columns that
 * start further skills and looks each id up through GetSkillData, so a refused record also ends
 * such a chain.
 */
#include "battle/skills/skill_check.h"

#include <algorithm>
#include <unordered_set>

#include "base/log.h"
#include "base/system_helper.h"
#include "battle/frame/battle_memory.h"
#include "battle/skills/skill_controller.h"
#include "data/tables/skills.h"

namespace ZQ {

namespace {

// Loaded records never move, and a reload makes new ones.
void LogOnce(const SkillBase& skill, const char* fault) {
    static std::unordered_set<const SkillBase*> known;
    if (known.insert(&skill).second) EngineLog("Skill ", skill.Id, fault);
}

// How many entries of TriggerParam the trigger's test reads, which lets SkillController index them
// without a check of its own. A trigger that comes to read one more must be raised here too.
int NumberOfParams(ConditionTrigger trigger) {
    switch (trigger) {
        case ConditionTrigger::AtkProbWhenEnemyHpLessThan:
        case ConditionTrigger::AtkProbWhenEnemyHpLessThanPercent:
            return 2;
        case ConditionTrigger::AtkProb:
        case ConditionTrigger::AtkTimes:
        case ConditionTrigger::HitProb:
        case ConditionTrigger::SelfHpLessThan:
        case ConditionTrigger::Dead:
        case ConditionTrigger::AliianceHpLessThan:
        case ConditionTrigger::SelfHpDecreaseEachPercent:
        case ConditionTrigger::SelfHpMoreThan:
        case ConditionTrigger::ContiousCast:
            return 1;
        default:
            return 0;
    }
}

// The two columns that name a skill which acts at once.
std::string_view AdditionalSkill(const SkillBase& skill) { return skill.AddtionSkillId; }
std::string_view TeamSkill(const SkillBase& skill) {
    const auto* team = dynamic_cast<const SkillTeam*>(&skill);
    return team ? std::string_view(team->ExtralSkillID) : "";
}

// Follows one column from record to record until it ends or meets a record already in the chain,
// so it halts on any loop. Only a return to the start counts: A to B to A is true for A, while A
// to B to C to B stops at B and is false for A.
bool ComesBack(const SkillBase& skill, std::string_view (*column)(const SkillBase&)) {
    BattleList<const SkillBase*> chain;
    const SkillBase* next = &skill;
    do {
        chain.push_back(next);
        const std::string_view id = column(*next);
        next = SystemHelper::IsStringNullOrZero(id) ? nullptr : SkillController::GetSkillData(id);
    } while (next && std::ranges::find(chain, next) == chain.end());
    return next == &skill;
}

}  // namespace

bool SkillCheck::IsSound(const SkillBase& skill, std::string_view kind) {
    if (skill.SkillType != kind) {
        LogOnce(skill, " is left out: it is of another kind than its id");
        return false;
    }
    const auto trigger = static_cast<ConditionTrigger>(skill.TriggerCondition);
    // A SkillReverse record needs one parameter even under a trigger that reads none.
    const int needed = std::max(NumberOfParams(trigger), kind == "SkillReverse" ? 1 : 0);
    // The size is tested first because the next test reads entry 0. OnAttack divides the attack
    // count by that entry, so zero is refused.
    if (std::ssize(skill.TriggerParam) >= needed &&
        !(trigger == ConditionTrigger::AtkTimes && skill.TriggerParam[0] == 0))
        return true;
    LogOnce(skill, " is left out: its trigger lacks parameters");
    return false;
}

bool SkillCheck::LeadsToItself(const SkillBase& skill) {
    if (!ComesBack(skill, AdditionalSkill) && !ComesBack(skill, TeamSkill)) return false;
    LogOnce(skill, " starts itself again; its follow-up is left out");
    return true;
}

}  // namespace ZQ
