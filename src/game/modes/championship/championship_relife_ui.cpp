/*
 * Asks whether the player wants to buy another life and passes the answer on. Init shows the price
 * for the current win count; confirming checks the diamonds, sends the request and records the
 * answer, and declining only records it. The recorded answer makes CheckIfCanRelife() false.
 */
#include "game/modes/championship/championship_relife_ui.h"

#include "base/format.h"
#include "data/ids_helper.h"
#include "game/account/accout.h"
#include "game/core/ui/note_controller.h"
#include "game/modes/championship/championship_controller.h"
#include "game/modes/championship/championship_game_ui.h"
#include "game/modes/championship/championship_helper.h"
#include "game/modes/championship/championship_model.h"
#include "game/shop/shop_controller.h"

namespace ZQ {

void ChampionshipRelifeUI::Created() {
    confirmBtn->clicked.Add(this, &ChampionshipRelifeUI::OnConfirmClick);
    cancleBtn->clicked.Add(this, &ChampionshipRelifeUI::OnCancleClick);
    closeBtn->clicked.Add(this, &ChampionshipRelifeUI::OnCancleClick);
}

void ChampionshipRelifeUI::Init() {
    const int price = ChampionshipHelper::Model().increaseLifeCostJewel();
    contentLabel->text(Format(IDSHelper::GetText("IDS_Championship_Relife_Confirm_2"), price));
}

void ChampionshipRelifeUI::OnConfirmClick() {
    ChampionshipController& controller = *ChampionshipController::instance;
    ChampionshipModel& model = ChampionshipHelper::Model();
    if (!Accout::CheckIsDiamondEnough(model.increaseLifeCostJewel())) {
        NoteController::ShowNote("IDS_Common_UserJewelNotEnough");
        if (const auto shop = ShopController::instance)
            shop->AttemptOpenShopUI(controller.championshipGameUI(), ShopItemTable::Jewel, false, this);
        // Leaves before the answer is recorded, so the offer still stands after a visit to the
        // shop.
        return;
    }
    // The window may be gone when the callback runs, hence the checked reference instead of a bare
    // this.
    controller.SendChampionshipRelife([window = engine::Ref<ChampionshipRelifeUI>(this)] {
        if (window) window->CloseUI();
    });
    // Recorded as soon as the request is sent, without waiting for the callback.
    model.WriteIfAlreadyAskRelife();
}

void ChampionshipRelifeUI::OnCancleClick() {
    CloseUI();
    ChampionshipHelper::Model().WriteIfAlreadyAskRelife();
}

}  // namespace ZQ
