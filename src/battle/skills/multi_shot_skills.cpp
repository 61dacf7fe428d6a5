/*
 * Spreads one cast over several bullets, each of which comes back to the cast's OnBulletHit and
 * from there to DoSkill. One kind fires a second bullet at the same target after a delay; the
 * other fires at once at several units around the target. The bullets hold the same cast, so they
 * share its snapshot of the caster.
 */
#include "battle/skills/multi_shot_skills.h"

#include <algorithm>

#include "battle/frame/lock_step_helper.h"
#include "battle/units/character_mgr.h"
#include "battle/units/damage_helper.h"
#include "battle/units/team_helper.h"
#include "data/tables/skills.h"

namespace ZQ {

namespace {

// Nearest first. Distances less than one apart count as equal, and such an order has no single result: all clients must
// sort in this very way.
void SortByDistance(BattleList<Character*>& units, const FixedVector3& from) {
    const auto nearer = [&from](const Character* a, const Character* b) {
        return (a->pos().SqrDistance(from) - b->pos().SqrDistance(from)).NormalizeToInt() < 0;
    };
    // An insertion sort, since std::sort needs equality to carry over from pair to pair and this
    // order breaks that. Squared distances 5.0, 4.4, 3.8 stay as they are, each less than one from
    // its neighbour, while 5.0, 3.8, 4.4 becomes 3.8, 5.0, 4.4.
    for (auto next = units.begin(); next != units.end(); ++next) {
        auto place = next;
        while (place != units.begin() && nearer(*next, place[-1])) --place;
        std::rotate(place, next, next + 1);
    }
}

}  // namespace

void SkillMultiAttackHelper::FireBullet(Character* bulletTarget) {
    SkillBaseHelper::FireBullet(bulletTarget);
    // The timer holds the cast through shared_from_this, so it lives until the second shot.
    LockStepHelper::RegisterTimeAction(LockStepHelper::ConvertTimeToFrame(_record.ExtralBulletTime),
                                       Callback::To<&SkillMultiAttackHelper::FireNextBullet>(shared_from_this()));
}

void SkillMultiAttackHelper::FireNextBullet() {
    // The overload with a bullet id is not virtual and registers nothing; the one-argument call
    // would start the timer again.
    if (CharacterMgr::CheckTargetAlive(_source)) FireBullet(_bulletTarget, _record.ExtralBulletID);
}

void SkillMultiAttackHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    const FixedNum damage = AttackDamage(target);
    DamageHelper::DoDamage(_sourceData, target, damage, true);
    PlayTargetEffect(target);
}

void SkillDivideHelper::FireBullet(Character* bulletCharacter) {
    if (!bulletCharacter) return;
    auto targets = CharacterMgr::instance->GetAliveCharacterNearby(
        bulletCharacter, _record.DivideRange, TeamHelper::GetAllianceTeams(bulletCharacter->team()), true);
    SortByDistance(targets, _source->pos());
    // Clamping to the size keeps resize from adding null units. The cut comes before the next
    // filter: of five units with a maximum of three, one that cannot be hit among the nearest
    // three leaves two bullets.
    targets.resize(std::clamp(_record.MaxEnemyCount, 0, static_cast<int>(targets.size())));
    std::erase_if(targets, [this](const Character* unit) { return !unit->CheckCanBeSkillHit(_record); });
    for (Character* unit : targets) Shoot(unit, _record.BulletId, _source->pos());
    if (_record.LightningEffect.empty()) return;
    for (const Character* unit : targets) _source->look().Lightning(*unit, _record.LightningEffect);
}

void SkillDivideHelper::DoSkill(Character* target) {
    if (!CharacterMgr::CheckTargetAlive(target)) return;
    PlayTargetEffect(target);
    if (_record.ExtraDamage < 1) return;
    const FixedNum damage = ExtraDamage(_record.ExtraDamage, AtkTypeFromName(_record.DamageType), target);
    DamageHelper::DoDamage(_sourceData, target, damage, true);
}

}  // namespace ZQ
