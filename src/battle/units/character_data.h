#pragma once
#include <string>

#include "base/fixed_num.h"
#include "battle/units/atk_type.h"

namespace ZQ {

class Character;
struct SDCard;
struct SDHeroCard;
struct TalentProperty;

// The fighting values of a unit. A copy is what an attacker was when its skill, bullet or buff began: all damage of
// that is computed from the copy, whatever happens to the unit meanwhile. Only character() leads to the living unit.
class CharacterData {
public:
    void Init(const SDCard& card, Character* charcter);
    void SetTalentProperty(const TalentProperty& property);
    void SetRootCard();  // again when the unit learns who summoned it or which skill card made it

    void RemoveHp(FixedNum val);  // the unit dies when less than one point is left
    void AddHP(FixedNum val);
    void SetHP(FixedNum hp) { _hp = hp; }
    void AddMP(int val);
    void CostMP(int val);
    void SetMpMax(int mpMax);
    void Suck(FixedNum damage) const;  // the living unit heals by its share of the damage that it dealt
    void Update();                     // regeneration and damage over time, in every fourth frame

    // A negative value undoes a positive one of the same size, except where the result stops at 0: the first three.
    void ChangeMoveSpeed(FixedNum ratio);
    void ChangeAtkSpeed(FixedNum ratio);
    void ChangeSuckerRatio(FixedNum ratio);
    void ChangeAtk(int val) { _extraAtk += val; }
    void ChangeAtkRatio(FixedNum ratio) { _atkRatio += ratio; }
    void ChangeAtkByPercent(FixedNum ratio) { _atk *= ratio; }
    void ChangeFinalDamageRatio(FixedNum ratio) { _finalDamageRatio *= ratio; }
    void ChangeArmorValue(int val) { _def += val; }
    void ChangeHPRecovery(int val) { _hpRecoveryVal += val; }
    void ChangeSkillDamagePersec(int val) { _hpSkillDamageValPersecond += val; }
    void ChangeHPRecoveryPercent(FixedNum percent) { _hpRecoveryPercent += percent; }
    void ChangeMpRecovery(int val) { _mpRecovery += val; }
    void ChangeDamageExtraRatio(FixedNum ratio) { _damageExtraRatio += ratio; }
    void ChangeDodgeRatio(FixedNum ratio) { _dodgeRatio += ratio; }
    void ChangeMagicReduceRatio(FixedNum ratio) { _magicReduceRatio += ratio; }
    void ChangeHitRatio(FixedNum ratio) { _hitRatio += ratio; }

    FixedNum hp() const { return _hp; }
    FixedNum hpMax() const { return _hpMax; }
    bool hpChanged() const { return _hpChanged; }  // was ever hurt or healed
    FixedNum mp() const { return _mp; }
    FixedNum mpMax() const { return _mpMax; }
    FixedNum atk() const { return _atk * _atkRatio + _extraAtk; }
    FixedNum baseAtk() const { return _atk; }
    FixedNum def() const { return _def; }
    FixedNum atkSpeed() const { return _atkSpeed * _atkSpeedRatio; }
    FixedNum atkSpeedRatio() const { return _atkSpeedRatio; }
    FixedNum atkDistance() const { return _atkDistance; }           // world units
    FixedNum moveSpeed() const { return _moveSpeed * _moveRatio; }  // world units a second
    FixedNum moveRatio() const { return _moveRatio; }
    FixedNum finalDamageRatio() const { return _finalDamageRatio; }  // of all damage it deals
    FixedNum damageExtraRatio() const { return _damageExtraRatio; }  // added to all damage it takes
    FixedNum dodgeRatio() const { return _dodgeRatio; }
    FixedNum hitRatio() const { return _hitRatio; }  // above 1 it never misses
    FixedNum magicReduceRatio() const { return _magicReduceRatio; }
    int hpRecoveryFinalVal() const { return _hpRecoveryFinalVal; }  // per second, for display
    int mpRecoveryFinalVal() const { return _mpRecoveryFinalVal; }
    ArmorType armorType() const { return _armorType; }
    AtkType atkType() const { return _atkType; }

    Character* character() const { return _character; }
    int numberID() const { return _numberID; }  // the player, and below the card, that statistics credit
    const std::string& rootCardID() const { return _rootCardID; }

private:
    void UpdateHP(FixedNum ratio);
    void UpdateMP(FixedNum ratio);

    FixedNum _hp, _hpMax, _mp, _mpMax;
    FixedNum _atk, _atkRatio = 1, _def;
    FixedNum _atkSpeed = 1, _atkSpeedRatio = 1, _atkDistance;
    FixedNum _moveSpeed, _moveRatio = 1;
    FixedNum _finalDamageRatio = 1, _damageExtraRatio;
    FixedNum _dodgeRatio, _hitRatio = 1, _magicReduceRatio;
    FixedNum _suckerRatio;        // life steal
    FixedNum _hpRecoveryPercent;  // of hpMax, per second
    int _extraAtk = 0;
    int _hpRecoveryVal = 0, _hpSkillDamageValPersecond = 0, _mpRecovery = 0;  // per second
    int _hpRecoveryFinalVal = 0, _mpRecoveryFinalVal = 0;
    ArmorType _armorType = ArmorType::iron;
    AtkType _atkType = AtkType::normal;
    bool _hpChanged = false;

    Character* _character = nullptr;
    const SDHeroCard* _sdHeroCard = nullptr;
    int _numberID = 0;
    std::string _rootCardID;
};

}  // namespace ZQ
