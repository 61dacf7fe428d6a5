#pragma once
#include <string>
#include <string_view>

namespace ZQ {

enum class Language { SimplifiedChinese, TraditionalChinese, English, Other };

Language LanguageOf(std::string_view code);  // "zh", "zh-CN", "zh-TW", "en-GB" …

// The setting "language"; without one Chinese where the system speaks it, else English.
std::string ChosenLanguage();

}  // namespace ZQ
