#pragma once
#include "game/activities/codes/popularize_model.h"
#include "game/core/ui/ui_list.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

// One mission of who invites. Its index is the mission's type.
class PopularizeCell : public ZQCell {
public:
    static constexpr const char* POPULARIZE_CELL_NAME = "PopularizeCell";

    void Init(const PopularizeModel::Virus& data);

protected:
    void Created() override;

private:
    void OnBtnClick();

    engine::Ref<engine::Label> virusDesc;
    engine::Ref<UIList> awardList;
    engine::Ref<engine::Button> getAward;
    PopularizeModel::Virus _data;

    BOOST_DESCRIBE_CLASS(PopularizeCell, (ZQCell), (), (), (virusDesc, awardList, getAward))
};

}  // namespace ZQ
