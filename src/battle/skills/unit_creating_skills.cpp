/*
 * Creates temporary units through CharacterMgr::Summon, with the caster as summoner and a lifetime
 * converted to frames. Summoning places a given card in front of the caster, the phantom skill
 * copies a living target, and rebirth copies a dead one after a delay. The two copying skills then
 * adjust the new unit: no mana, a phantom mark and effects from the row. Rebirth works in two
 * steps, and the body has to stay until the second.
 */
#include "battle/skills/unit_creating_skills.h"

#include "battle/frame/lock_step_helper.h"
#include "battle/frame/path_helper.h"
#include "battle/units/character_mgr.h"
#include "data/tables/cards.h"
#include "data/tables/skills.h"

namespace ZQ {

using enum FixedNumRatio;

void SkillSummonHelper::DoSkill(Character* target) {
    const auto& times = _source->summonCharacterTimes();
    const auto summoned = times.find(_record.SummonCardId);
    // A MaxSummonTimes of -1 means no limit. With 2, a recorded count of 2 ends the skill before
    // any effect plays.
    if (_record.MaxSummonTimes != -1 && summoned != times.end() && summoned->second >= _record.MaxSummonTimes) return;
    if (!CheckLivingTarget(target)) return;
    PlayTargetEffect(target);
    AStarNode* node = PathHelper::GetAstarNode(_source->forward * _record.ForwardDistance + _source->pos());
    // No node lies at the point ahead, so the units appear where the caster stands.
    if (!node) node = _source->curNode;
    const SDCard* card = SDCard::GetElement(_record.SummonCardId);
    const int existTime = LockStepHelper::ConvertTimeToFrame(_record.ContinueTime);
    for (int i = 0; i < _record.SummonCount; ++i) CharacterMgr::instance->Summon(_source, node, card, existTime);
    // Recorded once for each cast, however many units SummonCount asked for.
    _source->AddSummonCharacter(_record.SummonCardId);
}

void SkillPhantomHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    PlayTargetEffect(target);
    // Looked up once: every copy is summoned at the same node.
    AStarNode* node = PathHelper::GetAstarNode(target->pos());
    const int existTime = LockStepHelper::ConvertTimeToFrame(_record.ContinueTime);
    for (int i = 0; i < _record.PhantomCount; ++i) {
        Character* copy = CharacterMgr::instance->Summon(_source, node, &target->cardData(), existTime);
        if (!copy) return;  // no room for the others either
        copy->SetHp(_source->hp());
        if (_record.Invincible == 1) copy->SetInvincible(true);
        copy->SetMpMax(0);
        copy->SetPhantom();
        copy->phantomDeadEffect = _record.DeathEffect;
        copy->ChangeDamageFinalRatio({_record.AttackPercent, Percentage});
        copy->ChangeDamageExtraRatio({_record.HitPercent, Percentage});
        copy->look().PlayEffect(_record.BirthEffect);
        copy->SetColor({0.36f, 0.43f, 0.99f, 0.5f});
    }
}

void SkillRebirthHelper::DoSkill(Character* dead) {
    if (!dead->isDead()) return;  // the row has another trigger than death
    // Kept in the member because the delayed step takes no arguments.
    target = dead;
    PlayTargetEffect(target);
    // The table value is in thousandths: 1500 becomes 1.5. The callback gets a shared pointer
    // rather than a bare this, as it runs after this call has returned.
    LockStepHelper::RegisterTimeAction(FixedNum(_record.DelayTime, Permill),
                                       Callback::To<&SkillRebirthHelper::DoSkillDelay>(shared_from_this()));
}

void SkillRebirthHelper::DoSkillDelay() {
    const int existTime = LockStepHelper::ConvertTimeToFrame(_record.ContinueTime);
    Character* copy = CharacterMgr::instance->Summon(_source, PathHelper::GetAstarNode(target->pos()),
                                                     &target->cardData(), existTime);
    if (copy) {
        copy->SetMpMax(0);
        copy->look().PlayEffect(_record.RebornEffectID);
        copy->SetInvincible(_record.Invincible == 1);
        copy->SetPhantom();
        copy->phantomDeadEffect = _record.DeathEffectID;
        if (_record.Invincible == 1) {
            copy->SetColor({0.94f, 0.37f, 0.49f, 1});
            copy->DestroyHpBar();
        }
    }
    // Must come last, since the position and card are read from the body above. It also happens
    // when no copy could be made.
    CharacterMgr::instance->RemoveDeadCharacter(target);
}

}  // namespace ZQ
