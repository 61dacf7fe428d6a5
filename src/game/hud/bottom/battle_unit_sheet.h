#pragma once
#include <vector>

#include "battle/units/talent_cards_model.h"
#include "engine/widget.h"
#include "game/hud/battle_bottom_base.h"

namespace ZQ {

class BattlePressedBtns;
class BattleSkillIcon;
struct SDCard;
struct SDHeroCard;

// What the windows of a building and of a unit both show of its card. Portrait and types explain themselves when held.
class BattleUnitSheet : public BattleBottomBase {
public:
    void Show() override;

protected:
    void Created() override;
    void ShowData(const SDCard& card, const SDHeroCard& heroCard);
    virtual FixedNum armorValue() const = 0;  // of which the table of armour tells what it takes off

    const SDHeroCard* _heroCard = nullptr;
    TalentProperty _base;  // what its units begin with
    engine::Ref<engine::Label> hpLabel, atk, armor, atkSpeed;

private:
    void ShowSkillData(const SDCard& card);
    void OnAtkAmrorPressed(const BattlePressedBtns* btn, bool isPressed);

    engine::Ref<engine::Sprite> portrait, atkTypeIcon, armorTypeIcon;
    engine::Ref<engine::Label> atkType, armorType, cardLevel;
    engine::Ref<BattlePressedBtns> atkTypeDes, armorTypeDes, portraitBtn;
    std::vector<engine::Ref<BattleSkillIcon>> skillButtons;

    BOOST_DESCRIBE_CLASS(BattleUnitSheet, (BattleBottomBase), (), (hpLabel, atk, armor, atkSpeed),
                         (portrait, atkTypeIcon, armorTypeIcon, atkType, armorType, cardLevel, atkTypeDes, armorTypeDes,
                          portraitBtn, skillButtons))
};

}  // namespace ZQ
