/*
 * Keeps a unit's health, mana and fighting values and moves them through hits, healing and
 * regeneration. Init fills them from the card's hero row, and SetTalentProperty can then replace
 * some of them. Update applies the per-second values in steps. Death is reported to the unit from
 * two places, RemoveHp and UpdateHP.
 */
#include "battle/units/character_data.h"

#include <algorithm>

#include "battle/frame/lock_step_helper.h"
#include "battle/match/player.h"
#include "battle/units/character_mgr.h"
#include "battle/units/damage_helper.h"
#include "data/tables/cards.h"

namespace ZQ {

// Starts from a fresh object, so no modifier of an earlier use survives. The card must have a hero
// row, and the unit its owner, which SetRootCard reads.
void CharacterData::Init(const SDCard& card, Character* charcter) {
    *this = CharacterData();
    _sdHeroCard = SDHeroCard::GetElement(card.Id);
    _character = charcter;
    _hp = _hpMax = _sdHeroCard->HpFull;
    _atk = _sdHeroCard->AttackBase;
    _def = _sdHeroCard->ArmorValue;
    _moveSpeed = _sdHeroCard->WalkSpeed;
    _armorType = ArmorTypeFromName(_sdHeroCard->ArmorType);
    _atkType = AtkTypeFromName(_sdHeroCard->AttackType);
    _atkDistance = _sdHeroCard->AttackDistance;
    _mpRecovery = _sdHeroCard->ManaRecoveryRate;
    _mp = _mpMax = _sdHeroCard->ManaFull;
    SetRootCard();
}

// Replaces these values instead of adding to them, so earlier changes to them are lost, and
// refills health.
void CharacterData::SetTalentProperty(const TalentProperty& property) {
    _hp = _hpMax = property.hpMax;
    _mpRecovery = property.mpRecovery;
    _hpRecoveryVal = property.hpRecovery;
    _atk = property.atk;
    _def = property.def;
    _atkSpeedRatio = property.atkSpeedRatio;
    _dodgeRatio = property.dodgeRatio;
    _atkDistance = property.atkDisatance;
}

void CharacterData::SetRootCard() {
    if (!_character) return;
    _rootCardID = _character->GetSourceCardID();
    _numberID = _character->owner()->numberID();
}

void CharacterData::RemoveHp(FixedNum val) {
    if (_hp < 0) return;
    _hpChanged = true;
    _hp -= val;
    // With 10 points, a hit of 9.8 leaves 0.2, which is less than one point and kills.
    if (_hp.Normalize() > 0) return;
    _hp = 0;
    _character->DeadBecauseOfHp();
}

void CharacterData::AddHP(FixedNum val) {
    if (val < 0) return;
    _hpChanged = true;
    _hp = std::min(_hp + val, _hpMax);
}

void CharacterData::AddMP(int val) { _mp = std::min(_mp + val, _mpMax); }

void CharacterData::CostMP(int val) {
    if (_mp > 0) _mp = std::max(_mp - val, FixedNum::zero);
}

void CharacterData::SetMpMax(int mpMax) {
    _mpMax = mpMax;
    _mp = std::min(_mp, _mpMax);
}

void CharacterData::Suck(FixedNum damage) const {
    if (_suckerRatio > 0 && CharacterMgr::CheckTargetAlive(_character)) _character->SuckHP(damage * _suckerRatio);
}

// The stop at 0 loses the excess: from 1, a change of -1.5 gives 0, and undoing it with +1.5 gives
// 1.5.
void CharacterData::ChangeMoveSpeed(FixedNum ratio) { _moveRatio = std::max(_moveRatio + ratio, FixedNum::zero); }

void CharacterData::ChangeAtkSpeed(FixedNum ratio) {
    _atkSpeedRatio = std::max(_atkSpeedRatio + ratio, FixedNum::zero);
}

void CharacterData::ChangeSuckerRatio(FixedNum ratio) { _suckerRatio = std::max(_suckerRatio + ratio, FixedNum::zero); }

void CharacterData::Update() {
    constexpr int interval = 4;  // frames
    if (LockStepHelper::curFrame() % interval != 0) return;
    // The share of a second that one step covers: at 20 frames a second 4 / 20 = 0.2, so a
    // recovery of 10 adds 2.
    const FixedNum ratio = interval / FixedNum(LockStepHelper::frameEachSecond());
    UpdateMP(ratio);
    UpdateHP(ratio);
}

void CharacterData::UpdateMP(FixedNum ratio) {
    _mpRecoveryFinalVal = _mpRecovery;
    _mp = std::min(_mp + _mpRecovery * ratio, _mpMax);
}

void CharacterData::UpdateHP(FixedNum ratio) {
    // Made whole before it is scaled, so the number on display is the one applied.
    _hpRecoveryFinalVal = (_hpRecoveryVal + _hpRecoveryPercent * _hpMax).NormalizeToInt();
    _hp += _hpRecoveryFinalVal * ratio;
    if (_hpSkillDamageValPersecond > 0) {
        const FixedNum damage = DamageHelper::CalculateSkillDamagePerSecond(_hpSkillDamageValPersecond, ratio, 0);
        const FixedNum absorbed = DamageHelper::AbsorbDamage(damage, AtkType::skill, _character);
        _hp -= damage - absorbed;
    }
    // Capped after the damage, so recovery at full health can still offset it: 100 + 5 - 3 ends at
    // 100.
    _hp = std::min(_hp, _hpMax);
    // Outside the damage branch because a negative recovery can kill too.
    if (_hp.Normalize() <= 0) _character->DeadBecauseOfHp();
}

}  // namespace ZQ
