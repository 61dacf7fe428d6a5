/*
 * Carries a cast from its making to its hits. The constructor snapshots the caster and turns the
 * row's times into frames; SelcetTarget or SetBulletTarget fixes the target; then either Update,
 * called each frame, or FireBulletDelay, through a timer, waits, pays and shoots. The bullet holds
 * the cast and calls OnBulletHit, which picks the units and calls DoSkill on each. Attack damage
 * is worked out from the snapshot, so later changes to the caster do not count. Shots and timers
 * use shared_from_this, so a shared_ptr must own the cast by then.
 */
#include "battle/skills/skill_base_helper.h"

#include <algorithm>
#include <limits>

#include "base/system_helper.h"
#include "base/text.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/frame/random_helper.h"
#include "battle/skills/skill_check.h"
#include "battle/skills/skill_controller.h"
#include "battle/units/buff_mgr.h"
#include "battle/units/bullet.h"
#include "battle/units/character_mgr.h"
#include "battle/units/character_state_controller.h"
#include "battle/units/damage_helper.h"
#include "battle/units/team_helper.h"
#include "data/constant.h"
#include "data/tables/battle.h"
#include "data/tables/cards.h"
#include "data/tables/general.h"
#include "data/tables/skills.h"

namespace ZQ {

namespace {

constexpr int NEVER = std::numeric_limits<int>::max();

ConditionTrigger TriggerOf(const SkillBase& skill) { return static_cast<ConditionTrigger>(skill.TriggerCondition); }

// A higher speed shortens the time before it becomes frames: 600 ms at 1.5 counts as 400 ms.
int FramesAtSpeed(int ms, FixedNum speed) { return LockStepHelper::ConvertTimeToFrame((ms / speed).NormalizeToInt()); }

}  // namespace

SkillBaseHelper::SkillBaseHelper(Character* source, Character* currentAttackTarget, const SkillBase* skillbase)
    : _source(source),
      _sourceData(source->copyCharacterData()),
      _currentAttackTarget(currentAttackTarget),
      _skillBase(skillbase) {
    // A cast without a skill ends here, with its times at 0 until the derived class sets them.
    if (!skillbase) return;
    const ConditionTrigger trigger = TriggerOf(*skillbase);
    // Skills that these triggers put in place of an attack keep its rhythm, scaled by attack
    // speed; others run at speed 1.
    const bool inPlaceOfAttack = trigger == ConditionTrigger::AtkProb || trigger == ConditionTrigger::AtkTimes;
    const FixedNum speed = inPlaceOfAttack ? _sourceData.atkSpeedRatio() : 1;
    _fireBulletFrame = FireDelay(skillbase->BulletId, speed);
    _skillActionFrame = FramesAtSpeed(skillbase->SkillActionTime, speed);
    _targetTeams = TargetTeams(skillbase->Target, source->team());
    // Making a helper also makes its follower, so a chain that comes back to itself would recurse
    // without end.
    if (SystemHelper::IsStringNullOrZero(skillbase->AddtionSkillId) || SkillCheck::LeadsToItself(*skillbase)) return;
    _addtionSkillHelper =
        SkillController::GenerateSkill(source, nullptr, SkillController::GetSkillData(skillbase->AddtionSkillId));
}

int SkillBaseHelper::FireDelay(const std::string& bulletID, FixedNum speed) {
    const SDBullet* bullet = SDBullet::GetElement(bulletID);
    // A missing bullet or a speed of zero or less yields NEVER, which also avoids dividing by
    // zero.
    return bullet && speed > 0 ? FramesAtSpeed(bullet->DelayTime, speed) : NEVER;
}

// None counts as the alliance, and a number outside the enum gives no teams at all.
BattleList<Team*> SkillBaseHelper::TargetTeams(int faction, Team* own) {
    switch (static_cast<SkillTargetFaction>(faction)) {
        case SkillTargetFaction::None:
        case SkillTargetFaction::Alliance:
            return TeamHelper::GetAllianceTeams(own);
        case SkillTargetFaction::Enemy:
            return TeamHelper::instance->GetEnemyTeams(own);
        case SkillTargetFaction::All:
            return TeamHelper::instance->teamList();
    }
    return {};
}

int SkillBaseHelper::BeginSkill() { return _skillBase ? _source->look().BeginEffects(_skillBase->SpellEffect_id) : 0; }

const std::string& SkillBaseHelper::skillAnimation() const { return _skillBase->SkillAnim; }

// Without a skill the target given by SetBulletTarget stands. Otherwise the old choice is cleared
// first, so a rule that finds nobody returns null, and whomever a rule chose must still pass
// CheckCanBeSkillHit.
Character* SkillBaseHelper::SelcetTarget() {
    if (!_skillBase) return _bulletTarget;
    _bulletTarget = nullptr;
    switch (static_cast<SkillTarget>(_skillBase->TargetSelectLogic)) {
        case SkillTarget::SelfArround:
            _bulletTarget = CharacterMgr::GetRandomCharacter(CharacterMgr::instance->GetAliveCharacterNearby(
                _source, _skillBase->ReleaseRange, _targetTeams, _skillBase->TargetType, true));
            break;
        case SkillTarget::CureentEnemy:
            if (CharacterMgr::CheckTargetAlive(_currentAttackTarget) &&
                CheckTargetCanBeSelected(_currentAttackTarget, *_skillBase))
                _bulletTarget = _currentAttackTarget;
            break;
        case SkillTarget::Self:
            _bulletTarget = _source;
            break;
        case SkillTarget::None:
            break;
    }
    if (_bulletTarget && !_bulletTarget->CheckCanBeSkillHit(*_skillBase)) _bulletTarget = nullptr;
    return _bulletTarget;
}

// An empty list admits every card. An entry of one character is compared with the card's Sex, a
// longer one with its card type; one match is enough.
bool SkillBaseHelper::CheckTargetTypeCanBeSelected(const List<std::string>& cardTypes, const Character* target) {
    return cardTypes.empty() || std::ranges::any_of(cardTypes, [target](const std::string& type) {
               return type == (type.size() > 1 ? target->cardType() : Str(target->heroCarData().Sex));
           });
}

bool SkillBaseHelper::CheckTargetCanBeSelected(const Character* target, const SkillBase& skillbase) {
    return CheckTargetTypeCanBeSelected(skillbase.TargetType, target) &&
           (skillbase.TargetSpecies.empty() || skillbase.TargetSpecies == target->speciesType());
}

// With a delay of 2 the calls see 2, 1 and 0; the third pays and fires, and from -1 on only the
// count goes down. If the target dies meanwhile, FireBulletFailed runs and no cost is paid.
void SkillBaseHelper::Update() {
    if (_fireBulletFrame >= 0) {
        if (!CharacterMgr::CheckTargetAlive(_bulletTarget)) {
            FireBulletFailed();
        } else if (_fireBulletFrame == 0) {
            DoSkillCost();
            FireBullet(_bulletTarget);
        }
    }
    --_fireBulletFrame;
}

void SkillBaseHelper::FireBulletFailed() {
    CharacterStateController& states = *_source->stateController();
    // A pending death must not be replaced by the attack state.
    if (!states.isNextStateDead()) states.SetNextState(StateType::Attack);
}

void SkillBaseHelper::DoSkillCost() {
    if (_skillBase && _skillBase->MagicCost > 0) _source->CostMP(_skillBase->MagicCost);
}

void SkillBaseHelper::FireBulletDelay(Character* bulletTarget) {
    _bulletTarget = bulletTarget;
    if (_fireBulletFrame == NEVER) return;
    LockStepHelper::RegisterTimeAction(_fireBulletFrame,
                                       Callback::To<&SkillBaseHelper::FireBulletDiretly>(shared_from_this()));
}

void SkillBaseHelper::FireBulletDiretly() {
    // A skill triggered by death may fire at a unit that no longer lives, such as its own dying
    // caster.
    if (!CharacterMgr::CheckTargetAlive(_bulletTarget) && TriggerOf(*_skillBase) != ConditionTrigger::Dead) return;
    DoSkillCost();
    Shoot(_bulletTarget, _skillBase->BulletId, _source->pos());
}

void SkillBaseHelper::FireBullet(Character* bulletTarget) { FireBullet(bulletTarget, _skillBase->BulletId); }

void SkillBaseHelper::FireBullet(Character* bulletTarget, const FixedVector3& startPos) {
    _bulletTarget = bulletTarget;
    if (bulletTarget) Shoot(bulletTarget, _skillBase->BulletId, startPos);
}

void SkillBaseHelper::FireBullet(Character* bulletTarget, const std::string& bulletID) {
    _bulletTarget = bulletTarget;
    if (bulletTarget) Shoot(bulletTarget, bulletID, _source->pos());
}

void SkillBaseHelper::Shoot(Character* target, const std::string& bulletID, const FixedVector3& startPos) {
    // The bullet keeps the cast alive until it arrives, even when the caster's state has let go of
    // it.
    if (const auto bullet = BulletFactory::CreateBullet(bulletID, target, startPos))
        bullet->OnBulletHit = shared_from_this();
}

void SkillBaseHelper::OnBulletHit(Bullet& bullet) {
    Character* target = bullet.target();
    // One roll on the bullet's own target decides for all units; a miss ends the hit, area
    // included.
    if (!CheckAttackCanHit(target)) return ShowMiss();
    if (bullet.moveLine()) {
        for (Character* unit : bullet.lineTargets)
            if (std::ranges::find(_targetTeams, unit->team()) != _targetTeams.end() &&
                unit->CheckCanBeSkillHit(*_skillBase))
                DoSkill(unit);
    } else if (_skillBase->TargetRange > 0 &&
               static_cast<SkillTargetFaction>(_skillBase->Target) != SkillTargetFaction::None) {
        auto units =
            CharacterMgr::instance->GetAliveCharacterNearby(bullet.pos(), _skillBase->TargetRange, _targetTeams);
        // Seven units and a TargetCount of 3 give 7 - 3 = 4, so the first four go and the last
        // three stay; a count of zero or less leaves none.
        const int tooMany = std::max(static_cast<int>(units.size()) - std::max(_skillBase->TargetCount, 0), 0);
        units.erase(units.begin(), units.begin() + tooMany);
        FightCommonMgr::instance->view().PlayEffect(_skillBase->RegionEffectId, bullet.pos());
        DoSkillRange(units);
    } else if (target && target->CheckCanBeSkillHit(*_skillBase)) {
        DoSkill(target);
        DoAdditionalSkill(target);
    }
}

void SkillBaseHelper::DoSkillRange(const BattleList<Character*>& targets) {
    for (Character* unit : targets) {
        // The area search was given only range and teams, so type and species are tested here,
        // after the cut: a unit refused now has still used up a place.
        if (!CheckTargetCanBeSelected(unit, *_skillBase) || !unit->CheckCanBeSkillHit(*_skillBase)) continue;
        DoSkill(unit);
        DoAdditionalSkill(unit);
    }
}

void SkillBaseHelper::DoSkill(Character* target) { PlayTargetEffect(target); }

void SkillBaseHelper::DoAdditionalSkill(Character* target) {
    // Runs the follower's effect directly, with no bullet, cost or hit roll of its own.
    if (_addtionSkillHelper) _addtionSkillHelper->DoSkill(target);
}

bool SkillBaseHelper::CheckLivingTarget(const Character* target) const {
    return CharacterMgr::CheckTargetAlive(target) || CheckIsTriggerConditionDeath(target);
}

bool SkillBaseHelper::CheckIsTriggerConditionDeath(const Character* target) const {
    return target == _source && TriggerOf(*_skillBase) == ConditionTrigger::Dead;
}

bool SkillBaseHelper::CheckAttackCanHit(const Character* target) const {
    if (_skillBase && _skillBase->CanDodge == 0) return true;
    if (_sourceData.hitRatio() > 1) return true;
    if (!target) return false;
    // The early returns above draw no number. With a hit ratio of 0.9 and a dodge ratio of 0.2 the
    // limit is 0.72, so a draw of 71 hits and 72 misses.
    const FixedNum draw(RandomHelper::RandomBattleInt(0, 99), FixedNumRatio::Percentage);
    return draw < _sourceData.hitRatio() * (1 - target->dodgeRatio());
}

void SkillBaseHelper::ShowMiss() const {
    if (!_source->isDead()) _source->PlayUIEffect(SDConstant::GetValue(Constant::MISS_EFFECT_ID), "");
}

void SkillBaseHelper::PlayTargetEffect(Character* target) const {
    target->look().PlayEffect(_skillBase->TargetEffectId);
}

void SkillBaseHelper::AddBuff(Character* target) const {
    BuffMgr::instance->AddBuff(target, BuffMgr::instance->GenerateBuff(target, *_skillBase, _source));
}

FixedNum SkillBaseHelper::AttackDamage(Character* target, FixedNum share) const {
    // The share is applied before absorption, so shields meet the scaled amount.
    const FixedNum damage = share * DamageHelper::CalculateAttackDamage(_sourceData, target);
    return AfterAbsorb(damage, _sourceData.atkType(), target);
}

FixedNum SkillBaseHelper::ExtraDamage(int value, AtkType type, Character* target) {
    return AfterAbsorb(DamageHelper::CalculateExtraDamage(value, type, target), type, target);
}

FixedNum SkillBaseHelper::AttackAndExtraDamage(int value, AtkType type, Character* target) const {
    const FixedNum attack = AttackDamage(target);
    const FixedNum extra = DamageHelper::CalculateExtraDamage(value, type, target);
    return AfterAbsorb(attack + extra, type, target);
}

FixedNum SkillBaseHelper::AfterAbsorb(FixedNum damage, AtkType type, Character* target) {
    // AbsorbDamage returns the part taken: 100 with 30 absorbed leaves 70.
    return damage - DamageHelper::AbsorbDamage(damage, type, target);
}

}  // namespace ZQ
