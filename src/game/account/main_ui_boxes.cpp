// The part of MainUIController that serves the box slots of the main screen.

#include "base/text.h"
#include "base/zq_logger.h"
#include "data/constant.h"
#include "game/account/main_ui_controller.h"
#include "game/app/coroutine_helper.h"
#include "game/core/ui/note_controller.h"
#include "game/core/ui/refusal.h"
#include "game/core/ui/ui_manager.h"
#include "game/core/while_alive.h"
#include "game/rewards/boxes/box.h"
#include "game/rewards/boxes/box_controller.h"
#include "game/rewards/boxes/box_info_ui.h"
#include "game/rewards/boxes/box_ui.h"
#include "game/rewards/props/knapsack_controller.h"
#include "net/messages/box.h"
#include "net/network_helper.h"

namespace ZQ {
namespace {

engine::Routine ShowBoxesOnceTheBarExists(std::weak_ptr<MainUIController> hub) {
    while (!hub.expired() && !BoxUI::instance) co_await engine::NextFrame{};
    if (!hub.expired()) BoxUI::instance->ShowBox();
}

}  // namespace

void MainUIController::GetBoxList() {
    PomeloMsgSender::SendGetBoxList([hub = WeakSelf<MainUIController>()](const auto& reply) {
        const auto self = hub.lock();
        const auto boxes = BoxController::instance;
        if (!self || !boxes) return;
        if (NetworkHelper::CheckPomeloCodeIsFailed(reply.code))
            return ZQLogger::LogError(LogModule::UI, reply.errorMsg);
        boxes->ClearBox();
        for (const auto& box : reply.boxList)
            boxes->AddBox(std::make_shared<Box>(box.id, box.restTime / 1000, box.startUnlockFlag, box.seat, box.grade));
        self->RefreshBox();
        self->RefreshAccountInfo();
    });
}

void MainUIController::RefreshBox() {
    CoroutineHelper::StartCoroutineBehaviour(ShowBoxesOnceTheBarExists(WeakSelf<MainUIController>()));
}

void MainUIController::AttempOpenBoxInfoUI(BoxContainer* container) {
    const auto props = KnapsackController::instance;
    if (props->getKnapsackInfoSucess()) return OpenBoxInfoUI(container);
    props->timeKeyModel().SetAttempOpenBoxInfoUI(container);
    props->SendGetKnapsackInfo();
}

void MainUIController::OpenBoxInfoUI(BoxContainer* container) {
    const bool isNew = !_boxInfoUI;
    if (!UIManager::OpenOrShow(_boxInfoUI, Str(Constant::UI_BOX_PATH, BoxInfoUI::BOX_INFO_NAME))) return;
    if (isNew) _boxInfoUI->Init(this);
    _boxInfoUI->ShowUI(container);
}

BoxInfoUI* MainUIController::shownBoxInfoUI() const {
    return _boxInfoUI && _boxInfoUI->node()->active() ? _boxInfoUI.get() : nullptr;
}

void MainUIController::SendUnlockBox(std::shared_ptr<Box> box) {
    const auto onReply = [this, box](const auto& reply) {
        if (NetworkHelper::CheckPomeloCodeIsFailed(reply.code)) {
            NoteController::ShowNote(reply.errorMsg);
            return ZQLogger::LogError(LogModule::UI, reply.errorMsg);
        }
        box->SetLockingCountDownState();
        if (BoxInfoUI* window = shownBoxInfoUI()) window->SendUnlockBoxCallbackRefresh();
    };
    PomeloMsgSender::SendUnlockBox(box->seat, WhileAlive(this, onReply));
}

void MainUIController::SendOpenBoxByKeys(std::shared_ptr<Box> box, int count) {
    const auto onReply = WhileAlive(this, [this, box, count](const auto& reply) {
        if (NoteIfRefused(reply)) return;
        box->ResetRestTime(reply.restTime / 1000);
        KnapsackController::instance->timeKeyModel().ReduceTimeKeysCount(count);
        if (BoxInfoUI* window = shownBoxInfoUI()) window->InitTimeKeysUI();
    });
    PomeloMsgSender::SendOpenBoxByKeys(box->seat, count, onReply);
}

}  // namespace ZQ
