/*
 * Finds a grade's icon and name by scanning the ladder table in file order, so the first row whose
 * Id converts to the number wins.
 */
#include "data/grade_helper.h"

#include "base/convert_helper.h"
#include "base/zq_logger.h"
#include "data/tables/general.h"

namespace ZQ {

std::optional<GradeInfo> GradeHelper::GetGradeInfoByGrade(int grade) {
    for (const SDGrade& row : SDGrade::GetDataList())
        if (ConvertHelper::ConvertToInt(row.Id) == grade) return GradeInfo{row.GradeIcon, row.GradeName};
    ZQLogger::Log(LogModule::Debug, "grade is out of range");
    return std::nullopt;
}

}  // namespace ZQ
