/*
 * Builds a Guider from a list of table entries or from one text that joins them. The text is first
 * brought into the form of the list, so both ways share the same check on the number of entries
 * and the same order of fields.
 */
#include "game/guide/guider.h"

#include <vector>

#include "base/convert_helper.h"
#include "base/log.h"
#include "base/text.h"

namespace ZQ {

std::optional<Guider> Guider::FromEntries(std::span<const std::string> entries) {
    if (entries.empty()) return std::nullopt;
    if (entries.size() < 5) {
        EngineLog("The guider \"", entries[0], "\" has ", entries.size(), " entries of 5");
        return std::nullopt;
    }
    return Guider{.name = entries[0],
                  .srpiteName = entries[1],
                  .textAndAudioStr = entries[3],
                  .duration = SecondsOf(entries[4]),
                  .guiderName = entries[2]};
}

std::optional<Guider> Guider::FromText(std::string_view text) {
    if (text == "-1") return std::nullopt;
    const auto fields = Fields(text, '|');
    std::vector<std::string> entries(fields.begin(), fields.end());
    // The list keeps words and voice together in entry 3, so a sixth field is joined to it:
    // "a|b|c|d|5000|v" gives "d|v" there.
    if (entries.size() > 5) entries[3] += "|" + entries[5];
    return FromEntries(entries);
}

float SecondsOf(std::string_view milliseconds) {
    return static_cast<float>(ConvertHelper::ConvertToInt(milliseconds)) * 0.001f;
}

}  // namespace ZQ
