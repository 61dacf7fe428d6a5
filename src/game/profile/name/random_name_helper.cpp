/*
 * Makes random nicknames by joining one word from each of three comma-separated lists. The lists
 * are read on the first request and shared from then on. Names are drawn until one fits the length
 * limit or the tries run out.
 */
#include "game/profile/name/random_name_helper.h"

#include <utility>

#include "base/files.h"
#include "base/names.h"
#include "base/text.h"
#include "engine/clock.h"

namespace ZQ {

namespace {

std::vector<std::string> LoadWords(const char* path) {
    const auto text = LoadText(path, ".txt");
    if (!text) return {};
    const auto words = Fields(*text, ',');
    return {words.begin(), words.end()};
}

// Needs a list that isn't empty, which GetRandomName checks beforehand. The upper bound counts as
// excluded: three words give the indices 0 to 2.
const std::string& AnyOf(const std::vector<std::string>& words) {
    return words[engine::RandomInt(0, static_cast<int>(words.size()))];
}

// Case and side are drawn separately, so "Kim" may become "Kimq" or "QKim".
std::string WithRandomLetter(const std::string& name) {
    const char first = engine::RandomInt(0, 2) == 1 ? 'a' : 'A';
    const auto letter = static_cast<char>(first + engine::RandomInt(0, 26));
    return engine::RandomInt(0, 2) == 1 ? name + letter : letter + name;
}

}  // namespace

void RandomNameHelper::LoadAllNameWord() {
    // The flag is set before the reading, so lists that failed to load are not tried again.
    if (std::exchange(inited, true)) return;
    firstStr = LoadWords(PATH_1);
    middleStr = LoadWords(PATH_2);
    lastStr = LoadWords(PATH_3);
}

std::optional<std::string> RandomNameHelper::GetRandomName(bool addRandomChar) {
    constexpr int mostTries = 100;
    LoadAllNameWord();
    if (firstStr.empty() || middleStr.empty() || lastStr.empty()) return std::nullopt;
    for (int tries = 0; tries < mostTries; ++tries) {
        std::string name = Str(AnyOf(firstStr), AnyOf(middleStr), AnyOf(lastStr));
        if (addRandomChar) name = WithRandomLetter(name);
        // Measured after the extra letter is added, so that the letter counts towards the limit.
        if (HasNameLength(name, longestNickname)) return name;
    }
    return std::nullopt;
}

}  // namespace ZQ
