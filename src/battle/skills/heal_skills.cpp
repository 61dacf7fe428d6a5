/*
 * Applies healing at once, or a buff that acts over time. The heal reports its amount to the
 * battle report under the source's player and card. The others hand their work to AddBuff, and the
 * dot skill may first create a unit to carry the buff.
 */
#include "battle/skills/heal_skills.h"

#include "battle/frame/fight_common_mgr.h"
#include "battle/match/battle_report_mgr.h"
#include "battle/match/player.h"
#include "battle/units/character_mgr.h"
#include "data/tables/battle.h"
#include "data/tables/cards.h"
#include "data/tables/skills.h"

namespace ZQ {

void SkillHealHelper::DoSkill(Character* target) {
    if (CheckLivingTarget(target)) {
        // HealValue 50 and 10 percent of 800 full health make 130. The report below gets this same
        // amount, whatever the target was lacking.
        const FixedNum heal =
            _record.HealValue + FixedNum(_record.HealPercent, FixedNumRatio::Percentage) * target->hpMax();
        target->HealHp(heal);
        BattleReportMgr::instance->RecvCharacterHeal(_source->owner()->numberID(), _source->GetSourceCardID(), heal);
    }
    // Stands outside the check, so the effect plays even if nobody was healed.
    PlayTargetEffect(target);
}

void SkillHPPercentHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    PlayTargetEffect(target);
    AddBuff(target);
}

void SkillDamagePerSecondHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    AddBuff(target);
    PlayTargetEffect(target);
}

void SkillDotHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    PlayTargetEffect(target);
    // With 1 the buff goes to a new unit on the target's cell, owned by the source's player, and
    // not to the target itself. If that unit cannot be created, no buff is given.
    if (_record.CreateVirtualRole != 1) return AddBuff(target);
    const SDCard* carrierCard = SDCard::GetElement(FightCommonMgr::instance->sdBattle()->SubstrateId);
    Character* carrier = CharacterMgr::instance->CreateCharacter(_source->owner(), target->curNode, carrierCard);
    if (!carrier) return;
    carrier->SetSkillCardOwner(_source->GetSourceCardID());
    AddBuff(carrier);
}

}  // namespace ZQ
