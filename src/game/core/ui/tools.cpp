/*
 * Helpers that move a node under another parent and copy text out.
 */
#include "game/core/ui/tools.h"

#include "engine/host.h"
#include "game/core/ui/note_controller.h"

namespace ZQ {

void Tools::SetParentAndReposition(engine::Node* t, engine::Node* parentTransform) {
    t->parent(parentTransform);
    // After the new parent is set, as the position is relative to it.
    t->localPosition(engine::Vec3(0));
}

void Tools::CopyTextToClipboard(const std::string& text) {
    engine::Host::Current().Copy(text);
    NoteController::ShowNote("IDS_CopyToClipboard");
}

}  // namespace ZQ
