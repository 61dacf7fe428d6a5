/*
 * Picks the language code to use from the setting or the environment, and sorts such codes into
 * the Language values.
 */
#include "base/language.h"

#include <cstdlib>

#include "base/setting.h"
#include "base/text.h"

namespace ZQ {

Language LanguageOf(std::string_view code) {
    const std::string name = ToLower(code);
    if (name.starts_with("en")) return Language::English;
    if (!name.starts_with("zh")) return Language::Other;
    // Searched anywhere in the code, so "zh-Hant" is traditional, while a bare "zh" falls through
    // to simplified.
    for (const std::string_view traditional : {"tw", "hk", "mo", "hant"})
        if (name.find(traditional) != name.npos) return Language::TraditionalChinese;
    return Language::SimplifiedChinese;
}

std::string ChosenLanguage() {
    if (std::string chosen = Setting("language"); !chosen.empty()) return chosen;
    for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        const char* system = std::getenv(name);
        // The first variable with a value decides: LC_ALL "C" gives "en" even when LANG is
        // Chinese.
        if (system && *system) return std::string_view(system).starts_with("zh") ? system : "en";
    }
    return "en";
}

}  // namespace ZQ
