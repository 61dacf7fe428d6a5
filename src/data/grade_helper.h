#pragma once
#include <optional>
#include <string>

namespace ZQ {

struct GradeInfo {
    std::string gradeIcon;  // a sprite
    std::string gradeName;  // a text id
};

struct GradeHelper {
    static std::optional<GradeInfo> GetGradeInfoByGrade(int grade);  // of the ladder; none when there is no such grade
};

}  // namespace ZQ
