#pragma once
#include <vector>

#include "engine/widget.h"
#include "game/core/ui/zq_cell.h"
#include "game/modes/academy/war_chapter_data.h"

namespace ZQ {

// A stage on the map of its chapter. The layout gives it the stage's number as its `index`.
class WarStageCell : public ZQCell {
public:
    void Init(const WarStageData& stage);

protected:
    void Created() override;

private:
    void ShowStars();
    void ShowAward(WarStageState state);
    void OnBtnClick();

    engine::Ref<engine::Button> checkBtn;
    engine::Ref<engine::Node> currentObj, awardObj, starObj;
    engine::Ref<engine::Sprite> lockedSprite, icon;
    engine::Ref<engine::Label> cardNumLabel;
    std::vector<engine::Ref<engine::Node>> starList, grayList;
    WarStageData _wsData;

    BOOST_DESCRIBE_CLASS(WarStageCell, (ZQCell), (), (),
                         (checkBtn, currentObj, awardObj, starObj, lockedSprite, icon, cardNumLabel, starList,
                          grayList))
};

}  // namespace ZQ
