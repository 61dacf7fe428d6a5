/*
 * Fills a bottom panel with a row of the own player's mercenary cards. The row is built on the
 * first Show and dealt again on each one, from the list as it stands then, with a note in place of
 * cards when that list is empty.
 */
#include "game/hud/bottom/battle_skill_info_ui.h"

#include "battle/frame/card_data_mgr.h"
#include "battle/match/player.h"
#include "engine/lists.h"
#include "game/hud/battle_ui_mgr.h"
#include "game/hud/hud_helper.h"

namespace ZQ {

void BattleSkillInfoUI::Show() {
    BattleBottomBase::Show();
    BattleUIMgr::instance->ShowReturnBtn(true);
    if (_battleCard.empty()) _battleCard = CharacterCardUI::CreateRow(skillCardPanel, _mercenaryCardCnt);
    ShowMercenaryCards();
}

// Or the next slot would get a card that is no longer seen.
void BattleSkillInfoUI::Hide() {
    BattleUIMgr::instance->ClearSelectCharacter();
    BattleBottomBase::Hide();
}

void BattleSkillInfoUI::ShowMercenaryCards() {
    const auto& cards = CardDataMgr::instance->GetMercenaryCard(HudHelper::ownPlayer()->numberID());
    BattleCard::DealRow(_battleCard, cards);
    emptyNote->active(cards.empty());
    skillCardPanel->Reposition();
}

}  // namespace ZQ
