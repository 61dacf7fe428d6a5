// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/match/player.h"

#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_helper.h"
#include "data/tables/battle.h"

namespace ZQ {

Player::Player(std::string nickName, int numberID, bool isAI)
    : _nickName(std::move(nickName)), _numberID(numberID), _isAI(isAI) {
    const SDBattle& battle = *FightCommonMgr::instance->sdBattle();
    _rushCD = LockStepHelper::ConvertTimeToFrame(battle.SpeedUpCD);
    _refreshCD = LockStepHelper::ConvertTimeToFrame(battle.ChangeCD);
    _lastRushFrame = -_rushCD;
    _lastRefreshFrame = -_refreshCD;
}

int Player::cyrstalPerSec() const { return {}; }

void Player::AddGold(int gold, bool needIncludeBattleReport) {}

void Player::AddSoldGold(int gold, bool needIncludeBattleReport) {}

void Player::SpendGold(int cost) {}

void Player::InitCrystal(int crystal, const std::string& cardId) {}

void Player::AddCrystal(int value) {}

void Player::Update(int frame) {}

bool Player::CreateBuilding(int subStrateID, const std::string& cardID) { return {}; }

bool Player::UpgradeBuilding(int subStrateID, const std::string& cardID) { return {}; }

bool Player::SoldBuilding(int subStrateID) { return {}; }

bool Player::UpgradeCrystal() { return {}; }

bool Player::ReleaseSkill(const ReleaseSkillCmd& command, bool auto_) { return {}; }

void Player::Rush() {}

void Player::Wait() {}

void Player::RefrehCard() {}

void Player::RecvChatMsg(int msgID) {}

bool Player::CheckIsMoneyEnoughToBuild(const std::string& cardID) const { return {}; }

bool Player::CheckIsPopulationEnoughToBuild(const std::string& cardID) const { return {}; }

bool Player::CheckHeroCanBuild(const std::string& cardID) const { return {}; }

bool Player::CheckMercenryCanBuild(const std::string& cardID) const { return {}; }

bool Player::CheckCanUpgrade(const std::string& cardID, int subStrateID) const { return {}; }

bool Player::CheckCrystalCanUpgrade() const { return {}; }

bool Player::CheckCrystalCardDataIsMax() const { return {}; }

bool Player::CheckIsCrystalEnoughToSkill(const std::string& cardID) const { return {}; }

bool Player::CheckRushCD() const { return {}; }

bool Player::CheckCanRefresh() const { return {}; }

void Player::SendChatMsg(int msgID, float gameTime) {}

void Player::AddTo(StateHash& hash) const {}

void Player::Pay(int cost) {}

void Player::ShowNote(const std::string& textID) const {}

}  // namespace ZQ
