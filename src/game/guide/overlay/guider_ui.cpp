/*
 * Fills a guider's place on the overlay with a name, a picture and printed speech, then switches
 * its node off once the guider's duration has passed.
 */
#include "game/guide/overlay/guider_ui.h"

#include "data/ids_helper.h"
#include "engine/node.h"
#include "game/core/ui/text_print_helper.h"
#include "game/guide/guider.h"
#include "game/guide/voiced_text.h"

namespace ZQ {

void GuiderUI::Begin(const Guider& guider) {
    node()->active(true);
    // The name label is optional, while the sprite and the dialogue label must be set.
    if (npcName) npcName->text(IDSHelper::GetText(guider.guiderName));
    sprite->spriteName(guider.srpiteName);
    TextPrintHelper::Print(*dialogue, VoicedText(guider.textAndAudioStr).Say());
    Start(EndAfter(guider.duration));
}

engine::Routine GuiderUI::EndAfter(float duration) {
    co_await engine::Seconds{duration};
    node()->active(false);
}

}  // namespace ZQ
