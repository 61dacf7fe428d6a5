/*
 * Draws both funds from the controller's models and keeps no fund data itself. Created connects
 * the buttons, then Init sets the controller and draws for the first time; later changes arrive
 * through RefreshUI. That rebuilds a list of cells if its length no longer fits, renews the cells
 * and updates the labels and red dots, while Frame counts down the discount.
 */
#include "game/shop/fund/growth_fund_ui.h"

#include "base/format.h"
#include "base/text.h"
#include "data/client_system_helper.h"
#include "data/ids_helper.h"
#include "game/account/accout.h"
#include "game/shop/fund/entire_fund_cell.h"
#include "game/shop/fund/grade_fund_cell.h"
#include "game/shop/fund/growth_fund_controller.h"
#include "game/shop/shop_controller.h"
#include "game/shop/shop_helper.h"

namespace ZQ {

void GrowthFundUI::Created() {
    UIBaseWindow::Init();
    closeBtn->clicked.Add(this, &GrowthFundUI::CloseUI);
    buyBtn->clicked.Add(this, &GrowthFundUI::OnBuyBtnClick);
}

void GrowthFundUI::Init(GrowthFundController& controller) {
    _controller = &controller;
    RefreshUI();
}

void GrowthFundUI::RefreshUI() {
    // Cells are reused while the count fits: 10 cells for 10 steps are just renewed, while 0 cells
    // for 10 steps, as after the first answer, are built anew. Reuse also leaves the scroll
    // position alone, which a rebuild resets.
    if (_gradeList.size() != _controller->gradeFundModel()->fundJewelReturnList.size()) CreateGradeFund();
    if (_entireList.size() != _controller->entireFundModel()->awardInfoList.size()) CreateEntireFund();
    for (GradeFundCell* cell : _gradeList) cell->Renew();
    for (EntireFundCell* cell : _entireList) cell->Renew();
    RefreshGradeFundInfo();
    RefreshEntireFundInfo();
}

void GrowthFundUI::CreateGradeFund() {
    _gradeList.Clear();
    const std::string path = Str(Constant::UI_GROWTH_FUND_PATH, GradeFundCell::GRADE_CELL_PREFAB_NAME);
    for (const FundJewelReturn& tier : _controller->gradeFundModel()->fundJewelReturnList)
        if (GradeFundCell* cell = _gradeList.Add(path, gradeGrid->node())) cell->Init(tier);
    gradeGrid->Reposition();
    gradeScrollview->ToStart();
}

void GrowthFundUI::CreateEntireFund() {
    _entireList.Clear();
    const std::string path = Str(Constant::UI_GROWTH_FUND_PATH, EntireFundCell::ENTIRE_CELL_PREFAB_NAME);
    for (const FundAward& tier : _controller->entireFundModel()->awardInfoList)
        if (EntireFundCell* cell = _entireList.Add(path, entireGrid->node())) cell->Init(tier, detaiInfoUI);
    entireGrid->Reposition();
    entireScrollview->ToStart();
}

void GrowthFundUI::RefreshGradeFundInfo() {
    const GradeFundModel& fund = *_controller->gradeFundModel();
    ShopHelper::Offer(buyBtn, !fund.purchased);
    buyLabel->text(IDSHelper::GetText(fund.purchased ? "IDS_Already_Bought" : "IDS_Growth_Buy"));
    totalDiamondLabel->text(Str(fund.totalReturnDiamond()));
    illustrateTips->text(
        Format(IDSHelper::GetText("IDS_GrowthFund_Discount_Tips"), fund.fundOrgCost, fund.fundDiscountCost));
    orgCostLabel->text(Str(fund.fundOrgCost));
    gradeRed->active(fund.redPortVisible());
    // Exactly one of these two nodes shows, by the clock at this refresh; the end of the discount
    // brings another refresh.
    discountObj->active(fund.isInDiscount());
    orgCostObj->active(!fund.isInDiscount());
}

void GrowthFundUI::RefreshEntireFundInfo() {
    const EntireFundModel& fund = *_controller->entireFundModel();
    buyGradeFundPeopleCount->text(Str(fund.gradeFundBuyCount));
    entireRed->active(fund.redPortVisible());
}

void GrowthFundUI::Frame() {
    // Frames may come before Init has set the controller.
    if (!_controller) return;
    const long long seconds = _controller->gradeFundModel()->restTime();
    // Hidden during the last second too, as restTime() rounds down: 999 ms left is 0 here.
    leftTimeLabel->node()->active(seconds > 0);
    if (seconds > 0) leftTimeLabel->text(ClientSystemHelper::GetShowTime(seconds));
}

void GrowthFundUI::OnBuyBtnClick() {
    // Too few diamonds lead to the shop's diamond panel instead of the question.
    if (Accout::CheckIsDiamondEnough(_controller->gradeFundModel()->cost()))
        _controller->OpenGrowthFundConfirmUI();
    else if (ShopController::instance)
        ShopController::instance->OpenGoShopPanel(BuyType::diamond, this, nullptr);
}

}  // namespace ZQ
