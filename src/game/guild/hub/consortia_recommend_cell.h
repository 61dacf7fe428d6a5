#pragma once
#include <memory>

#include "game/core/ui/zq_cell.h"

namespace ZQ {

class ConsortiaData;

class ConsortiaRecommendCell : public ZQCell {
public:
    static constexpr const char* CELL_NAME = "ConsortiaRecommendCell";

    void Init(const std::shared_ptr<ConsortiaData>& guild);
    void SetSelectObjectVisible(bool visible) { selectedObj->active(visible); }

protected:
    void Created() override;

private:
    void Refresh();
    void OnClick();

    engine::Ref<engine::Sprite> portraitSprite;
    engine::Ref<engine::Label> nameLabel, memberCountLabel, swordLabel;
    engine::Ref<engine::Node> canJoinObj, canotJoinObj, selectedObj;
    engine::Ref<engine::Button> checkInfoBtn;
    std::shared_ptr<ConsortiaData> data;

    BOOST_DESCRIBE_CLASS(ConsortiaRecommendCell, (ZQCell), (), (),
                         (portraitSprite, nameLabel, memberCountLabel, swordLabel, canJoinObj, canotJoinObj,
                          selectedObj, checkInfoBtn))
};

}  // namespace ZQ
