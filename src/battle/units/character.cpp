/*
 * Holds a unit together and drives it through each frame: its values, states, skills, auras, buffs
 * and look are separate parts that this code calls in a fixed order. Death is only requested here,
 * as the next state of the state controller, while a unit that reaches the enemy portal leaves at
 * once. Hits are noted in SetHit, and the kill check later credits the attacker noted there. The
 * unit also blocks its cells in the path grid from SetPos until ClearCharacter frees them.
 */
#include "battle/units/character.h"

#include <algorithm>

#include "base/text.h"
#include "battle/frame/break_through_mgr.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/frame/move_component.h"
#include "battle/frame/path_helper.h"
#include "battle/frame/portal_node_helper.h"
#include "battle/frame/state_hash.h"
#include "battle/match/battle_report_mgr.h"
#include "battle/match/player_mgr.h"
#include "battle/skills/skill_aura.h"
#include "battle/skills/skill_controller.h"
#include "battle/units/attack_state.h"
#include "battle/units/buff_mgr.h"
#include "battle/units/character_mgr.h"
#include "battle/units/character_state_controller.h"
#include "battle/units/path_find_state.h"
#include "battle/units/team_helper.h"
#include "data/card_helper.h"
#include "data/constant.h"
#include "data/tables/cards.h"
#include "data/tables/general.h"
#include "data/tables/skills.h"

namespace ZQ {

// The card needs a row in SDHeroCard, since its columns are read right here. The look starts as
// the shared empty one, so _look can be called before InstaniateModel.
Character::Character(const SDCard& cardData, int uid)
    : _uid(uid),
      _cardData(&cardData),
      _heroCarData(SDHeroCard::GetElement(cardData.Id)),
      _cardCid(CardHelper::ConvertCardToCid(cardData.Id)),
      _look(&FightCommonMgr::instance->view().noUnitLook()) {
    _isVirtual = _heroCarData->CardType == VIRTUAL_TYPE;
    _capacity = _heroCarData->ColliderSize;
    // Half the edge of the block: 4 cells with a diameter of 1 give a radius of 2.
    _size = _capacity * AStarUtil::GRID_DIAMETER / 2;
    _atkInterval = LockStepHelper::ConvertTimeToFrame(_heroCarData->AttackCd);
}

void Character::Init(Player* player) {
    _owner = _initOwner = player;
    // The team must be set before SetPortalNode, which picks the goal by it.
    _team = player->team();
    SetPortalNode();
    _characterData.Init(*_cardData, this);
    moveComponent = std::make_unique<MoveComponent>(this);
    _stateController = std::make_unique<CharacterStateController>(this);
    _skillController = std::make_unique<SkillController>(this);
    _characterData.SetTalentProperty(CharacterMgr::GetTalentProperty(_cardData->Id));
    _skillController->InitSkill(_heroCarData->SkillId, CharacterMgr::GetSkillTalentByCardID(_cardData->Id));
    _skillAuraController = std::make_unique<SkillAuraController>(this);
}

// Defined here because the unique pointers need the full types of the controllers to delete them.
Character::~Character() = default;

void Character::InstaniateModel(AStarNode* node) {
    // The look comes before SetPos, which already tells it where the unit stands.
    _look = &FightCommonMgr::instance->view().MakeLook(*this);
    SetPos(node);
}

void Character::BeforeUpdate(int) { _stateController->BeforeUpdate(); }

void Character::Update(int frame) {
    // Set to 3, the count reads 3, 2, 1 and asks for death in the third Update. A summoned unit
    // that never got a count starts at 0 and is told to die in its first.
    if (_isSummonCharacter && _aliveFrame-- < 2) Dead();
    // A virtual unit never walks into a portal and has no auras or values to update here, so its
    // states and buffs are enough.
    if (_isVirtual) {
        _stateController->Update();
        UpdateBuffs();
        return;
    }
    // Arrival takes the unit off the field, so nothing else of this frame may run for it.
    if (PortalNodeHelper::CheckIfArrivalPortal(_targetPortalNode, curNode)) return ArriveProtal();
    _skillAuraController->Update(frame);
    UpdateBuffs();
    _characterData.Update();
    _stateController->Update();
    _look->BarChanged();
}

// Over the live list: where a buff ends, the next one waits for the next frame.
void Character::UpdateBuffs() {
    // By index, since a buff may add or remove others while it runs and iterators would not
    // survive that. A buff added meanwhile gets its first Update in this same walk.
    for (std::size_t i = 0; i < currentBuff.size(); ++i) {
        // This copy keeps the buff alive until its Update returns, even if it leaves the list in
        // there.
        const std::shared_ptr<Buff> buff = currentBuff[i];
        buff->Update();
    }
}

void Character::LateUpdate(int frame) {
    if (frame - _lastHitFrame > LockStepHelper::frameEachSecond()) _beHitted = false;
    _stateController->LateUpdate();
    _skillAuraController->LateUpdate();
}

void Character::AddTo(StateHash& hash) const {
    hash.Add(_uid);
    hash.Add(_cardData->Id);
    hash.Add(_owner->numberID());
    hash.Add(_pos);
    hash.Add(hp());
    hash.Add(mp());
    hash.Add(static_cast<int>(_stateController->curStateType()));
    // Buffs are added in list order, so the same buffs gained in another order feed the hash
    // differently.
    for (const auto& buff : currentBuff) {
        hash.Add(static_cast<int>(buff->buffType));
        hash.Add(buff->loopFrameLeft());
    }
}

// A summoner passes on its own source card, so the credit runs through chains: if a unit of card A
// summons B and B summons C, C is credited to A.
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

bool Character::isCompetitor() const { return _team != PlayerMgr::instance->ownTeam(); }

void Character::ChangeOwner(Player* player) {
    if (_stateController->curStateType() == StateType::Dead) return;
    // Called while the unit still carries its old owner and team. _initOwner is left as it was.
    CharacterMgr::instance->ChangeCharacterOwner(this, player);
    _owner = player;
    _team = player->team();
    // The goal is now the other portal, so the unit also drops what it was doing and looks for a
    // path anew.
    SetPortalNode();
    _stateController->SetNextState(StateType::PathFind);
    moveComponent->ResetPortalDir();
}

void Character::SetPos(AStarNode* cell) {
    if (!_isVirtual) {
        // The old block is freed before the new one is taken. The two can overlap, and the other
        // way round the shared cells would end up free under the unit. Virtual units take no
        // cells.
        AStarUtil::SetNodeState(curNode, _capacity, true);
        AStarUtil::SetNodeState(cell, _capacity, false);
    }
    curNode = cell;
    pos(PathHelper::GetAstarNodePos(cell));
}

void Character::Dead() { _stateController->SetNextState(_isVirtual ? StateType::VirtualDead : StateType::Dead); }

void Character::DeadBecauseOfHp() {
    // Several hits can bring the unit down in one frame. Testing the coming state as well as the
    // current one pays the reward only once.
    if (_stateController->isNextStateDead() || _stateController->curStateType() == StateType::Dead) return;
    for (Player* player : PlayerMgr::instance->GetPlayerListByTeam(competitorTeam()))
        player->AddKillReward(killAward());
    Dead();
}

void Character::ClearCharacter() {
    _look->BarDropped();
    ClearBuff();
    _skillAuraController->Clear();
    // The node is looked up from the position again, so that the cells freed are those around the
    // place where the unit stands now.
    curNode = PathHelper::GetAstarNode(_pos);
    _summonCharacterTimes.clear();
    if (!_isVirtual) AStarUtil::SetNodeState(curNode, _capacity, true);
}

void Character::ClearCharacterDirectly() {
    ClearCharacter();
    CharacterMgr::instance->RemoveCharacterDirectly(this);
}

void Character::RecyleCharacter() {
    if (_deleted) return;
    _deleted = true;
    _look->Recycled();
    // Others may still hold pointers to this unit, so their calls to its look must keep landing on
    // a valid object.
    _look = &FightCommonMgr::instance->view().noUnitLook();
}

int Character::sourceDef() const { return _heroCarData->ArmorValue; }

void Character::RemoveHP(FixedNum val) {
    if (!_isVirtual) _characterData.RemoveHp(val);
}

void Character::HealHp(FixedNum val) {
    _characterData.AddHP(val);
    // A heal can lift the unit over the line that a skill waits for. SetHp does not make this
    // check.
    CheckSelfHpMoreThan();
}

void Character::CheckSelfHpMoreThan() {
    const SkillBase* skill = _skillController->OnSelfHpMoreThan();
    if (!skill) return;
    // Noted before the cast, so the skill is already known as the one whose condition holds while
    // it runs.
    onHpMoreThanSkill = skill;
    _skillController->DoSkillDirectly(skill, nullptr);
}

void Character::SuckHP(FixedNum val) {
    HealHp(val);
    _look->PlayEffect(SDConstant::GetValue(Constant::SUCK_BLOOD_EFFECT));
}

void Character::SetHp(FixedNum hp) {
    _characterData.SetHP(hp);
    _look->BarSetDirectly();
}

bool Character::CheckHpMoreThanPercent(int percent) const {
    const FixedNum line(percent, FixedNumRatio::Percentage);
    // With 50 percent, 50 of 100 hit points pass here and fail in CheckHpLessThanPercent. For a
    // percentage above zero exactly one of the two holds.
    return line > 0 && hp() / hpMax() >= line;
}

bool Character::CheckHpLessThanPercent(int percent) const {
    const FixedNum line(percent, FixedNumRatio::Percentage);
    return line > 0 && hp() / hpMax() < line;
}

void Character::SetHit(Character* attacker) {
    if (!CharacterMgr::CheckTargetAlive(attacker)) return;
    const int frame = LockStepHelper::curFrame();
    // An attacker that strikes twice in a row within one frame causes one reaction.
    if (_lastHitFrame == frame && _attacker == attacker) return;
    _attacker = attacker;
    _beHitted = true;
    _lastHitFrame = frame;
    _stateController->OnHit(attacker);
}

void Character::OnKillEnemy(Character* target) { _stateController->OnKillEnemy(target); }

// Relies on SetHit having run for the blow, since the kill goes to the attacker noted last.
// Phantoms and units that nobody hit bring no credit.
void Character::CheckAttackerShouldAddKillReward() {
    if (hp().Normalize() > 0 || _isPhantom || !_attacker) return;
    BattleReportMgr::instance->RecvPlayerKillCharacter(_attacker->owner()->numberID(), 1);
    // A dead attacker still gets the kill into the report, but no longer reacts to it.
    if (!_attacker->isDead()) _attacker->OnKillEnemy(this);
}

FixedNum Character::DamageAbsorb(FixedNum damage, AtkType damageType) {
    FixedNum absorbed;
    const auto buffs = currentBuff;
    // Each buff is asked about the full damage, not about what the ones before it left over.
    for (const auto& buff : buffs) absorbed += buff->OnHit(damage, damageType);
    // Two buffs that take 70 and 50 of 100 damage add up to 120, which is cut to 100 so that the
    // rest never turns negative.
    return std::min(absorbed, damage);
}

// The shares of all buffs are added without an upper limit, unlike in DamageAbsorb.
FixedNum Character::DamageReverse(FixedNum damage, Character* source) {
    FixedNum back;
    const auto buffs = currentBuff;
    for (const auto& buff : buffs) back += buff->OnReverse(damage, source);
    return back;
}

bool Character::CharacterInNormalAtkDistance(const Character* target) const {
    return CharacterMgr::instance->GetColliderDisBetweenCharacters(this, target) <= attackDistance();
}

bool Character::CheckAnyEnemyInView() const {
    return CharacterMgr::instance->GetClearestEnemy(viewDistance(), this) != nullptr;
}

bool Character::CheckCanBeSkillHit(const SkillBase& skill) const {
    // Invincibility stops every skill, even one that ignores magic immunity.
    return !_invincible && (!_skillMagicImmune || skill.IsIgnoreMagicImmune);
}

void Character::SetAttackTarget(Character* target) {
    if (_isVirtual) return;
    _stateController->GetState<AttackState>(StateType::Attack)->SetChangeAttackTarget(target);
    const StateType state = _stateController->curStateType();
    // Only a unit that is attacking or casting is pulled out of its state. In other states the new
    // target is just stored for later.
    if (state == StateType::Attack || state == StateType::Skill) _stateController->SetNextState(StateType::PathFind);
    _stateController->GetState<PathFindState>(StateType::PathFind)->SetForceMove(target);
}

void Character::RemoveSkill(const std::string& skillID) { _skillController->RemoveSkill(skillID); }

void Character::PromoteSkillRate(const std::string& skillID, int ratio) {
    _skillController->PromoteSkillRate(skillID, ratio);
}

void Character::UpdateBuffAfterAtk() {
    const auto buffs = currentBuff;
    for (const auto& buff : buffs) buff->OnAttack();
}

void Character::DisperseBuff(int buffEffectType) {
    BuffMgr::DisperseBuff(this, static_cast<BuffEffectType>(buffEffectType));
}

void Character::ClearBuff() {
    const auto buffs = currentBuff;
    for (const auto& buff : buffs) buff->OnBuffRemove();
    // Drops whatever is still listed, such as a buff that was added while the others ended.
    currentBuff.clear();
}

void Character::RemoveBuff(Buff* buff) {
    const auto found = std::ranges::find(currentBuff, buff, &std::shared_ptr<Buff>::get);
    // A buff that is no longer in the list is ignored, so a second removal does no harm. The rest
    // keep their order.
    if (found != currentBuff.end()) currentBuff.erase(found);
}

void Character::SetSummonCharacter(const Character* summoner) {
    _summonerID = summoner->GetSourceCardID();
    _isSummonCharacter = true;
    _characterData.SetRootCard();
}

void Character::SetSkillCardOwner(const std::string& cardID) {
    _skillCardOwner = cardID;
    _characterData.SetRootCard();
}

// The goal is the portal of the opposite side. For a team that is neither left nor right it stays
// unchanged.
void Character::SetPortalNode() {
    const TeamNum side = _team->teamNum();
    if (side == TeamNum::team_left) _targetPortalNode = PortalNodeHelper::instance->GetPortalNode(TeamNum::team_right);
    if (side == TeamNum::team_right) _targetPortalNode = PortalNodeHelper::instance->GetPortalNode(TeamNum::team_left);
}

void Character::ArriveProtal() {
    _look->PlayEffect(SDConstant::GetValue(Constant::BREAK_EFFECT_ID));
    // A phantom shows the effect and vanishes, without reward, damage or checks.
    if (!_isPhantom) {
        BreakThroughMgr::instance->CheckShutDown(*this);
        AddBreakthroughReward();
        DoBreakthroughDamage();
        // Runs after the damage has been dealt, whereas CheckShutDown runs before it.
        BreakThroughMgr::instance->DoBreakthroughCheck(*this);
    }
    // Last, since the steps above still read the unit. It leaves without a death state, so the
    // other side gets no kill reward.
    ClearCharacterDirectly();
}

void Character::AddBreakthroughReward() {
    const int reward = _heroCarData->BreakAward;
    // Each player of the side gets the full award: 10 with two players pays 10 to both.
    for (Player* player : PlayerMgr::instance->GetPlayerListByTeam(_team)) player->AddBreakthroughReward(reward);
    if (!isCompetitor()) PlayUIEffect(SDConstant::GetValue(Constant::GOLD_NUM_EFFECT_ID), Str(reward));
}

void Character::DoBreakthroughDamage() {
    const int damage = _heroCarData->BreakDamage;
    // The damage is credited to the owner alone, though the reward went to the whole side.
    BattleReportMgr::instance->RecvPlayerBreakDamage(_owner->numberID(), damage);
    if (Team* other = competitorTeam()) other->RemoveHP(damage);
}

}  // namespace ZQ
