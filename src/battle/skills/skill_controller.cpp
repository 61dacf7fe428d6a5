/*
 * Holds the skills of one unit, decides which of them a battle event sets off, and starts the
 * cast. InitSkill turns ids into records and files them by trigger; the On... and Check... methods
 * then search those lists, or all records in the order added, and hand back a record. The caller
 * passes it to GenerateSkill, which builds the cast, and gives that to DoSkillWithAnim or
 * DoContiousCastSkill, or it uses DoSkillDirectly, which does both steps at once. Some questions
 * change state: they draw chances, advance the health counter or mark a skill as fired, so ask
 * them once for each event.
 */
#include "battle/skills/skill_controller.h"

#include <algorithm>

#include "base/log.h"
#include "base/zq_logger.h"
#include "battle/frame/random_helper.h"
#include "battle/skills/skill_base_helper.h"
#include "battle/skills/skill_check.h"
#include "battle/skills/skill_kinds.h"
#include "battle/skills/talent_skill_helper.h"
#include "battle/units/buff_mgr.h"
#include "battle/units/character_mgr.h"
#include "battle/units/character_state_controller.h"
#include "battle/units/skill_state.h"
#include "battle/units/team_helper.h"
#include "data/tables/cards.h"
#include "data/tables/skills.h"

namespace ZQ {

// Talents may replace an id of the row and then add ids of their own, but an empty row returns
// before either. Filing comes last because it walks all of _skills; each further run would file
// the earlier skills again.
void SkillController::InitSkill(const std::string& str, const std::vector<std::string>* talentArray) {
    const std::vector<std::string> ids = GetSkillID(str);
    if (ids.empty()) return;
    const std::string& card = _character->cardData().Id;
    for (const std::string& id : ids) AddSkill(TalentSkillHelper::ReplaceSkillWithTalent(card, id, talentArray));
    for (const std::string& id : TalentSkillHelper::GetTalentNewSkill(card, talentArray)) AddSkill(id);
    RegisterSkillCondition();
}

std::vector<std::string> SkillController::GetSkillID(const std::string& skillStr) {
    if (skillStr == "0" || skillStr == "|") return {};
    const auto ids = Split(skillStr, ",");
    return {ids.begin(), ids.end()};
}

// An id that comes twice puts its record into _skillAll twice but gets one Skill, so both share
// one extraRate and are filed once. An id without a usable record is logged and passed over.
void SkillController::AddSkill(const std::string& skillID) {
    const SkillBase* record = GetSkillData(skillID);
    if (!record) return ZQLogger::Log(LogModule::Debug, "add skill ", skillID);
    _skillAll.push_back(record);
    if (!Find(skillID)) _skills.push_back(std::make_unique<Skill>(record));
}

void SkillController::RegisterSkillCondition() {
    const auto file = [this](ConditionTrigger trigger, Skill* skill) {
        auto found = std::ranges::find(_conditionSkills, trigger, &std::pair<ConditionTrigger, Filed>::first);
        // insert may move the whole vector, so its result replaces the old iterator before the
        // list is used.
        if (found == _conditionSkills.end()) found = _conditionSkills.insert(found, {trigger, {}});
        found->second.push_back(skill);
    };
    for (const auto& skill : _skills) {
        const auto trigger = static_cast<ConditionTrigger>(skill->record->TriggerCondition);
        file(trigger, skill.get());
        // BornAndKill has no question of its own: OnBorn and OnKillEnemy look under Born and
        // KillCharacter, so the skill is filed there as well.
        if (trigger != ConditionTrigger::BornAndKill) continue;
        file(ConditionTrigger::Born, skill.get());
        file(ConditionTrigger::KillCharacter, skill.get());
    }
}

// The Skill itself stays in _skills, which owns it, so pointers left in other lists remain valid
// and Find still answers the id. If a BornAndKill skill is the only one, its lists stand in the
// order BornAndKill, Born, KillCharacter: the first two lose it, and it still answers kills.
void SkillController::RemoveSkill(const std::string& skillID) {
    Skill* skill = Find(skillID);
    if (!skill) return;
    const auto inAll = std::ranges::find(_skillAll, skill->record);
    if (inAll != _skillAll.end()) _skillAll.erase(inAll);
    // Of several lists only the first loses it, and always that of births: copies of a unit would copy it for ever.
    bool removed = false;
    for (auto& [trigger, filed] : _conditionSkills)
        if (!removed || trigger == ConditionTrigger::Born) removed |= std::erase(filed, skill) > 0;
}

void SkillController::PromoteSkillRate(const std::string& skillID, int ratio) {
    if (Skill* skill = Find(skillID)) skill->extraRate += ratio;
}

int SkillController::GetSkillMaxDistance() const {
    int farthest = 0;
    for (const SkillBase* skill : _skillAll) farthest = std::max(farthest, skill->ReleaseRange);
    return farthest;
}

SkillController::Skill* SkillController::Find(const std::string& skillID) const {
    const auto found =
        std::ranges::find(_skills, skillID, [](const auto& skill) -> const std::string& { return skill->record->Id; });
    return found != _skills.end() ? found->get() : nullptr;
}

// A list that RemoveSkill has emptied is still returned, so a result that is not null does not
// mean that a skill is there.
const SkillController::Filed* SkillController::TriggeredBy(ConditionTrigger trigger) const {
    const auto found = std::ranges::find(_conditionSkills, trigger, &std::pair<ConditionTrigger, Filed>::first);
    return found != _conditionSkills.end() ? &found->second : nullptr;
}

template <class Meets>
const SkillBase* SkillController::FindFiled(ConditionTrigger trigger, Meets meets) const {
    // The first match in filing order wins. Mana and silence are tested before meets, so a skill
    // that cannot be cast draws no chance and is not marked as fired, and those after the match
    // are not asked.
    if (const Filed* filed = TriggeredBy(trigger))
        for (const Skill* skill : *filed)
            if (CanCast(*skill->record) && meets(*skill)) return skill->record;
    return nullptr;
}

const SkillBase* SkillController::FindFiled(ConditionTrigger trigger) const {
    return FindFiled(trigger, [](const Skill&) { return true; });
}

// Looks at the front of the list alone: if that skill cannot be cast, the ones behind it get no
// turn.
const SkillBase* SkillController::FirstFiled(ConditionTrigger trigger) const {
    const Filed* filed = TriggeredBy(trigger);
    return filed && !filed->empty() && CanCast(*filed->front()->record) ? filed->front()->record : nullptr;
}

// Skills tied to a weak enemy go before plain chances, and those before counted attacks. The
// chance is drawn before the enemy is looked at, so a null enemy uses up a draw but never matches.
const SkillBase* SkillController::OnAttack(const Character* enemy) {
    const SkillBase* skill = FindFiled(ConditionTrigger::AtkProbWhenEnemyHpLessThan, [&](const Skill& skill) {
        return MeetProb(skill) && enemy && enemy->hp() < skill.record->TriggerParam[1];
    });
    if (skill) return skill;
    skill = FindFiled(ConditionTrigger::AtkProbWhenEnemyHpLessThanPercent, [&](const Skill& skill) {
        // Health is brought to a percentage first: 50 of 200 gives 0.25, then 25, which is below a
        // parameter of 30.
        return MeetProb(skill) && enemy && enemy->hp() / enemy->hpMax() * 100 < skill.record->TriggerParam[1];
    });
    if (skill) return skill;
    // The list's existence decides, not its outcome: when every draw fails, or the list has been
    // emptied, the counted attacks are still not tried.
    if (TriggeredBy(ConditionTrigger::AtkProb))  // then none that counts attacks ever comes
        return FindFiled(ConditionTrigger::AtkProb, [&](const Skill& skill) { return MeetProb(skill); });
    // With a parameter of 3 this holds at attack counts 3, 6 and 9, and also at 0.
    // SkillCheck::IsSound has refused a parameter of 0.
    return FindFiled(ConditionTrigger::AtkTimes,
                     [&](const Skill& skill) { return _character->atkTimes % skill.record->TriggerParam[0] == 0; });
}

const SkillBase* SkillController::OnHit() {
    const SkillBase* skill = FindFiled(ConditionTrigger::HitProb, [&](const Skill& skill) { return MeetProb(skill); });
    if (skill) return skill;
    skill = FirstFiled(ConditionTrigger::SelfHpDecreaseEachPercent);
    // The counter moves only when the skill is handed out, so a step that could not be paid for
    // stays open for a later hit. One hit answers one step, even if it took health past several.
    if (skill && CheckMeetTargetHpPercent(skill->TriggerParam[0])) {
        ++nextHpPercentTriggerCnt;
        return skill;
    }
    return FindFiled(ConditionTrigger::SelfHpLessThan,
                     [&](const Skill& skill) { return MeetSelfHpLessThan(*skill.record); });
}

const SkillBase* SkillController::OnSkillOver() const { return FindFiled(ConditionTrigger::UseSkill); }

const SkillBase* SkillController::OnKillEnemy() const { return FindFiled(ConditionTrigger::KillCharacter); }

const SkillBase* SkillController::OnMPEnough() const { return FindFiled(ConditionTrigger::MpEnough); }

const SkillBase* SkillController::CheckContiousCastSkill() const { return FindFiled(ConditionTrigger::ContiousCast); }

const SkillBase* SkillController::OnSelfHpMoreThan() const {
    if (_character->onHpMoreThanSkill) return nullptr;
    const SkillBase* skill = FirstFiled(ConditionTrigger::SelfHpMoreThan);
    return skill && _character->CheckHpMoreThanPercent(skill->TriggerParam[0]) ? skill : nullptr;
}

// Unlike MeetSelfHpLessThan this marks nothing as fired, so the skill can be answered again
// whenever onHpLessThanSkill is not set.
const SkillBase* SkillController::OnSelfHpLessThan() const {
    if (_character->onHpLessThanSkill) return nullptr;
    const SkillBase* skill = FirstFiled(ConditionTrigger::SelfHpLessThan);
    return skill && _character->CheckHpLessThanPercent(skill->TriggerParam[0]) ? skill : nullptr;
}

// Takes the first skill in the order added whose condition holds, so that order is the priority.
// The ally is set only by the two cases that search for one; for the others it stays null and the
// caller picks the target.
const SkillBase* SkillController::CheckAtiveSkill(Character*& selectedCharacter) {
    selectedCharacter = nullptr;
    for (const SkillBase* skill : _skillAll) {
        if (!CanCast(*skill)) continue;
        switch (static_cast<ConditionTrigger>(skill->TriggerCondition)) {
            case ConditionTrigger::MpEnough:
                return skill;
            case ConditionTrigger::SelfHpLessThan:
                // A true answer has already marked the skill as fired, so a caller that then drops
                // it has used up its single turn.
                if (MeetSelfHpLessThan(*skill)) return skill;
                break;
            case ConditionTrigger::AllianceBeAtked:
                selectedCharacter = SelectAllianceBeAtked(*skill);
                break;
            case ConditionTrigger::AliianceHpLessThan:
                selectedCharacter =
                    SelectAllianceHpLessThan(*skill, {skill->TriggerParam[0], FixedNumRatio::Percentage});
                break;
            default:
                break;
        }
        if (selectedCharacter) return skill;
    }
    return nullptr;
}

// Silence is not looked at here. Each cost is compared with the same present mana, not with what
// the others would leave: at 100 mana, two skills of 60 are both returned.
SkillController::Skills SkillController::OnBorn() const {
    Skills skills;
    if (const Filed* filed = TriggeredBy(ConditionTrigger::Born))
        for (const Skill* skill : *filed)
            if (CheckMpEnough(*skill->record)) skills.push_back(skill->record);
    return skills;
}

SkillController::Skills SkillController::OnDead() const {
    Skills skills;
    if (const Filed* filed = TriggeredBy(ConditionTrigger::Dead))
        for (const Skill* skill : *filed)
            if (CanCast(*skill->record)) skills.push_back(skill->record);
    return skills;
}

bool SkillController::CheckMpEnough(const SkillBase& skill) const { return _character->mp() >= skill.MagicCost; }

bool SkillController::CanCast(const SkillBase& skill) const {
    return !_character->isTerminaled() && CheckMpEnough(skill);
}

// The bonus is added in points, not multiplied: a chance of 30 with an extraRate of 20 draws
// against 50.
bool SkillController::MeetProb(const Skill& skill) const {
    return RandomHelper::MeetBattleProb(skill.record->TriggerParam[0] + skill.extraRate);
}

// The mark is set only after every test has passed. A skill with an animation that is asked for
// outside the Attack state is therefore refused but not spent, and can still fire later.
bool SkillController::MeetSelfHpLessThan(const SkillBase& skill) {
    if (std::ranges::find(_onSelfLessThanTriggerSkill, &skill) != _onSelfLessThanTriggerSkill.end()) return false;
    if (!_character->CheckHpLessThanPercent(skill.TriggerParam[0])) return false;
    if (!skill.SkillAnim.empty() && _character->stateController()->curStateType() != StateType::Attack) return false;
    _onSelfLessThanTriggerSkill.push_back(&skill);
    return true;
}

bool SkillController::CheckMeetTargetHpPercent(int percent) const {
    // With a percent of 20 the lines are 0.8, 0.6, 0.4 and 0.2 as the counter goes from 1 to 4. At
    // half health the first two steps are met and the third is not. At 5 the line is 0 and the
    // test below ends the series.
    const FixedNum line = 1 - FixedNum(percent * nextHpPercentTriggerCnt, FixedNumRatio::Percentage);
    return line > 0 && _character->hp() / _character->hpMax() < line;
}

BattleList<Character*> SkillController::AlliesInRange(const SkillBase& skill) const {
    return CharacterMgr::instance->GetAliveCharacterNearby(_character, skill.ReleaseRange,
                                                           TeamHelper::GetAllianceTeams(_character->team()), true);
}

// The nearest ally under attack that does not yet carry this skill's buff, or null. Squared
// distances sort like real ones, and on a tie the earlier ally stays.
Character* SkillController::SelectAllianceBeAtked(const SkillBase& skill) const {
    Character* nearest = nullptr;
    FixedNum best;
    for (Character* ally : AlliesInRange(skill)) {
        if (!ally->beHitted() || BuffMgr::GetCharacterBuff(ally, skill.Id)) continue;
        const FixedNum distance = ally->pos().SqrDistance(_character->pos());
        if (nearest && distance >= best) continue;
        best = distance;
        nearest = ally;
    }
    return nearest;
}

// The line drops to the ratio of each ally taken, so the last one taken is the weakest. From a
// line of 0.5, ratios of 0.4, 0.6 and 0.3 take the first, skip the second and end with the third.
Character* SkillController::SelectAllianceHpLessThan(const SkillBase& skill, FixedNum hpLine) const {
    Character* weakest = nullptr;
    for (Character* ally : AlliesInRange(skill)) {
        const FixedNum ratio = ally->hp() / ally->hpMax();
        if (ratio >= hpLine) continue;
        hpLine = ratio;
        weakest = ally;
    }
    return weakest;
}

void SkillController::DoSkillDirectly(const std::string& skillID, Character* currentEnemy) {
    DoSkillDirectly(GetSkillData(skillID), currentEnemy);
}

// A null skill yields no cast, so the return after GenerateSkill also guards the later read of the
// record. The target must be alive, except for a skill triggered by Dead, which goes on
// regardless.
void SkillController::DoSkillDirectly(const SkillBase* skill, Character* currentEnemy) {
    const auto cast = GenerateSkill(skill, currentEnemy);
    if (!cast) return;
    Character* target = cast->SelcetTarget();
    const bool dying = static_cast<ConditionTrigger>(skill->TriggerCondition) == ConditionTrigger::Dead;
    if (!CharacterMgr::CheckTargetAlive(target) && !dying) return;
    cast->BeginSkill();
    cast->FireBulletDelay(target);
}

// The cast is handed to the state before the switch is requested, so the state has it when it
// begins.
void SkillController::DoSkillWithAnim(std::shared_ptr<SkillBaseHelper> sb) {
    CharacterStateController& states = *_character->stateController();
    states.GetState<SkillState>(StateType::Skill)->SetSkill(std::move(sb));
    states.SetNextState(StateType::Skill);
}

void SkillController::DoContiousCastSkill(std::shared_ptr<SkillBaseHelper> sb) {
    CharacterStateController& states = *_character->stateController();
    states.GetState<ContiousSkillState>(StateType::ContiousCast)->SetSkill(std::move(sb));
    states.SetNextState(StateType::ContiousCast);
}

std::shared_ptr<SkillBaseHelper> SkillController::GenerateSkill(const SkillBase* skill, Character* target) {
    return GenerateSkill(_character, target, skill);
}

std::shared_ptr<SkillBaseHelper> SkillController::GenerateSkill(Character* character, Character* target,
                                                                const SkillBase* skillbase) {
    if (!skillbase) return nullptr;
    // The kind is taken from the record's SkillType here but from the id in GetSkillData. IsSound
    // has made sure that the two agree for records that came that way.
    if (const SkillKind* kind = FindSkillKind(skillbase->SkillType)) return kind->cast(character, target, skillbase);
    EngineLog("skill type ", skillbase->SkillType, " not find");
    return nullptr;
}

// Null can mean an unknown kind, a missing record or a faulty one. For "SkillDot_12" the overload
// with one argument passes "SkillDot" as the kind; an id without "_" is taken whole as its own
// kind.
const SkillBase* SkillController::GetSkillData(std::string_view skillType, std::string_view id) {
    const SkillKind* kind = FindSkillKind(skillType);
    if (!kind) {
        EngineLog(skillType, " not find");
        return nullptr;
    }
    const SkillBase* skill = kind->find(id);
    return skill && SkillCheck::IsSound(*skill, skillType) ? skill : nullptr;
}

}  // namespace ZQ
