/*
 * Declares the sheet of the selected unit, which remembers the unit, the attack speed last written
 * and the icons in use, so that Frame can update the values and UpdateBuff replace the icons.
 */
#pragma once
#include <string>

#include "game/hud/bottom/battle_unit_sheet.h"

namespace engine {
class Grid;
}

namespace ZQ {

class BattleBuffIcon;
class Character;

// The selected unit, whose values follow the fight as long as it lives.
class BattleCharacterUI : public BattleUnitSheet {
public:
    void ShowCharacter(const Character& character);
    void UpdateBuff();

    static std::string BonusText(int base, FixedNum bonus);
    static std::string IntervalText(int attackCd, FixedNum speed, FixedNum baseSpeed);

protected:
    void Frame() override;
    FixedNum armorValue() const override;

private:
    void ShowData();
    void UpdatePorperty();
    void UpdateBars();
    void UpdateRecovery();

    engine::Ref<engine::Sprite> hpSprite, mpSprite;
    engine::Ref<engine::Label> mpLabel, attackDistance, hpRecovery, mpRecovery;
    engine::Ref<engine::Grid> buffGrid;
    // Taken from the UI pool; UpdateBuff gives them back before it spawns new ones.
    std::vector<engine::Ref<BattleBuffIcon>> _battleBuffIcons;
    // Null until the first ShowCharacter; as long as it is, Frame hides the sheet.
    const Character* _character = nullptr;
    FixedNum _lastAtkSpeed = 1;

    BOOST_DESCRIBE_CLASS(BattleCharacterUI, (BattleUnitSheet), (), (),
                         (hpSprite, mpSprite, mpLabel, attackDistance, hpRecovery, mpRecovery, buffGrid))
};

}  // namespace ZQ
