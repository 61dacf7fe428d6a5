/*
 * Shows one wine and follows its countdown frame by frame. Init draws the whole state; Frame then
 * updates just the time until the wine's readiness changes, which calls for a full redraw.
 */
#include "game/activities/tavern/wine_ui.h"

#include <algorithm>

#include "base/format.h"
#include "data/client_system_helper.h"
#include "engine/node.h"
#include "game/activities/tavern/tavern_controller.h"
#include "game/guide/ui_guide_mgr.h"

namespace ZQ {

void WineUI::Created() {
    _cntStr = cnt->text();
    _leftTimeStr = leftTime->text();
    drinkBtn->clicked.Add(this, &WineUI::OnBtnClick);
}

void WineUI::Init(const TavernWine& wine) {
    _wine = &wine;
    _lastCanDrink = wine.canDrink();
    soldOut->node()->active(wine.restCnt() == 0);
    drinkBtn->node()->active(_lastCanDrink);
    timeTip->active(wine.restCnt() != 0 && !_lastCanDrink);
    cnt->text(Format(_cntStr, wine.restCnt(), wine.totalCnt()));
    ShowLeftTime();
}

void WineUI::Frame() {
    // A sold-out wine has nothing to count, so it stays as drawn until the next Init.
    if (!_wine || _wine->restCnt() <= 0) return;
    if (_wine->canDrink() != _lastCanDrink)
        Init(*_wine);
    else
        ShowLeftTime();
}

void WineUI::ShowLeftTime() {
    if (!timeTip->active()) return;
    // Whole seconds are cut off, so 999 ms left would give 0; at least 1 is shown until the wine
    // is ready.
    const long long seconds = std::max(1LL, _wine->restShowTime());
    leftTime->text(Format(_leftTimeStr, ClientSystemHelper::GetShowTime(seconds)));
}

void WineUI::OnBtnClick() {
    if (const auto tavern = TavernController::instance; tavern && _wine) tavern->Drink(_wine->wineType());
    UIGuideMgr::FinishIfAt(GuideName::tavernnormal);
}

}  // namespace ZQ
