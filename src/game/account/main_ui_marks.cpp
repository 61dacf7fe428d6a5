// The red dots of the main window, and the buttons that are only there while they offer something. What belongs to an
// absent controller is hidden.

#include "game/account/accout.h"
#include "game/account/main_ui.h"
#include "game/account/main_ui_controller.h"
#include "game/activities/codes/popularize_controller.h"
#include "game/activities/hub/wonderful_activity_controller.h"
#include "game/activities/sign_in/sign_activity_controller.h"
#include "game/activities/tavern/tavern_controller.h"
#include "game/activities/vip/aristocrat_grade_controller.h"
#include "game/app/coroutine_helper.h"
#include "game/cards/card_ui_controller.h"
#include "game/core/ui/tools.h"
#include "game/guide/guide_unlock_helper.h"
#include "game/guild/consortia_controller.h"
#include "game/modes/championship/championship_controller.h"
#include "game/modes/championship/championship_model.h"
#include "game/rewards/gifts/nested_box_controller.h"
#include "game/rewards/props/knapsack_controller.h"
#include "game/shop/fund/growth_fund_controller.h"
#include "game/shop/offers/condition_purchase_controller.h"
#include "game/shop/offers/new_recharge_controller.h"
#include "game/shop/offers/sale_promotion_controller.h"
#include "game/social/friend_ui_controller.h"
#include "game/social/mail/mail_controller.h"
#include "net/messages/activity.h"
#include "net/messages/user.h"

namespace ZQ {
namespace {

// A button whose node carries no GuideUnlockHelper counts as unlocked, so its mark then depends on
// the feature alone.
bool IsLocked(const engine::Button* button) {
    const auto* lock = button->node()->Get<GuideUnlockHelper>();
    return lock && lock->IsLocked();
}

// The window is held as a Ref and tested again after every frame. The draw functions given by the
// callers capture the raw window, so a window that goes during the wait must end the routine
// without calling them. The condition is a plain function pointer: it can capture nothing, and has
// to look its controller up anew each time it is asked.
engine::Routine DrawWhenArrived(engine::Ref<MainUI> window, bool (*hasArrived)(), std::function<void()> draw) {
    while (window && !hasArrived()) co_await engine::NextFrame{};
    if (window) draw();
}

// Null stands for an absent controller. The waits below take that as arrived, because data that
// nobody will fetch would keep them running for as long as the window lives.
const ConditionPurchaseModel* LimitedOffer() {
    const auto& offers = ConditionPurchaseController::instance;
    return offers ? offers->conditionPurchaseModel() : nullptr;
}

const ChampionshipModel* Championship() {
    const auto& controller = ChampionshipController::instance;
    return controller ? controller->championshipModel() : nullptr;
}

}  // namespace

// At once when the data is there; never after the window is gone.
void MainUI::WhenArrived(bool (*hasArrived)(), std::function<void()> draw) {
    CoroutineHelper::StartCoroutineBehaviour(DrawWhenArrived(this, hasArrived, std::move(draw)));
}

// Sets the marks that can be drawn together. Those of the activities, the recharge, the growth
// fund, the limited offer and the aristocrat grade have their own refresh methods and must be
// called separately.
void MainUI::RefreshFeatureMarks() {
    RefreshTavernTips();
    const auto friends = FriendUIController::instance;
    friendTips->active(!IsLocked(friendBtn) && friends &&
                       (friends->CheckIsChatMsgListUnread() || friends->CheckIsInvitationMsg()));

    const auto cards = CardUIController::instance;
    cardRedDot->active(!IsLocked(cardBtn) && cards && cards->CheckCardUIWhetherHasRedDot());

    signTips->active(SignActivityController::instance && SignActivityController::instance->TodayCanSign());
    RefreshAllMissionTips();
    RefreshShopRedDot();
    mailTips->active(MailController::instance && MailController::instance->CheckIfHasUnReadMail());

    popularTips->active(PopularizeController::instance && PopularizeController::instance->IsPopularizeAward());

    const auto guild = ConsortiaController::instance;
    consortiaRedDot->active(!IsLocked(consortiaBtn) && guild && guild->CheckIsHasConsortiaRedTips());

    const auto sales = SalePromotionController::instance;
    // The grade pack is sold behind the shop button, so the lock of that button decides here too.
    gradePackTipObj->active(!IsLocked(shopBtn) && sales && sales->newShowGradePack() != GradePackShowType::Default);
    RefreshChampionshipTip();
    RefreshNestedboxRedDot();
    RefreshPropsEffect();
}

void MainUI::RefreshAristocratGradeTips() {
    const auto vip = AristocratGradeController::instance;
    // Both conditions must hold: with an award waiting at grade 1 the mark stays hidden, at grade
    // 2 it shows.
    vipLvlGetAward->active(vip && vip->aristocratGradeModel().canGetAward() && Accout::vipGrade() >= 2);
}

void MainUI::RefreshTavernTips() {
    const auto& tavern = TavernController::instance;
    travenTips->active(!IsLocked(tavernBtn) && tavern && tavern->canDrink());
}

void MainUI::RefreshAllMissionTips() {
    // The hub is used without a null test, here and in RefreshShopRedDot, so both may run only
    // while it exists.
    const MainUIController& hub = *MainUIController::instance;
    // One dot serves two flags: it goes out when neither a task award nor an achievement award is
    // waiting.
    taskTips->active(!IsLocked(taskBtn) && (hub.isNewTaskAward() || hub.isNewAchievemetnAward()));
}

void MainUI::RefreshShopRedDot() {
    shopRedDot->active(!IsLocked(shopBtn) && MainUIController::instance->CheckShopHasRedDot());
}

void MainUI::RefreshChampionshipTip() {
    // A locked button needs no data, so the mark is hidden at once and no wait begins.
    if (IsLocked(adventure)) return championshipTipObj->active(false);
    // The exchange sets the flag and yields its old value, so a call made while a wait is running
    // returns here instead of starting a second routine. The waiting one reads the state when it
    // draws, so it also serves the calls that came in between. The flag is cleared after the
    // drawing; without that, no later refresh would get past this line.
    if (std::exchange(_isChampionshipCoroutine, true)) return;
    const auto hasArrived = [] { return !Championship() || Championship()->getChampionshipDataSuccess(); };
    WhenArrived(hasArrived, [this] {
        championshipTipObj->active(Championship() && Championship()->isInChampionshipMatch());
        _isChampionshipCoroutine = false;
    });
}

void MainUI::RefreshNestedboxRedDot() {
    const auto gifts = NestedBoxController::instance;
    nestedboxRedDot->active(gifts && gifts->nestedModel().CurrentBoxCanGet());
}

void MainUI::CheckShowNestedBoxBtn() {
    const auto gifts = NestedBoxController::instance;
    const bool isShown = !IsLocked(nestedBoxBtn) && gifts && !gifts->nestedModel().DontHaveNestedbox();
    nestedBoxBtn->node()->active(isShown);
    // The same value picks the parent of currencryObj, so the button and the currency display
    // change places together. Changing the button's visibility elsewhere would leave the two in
    // disagreement.
    Tools::SetParentAndReposition(currencryObj, isShown ? haveNestedboxWidget : noNestedBoxWidget);
}

void MainUI::RefreshPropsEffect() {
    const auto props = KnapsackController::instance;
    // This dereferences props, so it may be called only behind the null test in the next
    // statement. One card with time left is enough: 0 for the jewel card and 30 for the gold card
    // still show the effect.
    const auto isRunning = [&](PropsType card) { return props->virtualCoinCardModel().GetLeftTimeByType(card) > 0; };
    propsEffect->active(props && (isRunning(PropsType::JewelCard) || isRunning(PropsType::GoldCard)));
}

void MainUI::RefreshActivityRedDot() {
    const auto activities = WonderfulActivityController::instance;
    activityRedDot->active(activities && activities->HasWanderfulActivity());
}

void MainUI::RefreshNewRechargeRedDot() {
    const auto recharge = NewRechargeController::instance;
    newRechargeRedDot->active(recharge && recharge->model()->canRequire());
}

void MainUI::RefreshConditionPurchase() {
    if (IsLocked(conditionBtn)) return ShowOffer(conditionBtn, false);
    const auto hasArrived = [] { return !LimitedOffer() || LimitedOffer()->getConditionDataSucess(); };
    // The model is looked up again at drawing time, as the controller may have been cleared during
    // the wait; the button is then hidden.
    WhenArrived(hasArrived, [this] { ShowOffer(conditionBtn, LimitedOffer() && LimitedOffer()->hasConditionData()); });
}

void MainUI::RefreshConditionRestTime() {
    // Without an offer the label keeps its last text; it is the button that gets hidden.
    if (LimitedOffer() && LimitedOffer()->hasConditionData()) LimitedOffer()->ShowLeftTime(conditionRestLabel);
}

void MainUI::RefreshGrowthFund() {
    const auto hasArrived = [] {
        const auto funds = GrowthFundController::instance;
        return !funds || funds->gradeFundModel()->getGradeFundDataSuccess();
    };
    WhenArrived(hasArrived, [this] {
        const auto funds = GrowthFundController::instance;
        growthFundRedObj->active(funds && funds->HasRedDot());
        ShowOffer(growthFundBtn, !funds || !funds->allAwardAlreadyGotten());
    });
}

void MainUI::RefreshOfferButtons() {
    const auto activities = WonderfulActivityController::instance;
    ShowOffer(activityBtn, activities && activities->CurHaveAcitvity());

    ShowOffer(growthFundBtn, true);
    const auto recharge = NewRechargeController::instance;
    // There is no wait here: until the data has arrived the button is hidden, and this method must
    // run again afterwards to show it.
    ShowOffer(newRechargeBtn, recharge && recharge->model()->getDateSuccess() && recharge->model()->haveNewrecharge());
    const auto sales = SalePromotionController::instance;
    ShowOffer(firstRechargeBtn, sales && sales->getActivityInfoSucess() &&
                                    sales->firstRechargeState() != FirstRechargeState::RechargedAndRecieved);
}

void MainUI::ShowOffer(engine::Button* button, bool isOffered) {
    // The lock has the last word: an offer behind a locked button stays hidden.
    button->node()->active(isOffered && !IsLocked(button));
    // The grid is laid out again after each change, so that a hidden button leaves no gap and a
    // new one gets its place.
    offerGrid->Reposition();
}

}  // namespace ZQ
