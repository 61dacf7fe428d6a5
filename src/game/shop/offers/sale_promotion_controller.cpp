/*
 * Handles the sale packs' requests and the whole course of the first top-up award. A purchase
 * moves the state from not recharged to claimable, the claim is sent with the activity's id, and
 * its reply books the award, shows it and marks it as received. The first top-up is stored among
 * the sale packs but does not count as one for the shop.
 */
#include "game/shop/offers/sale_promotion_controller.h"
#include "game/core/on_reply.h"

#include <algorithm>

#include "base/text.h"
#include "base/zq_logger.h"
#include "data/constant.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/cards/card_ui_controller.h"
#include "game/core/ui/ui_manager.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/shop/models/shop_sale_promotion_model.h"
#include "game/shop/offers/first_recharge_ui.h"
#include "game/shop/protocol_award_data_convert_helper.h"
#include "game/shop/shop_helper.h"
#include "net/messages/activity.h"

namespace ZQ {
namespace {

// Diamonds, gold, then cards, also those of a box.
ItemAwardList BookFirstRechargeAward(const List<Protocol::Award>& awardList) {
    using Helper = ProtocolAwardDataConvertHelper;
    const auto awards = Helper::ConvertToProtocolAwardDataList(awardList);
    ItemAwardList entries;
    // The amount is booked and listed in one step; zero yields neither a booking nor an entry.
    if (const int diamonds = Helper::GetDiamondAwardData(awards); diamonds > 0) {
        Accout::RaiseDiamond(diamonds);
        entries.push_back(std::make_shared<ItemAwardCurrency>(
            diamonds, ItemAwardType::Currency, Constant::DIAMOND_ICON_NAME, 1, Constant::JEW_AWARDDESCRIPTIONID));
    }
    if (const int gold = Helper::GetGoldAwardData(awards); gold > 0) {
        Accout::RaiseGold(gold);
        entries.push_back(std::make_shared<ItemAwardCurrency>(gold, ItemAwardType::Currency, Constant::GOLD_ICON_NAME,
                                                              1, Constant::GOLD_AWARDDESCRIPTIONID));
    }
    // Cards are booked from the same list that makes their entries, so what is shown matches what
    // was added.
    const std::vector<BoxCard> cards = CommondAwardHelper::ToBoxCards(Helper::GetCardListAwardData(awards));
    ShopHelper::BookCards(cards);
    std::ranges::copy(ShopHelper::EntriesOf(cards), std::back_inserter(entries));
    return entries;
}

}  // namespace

void SalePromotionController::Clear(bool clearInstance) {
    if (_firstRechargeUI) _firstRechargeUI->DestroyUI();
    if (clearInstance) ClearInstance(instance);
}

void SalePromotionController::GetDataFromServer() {
    _salePromotionModel->SendGetGradePackInfo(GradePackShowType::Default);
    _salePromotionModel->SendGetActivityInfo();
}

// Asks for the same two things as GetDataFromServer, but marks the grade pack request as caused by
// a grade rise.
void SalePromotionController::AttempReSendSalePromotion() {
    _salePromotionModel->SendGetActivityInfo();
    _salePromotionModel->SendGetGradePackInfo(GradePackShowType::RiseGrade);
}

// Leaves the first top-up out of the count. Three entries including it give 3 > 1, so there are
// packs; it alone gives 1 > 1, and an empty list 0 > 0, both false.
bool SalePromotionController::CheckShopIfHasSalePromotion() const {
    return SalePromotionDic().size() > SalePromotionDic().count(SalePromotionType::FirstRecharge);
}

// ---- The first top-up

void SalePromotionController::OpenFirstRechargeUI() {
    // Noted before OpenOrShow fills the reference. An existing window skips Init, which would
    // connect its buttons again.
    const bool isNew = !_firstRechargeUI;
    const std::string path = Str(Constant::UI_FIRST_RECHARGE_PATH, FirstRechargeUI::FIRST_RECHARGE_PANEL_NAME);
    if (!UIManager::OpenOrShow(_firstRechargeUI, path)) return;
    if (!isNew) return;
    _firstRechargeUI->Init(*this);
    _firstRechargeUI->RefreshUI();
}

// Moves forward from the not recharged state and from no other, so a later purchase cannot make a
// received award claimable again.
void SalePromotionController::AttempSetFirstRechargeState() {
    if (!_salePromotionModel->Find(SalePromotionType::FirstRecharge) ||
        firstRechargeState() != FirstRechargeState::NotRechargeAndNotReceieved)
        return;
    _salePromotionModel->firstRechargeState(FirstRechargeState::RechargedAndNotReceieve);
    ZQLogger::Log(LogModule::Debug, "CheckIfFirstRecharge");
    RefreshFirstRechargeUI();
}

void SalePromotionController::RefreshFirstRechargeUI() {
    if (_firstRechargeUI) _firstRechargeUI->DataChanged();
}

// The callback must hold a function, since it is called without a test. If there is no activity
// entry it runs at once and nothing is sent.
void SalePromotionController::SendGetFirstRechargeAward(std::function<void()> callback) {
    const auto entry =
        std::dynamic_pointer_cast<ShopActivityModel>(_salePromotionModel->Find(SalePromotionType::FirstRecharge));
    if (!entry) return callback();
    const auto take = OnReply(this, &SalePromotionController::SendGetFirstRechargeAwardCallback);
    const auto onReply = [take, callback](const Protocol::AwardReply& reply) {
        // The caller's callback goes first, so its button is released before the reply hides the
        // window.
        callback();
        take(reply);
    };
    // Covers the case in which no reply comes, so the button does not stay locked.
    PomeloMsgSender::SendGetFirstRechargeAward(entry->activityId(), onReply).OnLost(callback);
}

void SalePromotionController::SendGetFirstRechargeAwardCallback(const Protocol::AwardReply& reply) {
    // Booked before anything is displayed; the balances are raised even if there is no main UI to
    // show the awards on.
    const ItemAwardList entries = BookFirstRechargeAward(reply.awardList);
    if (_firstRechargeUI) _firstRechargeUI->HideUI();
    ShopHelper::ShowAwards(entries, MainUIController::instance ? MainUIController::instance->mainUI() : nullptr);
    // Set before the main UI refresh, which can then read the award as received.
    _salePromotionModel->firstRechargeState(FirstRechargeState::RechargedAndRecieved);
    ShopHelper::RefreshMainUI();
}

}  // namespace ZQ
