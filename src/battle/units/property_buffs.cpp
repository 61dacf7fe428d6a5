/*
 * Changes a unit's values for as long as a buff lasts. Both buff classes run one change function
 * with sign 1 in OnBuffAdd and with sign -1 in OnBuffRemove, so whatever is added there must also
 * be undone by the negative sign. Their updates hand the row's recovery and damage figures to
 * BuffReportHelper, together with the card and number of the source.
 */
#include "battle/units/property_buffs.h"

#include "battle/units/buff_report_helper.h"
#include "battle/units/change_properties.h"
#include "data/tables/skills.h"

namespace ZQ {

namespace {

template <class Record>
void ReportProperties(Character* unit, const Record& record, const std::string& cardID, int numberID) {
    // The three checks are independent: a row with both a flat and a percent recovery makes two
    // calls per update, a row of zeros none.
    if (record.HpRecoveryValue != 0) BuffReportHelper::SetSkillHealVal(record.HpRecoveryValue, unit, cardID, numberID);
    if (record.HpRecoveryPercent != 0)
        BuffReportHelper::SetSkillHealValPercent(record.HpRecoveryPercent, unit, cardID, numberID);
    if (record.SkillDamagePerSecond != 0)
        BuffReportHelper::SetSkillDamagePerSecond(record.SkillDamagePerSecond, unit, cardID, numberID);
}

// An aura row has two values beyond the shared set. A MagicReduceRate of 20 goes in as 20 percent
// and comes out as -20 percent.
void ChangeAuraProperties(Character& unit, const SkillAura& record, int sign) {
    ChangeProperties(unit, record, sign);
    unit.ChangeMagicReduceRate(FixedNum(sign * record.MagicReduceRate, FixedNumRatio::Percentage));
    unit.ChangeMpRecovery(sign * record.ManaRecoveryValue);
}

}  // namespace

// The cast is unchecked, so the caller must pass a SkillProperty row. The buff keeps a reference
// to it, so the row must outlive the buff.
ChangePropertyBuff::ChangePropertyBuff(const SkillBase& skillBase, Character* owner, Character* source)
    : Buff(skillBase, owner, source), _skillProperty(static_cast<const SkillProperty&>(skillBase)) {
    SetBuffEffectTypeAndDisperseable(_skillProperty.BuffEffectType, _skillProperty.diperseable);
    // Exactly 1 allows overlay; another number counts as no.
    SetOverlay(_skillProperty.CanOverlay == 1);
    Init(_skillProperty.AddBuffId, _skillProperty.ContinueTime, _skillProperty.ContinueAttackTimes);
}

void ChangePropertyBuff::OnBuffAdd() {
    ChangeProperties(*_character, _skillProperty, 1);
    Buff::OnBuffAdd();
}

void ChangePropertyBuff::OnBuffRemove() {
    // Reads the row again instead of a saved amount, so the row must not change while the buff is
    // on.
    ChangeProperties(*_character, _skillProperty, -1);
    Buff::OnBuffRemove();
}

void ChangePropertyBuff::OnBuffUpdate() {
    ReportProperties(_character, _skillProperty, _sourceRootCardID, _sourceNumberID);
}

AuraBuff::AuraBuff(const SkillBase& skillBase, Character* owner, Character* source)
    : Buff(skillBase, owner, source), _skillAura(static_cast<const SkillAura&>(skillBase)) {
    SetBuffEffectTypeAndDisperseable(_skillAura.BuffEffectType, _skillAura.diperseable);
    // No length is read from the row: -1 stands where ChangePropertyBuff passes its time and its
    // number of attacks.
    Init(_skillAura.AddBuffId, -1, -1);
}

void AuraBuff::OnBuffAdd() {
    ChangeAuraProperties(*_character, _skillAura, 1);
    Buff::OnBuffAdd();
}

void AuraBuff::OnBuffRemove() {
    ChangeAuraProperties(*_character, _skillAura, -1);
    Buff::OnBuffRemove();
}

void AuraBuff::OnBuffUpdate() { ReportProperties(_character, _skillAura, _sourceRootCardID, _sourceNumberID); }

}  // namespace ZQ
