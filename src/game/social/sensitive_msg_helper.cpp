/*
 * Replaces a chat text that equals a listed word, loading the list on the first check.
 */
#include "game/social/sensitive_msg_helper.h"

#include <algorithm>

#include "base/files.h"
#include "base/json.h"
#include "base/log.h"

namespace ZQ {

void SensitiveMsgHelper::LoadSensitiveWords() {
    if (inited) return;
    // Set before the file is read, so a missing or unreadable list is not tried again with every
    // message.
    inited = true;
    const auto text = LoadText(PATH, ".txt");
    if (!text) return;
    if (auto words = FromJson<std::vector<std::string>>(*text))
        sensitiveWords = std::move(*words);
    else
        EngineLog(PATH, " is no list of words");
}

void SensitiveMsgHelper::CheckStrIsSensitive(std::string& text) {
    LoadSensitiveWords();
    if (std::ranges::find(sensitiveWords, text) != sensitiveWords.end()) text = "***";
}

}  // namespace ZQ
