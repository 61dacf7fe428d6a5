/*
 * Manages the windows in which boxes are opened. One current window, _boxOpenPanel, is made ready
 * first and filled afterwards, and it is reused until it has content. A shop box that arrives
 * while the current window is filled gets a further window, which joins _queue behind earlier
 * ones. FirstInQueue gives the window whose turn it is, and AttempDequeueFromQueue lets the next
 * one move up.
 */
#include "base/text.h"
#include "data/constant.h"
#include "game/account/accout.h"
#include "game/core/on_reply.h"
#include "game/core/ui/awaited_opening.h"
#include "game/core/ui/ui_manager.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/rewards/boxes/box_controller.h"
#include "game/rewards/boxes/box_open_panel.h"
#include "game/shop/shop_controller.h"
#include "net/messages/box.h"

namespace ZQ {
namespace {

BoxOpenPanel* NewBoxOpenPanel() {
    return UIManager::Open<BoxOpenPanel>(Str(Constant::UI_BOX_PATH, BoxOpenPanel::BOX_PANEL_NAME), true);
}

}  // namespace

// A window serves one box. One that has its own stays for the player to close, below the new one.
BoxOpenPanel* ShopController::CreateBoxOpenPanel(Action callback) {
    // An unfilled window is reused, so making one ready and then calling a method that fills it,
    // which makes one ready again, reaches the same window.
    if (_boxOpenPanel && !_boxOpenPanel->filled())
        _boxOpenPanel->ShowUI(true);
    else
        _boxOpenPanel = NewBoxOpenPanel();
    if (!_boxOpenPanel) return nullptr;
    _boxOpenPanel->OpenBoxTex();
    // Only a real callback is stored. A second call without one leaves the callback of the first
    // in place.
    if (callback) _boxOpenPanel->openBoxFinishedFlyAnim = std::move(callback);
    return _boxOpenPanel;
}

BoxOpenPanel* ShopController::CreateBoxOpenPanelWithSeat(int seat) {
    BoxOpenPanel* window = CreateBoxOpenPanel();
    if (window) window->Init(seat);
    return window;
}

void ShopController::GetAwardOpenBoxPanel(const std::vector<BoxCard>& cardList, int boxId) {
    if (BoxOpenPanel* window = CreateBoxOpenPanel()) window->GetAwardOpenBoxPanel(cardList, boxId);
}

void ShopController::GetGameEndOpenBoxPanel(const std::vector<BoxCard>& cardList, int boxId) {
    if (BoxOpenPanel* window = CreateBoxOpenPanel()) window->OnGameEndBoxOpened(cardList, boxId);
}

void ShopController::BuySalePromotionOpenBoxPanel(const std::vector<BoxCard>& cardList, int boxId, int grade) {
    if (BoxOpenPanel* window = CreateBoxOpenPanel()) window->BuySalePromotionOpenBoxPanel(cardList, boxId, grade);
}

void ShopController::OpenShopBoxOpenPanel(const std::vector<BoxCard>& cardList, const ShopBoxModel& model) {
    // Must be read before a window is made: a filled current window sends this box to the queue
    // and stays current itself.
    const bool isTaken = _boxOpenPanel && _boxOpenPanel->filled();
    BoxOpenPanel* window = isTaken ? CommonCreateBoxOpenPanel() : CreateBoxOpenPanel();
    if (window) window->BuyBoxOpenBoxPanel(cardList, model.boxId);
}

void ShopController::SendOpenBox(int seat, Action callback) {
    const auto onReply = [this, seat, callback, opening = AwaitedOpening::Here()](const auto& reply) {
        // A reply without cards counts as a failure: no callback runs and the box stays.
        if (!reply.cardList.present()) return;
        if (callback) callback();
        // The cost is set to 0 as it is taken: after SetCostDiamond(30) this reply takes 30, and
        // the next one finds nothing to take.
        if (_costDiamond != 0) Accout::ReduceDiamond(std::exchange(_costDiamond, 0));
        if (opening.IsDue()) {
            if (BoxOpenPanel* window = CreateBoxOpenPanelWithSeat(seat))
                window->OnBoxOpenedResponse(CommondAwardHelper::ToBoxCards(reply.cardList));
        } else if (const auto box = BoxController::instance->GetBoxBySeat(seat)) {
            // The player has moved on, so no window opens. The cards are kept for later under the
            // box's bid, and the box is removed here.
            CommondAwardHelper::ShowBoxLater(box->bid, reply.cardList);
            BoxController::instance->RemoveBox(box);
        }
    };
    PomeloMsgSender::SendOpenBox(seat, OnReply(this, onReply));
}

BoxOpenPanel* ShopController::CommonCreateBoxOpenPanel() {
    BoxOpenPanel* window = NewBoxOpenPanel();
    if (window) _queue.emplace_back(window);
    return window;
}

// A window that was closed behind the head is destroyed by now, and must not hold up those after it.
BoxOpenPanel* ShopController::FirstInQueue() {
    while (!_queue.empty() && !_queue.front()) _queue.pop_front();
    return _queue.empty() ? nullptr : _queue.front().get();
}

void ShopController::AttempDequeueFromQueue(BoxOpenPanel* bop) {
    // Only the window at the head is taken out. For one further back this does nothing; once
    // destroyed, it is skipped when it reaches the front.
    if (bop && FirstInQueue() == bop) _queue.pop_front();
}

void ShopController::ClearBoxOpenPanels() {
    // The member is emptied before the first window is destroyed, so a window that asks about the
    // queue while it goes finds it empty instead of changing the list being walked.
    for (const auto& window : std::exchange(_queue, {}))
        if (window) window->DestroyUI();
    if (_boxOpenPanel) _boxOpenPanel->DestroyUI();
}

}  // namespace ZQ
