/*
 * Turns text ids into words by a lookup in SDText, where curLanguage picks the column; the prefix
 * methods build the longer id first.
 */
#include "data/ids_helper.h"

#include "base/text.h"
#include "data/tables/general.h"

namespace ZQ {

std::string IDSHelper::GetText(std::string_view id) {
    const SDText* text = SDText::GetElement(id);
    // The prefix stays on an id without a row: GetTextWithIDSPrefix("Foo") then gives "IDS_Foo".
    if (!text) return std::string(id);
    switch (curLanguage) {
        case Language::SimplifiedChinese:
            return text->ZH_CN;
        case Language::TraditionalChinese:
            return text->ZH_TW;
        default:
            return text->EN;
    }
}

std::string IDSHelper::GetTextWithIDSPrefix(std::string_view str) { return GetText(Str("IDS_", str)); }

std::string IDSHelper::GetTextWithIDSAndDesPrefix(std::string_view str) {
    return GetText(Str("IDS_Description_", str));
}

}  // namespace ZQ
