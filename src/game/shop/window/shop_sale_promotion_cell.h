/*
 * Holds what a sale cell keeps between calls: the model it shows, its pooled award items and a
 * frame counter. Init supplies the model, and until then Refresh and Frame do nothing. The
 * remaining members are references to the nodes that the private Show methods write to.
 */
#pragma once
#include <memory>
#include <string>

#include "game/core/pool/pooled_cells.h"
#include "game/shop/window/shop_cell.h"

namespace ZQ {

class SalePromotionItem;
class ShopSalePromotionModel;

// A pack of the sale tab: what it holds, its price, and how long it stays.
class ShopSalePromotionCell : public ShopCell {
public:
    static constexpr const char* SHOP_CELL_NAME = "ShopSalePromotionCell";

    // Takes a share of the model, so the pack lives at least as long as the cell shows it.
    void Init(std::shared_ptr<ShopSalePromotionModel> data);
    void Refresh() override;

protected:
    void Created() override;
    void Frame() override;

private:
    bool IsBundle() const;  // of several awards, for money
    void ShowPrice();
    void ShowContent();
    void ShowSpecialBox();
    void ShowGradePackTips();
    void ShowTimeLeft();
    // Takes the state from the caller because a store purchase is shown before the model is asked
    // again.
    void BuySuccedRefresh(bool isBuy);
    void OnBuyBtnClick();
    void BuyForMoney();
    void BuyRMBCallback(const std::string& productID);
    void OnPreviewBtnClick();

    engine::Ref<engine::Label> nameLabel, desLabel, timeLabel, currencyCostLabel, tipsLabel;
    engine::Ref<engine::Button> buyBtn, previewBtn;
    engine::Ref<engine::Sprite> goldCostSprite, diamondCostSprite, sbBoxSprite;
    engine::Ref<engine::Node> costTypeObj, allReadyBuyedObj, threeInOneObj, specialBoxObj, epicBoxObj, legencyBoxObj;
    engine::Ref<ZQGrid> threeInOneGrid;
    engine::Ref<engine::Label> sbNameLabel, sbEpicBoxNumLabel, sbLegencyBoxNumLabel;

    std::shared_ptr<ShopSalePromotionModel> _model;
    // Emptied and refilled by ShowContent for each new pack, not by Refresh.
    PooledCells<SalePromotionItem> salePromotionItemList;
    int cnt = 0;  // frames since the time was written

    // Boost.Describe makes these members known by name, so renaming one changes its described name
    // too.
    BOOST_DESCRIBE_CLASS(ShopSalePromotionCell, (ShopCell), (), (),
                         (nameLabel, desLabel, timeLabel, currencyCostLabel, tipsLabel, buyBtn, previewBtn,
                          goldCostSprite, diamondCostSprite, sbBoxSprite, costTypeObj, allReadyBuyedObj, threeInOneObj,
                          specialBoxObj, epicBoxObj, legencyBoxObj, threeInOneGrid, sbNameLabel, sbEpicBoxNumLabel,
                          sbLegencyBoxNumLabel))
};

}  // namespace ZQ
