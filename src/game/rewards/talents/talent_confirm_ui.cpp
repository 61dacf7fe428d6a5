/*
 * Asks for consent before talent reels are spent. A derived window fills its own labels and passes
 * its price to Ask, which stores the callback and decides whether the confirm button works.
 * Confirming runs the callback and then closes; the other two buttons just close.
 */
#include "game/rewards/talents/talent_confirm_ui.h"

#include "base/text.h"
#include "data/ids_helper.h"
#include "data/tables/rewards.h"
#include "game/core/widgets/tint.h"
#include "game/rewards/props/knapsack_controller.h"

namespace ZQ {

void TalentConfirmUI::Created() {
    Init();
    confirm->clicked.Add(this, &TalentConfirmUI::OnConfirm);
    cancel->clicked.Add(this, &TalentConfirmUI::OnClose);
    close->clicked.Add(this, &TalentConfirmUI::OnClose);
}

// The balance is compared once, when the question is put: with a cost of 3, three reels enable the
// button and two leave it grey. Without a knapsack it is grey as well.
void TalentConfirmUI::Ask(int cost, std::function<void()> callback) {
    _confirmCallback = std::move(callback);
    const auto& knapsack = KnapsackController::instance;
    const bool canPay = knapsack && knapsack->talentModel().talentReelCnt() >= cost;
    confirm->enabled(canPay);
    SetGrey(confirm, !canPay);
}

void TalentConfirmUI::OnConfirm() {
    // Closing empties the callback, so a second tap during the fade sends nothing more.
    if (_confirmCallback) _confirmCallback();
    OnClose();
}

void TalentConfirmUI::OnClose() {
    _confirmCallback = nullptr;  // its buttons still answer while it fades
    DestroyUIAfterAnimation();
}

void TalentSelectConfirmUI::InitData(const SDTalentTree& talent, std::function<void()> callback) {
    AddCost->text(Str(talent.Cost));
    AddTalentName->text(IDSHelper::GetText(talent.Description));
    Ask(talent.Cost, std::move(callback));
}

void TalentChangeConfrimUI::InitData(const SDTalentTree& talent, std::function<void()> callback) {
    changeCost->text(Str(talent.ResetCost));
    targetTalentName->text(IDSHelper::GetText(talent.Description));
    Ask(talent.ResetCost, std::move(callback));
}

}  // namespace ZQ
