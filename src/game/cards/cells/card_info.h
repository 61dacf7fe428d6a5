/*
 * Declares a window that presents a single card, hero or skill, from its table row alone. Init is
 * the sole public way in and may be repeated for another card.
 */
#pragma once
#include "engine/lists.h"
#include "game/core/pool/pooled_cells.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class PropertyCell;
struct SDCard;
struct SDHeroCard;

// A card's values, shown beside its portrait while that is held.
class CardInfo : public UIBaseWindow {
public:
    void Init(const SDCard& sdCard);

private:
    void Refresh();
    void ShowHero(const SDHeroCard& hero);
    void ShowSkillCard();
    void ClearSkillGrid();

    engine::Ref<engine::Label> cardNameLabel;
    engine::Ref<engine::Sprite> iconSprite, frameSprite;
    engine::Ref<engine::Node> heroInfoObj;
    engine::Ref<engine::Label> Hp, atk, def, atkSpeed, manaRecovery, atkDis, breakDamageVal, atkType, armorType;
    engine::Ref<engine::Grid> skillGrid;
    // Cells of the skill grid, refilled for each skill card shown.
    PooledCells<PropertyCell> _propertyCellList;
    // Not owned: Init keeps the address of the row it is given, so that row must outlive its use
    // here.
    const SDCard* _sdCard = nullptr;

    BOOST_DESCRIBE_CLASS(CardInfo, (UIBaseWindow), (), (),
                         (cardNameLabel, iconSprite, frameSprite, heroInfoObj, Hp, atk, def, atkSpeed, manaRecovery,
                          atkDis, breakDamageVal, atkType, armorType, skillGrid))
};

}  // namespace ZQ
