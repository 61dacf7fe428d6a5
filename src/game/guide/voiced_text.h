#pragma once
#include <string>
#include <string_view>

namespace ZQ {

// What the tutorial says: a text id, and after a "|" the line of voice that goes with it.
struct VoicedText {
    explicit VoicedText(std::string_view entry);

    std::string textID, voiceID;

    std::string Say() const;                            // plays the voice and gives the words in the player's language
    static void PlayVoice(const std::string& voiceID);  // an empty one is silence
};

}  // namespace ZQ
