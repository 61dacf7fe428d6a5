#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "base/fixed_num.h"
#include "battle/frame/battle_memory.h"
#include "battle/skills/skill_type.h"

namespace ZQ {

class Character;
class SkillBaseHelper;
struct SkillBase;

// A unit's skills by what triggers them. Its states ask at each trigger whether one is to be cast, and cast it here.
class SkillController {
public:
    using Skills = BattleList<const SkillBase*>;

    explicit SkillController(Character* character) : _character(character) {}

    // Skill ids as the hero row joins them. Talents change them, but add none to a unit without any.
    void InitSkill(const std::string& str, const std::vector<std::string>* talentArray);
    void RemoveSkill(const std::string& skillID);
    void PromoteSkillRate(const std::string& skillID, int ratio);  // points on its trigger chance
    int GetSkillMaxDistance() const;

    // Each answers a skill that the unit can pay, or none; a silenced unit has only OnBorn. Chances draw.
    const SkillBase* OnAttack(const Character* enemy);
    const SkillBase* OnHit();
    const SkillBase* OnSkillOver() const;
    const SkillBase* OnKillEnemy() const;
    const SkillBase* OnMPEnough() const;
    const SkillBase* OnSelfHpMoreThan() const;
    const SkillBase* OnSelfHpLessThan() const;
    const SkillBase* CheckContiousCastSkill() const;
    const SkillBase* CheckAtiveSkill(Character*& selectedCharacter);  // and the ally that it chose, or none
    Skills OnBorn() const;
    Skills OnDead() const;

    void DoSkillDirectly(const std::string& skillID, Character* currentEnemy);  // at once, without animation
    void DoSkillDirectly(const SkillBase* skill, Character* currentEnemy);      // none: nothing
    void DoSkillWithAnim(std::shared_ptr<SkillBaseHelper> sb);
    void DoContiousCastSkill(std::shared_ptr<SkillBaseHelper> sb);

    // The cast of a skill by this unit. None for no skill or an unknown kind.
    std::shared_ptr<SkillBaseHelper> GenerateSkill(const SkillBase* skill, Character* target);
    static std::shared_ptr<SkillBaseHelper> GenerateSkill(Character* character, Character* target,
                                                          const SkillBase* skillbase);

    // The record of an id, or none. The kind is the text before the first "_" of the id.
    static const SkillBase* GetSkillData(std::string_view skillType, std::string_view id);
    static const SkillBase* GetSkillData(std::string_view id) { return GetSkillData(id.substr(0, id.find('_')), id); }
    static std::vector<std::string> GetSkillID(const std::string& skillStr);  // none for "", "0" and "|"

private:
    struct Skill {
        const SkillBase* record;
        int extraRate = 0;
    };
    using Filed = std::vector<Skill*>;

    void AddSkill(const std::string& skillID);
    void RegisterSkillCondition();
    Skill* Find(const std::string& skillID) const;
    const Filed* TriggeredBy(ConditionTrigger trigger) const;     // none when no skill was ever filed there
    const SkillBase* FirstFiled(ConditionTrigger trigger) const;  // if it can cast that one
    const SkillBase* FindFiled(ConditionTrigger trigger) const;
    template <class Meets>
    const SkillBase* FindFiled(ConditionTrigger trigger, Meets meets) const;  // among those it can cast

    bool CheckMpEnough(const SkillBase& skill) const;
    bool CanCast(const SkillBase& skill) const;  // has the mana, and is not silenced
    bool MeetProb(const Skill& skill) const;     // draws
    bool MeetSelfHpLessThan(const SkillBase& skill);
    bool CheckMeetTargetHpPercent(int percent) const;
    BattleList<Character*> AlliesInRange(const SkillBase& skill) const;
    Character* SelectAllianceBeAtked(const SkillBase& skill) const;
    Character* SelectAllianceHpLessThan(const SkillBase& skill, FixedNum hpLine) const;

    Character* _character;
    std::vector<const SkillBase*> _skillAll;                           // in the order added; an id may stand twice
    std::vector<std::unique_ptr<Skill>> _skills;                       // one for each id
    std::vector<std::pair<ConditionTrigger, Filed>> _conditionSkills;  // in the order that triggers were first filed
    int nextHpPercentTriggerCnt = 1;
    BattleList<const SkillBase*> _onSelfLessThanTriggerSkill;  // those that fired: once in a unit's life
};

}  // namespace ZQ
