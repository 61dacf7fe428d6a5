/*
 * Runs the guild hub: it switches between the faces for players with and without a guild, shows
 * gold and diamonds, and leads to help and the shop. Created wires the buttons and the account's
 * events, and the two money labels are then redrawn at each change. RefreshUI takes the membership
 * from the shared guild model.
 */
#include "game/guild/hub/consortia_ui.h"

#include <utility>

#include "base/zq_logger.h"
#include "game/account/accout.h"
#include "game/core/dialogs/help_window.h"
#include "game/core/ui/controllers.h"
#include "game/guild/board/message_list_ui.h"
#include "game/guild/consortia_helpers.h"
#include "game/guild/hub/add_consortia_ui.h"
#include "game/guild/hub/create_consortia_ui.h"
#include "game/shop/shop_controller.h"

namespace ZQ {
namespace {

// Turns on the toggle on the button's own node, so the node must carry both components.
void SwitchOn(engine::Button* tab) { tab->node()->Get<engine::Toggle>()->on(true); }

}  // namespace

void ConsortiaUI::Created() {
    Init();
    closeConBtn->clicked.Add(this, &ConsortiaUI::OnCloseClick);
    myConsortiaInfoBtn->clicked.Add(this, &ConsortiaUI::OnHelpClick);
    goldBtn->clicked.Add(this, &ConsortiaUI::OnGoldClick);
    diamondBtn->clicked.Add(this, &ConsortiaUI::OnDiamondClick);
    Accout::OnGoldChanged.Add(this, [this] { RefreshGoldAndDiamond(); });
    Accout::OnDiamondChanged.Add(this, [this] { RefreshGoldAndDiamond(); });
    RefreshGoldAndDiamond();
}

void ConsortiaUI::RefreshGoldAndDiamond() {
    goldLabel->text(Accout::FormatGold());
    diamondLabel->text(Accout::FormatDiamond());
}

// The face of a player with or without a guild, beginning with its first tab.
void ConsortiaUI::RefreshUI() {
    const bool isJoined = Consortia().consortiaModel.isJoined();
    // If the right face is already up, the player stays on the tab he has chosen; only a change of
    // membership goes back to the first.
    if ((isJoined ? joinedConsortiaObj : notJoinedConsortiaObj)->active()) return;
    joinedConsortiaObj->active(isJoined);
    notJoinedConsortiaObj->active(!isJoined);
    SwitchOn(isJoined ? chatBtn : addConsortBtn);
}

void ConsortiaUI::OnCloseClick() {
    CloseUI();
    Consortia().OnClose();
}

void ConsortiaUI::OnHelpClick() {
    MakeController<HelpWindowController>().OpenHelpWindow(Constant::CONSORTIA_TITLE, Constant::CONSORTIA_HELP);
}

void ConsortiaUI::OnGoldClick() {
    // Without a shop controller the tap does nothing.
    if (const auto shop = ShopController::instance) shop->AttemptOpenShopUI(this, ShopItemTable::Gold, false, nullptr);
}

void ConsortiaUI::OnDiamondClick() {
    if (const auto shop = ShopController::instance) shop->AttemptOpenShopUI(this, ShopItemTable::Jewel, false, nullptr);
}

}  // namespace ZQ
