/*
 * Registers the dialog windows as components and two of their controllers as services.
 */
#include "core/app/services.h"
#include "core/dialogs/common_confirm_ui.h"
#include "core/dialogs/detai_info_ui.h"
#include "core/dialogs/error_info_box.h"
#include "core/dialogs/feed_back_ui.h"
#include "core/dialogs/help_window.h"
#include "core/dialogs/network_error_ui.h"
#include "core/dialogs/quit_game_confirm_ui.h"
#include "core/dialogs/server_not_run.h"

namespace ZQ {

void RegisterDialogs() {
    engine::RegisterComponents<CommonConfirmUI, CommonConfirmUIOneBtn, QuitGameConfirmUI, NetworkErrorUIInMainUI,
                               NetworkErrorLoginFailed, NetworkErrorUI, ServerNotRun, HelpWindow, ErrorInfoBoxUI,
                               FeedBackUI, DetaiInfoUI>();
    // The controllers don't go into the component list: QuitGameConfirmUIController, for one, is a
    // single object held by its static `instance`, not a part of a node.
    RegisterService<ErrorInfoBoxController>();
    RegisterService<QuitGameConfirmUIController>();
}

}  // namespace ZQ
