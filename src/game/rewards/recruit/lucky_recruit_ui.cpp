/*
 * Shows prices, progress, milestones and the time left, all read from the controller's model. Init
 * stores the controller and draws for the first time; after that the controller calls RefreshUI
 * when a purchase or claim has changed the model. Price colours also follow the player's diamonds,
 * and the countdown is renewed each frame. The buy buttons pass the count on, and the controller
 * decides whether a request is sent.
 */
#include "game/rewards/recruit/lucky_recruit_ui.h"

#include "base/text.h"
#include "data/client_system_helper.h"
#include "data/constant.h"
#include "engine/node.h"
#include "game/account/accout.h"
#include "game/core/dialogs/help_window.h"
#include "game/core/ui/controllers.h"
#include "game/rewards/recruit/lucky_recruit_controller.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {

void LuckyRecruitUI::Created() {
    closeBtn->clicked.Add(this, &LuckyRecruitUI::OnClose);
    helpBtn->clicked.Add(this, &LuckyRecruitUI::OnHelp);
    recruitOneBtn->clicked.Add(this, [this] { _controller->SendBuyRoulette(1); });
    recruitTenBtn->clicked.Add(this, [this] { _controller->SendBuyRoulette(10); });
}

void LuckyRecruitUI::Init(LuckyRecruitController* controller) {
    UIBaseWindow::Init();
    // Set before the subscription and the first refresh, as both lead to code that uses it.
    _controller = controller;
    Accout::OnDiamondChanged.Add(this, [this] { RefreshBuyLuckyRecruiCostColor(); });
    RefreshUI();
}

void LuckyRecruitUI::RefreshUI() {
    RefreshBaseInfoUI();
    CreateRecruitAwardCells();
}

void LuckyRecruitUI::Frame() {
    // There is no model to read until Init has run.
    if (!_controller) return;
    const long long left = _controller->luckyRecruitModel().resetTimePort - SceneServerTimeMgr::instance->serverTime();
    // Milliseconds become seconds here. Once the period is over the label keeps its last text
    // until a new list brings a later reset time.
    if (left > 0) resetTimeLabel->text(ClientSystemHelper::GetShowTime(left / 1000));
}

void LuckyRecruitUI::RefreshBaseInfoUI() {
    const LuckyRecruitModel& model = _controller->luckyRecruitModel();
    RefreshBuyLuckyRecruiCostColor();
    // With a price of 50 against a regular 100, the first label shows 100 struck through and the
    // second shows 50. Without a reduction the first label shows the price alone and the second is
    // hidden.
    const bool cheaper = model.buyRecruitOneIsHalfPrice();
    oneRecruitCostLabel->text(cheaper ? Str("[s]", model.recruitOneOrgCostJewel, "[/s]")
                                      : Str(model.recruitOneCostJewel));
    halfRecruitCostLabel->node()->active(cheaper);
    halfRecruitCostLabel->text(Str(model.recruitOneCostJewel));
    tenRecruitCostLabel->text(Str(model.recruitTenCostJewel));
    luckyValueLabel->text(Str(model.luckyValue));
    processSprite->fill(model.CalculateProcess(_processList));
    currentRecruitCntLabel->text(Str(model.recruitedCnt));
}

// Each check builds on the one before, taking the prices to rise from reduced to regular to ten.
// With prices of 50, 100 and 900, 80 diamonds make the first green and the others red; 120 also
// give the regular price its default colour.
void LuckyRecruitUI::RefreshBuyLuckyRecruiCostColor() {
    const LuckyRecruitModel& model = _controller->luckyRecruitModel();
    const bool canPayOne = Accout::CheckIsDiamondEnough(model.recruitOneCostJewel);
    const bool canPayRegular = canPayOne && Accout::CheckIsDiamondEnough(model.recruitOneOrgCostJewel);
    const bool canPayTen = canPayRegular && Accout::CheckIsDiamondEnough(model.recruitTenCostJewel);
    halfRecruitCostLabel->colour(canPayOne ? greenColor : redColor);
    oneRecruitCostLabel->colour(canPayRegular ? Colour{} : redColor);
    tenRecruitCostLabel->colour(canPayTen ? greenColor : redColor);
}

void LuckyRecruitUI::CreateRecruitAwardCells() {
    const LuckyRecruitModel& model = _controller->luckyRecruitModel();
    const auto& milestones = model.extraAwardList();
    // The number of cells is fixed by `list`: spare cells are hidden, and milestones beyond the
    // last cell are not shown.
    for (std::size_t i = 0; i < list.size(); ++i) {
        list[i]->node()->active(i < milestones.size());
        if (i < milestones.size()) list[i]->Init(milestones[i], model.recruitedCnt);
    }
}

// Brings back the window behind before this one closes.
void LuckyRecruitUI::OnClose() {
    ShowLastWindow();
    CloseUI();
}

void LuckyRecruitUI::OnHelp() {
    MakeController<HelpWindowController>().OpenHelpWindow(Constant::LUCKY_RECRUIT_TITLE,
                                                          Constant::LUCKY_RECRUIT_CONTENT);
}

}  // namespace ZQ
