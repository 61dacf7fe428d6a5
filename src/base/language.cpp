#include "base/language.h"

#include "base/text.h"

namespace ZQ {

Language LanguageOf(std::string_view code) {
    const std::string name = ToLower(code);
    if (name.starts_with("en")) return Language::English;
    if (!name.starts_with("zh")) return Language::Other;
    for (const std::string_view traditional : {"tw", "hk", "mo", "hant"})
        if (name.find(traditional) != name.npos) return Language::TraditionalChinese;
    return Language::SimplifiedChinese;
}

}  // namespace ZQ
