/*
 * Checks which language the game picks from its own setting and the locale variables of the
 * system, going through a table of combinations.
 */
#include "base/language.h"

#include <gtest/gtest.h>

#include <cstdlib>

#include "base/setting.h"

namespace ZQ {
namespace {

TEST(ChosenLanguage, IsTheSystemsWhereTheGameSpeaksIt) {
    const std::string before = Setting("language");
    // The setting wins, then LC_ALL, LC_MESSAGES and LANG in this order, and an empty one is
    // passed over. A locale the game does not speak, such as German, gives English.
    const struct {
        const char *setting, *all, *messages, *lang;
        Language language;
    } cases[] = {
        {"", "", "", "zh_CN.UTF-8", Language::SimplifiedChinese},
        {"", "", "zh_TW.UTF-8", "en_GB.UTF-8", Language::TraditionalChinese},
        {"", "C", "zh_CN.UTF-8", "zh_CN.UTF-8", Language::English},
        {"", "", "", "de_DE.UTF-8", Language::English},
        {"", "", "", "", Language::English},
        {"en", "", "", "zh_CN.UTF-8", Language::English},
        {"zh-TW", "", "", "zh_CN.UTF-8", Language::TraditionalChinese},
    };
    for (const auto& [setting, all, messages, lang, language] : cases) {
        SetSetting("language", setting);
        setenv("LC_ALL", all, 1);
        setenv("LC_MESSAGES", messages, 1);
        setenv("LANG", lang, 1);
        EXPECT_EQ(LanguageOf(ChosenLanguage()), language) << setting << all << messages << lang;
    }
    // The variables are removed and not put back to earlier values, unlike the setting.
    for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"}) unsetenv(name);
    SetSetting("language", before);
}

}  // namespace
}  // namespace ZQ
