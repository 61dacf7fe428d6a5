// The part of MainUIController that serves the box slots of the main screen.

#include "base/text.h"
#include "data/constant.h"
#include "game/account/main_ui_controller.h"
#include "game/app/coroutine_helper.h"
#include "game/core/on_reply.h"
#include "game/core/ui/ui_manager.h"
#include "game/guide/ui_guide_mgr.h"
#include "game/rewards/boxes/box.h"
#include "game/rewards/boxes/box_controller.h"
#include "game/rewards/boxes/box_info_ui.h"
#include "game/rewards/boxes/box_ui.h"
#include "game/rewards/props/knapsack_controller.h"
#include "net/messages/box.h"

namespace ZQ {
namespace {

// Holds the hub weakly, so that waiting for the bar does not keep it alive. Once the hub is gone
// the loop ends and nothing is drawn.
engine::Routine ShowBoxesOnceTheBarExists(std::weak_ptr<MainUIController> hub) {
    while (!hub.expired() && !BoxUI::instance) co_await engine::NextFrame{};
    if (!hub.expired()) BoxUI::instance->ShowBox();
}

}  // namespace

void MainUIController::GetBoxList() {
    PomeloMsgSender::SendGetBoxList(OnReply(this, [this](const auto& reply) {
        const auto boxes = BoxController::instance;
        if (!boxes) return;
        // The boxes have to be taken in before RefreshBox, which draws what the controller holds.
        boxes->TakeBoxes(reply);
        RefreshBox();
        RefreshAccountInfo();
        if (_mainUI && UIGuideMgr::CurrentStep() == GuideName::openbox) ShowGuide();  // it waits for a chest
    }));
}

void MainUIController::RefreshBox() {
    CoroutineHelper::StartCoroutineBehaviour(ShowBoxesOnceTheBarExists(WeakSelf<MainUIController>()));
}

// Opens the window without waiting for the knapsack. The request goes out on each attempt until
// one has succeeded.
void MainUIController::AttempOpenBoxInfoUI(BoxContainer* container) {
    const auto props = KnapsackController::instance;
    if (!props->getKnapsackInfoSucess()) props->SendGetKnapsackInfo();
    OpenBoxInfoUI(container);
}

void MainUIController::OpenBoxInfoUI(BoxContainer* container) {
    // Read before the call, because OpenOrShow fills _boxInfoUI. Init then runs once for each
    // window made, and ShowUI for every opening.
    const bool isNew = !_boxInfoUI;
    if (!UIManager::OpenOrShow(_boxInfoUI, Str(Constant::UI_BOX_PATH, BoxInfoUI::BOX_INFO_NAME))) return;
    if (isNew) _boxInfoUI->Init(this);
    _boxInfoUI->ShowUI(container);
}

void MainUIController::SendUnlockBox(std::shared_ptr<Box> box) {
    // Captures the seat and not the box: a new list may have come in before the reply, so the box
    // is looked up again and may be absent.
    const auto onReply = [this, seat = box->seat](const auto&) {
        if (const auto unlocked = BoxController::instance->GetBoxBySeat(seat)) unlocked->SetLockingCountDownState();
        if (_boxInfoUI) _boxInfoUI->DataChanged();
    };
    PomeloMsgSender::SendUnlockBox(box->seat, OnReply(this, onReply));
}

void MainUIController::SendOpenBoxByKeys(std::shared_ptr<Box> box, int count) {
    // The reply gives the remaining time in thousandths, so 90000 becomes 90. The keys are
    // deducted here and not at sending, so without a reply the count stays, and they are deducted
    // even if the seat is empty by now.
    const auto onReply = OnReply(this, [this, seat = box->seat, count](const auto& reply) {
        if (const auto hurried = BoxController::instance->GetBoxBySeat(seat))
            hurried->ResetRestTime(reply.restTime / 1000);
        KnapsackController::instance->timeKeyModel().ReduceTimeKeysCount(count);
        if (_boxInfoUI) _boxInfoUI->DataChanged();
    });
    PomeloMsgSender::SendOpenBoxByKeys(box->seat, count, onReply);
}

}  // namespace ZQ
