/*
 * Makes the UI component classes known to the engine in a single call.
 */
#include "game/core/ui/atlas_language_helper.h"
#include "game/core/ui/deliberate_btn.h"
#include "game/core/ui/note_ui.h"
#include "game/core/ui/text_print_helper.h"
#include "game/core/ui/ui_language_helper.h"
#include "game/core/ui/ui_list.h"
#include "game/core/ui/ui_root_manager.h"
#include "game/core/ui/ui_sequence.h"
#include "game/core/ui/waiting_panel.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

void RegisterUI() {
    // The types are template arguments, so their definitions have to be included above; that of
    // UIBaseWindow comes with deliberate_btn.h.
    engine::RegisterComponents<UIRootManager, UIBaseWindow, ZQCell, ZQGrid, UIList, UISequence, WaitingPanel,
                               FakeLockUI, NoteUI, UILanguageHelper, AtlasLanguageHelper, TextPrintHelper,
                               DeliberateBtn>();
}

}  // namespace ZQ
