/*
 * Holds what feature controllers share: the way back to the previous window, the answer to failed
 * replies and a delayed release.
 */
#include "game/core/ui/base_ui_controller.h"

#include "engine/engine.h"
#include "game/core/ui/refusal.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

void BaseUIController::OnClose() {
    if (_lastWindow) _lastWindow->ShowUI(true);
}

void BaseUIController::ShowGetMsgFailed(const NetworkMsgResponse& response) {
    ++refusals;
    if (!NetworkHelper::CheckHttpCodeIsTimeout(response.code)) NoteController::ShowNote(response.msg);
}

void BaseUIController::DropLater(std::shared_ptr<BaseUIController> controller) {
    // The empty task only carries the pointer; its reference goes when the engine discards the
    // task.
    engine::Engine::Post([controller = std::move(controller)] {});
}

}  // namespace ZQ
