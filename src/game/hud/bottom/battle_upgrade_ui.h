#pragma once
#include <string>

#include "game/hud/bottom/battle_unit_sheet.h"
#include "game/hud/hand/character_card_ui.h"

namespace ZQ {

class Building;

// The selected building: its values, what it can become, and what a sale would bring.
class BattleUpgradeUI : public BattleUnitSheet {
public:
    void InitData(const Building& curBuilding);
    engine::Node* GetCardGo(const std::string& cardID) const;  // of that card number, or none

protected:
    void Created() override;
    void Started() override;
    void Destroyed() override;
    FixedNum armorValue() const override;

private:
    void ShowBranchData(const Building& building);
    void ShowSale();
    static bool OnSold();

    CharacterCardUI::Row branchButtons;
    engine::Ref<engine::Node> noBranch, soldPrice;
    engine::Ref<engine::Button> sold;
    engine::Ref<engine::Sprite> soldIcon;
    engine::Ref<engine::Label> soldGold;

    BOOST_DESCRIBE_CLASS(BattleUpgradeUI, (BattleUnitSheet), (), (),
                         (branchButtons, noBranch, sold, soldIcon, soldPrice, soldGold))
};

}  // namespace ZQ
