/*
 * Holds what the prop purchase windows share: the heading, the remaining time of a card, the limit
 * check and the steps after a purchase. Init stores the prop and then calls the Refresh of the
 * derived class, which may start the time display through ShowTimeOf. From then on Frame keeps
 * that display up to date.
 */
#include "game/shop/purchase/prop_window.h"

#include "data/client_system_helper.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "engine/clock.h"
#include "engine/node.h"
#include "game/core/ui/note_controller.h"
#include "game/rewards/props/knapsack_controller.h"
#include "game/shop/shop_controller.h"

namespace ZQ {

void PropWindow::Created() {
    UIBaseWindow::Init();
    close->clicked.Add(this, &PropWindow::Close);
}

void PropWindow::Destroyed() {
    // A callback left for a store purchase must not outlast its window. The controller may be gone
    // first.
    if (ShopController::instance) ShopController::instance->BuyPropsSucceedCallback = nullptr;
}

void PropWindow::Init(std::shared_ptr<ShopPropsModel> model) {
    _model = std::move(model);
    // Zero keeps Frame idle until ShowTimeOf has set the label.
    _lastTime = 0;
    title->text(IDSHelper::GetText(_model->name()));
    icon->spriteName(_model->iconName());
    frameSprite->spriteName(_model->Frame());
    Refresh();
}

void PropWindow::ShowTimeOf(PropsType timeCard, engine::Label* label) {
    _timeCard = timeCard;
    _timeLabel = label;
    RefreshTime();
}

void PropWindow::RefreshTime() {
    KnapsackController* knapsack = KnapsackController::instance.get();
    _lastTime = knapsack ? knapsack->virtualCoinCardModel().GetLeftTimeByType(_timeCard) : 0;
    _timeLabel->text(ClientSystemHelper::GetShowTime(_lastTime));
    valid->active(_lastTime > 0);
    invalid->active(_lastTime <= 0);
}

// Only in the last hour does the text show seconds.
void PropWindow::Frame() {
    // With 7200 seconds left the time is read every 1000th frame, with 3600 every 10th. At 0 the
    // updates stop.
    const int frames = _lastTime <= 3600 ? 10 : 1000;
    if (_lastTime > 0 && engine::Time().number % frames == 0) RefreshTime();
}

bool PropWindow::CheckCanBuy() const {
    if (!_model->CanBuy()) NoteController::ShowNote(Constant::BUY_PROPS_LIMIT);
    return _model->CanBuy();
}

std::function<void()> PropWindow::OnBuySucceed(int count) {
    // Keeps the id instead of the model and looks the prop up when the answer comes. The count is
    // added before Refresh, which draws the limit from it.
    return [window = engine::Ref(this), id = _model->id, count] {
        ShopController& shop = *ShopController::instance;
        if (const auto prop = shop.GetPropsModelByID(id))
            prop->buyCnt += count;  // the list may be newer than the purchase
        if (window) window->Refresh();
        shop.VirtualCoinChangeAllShopCellsRefresh();
    };
}

void PropWindow::Close() {
    DestroyUIAfterAnimation();
    ShopController::instance->ShowUI();
}

}  // namespace ZQ
