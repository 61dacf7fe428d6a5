#include "game/core/dialogs/connection_window.h"

namespace ZQ {
namespace {

engine::Ref<ConnectionWindow> openConnectionWindow;

}  // namespace

void ConnectionWindow::Close() {
    if (openConnectionWindow) openConnectionWindow->DestroyUI();
}

void ConnectionWindow::Enabled() {
    Close();
    openConnectionWindow = this;
}

}  // namespace ZQ
