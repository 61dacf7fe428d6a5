/*
 * Books damage, healing, units sent out, kills and income per player for the closing report. Each
 * Recv call looks up the report of its numberID, creating it on first mention, and hands the
 * amount on to that PlayerReport. Nothing has to be registered beforehand, and a player who is
 * never mentioned has no report.
 */
#include "battle/match/battle_report_mgr.h"

#include <algorithm>

namespace ZQ {

// A linear search by numberID, which appends a new report when none matches. Appending to a deque
// leaves references to its elements valid, so a reference returned earlier survives the arrival of
// another player.
PlayerReport& BattleReportMgr::GetOrCreatePlayerReport(int numberID) {
    const auto found = std::ranges::find(_playerReports, numberID, &PlayerReport::numberID);
    return found != _playerReports.end() ? *found : _playerReports.emplace_back(numberID);
}

void BattleReportMgr::RecvCharacterDoDamage(int numberID, const std::string& cardID, FixedNum amount) {
    GetOrCreatePlayerReport(numberID).RecvCharacterDoDamage(cardID, amount);
}

void BattleReportMgr::RecvCharacterBeHit(int numberID, const std::string& cardID, FixedNum amount) {
    GetOrCreatePlayerReport(numberID).RecvCharacterBeHit(cardID, amount);
}

void BattleReportMgr::RecvCharacterHeal(int numberID, const std::string& cardID, FixedNum amount) {
    GetOrCreatePlayerReport(numberID).RecvCharacterHeal(cardID, amount);
}

void BattleReportMgr::RecvCharacterGoOutOfBattle(int numberID, const std::string& cardID, int count) {
    GetOrCreatePlayerReport(numberID).RecvCharacterGoOutOfBattle(cardID, count);
}

void BattleReportMgr::RecvPlayerBreakDamage(int numberID, int damage) {
    GetOrCreatePlayerReport(numberID).AddBreakDamage(damage);
}

void BattleReportMgr::RecvPlayerKillCharacter(int numberID, int count) {
    GetOrCreatePlayerReport(numberID).AddKillCharacterCount(count);
}

void BattleReportMgr::RecvPlayerAddGold(int numberID, int gold) {
    GetOrCreatePlayerReport(numberID).AddGoldCount(gold);
}

void BattleReportMgr::RecvPlayerAddCrystal(int numberID, int crystal) {
    GetOrCreatePlayerReport(numberID).AddCrystalCount(crystal);
}

}  // namespace ZQ
