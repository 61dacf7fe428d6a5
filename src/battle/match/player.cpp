/*
 * Holds a player's gold, crystal, population and cooldowns, and carries out his commands. A build,
 * upgrade or sale is checked here, passed to BuildingMgr, and booked only once that has succeeded,
 * so a refusal leaves the economy as it was. Gold changes all run through AddGold and crystal
 * changes through AddCrystal, which also feed the battle report. Skills are cast by units: a fresh
 * carrier for a skill card, the virtual character for rush and wait.
 */
#include "battle/match/player.h"

#include "base/text.h"
#include "base/zq_math.h"
#include "battle/frame/a_star_util.h"
#include "battle/frame/battle_msg_creator.h"
#include "battle/frame/battle_msg_mgr.h"
#include "battle/frame/card_data_mgr.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/frame/state_hash.h"
#include "battle/match/battle_mgr.h"
#include "battle/match/battle_report_mgr.h"
#include "battle/match/building_mgr.h"
#include "battle/match/player_mgr.h"
#include "battle/match/sub_strate_group_data.h"
#include "battle/skills/skill_controller.h"
#include "battle/skills/skill_type.h"
#include "battle/units/character_mgr.h"
#include "battle/units/team_helper.h"
#include "battle/view.h"
#include "data/card_helper.h"
#include "data/constant.h"
#include "data/tables/battle.h"
#include "data/tables/cards.h"
#include "data/tables/general.h"
#include "data/tables/skills.h"

namespace ZQ {

namespace {

// Where a computer player's skill falls: amid the units around the front one of the side that it is meant for.
AStarNode* ChooseNode(const std::string& skillID, Team* own) {
    const SkillBase* skill = SkillController::GetSkillData(skillID);
    // A skill without data is treated as one for the own side.
    const bool forEnemies = skill && skill->Target != static_cast<int>(SkillTargetFaction::Alliance);
    const Team* side = forEnemies ? TeamHelper::instance->GetCompetitorTeam(own) : own;
    const Character* front = side ? CharacterMgr::instance->GetFrontCharacte(side->teamNum()) : nullptr;
    if (!front) return nullptr;
    constexpr FixedNum REACH = 5;
    int rows = 0, columns = 0, count = 0;
    for (const Character* unit : CharacterMgr::instance->GetTeamCharacters(side->teamNum())) {
        const FixedVector3 way = unit->pos() - front->pos();
        // The area is a square around the front unit, and a distance of exactly 5 on either axis
        // is already outside.
        if (ZQMath::Abs(way.x) >= REACH || ZQMath::Abs(way.z) >= REACH) continue;
        rows += unit->curNode->x;
        columns += unit->curNode->y;
        ++count;
    }
    // The mean cell, rounded down by integer division: rows 3, 4 and 4 give 11 / 3 = 3.
    return count == 0 ? nullptr : AStarUtil::GetAStarNode(rows / count, columns / count);
}

}  // namespace

Player::Player(std::string nickName, int numberID, bool isAI)
    : _nickName(std::move(nickName)), _numberID(numberID), _isAI(isAI) {
    const SDBattle& battle = *FightCommonMgr::instance->sdBattle();
    _rushCD = LockStepHelper::ConvertTimeToFrame(battle.SpeedUpCD);
    _refreshCD = LockStepHelper::ConvertTimeToFrame(battle.ChangeCD);
    // Starting one cooldown in the past makes the first use possible almost at once. The checks
    // compare strictly: with a cooldown of 100, frame 0 gives 100 < 100 and refuses, frame 1 gives
    // 100 < 101 and allows.
    _lastRushFrame = -_rushCD;
    _lastRefreshFrame = -_refreshCD;
}

int Player::cyrstalPerSec() const { return _crystalCardData ? _crystalCardData->AttackBase : 0; }

// Spending arrives here as a negative amount, which changes the balance and the display but not
// the report. There is no lower limit, so callers check the price first.
void Player::AddGold(int gold, bool needIncludeBattleReport) {
    if (gold > 0 && needIncludeBattleReport) BattleReportMgr::instance->RecvPlayerAddGold(_numberID, gold);
    _gold += gold;
    if (onGoldChangedUI) onGoldChangedUI(_gold);
}

void Player::AddSoldGold(int gold, bool needIncludeBattleReport) {
    _costGold -= gold;
    AddGold(gold, needIncludeBattleReport);
}

void Player::SpendGold(int cost) {
    _costGold += cost;
    AddGold(-cost, true);
}

void Player::InitCrystal(int crystal, const std::string& cardId) {
    _crystalCardID = cardId;
    _crystalCardData = SDHeroCard::GetElement(cardId);
    AddCrystal(crystal);
}

void Player::AddCrystal(int value) {
    if (value > 0) BattleReportMgr::instance->RecvPlayerAddCrystal(_numberID, value);
    _crystal += value;
}

void Player::Update(int frame) {
    const int cycle = _crystalCardData ? LockStepHelper::ConvertTimeToFrame(_crystalCardData->AttackCd) : 0;
    // Testing the cycle before the remainder avoids a division by zero when there is no crystal
    // card or its time converts to 0 frames. A cycle of 30 pays on frames 30, 60 and so on, not on
    // frame 0.
    if (frame > 0 && cycle > 0 && frame % cycle == 0) AddCrystal(_crystalCardData->AttackBase);
}

bool Player::CreateBuilding(int subStrateID, const std::string& cardID) {
    // The chain stops at the first failure, so at most one note is shown. A taken slot is not
    // noticed here but by BuildingMgr, which is why nothing is booked before its answer.
    if (!CheckIsOwnSlot(subStrateID) || !CheckIsMoneyEnoughToBuild(cardID) || !CheckIsPopulationEnoughToBuild(cardID) ||
        !CheckHeroCanBuild(cardID) || !CheckMercenryCanBuild(cardID))
        return false;
    if (!BuildingMgr::instance->CreateBuilding(subStrateID, cardID)) return false;
    if (TakesPlace(cardID)) ++_population;
    if (CardDataMgr::IsHeroCard(cardID)) _createdHero = true;
    SpendGold(CardDataMgr::GetCardCost(cardID));
    return true;
}

bool Player::UpgradeBuilding(int subStrateID, const std::string& cardID) {
    if (!CheckIsOwnSlot(subStrateID) || !CheckCanUpgrade(cardID, subStrateID)) return false;
    if (!BuildingMgr::instance->UpgradeBuilding(subStrateID, cardID)) return false;
    // The new card's own cost is charged in full, not the difference to the old card. Population
    // stays, as the building keeps its place.
    SpendGold(CardDataMgr::GetCardCost(cardID));
    return true;
}

bool Player::SoldBuilding(int subStrateID) {
    // Card and origin state are read before the sale, because afterwards the slot can no longer
    // tell them.
    const std::string cardID = BuildingMgr::instance->GetBuildingCardID(subStrateID);
    if (cardID.empty() || !CheckIsOwnSlot(subStrateID)) return false;
    const bool wasOrigin = BuildingMgr::instance->GetBuildingIsOriginCost(subStrateID);
    const int refund = BuildingMgr::instance->SoldBuilding(subStrateID);
    // Set only after the refund is known, so the first sale of a used building does not lower its
    // own price, only that of later ones.
    if (!wasOrigin) _soldCharacter = true;
    // Reported as false: a refund is not income, and it lowers _costGold instead.
    AddSoldGold(refund, false);
    // Selling the hero frees the way for another.
    if (CardDataMgr::IsHeroCard(cardID)) _createdHero = false;
    if (TakesPlace(cardID)) --_population;
    if (PlayerMgr::instance->ownPlayer() == this && onSoldBuilding) onSoldBuilding();
    return true;
}

bool Player::CheckIsOwnSlot(int subStrateID) const {
    const SubStrate* slot = SubStrateGroupData::Find(subStrateID);
    return slot && slot->seat() == _seat;
}

bool Player::TakesPlace(const std::string& cardID) {
    return !CardDataMgr::IsCrystalCard(cardID) && !CardHelper::IsMercenaryCard(cardID);
}

bool Player::UpgradeCrystal() {
    if (!CheckCrystalCanUpgrade()) return false;
    // The price of the next level stands in the row of the present one, so it is paid before the
    // row is replaced. The check above has made sure that the first unlock exists and has a row.
    SpendGold(_crystalCardData->Cost);
    _crystalCardID = _crystalCardData->CidAdvanceUnlock[0];
    _crystalCardData = SDHeroCard::GetElement(_crystalCardID);
    OnCrystalUpgraded();
    return true;
}

bool Player::ReleaseSkill(const ReleaseSkillCmd& command, bool auto_) {
    const std::string cardID = Str(command.skillCardID);
    const SDSkillCard* card = SDSkillCard::GetElement(cardID);
    if (!card || !CheckIsCrystalEnoughToSkill(cardID)) return false;
    AStarNode* node = auto_ ? ChooseNode(card->SkillId, _team)
                            : AStarUtil::GetAStarNode(command.releaseNode.x, command.releaseNode.y);
    // The skill needs a unit to cast it, so one is made from the battle's SubstrateId card and
    // marked with the skill card.
    Character* carrier = CharacterMgr::instance->CreateCharacter(
        this, node, SDCard::GetElement(FightCommonMgr::instance->sdBattle()->SubstrateId));
    if (!carrier) return false;
    carrier->SetSkillCardOwner(cardID);
    BattleReportMgr::instance->RecvCharacterGoOutOfBattle(_numberID, cardID, 1);
    carrier->skillController()->DoSkillDirectly(card->SkillId, nullptr);
    // Paid last, so a carrier that could not be created costs nothing.
    CostCrystal(card->Cost);
    return true;
}

void Player::Rush() { CastForAll(Constant::SKILL_SPEEDUP_ID); }

void Player::Wait() { CastForAll(Constant::SKILL_STAY_ID); }

void Player::CastForAll(const char* constant) {
    // Rush and wait share this frame, so using either starts the cooldown of both, even if no
    // skill is cast.
    _lastRushFrame = LockStepHelper::curFrame();
    const std::string& skillID = SDConstant::GetValue(constant);
    if (_virtualCharacter && !skillID.empty()) _virtualCharacter->skillController()->DoSkillDirectly(skillID, nullptr);
}

void Player::RefrehCard() {
    _lastRefreshFrame = LockStepHelper::curFrame();
    CardDataMgr::instance->RefreshCardSeat(_numberID);
}

void Player::SendChatMsg(int msgID, float gameTime) {
    // Exactly 3 since the last message is still too soon. As _lastSendTime starts at 0, the first
    // message also has to wait until gameTime is above 3.
    if (gameTime - _lastSendTime <= 3) return;
    _lastSendTime = gameTime;
    BattleMsgMgr::SendCommandMsg(BattleMsgCreator::GenerateChatCmd(_numberID, msgID));
}

void Player::RecvChatMsg(int msgID) { FightCommonMgr::instance->view().Chat(*this, msgID); }

bool Player::CheckIsMoneyEnoughToBuild(const std::string& cardID, int ordered) const {
    const int cost = CardDataMgr::GetCardCost(cardID);
    // A cost of 0 is taken as not buildable. With 100 gold and 40 already ordered, a card for 60
    // passes and one for 61 does not.
    return cost != 0 && _gold - ordered >= cost;
}

bool Player::CheckIsPopulationEnoughToBuild(const std::string& cardID, int ordered) const {
    // The new building must still fit, hence the strict comparison: with a limit of 10 and a
    // population of 8, one order pending passes and two do not. Mercenaries skip the limit.
    return CardHelper::IsMercenaryCard(cardID) || _population + ordered < BattleMgr::instance->curMaxPopulation();
}

bool Player::MayHaveHero() const {
    return !_createdHero && BattleMgr::instance->curWave() >= BattleMgr::instance->spawnHeroWave();
}

// Uses MayHaveHero rather than CheckHeroCanBuild, since the latter may show a note.
bool Player::HasRoomFor(const std::string& cardID) const {
    return CheckIsPopulationEnoughToBuild(cardID) && (!CardDataMgr::IsHeroCard(cardID) || MayHaveHero());
}

bool Player::CheckHeroCanBuild(const std::string& cardID, bool ordered) const {
    const SDHeroCard* card = SDHeroCard::GetElement(cardID);
    // Refused without a note, whether hero or not.
    if (card && card->BasicCard == 1) return false;
    if (!CardDataMgr::IsHeroCard(cardID) || (!ordered && MayHaveHero())) return true;
    // A hero who stands or is ordered explains the refusal; otherwise the wave for heroes has not
    // come yet.
    ShowNote(_createdHero || ordered ? Constant::ONLY_ONE_HERO : Constant::CAN_NOT_BUILD_HERO);
    return false;
}

bool Player::CheckMercenryCanBuild(const std::string& cardID) const {
    if (!CardHelper::IsMercenaryCard(cardID) || CardDataMgr::instance->CheckPlayerHasMercenaryCards(_numberID, cardID))
        return true;
    ShowNote(Constant::MERCENARY_CARD_NOT_EXIST);
    return false;
}

bool Player::CheckCanUpgrade(const std::string& cardID, int subStrateID) const {
    const SubStrate* slot = SubStrateGroupData::Find(subStrateID);
    return slot && slot->currentBuilding() && slot->currentBuilding()->CheckCanUpgrade(cardID) &&
           CheckIsMoneyEnoughToBuild(cardID);
}

bool Player::CheckCrystalCanUpgrade() const {
    return CardDataMgr::IsCrystalCard(_crystalCardID) && _gold >= _crystalCardData->Cost &&
           !CheckCrystalCardDataIsMax();
}

bool Player::CheckCrystalCardDataIsMax() const {
    // A next card without a row also counts as the top level, which keeps UpgradeCrystal from
    // switching to a null row.
    return !_crystalCardData || _crystalCardData->CidAdvanceUnlock.empty() ||
           !SDHeroCard::GetElement(_crystalCardData->CidAdvanceUnlock[0]);
}

bool Player::CheckIsCrystalEnoughToSkill(const std::string& cardID) const {
    const SDSkillCard* card = SDSkillCard::GetElement(cardID);
    return card && _crystal >= card->Cost;
}

bool Player::CheckRushCD() const { return _rushCD < LockStepHelper::curFrame() - _lastRushFrame; }

bool Player::CheckCanRefresh() const { return _refreshCD < LockStepHelper::curFrame() - _lastRefreshFrame; }

void Player::ShowNote(const std::string& textID) const {
    // For other players, computer opponents included, a failed check stays silent.
    if (PlayerMgr::instance->ownPlayer() == this) FightCommonMgr::instance->view().Note(*this, textID);
}

void Player::AddTo(StateHash& hash) const {
    for (const int value : {_gold, _crystal, _population, _lastRushFrame, _lastRefreshFrame}) hash.Add(value);
    hash.Add(_crystalCardID);
    hash.Add(_createdHero);
    hash.Add(_soldCharacter);
}

}  // namespace ZQ
