// Packs, and what is bought for money.

#include <algorithm>
#include <utility>

#include "data/constant.h"
#include "engine/clock.h"
#include "game/account/accout.h"
#include "game/app/coroutine_helper.h"
#include "game/cards/card_ui_controller.h"
#include "game/core/on_reply.h"
#include "game/core/ui/ui_manager.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/shop/models/shop_sale_promotion_model.h"
#include "game/shop/offers/sale_promotion_controller.h"
#include "game/shop/protocol_award_data_convert_helper.h"
#include "game/shop/shop_controller.h"
#include "game/shop/shop_helper.h"
#include "game/shop/window/shop_panel.h"
#include "net/messages/activity.h"
#include "net/messages/purchase_report.h"
#include "net/messages/shop.h"

namespace ZQ {
namespace {

using Convert = ProtocolAwardDataConvertHelper;

std::vector<BoxCard> CardsAmong(const List<ProtocolAwardData>& awards) {
    return CommondAwardHelper::ToBoxCards(Convert::GetCardListAwardData(awards));
}

// In the list of now, which may be newer than the purchase.
void MarkAsBought(int activityId) {
    // Without a sale controller, or when the pack has left the list, there is nothing to mark and
    // the purchase goes on.
    const SalePromotionController* sale = SalePromotionController::instance.get();
    if (const auto pack = sale ? sale->salePromotionModel()->FindActivity(activityId) : nullptr) pack->isBuy(true);
}

void SettlePack(CostType costType, int cost, const List<ProtocolAwardData>& awards) {
    // For other cost types nothing is booked here, neither the price nor the gold and diamonds in
    // the pack.
    if (costType != CostType::Gold && costType != CostType::Diamond) return;
    ShopHelper::Pay(costType, cost);
    // Zero amounts are skipped. A pack that costs 100 diamonds and holds 500 gold takes the 100,
    // adds the 500 and makes no diamond call.
    if (const int gold = Convert::GetGoldAwardData(awards); gold > 0) Accout::RaiseGoldNoFlyAnim(gold);
    if (const int diamonds = Convert::GetDiamondAwardData(awards); diamonds > 0) Accout::RaiseDiamond(diamonds);
}

}  // namespace

void ShopController::SendBuyActivityPacks(std::shared_ptr<ShopActivityModel> model, Action callback) {
    // The pack comes back as the handler's second argument, so the lambda does not need to capture
    // it.
    const auto onReply = [this, callback](const auto& reply, auto pack) {
        SendBuyActivityPacksCallback(reply, *pack, callback);
    };
    PomeloMsgSender::SendBuyActivityPacks(model, OnReply(this, onReply));
}

void ShopController::SendBuyActivityPacksCallback(const PackReply& reply, const ShopActivityModel& model,
                                                  const Action& callback) {
    const auto awards = Convert::ConvertToProtocolAwardDataList(reply.awardList);
    // The account is settled and the pack marked before the callback runs, so a callback that
    // redraws sees the new balance and the bought state. What the player won is shown after that.
    SettlePack(static_cast<CostType>(reply.costType), reply.cost, awards);
    MarkAsBought(model.activityId());
    if (callback) callback();

    // The cards are needed in two forms: ShowBoxLater takes the protocol's list, the windows take
    // BoxCards.
    const List<Protocol::Card> won = Convert::GetCardListAwardData(awards);
    const std::vector<BoxCard> cards = CommondAwardHelper::ToBoxCards(won);
    // Gold and diamonds are already settled, so leaving here drops only the display of cards.
    if (cards.empty() || model.salePromotionType() == SalePromotionType::ThreeInOne) return;
    // These packs have no box to open: their cards are booked at once and shown as plain items.
    // The test for an empty award list also makes front() valid below.
    if (model.salePromotionType() == SalePromotionType::NewCard || model.awardList().empty()) {
        ShopHelper::BookCards(cards);
        // The routine gets a weak reference, so its wait does not keep the controller alive.
        CoroutineHelper::StartCoroutineBehaviour(OpenItemAwardUI(WeakSelf<ShopController>(), cards));
        return;
    }
    // The first award names the box; its awardDetail is used as the box id.
    const int box = model.awardList().front().awardDetail;
    if (!IsShopShown()) return CommondAwardHelper::ShowBoxLater(box, won);
    CreateBoxOpenPanel();
    BuySalePromotionOpenBoxPanel(cards, box, model.grade());
}

// Both parameters are taken by value, because the routine goes on after the caller's variables are
// gone.
engine::Routine ShopController::OpenItemAwardUI(std::weak_ptr<ShopController> self, std::vector<BoxCard> cards) {
    co_await engine::Seconds{0.7f};
    // Locked only after the wait, as the controller may have gone meanwhile. The cards were booked
    // before the routine started, so ending early costs the player nothing but the display.
    const auto shop = self.lock();
    if (!shop || !shop->_shopPanel) co_return;
    // A shop that the player has left meanwhile does not come back.
    ShopHelper::ShowAwards(ShopHelper::EntriesOf(cards), shop->IsShopShown() ? shop->shopPanel() : nullptr);
    ShopHelper::RefreshMainUI();
}

// ---- One purchase for money at a time

bool ShopController::BeginBuyCommodity() {
    // An expired purchase is released here, yet this press is still refused. If one began at
    // second 100, a press at 105 changes nothing, a press at 111 closes the mask and shows the
    // note, and the press after that starts a new purchase.
    if (_isProcessingBuyCommodity) {
        RecoveyBuyCommodityIfExpire();
        NoteController::ShowNote(Constant::PURCHASE_IS_PROCESSING);
        return false;
    }
    ProcessBuyCommodity();
    return true;
}

void ShopController::ProcessBuyCommodity() {
    // The limit of _processingExpireTime counts from here, so each new purchase gets the full
    // time.
    _processPurchaseTime = engine::Time().now;
    _isProcessingBuyCommodity = true;
    OpenBuyMask();
}

void ShopController::RecoveyBuyCommodityIfExpire() {
    if (engine::Time().now - _processPurchaseTime > _processingExpireTime) RecoveryBuyCommodity();
}

// The flag is cleared even if the mask never opened or has gone already, so buying cannot stay
// blocked by a missing window.
void ShopController::RecoveryBuyCommodity() {
    _isProcessingBuyCommodity = false;
    CloseBuyMask();
}

void ShopController::OpenBuyMask() { UIManager::OpenOrShow(_buyMaskWin, ShopHelper::Path("ShopBuyingPanel")); }

void ShopController::CloseBuyMask() {
    if (_buyMaskWin) _buyMaskWin->CloseUI();
}

// ---- What the store reports

void ShopController::OnReceieveBuyDiamond(const std::string& ituneID, int diamondNum) {
    // The diamonds are credited before the pack is looked up, so an ituneID that the list does not
    // know still pays out and only the first-recharge mark is left alone.
    OnDiamondCallback(diamondNum);
    const auto pack = std::ranges::find(DiamondModels(), ituneID, &ShopDiamondModel::itunesID);
    if (pack == DiamondModels().end()) return;
    (*pack)->isFirstRecharge = false;
    RefreshShopUI();
}

void ShopController::OnDiamondCallback(int num) {
    if (_shopPanel)
        _shopPanel->OnFlyDiamondEffect(num);
    else
        Accout::RaiseDiamond(num);
}

void ShopController::ShowMonthCardAwardList(const PurchaseReport& report) {
    if (!report.awardList.present()) return;
    using enum AwardType;
    // The report is const, so the awards are copied before their details are changed for display.
    std::vector<Protocol::Award> awards = report.awardList;
    for (Protocol::Award& award : awards)
        if (award.awardType == static_cast<int>(DoubleCards)) award.awardDetail = 1;  // one card, however long it runs
    ShopHelper::ShowAwards(ShopHelper::BookAwards(awards, {Gold, Diamond, TimeKeys, MonthCard, DoubleCards, Horn}),
                           nullptr);
    // Emptied before it is called, so it runs once, and a callback set during the call is not
    // lost.
    if (const Action callback = std::exchange(BuyPropsSucceedCallback, nullptr)) callback();
}

void ShopController::SendBuyRMBGradePackCallback(const PurchaseReport& report, Action callback) {
    // After a refusal nothing is marked as bought and the callback does not run.
    if (NoteIfRefused(report)) return;
    const SalePromotionController* sale = SalePromotionController::instance.get();
    if (sale && sale->getGradePackInfoSucess())
        if (const auto pack = sale->salePromotionModel()->Find(SalePromotionType::GradePack)) pack->isBuy(true);
    ShowBoughtBox(report, std::move(callback));
}

void ShopController::SendBuyRMBActivityPacksCallback(const PurchaseReport& report, Action callback) {
    if (NoteIfRefused(report)) return;
    MarkAsBought(report.activityId);
    ShowBoughtBox(report, std::move(callback));
}

// The callback runs on both paths, but at different times: when the player closes the box window,
// or at once if there is no box to open.
void ShopController::ShowBoughtBox(const PurchaseReport& report, Action callback) {
    const auto awards = Convert::ConvertToProtocolAwardDataList(report.awardList);
    const std::vector<BoxCard> cards = CardsAmong(awards);
    // A box window needs both a box and cards to put in it. If either is missing, the cards are
    // booked and shown as items.
    if (const ProtocolAwardData* box = Convert::GetBoxData(awards); box && !cards.empty()) {
        // This call stores the callback in the window. The next line makes a window ready again
        // without a callback, finds this one still unfilled, and so fills it with the callback
        // intact.
        CreateBoxOpenPanel(std::move(callback));
        BuySalePromotionOpenBoxPanel(cards, box->awardDetail, 1);
        return;
    }
    ShopHelper::BookCards(cards);
    ShopHelper::ShowAwards(ShopHelper::EntriesOf(cards), nullptr);
    if (callback) callback();  // it brings the pack's gold and diamonds
}

// Both amounts come from what Accout holds as prepared, so they must be set there before this is
// called.
void ShopController::openBoxFinishedFlyAnim() {
    if (_shopPanel) _shopPanel->OnFlyDiamondAndGold(Accout::prepareRaiseDiamond(), Accout::prepareRaiseGold());
}

}  // namespace ZQ
