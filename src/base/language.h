#pragma once
#include <string_view>

namespace ZQ {

enum class Language { SimplifiedChinese, TraditionalChinese, English, Other };

Language LanguageOf(std::string_view code);  // "zh", "zh-CN", "zh-TW", "en-GB" …

}  // namespace ZQ
