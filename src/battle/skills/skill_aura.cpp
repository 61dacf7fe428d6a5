/*
 * Keeps area buffs that follow their owner. A cast adds an entity to the list shared by the
 * battle; each unit's controller then compares its unit with that list every frame, drops auras
 * that no longer reach it and takes new ones, one per group. The shared flag and timeOver list
 * make the first Update of a frame collect expired auras and the first LateUpdate remove them. All
 * units must therefore finish Update before any runs LateUpdate, or some would keep an expired
 * aura.
 */
#include "battle/skills/skill_aura.h"

#include <algorithm>
#include <limits>

#include "battle/frame/lock_step_helper.h"
#include "battle/skills/skill_controller.h"
#include "battle/units/buff_mgr.h"
#include "battle/units/character_mgr.h"
#include "data/tables/skills.h"

namespace ZQ {

namespace {

template <class List, class Value>
bool Contains(const List& list, const Value& value) {
    return std::ranges::find(list, value) != list.end();
}

}  // namespace

// A ContinueTime of 0 gives the largest int, which no frame count exceeds. Otherwise the last
// frame still counts: with 30 frames from frame 100, CheckIsTimeOver is false at 130 and true at
// 131.
SkillAuraEntity::SkillAuraEntity(Character* owner, const SkillAura& skillAura)
    : _owner(owner),
      _skillAura(skillAura),
      _lastFrame(skillAura.ContinueTime == 0 ? std::numeric_limits<int>::max()
                                             : LockStepHelper::ConvertTimeToFrame(skillAura.ContinueTime)),
      _startFrame(LockStepHelper::curFrame()) {
    // TargetTeams reads None as the alliance; an aura with None keeps an empty list instead and so
    // reaches nobody.
    if (static_cast<SkillTargetFaction>(skillAura.Target) != SkillTargetFaction::None)
        _targetTeams = SkillBaseHelper::TargetTeams(skillAura.Target, owner->team());
}

// Comparing squares avoids a root, and the edge lies outside: at range 5, a squared distance of 25
// fails.
bool SkillAuraEntity::CheckSkillAuraInflunceCharacter(Character* target) const {
    return CharacterMgr::CheckTargetAlive(_owner) && Contains(_targetTeams, target->team()) &&
           _owner->pos().SqrDistance(target->pos()) < _skillAura.InfluenceRange * _skillAura.InfluenceRange &&
           target->CheckCanBeSkillHit(_skillAura) && SkillBaseHelper::CheckTargetCanBeSelected(target, _skillAura);
}

bool SkillAuraEntity::CheckSkillAuraReplace(const SkillAuraEntity& other) const {
    return other._skillAura.Priority < _skillAura.Priority;
}

void SkillAuraEntity::DoAuraEffect(Character* target) const {
    const SkillBase* skill =
        _skillAura.ExtraSkill.empty() ? &_skillAura : SkillController::GetSkillData(_skillAura.ExtraSkill);
    if (skill) BuffMgr::instance->AddBuff(target, BuffMgr::instance->GenerateBuff(target, *skill, _owner));
}

// Must pick the id by the same rule as DoAuraEffect, or the buff given there would not be found
// here.
void SkillAuraEntity::RemoveAuraEffect(Character* target) const {
    const std::string& skill = _skillAura.ExtraSkill.empty() ? _skillAura.Id : _skillAura.ExtraSkill;
    if (const auto buff = BuffMgr::GetCharacterBuff(target, skill)) buff->OnBuffRemove();
}

void SkillAuraController::GenerateAura(const SkillAura& skillAura) {
    LiveAuras::instance->entities.push_back(MakeInBattle<SkillAuraEntity>(_owner, skillAura));
}

void SkillAuraController::Update(int frame) {
    LiveAuras& live = *LiveAuras::instance;
    if (live.isFirsteUpdate)
        std::ranges::copy_if(live.entities, std::back_inserter(live.timeOver),
                             [frame](const Entity& aura) { return aura->CheckIsTimeOver(frame); });
    live.isFirsteUpdate = false;

    // Collected first, since RemoveInfluencedAura erases from the very list being searched.
    BattleList<Entity> lost;
    std::ranges::copy_if(_influencedSkillAura, std::back_inserter(lost), [&](const Entity& aura) {
        return !aura->CheckSkillAuraInflunceCharacter(_owner) || Contains(live.timeOver, aura);
    });
    for (const Entity& aura : lost) RemoveInfluencedAura(aura);

    for (const Entity& aura : live.entities) {
        if (Contains(live.timeOver, aura)) continue;
        const Entity current = CurrentOfGroup(aura->skillAura().GroupId);
        // With a current priority of 2, an aura with 1 takes its place; another 2 does not.
        if (current && !current->CheckSkillAuraReplace(*aura)) continue;
        if (!aura->CheckSkillAuraInflunceCharacter(_owner)) continue;
        // The old one goes first: both may name the same ExtraSkill, and the removal looks a buff
        // up by that id.
        if (current) RemoveInfluencedAura(current);
        AddInfluencedAura(aura);
    }
}

// The first unit of a frame that comes here takes the expired ones off the battle's list.
void SkillAuraController::LateUpdate() {
    LiveAuras& live = *LiveAuras::instance;
    if (live.isFirsteUpdate) return;
    live.isFirsteUpdate = true;
    std::erase_if(live.entities, [&live](const Entity& aura) { return Contains(live.timeOver, aura); });
    live.timeOver.clear();
}

// No buff is taken off here, and units under this one's aura hold the entity until their own
// Update lets it go.
void SkillAuraController::Clear() {
    _influencedSkillAura.clear();
    auto& entities = LiveAuras::instance->entities;
    const auto own = std::ranges::find(entities, _owner, &SkillAuraEntity::owner);
    if (own != entities.end()) entities.erase(own);
}

void SkillAuraController::AddInfluencedAura(const Entity& entity) {
    entity->DoAuraEffect(_owner);
    _influencedSkillAura.push_back(entity);
}

// The argument must be a copy, not an element of _influencedSkillAura: erase would change what the
// reference names before RemoveAuraEffect uses it.
void SkillAuraController::RemoveInfluencedAura(const Entity& entity) {
    std::erase(_influencedSkillAura, entity);
    entity->RemoveAuraEffect(_owner);
}

SkillAuraController::Entity SkillAuraController::CurrentOfGroup(const std::optional<std::string>& groupID) const {
    // Two empty optionals are equal, so auras without a group count as one group.
    const auto found = std::ranges::find(
        _influencedSkillAura, groupID, [](const Entity& aura) -> const auto& { return aura->skillAura().GroupId; });
    return found != _influencedSkillAura.end() ? *found : nullptr;
}

SkillAuraHelper::SkillAuraHelper(Character* source, Character* target, const SkillBase* skillbase)
    : SkillKindHelper(source, target, skillbase) {
    BuffMgr::instance->AddBuff(source, MakeInBattle<EmptyBuff>(_record.AuraEffectBuffId, _record.ContinueTime, source));
}

void SkillAuraHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    PlayTargetEffect(target);
    // The centre is the caster; the target only shows the effect.
    _source->skillAuraController()->GenerateAura(_record);
}

}  // namespace ZQ
