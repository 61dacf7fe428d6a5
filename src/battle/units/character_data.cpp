// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/units/character_data.h"

#include "battle/match/player.h"
#include "battle/units/character.h"
#include "battle/units/talent_cards_model.h"
#include "data/tables/cards.h"

namespace ZQ {

void CharacterData::Init(const SDCard& card, Character* charcter) {
    *this = CharacterData();
    _sdCard = &card;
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

void CharacterData::RemoveHp(FixedNum val) {}

void CharacterData::AddHP(FixedNum val) {}

void CharacterData::AddMP(int val) {}

void CharacterData::CostMP(int val) {}

void CharacterData::SetMpMax(int mpMax) {}

void CharacterData::Suck(FixedNum damage) {}

void CharacterData::Update() {}

void CharacterData::ChangeMoveSpeed(FixedNum ratio) {}

void CharacterData::ChangeAtkSpeed(FixedNum ratio) {}

void CharacterData::ChangeSuckerRatio(FixedNum ratio) {}

int CharacterData::killReward() const { return _sdHeroCard->KilledAward; }

int CharacterData::breakthroughReward() const { return _sdHeroCard->BreakAward; }

int CharacterData::breakthroughDamage() const { return _sdHeroCard->BreakDamage; }

void CharacterData::UpdateHP(FixedNum ratio) {}

void CharacterData::UpdateMP(FixedNum ratio) {}

}  // namespace ZQ
