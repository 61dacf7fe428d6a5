#pragma once
#include <deque>
#include <string>

#include "battle/frame/battle_singleton.h"
#include "battle/match/player_report.h"

namespace ZQ {

// Counts what happens, for the report at the end. No rule reads it.
class BattleReportMgr : public BattleSingleton<BattleReportMgr> {
public:
    void RecvCharacterDoDamage(int numberID, const std::string& cardID, FixedNum amount);
    void RecvCharacterBeHit(int numberID, const std::string& cardID, FixedNum amount);
    void RecvCharacterHeal(int numberID, const std::string& cardID, FixedNum amount);
    void RecvCharacterGoOutOfBattle(int numberID, const std::string& cardID, int count);
    void RecvPlayerBreakDamage(int numberID, int damage);
    void RecvPlayerKillCharacter(int numberID, int count);
    void RecvPlayerAddGold(int numberID, int gold);
    void RecvPlayerAddCrystal(int numberID, int crystal);

    PlayerReport& GetOrCreatePlayerReport(int numberID);
    const std::deque<PlayerReport>& playerReports() const { return _playerReports; }  // as they were first named

private:
    std::deque<PlayerReport> _playerReports;
};

}  // namespace ZQ
