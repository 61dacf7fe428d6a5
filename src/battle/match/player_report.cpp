/*
 * Books damage, hits and healing twice: in the player's total and in the entry of the card that
 * caused them. An empty card id is turned away before either is touched, so both stay in step.
 */
#include "battle/match/player_report.h"

#include <algorithm>

namespace ZQ {

CharacterReport& PlayerReport::GetOrCreateCharacterReport(const std::string& cardID) {
    // A card seen for the first time gets a new entry at the end, which keeps the entries in order
    // of first mention.
    const auto found = std::ranges::find(_characterReports, cardID, &CharacterReport::cardID);
    return found != _characterReports.end() ? *found : _characterReports.emplace_back(cardID);
}

void PlayerReport::RecvCharacterDoDamage(const std::string& cardID, FixedNum amount) {
    if (cardID.empty()) return;
    _damageAll += amount;
    GetOrCreateCharacterReport(cardID).AddDamage(amount);
}

void PlayerReport::RecvCharacterBeHit(const std::string& cardID, FixedNum amount) {
    if (cardID.empty()) return;
    _recvDamageAll += amount;
    GetOrCreateCharacterReport(cardID).AddHitDamage(amount);
}

void PlayerReport::RecvCharacterHeal(const std::string& cardID, FixedNum amount) {
    if (cardID.empty()) return;
    _healAll += amount;
    GetOrCreateCharacterReport(cardID).AddHealVal(amount);
}

void PlayerReport::RecvCharacterGoOutOfBattle(const std::string& cardID, int count) {
    if (cardID.empty()) return;
    // Kept per card only; the player has no total for it.
    GetOrCreateCharacterReport(cardID).AddGoOutOfBattleCount(count);
}

}  // namespace ZQ
