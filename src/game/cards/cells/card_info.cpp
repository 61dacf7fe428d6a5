/*
 * Shows a card's values in one of two layouts, chosen by the card's kind. Init stores the row and
 * Refresh fills the shared name, portrait and frame, then either the hero's labels or a grid of
 * skill properties. Refresh and ShowSkillCard read the stored row without a check, so Init has to
 * come first.
 */
#include "game/cards/cells/card_info.h"

#include "base/text.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "game/cards/card_rows.h"
#include "game/cards/cells/property_cell.h"
#include "game/cards/skills/skill_card_info_panel.h"

namespace ZQ {

void CardInfo::Init(const SDCard& sdCard) {
    _sdCard = &sdCard;
    Refresh();
}

void CardInfo::Refresh() {
    cardNameLabel->text(IDSHelper::GetText(_sdCard->Name));
    iconSprite->spriteName(_sdCard->Portrait);
    frameSprite->spriteName(PortraitFrameSprite(_sdCard->Rarity));
    const bool isSkill = IsSkillCard(*_sdCard);
    // Both parts are switched on each refresh, since the same window may have shown the other kind
    // before.
    heroInfoObj->active(!isSkill);
    skillGrid->node()->active(isSkill);
    if (isSkill)
        ShowSkillCard();
    else if (const SDHeroCard* hero = SDHeroCard::GetElement(_sdCard->Id))
        ShowHero(*hero);
}

void CardInfo::ShowHero(const SDHeroCard& hero) {
    Hp->text(Str(hero.HpFull));
    atk->text(Str(hero.AttackBase));
    atkSpeed->text(AttackIntervalText(hero));
    def->text(Str(hero.ArmorValue));
    atkDis->text(AttackDistanceText(hero));
    manaRecovery->text(Str(hero.ManaRecoveryRate));
    breakDamageVal->text(Str(hero.BreakDamage));
    atkType->text(IDSHelper::GetTextWithIDSPrefix(hero.AttackType));
    armorType->text(IDSHelper::GetTextWithIDSPrefix(hero.ArmorType));
}

void CardInfo::ShowSkillCard() {
    // Cells of the previous card are cleared first, or the grid would show both cards' properties.
    ClearSkillGrid();
    const std::string path = Str(Constant::UI_SKILL_CARD_PATH, PropertyCell::PROPERTY_CELL_PREFAB_NAME);
    for (const DisplaySkillProperty& property : SkillCardInfoPanel::ParseDisplaySkillProperty(_sdCard->Id))
        if (PropertyCell* cell = _propertyCellList.Add(path, skillGrid->node())) cell->Init(nullptr, property, false);
    // Placed after the loop so the layout takes in the new cells.
    skillGrid->Reposition();
}

void CardInfo::ClearSkillGrid() { _propertyCellList.Clear(); }

}  // namespace ZQ
