/*
 * Registers the dialog windows as components, and the objects that open some of them.
 * ConnectionWindow itself is not in the list, only classes derived from it.
 */
#include "engine/node.h"
#include "game/app/services.h"
#include "game/core/dialogs/common_confirm_ui.h"
#include "game/core/dialogs/detai_info_ui.h"
#include "game/core/dialogs/error_info_box.h"
#include "game/core/dialogs/feed_back_ui.h"
#include "game/core/dialogs/help_window.h"
#include "game/core/dialogs/network_error_ui.h"
#include "game/core/dialogs/quit_game_confirm_ui.h"
#include "game/core/dialogs/server_not_run.h"
#include "game/core/ui/controllers.h"

namespace ZQ {

void RegisterDialogs() {
    engine::RegisterComponents<CommonConfirmUI, CommonConfirmUIOneBtn, QuitGameConfirmUI, NetworkErrorUIInMainUI,
                               NetworkErrorLoginFailed, NetworkErrorUI, ServerNotRun, HelpWindow, ErrorInfoBoxUI,
                               FeedBackUI, DetaiInfoUI>();
    // This one is a BaseUIController and has a Clear; the two services below have neither.
    RegisterController<HelpWindowController>();
    RegisterService<ErrorInfoBoxController>();
    RegisterService<QuitGameConfirmUIController>();
}

}  // namespace ZQ
