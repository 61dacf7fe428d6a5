#include "game/activities/vip/aristocrat_grade_model.h"

#include "base/text.h"
#include "game/activities/tavern/tavern_controller.h"
#include "net/messages/mission.h"

namespace ZQ {

void AristocratGradeModel::SetInfo(const Info& info) {
    _getAristocratGradeDataSuccess = true;
    _refreshTime = ParseNumber<long long>(info.nextWeekAwardTime).value_or(0);
    UpdateVipInfo(info.vipGrade, info.vipExperience);
    _canGetAward = info.isAllowGetWeekAwardNow == 1;
}

void AristocratGradeModel::UpdateVipInfo(int grade, int experience) {
    if (grade > _aristocratGrade && TavernController::instance) TavernController::instance->SetDataDirty();
    _curExp = experience;
    _aristocratGrade = grade;
    updateVipGradeCallback();
}

}  // namespace ZQ
