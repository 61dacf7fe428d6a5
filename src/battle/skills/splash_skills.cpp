/*
 * Carries out two skills that reach beyond their first target. One strikes the target and then
 * random units near it. The other hits or heals a unit and jumps on to the next, weaker each time.
 * The jumping cast keeps its count, its strength and its last unit in itself, so one object serves
 * the whole chain and cannot be shared between chains.
 */
#include "battle/skills/splash_skills.h"

#include "battle/match/battle_report_mgr.h"
#include "battle/match/player.h"
#include "battle/units/character_mgr.h"
#include "battle/units/damage_helper.h"
#include "battle/units/team_helper.h"
#include "data/tables/skills.h"

namespace ZQ {

using enum FixedNumRatio;

void SkillSputterHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    PlayTargetEffect(target);
    const AtkType type = AtkTypeFromName(_record.DamageType);
    const FixedNum onTarget = AttackAndExtraDamage(_record.DamageValue, type, target);
    DamageHelper::DoDamage(_sourceData, target, onTarget, true);

    const auto around = CharacterMgr::instance->GetAliveCharacterNearby(
        target, _record.SputterRange, TeamHelper::GetAllianceTeams(target->team()), false);
    for (Character* victim : CharacterMgr::GetRandomCharacter(around, _record.MaxEnemyCount)) {
        // Those around the target take the extra damage plus a share of the attack: an
        // AttackDamagePercent of 50 adds half of it.
        FixedNum damage = ExtraDamage(_record.DamageValue, type, victim);
        damage += AttackDamage(victim, {_record.AttackDamagePercent, Percentage});
        DamageHelper::DoDamage(_sourceData, victim, damage, true);
    }
}

// The heal is copied because each jump weakens it while the record stays as it is. The first
// lightning starts at the caster.
SkillEjectHelper::SkillEjectHelper(Character* source, Character* target, const SkillBase* skillbase)
    : SkillKindHelper(source, target, skillbase), _healVal(_record.HealValue), lastCharacter(source) {}

void SkillEjectHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    PlayTargetEffect(target);
    if (!_record.LightningEffect.empty()) lastCharacter->look().Lightning(*target, _record.LightningEffect);
    if (heals()) {
        BattleReportMgr::instance->RecvCharacterHeal(_source->owner()->numberID(), _source->GetSourceCardID(),
                                                     _healVal);
        target->HealHp(_healVal);
    } else {
        const FixedNum damage = AttackAndExtraDamage(_record.DamageValue, AtkTypeFromName(_record.DamageType), target);
        DamageHelper::DoDamage(_sourceData, target, damage, true);
    }
    // Counted from 0, an EjectorTimes of 2 allows two jumps and so three units reached.
    if (_skillEjectCnt >= _record.EjectorTimes) return;
    ++_skillEjectCnt;
    Jump(target);
}

void SkillEjectHelper::Jump(Character* from) {
    auto around = CharacterMgr::instance->GetAliveCharacterNearby(
        from, _record.EjectorRange, TeamHelper::GetAllianceTeams(from->team()), _record.TargetType, false);
    // Units at full health are no goal for a heal; if no others are near, the chain ends.
    if (heals()) std::erase_if(around, [](const Character* unit) { return unit->hp() == unit->hpMax(); });
    Character* next = CharacterMgr::GetRandomCharacter(around);

    // A DamageDamping of 20 leaves 0.8 for each jump: a heal of 100 becomes 80, then 64.
    const FixedNum weaker = 1 - FixedNum(_record.DamageDamping, Percentage);
    if (heals())
        _healVal *= weaker;
    else
        _sourceData.ChangeAtkByPercent(weaker);
    if (!next) return;
    // Set before the shot, so that the next lightning starts at the unit just reached.
    lastCharacter = from;
    FireBullet(next, from->pos());
}

// Asks the record and not _healVal, so weakening cannot turn a heal into an attack midway.
bool SkillEjectHelper::heals() const { return _record.HealValue != 0; }

}  // namespace ZQ
