// The part of MainUIController that serves the box slots of the main screen.

#include "base/zq_logger.h"
#include "game/account/main_ui_controller.h"
#include "net/messages/box.h"
#include "net/network_helper.h"

namespace ZQ {

void MainUIController::GetBoxList() {
    PomeloMsgSender::SendGetBoxList([hub = WeakSelf<MainUIController>()](const auto& reply) {
        const auto self = hub.lock();
        if (!self) return;
        if (NetworkHelper::CheckPomeloCodeIsFailed(reply.code))
            return ZQLogger::LogError(LogModule::UI, reply.errorMsg);
        // PENDING(rewards): BoxController::instance->ClearBox(), then a Box for each entry of reply.boxList
        self->RefreshBox();
        self->RefreshAccountInfo();
    });
}

// PENDING(rewards): the five bodies below
void MainUIController::RefreshBox() {}

void MainUIController::AttempOpenBoxInfoUI(BoxContainer* /*container*/) {}

void MainUIController::OpenBoxInfoUI(BoxContainer* /*container*/) {}

void MainUIController::SendUnlockBox(std::shared_ptr<Box> /*box*/) {}

void MainUIController::SendOpenBoxByKeys(std::shared_ptr<Box> /*box*/, int /*count*/) {}

}  // namespace ZQ
