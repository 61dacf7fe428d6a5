#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace ZQ {

struct SkillBase;

// What a skill's column of that name holds, as texts: one, or those of a list. None when the skill's kind has no such
// column, or nothing stands in it.
std::vector<std::string> SkillColumn(const SkillBase& skill, std::string_view name);

}  // namespace ZQ
