/*
 * Adds up damage dealt, damage taken, healing and units sent out under one card ID. The totals
 * change only through the Add methods, which take amounts as they come, so a negative one lowers
 * its total.
 */
#pragma once
#include <string>

#include "base/fixed_num.h"
#include "base/zq_logger.h"

namespace ZQ {

// What a player's card achieved in a battle.
class CharacterReport {
public:
    explicit CharacterReport(std::string cardID) : _cardID(std::move(cardID)) {}

    void AddDamage(FixedNum damage) { _damage += damage; }
    void AddHitDamage(FixedNum receieveDamage) { _receiveDamage += receieveDamage; }
    void AddHealVal(FixedNum heal) { _heal += heal; }
    void AddGoOutOfBattleCount(int count) { _goOutOfBattleCount += count; }
    // Writes the three sums on one line; the card ID and the number of units sent out are not part
    // of it.
    void Log() const {
        ZQLogger::Log(LogModule::Debug, "damage is ", _damage.toString(), " receieve damage is ",
                      _receiveDamage.toString(), " heal is ", _heal.toString());
    }

    const std::string& cardID() const { return _cardID; }
    FixedNum damage() const { return _damage; }
    FixedNum receieveDamage() const { return _receiveDamage; }
    FixedNum heal() const { return _heal; }
    int goOutOfBattleCount() const { return _goOutOfBattleCount; }  // units sent out

private:
    std::string _cardID;
    FixedNum _damage, _receiveDamage, _heal;
    int _goOutOfBattleCount = 0;
};

}  // namespace ZQ
