// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/units/character.h"

#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/frame/move_component.h"
#include "battle/frame/path_helper.h"
#include "battle/frame/portal_node_helper.h"
#include "battle/match/player.h"
#include "battle/skills/skill_aura.h"
#include "battle/skills/skill_controller.h"
#include "battle/units/buff.h"
#include "battle/units/character_mgr.h"
#include "battle/units/character_state_controller.h"
#include "battle/units/team_helper.h"
#include "data/card_helper.h"
#include "data/tables/cards.h"

namespace ZQ {

Character::Character(const SDCard& cardData, int uid)
    : _uid(uid),
      _cardData(&cardData),
      _heroCarData(SDHeroCard::GetElement(cardData.Id)),
      _cardCid(CardHelper::ConvertCardToCid(cardData.Id)),
      _look(&FightCommonMgr::instance->view().noUnitLook()) {
    _isVirtual = _heroCarData->CardType == VIRTUAL_TYPE;
    _capacity = _heroCarData->ColliderSize;
    _size = _capacity * AStarUtil::GRID_DIAMETER / 2;
    _atkInterval = LockStepHelper::ConvertTimeToFrame(_heroCarData->AttackCd);
}

void Character::InstaniateModel(AStarNode* node) {
    _look = &FightCommonMgr::instance->view().MakeLook(*this);
    InitPos(node);
}

void Character::Init(Player* player) {
    _owner = _initOwner = player;
    _team = player->team();
    SetPortalNode(player);
    _characterData.Init(*_cardData, this);
    moveComponent = std::make_unique<MoveComponent>(this);
    _stateController = std::make_unique<CharacterStateController>(this);
    _skillController = std::make_unique<SkillController>(this);
    _characterData.SetTalentProperty(CharacterMgr::GetTalentProperty(_cardData->Id));
    _skillController->InitSkill(_heroCarData->SkillId, CharacterMgr::GetSkillTalentByCardID(_cardData->Id));
    _skillAuraController = std::make_unique<SkillAuraController>(this);
}

Character::~Character() {}

void Character::BeforeUpdate(int) { _stateController->BeforeUpdate(); }

void Character::Update(int frame) {
    if (_isSummonCharacter && _aliveFrame-- < 2) Dead();
    if (_isVirtual) {
        _stateController->Update();
        UpdateBuffs();
        return;
    }
    if (PortalNodeHelper::CheckIfArrivalPortal(_targetPortalNode, curNode)) return ArriveProtal();
    _skillAuraController->Update(frame);
    UpdateBuffs();
    _characterData.Update();
    _stateController->Update();
    _look->BarChanged();
}

// Over the live list: where a buff ends, the next one waits for the next frame.
void Character::UpdateBuffs() {
    for (std::size_t i = 0; i < currentBuff.size(); ++i) {
        const std::shared_ptr<Buff> buff = currentBuff[i];
        buff->Update();
    }
}

void Character::LateUpdate(int frame) {
    if (frame - _lastHitFrame > LockStepHelper::frameEachSecond()) _beHitted = false;
    _stateController->LateUpdate();
    _skillAuraController->LateUpdate();
}

void Character::AddTo(StateHash& hash) const {}

const std::string& Character::GetSourceCardID() const {
    if (_isSummonCharacter) return _summonerID;
    return _skillCardOwner.empty() ? _cardData->Id : _skillCardOwner;
}

const std::string& Character::cardType() const { return _heroCarData->CardType; }

const std::string& Character::speciesType() const { return _heroCarData->Species; }

const std::string& Character::bulletID() const { return _heroCarData->BulletId; }

const std::string& Character::bornEffect() const { return _heroCarData->SpawnEffectID; }

const std::string& Character::deadEffect() const { return _heroCarData->DeadEffectID; }

int Character::killAward() const { return _heroCarData->KilledAward; }

Team* Character::competitorTeam() const { return TeamHelper::instance->GetCompetitorTeam(_team); }

bool Character::isCompetitor() const { return {}; }

void Character::ChangeOwner(Player* player) {}

void Character::SetPos(AStarNode* cell) {
    if (!_isVirtual) {
        AStarUtil::SetNodeState(curNode, _capacity, true);
        AStarUtil::SetNodeState(cell, _capacity, false);
    }
    curNode = cell;
    pos(PathHelper::GetAstarNodePos(cell));
}

void Character::Dead() { _stateController->SetNextState(_isVirtual ? StateType::VirtualDead : StateType::Dead); }

void Character::DeadBecauseOfHp() {}

void Character::ClearCharacter() {}

void Character::ClearCharacterDirectly() {}

void Character::RecyleCharacter() {}

int Character::sourceDef() const { return _heroCarData->ArmorValue; }

void Character::RemoveHP(FixedNum val) {}

void Character::HealHp(FixedNum val) {}

void Character::SuckHP(FixedNum val) {}

void Character::SetHp(FixedNum hp) {}

bool Character::CheckHpMoreThanPercent(int percent) const { return {}; }

bool Character::CheckHpLessThanPercent(int percent) const { return {}; }

void Character::SetHit(Character* attacker) {}

void Character::OnKillEnemy(Character* target) {}

void Character::CheckAttackerShouldAddKillReward(const CharacterData& source) {}

FixedNum Character::DamageAbsorb(FixedNum damage, AtkType damageType) { return {}; }

FixedNum Character::DamageReverse(FixedNum damage, Character* source) { return {}; }

bool Character::CharacterInNormalAtkDistance(const Character* target) const { return {}; }

bool Character::CheckCanBeSkillHit(const SkillBase& skill) const { return {}; }

bool Character::CheckAnyEnemyInView() const { return {}; }

void Character::SetAttackTarget(Character* target) {}

void Character::RemoveSkill(const std::string& skillID) {}

void Character::PromoteSkillRate(const std::string& skillID, int ratio) {}

void Character::UpdateBuffAfterAtk() {}

void Character::DisperseBuff(int buffEffectType) {}

void Character::ClearBuff() {}

void Character::RemoveBuff(Buff* buff) {}

void Character::SetSummonCharacter(const Character* summoner) {
    _summonerID = summoner->GetSourceCardID();
    _isSummonCharacter = true;
    _characterData.SetRootCard();
}

void Character::SetSkillCardOwner(const std::string& cardID) {
    _skillCardOwner = cardID;
    _characterData.SetRootCard();
}

void Character::InitPos(AStarNode* node) {
    if (AStarNode* cell = AStarUtil::GetNeibourNodeCanWalk(node, _capacity)) SetPos(cell);
}

void Character::SetPortalNode(Player* player) {
    const TeamNum side = player->team()->teamNum();
    if (side == TeamNum::team_left) _targetPortalNode = PortalNodeHelper::instance->GetPortalNode(TeamNum::team_right);
    if (side == TeamNum::team_right) _targetPortalNode = PortalNodeHelper::instance->GetPortalNode(TeamNum::team_left);
}

void Character::ArriveProtal() {}

void Character::AddBreakthroughReward() {}

void Character::DoBreakthroughDamage() {}

}  // namespace ZQ
