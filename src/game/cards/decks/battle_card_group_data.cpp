/*
 * Sorts a deck's card numbers into heroes and skill cards by looking them up among the cards the
 * player holds.
 */
#include "game/cards/decks/battle_card_group_data.h"

#include "game/cards/card_ui_controller.h"

namespace ZQ {

CreatedBattleCardGroupData::CreatedBattleCardGroupData(int groupID, BattleCardGroupState groupState,
                                                       std::string groupName, int isBattle,
                                                       const std::vector<int>& cardIDs)
    : BattleCardGroupData(groupID, groupState, std::move(groupName)), _isDebut(isBattle == 1) {
    AnalysisCard(cardIDs);
}

// The tables are rebuilt from nothing, and a number found in neither collection is dropped. With 7
// a held hero and 9 not held, {7, 9} leaves only 7 in the hero and total tables.
void CreatedBattleCardGroupData::AnalysisCard(const std::vector<int>& cardIDs) {
    _debutHeroDic.clear();
    _debutSkillDic.clear();
    _debutTotalDic.clear();
    const auto& cards = CardUIController::instance;
    if (!cards) return;
    for (const int cardID : cardIDs) {
        if (const auto hero = FindCard(cards->heroCollectedCards(), cardID))
            _debutTotalDic[cardID] = _debutHeroDic[cardID] = hero;
        else if (const auto skill = FindCard(cards->skillCollectedCards(), cardID))
            _debutTotalDic[cardID] = _debutSkillDic[cardID] = skill;
    }
}

}  // namespace ZQ
