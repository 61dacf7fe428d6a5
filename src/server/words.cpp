/*
 * Looks a text up by its id and picks the chosen language's column: an unknown id comes back
 * itself, any non-Chinese language gets English.
 */
#include "server/words.h"

#include "base/language.h"
#include "data/tables/general.h"

namespace ZQ::Server {

std::string Words(std::string_view textId) {
    const SDText* text = SDText::GetElement(textId);
    if (!text) return std::string(textId);
    const Language language = LanguageOf(ChosenLanguage());
    if (language == Language::SimplifiedChinese) return text->ZH_CN;
    return language == Language::TraditionalChinese ? text->ZH_TW : text->EN;
}

}  // namespace ZQ::Server
