#pragma once
#include <memory>
#include <string>

#include "base/fixed_vector3.h"
#include "base/list.h"
#include "battle/frame/battle_memory.h"
#include "battle/units/character_data.h"

namespace ZQ {

class Bullet;
class Character;
class Team;
struct SkillBase;

// One cast of one skill by one unit: it chooses the target, waits, pays, fires a bullet, and on its arrival decides
// whom it hits. The kinds say in DoSkill what happens to each unit hit. SkillController makes casts; whoever still
// needs one holds it: a unit's state, a delayed fire, a bullet in flight.
class SkillBaseHelper : public std::enable_shared_from_this<SkillBaseHelper> {
public:
    SkillBaseHelper(Character* source, Character* currentAttackTarget,
                    const SkillBase* skillbase);  // no skill: an attack
    virtual ~SkillBaseHelper() = default;

    virtual void BeginDoSkillInCoutiousSkill() {}  // the channel begins
    virtual void FireBullet(Character* bulletTarget);
    virtual void DoSkillCost();
    virtual void FireBulletFailed();  // the target died before the bullet left
    virtual void OnBulletHit(Bullet& bullet);
    virtual void DoSkill(Character* target);  // plays the effect on the target; the kinds do this first, then theirs
    virtual void Update();                    // once a frame while a state runs the cast
    virtual void Over() {}                    // the channel ends

    void FireBullet(Character* bulletTarget, const FixedVector3& startPos);
    void FireBullet(Character* bulletTarget, const std::string& bulletID);
    void FireBulletDelay(Character* bulletTarget);  // without a state that runs the cast

    Character* SelcetTarget();  // by the skill's own rule; or none
    void SetBulletTarget(Character* target) { _bulletTarget = target; }
    int BeginSkill();  // effects on the caster; the look's token

    const SkillBase* skillBase() const { return _skillBase; }
    const std::string& skillAnimation() const;
    int skillActionFrame() const { return _skillActionFrame; }  // length of the cast
    int fireBulletFrame() const { return _fireBulletFrame; }    // until the bullet leaves; below 0 it has

    // The sides that a skill of that faction acts on, for a unit of this one.
    static BattleList<Team*> TargetTeams(int faction, Team* own);
    static bool CheckTargetTypeCanBeSelected(const List<std::string>& cardTypes, const Character* target);
    static bool CheckTargetCanBeSelected(const Character* target, const SkillBase& skillbase);  // and its species

protected:
    // The test that opens nearly every DoSkill: the target lives, or the caster casts it on itself as it dies.
    bool CheckLivingTarget(const Character* target) const;
    bool CheckIsTriggerConditionDeath(const Character* target) const;
    bool CheckAttackCanHit(const Character* target) const;  // may draw
    void ShowMiss() const;
    static int FireDelay(const std::string& bulletID, FixedNum speed);  // frames; the largest int: it never leaves
    void Shoot(Character* target, const std::string& bulletID, const FixedVector3& startPos);  // a bullet of this cast
    void PlayTargetEffect(Character* target) const;
    void DoAdditionalSkill(Character* target);
    void AddBuff(Character* target) const;  // that of the skill's kind

    // What the kinds hand to DamageHelper::DoDamage, less what the target absorbs. Shields that are asked may draw, so
    // each call is a statement of its own.
    FixedNum AttackDamage(Character* target, FixedNum share = 1) const;               // of the caster's plain attack
    static FixedNum ExtraDamage(int value, AtkType type, Character* target);          // of a flat amount
    FixedNum AttackAndExtraDamage(int value, AtkType type, Character* target) const;  // absorbs the attack twice
    static FixedNum AfterAbsorb(FixedNum damage, AtkType type, Character* target);

    Character* _source;
    CharacterData _sourceData;  // the caster as it was when the cast began
    Character* _currentAttackTarget;
    const SkillBase* _skillBase;
    Character* _bulletTarget = nullptr;
    int _fireBulletFrame = 0;
    int _skillActionFrame = 0;

private:
    void FireBulletDiretly();
    void DoSkillRange(const BattleList<Character*>& targets);

    BattleList<Team*> _targetTeams;
    std::shared_ptr<SkillBaseHelper> _addtionSkillHelper;
};

// A cast that knows the columns of its own kind.
template <class Record>
class SkillKindHelper : public SkillBaseHelper {
public:
    SkillKindHelper(Character* source, Character* target, const SkillBase* skillbase)
        : SkillBaseHelper(source, target, skillbase), _record(static_cast<const Record&>(*skillbase)) {}

protected:
    const Record& _record;
};

}  // namespace ZQ
