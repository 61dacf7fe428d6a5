/*
 * Fills the panel from two rows, the card's and its hero's.
 */
#include "game/modes/tower/tower_card_info.h"

#include "base/text.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "game/cards/card_rows.h"

namespace ZQ {

bool TowerCardInfo::SetCardInfo(const std::string& cardID) {
    const SDCard* card = cardID.empty() ? nullptr : SDCard::GetElement(cardID);
    const SDHeroCard* hero = HeroRowOf(card);
    // This comes before the first label is set, so a failed lookup leaves the former values in
    // place.
    if (!hero) return false;
    cardName->text(IDSHelper::GetText(card->Name));
    desc->text(IDSHelper::GetText(card->Describe));
    hp->text(Str(hero->HpFull));
    atk->text(Str(hero->AttackBase));
    atkType->text(IDSHelper::GetTextWithIDSPrefix(hero->AttackType));
    atkTypeSprite->spriteName(hero->AttackType);
    // AttackCd is in milliseconds: 1500 becomes 1.5. The divisor must stay a double, or the
    // fraction would be lost.
    atkSpeed->text(Str(hero->AttackCd / 1000.0, IDSHelper::GetText("IDS_Second")));
    armor->text(Str(hero->ArmorValue));
    armorType->text(IDSHelper::GetTextWithIDSPrefix(hero->ArmorType));
    armorTypeSprite->spriteName(hero->ArmorType);
    return true;
}

}  // namespace ZQ
