/*
 * Collects the running results of one player, named by number, and a report for each card. The
 * plain counters are raised directly by callers, while the Recv methods also find or make the
 * card's entry. Readers get the totals by value and the card entries as a const reference.
 */
#pragma once
#include <deque>
#include <string>

#include "battle/units/character_report.h"

namespace ZQ {

// What a player achieved in a battle.
class PlayerReport {
public:
    explicit PlayerReport(int numberID) : _numberID(numberID) {}

    // This and the three adders below sum what they are given, without a check of sign or range.
    void AddBreakDamage(int damage) { _breakDamage += damage; }
    void AddKillCharacterCount(int count) { _killCharacterCount += count; }
    void AddGoldCount(int gold) { _goldCount += gold; }
    void AddCrystalCount(int crystal) { _crystalCount += crystal; }
    // Nothing for an empty card id.
    void RecvCharacterDoDamage(const std::string& cardID, FixedNum amount);
    void RecvCharacterBeHit(const std::string& cardID, FixedNum amount);
    void RecvCharacterHeal(const std::string& cardID, FixedNum amount);
    void RecvCharacterGoOutOfBattle(const std::string& cardID, int count);
    // Unlike the Recv methods it does not filter the id, so an empty one gets an entry too.
    CharacterReport& GetOrCreateCharacterReport(const std::string& cardID);

    int numberID() const { return _numberID; }
    int breakDamage() const { return _breakDamage; }
    int killCharacterCount() const { return _killCharacterCount; }
    int goldCount() const { return _goldCount; }
    int crystalCount() const { return _crystalCount; }
    FixedNum damageAll() const { return _damageAll; }
    FixedNum recvDamageAll() const { return _recvDamageAll; }
    FixedNum healAll() const { return _healAll; }
    const std::deque<CharacterReport>& characterReports() const {
        return _characterReports;
    }  // as they were first named

private:
    int _numberID;
    int _breakDamage = 0, _killCharacterCount = 0, _goldCount = 0, _crystalCount = 0;
    FixedNum _damageAll, _recvDamageAll, _healAll;
    // A deque, because adding at its end leaves references to earlier entries valid; in a vector,
    // one returned by GetOrCreateCharacterReport could dangle after the next new card.
    std::deque<CharacterReport> _characterReports;
};

}  // namespace ZQ
