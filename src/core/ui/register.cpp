/*
 * Registers the shared UI components, from the UI root and windows to lists, toasts and language
 * helpers.
 */
#include "core/ui/atlas_language_helper.h"
#include "core/ui/note_ui.h"
#include "core/ui/text_print_helper.h"
#include "core/ui/ui_language_helper.h"
#include "core/ui/ui_list.h"
#include "core/ui/ui_root_manager.h"
#include "core/ui/ui_sequence.h"
#include "core/ui/waiting_panel.h"
#include "core/ui/zq_cell.h"

namespace ZQ {

void RegisterUI() {
    // UIBaseWindow, ZQGrid and FakeLockUI have no header of their own name above.
    engine::RegisterComponents<UIRootManager, UIBaseWindow, ZQCell, ZQGrid, UIList, UISequence, WaitingPanel,
                               FakeLockUI, NoteUI, UILanguageHelper, AtlasLanguageHelper, TextPrintHelper>();
}

}  // namespace ZQ
