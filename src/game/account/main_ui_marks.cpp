// The red dots of the main window, and the buttons that are only there while they offer something. What belongs to an
// absent controller is hidden.

#include "game/account/accout.h"
#include "game/account/main_ui.h"
#include "game/account/main_ui_controller.h"
#include "game/app/coroutine_helper.h"
#include "game/core/ui/tools.h"

namespace ZQ {
namespace {

engine::Routine DrawWhenArrived(engine::Ref<MainUI> window, bool (*hasArrived)(), std::function<void()> draw) {
    while (window && !hasArrived()) co_await engine::NextFrame{};
    if (window) draw();
}

}  // namespace

// At once when the data is there; never after the window is gone.
void MainUI::WhenArrived(bool (*hasArrived)(), std::function<void()> draw) {
    CoroutineHelper::StartCoroutineBehaviour(DrawWhenArrived(this, hasArrived, std::move(draw)));
}

void MainUI::RefreshFeatureMarks() {
    RefreshTavernTips();
    friendTips->active(!IsLocked(friendBtn) && false);  // PENDING(social): an unread chat message or an invitation

    cardRedDot->active(!IsLocked(cardBtn) && false);  // PENDING(cards): CheckCardUIWhetherHasRedDot

    signTips->active(false);  // PENDING(activities): SignActivityController TodayCanSign
    RefreshAllMissionTips();
    RefreshShopRedDot();
    mailTips->active(false);  // PENDING(social): MailController CheckIfHasUnReadMail

    popularTips->active(false);  // PENDING(activities): PopularizeController IsPopularizeAward

    consortiaRedDot->active(!IsLocked(consortiaBtn) && false);  // PENDING(guild): CheckIsHasConsortiaRedTips

    gradePackTipObj->active(!IsLocked(shopBtn) && false);  // PENDING(shop): newShowGradePack is not Default
    RefreshChampionshipTip();
    RefreshNestedboxRedDot();
    RefreshPropsEffect();
}

void MainUI::RefreshAristocratGradeTips() {
    const bool canTakeAward = false;  // PENDING(activities): the weekly award of the VIP grade can be taken
    vipLvlGetAward->active(!MainUIController::instance->displayedLvlObj() && canTakeAward && Accout::vipGrade() >= 2);
}

void MainUI::RefreshTavernTips() {
    travenTips->active(!IsLocked(tavernBtn) && false);  // PENDING(activities): TavernController canDrink
}

void MainUI::RefreshAllMissionTips() {
    const MainUIController& hub = *MainUIController::instance;
    taskTips->active(!IsLocked(taskBtn) && (hub.isNewTaskAward() || hub.isNewAchievemetnAward()));
}

void MainUI::RefreshShopRedDot() {
    shopRedDot->active(!IsLocked(shopBtn) && MainUIController::instance->CheckShopHasRedDot());
}

void MainUI::RefreshChampionshipTip() {
    if (IsLocked(adventure)) return championshipTipObj->active(false);
    if (std::exchange(_isChampionshipCoroutine, true)) return;
    const auto hasArrived = [] { return true; };  // PENDING(modes): the championship's data has arrived
    WhenArrived(hasArrived, [this] {
        championshipTipObj->active(false);  // PENDING(modes): the player is in a championship match
        _isChampionshipCoroutine = false;
    });
}

void MainUI::RefreshNestedboxRedDot() {
    nestedboxRedDot->active(false);  // PENDING(rewards): NestedBoxModel CurrentBoxCanGet
}

void MainUI::CheckShowNestedBoxBtn() {
    const bool isShown = !IsLocked(nestedBoxBtn) && false;  // PENDING(rewards): not NestedBoxModel DontHaveNestedbox
    nestedBoxBtn->node()->active(isShown);
    Tools::SetParentAndReposition(currencryObj, isShown ? haveNestedboxWidget : noNestedBoxWidget);
}

void MainUI::RefreshPropsEffect() {
    propsEffect->active(false);  // PENDING(rewards): the JewelCard or the GoldCard has seconds left
}

void MainUI::RefreshActivityRedDot() {
    activityRedDot->active(false);  // PENDING(activities): WonderfulActivityController HasWanderfulActivity
}

void MainUI::RefreshNewRechargeRedDot() {
    newRechargeRedDot->active(false);  // PENDING(shop): NewRechargeModel canRequire
}

void MainUI::RefreshConditionPurchase() {
    if (IsLocked(conditionBtn)) return ShowOffer(conditionBtn, false);
    const auto hasArrived = [] { return true; };  // PENDING(shop): no controller, or getConditionDataSucess
    WhenArrived(hasArrived, [this] { ShowOffer(conditionBtn, false); });  // PENDING(shop): hasConditionData
}

void MainUI::RefreshConditionRestTime() {
    // PENDING(shop): with an offer, conditionRestLabel shows GetShowTime(leftTime), below 3600 s in
    // (0.91015625, 0.125, 0.0703125), else white
}

void MainUI::RefreshGrowthFund() {
    const auto hasArrived = [] { return true; };  // PENDING(shop): no controller, or its grade fund's data is there
    WhenArrived(hasArrived, [this] {
        growthFundRedObj->active(false);  // PENDING(shop): the fund has something to take
        ShowOffer(growthFundBtn, true);   // PENDING(shop): unless all its awards are taken
    });
}

void MainUI::RefreshOfferButtons() {
    ShowOffer(activityBtn, false);  // PENDING(activities): WonderfulActivityController CurHaveAcitvity

    ShowOffer(growthFundBtn, true);
    ShowOffer(newRechargeBtn, false);    // PENDING(shop): NewRechargeModel haveNewrecharge
    ShowOffer(firstRechargeBtn, false);  // PENDING(shop): firstRechargeState is not RechargedAndRecieved
}

void MainUI::ShowOffer(engine::Button* button, bool isOffered) {
    button->node()->active(isOffered && !IsLocked(button));
    offerGrid->Reposition();
}

}  // namespace ZQ
