/*
 * Shows toasts through two windows, one for the main screens and one for battle, each opened on
 * first need and then reused. Both share one `shown` slot, so a toast in either blocks the other
 * until CloseNote empties it.
 */
#include "game/core/ui/note_controller.h"

#include "data/ids_helper.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/ui/note_ui.h"
#include "game/core/ui/ui_manager.h"

namespace ZQ {
namespace {

struct Notes {
    engine::Ref<NoteUI> mainUINoteUI, battleNoteUI;
    engine::Ref<NoteUI> shown;  // one that was destroyed no longer counts
};
Notes& TheNotes() {
    static Notes notes;
    return notes;
}

void OpenNote(const std::string& textID, engine::Ref<NoteUI>& window, const std::string& path) {
    if (TheNotes().shown) return;
    if (!window) window = UIManager::Open<NoteUI>(path, false);
    // Leaves before `shown` is set, so a window that failed to open does not block later toasts.
    if (!window) return;
    TheNotes().shown = window;
    window->ShowUI();
    window->ShowNote(IDSHelper::GetText(textID));
}

}  // namespace

void NoteController::ShowNote(const std::string& textID) {
    OpenNote(textID, TheNotes().mainUINoteUI, NoteUI::NOTE_UI_PATH());
}

void NoteController::ShowBattleNote(const std::string& textID) {
    OpenNote(textID, TheNotes().battleNoteUI, NoteUI::BATTLE_NOTE_UI_PATH());
}

void NoteController::Clear() {
    // If this toast was showing, its destruction also frees the slot.
    if (TheNotes().battleNoteUI) ZQLoader::DestroyGameObject(TheNotes().battleNoteUI->node());
}

void NoteController::CloseNote(NoteUI* noteUI) {
    TheNotes().shown = nullptr;
    noteUI->HideUI();
}

}  // namespace ZQ
