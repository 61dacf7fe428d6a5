/*
 * Declares the line for one card, which keeps its three values after Init so that a grid can order
 * lines by them.
 */
#pragma once
#include "engine/widget.h"

namespace ZQ {

class CharacterReport;
class PlayerReport;

// What one card achieved, and its shares of its player's totals.
class BattleReportCharacterInfoCell : public engine::Component {
public:
    static constexpr const char* LEFT_CELL_NAME = "BattleInfoCardCell";
    static constexpr const char* RIGHT_CELL_NAME = "BattleInfoCardCell_Competitor";

    // The amounts as shown, rounded to whole numbers; public because the grid reads them through a
    // pointer to member.
    int damageVal = 0, recvDamageVal = 0, healVal = 0;

    // The player has to be the card's own, since that player's totals are what the shares are
    // measured against.
    void Init(const PlayerReport& player, const CharacterReport& card);

private:
    engine::Ref<engine::Sprite> icon, frame, damagePercentSlider, receieveDamageSlider, healSlider;
    engine::Ref<engine::Label> damage, receieveDamage, heal, goOutOfBattle, cardName;
    engine::Ref<engine::Label> damagePercent, recvDamagePercent, healPercent;

    BOOST_DESCRIBE_CLASS(BattleReportCharacterInfoCell, (), (), (),
                         (icon, frame, damagePercentSlider, receieveDamageSlider, healSlider, damage, receieveDamage,
                          heal, goOutOfBattle, cardName, damagePercent, recvDamagePercent, healPercent))
};

}  // namespace ZQ
