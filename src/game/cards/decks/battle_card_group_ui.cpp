/*
 * Fills the list window with one cell for each deck in the cards model, and keeps the gold and
 * diamond labels in step with the account. Its buttons lead to the shop or back to the window
 * before.
 */
#include "game/cards/decks/battle_card_group_ui.h"

#include "base/text.h"
#include "game/account/accout.h"
#include "game/cards/card_offers.h"
#include "game/cards/card_ui_controller.h"
#include "game/cards/decks/battle_card_group_cell.h"
#include "game/guide/ui_guide_mgr.h"
#include "game/shop/shop_types.h"

namespace ZQ {

void BattleCardGroupUI::Created() {
    Init();
    for (const auto& button : {backBtn, goldBtn, diamondBtn}) button->clicked.Add(this, &BattleCardGroupUI::OnBtnClick);
    Accout::OnGoldChanged.Add(this, [this] { OnGoldChange(); });
    Accout::OnDiamondChanged.Add(this, [this] { OnDiamondChange(); });
    // The handlers above hear only of later changes, so the labels are filled once by hand.
    OnGoldChange();
    OnDiamondChange();
}

void BattleCardGroupUI::RefreshUI() {
    // The cells are dropped and built anew, so decks that changed state get the right face.
    _groupDic.Clear();
    const std::string path = Str(Constant::UI_BATTLEARRAY_PATH, BattleCardGroupCell::BATTLE_CARD_GROUP_PREFAB);
    for (const auto& [groupID, group] : CardUIController::instance->cardsModel().allBattleCardGroupDic())
        if (BattleCardGroupCell* cell = _groupDic.Add(path, grid->node())) cell->Init(groupID, this);
    grid->Reposition();
}

void BattleCardGroupUI::OnGoldChange() { goldLabel->text(Accout::FormatGold()); }

void BattleCardGroupUI::OnDiamondChange() { diamondLabel->text(Accout::FormatDiamond()); }

void BattleCardGroupUI::OnBtnClick() {
    const engine::Button* clicked = engine::Button::current();
    if (!UIGuideMgr::Allows(clicked->node()->name())) return;
    // Besides backBtn only goldBtn and diamondBtn are hooked up, so what is not gold is diamonds.
    if (clicked != backBtn) return OpenShopTab(this, clicked == goldBtn ? ShopItemTable::Gold : ShopItemTable::Jewel);
    UIGuideMgr::FinishIfAt(GuideName::gointobattle);
    ShowLastWindow();
    HideUI();
}

}  // namespace ZQ
