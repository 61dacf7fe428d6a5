/*
 * Defines members of the two card controllers and of three UI classes, so that callers can link
 * against them. Clear gives up the shared instance on request, the two getters hand out the
 * windows that the card controller holds, and the deck controller reads its cards in play through
 * the card controller. The empty bodies leave all state as it was.
 */
#include "game/cards/card_ui_controller.h"
#include "game/cards/collection/cards_panel_ui.h"
#include "game/cards/collection/redundant_ui.h"
#include "game/cards/decks/battle_group_controller.h"
#include "game/cards/hero/card_info_panel.h"

namespace ZQ {

using HeldCard = const std::shared_ptr<ServerCard>&;

// Defaulted here and not in the class, so the members are destroyed where the included headers
// have made the window types complete.
CardUIController::~CardUIController() = default;
void CardUIController::Clear(bool clearInstance) {
    // With false the call changes nothing, and the controller stays in place.
    if (clearInstance) ClearInstance(instance);
}
CardsPanelUI* CardUIController::cardsPanelUI() const { return _cardsPanelUI; }
CardInfoPanel* CardUIController::cardInfoUI() const { return _cardInfoUI; }
void CardUIController::AttemptOpenCardUI(UIBaseWindow*) {}
void CardUIController::OpenCardUI() {}
void CardUIController::OpenCardInfoUI(HeldCard, UIBaseWindow*, bool, UIBaseWindow*) {}
void CardUIController::OpenCardInfoUIFromCardUI(HeldCard) {}
void CardUIController::OpenCardInfoUIFromConsortiaUI(HeldCard, UIBaseWindow*) {}
void CardUIController::OpenCardInfoUIFromBuyCardUI(HeldCard) {}
void CardUIController::OpenSkillInfoPanel(HeldCard, UIBaseWindow*, UIBaseWindow*) {}
void CardUIController::OpenSkillInfoPanelFromCardUI(HeldCard) {}
void CardUIController::OpenSkillInfoPanelFromConsortiaUI(HeldCard, UIBaseWindow*) {}
void CardUIController::OpenSkillInfoPanelFromBuyCardPanel(HeldCard) {}
void CardUIController::RefresCardhUI() {}
void CardUIController::FinishUpgradeGuide() {}

void BattleGroupController::Clear(bool clearInstance) {
    if (clearInstance) ClearInstance(instance);
}
void BattleGroupController::AttempOpenBattleCardGroupUI(UIBaseWindow*) {}
void BattleGroupController::GetBattleDebutAndCardData(std::function<void()>) {}
const ServerCardsByNumber& BattleGroupController::debutTotalDic() {
    // The map belongs to the card controller's model and comes back by reference, so that
    // controller must exist at the call and for as long as the result is used.
    return CardUIController::instance->cardsModel().debutTotalDic();
}

void CardsPanelUI::Created() {}
void CardsPanelUI::Enabled() {}
void CardsPanelUI::RefreshCardUI() {}
void CardInfoPanel::InitServerCard(HeldCard, const SDCard*) {}
int CardInfoPanel::cardID() const { return 0; }
void RedundantUI::Created() {}
void RedundantUI::Refresh() {}

}  // namespace ZQ
