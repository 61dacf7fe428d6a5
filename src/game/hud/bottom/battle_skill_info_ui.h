#pragma once
#include "game/hud/battle_bottom_base.h"
#include "game/hud/hand/character_card_ui.h"

namespace ZQ {

// The mercenaries that the player has brought, built like the cards of the hand.
class BattleSkillInfoUI : public BattleBottomBase {
public:
    void Show() override;
    void Hide() override;

private:
    void ShowMercenaryCards();

    static constexpr int _mercenaryCardCnt = 4;

    engine::Ref<engine::Grid> skillCardPanel;
    engine::Ref<engine::Node> emptyNote;
    CharacterCardUI::Row _battleCard;  // made when they are first shown

    BOOST_DESCRIBE_CLASS(BattleSkillInfoUI, (BattleBottomBase), (), (), (skillCardPanel, emptyNote))
};

}  // namespace ZQ
