#pragma once
#include "game/shop/fund/fund_cell.h"

namespace ZQ {

struct FundJewelReturn;

// The diamonds that the growth fund pays back at one grade.
class GradeFundCell : public FundCell {
public:
    static constexpr const char* GRADE_CELL_PREFAB_NAME = "GradeFundCell";

    void Init(const FundJewelReturn& data);
    void Renew() override;

private:
    void OnGetAwardBtnClick() override;

    engine::Ref<engine::Label> countLabel;
    int _grade = 0;

    BOOST_DESCRIBE_CLASS(GradeFundCell, (FundCell), (), (), (countLabel))
};

}  // namespace ZQ
