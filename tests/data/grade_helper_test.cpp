/*
 * Looks up grades by number in a small table: 2 must find the row with Id "02", so ids match by
 * their numeric value, and an unknown grade gives nothing.
 */
#include "data/grade_helper.h"

#include <gtest/gtest.h>

#include "data/tables/general.h"

namespace ZQ {
namespace {

TEST(GradeHelper, FindsTheGradesIconAndName) {
    SDGrade::table.Read(
        R"([{"Id": "1", "GradeIcon": "wood"}, {"Id": "02", "GradeIcon": "tin", "GradeName": "IDS_Tin"}])");
    const auto grade = GradeHelper::GetGradeInfoByGrade(2);
    ASSERT_TRUE(grade);
    EXPECT_EQ(grade->gradeIcon, "tin");
    EXPECT_EQ(grade->gradeName, "IDS_Tin");
    EXPECT_FALSE(GradeHelper::GetGradeInfoByGrade(3));
    SDGrade::table.Read("[]");
}

}  // namespace
}  // namespace ZQ
