/*
 * Small helpers for placing nodes and copying text.
 */
#include "core/ui/tools.h"

#include "core/ui/note_controller.h"
#include "engine/host.h"

namespace ZQ {

void Tools::SetParentAndReposition(engine::Node* t, engine::Node* parentTransform) {
    t->parent(parentTransform);
    // Comes after the new parent, so that zero means that parent's origin.
    t->localPosition(engine::Vec3(0));
}

void Tools::CopyTextToClipboard(const std::string& text) {
    engine::Host::Current().Copy(text);
    NoteController::ShowNote("IDS_CopyToClipboard");
}

}  // namespace ZQ
