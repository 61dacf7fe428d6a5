/*
 * Writes one card's line in the report. Damage, received damage and healing each go through
 * ShowShare, which sets amount, bar and percentage and returns the whole number that the grid
 * later sorts by.
 */
#include "game/match/report/battle_report_character_info_cell.h"

#include "base/format.h"
#include "base/text.h"
#include "battle/match/player_report.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"

namespace ZQ {
namespace {

// Gives the whole number that it shows.
int ShowShare(FixedNum value, FixedNum total, engine::Label* amount, engine::Sprite* bar, engine::Label* percent) {
    // A total of zero cannot be divided by, so the share stays 0 and the text is a plain 0%. With
    // 50 of 200 the share is 0.25 and the percentage 25.
    const bool hasTotal = total != FixedNum();
    const float share = hasTotal ? (value / total).NormalizeToFloat() : 0;
    amount->text(Str(value.NormalizeToInt()));
    bar->fill(share);
    percent->text(hasTotal ? Format("{0:N2}%", share * 100) : "0%");
    return value.NormalizeToInt();
}

}  // namespace

void BattleReportCharacterInfoCell::Init(const PlayerReport& player, const CharacterReport& card) {
    // A card without a table row leaves picture, frame and name untouched, but its numbers are
    // still written.
    if (const SDCard* row = SDCard::GetElement(card.cardID())) {
        icon->spriteName(row->Portrait);
        frame->spriteName(Str("card_frame", row->Rarity));
        cardName->text(IDSHelper::GetText(row->Name));
    }
    goOutOfBattle->text(Str(card.goOutOfBattleCount()));
    damageVal = ShowShare(card.damage(), player.damageAll(), damage, damagePercentSlider, damagePercent);
    recvDamageVal = ShowShare(card.receieveDamage(), player.recvDamageAll(), receieveDamage, receieveDamageSlider,
                              recvDamagePercent);
    healVal = ShowShare(card.heal(), player.healAll(), heal, healSlider, healPercent);
}

}  // namespace ZQ
