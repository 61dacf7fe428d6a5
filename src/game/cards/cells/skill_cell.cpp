/*
 * Writes the texts of skills and fills a cell with one of them. A pattern is cut at each '|'; the
 * first piece is the text, and the columns named behind it give the values that Format puts in.
 * Without such columns the pattern is returned as it is.
 */
#include "game/cards/cells/skill_cell.h"

#include "base/format.h"
#include "base/text.h"
#include "battle/skills/skill_controller.h"
#include "data/ids_helper.h"
#include "data/tables/skills.h"
#include "game/cards/skills/skill_columns.h"

namespace ZQ {

std::string SkillCell::GetSkillDesc(const SkillBase& skill) {
    return GetSkillDetailDesc(skill, IDSHelper::GetText(skill.Description));
}

std::string SkillCell::GetSkillSimpleDesc(const SkillBase& skill) {
    return GetSkillDetailDesc(skill, IDSHelper::GetText(skill.SimDescription));
}

std::string SkillCell::GetSkillDetailDesc(const SkillBase& skill, const std::string& pattern) {
    const auto segments = Fields(pattern, '|');
    if (segments.size() < 2) return pattern;
    std::vector<std::string> texts;
    for (const std::string_view segment : std::span(segments).subspan(1)) {
        // Cuts the name at its last line break; without one, rfind gives npos and the whole
        // segment stays. A column can give several values: two from the first put the second
        // column's first value at {2}.
        const std::vector<std::string> more = SkillColumn(skill, segment.substr(0, segment.rfind('\n')));
        texts.insert(texts.end(), more.begin(), more.end());
    }
    const std::vector<FormatValue> values(texts.begin(), texts.end());
    return Format(segments[0], std::span<const FormatValue>(values));
}

void SkillCell::Init(const std::string& skillID, int level) {
    const SkillBase* skill = SkillController::GetSkillData(skillID);
    if (!skill) return;
    skillName->text(IDSHelper::GetText(skill->Name));
    description = GetSkillDesc(*skill);
    skillIcon->spriteName(skill->Icon);
    skillLevel->text(Str(level));
}

}  // namespace ZQ
