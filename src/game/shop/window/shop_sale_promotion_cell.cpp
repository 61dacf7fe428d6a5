/*
 * Fills a cell of the sale tab from its ShopSalePromotionModel and starts the purchase of that
 * pack. Init writes what stays fixed for a pack (names, awards, box), then Refresh writes what can
 * change: price, bought state and tips. Changes of gold or diamonds run Refresh again, and a store
 * purchase switches the cell to its bought look through BuyRMBCallback. The buy button sends
 * real-money packs to the store and gold or diamond packs to the shop controller. The helpers read
 * _model without a test, so their callers check it first.
 */
#include "game/shop/window/shop_sale_promotion_cell.h"

#include "base/format.h"
#include "base/text.h"
#include "data/card_helper.h"
#include "data/client_system_helper.h"
#include "data/ids_helper.h"
#include "data/tables/rewards.h"
#include "game/account/accout.h"
#include "game/core/ui/note_controller.h"
#include "game/core/widgets/price_label.h"
#include "game/shop/models/shop_sale_promotion_model.h"
#include "game/shop/offers/sale_promotion_controller.h"
#include "game/shop/shop_controller.h"
#include "game/shop/shop_helper.h"
#include "game/shop/store/store.h"
#include "game/shop/window/sale_promotion_item.h"
#include "net/messages/activity.h"
#include "net/messages/shop.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {

void ShopSalePromotionCell::Created() {
    buyBtn->clicked.Add(this, &ShopSalePromotionCell::OnBuyBtnClick);
    previewBtn->clicked.Add(this, &ShopSalePromotionCell::OnPreviewBtnClick);
    // The balance decides how ShowPrice draws the cost, so each change of it redraws the cell.
    // This can fire before Init, and Refresh then returns at once because _model is still null.
    Accout::OnGoldChanged.Add(this, [this] { Refresh(); });
    Accout::OnDiamondChanged.Add(this, [this] { Refresh(); });
    if (ShopController::instance)
        ShopController::instance->store().OnBought.Add(this, [this](const std::string& id) { BuyRMBCallback(id); });
}

// Can be called again with another pack. The model is stored first because the three steps below
// read it, and Refresh comes last because it decides which of the price nodes stay visible.
void ShopSalePromotionCell::Init(std::shared_ptr<ShopSalePromotionModel> data) {
    _model = std::move(data);
    ShowContent();
    ShowTimeLeft();
    Refresh();
}

void ShopSalePromotionCell::Refresh() {
    if (!_model || !ShopController::instance) return;
    ShowPrice();
    // Either record is enough: a bundle that the store knows as bought is shown as bought even
    // while its model still says no.
    BuySuccedRefresh(_model->isBuy() ||
                     (IsBundle() && ShopController::instance->store().HasBought(_model->itunesId())));
    ShowGradePackTips();
}

bool ShopSalePromotionCell::IsBundle() const {
    const SalePromotionType type = _model->salePromotionType();
    return type == SalePromotionType::ThreeInOne || type == SalePromotionType::GradePack;
}

void ShopSalePromotionCell::ShowPrice() {
    const CostType costType = _model->costType();
    goldCostSprite->node()->active(costType == CostType::Gold);
    diamondCostSprite->node()->active(costType == CostType::Diamond);
    // One of these two labels is filled below, so both are emptied first. Otherwise a cell that
    // changes from a gold pack to a money pack would keep the old number in the other label.
    currencyCostLabel->text("");
    cellCostLabel->text("");
    if (costType == CostType::Currency)
        currencyCostLabel->text(ShopController::instance->store().PriceText(_model->itunesId(), _model->cost()));
    else
        PriceLabel::Show(cellCostLabel, _model->cost(), ShopHelper::CanPay(costType, _model->cost()));
}

void ShopSalePromotionCell::ShowContent() {
    const SalePromotionType type = _model->salePromotionType();
    const bool isBox = type == SalePromotionType::EpicBox || type == SalePromotionType::LegendaryBox;
    // NewCard is no bundle but lists its awards in the same grid. A type that is neither a box nor
    // in this list gets just its name and description.
    const bool listsAwards = IsBundle() || type == SalePromotionType::NewCard;
    nameLabel->text(IDSHelper::GetText(_model->name()));
    desLabel->text(IDSHelper::GetText(_model->description()));
    specialBoxObj->active(isBox);
    threeInOneObj->active(listsAwards);
    // Cleared before the return below, so that a box does not keep the award items of the pack
    // shown before.
    salePromotionItemList.Clear();
    if (isBox) ShowSpecialBox();
    if (!listsAwards) return;

    const std::string path = ShopHelper::Path(SalePromotionItem::SALEPROMOTION_ITEM_NAME);
    // An award for which the pool gives no item is skipped. The grid is laid out once, after the
    // last one.
    for (const ProtocolAwardData& award : _model->awardList())
        if (SalePromotionItem* item = salePromotionItemList.Add(path, threeInOneGrid->node())) item->Init(award);
    threeInOneGrid->Reposition();
}

void ShopSalePromotionCell::ShowSpecialBox() {
    // The box is named by the first award's awardDetail, with 0 standing in for an empty list, and
    // looked up together with the model's grade. If there is no such box, the node that
    // ShowContent switched on is hidden again.
    const int boxId = _model->awardList().empty() ? 0 : _model->awardList().front().awardDetail;
    const SDBox* box = SDBox::GetElement(SDStaticDataHelper::GetSDDataIDByLevelAndCid(_model->grade(), boxId));
    specialBoxObj->active(box != nullptr);
    if (!box) return;
    sbBoxSprite->spriteName(box->IconName);
    sbNameLabel->text(IDSHelper::GetText(box->Name));
    sbEpicBoxNumLabel->text(Str(box->EpicMin));
    sbLegencyBoxNumLabel->text(Str(box->LegendItemMin));
    epicBoxObj->active(_model->salePromotionType() == SalePromotionType::EpicBox);
    legencyBoxObj->active(_model->salePromotionType() == SalePromotionType::LegendaryBox);
}

void ShopSalePromotionCell::ShowGradePackTips() {
    const SalePromotionController* sale = SalePromotionController::instance.get();
    const bool isGradePack = sale && _model->salePromotionType() == SalePromotionType::GradePack;
    previewBtn->node()->active(isGradePack);
    tipsLabel->node()->active(isGradePack);
    if (!isGradePack) return;
    // This text serves for the show types not named below. The pack's grade is then formatted into
    // whichever text was chosen.
    const char* tips = Constant::IDS_GRADE_PACK_TIPS;
    if (sale->newShowGradePack() == GradePackShowType::RiseGrade) tips = Constant::IDS_ENTER_GRADE_PACK;
    if (sale->newShowGradePack() == GradePackShowType::Retrieve) tips = Constant::IDS_MISS_GRADE_PACK;
    tipsLabel->text(Format(IDSHelper::GetText(tips), _model->grade()));
}

// An unsold bundle shows currencyCostLabel, and another unsold pack shows cellCostLabel with its
// cost icon. Once bought, all three are hidden and the buy button is no longer lit.
void ShopSalePromotionCell::BuySuccedRefresh(bool isBuy) {
    allReadyBuyedObj->active(isBuy);
    currencyCostLabel->node()->active(!isBuy && IsBundle());
    cellCostLabel->node()->active(!isBuy && !IsBundle());
    costTypeObj->active(!isBuy && !IsBundle());
    ShopHelper::Light(buyBtn, !isBuy);
}

void ShopSalePromotionCell::Frame() {
    // The count goes 0, 1, 2, 3 on four frames that return here, and the fifth frame finds 4 and
    // rewrites the time. Without a model the count stands still.
    if (!_model || cnt++ <= 3) return;
    cnt = 0;
    ShowTimeLeft();
}

void ShopSalePromotionCell::ShowTimeLeft() {
    // An end of -1 means that the pack has no end. Otherwise the difference is divided by 1000 and
    // cut to a whole number, so 90500 is shown as 90 seconds.
    const long long end = _model->endTime();
    timeLabel->text(end == -1
                        ? IDSHelper::GetText(Constant::FOREVER_ACTIVITY)
                        : ClientSystemHelper::GetShowTime((end - SceneServerTimeMgr::instance->serverTime()) / 1000));
}

void ShopSalePromotionCell::OnBuyBtnClick() {
    if (!_model) return;
    if (_model->isBuy()) return NoteController::ShowNote("IDS_AllReadyBought");
    const CostType costType = _model->costType();
    if (!ShopHelper::CanPay(costType, _model->cost()))
        return NoteController::ShowNote(costType == CostType::Gold ? "IDS_Common_UserGoldNotEnough"
                                                                   : Constant::IDS_Common_UserJewelNotEnough);
    if (costType == CostType::Currency) return BuyForMoney();
    // The reply can come after the cell is gone, so the callback holds a Ref and tests it. Refresh
    // then reads the model that is current at that time.
    if (const auto pack = std::dynamic_pointer_cast<ShopActivityModel>(_model))
        ShopController::instance->SendBuyActivityPacks(pack, [cell = engine::Ref(this)] {
            if (cell) cell->Refresh();  // it may show another pack by now
        });
}

void ShopSalePromotionCell::BuyForMoney() {
    ShopController& shop = *ShopController::instance;
    const auto* activity = dynamic_cast<const ShopActivityModel*>(_model.get());
    // Nothing is bought while BeginBuyCommodity refuses. A pack that is no ShopActivityModel goes
    // to the store with the activity number -1.
    if (shop.BeginBuyCommodity())
        shop.store().Buy({_model->itunesId(), activity ? activity->activityId() : -1, _model->name(), "offer_gift"});
}

void ShopSalePromotionCell::BuyRMBCallback(const std::string& productID) {
    // The store reports every product to each subscribed cell, so purchases of other packs are
    // ignored here.
    if (_model && productID == _model->itunesId()) BuySuccedRefresh(true);
}

void ShopSalePromotionCell::OnPreviewBtnClick() {
    ShopController::instance->OpenGradePackBoxInfoUI(std::dynamic_pointer_cast<ShopGradePackModel>(_model));
}

}  // namespace ZQ
