/*
 * Shows toasts, one at a time, on the main screen or in battle. Each place has its own window,
 * opened on first use and kept; `shown` turns further notes away until CloseNote empties it or the
 * window is destroyed.
 */
#include "core/ui/note_controller.h"

#include "core/base/ids_helper.h"
#include "core/ui/note_ui.h"
#include "core/ui/ui_manager.h"
#include "data/assets/zq_loader.h"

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

void Show(const std::string& textID, engine::Ref<NoteUI>& window, const std::string& path) {
    // A kept window is used again; after Clear the reference is empty and a new one is opened. The
    // false keeps a toast from becoming the current window.
    if (!window) window = UIManager::Open<NoteUI>(path, false);
    if (window) NoteController::OpenNote(textID, window);
}

}  // namespace

void NoteController::ShowNote(const std::string& textID) {
    Show(textID, TheNotes().mainUINoteUI, NoteUI::NOTE_UI_PATH());
}

void NoteController::ShowBattleNote(const std::string& textID) {
    Show(textID, TheNotes().battleNoteUI, NoteUI::BATTLE_NOTE_UI_PATH());
}

void NoteController::Clear() {
    if (TheNotes().battleNoteUI) ZQLoader::DestroyGameObject(TheNotes().battleNoteUI->node());
}

void NoteController::OpenNote(const std::string& textID, NoteUI* noteUI) {
    if (TheNotes().shown) return;
    TheNotes().shown = noteUI;
    noteUI->ShowUI();
    noteUI->ShowNote(IDSHelper::GetText(textID));
}

void NoteController::CloseNote(NoteUI* noteUI) {
    TheNotes().shown = nullptr;
    noteUI->HideUI();
}

}  // namespace ZQ
