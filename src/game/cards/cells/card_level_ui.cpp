/*
 * Fills a row with a hero's level and fighting values and opens the card's window on a tap. Init
 * keeps the card for that tap.
 */
#include "game/cards/cells/card_level_ui.h"

#include "base/text.h"
#include "data/tables/cards.h"
#include "engine/node.h"
#include "game/cards/card_rows.h"
#include "game/cards/card_ui_controller.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

void CardLevelUI::Init(const std::shared_ptr<ServerCard>& card) {
    _card = card;
    _sdCard = card->sdCard();
    _cardCnt = card->cardCnt();
    const SDHeroCard* hero = _sdCard ? SDHeroCard::GetElement(_sdCard->Id) : nullptr;
    // Skill cards and unknown rows have no hero values, so the labels stay as they were, though
    // the new card is already stored.
    if (!hero) return;
    icon->spriteName(_sdCard->IconName);
    cardName->text(_sdCard->Id);
    cardLevel->text(Str(_sdCard->Level));
    atkLable->text(Str(hero->AttackBase));
    atkSpeed->text(AttackIntervalText(*hero));
    defLable->text(Str(hero->ArmorValue));
    Count->text(Str(_cardCnt, " / ", _sdCard->UpgradeCardCost));
}

void CardLevelUI::OnClick() {
    CardUIController::instance->OpenCardInfoUI(_card, node()->Above<UIBaseWindow>(), false, nullptr);
}

}  // namespace ZQ
