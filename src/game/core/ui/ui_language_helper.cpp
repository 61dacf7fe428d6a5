/*
 * Sets the label's text on creation, or earlier if Init is called by hand; SetText looks it up
 * anew each time.
 */
#include "game/core/ui/ui_language_helper.h"

#include "data/ids_helper.h"
#include "engine/node.h"
#include "engine/widget.h"

namespace ZQ {

void UILanguageHelper::Init() {
    if (_inited) return;
    _inited = true;
    SetText();
}

void UILanguageHelper::SetText() {
    engine::Label* label = node()->Get<engine::Label>();
    if (label && !replaceStr.empty()) label->text(IDSHelper::GetText(replaceStr));
}

}  // namespace ZQ
