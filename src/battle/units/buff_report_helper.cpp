/*
 * Turns the effect per second of a buff into amounts for the battle statistics, without touching
 * the unit's hit points. Each public method can be called in every frame: it does nothing outside
 * the report frames, and in one it works out the share for the whole span since the last. Heals
 * and damage then go to BattleReportMgr under the card and player number of the source.
 */
#include "battle/units/buff_report_helper.h"

#include "battle/frame/lock_step_helper.h"
#include "battle/match/battle_report_mgr.h"
#include "battle/match/player.h"
#include "battle/units/character.h"
#include "battle/units/damage_helper.h"

namespace ZQ {

namespace {

constexpr int refreshFrame = 4;
// The part of a second that one report stands for: at 20 frames a second it would be 4 / 20 = 0.2,
// so 50 per second is reported as 10 each time. It must follow refreshFrame, or the sums drift
// from the rate.
constexpr FixedNum ratio = refreshFrame / FixedNum(LockStepHelper::frameEachSecond());

bool IsReportFrame() { return LockStepHelper::curFrame() % refreshFrame == 0; }

// Damage is booked twice, as dealt by the source and as taken by the unit's owner and card.
void ReportDamage(FixedNum amount, Character* character, const std::string& sourceCardID, int sourceNumberID) {
    BattleReportMgr& report = *BattleReportMgr::instance;
    report.RecvCharacterDoDamage(sourceNumberID, sourceCardID, amount);
    report.RecvCharacterBeHit(character->owner()->numberID(), character->GetSourceCardID(), amount);
}

void ReportHeal(FixedNum amount, Character* character, const std::string& sourceCardID, int sourceNumberID) {
    // A unit with full hit points gives no credit for healing.
    if (amount > 0 && character->hp() < character->hpMax())
        BattleReportMgr::instance->RecvCharacterHeal(sourceNumberID, sourceCardID, amount);
    // A negative heal counts as damage with its sign turned: -30 is reported as 30. Zero reports
    // nothing.
    if (amount < 0 && character->hp() > 0) ReportDamage(-amount, character, sourceCardID, sourceNumberID);
}

}  // namespace

void BuffReportHelper::SetSkillHealVal(int skillHealVal, Character* character, const std::string& sourceCardID,
                                       int sourceNumberID) {
    if (!IsReportFrame()) return;
    ReportHeal(HealHelper::CalculateHeal(skillHealVal, ratio), character, sourceCardID, sourceNumberID);
}

void BuffReportHelper::SetSkillHealValPercent(int skillHealValPercent, Character* character,
                                              const std::string& sourceCardID, int sourceNumberID) {
    if (!IsReportFrame()) return;
    ReportHeal(HealHelper::CalculateHealByPercent(skillHealValPercent, character->hpMax(), ratio), character,
               sourceCardID, sourceNumberID);
}

void BuffReportHelper::SetSkillDamagePerSecond(int skillDamagePerSecond, Character* character,
                                               const std::string& sourceCardID, int sourceNumberID) {
    if (!IsReportFrame()) return;
    // The unit's magicReduceRatio goes into the calculation, which the two heal methods do
    // without.
    ReportDamage(DamageHelper::CalculateSkillDamagePerSecond(skillDamagePerSecond, ratio,
                                                             character->characterData().magicReduceRatio()),
                 character, sourceCardID, sourceNumberID);
}

}  // namespace ZQ
