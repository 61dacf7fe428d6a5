/*
 * Shows one grade's payback and claims it, keeping just the grade as its key and looking the step
 * up afresh at each renewal.
 */
#include "game/shop/fund/grade_fund_cell.h"

#include "base/text.h"
#include "game/shop/fund/growth_fund_controller.h"

namespace ZQ {

void GradeFundCell::Init(const FundJewelReturn& data) {
    _grade = data.grade;
    Show(data, "IDS_GradeCell_Tips", data.grade);
    countLabel->text(Str(data.fundReturn));
}

void GradeFundCell::Renew() {
    // If the list has no step for the grade, the cell keeps its last look.
    if (const auto* tier = GrowthFundController::instance->gradeFundModel()->GetFundJewelReturnByGrade(_grade))
        Init(*tier);
}

void GradeFundCell::OnGetAwardBtnClick() {
    GrowthFundController::instance->SendAcquireGradeFundReturn(_grade, RenewLater());
}

}  // namespace ZQ
