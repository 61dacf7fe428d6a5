/*
 * Fills the sheet for a selected building and keeps its sale price current. InitData shows the
 * values, the sale and the branches once; after that, the callbacks that Started sets call
 * ShowSale again when an army spawns or the own player sells. Price and sale both go through the
 * slot manager, since no building is kept here.
 */
#include "game/hud/bottom/battle_upgrade_ui.h"

#include "base/text.h"
#include "battle/match/battle_mgr.h"
#include "battle/match/building.h"
#include "battle/match/player.h"
#include "battle/match/sub_strate.h"
#include "data/tables/cards.h"
#include "game/core/widgets/battle_pressed_btns.h"
#include "game/hud/battle_ui_mgr.h"
#include "game/hud/hud_helper.h"
#include "game/hud/info/battle_card_helper.h"
#include "game/match/sub_strate_mgr.h"

namespace ZQ {

void BattleUpgradeUI::Created() {
    BattleUnitSheet::Created();
    BattleUIMgr::instance->BindOrder(sold, [] { return OnSold(); });
    BattleUIMgr::instance->BindBtnTips(sold->node()->Get<BattlePressedBtns>(), [] {
        return SubStrateMgr::instance->CheckSoldGoldIsOrigin() ? "IDS_Sold_Total_Button" : "IDS_Sold_Button";
    });
    for (CharacterCardUI* card : branchButtons) card->SetUpgradeCard(true);
}

void BattleUpgradeUI::Started() {
    Player* own = HudHelper::ownPlayer();
    if (!own) return;
    BattleMgr::instance->OnSpawnArmy.Add(this, [this] { ShowSale(); });
    own->onSoldBuilding = [this] { ShowSale(); };
}

void BattleUpgradeUI::Destroyed() {
    // The callback holds this window, so it must not outlive it.
    if (Player* own = HudHelper::ownPlayer()) own->onSoldBuilding = nullptr;
}

void BattleUpgradeUI::InitData(const Building& curBuilding) {
    // First, since it sets _base and _heroCard, which the next line reads.
    ShowData(curBuilding.cardData(), curBuilding.heroCardData());
    BattleCardHelper::ShowStat(hpLabel, _base.hpMax, _heroCard->HpFull);
    sold->node()->active(curBuilding.subStrate()->subStrateType() != SubStrateType::crystal);  // nobody sells there
    ShowSale();
    ShowBranchData(curBuilding);
}

void BattleUpgradeUI::ShowBranchData(const Building& building) {
    std::vector<const SDCard*> branches;
    // An id without a card row is left out, so the note also appears when none of the ids has one.
    for (const std::string& id : building.GetUpgradeBranchList())
        if (const SDCard* card = SDCard::GetElement(id)) branches.push_back(card);
    BattleCard::DealRow(branchButtons, branches);
    noBranch->active(branches.empty());
}

void BattleUpgradeUI::ShowSale() {
    const SubStrateMgr& slots = *SubStrateMgr::instance;
    soldPrice->active(slots.IsForSale());
    soldGold->text(Str(slots.GetCurrentSubstrateBuildingSoldGold()));
    soldIcon->spriteName(slots.CheckSoldGoldIsOrigin() ? "totalsold" : "sold");
}

bool BattleUpgradeUI::OnSold() {
    SubStrateMgr& slots = *SubStrateMgr::instance;
    // Asked before the sale, which may change the answer.
    const bool canSell = slots.CheckCanSold();
    slots.OnBarrackSold();
    return canSell;
}

FixedNum BattleUpgradeUI::armorValue() const { return _heroCard->ArmorValue; }

engine::Node* BattleUpgradeUI::GetCardGo(const std::string& cardID) const {
    return CharacterCardUI::FindInRow(branchButtons, cardID);
}

}  // namespace ZQ
