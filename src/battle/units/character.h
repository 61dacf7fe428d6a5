#pragma once
#include <map>
#include <memory>
#include <string>

#include "battle/frame/battle_memory.h"
#include "battle/frame/lock_step_engine.h"
#include "battle/frame/simulate_obj.h"
#include "battle/units/character_data.h"
#include "battle/view.h"

namespace ZQ {

class Buff;
class CharacterStateController;
class MoveComponent;
class Player;
class PortalNode;
class SkillAuraController;
class SkillController;
class Team;
struct AStarNode;
struct SDCard;
struct SDHeroCard;
struct SkillBase;

// A unit: a troop, a summoned or copied one, or the unseen carrier of a skill card ("virtual"), which only casts. Units
// live until the battle ends, so plain pointers to them stay valid; a dead one is out of all lists.
class Character : public SimulateObj {
public:
    static constexpr std::string_view VIRTUAL_TYPE = "virtual";

    // CharacterMgr::CreateCharacter makes units and calls these three, in this order.
    Character(const SDCard& cardData, int uid);
    void Init(Player* player);
    void InstaniateModel(AStarNode* node);
    ~Character() override;

    void BeforeUpdate(int frame) override;
    void Update(int frame) override;
    void LateUpdate(int frame) override;
    void RenderFrameUpdate() override { _look->RenderFrameUpdate(); }
    void AddTo(StateHash& hash) const override;

    // Card
    int uid() const { return _uid; }
    const SDCard& cardData() const { return *_cardData; }
    const SDHeroCard& heroCarData() const { return *_heroCarData; }
    const std::string& cardCid() const { return _cardCid; }  // the card's three-digit number
    const std::string& GetSourceCardID() const;              // the card that statistics credit
    bool isVirtual() const { return _isVirtual; }
    const std::string& cardType() const;
    const std::string& speciesType() const;
    const std::string& bulletID() const;
    const std::string& bornEffect() const;
    const std::string& deadEffect() const;
    int killAward() const;

    // Side
    Player* owner() const { return _owner; }
    Player* initOwner() const { return _initOwner; }
    Team* team() const { return _team; }  // the owner's
    Team* competitorTeam() const;
    bool isCompetitor() const;  // not on the own player's side
    PortalNode* targetPortalNode() const { return _targetPortalNode; }
    void ChangeOwner(Player* player);

    // Place
    const FixedVector3& pos() const { return _pos; }
    void pos(const FixedVector3& value) {
        _pos = value;
        _look->Placed();
    }
    void SetPos(AStarNode* cell);               // jumps there and takes the block of cells
    int capacity() const { return _capacity; }  // edge of that block
    FixedNum size() const { return _size; }     // radius in world units
    static constexpr FixedNum viewDistance() { return 15; }

    // Life
    bool isDead() const { return _deleted || deadFrame < LockStepEngine::curFrame(); }
    void Dead();
    void DeadBecauseOfHp();         // pays the other side first
    void ClearCharacter();          // when it leaves: buffs, auras and cells
    void ClearCharacterDirectly();  // leaves without dying
    void RecyleCharacter();         // the body goes, once

    // Values
    const CharacterData& characterData() const { return _characterData; }
    CharacterData copyCharacterData() const { return _characterData; }
    FixedNum hp() const { return _characterData.hp(); }
    FixedNum hpMax() const { return _characterData.hpMax(); }
    FixedNum mp() const { return _characterData.mp(); }
    FixedNum mpMax() const { return _characterData.mpMax(); }
    FixedNum atk() const { return _characterData.atk(); }
    int sourceAtk() const { return _characterData.baseAtk().NormalizeToInt(); }
    FixedNum def() const { return _characterData.def(); }
    int sourceDef() const;
    FixedNum atkSpeed() const { return _characterData.atkSpeed(); }
    FixedNum speed() const { return _characterData.moveSpeed(); }
    FixedNum attackDistance() const { return _characterData.atkDistance(); }
    FixedNum damageExtraRatio() const { return _characterData.damageExtraRatio(); }
    FixedNum dodgeRatio() const { return _characterData.dodgeRatio(); }
    int hpRecoveryFinalVal() const { return _characterData.hpRecoveryFinalVal(); }
    int mpRecoveryFinalVal() const { return _characterData.mpRecoveryFinalVal(); }
    ArmorType armorType() const { return _characterData.armorType(); }
    AtkType atkType() const { return _characterData.atkType(); }
    int atkInterval() const { return _atkInterval; }  // frames

    void RemoveHP(FixedNum val);
    void HealHp(FixedNum val);
    void SuckHP(FixedNum val);   // heals, and shows it
    void CheckSelfHpMoreThan();  // casts a skill that waits for enough hit points
    void SetHp(FixedNum hp);     // unchecked
    void CostMP(int val) { _characterData.CostMP(val); }
    void AddMP(int val) { _characterData.AddMP(val); }
    void SetMpMax(int mpMax) { _characterData.SetMpMax(mpMax); }
    bool CheckHpMoreThanPercent(int percent) const;  // or equal; 0 percent never holds
    bool CheckHpLessThanPercent(int percent) const;

    void ChangeMoveSpeed(FixedNum ratio) { _characterData.ChangeMoveSpeed(ratio); }
    void ChangeAtkSpeed(FixedNum ratio) { _characterData.ChangeAtkSpeed(ratio); }
    void ChangeSuckerRatio(FixedNum ratio) { _characterData.ChangeSuckerRatio(ratio); }
    void ChangeAtk(int val) { _characterData.ChangeAtk(val); }
    void ChangeAtkRatio(FixedNum ratio) { _characterData.ChangeAtkRatio(ratio); }
    void ChangeAtkByPercent(FixedNum ratio) { _characterData.ChangeAtkByPercent(ratio); }
    void ChangeDamageFinalRatio(FixedNum ratio) { _characterData.ChangeFinalDamageRatio(ratio); }
    void ChangeArmorVal(int val) { _characterData.ChangeArmorValue(val); }
    void ChangeHPRecovery(int val) { _characterData.ChangeHPRecovery(val); }
    void ChangeSkillDamagePersec(int val) { _characterData.ChangeSkillDamagePersec(val); }
    void ChangeHPRecoveryPercent(FixedNum percent) { _characterData.ChangeHPRecoveryPercent(percent); }
    void ChangeMpRecovery(int val) { _characterData.ChangeMpRecovery(val); }
    void ChangeDamageExtraRatio(FixedNum ratio) { _characterData.ChangeDamageExtraRatio(ratio); }
    void ChangeDodgeRate(FixedNum ratio) { _characterData.ChangeDodgeRatio(ratio); }
    void ChangeMagicReduceRate(FixedNum ratio) { _characterData.ChangeMagicReduceRatio(ratio); }
    void ChangeHitRate(FixedNum ratio) { _characterData.ChangeHitRatio(ratio); }

    // Fight
    void SetHit(Character* attacker);                  // reacts once to each attacker in a frame
    bool beHitted() const { return _beHitted; }        // within the last second
    Character* attacker() const { return _attacker; }  // the last one that it reacted to
    void OnKillEnemy(Character* target);
    void CheckAttackerShouldAddKillReward();  // after every damage
    FixedNum DamageAbsorb(FixedNum damage, AtkType damageType);
    FixedNum DamageReverse(FixedNum damage, Character* source);
    FixedNum SkillDamageReduce(FixedNum damage) const { return damage * _characterData.magicReduceRatio(); }
    bool CharacterInNormalAtkDistance(const Character* target) const;
    bool CheckAnyEnemyInView() const;
    bool CheckCanBeSkillHit(const SkillBase& skill) const;
    void SetAttackTarget(Character* target);  // turns on that one

    // Switches, not counts: the end of one cause clears them for all.
    bool invincible() const { return _invincible; }
    bool skillMagicImmune() const { return _skillMagicImmune; }
    bool isTerminaled() const { return _isTerminaled; }  // silenced
    bool beEliminate() const { return _beEliminate; }    // flies away when it dies
    void SetInvincible(bool value) { _invincible = value; }
    void SetSkillMagicImmune(bool value) { _skillMagicImmune = value; }
    void SetTerminaled(bool value) { _isTerminaled = value; }
    void SetBeEliminate() { _beEliminate = true; }

    // Skills and buffs
    CharacterStateController* stateController() const { return _stateController.get(); }
    SkillController* skillController() const { return _skillController.get(); }
    SkillAuraController* skillAuraController() const { return _skillAuraController.get(); }
    void RemoveSkill(const std::string& skillID);
    void PromoteSkillRate(const std::string& skillID, int ratio);
    void UpdateBuffAfterAtk();
    void DisperseBuff(int buffEffectType);
    void ClearBuff();
    void AddBuff(std::shared_ptr<Buff> buff) { currentBuff.push_back(std::move(buff)); }  // only BuffMgr calls it
    void RemoveBuff(Buff* buff);                                                          // only the buff itself

    // Summoned and copied units
    bool isSummonCharacter() const { return _isSummonCharacter; }
    void SetSummonCharacter(const Character* summoner);
    void aliveFrame(int frames) { _aliveFrame = frames; }
    void SetSkillCardOwner(const std::string& cardID);
    bool isPhantom() const { return _isPhantom; }
    void SetPhantom() { _isPhantom = true; }
    const std::map<std::string, int>& summonCharacterTimes() const { return _summonCharacterTimes; }  // by card id
    void AddSummonCharacter(const std::string& cardID) { ++_summonCharacterTimes[cardID]; }

    // Look
    UnitLook& look() const { return *_look; }
    void SetForward(const FixedVector3& direction, bool directly) { _look->Turned(direction, directly); }
    void PlayAnim(const std::string& anim) { _look->Animated(anim); }
    void ChangeAnimatorSpeed(AnimatorState state, FixedNum speed) { _look->AnimatorSpeedChanged(state, speed); }
    void SetStone(bool value) { _look->SetStone(value); }
    void SetColor(const Colour& colour) { _look->SetColor(colour); }
    void SetSelected() { _look->SetSelected(true); }
    void SetUnSelected() { _look->SetSelected(false); }
    void SetIsInFogOfWar(bool inFog) { _look->SetIsInFogOfWar(inFog); }
    void PlayUIEffect(const std::string& effectID, const std::string& text) { _look->PlayUIEffect(effectID, text); }
    void DestroyHpBar() { _look->BarDropped(); }

    int deadFrame = 0x7fffffff;  // DeadState sets it to 0 as it begins, then to its frame
    int measurement = -1;        // the last one of CharacterMgr that found it on the field,
    FixedVector3 measuredPos;    // and where
    FixedVector3 forward;        // facing
    AStarNode* curNode = nullptr;
    std::unique_ptr<MoveComponent> moveComponent;
    // In the order of adding. Whoever calls a buff holds a reference, since it may remove itself; only the frame step
    // walks the list itself, all others a copy.
    BattleList<std::shared_ptr<Buff>> currentBuff;
    const SkillBase* onHpMoreThanSkill = nullptr;  // the skill whose condition on the hit points holds
    const SkillBase* onHpLessThanSkill = nullptr;
    int atkTimes = 1;        // counts the attacks
    bool loseFocue = false;  // it, and all that attack it, choose their targets anew
    std::string phantomDeadEffect;

private:
    void UpdateBuffs();
    void SetPortalNode();
    void ArriveProtal();
    void AddBreakthroughReward();
    void DoBreakthroughDamage();

    // What queries ask of every unit stands together.
    bool _deleted = false, _invincible = false, _skillMagicImmune = false, _isTerminaled = false;
    bool _isVirtual = false, _isSummonCharacter = false, _isPhantom = false, _beHitted = false, _beEliminate = false;
    int _capacity = 0;
    Team* _team = nullptr;
    FixedVector3 _pos;

    int _uid;
    const SDCard* _cardData;
    const SDHeroCard* _heroCarData;
    std::string _cardCid;
    FixedNum _size;
    int _atkInterval = 0;
    Player* _owner = nullptr;
    Player* _initOwner = nullptr;
    PortalNode* _targetPortalNode = nullptr;
    CharacterData _characterData;

    int _lastHitFrame = 0;
    Character* _attacker = nullptr;
    int _aliveFrame = 0;
    std::string _summonerID, _skillCardOwner;
    std::map<std::string, int> _summonCharacterTimes;

    std::unique_ptr<CharacterStateController> _stateController;
    std::unique_ptr<SkillController> _skillController;
    std::unique_ptr<SkillAuraController> _skillAuraController;
    UnitLook* _look;
};

}  // namespace ZQ
