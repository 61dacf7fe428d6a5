/*
 * Splits an entry such as "a|b" into text a and voice b; without the bar voiceID stays empty, and
 * Say gives the text without a sound.
 */
#include "game/guide/voiced_text.h"

#include "base/text.h"
#include "data/ids_helper.h"
#include "game/core/audio/audio_mgr.h"

namespace ZQ {

VoicedText::VoicedText(std::string_view entry) {
    const auto parts = Fields(entry, '|');
    textID = parts[0];
    if (parts.size() > 1) voiceID = parts[1];
}

std::string VoicedText::Say() const {
    PlayVoice(voiceID);
    return IDSHelper::GetText(textID);
}

void VoicedText::PlayVoice(const std::string& voiceID) {
    if (!voiceID.empty() && AudioMgr::instance) AudioMgr::instance->PlayGuideDub(voiceID);
}

}  // namespace ZQ
